/*
 * Runs the shop page, which switches between courses and goods. Opening it wires the events,
 * selects the goods tab and slides both boxes in; `onTab` then shows the matching box and requests
 * its content. Goods go through `initGoodsList`, which places the cards, and then `loadGoodsRes`,
 * which fetches pictures through the `resp` kept from opening. `hasParentAuth` is shared with
 * `MallProcessOfPurchase`, which reads and sets it on this page.
 */
import { Brio } from '../../bridge'
import { backTo, CUtils, load, openPage, PAGE_CONFIG, type PageParams, TRY_AGAIN } from '../../core'
import { ease, stage, tween } from '../../engine'
import type { IUIPage, ParamReqOpenUI, ParamRespOpenUI } from '../../framework'
import { offerAgain } from '../common/offerAgain'
import { type Goods, PAY_SUCCESS, type Plan, requestGoods } from '../common/shop/goods'
import { MallHomeUI } from './layouts/MallHomeUI'
import type { MallItem } from './MallItem'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    MALL_HOME: { from?: ParamReqOpenUI }
  }
}

const COLUMNS = 3
/**
 * Card width and gap make one step of 298 from column to column.
 */
const CARD = 253
const SPACE = 45
const SLIDE = 500

/** Where the columns stand. A few goods are in the middle, and later rows line up under the first. */
export function columnsOf(count: number, room: number): number[] {
  const columns = Math.min(count, COLUMNS)
  // The last card has no gap after it, hence the added `SPACE`. Two goods in a room of 1000 take 2
  // * 298 - 45 = 551, so left is 224.5 and the columns stand at 224.5, 522.5 and 820.5. A room
  // that is too narrow gives 0 instead of a negative start.
  const left = Math.max(0, (room - columns * (CARD + SPACE) + SPACE) / 2)
  return Array.from({ length: COLUMNS }, (_, i) => left + i * (CARD + SPACE))
}

/** The shop: goods in a grid. */
export class MallHome extends MallHomeUI implements IUIPage {
  protected override readonly own = PAGE_CONFIG.MALL_HOME
  readonly BOX_TOP_INIT_Y = 0
  readonly BOX_BOTTOM_INIT_TOP = 130

  /** The parent gate has been passed since the shop was entered. */
  hasParentAuth = false
  private lastIndex?: number
  private _from?: ParamReqOpenUI
  private resp!: ParamRespOpenUI

  setPageData(resp: ParamRespOpenUI, { from }: PageParams['MALL_HOME']): void {
    resp.pagePrepared()
    this.resp = resp
    this._from = from
    this.welcome()
    this.btnMustRead.on('click', this, this.showMustRead)
    Brio.eventBus.on(PAY_SUCCESS, this, this.onPaySuccess)
    this.tab.on('change', this, this.onTab)
    this.tab.selectedIndex = 1
    // Called directly, so the first load does not depend on the tab sending a change event for an
    // index set in code.
    this.onTab()
    this.playShowTween()
  }

  override onBack(): void {
    if (this._from) backTo(this.own, this._from)
    else super.onBack()
  }

  private playShowTween(): void {
    const { boxTop, boxBottom } = this
    // Both boxes start out of view, the upper one above the page and the lower one a whole stage
    // height down.
    boxTop.y = -400
    boxBottom.top = stage.height
    tween.to(boxTop, { y: this.BOX_TOP_INIT_Y }, SLIDE, ease.backOut)
    tween.to(boxBottom, { top: this.BOX_BOTTOM_INIT_TOP }, SLIDE, ease.backIn)
  }

  private showMustRead(): void {
    openPage(PAGE_CONFIG.MUST_READ_BEFORE_BUY)
  }

  // ---- what is on sale

  private async onTab(): Promise<void> {
    const { selectedIndex } = this.tab
    // If the change event came as well as the direct call, the second run ends here and nothing is
    // requested twice.
    if (selectedIndex === this.lastIndex) return
    this.lastIndex = selectedIndex
    const courses = selectedIndex === 0
    this.boxCourse.visible = courses
    this.boxGoods.visible = !courses
    await (courses ? this.reqCourseList() : this.reqGoodsList())
  }

  private async reqCourseList(): Promise<void> {
    const plans = await load(this, requestGoods<Plan>(true))
    if (!plans) return
    this.showPlans(plans)
    this.lab_no_list.visible = !plans.length
  }

  /** The event bus tells the shop of every payment, except for plans that Apple sells. */
  protected override get onPlanPaid(): (() => void) | undefined {
    return CUtils.getIsIos() ? this.onPaySuccess : undefined
  }

  private async reqGoodsList(): Promise<void> {
    const goods = await load(this, requestGoods(false), { failed: TRY_AGAIN })
    // The retry is given `reqGoodsList` itself, since `onTab` would return early for the tab that
    // is already open.
    if (offerAgain(this, this.reqGoodsList, goods)) return
    this.item1.visible = goods.length > 0
    this.initGoodsList(goods)
    await this.loadGoodsRes(goods)
  }

  private initGoodsList(goods: Goods[]): void {
    const { goodsList } = this
    goodsList.visible = goods.length > 0
    this.lab_no_list.visible = !goods.length
    const columns = columnsOf(goods.length, goodsList.width)
    // Set before the array, so that the cards drawn for these goods already use the new columns
    // and data. Card 4 has 4 % 3 = 1 and stands in the second column.
    goodsList.renderHandler = (card: MallItem, index) => {
      card.x = columns[index % COLUMNS]!
      card.setData(goods[index])
    }
    goodsList.array = goods
  }

  /** Loads the pictures in the shop first, then those that the details begin with. */
  private async loadGoodsRes(goods: Goods[]): Promise<void> {
    const icons = [
      goods.map(({ showIcon }) => showIcon),
      goods.map(({ goodsThingList }) => goodsThingList?.[0]?.iconUrl),
    ]
    // The second batch waits until the whole first one has settled. A picture that fails does not
    // stop the others, and an item without a path is passed over.
    for (const batch of icons) await Promise.allSettled(batch.map((path) => path && this.resp.loadURLImage(path)))
  }
}
