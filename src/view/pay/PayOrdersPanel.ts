/*
 * Shows the first spec of a goods item and, when a provider is tapped, creates an order for it and
 * has the payment prepared. The item is held on the class rather than on the panel, so drawing and
 * paying both read the same shared value. A flag on the panel keeps a second tap from ordering
 * again while the first is being handled.
 */
import { type CONST_ORDERTYPE, closePage, load, reasonOr } from '../../core'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import type { Goods } from '../common/shop/goods'
import { isReduced } from '../common/shop/money'
import { PayOrdersPanelUI } from './layouts/PayOrdersPanelUI'
import { createOrder, type Provider, preparePayment } from './orders'
import { PAY_TYPE } from './Pay'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    PAY_ORDERS: { data?: Ordered }
  }
}

type Ordered = Goods & { category?: CONST_ORDERTYPE }

/** Orders one goods item and has its payment prepared. Nothing opens it yet. */
export class PayOrdersPanel extends PayOrdersPanelUI implements IUIPage {
  /** The order shown last, which comes again when the page is opened without one. */
  static data?: Ordered

  private isWaitNativeCallback = false

  setPageData(resp: ParamRespOpenUI, params?: { data?: Ordered }): void {
    resp.pagePrepared()
    this.btnBack.on('click', this, this.onBack)
    this.btnAliPay.on('click', this, this.pay, [PAY_TYPE.ALIPAY])
    this.btnWeChat.on('click', this, this.pay, [PAY_TYPE.WECHAT])
    if (params?.data) PayOrdersPanel.data = params.data
    this.initView(PayOrdersPanel.data)
  }

  private initView(data?: Ordered): void {
    const spec = data?.goodsThingList?.[0]
    // Without a spec the layout's own texts stay, and pay ignores taps for the same reason.
    if (!spec) return
    const { actualPrice, originPrice, iconUrl } = spec
    this.subscriptionIcon.skin = iconUrl
    this.subscriptionName.text = data.goodsName
    this.txtPrice1.text = `现价： ￥${Number(actualPrice)}`
    this.txtPrice2.text = `原价： ￥${Number(originPrice)}`
    this.txtPrice2.visible = isReduced(spec)
    // Must follow the text assignment, since the strike-through line takes its length from the new
    // price text.
    this.priceLine.width = this.txtPrice2.width
  }

  private onBack(): void {
    closePage(this)
  }

  private pay(provider: Provider): void {
    const { data } = PayOrdersPanel
    if (this.isWaitNativeCallback || !data?.goodsThingList?.length) return
    this.isWaitNativeCallback = true
    this.order(data, provider)
      .catch(() => false)
      .then((ordered) => {
        // A missing order or an error in either step gives false and frees the buttons for another
        // try. After success the flag stays true, so further taps on this panel do nothing.
        this.isWaitNativeCallback = ordered
      })
  }

  private async order({ goodsName, category, goodsThingList }: Ordered, provider: Provider): Promise<boolean> {
    const spec = goodsThingList![0]!
    // The category given with the item wins over that of its spec.
    const line = { orderName: goodsName, orderType: category ?? spec.category, goodThingId: spec.id, quantity: 1 }
    const order = await load(this, createOrder(line), { failed: reasonOr('请求创建订单接口失败'), missing: null })
    if (order) await preparePayment(provider, order.orderNum)
    return !!order
  }
}
