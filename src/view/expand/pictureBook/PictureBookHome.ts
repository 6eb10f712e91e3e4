/*
 * Shows the books of one category as cards on a loop that swipes turn. Opening the page, choosing
 * a category and the refresh event all end in requestListData; its books are rotated so that the
 * one at _lastViewIdx comes first, and pooled cards carry them to their places. A swipe runs from
 * press to release into step, which moves the cards and then the index. Loading and turning can
 * overlap, so shelf sorts out old answers, and loads tells a finished move whether its cards are
 * still on show.
 */
import { Brio } from '../../../bridge'
import {
  Answers,
  backTo,
  closePage,
  EVENT_NAME,
  isCovered,
  load,
  openPage,
  PAGE_CONFIG,
  PROTO,
  request,
  requestList,
  send,
  ViewUtil,
} from '../../../core'
import { pool, stage, type Touch } from '../../../engine'
import type { IUIPage, ParamReqOpenUI, ParamRespOpenUI } from '../../../framework'
import { offerAgain } from '../../common/offerAgain'
import type { BookCategory, BookHomeData, ReadingRecord } from '../../common/pictureBooks'
import { BtnCard } from './BtnCard'
import { type BookEntry, requestBook } from './book'
import { PictureBookHomeUI } from './layouts/PictureBookHomeUI'
import { PictureBookHomeCard, type Place } from './PictureBookHomeCard'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    PICTURE_BOOK_HOME: Params
  }
}

const TIME_FAST_SLIDE = 150
const CARDS = 'PictureBookHomeCard'
const FRONT = 1
/** Places on each side of the front whose books have their covers: quick swipes on a slow line pass them all. */
const NEAR = 5
/** Points after which a finger taps no card any more. */
const DRAG = 20
/** Points after which a finger turns the loop. */
const SWIPE = 50

interface Params {
  data?: BookHomeData
  from?: ParamReqOpenUI
}

/** The picture books of one category on a loop that a swipe turns. */
export class PictureBookHome extends PictureBookHomeUI implements IUIPage {
  private _from?: ParamReqOpenUI
  private _recordData?: ReadingRecord
  private _lastSubCategoryId?: number = 0
  /** The place in the server's list of the book at the left. */
  private _lastViewIdx = 0
  private _categoryListData: BookCategory[] = []
  private _cardData: BookEntry[] = []
  /**
   * Indexed by place: left, front, right, back. A box of 916 by 347 gives (0, 173.5), (458, 347),
   * (916, 173.5) and (458, 0).
   */
  private POINTS_POSITION: Place[] = []
  /**
   * The corners of the box: corner n lies between place n - 1 and place n, corner 0 between the
   * back and the left.
   */
  private VERTEX: Place[] = []
  private _startX = 0
  /**
   * Undefined until the finger moves, so a mere press never counts as a swipe.
   */
  private _endX?: number
  private readonly shelf = new Answers()
  /** Counts how often cards were laid out: the end of a move means nothing once other cards have come. */
  private loads = 0

  constructor() {
    super()
    const { width } = stage
    this._box_container.size(width, stage.height)
    this.img_kuang1.x = width / 2 + 2
    this.img_kuang1.width = width / 2 + 3
    this.img_kuang2.x = width / 2
    this.img_kuang2.width = width / 2
  }

  /**
   * Places and record must be set before onFresh, which asks for the recorded category and later
   * hands the places to the cards. The page counts as prepared without waiting for the books.
   */
  setPageData(resp: ParamRespOpenUI, { data, from }: Params): void {
    this._bt_back.on('click', this, this.onBack)
    this._bt_chengjiu.on('click', this, this.onOpenChengjiu)
    const { width: w, height: h } = this._box_cards
    this.POINTS_POSITION = [
      { x: 0, y: h / 2 },
      { x: w / 2, y: h },
      { x: w, y: h / 2 },
      { x: w / 2, y: 0 },
    ]
    this.VERTEX = [
      { x: 0, y: 0 },
      { x: 0, y: h },
      { x: w, y: h },
      { x: w, y: 0 },
    ]
    this._list.hScrollBarSkin = ''
    this._list.itemRender = BtnCard
    this._list.renderHandler = (cell: BtnCard, index) => {
      const category = this._list.array[index] as BookCategory
      cell.setData({ ...category, caller: this, callback: this.onRightTopBtnClick })
      cell.selectedId(this._lastSubCategoryId)
    }
    if (data) {
      this._from = from
      if (data.recordData) {
        this._recordData = data.recordData
        this._lastSubCategoryId = data.recordData.lastSubCategoryId
        this._lastViewIdx = data.recordData.lastViewId ?? 0
      }
      if (data.categoryListData) {
        this._categoryListData = data.categoryListData
        this.initBtns()
      }
    }
    this.onFresh()
    Brio.eventBus.on(EVENT_NAME.FRSH_PICTURE_BOOK_HOME, this, this.onFresh)
    resp.pagePrepared()
  }

  override onPageClose(): void {
    // Opening moves and turns that are still awaited find another number and stop.
    this.loads++
    this.destroyCards()
    const record = { lastSubCategoryId: this._lastSubCategoryId, lastViewId: this._lastViewIdx }
    send(PROTO.PICTURE_BOOK_RECORD, record, { loading: false }).catch(() => {})
  }

  // ---- categories

  private initBtns(): void {
    this._list.array = this._categoryListData.filter(({ ifShow }) => ifShow)
  }

  private onRightTopBtnClick({ id }: BookCategory): void {
    // No second choice until the new cards stand, or until the reply turns out empty or failed.
    this._list.mouseEnabled = false
    this._lastSubCategoryId = id
    this._lastViewIdx = 0
    this._list.refresh()
    this.shelf.outdate()
    this.requestListData(id)
  }

  private onFresh(): void {
    this.requestListData(this._lastSubCategoryId)
  }

  private async requestListData(subCategoryId?: number): Promise<void> {
    // the shelf is also filled anew below a book that has been opened or read
    const loading = !isCovered(PAGE_CONFIG.PICTURE_BOOK_HOME)
    const reply = requestList<BookEntry>(PROTO.PICUREBOOK_LIST, { subCategoryId }, { loading })
    const books = await this.shelf.latest(load(this, reply, { failed: '请求绘本列表失败，请重试' }))
    // null ends it here and leaves both the shelf and the lock on the list alone.
    if (this.destroyed || books === null) return
    // books of another category can still be read
    offerAgain(this, this.onFresh, books ?? this.cards[0])
    if (!books?.length) {
      if (books) ViewUtil.tips({ content: '没有绘本信息' })
      this._list.mouseEnabled = true
      return
    }
    // The old cards stay until new books are there, so an empty or failed reply leaves them
    // standing.
    this.recoverCards()
    this._cardData = this.sordCardsData(books)
    await this.createCards(this._cardData)
  }

  /** The book that stood at the left stands there again. */
  private sordCardsData(books: BookEntry[]): BookEntry[] {
    // With index 2, five books come as 3, 4, 5, 1, 2. The index itself stays, as it counts in the
    // server's order.
    const first = this._lastViewIdx
    return [...books.slice(first), ...books.slice(0, first)]
  }

  // ---- cards

  private get cards(): PictureBookHomeCard[] {
    return this._box_cards.children as PictureBookHomeCard[]
  }

  /**
   * Puts all cards at the back and sends up to three forward in steps of 150 ms. The first goes to
   * the right, then to the front while the second follows, then to the left while the second takes
   * the front and the third the right. A single book therefore ends in front, and two end in front
   * and at the right.
   */
  private async createCards(books: BookEntry[]): Promise<void> {
    // Hides the imported load within this method. Cards that are replaced during a move still
    // resolve it, hence the comparison after each await.
    const load = ++this.loads
    // No swipe may start before the cards have their places, and one begun on the old cards must
    // not turn the new ones.
    this._box_circle.off('press', this, this.onMouseDown)
    this.endDrag()
    const [first, second, third] = books.map((book, i) => this.createCard(book, i, books.length))
    this.showCovers()
    if (!first) return
    await first.tween3_2(TIME_FAST_SLIDE)
    if (load !== this.loads) return
    await Promise.all([first.tween2_1(TIME_FAST_SLIDE), second?.tween3_2(TIME_FAST_SLIDE)])
    if (load !== this.loads) return
    if (second && third) {
      await Promise.all([
        third.tween3_2(TIME_FAST_SLIDE),
        first.tween1_0(TIME_FAST_SLIDE),
        second.tween2_1(TIME_FAST_SLIDE),
      ])
      if (load !== this.loads) return
      if (books.length > 3) this._box_circle.on('press', this, this.onMouseDown)
    }
    this._list.mouseEnabled = true
  }

  private createCard(book: BookEntry, myIndex: number, CARD_NUM: number): PictureBookHomeCard {
    const { POINTS_POSITION, VERTEX } = this
    const card = pool.take(CARDS, PictureBookHomeCard)
    const { x, y } = POINTS_POSITION[3]!
    card.pos(x, y)
    // A pooled card may come from a drag that had disabled it.
    Object.assign(card, { POINTS_POSITION, VERTEX, myIndex, CARD_NUM, id: book.id, mouseEnabled: true })
    card.setData(1, book)
    this._box_cards.addChild(card)
    card.on('click', this, this.onCardClick)
    return card
  }

  /** Only books near the front load their covers: a category may have a hundred. */
  private showCovers(): void {
    const { cards } = this
    for (const card of cards) {
      // The distance is taken the shorter way round: of 30 cards, index 28 is 27 away one way and
      // 3 the other, so it has its cover, while index 15 has not.
      const away = Math.abs(card.myIndex - FRONT)
      card.showCover(Math.min(away, cards.length - away) <= NEAR)
    }
    // Pooled cards would otherwise hold on to their last covers.
    for (const card of pool.waiting(CARDS)) (card as PictureBookHomeCard).showCover(false)
  }

  private recoverCards(): void {
    for (const card of [...this.cards]) {
      card.offAll()
      card.removeSelf()
      pool.give(CARDS, card)
    }
  }

  private destroyCards(): void {
    this.recoverCards()
    for (const card of pool.waiting(CARDS)) (card as PictureBookHomeCard).destroy()
    pool.clear(CARDS)
  }

  private setCardsEnabled(value: boolean): void {
    for (const card of this.cards) card.mouseEnabled = value
  }

  private onCardClick({ currentTarget }: Touch): void {
    for (const card of this.cards) card.isSelect(card === currentTarget)
    this.requestCardDescData((currentTarget as PictureBookHomeCard).id)
  }

  private async requestCardDescData(id: number): Promise<void> {
    const data = await requestBook(this, id)
    if (data) await openPage(PAGE_CONFIG.PICTURE_BOOK_DESC, { data, recordData: this._recordData })
  }

  // ---- the loop

  private onMouseDown({ stageX }: Touch): void {
    this._startX = stageX
    this._endX = undefined
    this._box_circle.on('move', this, this.onMouseMove)
    this._box_circle.on('release', this, this.onMouseUp)
    this._box_circle.on('leave', this, this.onMouseUp)
  }

  private onMouseMove({ stageX }: Touch): void {
    this._endX = stageX
    // The cards stay disabled until the release, even if the finger comes back, so lifting it taps
    // none.
    if (Math.abs(stageX - this._startX) > DRAG) this.setCardsEnabled(false)
  }

  private endDrag(): void {
    this._box_circle.off('move', this, this.onMouseMove)
    this._box_circle.off('release', this, this.onMouseUp)
    this._box_circle.off('leave', this, this.onMouseUp)
  }

  private onMouseUp(): void {
    this.endDrag()
    if (this._endX === undefined) return
    const way = this._endX - this._startX
    this._endX = undefined
    // 50 points turn nothing, 51 do. After a turn it is step that enables the cards again.
    if (Math.abs(way) > SWIPE) this.turn(way > 0 ? 1 : -1)
    else this.setCardsEnabled(true)
  }

  private async turn(way: 1 | -1): Promise<void> {
    // The page takes no touch while the cards move, so a second turn cannot start from half-way
    // places.
    this.mouseEnabled = false
    await (way > 0 ? this.toRight() : this.toLeft())
    this.mouseEnabled = true
  }

  private toRight(): Promise<void> {
    return this.step(-1, (card) => card.toRight())
  }

  private toLeft(): Promise<void> {
    return this.step(1, (card) => card.toLeft())
  }

  private async step(by: number, move: (card: PictureBookHomeCard) => Promise<unknown>): Promise<void> {
    const load = this.loads
    const count = this.cards.length
    await Promise.all(this.cards.map(move))
    // Other cards came meanwhile; they were laid out by the old index, which must not change now.
    if (load !== this.loads) return
    // Adding count keeps the result from going negative: with five books, 0 - 1 + 5 gives 4.
    this._lastViewIdx = (this._lastViewIdx + by + count) % count
    // Comes after the moves, since it counts from the myIndex they set.
    this.showCovers()
    this.setCardsEnabled(true)
  }

  // ---- the ways out

  private async onOpenChengjiu(): Promise<void> {
    const reply = request<{ ownCount: number; totalCount: number }>(PROTO.PICTURE_BOOK_ACHIEMENTS_NUM)
    const achiemenNumData = await load(this, reply, {
      failed: '请求绘本成就数失败，请重试',
      empty: '请求绘本成就数异常',
    })
    if (!achiemenNumData) return
    const data = { achiemenNumData, categoryListData: this._categoryListData }
    await openPage(PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT, { data })
  }

  private onBack(): void {
    if (this._from) backTo(PAGE_CONFIG.PICTURE_BOOK_HOME, this._from)
    else closePage(this)
  }
}
