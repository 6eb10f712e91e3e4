/*
 * Wires the close button once the page data arrives, and a click hands this page itself to
 * closePage.
 */
import { closePage } from '../../../core'
import type { IUIPage } from '../../../framework'
import { upgradeWayUI } from './layouts/upgradeWayUI'

/** How the pet grows, on one picture. */
export class upgradeWay extends upgradeWayUI implements IUIPage {
  setPageData(): void {
    this.btn_close.on('click', this, this.onClickClose)
  }

  onClickClose(): void {
    closePage(this)
  }
}
