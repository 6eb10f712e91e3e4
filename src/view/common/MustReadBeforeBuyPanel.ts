/*
 * Lets a panel grow from nothing while the notice is fetched, each independent of the other. The
 * load method is also handed to offerAgain, so that the same request can be repeated.
 */
import { closePage, load, PROTO, request } from '../../core'
import { clock, ease, tween } from '../../engine'
import type { IUIPage } from '../../framework'
import { MustReadBeforeBuyPanelUI } from './layouts/MustReadBeforeBuyPanelUI'
import { offerAgain } from './offerAgain'

/** The shop's notice to buyers, as the server keeps it. */
export class MustReadBeforeBuyPanel extends MustReadBeforeBuyPanelUI implements IUIPage {
  constructor() {
    super()
    // Invisible until grow starts, 100 ms after the page gets its data.
    this._img_contain.scale(0)
  }

  setPageData(): void {
    this._bt_back.on('click', this, () => closePage(this))
    clock.once(100, this, this.grow)
    this.load()
  }

  private grow(): void {
    tween.to(this._img_contain, { scaleX: 1, scaleY: 1 }, 300, ease.backOut)
  }

  private async load(): Promise<void> {
    const config = await load(this, request<{ value?: string }>(PROTO.MALL_GET_MUST_READ_BEFORE_BUY_CONFIG))
    if (offerAgain(this, this.load, config)) return
    // An empty notice leaves the layout's text.
    if (config.value) this.txtDesc.text = config.value
  }
}
