import { CONST_ORDERTYPE, E_TYPE_DATA, GlobalDataCenter, openPage, PAGE_CONFIG, PROTO, request } from '../../../core'
import type { PageCallback } from '../pageCallback'

/** One make of a goods item: this is what is ordered and paid. */
export interface Spec {
  id: number
  /** Its own name; the only make often has none. */
  attribute: string | null
  iconUrl: string
  /** In yuan. */
  actualPrice: number | string
  /** Before the discount. */
  originPrice: number | string | null
  category: CONST_ORDERTYPE
  mustAddress?: boolean
  limitPurchaseQuantity?: number
  appleProductId?: string
  /** As many as the parent chose. */
  quantity?: number
}

export interface Goods {
  id: number
  goodsName: string
  showIcon?: string
  tagResourceUrl?: string
  actualPrice: number
  originPrice: number | null
  /** 1: the button says "buy now"; else it points to the discount. */
  buttonType: number
  /** Addresses of pictures, parted by commas. */
  goodsDescription?: string
  goodsThingList?: Spec[]
  appleProductId?: string
}

export interface Plan extends Goods {
  subscribeMonth: number
}

export enum CLIENT_ORDER_TYPE {
  SUBSCRIPTION = 1,
  GOODS = 2,
}

/** On the event bus, once a payment has succeeded. */
export const PAY_SUCCESS = 'paySuccess'

export interface PayData {
  clientOrderType: CLIENT_ORDER_TYPE
  goodsName: string
  goodsThingData: Spec
  quantity: number
  addressId?: number | string
  /** The buyer's note. */
  msg?: string
  appleProductId?: string
}

/** Has no account of its own yet. */
export const isVisitor = (): boolean => !!GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_LOGIN_DATA, 'isVisitor')

export const nameOf = ({ attribute }: Spec, goodsName: string): string => attribute || goodsName

export const isEntity = ({ category }: Spec): boolean => category === CONST_ORDERTYPE.ENTITY

export const requestGoods = async <Kind extends Goods>(ifSubscribe: boolean): Promise<Kind[]> =>
  (await request<Kind[]>(PROTO.MALL_GET_GOODS_LIST, { ifSubscribe })) ?? []

export function openPayPanel(payData: PayData, caller?: PageCallback): void {
  openPage(PAGE_CONFIG.PAY_PANEL, { payData, ...caller })
}
