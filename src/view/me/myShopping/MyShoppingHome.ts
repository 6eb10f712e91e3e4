/*
 * Shows the parent's orders and, on the other tab, the addresses. Opening the orders, choosing a
 * filter or the freshOrders event starts a new run of the list at page 1, and scrolling to the end
 * asks for the page after. Each run has its own array, by which a late reply of an earlier run is
 * recognised and dropped. Addresses are loaded anew each time their tab is shown and after the
 * form reports a change.
 */
import '../../../components/VxSkeleton'
import { Brio } from '../../../bridge'
import { load, openPage, PAGE_CONFIG, PROTO, send, ViewUtil } from '../../../core'
import { stage, type Touch, tween } from '../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import { type Address, loadAddresses } from '../../common/address/AddressForm'
import { offerAgain } from '../../common/offerAgain'
import { MyShoppingHomeUI } from './layouts/MyShoppingHomeUI'
import { MyShoppingHomeAddressCard } from './MyShoppingHomeAddressCard'
import { type CardInfo, MyShoppingHomeOrderCard, type Order } from './MyShoppingHomeOrderCard'

const LIMIT = 20

/** The statuses of orders that each filter button shows; the first shows every order. */
const filters = [[], [2], [3], [4], [1, 5]] as const

/** The parent's orders, and the addresses that parcels go to. */
export class MyShoppingHome extends MyShoppingHomeUI implements IUIPage {
  /**
   * The orders of the current run; the array itself also tells one run from another.
   */
  private orderDataList: Order[] = []
  private statusList: readonly number[] = []
  /** The last page of the list that the server has sent. */
  private page = 0
  /**
   * How many orders the server has for these statuses. It is 0 until the first page has come,
   * which keeps scrolling from asking for more.
   */
  private orderCount = 0
  /**
   * No button has the index -1, so the first tap on any filter counts.
   */
  private selectedIndex = -1
  private asking = false

  setPageData(resp: ParamRespOpenUI): void {
    this._role_show_x = stage.width / 2 - 530
    this._box_orders.scale(0.8)
    this.initLists()
    this.initForm()
    this._bt_back.on('click', this, this.leave)
    this._bt_order.on('click', this, this.showOrders)
    this._bt_adress.on('click', this, this.showAddresses)
    for (const button of this._box_order_option.children)
      button.on('click', this, ({ currentTarget }: Touch) =>
        this.onOrderBtnClick(this._box_order_option.getChildIndex(currentTarget)),
      )
    this.showOrders()
    this.showAni()
    resp.pagePrepared()
    // The inner array becomes the status list, so this event asks for orders of every status.
    Brio.eventBus.on('freshOrders', this, this.firstRequestMyOrderList, [[]])
  }

  override showAni(): Promise<void> {
    tween.to(this._box_orders, { scaleX: 1, scaleY: 1 }, 200)
    return super.showAni()
  }

  private initLists(): void {
    const orders = this._list_orders
    orders.itemRender = MyShoppingHomeOrderCard
    orders.renderHandler = (card: MyShoppingHomeOrderCard, index) => {
      const data = orders.array[index] as Order
      card.setData(0, { data, caller: this, callback: this.onOrderCardClick })
    }
    orders.scrollBar.on('end', this, this.requestNextMyOrderList)
    const addresses = this._list_address
    addresses.itemRender = MyShoppingHomeAddressCard
    addresses.renderHandler = (card: MyShoppingHomeAddressCard, index) => {
      const data = addresses.array[index] as Address
      card.setData(0, { data, caller: this, callback: this.onAddressCardClick })
    }
  }

  // ---- orders

  private showOrders(): void {
    this._box_orders.visible = true
    this._box_address.visible = false
    this.firstRequestMyOrderList([])
  }

  onOrderCardClick({ data }: CardInfo<Order>): void {
    openPage(PAGE_CONFIG.ORDERDETAILS, { data1: data.orderNum })
  }

  private onOrderBtnClick(index: number): void {
    if (index === this.selectedIndex) return
    this.selectedIndex = index
    this.firstRequestMyOrderList(filters[index]!)
  }

  /** What is on the screen stays until the new orders come. */
  private firstRequestMyOrderList(statusList: readonly number[]): void {
    // Has to be a new array, not the old one emptied: requests still under way hold on to the old
    // one, and the list on the screen may be showing it.
    this.orderDataList = []
    this.statusList = statusList
    this.page = this.orderCount = 0
    this.requestMyOrderList(1)
  }

  private requestNextMyOrderList(): void {
    const { value, max } = this._list_orders.scrollBar
    // Asks for nothing during a request, above the end of the list or when all orders are there.
    // With a count of 45, three pages bring 20, 20 and 5, and then 45 <= 45 stops it.
    if (this.asking || value < max || this.orderCount <= this.orderDataList.length) return
    this.requestMyOrderList(this.page + 1)
  }

  private async requestMyOrderList(page: number): Promise<void> {
    // Kept from before the wait, since a new run replaces both fields.
    const { orderDataList: all, statusList } = this
    this.asking = true
    const reqData = { limit: LIMIT, page, statusList }
    const reply = await load(this, send<Order[] | null>(PROTO.ME_SHOPPING_MY_ORDER_LIST, reqData))
    // the list may have been started again meanwhile
    if (all !== this.orderDataList) return
    // Cleared only after the check above, so that a reply from an earlier run doesn't end the wait
    // for the current one.
    this.asking = false
    // orders that came before can still be read
    offerAgain(this._box_orders, this.showOrders, reply ?? this._list_orders.array[0], this)
    // The page number hasn't moved, so after a failed later page the next scroll to the end asks
    // for the same one.
    if (!reply) return
    const { respData: orders, protoData } = reply
    // A page without orders sets the count to 0 and so ends the asking, whatever the server had
    // counted before.
    this.orderCount = orders?.length ? (protoData.count ?? 0) : 0
    if (orders?.length) {
      this.page = page
      all.push(...orders)
      // Only here do the orders of an earlier run leave the screen.
      this._list_orders.array = all
    } else if (page === 1) {
      ViewUtil.tips({ content: '暂无订单信息' })
      if (orders) this._list_orders.array = []
    }
  }

  // ---- addresses

  private initForm(): void {
    this.form.callPage = PAGE_CONFIG.ME_SHOPPING_HOME
    // Closes the form in either case, but loads the addresses again only when something has
    // changed.
    this.form.closeHandler = (changed) => {
      this.closeForm()
      if (changed) this.showAddresses()
    }
    this._bt_addAdress.on('click', this, this.addNewAress)
    this._bt_closeAddressDetail.on('click', this, this.closeForm)
  }

  private async showAddresses(): Promise<void> {
    this._box_orders.visible = false
    this._box_address.visible = true
    this._list_address.array = await loadAddresses(this, this.boxAgain, this.showAddresses)
  }

  private addNewAress(): void {
    this._box_addressDetail.visible = true
    this.form.addNewAress()
  }

  async onAddressCardClick(address: Address): Promise<void> {
    // The form is filled before it is shown, and stays hidden when edit reports no success.
    if (await this.form.edit(address)) this._box_addressDetail.visible = true
  }

  private closeForm(): void {
    this._box_addressDetail.visible = false
  }
}
