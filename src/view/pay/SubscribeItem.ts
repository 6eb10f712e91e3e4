/*
 * Draws one plan as a card and sells it. On iOS the purchase goes straight to Apple and is
 * reported from here; elsewhere the payment panel takes over, and visitors are first asked to bind
 * a phone. The Apple purchase under way is shared by all cards, so each card compares its key with
 * that purchase to decide whether to show it as its own or just disable its button.
 */
import { CUtils, EventTrackingManager, load, PROTO, request, TRY_AGAIN, ViewUtil, viewOf } from '../../core'
import type { ParamReqOpenUI } from '../../framework'
import { CLIENT_ORDER_TYPE, type Goods, isVisitor, openPayPanel, type Plan } from '../common/shop/goods'
import { isReduced } from '../common/shop/money'
import type { ShopPage } from '../common/shop/ShopPage'
import { underWay } from '../common/underWay'
import { atApple, payAtApple } from './atApple'
import { SubscribeItemUI } from './layouts/SubscribeItemUI'
import { reportPaid } from './Pay'

const dir = 'pages/pay/image'
const units: Record<number, string> = { 1: '月', 3: '季', 6: '半年', 12: '年' }
const ZHE_SPACE = 1

/**
 * Must be the same text when the purchase starts and when a card looks for it, or no card would
 * show the purchase as its own.
 */
const keyOf = ({ id }: Plan): string => `plan ${id}`

/** A plan: lessons for some months. */
export class SubscribeItem extends SubscribeItemUI {
  private data!: Plan
  private callPage!: ParamReqOpenUI
  private callback?: () => void

  constructor() {
    super()
    this.btnBuy.on('click', this, this.onBtnBuyClick)
  }

  setData(data: Plan, callPage: ParamReqOpenUI, callback?: () => void): void {
    Object.assign(this, { data, callPage, callback })
    const { actualPrice, originPrice, showIcon, buttonType } = data
    // A missing or zero month count becomes 1, which also keeps the monthly price below from
    // dividing by zero. A plan of 12 months at 600 shows 50.0 a month.
    const months = data.subscribeMonth || 1
    this.bg.skin = showIcon || `${dir}/subscribe_bg.png`
    this.txtCurrentPrice.text = `${actualPrice}元/${units[months] ?? '月'}`
    this.txtCurrentPrice.strokeColor = months === 12 ? '#EF301C' : '#EF881C'
    this.txtMonthCost.text = `折合${(actualPrice / months).toFixed(1)}元/月`
    this.btnBuy.skin = `${dir}/btn_buy_${buttonType === 1 ? 'now' : 'discounts'}.png`
    this.imgHot.visible = isReduced(data)
    // The discount is counted in tenths of the original price: 80 instead of 100 shows 8.0.
    this.showDiscount((actualPrice / originPrice!) * 10)
    this.showPaying()
  }

  /** Nothing else is sold until Apple has answered. Cells are used for other plans, too, and the page may have been left meanwhile. */
  private showPaying(): void {
    const { btnBuy, boxPaying, data } = this
    const purchase = atApple()
    const isMine = purchase?.goods === keyOf(data)
    btnBuy.disabled = !!purchase
    btnBuy.visible = !isMine
    boxPaying.visible = isMine
    if (isMine) underWay(boxPaying, purchase.answer)
    // Draws again from the data the cell holds by then, not from the plan it had when the purchase
    // began.
    purchase?.answer.then(() => this.destroyed || this.showPaying())
  }

  private showDiscount(tenths: number): void {
    const { txtDiscounts, txtZhe, imgHot } = this
    txtDiscounts.text = tenths.toFixed(1)
    // Centres the number and its suffix as one group. With a badge 100 wide, a number of 40 and a
    // suffix of 19, the number starts at 20 and the suffix at 61, leaving 20 on each side.
    txtDiscounts.x = (imgHot.width - txtDiscounts.width - txtZhe.width - ZHE_SPACE) / 2
    txtZhe.x = txtDiscounts.x + txtDiscounts.width + ZHE_SPACE
  }

  private onBtnBuyClick(): void {
    // another purchase may have begun since the card was drawn
    if (atApple()) this.showPaying()
    else ViewUtil.showParentAuthView({ success: () => this.buy() })
  }

  private async buy(): Promise<void> {
    if (isVisitor() && !CUtils.getIsIos()) {
      viewOf<ShopPage>(this.callPage)?.showBindPhone?.()
      return
    }
    // Taken before the first wait, because setData may give this cell another plan while the
    // request runs.
    const { data, callPage, callback } = this
    const details = request<Goods>(PROTO.ORDER_GET_GOODS_DETAIL, { id: data.id })
    const goods = await load(this, details, { failed: TRY_AGAIN })
    const spec = goods?.goodsThingList?.[0]
    if (!spec) return
    const { goodsName, appleProductId } = goods
    if (!CUtils.getIsIos()) {
      const clientOrderType = CLIENT_ORDER_TYPE.SUBSCRIPTION
      const payData = { clientOrderType, goodsName, goodsThingData: spec, quantity: 1, appleProductId }
      openPayPanel(payData, { callPage, callback })
      return
    }
    const paying = payAtApple(keyOf(data), spec, appleProductId)
    // The list is redrawn after the purchase has been started but before its answer is awaited, so
    // the cards can show it as under way.
    viewOf<ShopPage>(callPage)?.subList?.refresh()
    // A failed or cancelled purchase becomes null and ends here, with nothing tracked or reported.
    const paid = await paying.catch(() => null)
    if (!paid) return
    EventTrackingManager.pay({ payableAmount: spec.actualPrice, orderNum: paid.orderNo }, 'ApplePay')
    reportPaid({ callPage, callback })
  }
}
