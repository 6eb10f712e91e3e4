/*
 * Shows a win or lose picture with its sound for 1.5 seconds, then closes by itself.
 * feedbackScreen builds the view from a picture folder, and dir tells the class where to find the
 * verdict's picture. setPageData starts two timers, one that turns the light and one that calls
 * end, which runs goOn and then leave; subclasses can override both.
 */
import { box, clock, type Image, image, View, view } from '../../../engine'
import { type IUIPage, mantle } from '../../../framework'
import type { win_runTime } from '../../mini_game/win_runTime'
import { LOSE_SOUND, WIN_SOUND } from './verdictSounds'

const SHOWN_MS = 1500
const centred = { anchorX: 0.5, anchorY: 0.5 } as const

export const feedbackScreen = (dir: string) =>
  view({}, [
    image({ skin: `${dir}/img_mask.png`, left: 0, right: 0, top: 0, bottom: 0 }),
    box({ var: 'board', runtime: 'win_runTime', ...centred, centerX: 0, centerY: 0, width: 751, height: 630 }, [
      image({ var: 'light', skin: `${dir}/light.png`, ...centred, x: 375, y: 180, scaleX: 1.5, scaleY: 1.5 }),
      image({ var: 'pic', ...centred, x: 375, y: 259, scaleX: 1.1, scaleY: 1.1 }),
    ]),
  ])

/** Says whether an answer was right. It closes by itself, and the game goes on. */
export class FeedbackWin extends View implements IUIPage {
  declare readonly board: win_runTime
  declare readonly light: Image
  declare readonly pic: Image
  protected readonly dir: string = ''

  /**
   * A missing right counts as wrong.
   */
  setPageData(_: unknown, { right = false }: { right?: boolean }): void {
    this.pic.skin = `${this.dir}/${right ? 'win' : 'lose'}.png`
    mantle.playSound(right ? WIN_SOUND : LOSE_SOUND, 1)
    // One degree every 100 ms, about 15 while the page is shown.
    clock.loop(100, this, () => this.light.rotation++)
    clock.once(SHOWN_MS, this, this.end, [right])
  }

  private end(right: boolean): void {
    this.goOn(right)
    this.leave()
  }

  /** Tells the game that the verdict has been seen. */
  protected goOn(_right: boolean): void {}

  protected leave(): void {
    mantle.closeSelfUI(this).then(
      () => mantle.getLogger().info('关闭提示弹窗成功'),
      (error) => console.warn(`报错:${error?.stack ?? error}`),
    )
  }
}
