import { clock, ease, stage, tween } from '../../engine'
import type { IUIPage } from '../../framework'
import { CrossUI } from './layouts/CrossUI'

declare module '../../engine/display/node' {
  interface NodeEvents {
    enter_anima: true
    exit_anima: true
  }
}

const TIME = 300

/** Four panels close over the stage while one page takes another's place. The page manager says when. */
export class Cross extends CrossUI implements IUIPage {
  constructor() {
    super()
    for (const panel of this.panels) panel.size(stage.width / 2, stage.height / 2)
    this.corners().forEach(({ x, y }, i) => {
      this.panels[i]!.pos(x, y)
    })
    this.on('enter_anima', this, this.close)
    this.on('exit_anima', this, this.part)
  }

  setPageData(): void {
    // were the cover a page, taps that begin on it would mean it alone, and reach nothing once it has gone
    this.isPage = false
  }

  private get panels() {
    return [this._img1, this._img2, this._img3, this._img4]
  }

  private corners() {
    const { width, height } = stage
    return [
      { x: 0, y: 0 },
      { x: width, y: 0 },
      { x: 0, y: height },
      { x: width, y: height },
    ]
  }

  private close(covered?: () => void): void {
    // a game that is paused may not hold up the next page
    clock.paused = false
    const centre = { x: stage.width / 2, y: stage.height / 2 }
    for (const panel of this.panels)
      tween.to(panel, centre, TIME, ease.linear, panel === this._img4 ? covered : undefined)
  }

  private part(): void {
    const corners = this.corners()
    this.panels.forEach((panel, i) => {
      tween.to(panel, corners[i]!, TIME)
    })
  }
}
