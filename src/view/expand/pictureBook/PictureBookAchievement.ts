/*
 * Shows the achievements of one category at a time as a book with two facing pages, next to a list
 * of categories. A tap on a category goes through leftCardClick to requestBooks, which replaces
 * the books and starts at the first page; the arrows only move through the books already loaded.
 * initRightCards draws the current page for both. The category being asked for and the one being
 * shown are kept apart, so a failed request leaves books, page and highlight as they were.
 */
import { closePage, load, openPage, PAGE_CONFIG, PROTO, request } from '../../../core'
import { ease, stage, tween } from '../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import { offerAgain } from '../../common/offerAgain'
import type { BookCategory } from '../../common/pictureBooks'
import { type BookAchievement, FROM } from './book'
import { LeftCard } from './LeftCard'
import { PictureBookAchievementUI } from './layouts/PictureBookAchievementUI'
import { RightCard } from './RightCard'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    PICTURE_BOOK_ACHIEVEMENT: Params
  }
}

const SLIDE = 300
const FADE = 600
/** Books on one of the two facing pages. */
const HALF = 6
/**
 * Distance of each page's outer edge from the side of the stage.
 */
const EDGE = 84

interface Params {
  data?: {
    achiemenNumData: { ownCount?: number | null; totalCount?: number | null }
    categoryListData?: BookCategory[]
  }
}

/** What the child has won with all its picture books, twelve of a category at a time. */
export class PictureBookAchievement extends PictureBookAchievementUI implements IUIPage {
  private _listRightData: BookAchievement[] = []
  private _currPage = 0
  /**
   * The category whose books are shown. It is set after its books have come, not at the tap, and
   * decides which card is highlighted.
   */
  private _leftCardSelecteId?: number
  /** The category asked for last; it may not have come. */
  private wanted?: BookCategory

  constructor() {
    super()
    const { width, height } = stage
    this._box_container.size(width, height)
    // both pages reach over the middle, or a line of the ground shows between them
    const page = width / 2 - EDGE + 1
    // On a stage 1000 wide a page is 500 - 84 + 1 = 417 wide, so the left one ends at 501, just
    // past the middle.
    Object.assign(this._img_page_left, { x: EDGE, width: page })
    Object.assign(this._img_page_right, { x: width - EDGE, width: page })
  }

  setPageData(resp: ParamRespOpenUI, { data }: Params): void {
    const { _list_left: categories, _list_card_left: left, _list_card_right: right } = this
    this._bt_back.on('click', this, () => closePage(this))
    categories.itemRender = LeftCard
    // Runs again for the cards on refresh, which is how the highlight moves once a new category is
    // shown.
    categories.renderHandler = (card: LeftCard, index) => {
      const category = categories.array[index] as BookCategory
      card.setData({ data: category, clickHandler: (it) => this.leftCardClick(it) })
      card.isSelect(category.id === this._leftCardSelecteId)
    }
    for (const list of [left, right]) {
      list.itemRender = RightCard
      list.renderHandler = (card: RightCard, index) =>
        card.setData({
          data: list.array[index] as BookAchievement,
          clickHandler: (it) => this.rightCardClick(it),
        })
    }
    if (data) {
      const { achiemenNumData, categoryListData = [] } = data
      const shown = categoryListData.filter(({ ifShow }) => ifShow)
      categories.array = shown
      // Nothing is selected yet, so this sends the first request.
      if (shown[0]) this.leftCardClick(shown[0])
      this._lab_reworddCount.text = `奖励数量：${achiemenNumData.ownCount ?? 0}/${achiemenNumData.totalCount ?? 0}`
      this._bt_pre.on('click', this, this.turn, [-1])
      this._bt_next.on('click', this, this.turn, [1])
    }
    this._box_container.y = -stage.height
    tween.to(this._box_container, { y: 0 }, SLIDE, ease.backOut)
    resp.pagePrepared()
  }

  private leftCardClick(category: BookCategory): void {
    this.wanted = category
    // The shown category is not fetched again. One that failed has not become the shown one, so
    // another tap on it asks again.
    if (category.id !== this._leftCardSelecteId) this.requestBooks()
  }

  private async requestBooks(): Promise<void> {
    // Taken before the wait, because wanted may change meanwhile and the id stored below must
    // belong to these books.
    const { id } = this.wanted!
    const reply = request<BookAchievement[]>(PROTO.PICTURE_BOOK_ACHIEMENTS_LIST, { subCategoryId: id })
    const books = await load(this, reply, {
      failed: (error) => (error ? '请求成就列表失败，请重试' : '请求成就列表数据异常，请重试'),
    })
    // books of another category can still be seen
    offerAgain(this.boxAgain, this.requestBooks, books ?? this._listRightData[0], this)
    if (!books) return
    // The new category may have fewer pages than the old one had.
    this._currPage = 0
    this._listRightData = books
    this.initRightCards()
    this._leftCardSelecteId = id
    this._list_left.refresh()
  }

  private turn(by: number): void {
    this._currPage += by
    this.initRightCards()
  }

  private initRightCards(): void {
    const { _listRightData: books, _list_card_left: left, _list_card_right: right } = this
    // Twelve books fill a double page, so 25 books need 3.
    const pages = Math.ceil(books.length / (2 * HALF))
    if (!pages) {
      left.array = right.array = []
      this._lab_page.text = ''
      return
    }
    // Turning past either end puts the number back and leaves the cards alone, without a fade:
    // with 3 pages, index 3 becomes 2 again.
    if (this._currPage < 0 || this._currPage >= pages) {
      this._currPage = this._currPage < 0 ? 0 : pages - 1
      return
    }
    // Index 1 starts at book 12: the left page takes 12 to 17 and the right one 18 to 23. The last
    // slices may be short or empty.
    const first = this._currPage * 2 * HALF
    left.array = books.slice(first, first + HALF)
    right.array = books.slice(first + HALF, first + 2 * HALF)
    this._lab_page.text = `${this._currPage + 1}/${pages}`
    // The arrows rest until the fade ends, so a quick second tap cannot turn the page in the
    // middle of it. Both fades take equally long, so the end of the right one stands for both.
    this.setArrows(false)
    left.alpha = right.alpha = 0
    tween.to(left, { alpha: 1 }, FADE)
    tween.to(right, { alpha: 1 }, FADE, ease.linear, () => this.setArrows(true))
  }

  private setArrows(on: boolean): void {
    this._bt_pre.mouseEnabled = this._bt_next.mouseEnabled = on
  }

  private async rightCardClick({ pictureBookId }: BookAchievement): Promise<void> {
    const data = await load(
      this,
      request<BookAchievement>(PROTO.PICTURE_BOOK_ACHIEMENTS_DETAIL, { id: pictureBookId }),
      {
        failed: '请求成就详情数据失败，请重试',
        empty: '请求成就详情数据异常，请重试',
      },
    )
    if (data) await openPage(PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT_DETAIL, { from: FROM.ACHIEVEMENT, data })
  }
}
