/*
 * Shows one order as a card: picture, name, count and specification of the first goods in its
 * list, and the amount paid. A tap anywhere on the card hands the whole info, not just the order,
 * to the callback inside it.
 */
import type { Card } from '../../cards/Card'
import { MyShoppingHomeOrderCardUI } from './layouts/MyShoppingHomeOrderCardUI'

export interface Order {
  orderNum: string
  /** `null` until the order is paid. */
  paidAmount: number | string | null
  status: number
  goodsThingList?: { iconUrl?: string; thingName: string; quantity: number | null; attribute?: string }[]
}

export interface CardInfo<Data> {
  data: Data
  caller: object
  callback: (info: CardInfo<Data>) => void
}

const DEFAULT_PICTURE = 'pages/me/myShopping/myShoppingHome/image/img_icon.png'

/** An order, shown by its first goods. */
export class MyShoppingHomeOrderCard extends MyShoppingHomeOrderCardUI implements Card<CardInfo<Order>> {
  private info!: CardInfo<Order>

  constructor() {
    super()
    this.on('click', this, () => this.info.callback.call(this.info.caller, this.info))
  }

  getSprite(): this {
    return this
  }

  async setData(_where: number, info: CardInfo<Order>): Promise<this> {
    this.info = info
    const { goodsThingList, paidAmount } = info.data
    const goods = goodsThingList?.[0]
    // An empty address falls back to the default picture too, hence `||` and not `??`.
    this.imgGoods.skin = goods?.iconUrl || DEFAULT_PICTURE
    this._lab_name.text = goods?.thingName
    // A quantity of null reads x1, but 0 stays x0; without goods there is no text.
    this.txtCount.text = goods && `x${goods.quantity ?? 1}`
    this.txtSpecs.text = goods?.attribute
    this._lab_price.text = `${paidAmount ?? 0}元`
    return this
  }

  clearData(): void {}

  getData(): CardInfo<Order> {
    return this.info
  }
}
