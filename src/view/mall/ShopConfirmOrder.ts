/*
 * Shows what is about to be bought and collects the address and message that go with it. Opening
 * the page draws the spec and total at once, while the addresses are fetched in the background.
 * The default, the address panel and a deletion all go through `updateAddress`, which keeps
 * `selectedAddressData`, `params.addressId` and the label in step. `showPayPanel` refuses to go on
 * without an address, asks for the extra approval on iOS, and then hands `payData` to the pay
 * panel.
 */
import { agrees, CUtils, closePage, load, openPage, PAGE_CONFIG, PROTO, request, shorten, ViewUtil } from '../../core'
import { tween } from '../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import type { Address } from '../common/address/AddressForm'
import { CLIENT_ORDER_TYPE, isEntity, nameOf, openPayPanel, type PayData, type Spec } from '../common/shop/goods'
import { yuan } from '../common/shop/money'
import { ShopConfirmOrderUI } from './layouts/ShopConfirmOrderUI'
import { reqIfLegal } from './specs'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    SHOP_CONFIRM_ORDER: OrderParam
  }
}

const LENGTH = 30

interface OrderParam {
  data: Spec
  goodsName: string
  quantity: number
  /** Where it goes, also after a restart; `null` when the chosen address was deleted. */
  addressId?: Address['id'] | null
}

/** What is about to be ordered, and where it goes. */
export class ShopConfirmOrder extends ShopConfirmOrderUI implements IUIPage {
  private params!: OrderParam
  private data!: Spec
  private goodsName = ''
  private quantity = 1
  private selectedAddressData?: Address

  setPageData(_resp: ParamRespOpenUI, params: OrderParam): void {
    const { data, goodsName, quantity } = params
    // The object itself is kept, not a copy: `updateAddress` writes the address into it, and
    // `getDefaultAddress` reads it from there.
    this.params = params
    this.data = data
    this.goodsName = goodsName
    // Apple sells lessons one by one
    this.quantity = CUtils.getIsIos() && !isEntity(data) ? 1 : quantity
    this.initView(data)
    this._bt_back.on('click', this, this.onBack)
    this._btn_result.on('click', this, this.showPayPanel)
    this._box_select_specs.on('click', this, this.showAddressPanel)
    this.getDefaultAddress()
    // Starts wholly above the page and slides to 35 below the middle. On a page 750 high, a box of
    // 500 ends at 125 + 35 = 160.
    this._box_bg.y = -this._box_bg.height - 100
    tween.to(this._box_bg, { y: (this.height - this._box_bg.height) / 2 + 35 }, 200)
  }

  private initView(spec: Spec): void {
    this.showIcon.skin = spec.iconUrl
    this.txtGoodsName.text = this.goodsName
    this.txtSpecsName.text = nameOf(spec, this.goodsName)
    // Two decimals are always shown, so 12.5 reads 12.50元.
    const total = `${yuan(spec.actualPrice, this.quantity).toFixed(2)}元`
    this.txtPrice.text = `价格：${total}`
    this.txtTotalPrice.text = `应付：${total}`
  }

  onBack(): void {
    closePage(this)
  }

  // ---- the address

  private async getDefaultAddress(): Promise<void> {
    const addresses = await load(this, request<Address[]>(PROTO.ME_SHOPPING_GET_ADDRESS))
    // the parent may have chosen one meanwhile
    if (this.selectedAddressData || !addresses?.length) return
    const { addressId } = this.params
    // `undefined` means that no choice was made yet: the last address marked as default is taken,
    // or else the first in the list. An id is looked up, and `null` matches no address, so an
    // order whose address was deleted is not given another one unasked.
    this.updateAddress(
      addressId === undefined
        ? (addresses.findLast(({ ifDefault }) => ifDefault) ?? addresses[0])
        : addresses.find(({ id }) => id === addressId),
    )
  }

  /** Without `address` the chosen one was deleted, and the order has none. */
  updateAddress(address?: Address): void {
    this.selectedAddressData = address
    // Stores `null` and not `undefined`, to keep a deleted address apart from one that was not yet
    // chosen.
    this.params.addressId = address?.id ?? null
    const text = address ? [address.personName, address.phone, address.address].join('  ') : '未添加地址'
    this._label_adr.text = shorten(text, LENGTH)
  }

  private showAddressPanel(): void {
    // `updateAddress` is passed unbound; the panel looks up the view of `callPage` and calls it
    // with that as `this`.
    openPage(PAGE_CONFIG.MALL_ADDRESS_PANEL, {
      callPage: PAGE_CONFIG.SHOP_CONFIRM_ORDER,
      callback: this.updateAddress,
      selectedId: this.selectedAddressData?.id ?? -1,
    })
  }

  // ---- the order

  /** The pay panel closes this page once this has been paid. */
  get payData(): PayData {
    // Built anew at each reading, so the message and address are those of that moment. The `null`
    // of a deleted address becomes `undefined` here.
    return {
      clientOrderType: CLIENT_ORDER_TYPE.GOODS,
      goodsName: this.goodsName,
      goodsThingData: this.data,
      quantity: this.quantity,
      addressId: this.params.addressId ?? undefined,
      msg: this.txtMsg.text,
    }
  }

  private async showPayPanel(): Promise<void> {
    const addressId = this.selectedAddressData?.id
    if (addressId === undefined) {
      ViewUtil.tips({ content: '未添加地址，请选择您的地址' })
      return
    }
    // Other devices skip the request. On iOS the address has to be bound to the spec before
    // paying.
    const allowed = !CUtils.getIsIos() || (await this.requestApplePayBindAddress(addressId, this.data.id))
    // The page may have been closed while the answer was awaited, and no pay panel should open
    // then.
    if (!allowed || this.destroyed) return
    openPayPanel(this.payData)
  }

  /** Whether the order may be placed through Apple. */
  private async requestApplePayBindAddress(addressId: Address['id'], goodsThingId: number): Promise<boolean> {
    const bound = request<boolean>(PROTO.APPLE_PAY_BIND_ADDRESS, { addressId, goodsThingId })
    const words = { empty: '内购添加地址失败!', failed: '请求内购添加地址接口失败!' }
    // The second check is asked for after the address has been bound; a refusal or failure there
    // ends the matter with `false`.
    return (await agrees(bound, words)) && reqIfLegal(goodsThingId)
  }
}
