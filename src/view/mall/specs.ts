import { CUtils, openPage, PAGE_CONFIG, PROTO, reasonOr, request, ViewUtil } from '../../core'
import { CLIENT_ORDER_TYPE, isEntity, openPayPanel, type Spec } from '../common/shop/goods'

/** What follows when a parent has chosen a spec. */
export enum SpecsCloseType {
  BUY_NOW = 1,
  BACK_TO_DETAIL = 2,
}

/** Why the server won't take an order through Apple; nothing when it will. */
export async function reqIfLegal(id: number): Promise<string | undefined> {
  try {
    return (await request<boolean>(PROTO.APPLE_ORDER_IF_LEGAL, { id })) ? undefined : '商品下单失败'
  } catch (error) {
    return reasonOr('请求商品下单接口失败!')(error)
  }
}

/** Parcels need an address first, all else is paid at once. */
export async function order(data: Spec, goodsName: string, quantity: number): Promise<void> {
  if (isEntity(data) || data.mustAddress) {
    await openPage(PAGE_CONFIG.SHOP_CONFIRM_ORDER, { data, goodsName, quantity })
    return
  }
  const refusal = CUtils.getIsIos() && (await reqIfLegal(data.id))
  if (refusal) ViewUtil.tips({ content: refusal })
  else openPayPanel({ clientOrderType: CLIENT_ORDER_TYPE.GOODS, goodsName, goodsThingData: data, quantity: 1 })
}
