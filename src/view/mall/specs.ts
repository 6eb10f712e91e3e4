import { CUtils, codeOf, PAGE_CONFIG, PROTO, refusalOf, ViewUtil } from '../../core'
import { mantle } from '../../framework'
import { CLIENT_ORDER_TYPE, isEntity, openPayPanel, type Spec } from '../common/shop/goods'

/** What follows when a parent has chosen a spec. */
export enum SpecsCloseType {
  BUY_NOW = 1,
  BACK_TO_DETAIL = 2,
}

/** The server tells the reason of such a refusal in words for the parent. */
const REFUSED = 800

/** Why the server won't take an order through Apple; nothing when it will. */
export async function reqIfLegal(id: number): Promise<string | undefined> {
  try {
    const { respData } = await mantle.reqProto<boolean>({ proto: PROTO.APPLE_ORDER_IF_LEGAL, reqData: { id } })
    return respData ? undefined : '商品下单失败'
  } catch (error) {
    return (codeOf(error) === REFUSED && refusalOf(error)) || '请求商品下单接口失败!'
  }
}

/** Parcels need an address first, all else is paid at once. */
export async function order(data: Spec, goodsName: string, quantity: number): Promise<void> {
  if (isEntity(data) || data.mustAddress) {
    const page = PAGE_CONFIG.SHOP_CONFIRM_ORDER
    page.params = { data, goodsName, quantity }
    await mantle.openUI(page)
    return
  }
  const refusal = CUtils.getIsIos() && (await reqIfLegal(data.id))
  if (refusal) ViewUtil.tips({ content: refusal })
  else openPayPanel({ clientOrderType: CLIENT_ORDER_TYPE.GOODS, goodsName, goodsThingData: data, quantity: 1 })
}
