import { closePage } from '../../core'
import type { IUIPage } from '../../framework'
import { ShopOrderDetailsUI } from './layouts/ShopOrderDetailsUI'

/** How an order looks: a sample. Nothing opens it yet. */
export class ShopOrderDetails extends ShopOrderDetailsUI implements IUIPage {
  setPageData(): void {
    this._bt_back.on('click', this, () => closePage(this))
    this._btn_copy.on('click', this, () => console.error(this.lab_orderCode.text))
  }
}
