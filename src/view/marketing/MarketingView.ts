/*
 * Slides a box of pictures up from below the stage and takes it down again before the page closes.
 * The shop opens on top without closing this page.
 */
import { closePage, openPage, PAGE_CONFIG } from '../../core'
import { ease, stage, tween } from '../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import { MarketingViewUI } from './layouts/MarketingViewUI'

const SLIDE = 500

/** What the lessons are good for, and the way into the shop. Nothing opens it yet. */
export class MarketingView extends MarketingViewUI implements IUIPage {
  constructor() {
    super()
    // Starts just below the visible area, so the slide in setPageData has somewhere to come from.
    this._box_all.y = stage.height
    this._bt_back.on('click', this, this.onBack)
  }

  setPageData(resp: ParamRespOpenUI): void {
    resp.pagePrepared()
    this._bt_dy.on('click', this, this.openMall)
    mantle.playSound('pages/marketing/sound/sound.mp3')
    tween.to(this._box_all, { y: stage.height - this._box_all.height }, SLIDE, ease.backOut)
  }

  private openMall(): void {
    openPage(PAGE_CONFIG.MALL_HOME)
  }

  private onBack(): void {
    this.leaving = true
    const close = () => closePage(this)
    // From rest at 0 a box 750 high goes to 750; the page closes only after that.
    tween.to(this._box_all, { y: this._box_all.y + this._box_all.height }, SLIDE, ease.linear, close)
  }
}
