/*
 * Shows the loaded addresses with one of them marked, and reports the marked one to the page named
 * by `callPage`. The params give the callback and the first id, the opening tween ends by loading
 * the list, and a tap on a row moves `selectedId` and redraws. List and form take turns in the
 * panel: the form's `closeHandler` brings the list back and reloads it after a change. `orderedId`
 * is kept apart from the mark, so that deleting the order's address can be reported at once.
 */
import { closePage, PAGE_CONFIG, type PageParams, viewOf } from '../../core'
import { ease, tween } from '../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import { type Address, loadAddresses } from '../common/address/AddressForm'
import type { PageCallback } from '../common/pageCallback'
import type { AddressListItem } from './AddressListItem'
import { MallAddressPanelUI } from './layouts/MallAddressPanelUI'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    MALL_ADDRESS_PANEL: PageCallback & { selectedId?: number | string }
  }
}

/** Where a parcel goes: one of the parent's addresses, which can be changed here too. */
export class MallAddressPanel extends MallAddressPanelUI implements IUIPage {
  private caller?: object
  private callback?: PageCallback['callback']
  /**
   * -1 stands for no choice.
   */
  private selectedId = -1
  /** The address that the order has now. */
  private orderedId = -1
  private addresses: Address[] = []

  constructor() {
    super()
    this._bt_back.on('click', this, this.onConfirm)
    this.form._input_address.prompt = '请输入详细地址'
    this.form._lab_default.text = '设置默认收货地址'
  }

  setPageData(resp: ParamRespOpenUI, params: PageParams['MALL_ADDRESS_PANEL']): void {
    resp.pagePrepared()
    this.caller = params.callPage && viewOf(params.callPage)
    this.callback = params.callback
    this.selectedId = this.orderedId = Number(params.selectedId ?? -1)
    this._list_address.renderHandler = (item: AddressListItem, index) =>
      item.setData(this.addresses[index]!, this.selectedId, this, this.onAddressItemSelect, this.onBtnEditClick)
    this._bt_addAdress.on('click', this, this.addNewAress)
    this.btnConfirm.on('click', this, this.onConfirm)
    this.form.callPage = PAGE_CONFIG.MALL_ADDRESS_PANEL
    // `forget` comes before the reload, so the new list is not drawn with a deleted address still
    // marked.
    this.form.closeHandler = (changed, deleted) => {
      this.showForm(false)
      if (deleted !== undefined) this.forget(deleted)
      if (changed) this.getListUserAddress()
    }
    tween.to(this._box_container.scale(0), { scaleX: 1, scaleY: 1 }, 200, ease.expoInOut, () =>
      this.getListUserAddress(),
    )
  }

  private showForm(on: boolean): void {
    this._box_addressList.visible = !on
    this._box_addressDetail.visible = on
  }

  // ---- the list

  private async getListUserAddress(): Promise<void> {
    this.addresses = await loadAddresses(this, this._box_addressList, this.getListUserAddress)
    this._list_address.array = this.addresses
  }

  /** Nothing must be sent to a deleted address. */
  private forget(id: Address['id']): void {
    if (Number(id) === this.selectedId) this.selectedId = -1
    // Calling back without an address tells the caller that it has none left. Deleting a row that
    // was merely marked clears the mark and reports nothing.
    if (Number(id) === this.orderedId && this.caller) this.callback?.call(this.caller)
  }

  private onAddressItemSelect(id: Address['id']): void {
    this.selectedId = Number(id)
    this._list_address.refresh()
  }

  private onConfirm(): void {
    // Finds nothing while the list is still loading or when the mark is -1; then the caller hears
    // nothing and keeps what it has.
    const chosen = this.addresses.find(({ id }) => Number(id) === this.selectedId)
    if (chosen && this.caller) {
      this.orderedId = this.selectedId
      this.callback?.call(this.caller, chosen as never)
    }
    // The back button comes here too: from the form it leads to the list, and from the list it
    // closes the panel.
    if (this._box_addressDetail.visible) this.showForm(false)
    else closePage(this)
  }

  // ---- the form

  private addNewAress(): void {
    this.showForm(true)
    this.form.addNewAress()
  }

  private async onBtnEditClick(address: Address): Promise<void> {
    if (await this.form.edit(address)) this.showForm(true)
  }
}
