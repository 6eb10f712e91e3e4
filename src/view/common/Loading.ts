import { ViewUtil } from '../../core'
import { clock } from '../../engine'
import type { IUIPage } from '../../framework'
import { LoadingUI } from './layouts/LoadingUI'

const HIDDEN = 9999

/** Swallows every tap while something is under way. Always open, and moved out of sight while nothing is. */
export class Loading extends LoadingUI implements IUIPage {
  setPageData(): void {
    // were the cover a page, taps that begin on it would mean it alone, and reach nothing once it has gone
    this.isPage = false
    this.y = HIDDEN
    this._img.on('click', this, () => {})
    if (ViewUtil.isLoading) this.in()
  }

  in(): void {
    if (this.y === 0) return
    this.y = 0
    this._img_loading.rotation = 0
    clock.frameLoop(1, this, this.spin)
  }

  out(): void {
    if (this.y === HIDDEN) return
    this.y = HIDDEN
    clock.clear(this, this.spin)
  }

  private spin(): void {
    this._img_loading.rotation += 10
  }
}
