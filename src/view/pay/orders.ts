/*
 * Talks to the server about orders: places one, has its payment prepared and asks whether it is
 * paid. The order number from the first call is the key for the other two. Nothing is kept here.
 */
import { Brio } from '../../bridge'
import {
  type Asking,
  ChannelManager,
  type CONST_ORDERTYPE,
  E_TYPE_DATA,
  GlobalDataCenter,
  PROTO,
  request,
  send,
} from '../../core'
import { PAY_TYPE } from './Pay'

/**
 * `Provider` is made of these keys, so a payment type without a method, such as Apple's, can't be
 * passed on.
 */
const methods = {
  [PAY_TYPE.ALIPAY]: 'alipay.trade.app.pay',
  [PAY_TYPE.WECHAT]: 'wxpay.trade.app.pay',
} as const
export type Provider = keyof typeof methods

export interface Order {
  orderNum: string
  payableAmount: number | string
}

interface Line {
  orderName: string
  orderType: CONST_ORDERTYPE
  goodThingId: number
  quantity: number
}

/** The server works out what is to be paid. */
export function createOrder(
  { orderName, orderType, goodThingId, quantity }: Line,
  more?: object,
): Promise<Order | null> {
  const userId = GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_USER_DATA, 'userId')
  // `more` is spread last and can replace a common field.
  return request(PROTO.ORDER_CREATE_ORDER, {
    channelId: ChannelManager.getValue(Brio.nativeInfo.channel),
    orderName,
    orderType,
    seq: `${userId}${Date.now()}`,
    goodsThingDtoList: [{ goodThingId, goodThingName: orderName, quantity }],
    ...more,
  })
}

/** The reply's data is what the shell hands to the provider. */
export const preparePayment = (provider: Provider, orderNum: string) =>
  send(PROTO.ORDER_UNIFIED_ORDER_PAY, { method: methods[provider], orderNum })

/**
 * Just what converts to 1 counts as paid, such as `true` or '1'; null gives 0. A failed request
 * rejects.
 */
export const isPaid = async (orderNum: string, asking?: Asking): Promise<boolean> =>
  Number(await request(`${PROTO.ORDER_GET_ORDER_IS_PAID}/${orderNum}`, { orderNum }, asking)) === 1
