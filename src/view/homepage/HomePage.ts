import { playClick } from '../../components/clickSound'
import type { VxSkeleton } from '../../components/VxSkeleton'
import {
  AutoOpenPage,
  CUtils,
  E_TYPE_DATA,
  EventTrackingManager,
  GlobalDataCenter,
  isCovered,
  type LoginRecord,
  logged,
  openPage,
  PAGE_CONFIG,
  type PageParams,
  PROTO,
  request,
  switchPage,
  ViewUtil,
} from '../../core'
import { loader, type Node } from '../../engine'
import { E_UI_TYPE, type IUIPage, type ParamRespOpenUI } from '../../framework'
import { CCardContainer } from '../cards/CCardContainer'
import { E_CARD_TYPE, E_CARD_WHERE } from '../cards/cardTypes'
import { abilities } from './abilities'
import { HomePageUI } from './layouts/HomePageUI'

/** A visitor account that has paid and has no phone number yet. */
const PAID = 2

/** Where visitors land: a row of friends, each for a thinking ability, all leading to the lessons. */
export class HomePage extends HomePageUI implements IUIPage {
  protected override readonly own = PAGE_CONFIG.HOME_PAGE
  protected override readonly music = 'pages/homePage/sound/music.mp3'
  protected override readonly reviewFailure = '请求数据失败，请重试！'

  setPageData(resp: ParamRespOpenUI): void {
    this.storeLogin('disk')
    EventTrackingManager.enterHomePage()
    this.fillList(resp)
    const { isVisitor, userName, payStatus } = this.login
    this._label_font.text = isVisitor ? '切换登录模式' : userName
    logged(this.startMusic())
    this._ske_sub.play('stand', true)
    if (CUtils.getIsIos() && isVisitor && payStatus === PAID) this.askForPhone()
    logged(this.onSign())
    AutoOpenPage.AutoOpen()
    resp.pagePrepared()
    this.slideInLater()
  }

  private get login(): Partial<LoginRecord> {
    return GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_LOGIN_DATA) ?? {}
  }

  private askForPhone(): void {
    openPage(PAGE_CONFIG.PAY_BIND_PHONE, { noBtnBack: true, callPage: this.own })
  }

  // ---- the cards

  private fillList(resp: ParamRespOpenUI): void {
    const cards = new CCardContainer(this._list, resp, true, E_CARD_WHERE.HOME)
    for (const ability of abilities) cards.addCard(E_CARD_TYPE.THINKING, ability)
    cards.addCard(E_CARD_TYPE.EMPTY, { uniqueID: '11' })
    logged(cards.flushCards({}))
    // a card that left an earlier row in mid-swipe comes back without its board
    this.showDescriptions(true)
    const { scrollBar } = this._list
    scrollBar.rollRatio = 0.9
    scrollBar.on('change', this, () => this.drift(this._box_bg))
    scrollBar.on('start', this, this.onDragStart)
    scrollBar.on('end', this, this.showDescriptions, [true])
  }

  private onDragStart(): void {
    this.showDescriptions(false)
    this.closeBranch()
  }

  private showDescriptions(show: boolean): void {
    for (const { children } of this._list.cells) {
      const board = children[0]?.getChildByName('boxDesc')
      if (board) board.visible = show
    }
  }

  /** Cards come out of a pool, some with the listener of a page that is gone. */
  protected override onListRenderHandler(cell: Node): void {
    // the list calls late in the frame, when the row has hung its cards into the cells
    const [card] = cell.children
    card?.offAll('click').on('click', this, this.onCardClick, [card])
  }

  /** The friend answers first, then the lessons open. */
  private onCardClick(card: Node): void {
    const friend = card.getChildByName<VxSkeleton>('ske')!
    this.mouseEnabled = false
    this.closeBranch()
    playClick()
    friend.play('click')
    friend.addStopEvent(this, () => this.openLessons(friend))
  }

  private async openLessons(friend: VxSkeleton): Promise<void> {
    this.mouseEnabled = true
    // a page that has opened by itself meanwhile stays
    const leaves = !isCovered(this.own, true) && (await switchPage(this.own, PAGE_CONFIG.COURSE_LIST))
    if (!leaves) friend.play('stand', true)
  }

  // ---- buttons

  protected override onUserClick(): void {
    this.closeBranch()
    if (this.login.isVisitor) switchPage({ type: E_UI_TYPE.LAYER_2 }, PAGE_CONFIG.LOGIN)
    else ViewUtil.showMe()
  }

  protected override enterShop(params: PageParams['MALL_HOME']): void {
    preloadGoods().catch(() => {})
    super.enterShop(params)
  }

  /** The answer may be a tip over the row of friends: the boards make room for it, and the menu stays open. */
  protected override onEnterWrongBook(): void {
    this.showDescriptions(false)
    this.openWrongBook()
  }
}

async function preloadGoods(): Promise<void> {
  const goods = await request<{ showIcon: string }[]>(
    PROTO.MALL_GET_GOODS_LIST,
    { ifSubscribe: true },
    { loading: false },
  )
  await loader.loadAll(
    (goods ?? []).map(({ showIcon }) => showIcon),
    { kind: 'image' },
  )
}
