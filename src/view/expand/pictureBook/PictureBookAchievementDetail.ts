/*
 * Shows one book's achievement: how much of it was won, its stars and its rewards, with buttons to
 * read the book and to share it. The page is reached from the achievement list or right after the
 * book's questions, and _from decides what back and read do: after the questions the book is still
 * open below, otherwise it has to be fetched and started through BookStart. setPageData stores
 * _from before it calls show, because show depends on it.
 */
import { VxSkeleton } from '../../../components/VxSkeleton'
import {
  closePage,
  closePages,
  DEFAULT_SKIN,
  DEFAUT_WORD,
  load,
  PAGE_CONFIG,
  PROTO,
  request,
  SHARE_CHANNEL,
  SHARE_VIEW_TYPE,
  Switch,
  stockPicture,
  ViewUtil,
} from '../../../core'
import { ease, Image, stage, tween } from '../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import type { ReadingRecord } from '../../common/pictureBooks'
import { SHARE_LINK } from '../shareLink'
import { BookStart } from './BookStart'
import { type AchievementParams, type BookAchievement, FROM, type Reward, requestBook } from './book'
import { PictureBookAchievementDetailUI } from './layouts/PictureBookAchievementDetailUI'
import { RewardCard } from './RewardCard'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    PICTURE_BOOK_ACHIEVEMENT_DETAIL: AchievementParams
  }
}

const GROW = 300
const STAR = 29
const GET_STAR = 'pages/expand/pictureBook/pictureBookAchievementDetail/animation/eff_getstar.sk'

/** What the child has won with one book. */
export class PictureBookAchievementDetail extends PictureBookAchievementDetailUI implements IUIPage {
  /**
   * Must stand above start, whose initialiser reads it. These pages close when the child leaves to
   * earn coins and also once the reader is open.
   */
  private readonly below = [PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT, PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT_DETAIL]
  private readonly start = new BookStart(this, PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT_DETAIL, this.below, () =>
    closePages(...this.below),
  )
  private _from = ''
  private _cardData: Partial<BookAchievement> = {}

  constructor() {
    super()
    this._box_container.size(stage.width, stage.height)
  }

  setPageData(resp: ParamRespOpenUI, { from, data }: AchievementParams): void {
    this._bt_back.on('click', this, this.onBack)
    this._bt_read.on('click', this, this.read)
    this._bt_share.on('click', this, this.share)
    this._bt_share.visible = !Switch.SWITCH_PROHIBIT_SHARE
    this._from = from
    if (data) this.show(data)
    const { _list_right: list } = this
    list.itemRender = RewardCard
    list.renderHandler = (card: RewardCard, index) =>
      card.setData({ data: list.array[index] as Reward, clickHandler: this.rightCardClick })
    // Stays empty when the page was opened without data, since show has then not filled _cardData.
    list.array = this._cardData.achievementDetailList ?? []
    tween.to(this._box_container, { scaleX: 1, scaleY: 1 }, GROW, ease.backOut, () => {
      // Waits for the end of the growing, so the pages below do not vanish while this one is still
      // small.
      if (from === FROM.PLAY) closePages(PAGE_CONFIG.PICTURE_BOOK_PLAY, PAGE_CONFIG.PICTURE_BOOK_FINISH)
    })
    resp.pagePrepared()
  }

  private show(data: BookAchievement): void {
    this._cardData = data
    this._box_chaoyue.visible = !!data.ifRead
    // after the questions the child has just read the book, also when the server doesn't say so
    this._lab_noRead.visible = !(data.ifRead ?? this._from === FROM.PLAY)
    this._lab_title.text = data.pictureBookName
    // A share of 66.6 is shown as 67%, a missing one as 0%.
    this._lab_percent.text = `${Math.round(data.percentage ?? 0)}%`
    this.initStar(data)
  }

  /**
   * With 2 of 3 won, stars stand at 0, 30 and 60; the first two are bright and play an animation,
   * the third is grey. The box becomes 30 * 2 + 14.5 = 74.5 wide.
   */
  private initStar({ picRewardTotalCount: total, picRewardOwnCount: own }: BookAchievement): void {
    for (let i = 0; i < total; i++) {
      const star = this._box_star.addChild(new Image())
      star.size(STAR, STAR)
      star.x = 30 * i
      star.skin = i < own ? DEFAULT_SKIN.STAR : DEFAULT_SKIN.STAR_GRAY
      if (i >= own) continue
      const light = star.addChild(new VxSkeleton())
      // The light is placed on the middle of its star, at 14.5, and drawn at half size.
      light.pos(STAR / 2, STAR / 2).scale(0.5)
      light.url = GET_STAR
      light.play('appear')
    }
    this._box_star.width = total ? 30 * (total - 1) + STAR / 2 : 0
  }

  /**
   * A tap on a reward does nothing, but the card's data calls for a handler.
   */
  private rightCardClick = (): void => {}

  private onBack(): void {
    // After the questions the reader and the book's description lie below as well; back leaves
    // them all.
    if (this._from === FROM.PLAY) closePages(PAGE_CONFIG.PICTURE_BOOK_PAGE, PAGE_CONFIG.PICTURE_BOOK_DESC)
    closePage(this)
  }

  /** After the questions the book still lies open below, at its start. */
  private async read(): Promise<void> {
    if (this._from === FROM.PLAY) {
      closePage(this)
      return
    }
    // An undefined record does not stop the reading, as startRead then takes an empty one.
    const record = await load(this, request<ReadingRecord>(PROTO.PICUREBOOK_READ_RECORD))
    // The achievement is not a full book record: the price, the package and the notice that the
    // book was withdrawn come from this request.
    const book = await requestBook(this, this._cardData.pictureBookId)
    if (book?.down) ViewUtil.tips({ content: '绘本已下架，现在无法参与了哦！' })
    else if (book) await this.start.startRead(book, record)
  }

  private share(): void {
    const { coverUrl: img, pictureBookName: desc } = this._cardData
    ViewUtil.showShareView({
      viewType: SHARE_VIEW_TYPE.TYPE_BOTTOM,
      channels: [SHARE_CHANNEL.WECHAT_FRIEND, SHARE_CHANNEL.WECHAT_FRIEND_CIRCLE, SHARE_CHANNEL.MATE],
      param: { title: DEFAUT_WORD.COURSE_NAME, url: SHARE_LINK, img: img || stockPicture(), desc },
    })
  }
}
