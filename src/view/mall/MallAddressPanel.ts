import { PAGE_CONFIG, PROTO, ViewUtil, viewOf } from '../../core'
import { ease, tween } from '../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import type { Address } from '../common/address/AddressForm'
import type { PageCallback } from '../common/pageCallback'
import type { AddressListItem } from './AddressListItem'
import { MallAddressPanelUI } from './layouts/MallAddressPanelUI'

declare module '../../core/PageConfig' {
  interface PageParams {
    MALL_ADDRESS_PANEL: PageCallback & { selectedId?: number | string }
  }
}

/** Where a parcel goes: one of the parent's addresses, which can be changed here too. */
export class MallAddressPanel extends MallAddressPanelUI implements IUIPage {
  private caller?: object
  private callback?: PageCallback['callback']
  private selectedId = -1
  private addresses: Address[] = []

  constructor() {
    super()
    this._bt_back.on('click', this, this.onConfirm)
    this.form._input_address.prompt = '请输入详细地址'
    this.form._lab_default.text = '设置默认收货地址'
  }

  setPageData(resp: ParamRespOpenUI, params: PageCallback & { selectedId?: number | string }): void {
    resp.pagePrepared()
    this.caller = params.callPage && viewOf(params.callPage)
    this.callback = params.callback
    this.selectedId = Number(params.selectedId ?? -1)
    this._list_address.renderHandler = (item: AddressListItem, index) =>
      item.setData(this.addresses[index]!, this.selectedId, this, this.onAddressItemSelect, this.onBtnEditClick)
    this._bt_addAdress.on('click', this, this.addNewAress)
    this.btnConfirm.on('click', this, this.onConfirm)
    this.form.callPage = PAGE_CONFIG.MALL_ADDRESS_PANEL
    this.form.closeHandler = (changed) => {
      this.showForm(false)
      if (changed) this.getListUserAddress().catch(console.error)
    }
    tween.to(this._box_container.scale(0), { scaleX: 1, scaleY: 1 }, 200, ease.expoInOut, () =>
      this.getListUserAddress().catch(console.error),
    )
  }

  onPageFold(): void {}
  onPageUnfold(): void {}

  private showForm(on: boolean): void {
    this._box_addressList.visible = !on
    this._box_addressDetail.visible = on
  }

  // ---- the list

  private async getListUserAddress(): Promise<void> {
    let addresses: Address[] = []
    try {
      const { respData } = await mantle.reqProto<Address[] | null>({ proto: PROTO.ME_SHOPPING_GET_ADDRESS })
      addresses = respData ?? []
      if (!addresses.length) ViewUtil.tips({ content: '还没有添加收货地址哦' })
      if (!this.destroyed) this.forgetDeleted(addresses)
    } catch {
      ViewUtil.tips({ content: '请求收货地址失败' })
    }
    if (this.destroyed) return
    this._list_address.array = this.addresses = addresses
  }

  /** Nothing must be sent to an address that is no more. */
  private forgetDeleted(addresses: Address[]): void {
    const chosen = ({ id }: Address) => Number(id) === this.selectedId
    if (!this.addresses.some(chosen) || addresses.some(chosen)) return
    this.selectedId = -1
    if (this.caller) this.callback?.call(this.caller)
  }

  private onAddressItemSelect(id: Address['id']): void {
    this.selectedId = Number(id)
    this._list_address.refresh()
  }

  private onConfirm(): void {
    const chosen = this.addresses.find(({ id }) => Number(id) === this.selectedId)
    if (chosen && this.caller) this.callback?.call(this.caller, chosen as never)
    if (this._box_addressDetail.visible) this.showForm(false)
    else mantle.closeSelfUI(this).catch(console.error)
  }

  // ---- the form

  private addNewAress(): void {
    this.showForm(true)
    this.form.addNewAress()
  }

  private onBtnEditClick({ id }: Address): void {
    this.reqAddressDetail(id).catch(console.error)
  }

  private async reqAddressDetail(id: Address['id']): Promise<void> {
    const request = { proto: `${PROTO.GET_ADDRESS_DETAIL}/${id}`, reqData: { id } }
    try {
      const { respData } = await mantle.reqProto<Address | null>(request)
      if (!respData || this.destroyed) return
      this.showForm(true)
      this.form.edit(respData)
    } catch {
      ViewUtil.tips({ content: '获取地址详情失败' })
    }
  }
}
