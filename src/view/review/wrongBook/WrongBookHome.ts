/*
 * Shows the abilities as buttons on a shelf and leads on to the lessons of one ability or to the
 * review. On a first visit `playEnterAni()` flies the shelf in, on iOS after a wait, and
 * `comeCloser()` enlarges it and lets it take taps. When the page is recovered, the shelf is put
 * into its final place at once and the numbers are requested again. `_hasAniPlayed` keeps the
 * flight to a single run, whichever signal starts it.
 */
import { Brio } from '../../../bridge'
import {
  backTo,
  CROSS_RESULT,
  CUtils,
  closePage,
  load,
  openPage,
  PAGE_CONFIG,
  type PageParams,
  PROTO,
  REVIEW_TYPE,
  request,
} from '../../../core'
import { clock, ease, type Label, type Node, stage, type Touch, tween } from '../../../engine'
import { E_PARAM_PASS_TYPE, type IUIPage, mantle, type ParamReqOpenUI, type ParamRespOpenUI } from '../../../framework'
import type { WrongQuestion } from '../sections'
import { WrongBookHomeUI } from './layouts/WrongBookHomeUI'
import type { WrongLesson } from './WrongBookCoursesCardLeft'

/**
 * `from` is the page to return to. Without it the back button just closes this one.
 */
declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    WRONG_BOOK_HOME: { data: Category[]; from?: ParamReqOpenUI }
  }
}

interface Category {
  id: number | string
  name: string
  wrongQuestionNumber: number
}

/** A category's id is kept in its button's name. */
const MARK = 'bt_'
/**
 * Milliseconds to wait on iOS for word that the cover is gone. After that the shelf flies in all
 * the same.
 */
const LONGEST_COVER = 1500

/** The book of wrong questions, sorted by thinking abilities. It flies in on a shelf. */
export class WrongBookHome extends WrongBookHomeUI implements IUIPage {
  private _from?: ParamReqOpenUI
  private _hasAniPlayed = false

  constructor() {
    super()
    // Starts beyond the right edge. `x` is the shelf's middle, hence half of its width and 80 to
    // spare.
    this._box_car.x = stage.width + this._box_car.width / 2 + 80
  }

  setPageData(resp: ParamRespOpenUI, { data, from }: PageParams['WRONG_BOOK_HOME']): void {
    this._from = from
    this._bt_back.on('click', this, this.goBack)
    this.showCategories(data)
    this._img_bg.size(stage.width, stage.height)
    if (resp.paramsPassType === E_PARAM_PASS_TYPE.RECOVER) {
      // the phone starts the app anew after each review: the shelf stands already, but the numbers may have changed
      this.askForNumbers()
      // Shows the animation that follows a landing, without the flight before it.
      this._ske_fly.play('fly2')
      this.comeCloser(0)
    } else if (CUtils.getIsIos()) {
      // the shell takes its cover away only some time after `pagePrepared`
      Brio.eventBus.on(CROSS_RESULT, this, this.onCrossHide)
      // Either the shell's message or this timer starts the flight. The one that comes second
      // finds `_hasAniPlayed` set and does nothing.
      clock.once(LONGEST_COVER, this, this.playEnterAni)
    } else this.playEnterAni()
    resp.pagePrepared()
  }

  private async askForNumbers(): Promise<void> {
    const categories = await load(this, request<Category[]>(PROTO.WRONG_HOME, {}, { loading: false }))
    // When nothing comes, the numbers that the page was opened with stay.
    if (categories?.length) this.showCategories(categories)
  }

  private showCategories(categories: Category[]): void {
    // Buttons and categories are matched by their order, so the category buttons must be the first
    // children and the review button the last.
    const buttons = this._box_container.children
    buttons.forEach((button, i) => {
      button.on('click', this, this.onCardClick)
      // Must come before the lookup: the review button has no category and would be hidden.
      if (button === this._bt_review) return
      const category = categories[i]
      // With seven categories the eighth button is hidden. Categories beyond the number of buttons
      // are not shown.
      button.visible = !!category
      if (!category) return
      const { id, name, wrongQuestionNumber } = category
      button.name = MARK + id
      // The name is found by its place among the button's children and the number by the name
      // `lab`, so the layout must keep both.
      button.getChildAt<Label>(1).text = name
      button.getChildByName<Label>('lab')!.text = wrongQuestionNumber
      button.disabled = wrongQuestionNumber === 0
    })
  }

  // ---- the shelf flies in

  private onCrossHide({ data }: { data?: { action: string } }): void {
    if (data?.action === 'hide') this.playEnterAni()
  }

  private playEnterAni(): void {
    if (this._hasAniPlayed) return
    this._hasAniPlayed = true
    Brio.eventBus.off(CROSS_RESULT, this, this.onCrossHide)
    this._ske_fly.play('fly1', true)
    // Taps stay off until `comeCloser()` has ended.
    this._box_container.mouseEnabled = false
    tween.to(this._box_car, { x: stage.width / 2 }, 2000, ease.expoInOut, () => {
      this._ske_fly.play('fly2')
      // The chain is 2000 ms of flight, then `fly2` until it stops, then 500 ms of coming closer.
      this._ske_fly.addStopEvent(this, this.comeCloser, [500])
    })
  }

  /**
   * Moves the shelf to the middle and enlarges it together with the background. With 0 ms it goes
   * straight to the end state, as a recovered page needs.
   */
  private comeCloser(ms: number): void {
    const middle = { x: stage.width / 2, y: stage.height / 2 }
    tween.to(this._box_car, { ...middle, scaleX: 1.08, scaleY: 1.08 }, ms, ease.linear)
    tween.to(this._img_bg, { scaleX: 1.5, scaleY: 1.5 }, ms, ease.linear, () => {
      this._box_container.mouseEnabled = true
    })
  }

  // ---- the ways on

  private async onCardClick({ currentTarget: button }: Touch): Promise<void> {
    if (button === this._bt_review) {
      mantle.stopAllSound()
      mantle.playSound('pages/review/wrongBook/wrongBookHome/sound/sound.mp3')
      await this.wrongReview()
    } else await this.openCategory(button)
  }

  private async wrongReview(): Promise<void> {
    const reply = request<WrongQuestion[]>(PROTO.REVIEW_COURSE_WRONG, { reviewType: REVIEW_TYPE.TYPE_2 })
    const data = await load(this, reply, { empty: '暂无需要复习的错题', failed: '请求错题复习数据失败，请重试！' })
    if (data) await openPage(PAGE_CONFIG.WRONG_BOOK_REVIEW, { data })
  }

  private async openCategory(button: Node): Promise<void> {
    // An id taken from a name is text, whatever it was before: 11 is stored as `bt_11` and sent as
    // '11'.
    const id = button.name.slice(MARK.length)
    // The lessons are requested in one go, and the page that shows them does not ask for more of
    // them.
    const reply = request<WrongLesson[]>(PROTO.WRONG_BOOK_COURSE_LIST, { id, limit: 1000, page: 1 })
    const data = await load(this, reply, { empty: '该类型没有错题哦', failed: '请求错题本课程列表失败，请重试！' })
    // The name on the button becomes the title of the next page.
    if (data) await openPage(PAGE_CONFIG.WRONG_BOOK_COURSES, { id, name: button.getChildAt<Label>(1).text, data })
  }

  private goBack(): void {
    if (this._from) backTo(PAGE_CONFIG.WRONG_BOOK_HOME, this._from)
    else closePage(this)
  }
}
