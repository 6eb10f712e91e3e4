import { Brio } from '../../bridge'
import {
  CONST_ORDERTYPE,
  CUtils,
  closePage,
  closePages,
  EVENT_NAME,
  EventTrackingManager,
  load,
  PAGE_CONFIG,
  type PageParams,
  pause,
  reasonOr,
  TRY_AGAIN,
  userId,
  ViewUtil,
  viewOf,
} from '../../core'
import { ease, type Node, Timeline, tween } from '../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import { openCustomerService } from '../common/customerService'
import { dropQuestion } from '../common/dropQuestion'
import type { PageCallback } from '../common/pageCallback'
import { CLIENT_ORDER_TYPE, isEntity, PAY_SUCCESS, type PayData } from '../common/shop/goods'
import { isReduced, yuan } from '../common/shop/money'
import { underWay } from '../common/underWay'
import { atApple, payAtApple } from './atApple'
import { PayPanelUI } from './layouts/PayPanelUI'
import { moneyComes } from './moneyComes'
import { createOrder, isPaid, type Order, type Provider, preparePayment } from './orders'
import { buyer, PAY_TYPE, Pay, reportPaid } from './Pay'
import { forgetPurchase, isAwaited, notePayment, type Payment, paidBefore, purchaseOf } from './paidBefore'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    /** `paying` is the last order that the phone was given. It outlasts a restart of the app. */
    PAY_PANEL: PageCallback & { payData: PayData; paying?: Payment }
  }
}

/** How long after a return to the app the phone may take to tell how the payment went. */
const SILENCE = 3000

/**
 * One payment by WeChat or Alipay:
 *
 * - ordering: the server makes ready what the phone needs.
 * - given: the phone has it, and has yet to tell how it went.
 * - silent: the buyer is back, but the phone tells nothing. The server is asked quietly, and another attempt may begin.
 * - done: the phone says that the buyer is done, and the panel waits until the server has the money.
 * - over.
 *
 * The phone may still answer for an earlier attempt. The parent hears of its money all the same, but when
 * no money has come, only the last attempt closes the panel.
 */
interface Attempt {
  state: 'ordering' | 'given' | 'silent' | 'done' | 'over'
}

const names = {
  [PAY_TYPE.WECHAT]: 'WeChatPay',
  [PAY_TYPE.ALIPAY]: 'Alipay',
  [PAY_TYPE.APPLE_PAY]: 'ApplePay',
} as const

const complaint = '接口出错了呢，请联系客服'
const complain = (content = complaint) => ViewUtil.toast({ content })

/** The buyer chooses how to pay, and the panel sees the payment through. */
export class PayPanel extends PayPanelUI implements IUIPage {
  static readonly SUBSCRIPTION = CLIENT_ORDER_TYPE.SUBSCRIPTION
  static readonly GOODS = CLIENT_ORDER_TYPE.GOODS
  static readonly PAY_SUCCESS = PAY_SUCCESS
  /** The quiet questions that are under way. They go on when their panel has closed, until a buyer begins anew. */
  private static asking?: object

  private params!: PageParams['PAY_PANEL']
  payData!: PayData
  private caller: PageCallback = {}
  private last: Attempt = { state: 'over' }
  private readonly turning = new Timeline()
    .to(this.loadingIcon, { rotation: 360 }, 1000)
    .to(this.loadingIcon, { rotation: 0 }, 1)

  setPageData(resp: ParamRespOpenUI, params: PageParams['PAY_PANEL']): void {
    const { payData, paying, ...caller } = params
    resp.pagePrepared()
    this.params = params
    this.payData = payData
    this.caller = caller
    for (const button of [this.btnCloseDiscount, this.btnCloseSimple]) button.on('click', this, this.onBack)
    const by = (type: Provider) => () => this.attempt(type)
    this.offer([this.btnAliPayDiscount, this.btnAliPaySimple], !this.byApple, by(PAY_TYPE.ALIPAY))
    this.offer([this.btnWeChatDiscount, this.btnWeChatSimple], !this.byApple, by(PAY_TYPE.WECHAT))
    this.offer([this.btnApplePayDiscount, this.btnApplePaySimple], this.byApple, () => this.payByApple())
    this.showView()
    tween.to(this._box_container.scale(0), { scaleX: 1.3, scaleY: 1.3 }, 300, ease.circOut, () =>
      tween.to(this._box_container, { scaleX: 1, scaleY: 1 }, 300),
    )
    this.ignoreOldTaps()
    // after a restart the phone no longer answers for that order
    if (paying) this.last.state = 'silent'
    this.askQuietly()
    Brio.eventBus.on(EVENT_NAME.FRONT_GROUND, this, this.askQuietly, [SILENCE])
    this.awaitApple()
  }

  override onPageClose(): void {
    this.endWaiting()
  }

  /** On Apple's devices only parcels may be paid for in other ways. */
  private get byApple(): boolean {
    return CUtils.getIsIos() && !isEntity(this.payData.goodsThingData)
  }

  private offer(buttons: Node[], visible: boolean, pay: () => Promise<void>): void {
    for (const button of buttons) {
      button.visible = visible
      button.on('click', this, pay)
    }
  }

  private showView(): void {
    const { clientOrderType, goodsName, goodsThingData, quantity } = this.payData
    const { iconUrl, actualPrice, originPrice } = goodsThingData
    const discount = clientOrderType !== CLIENT_ORDER_TYPE.GOODS && isReduced(goodsThingData)
    this.boxDiscount.visible = discount
    this.boxSimple.visible = !discount
    if (!discount) {
      this.txtMoney.text = `应付金额：${yuan(actualPrice, quantity).toFixed(2)}元`
      return
    }
    this.subscriptionIcon.skin = iconUrl
    this.subscriptionName.text = goodsName
    this.txtPrice1.text = `现价： ${yuan(actualPrice)}元`
    this.txtPrice2.text = `原价： ${yuan(originPrice!)}元`
    this.priceLine.width = this.txtPrice2.width
  }

  // ---- paying

  private async attempt(type: Provider): Promise<void> {
    // a second tap must not buy twice
    if (this.last.state !== 'silent' && this.last.state !== 'over') return
    const attempt: Attempt = { state: 'ordering' }
    this.last = attempt
    PayPanel.asking = undefined
    try {
      await this.payBy(type, attempt)
    } finally {
      // when nothing has reached the phone, the order before is still asked about
      attempt.state = attempt.state === 'ordering' && this.params.paying ? 'silent' : 'over'
    }
  }

  private async payBy(type: Provider, attempt: Attempt): Promise<void> {
    const before = await load(this, paidBefore(this.payData), { failed: TRY_AGAIN })
    if (!before) return
    if (before[0]) {
      await this.arrived(before[0])
      return
    }
    const order = await this.createOrder()
    if (!order) return
    EventTrackingManager.placeAnOrder(order)
    const prepared = await load(this, preparePayment(type, order.orderNum), { failed: complaint, tell: complain })
    if (!prepared) {
      this.close()
      return
    }
    // the provider's app may take so much memory that this one is started again; functions would not come back
    const paying = { order, type }
    Object.assign(this.params, { callPage: undefined, callback: undefined, paying })
    await notePayment(this.payData, paying)
    attempt.state = 'given'
    const { goodsThingData, appleProductId } = this.payData
    const payment = { type, orderInfo: prepared.respData, ...buyer(goodsThingData), appleProductId }
    const done = await Pay.instance()
      .pay(payment)
      .catch(() => null)
    if (done) await this.awaitMoney(paying, attempt)
    else if (attempt === this.last) this.close()
  }

  /** A phone doesn't answer when the buyer comes back by the app switcher, paid or not. */
  private async askQuietly(patience = 0): Promise<void> {
    const { last } = this
    const { paying } = this.params
    const isUntold = () => last.state === 'given' || last.state === 'silent'
    if (!paying || !isUntold()) return
    const asking = { user: userId() }
    PayPanel.asking = asking
    const isOfUse = () => PayPanel.asking === asking && userId() === asking.user && isUntold()
    await pause(patience)
    if (!isOfUse()) return
    last.state = 'silent'
    const ask = () => isPaid(paying.order.orderNum, { loading: false })
    // the framework shows a tip for each failed question, so the first failure ends the asking
    if (await moneyComes(ask, isOfUse).catch(() => false)) await this.arrived(paying)
  }

  private createOrder(): Promise<Order | undefined> {
    const { goodsName, goodsThingData, quantity, addressId, msg } = this.payData
    const { id, category } = goodsThingData
    const line = { orderName: goodsName, orderType: category, goodThingId: id, quantity }
    const order = createOrder(line, {
      ...(addressId && { orderAddressDTO: { userAddressId: addressId } }),
      ...(msg && { purchaserLeaveNote: msg }),
    })
    return load(this, order, { failed: reasonOr(''), missing: null })
  }

  /** The shell only says that the buyer is done. What counts is what the server has. */
  private async awaitMoney(paying: Payment, attempt: Attempt): Promise<void> {
    const { order } = paying
    attempt.state = 'done'
    // the shell may have closed all pages: the order is seen through all the same
    if (!this.destroyed) this.showLoading()
    const ask = () => isPaid(order.orderNum)
    const hasCome = await moneyComes(ask, () => isAwaited(order)).catch(() => undefined)
    if (hasCome) {
      await this.arrived(paying)
      return
    }
    attempt.state = 'over'
    // the parent may have heard of it meanwhile, here or from another panel
    if (!isAwaited(order)) return
    this.dropQuestion()
    // a later attempt may be waiting for its own money
    if (this.last.state !== 'done') this.endWaiting()
    if (hasCome === false) {
      this.showFailAlert()
      return
    }
    // a parent who may have paid already must know whom to ask, whatever else has been told
    complain()
    if (attempt === this.last) this.close()
  }

  /** While the phone was silent, another panel may have found the money, and told of it. */
  private async arrived({ order, type }: Payment): Promise<void> {
    const isNews = await forgetPurchase(order)
    if (isNews || !this.destroyed) this.succeed(order, type)
  }

  private async payByApple(): Promise<void> {
    if (atApple()) return
    const { goodsThingData } = this.payData
    const { actualPrice: payableAmount, appleProductId } = goodsThingData
    const paying = payAtApple(purchaseOf(this.payData), goodsThingData, appleProductId)
    this.awaitApple()
    let orderNum: string
    try {
      orderNum = (await paying).orderNo
    } catch {
      this.close()
      return
    }
    this.succeed({ orderNum, payableAmount }, PAY_TYPE.APPLE_PAY)
  }

  /** A parent who has left, and comes back, sees that the purchase is under way. */
  private async awaitApple(): Promise<void> {
    const purchase = this.byApple && atApple()
    if (!purchase) return
    const buttons = [this.btnApplePayDiscount, this.btnApplePaySimple]
    for (const button of buttons) button.visible = false
    for (const place of [this.boxPayingDiscount, this.boxPayingSimple]) underWay(place, purchase.answer)
    await purchase.answer
    if (this.destroyed) return
    for (const button of buttons) button.visible = true
  }

  private succeed(order: Order, type: PAY_TYPE): void {
    mantle.getLogger().info('支付成功')
    this.endWaiting()
    EventTrackingManager.pay(order, names[type])
    const isHeard = Brio.eventBus.event(PAY_SUCCESS)
    reportPaid(this.caller, isHeard)
    // a parent who has come back to this purchase must not pay again; another purchase stays open
    for (const page of [PAGE_CONFIG.SHOP_CONFIRM_ORDER, PAGE_CONFIG.PAY_PANEL]) {
      const open = viewOf<{ payData: PayData }>(page)?.payData
      if (open && purchaseOf(open) === purchaseOf(this.payData)) closePages(page)
    }
  }

  private showLoading(): void {
    this.loadingBox.visible = true
    this.loadingIcon.rotation = 0
    this.turning.play(true)
  }

  /** Once the end is known, takes back the question whether to give up, but not that of the next panel. */
  private dropQuestion(): void {
    if (!this.destroyed) dropQuestion(PAGE_CONFIG.PAY_PANEL)
  }

  private endWaiting(): void {
    this.dropQuestion()
    this.loadingBox.visible = false
    this.turning.pause()
  }

  private showFailAlert(): void {
    // its buttons need the page, and over the next panel it would seem to mean the next purchase
    if (this.destroyed) {
      complain()
      return
    }
    ViewUtil.showAlertView({
      desc: '支付失败，似乎是遇到问题了呢，需要帮助吗？',
      btLeftLabel: '不需要',
      btRightlabel: '需要',
      btRightCallback: openCustomerService,
      callPage: PAGE_CONFIG.PAY_PANEL,
      isNews: true,
    }).catch(() => complain())
  }

  // ---- leaving

  private onBack(): void {
    if (this.payData.goodsThingData.category !== CONST_ORDERTYPE.VIRTUAL) {
      this.close()
      return
    }
    ViewUtil.showAlertView({
      desc: '您真的要放弃购买吗？继续放弃您将失去海量课程思维提升的最优方法',
      btLeftLabel: '下次再说',
      btRightlabel: '继续购买',
      btLeftCallback: () => this.close(),
      callPage: PAGE_CONFIG.PAY_PANEL,
    })
  }

  private close(): void {
    closePage(this)
  }
}
