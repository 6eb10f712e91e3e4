import { CUtils, load, openPage, PAGE_CONFIG, PROTO, reasonOr, request } from '../../core'
import { stage } from '../../engine'
import { CLIENT_ORDER_TYPE, isEntity, openPayPanel, type Spec } from '../common/shop/goods'

/** What follows when a parent has chosen a spec. */
export enum SpecsCloseType {
  BUY_NOW = 1,
  BACK_TO_DETAIL = 2,
}

/** Whether the server says yes. If not, the parent has been told why. */
export async function agrees(
  answer: Promise<boolean | null>,
  words: { empty: string; failed: string | ((error: unknown) => string) },
): Promise<boolean> {
  const yes = answer.then((said) => said || null)
  return !!(await load(stage, yes, words))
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
