import { agrees, CUtils, openPage, PAGE_CONFIG, PROTO, reasonOr, request } from '../../core'
import { CLIENT_ORDER_TYPE, isEntity, openPayPanel, type Spec } from '../common/shop/goods'

/** What follows when a parent has chosen a spec. */
export enum SpecsCloseType {
  BUY_NOW = 1,
  BACK_TO_DETAIL = 2,
}

/** Whether the server takes an order through Apple. */
export const reqIfLegal = (id: number): Promise<boolean> =>
  agrees(request(PROTO.APPLE_ORDER_IF_LEGAL, { id }), {
    empty: '商品下单失败',
    failed: reasonOr('请求商品下单接口失败!'),
  })

/** Parcels need an address first, all else is paid at once. */
export async function order(data: Spec, goodsName: string, quantity: number): Promise<void> {
  if (isEntity(data) || data.mustAddress) {
    await openPage(PAGE_CONFIG.SHOP_CONFIRM_ORDER, { data, goodsName, quantity })
    return
  }
  if (!CUtils.getIsIos() || (await reqIfLegal(data.id)))
    openPayPanel({ clientOrderType: CLIENT_ORDER_TYPE.GOODS, goodsName, goodsThingData: data, quantity: 1 })
}
