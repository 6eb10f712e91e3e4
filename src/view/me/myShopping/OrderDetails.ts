/*
 * Loads one order by its number, writes it into one of two forms, and lets an unpaid or cancelled
 * order be deleted. The page starts transparent and small; it is made visible and reported by
 * pagePrepared only once a complete order has come and been written. Where none comes, the page
 * closes itself. A deletion that went through is announced by the event freshOrders before the
 * page closes.
 */
import { Brio } from '../../../bridge'
import {
  CONST_ORDERTYPE,
  charactersOf,
  closePage,
  load,
  logged,
  PAGE_CONFIG,
  type PageParams,
  PROTO,
  refusalOr,
  request,
  send,
  ViewUtil,
} from '../../../core'
import { type Image, type Label, tween } from '../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import { copyText } from '../copyText'
import { OrderDetailsUI } from './layouts/OrderDetailsUI'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    ORDERDETAILS: { data1: string }
  }
}

interface AddressLine {
  addressee?: string
  mobile?: string
  fullAddress?: string
}

interface Order {
  orderType: CONST_ORDERTYPE
  status: number
  statusText: string
  iconUrl: string
  goodsName?: string
  orderAmount?: number | string
  discountAmount?: number | string
  paidAmount?: number | string
  orderNum?: string
  payTime?: string
  orderStartTime?: string
  orderEndTime?: string
  quantity?: number
  attribute?: string
  orderAddressVo?: AddressLine
}

/** The statuses of unpaid and of cancelled orders. */
const DELETABLE = [1, 5]

/** Goods that come in a parcel need an address. */
const isComplete = ({ orderType, orderAddressVo }: Order) => orderType !== CONST_ORDERTYPE.ENTITY || !!orderAddressVo

/**
 * Zero counts as missing, just like undefined or an empty text, so a discount of 0 reads `--`.
 */
const shown = (value?: number | string) => String(value || '--')
const dayOf = (time?: string) => shown(time).split(' ')[0]

/** One order, of lessons or of goods that come in a parcel. */
export class OrderDetails extends OrderDetailsUI implements IUIPage {
  private orderNum = ''

  constructor() {
    super()
    this.alpha = 0
    this.box_con.scale(0.1)
    this._bt_back.on('click', this, this.onBack)
  }

  setPageData(resp: ParamRespOpenUI, { data1 }: PageParams['ORDERDETAILS']): void {
    // Kept beyond loading, because delepos builds its path from it.
    this.orderNum = data1
    logged(this.show(resp))
  }

  private async show(resp: ParamRespOpenUI): Promise<void> {
    const reply = request<Order>(`${PROTO.GET_ORDER_DETAILS}/${this.orderNum}`)
    // An order of goods without an address becomes null here and so ends like an empty answer: one
    // message, and the page closes.
    const complete = reply.then((order) => (order && isComplete(order) ? order : null))
    const order = await load(this, complete, { failed: '请求订单详情失败!' })
    if (!order) {
      this.onBack()
      return
    }
    this.showMyOrder(order)
    this.btn_delete.on('click', this, this.onDelete)
    this.alpha = 1
    tween.to(this.box_con, { scaleX: 1, scaleY: 1 }, 200)
    resp.pagePrepared()
  }

  private showMyOrder(order: Order): void {
    const entity = order.orderType === CONST_ORDERTYPE.ENTITY
    const form = entity ? this._entity : this._virtural
    const texts: Record<string, string> = {
      goodsName: shown(order.goodsName),
      orderAmount: `${shown(order.orderAmount)}元`,
      discountAmount: shown(order.discountAmount),
      paidAmount: `${shown(order.paidAmount)}元`,
      orderNum: shown(order.orderNum),
      payTime: shown(order.payTime),
      quantity: `X${shown(order.quantity)}`,
      attribute: shown(order.attribute),
      ordertime: `${dayOf(order.orderStartTime)}-${dayOf(order.orderEndTime)}`,
    }
    for (const [name, text] of Object.entries(texts)) {
      // The two forms hold different labels: `ordertime` exists only in the one for lessons,
      // `quantity` and `attribute` only in the one for goods. A name without a label is therefore
      // skipped.
      const label = form.getChildByName<Label>(name)
      if (label) label.text = text
    }
    form.getChildByName<Image>('showIcon')!.skin = order.iconUrl
    form.getChildByName('copy_btn')!.on('click', this, () => copyText(shown(order.orderNum)))
    if (entity) this.showAddress(order.orderAddressVo!)
    this.btn_delete.visible = DELETABLE.includes(order.status)
    // An order still waiting for payment is shown as cancelled. The text decides this, not the
    // status number.
    this.statusText.text = order.statusText === '待支付' ? '已取消' : order.statusText
    form.visible = true
  }

  /** One line, cut where it is too long. */
  private showAddress({ addressee, mobile, fullAddress }: AddressLine): void {
    const { addressLine } = this
    // The full text has to be set first: the label wraps it, and the lines read back tell whether
    // it fits.
    addressLine.text = [addressee, mobile, fullAddress].map((part) => `${shown(part)}  `).join('')
    const [first, more] = addressLine.lines
    // A second line means it does not fit, so the first one gives up its last character and gets
    // the dots.
    if (more) addressLine.text = `${charactersOf(first!).slice(0, -1).join('')}...`
  }

  onBack(): void {
    closePage(this)
  }

  // ---- deleting

  private onDelete(): void {
    ViewUtil.showAlertView({
      desc: '你将永远删除该订单记录',
      btLeftLabel: '取消',
      btRightlabel: '删除',
      descAlign: 'center',
      callPage: PAGE_CONFIG.ORDERDETAILS,
      btRightCallback: () => this.delepos(),
    })
  }

  async delepos(): Promise<void> {
    const deleted = await load(this, send(PROTO.DELETEBYORDERNUM + this.orderNum), {
      failed: refusalOr('删除订单失败'),
      tell: (content) => ViewUtil.toast({ content }),
    })
    // A refused deletion leaves the page open and sends no event.
    if (!deleted) return
    Brio.eventBus.event('freshOrders')
    this.onBack()
  }
}
