import { type IUIPage, mantle } from '../../../framework'
import { upgradeWayUI } from './layouts/upgradeWayUI'

/** How the pet grows, on one picture. */
export class upgradeWay extends upgradeWayUI implements IUIPage {
  setPageData(): void {
    this.btn_close.on('click', this, this.onClickClose)
  }

  onClickClose(): void {
    mantle.closeSelfUI(this).catch(console.error)
  }
}
