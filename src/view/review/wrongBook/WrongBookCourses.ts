/*
 * Shows the wrong questions of one ability in two lists: lessons on the left, questions of the
 * chosen lesson on the right. A tap on a lesson or on the button for all goes through `choose()`
 * to `requestData()`, and the choice is marked once its questions have come. `showQuestions()`
 * then numbers them, fills or lengthens the right list and fits the thumb. Scrolling runs
 * `onScroll()`, which moves the thumb and, on a long pull past the end, has `fetchMore()` ask for
 * the next page through the same `requestData()`. `wanted` holds the last choice asked for, while
 * the `_currSelect` fields and the page number describe what is on show.
 */
import { playClick } from '../../../components/clickSound'
import { closePage, load, type PageParams, PROTO, requestList, ViewUtil } from '../../../core'
import { clock, ease, stage, tween } from '../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { offerAgain } from '../../common/offerAgain'
import { WrongBookCoursesUI } from './layouts/WrongBookCoursesUI'
import type { Question } from './question'
import { WrongBookCoursesCardLeft, type WrongLesson } from './WrongBookCoursesCardLeft'
import { type QuestionItem, WrongBookCoursesCardRight } from './WrongBookCoursesCardRight'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    WRONG_BOOK_COURSES: { name: string; data: WrongLesson[]; id: string }
  }
}

/**
 * Used both as the size asked of the server and, in `onScroll()`, to tell a full page from a last
 * one, so both must go by the same number.
 */
const PAGE_LIMIT_RIGHT = 50
/** How far past its end the list is pulled before it tells of more questions, and before it fetches them. */
const [TELL, FETCH] = [50, 150]
/**
 * Two cards of 257 and the gap of 25 come to 539, about the 535 that the list is high.
 */
const IN_VIEW = 2
const SHORTEST_THUMB = 50
/**
 * Stands for all lessons inside the page and goes to the server as null, so no lesson may have the
 * id 0. It differs from the null that `_currSelectEduId` holds before the first questions come.
 */
const ALL = 0

/** The wrong questions of one thinking ability, by lessons or all together. */
export class WrongBookCourses extends WrongBookCoursesUI implements IUIPage {
  private _thinkID = ''
  private _currSelectEduId: WrongLesson['eduCnId'] | null = null
  private _currSelectCourseName = ''
  private _currPageIdx_right = 1
  private _requesting = false
  /** The lesson asked for last; it may not have come. */
  private wanted: [eduId: WrongLesson['eduCnId'], name: string] = [ALL, '']
  /** One pull fetches once, whatever comes of it. */
  private fetched = false

  constructor() {
    super()
    this._box_container.size(stage.width, stage.height).scale(0)
    this._list_left.itemRender = WrongBookCoursesCardLeft
    this._list_right.itemRender = WrongBookCoursesCardRight
  }

  setPageData(resp: ParamRespOpenUI, { name, data, id }: PageParams['WRONG_BOOK_COURSES']): void {
    this._thinkID = id
    this._lab_title.text = name
    this._bt_back.on('click', this, () => closePage(this))
    this._bt_all.on('click', this, this.onBtnAllClick)
    this._list_left.renderHandler = this.onLeftItemRender.bind(this)
    this._list_right.renderHandler = this.onRightItemRender.bind(this)
    for (const list of [this._list_left, this._list_right]) list.elasticEnabled = true
    this._list_right.scrollBar.on('change', this, this.onScroll)
    this._list_left.array = data
    // `begin()` runs two frames later, so `pagePrepared()` below has been called before the
    // opening and the first request start.
    clock.frameOnce(2, this, this.begin)
    resp.pagePrepared()
  }

  private begin(): void {
    tween.to(this._box_container, { scaleX: 1, scaleY: 1 }, 500, ease.backOut)
    const [first] = this._list_left.array as WrongLesson[]
    // Without lessons nothing is requested and nothing is marked.
    if (first) this.choose(first.eduCnId, first.lessonName)
  }

  // ---- lessons

  private onLeftItemRender(card: WrongBookCoursesCardLeft, index: number): void {
    const lesson = this._list_left.array[index] as WrongLesson
    card.setData(1, lesson)
    // The mark is worked out anew at each rendering, which is why `requestData()` has to refresh
    // this list after a change of lesson.
    card.getChildByName('select')!.visible = lesson.eduCnId === this._currSelectEduId
    card.on('click', this, this.onLeftCardClick, [card])
  }

  private onLeftCardClick(card: WrongBookCoursesCardLeft): void {
    playClick()
    // The lesson is read from the card at the tap, so it is the one that the card shows by then.
    const { eduCnId, lessonName } = card.getData()
    this.choose(eduCnId, lessonName)
  }

  private onBtnAllClick(): void {
    if (this._currSelectEduId === ALL) return
    playClick()
    // There is no lesson name here, so the page's title becomes the `courseName` of these
    // questions.
    this.choose(ALL, this._lab_title.text)
  }

  private choose(...lesson: WrongBookCourses['wanted']): void {
    this.wanted = lesson
    this.requestWanted()
  }

  private requestWanted(): void {
    // Starts from page 1 in any case. It also serves as the retry that `offerAgain` is given,
    // which is why it reads `wanted` and takes no arguments.
    this.requestData(...this.wanted, 1)
  }

  // ---- questions

  /** The chosen lesson changes together with the list: when no questions come, both stay. */
  private async requestData(eduId: WrongLesson['eduCnId'], name: string, page: number): Promise<void> {
    // While this is set, `onScroll()` neither offers nor fetches more.
    this._requesting = true
    const reply = requestList<Question>(PROTO.WRONG_BOOK_SUBJECT_LIST, {
      eduCnId: eduId === ALL ? null : eduId,
      limit: PAGE_LIMIT_RIGHT,
      page,
      coreTargetId: this._thinkID,
    })
    // This branch only logs. `load` is given `reply` itself and still sees the failure.
    reply.catch(() => mantle.getLogger().error('WrongBookCourses-点击左侧卡片，请求课程错题集失败'))
    const questions = await load(this, reply, { failed: '请求课程错题集失败,请重试' })
    this._requesting = false
    // questions of another lesson can still be read
    offerAgain(this._box_right, this.requestWanted, questions ?? this._list_right.array[0], this)
    // An empty first page is a valid answer and is shown as such. An empty later page means that
    // the list had already ended, for example when a lesson has exactly 100 questions and page 3
    // is asked for.
    if (!questions || (!questions.length && page > 1)) return
    // These three are set together, and before the lists are redrawn: the left renderer reads the
    // id and `showQuestions()` reads the name and the page.
    this._currSelectEduId = eduId
    this._currSelectCourseName = name
    this._currPageIdx_right = page
    this._bt_all.getChildByName('select')!.visible = eduId === ALL
    this._list_left.refresh()
    this.showQuestions(questions)
  }

  private showQuestions(questions: Question[]): void {
    const { _list_right: list, _currPageIdx_right: page } = this
    for (const question of questions) question.courseName = this._currSelectCourseName
    // Page 1 replaces the list and later pages add to it. The first question of page 2 gets the
    // number 50 + 0 + 1 = 51, while its `courseData` holds the questions of page 2 alone.
    const before = page > 1 ? list.array : []
    const items = questions.map((cardData, i) => ({ cardData, courseData: questions, index: before.length + i + 1 }))
    list.array = [...before, ...items]
    // Later pages leave the list where the child has pulled it.
    if (page === 1) list.scrollTo(0)
    if (!questions.length) ViewUtil.tips({ content: '该课程没有错题' })
    this.fitThumb()
  }

  private onRightItemRender(card: WrongBookCoursesCardRight, index: number): void {
    card.setData(1, this._list_right.array[index] as QuestionItem)
  }

  private fitThumb(): void {
    const { _img_progress_bottom: track, _img_progress_top: thumb, _list_right: list } = this
    track.visible = list.length > IN_VIEW
    if (!track.visible) return
    // With 3 questions the thumb is 535 * 2 / 3, about 357 high. With 30 it would be about 36, so
    // the lower bound of 50 applies.
    thumb.height = Math.max(SHORTEST_THUMB, (track.height * IN_VIEW) / list.length)
    this.onScroll()
  }

  private onScroll(): void {
    const { _img_progress_bottom: track, _img_progress_top: thumb, _list_right: list } = this
    const { value, max } = list.scrollBar
    // Outside 0 to `max` the list is being pulled beyond an end and the thumb keeps its place, so
    // it cannot leave the track. The check on `max` also prevents a division by zero.
    if (value >= 0 && value <= max && max > 0) thumb.y = ((track.height - thumb.height) * value) / max
    const pulled = value - max
    // A new fetch becomes possible once the list is back within its end.
    if (pulled <= 0) this.fetched = false
    // 50 or 100 questions may be followed by more, but 51 show that the last page was not full, so
    // nothing further is offered.
    const full = list.length > 0 && list.length % PAGE_LIMIT_RIGHT === 0
    const more = full && !this._requesting && !this.fetched
    this._lab_more.visible = more && pulled > TELL && pulled <= FETCH
    if (more && pulled > FETCH) this.fetchMore()
  }

  private fetchMore(): void {
    this.fetched = true
    // Takes what is on show and not `wanted`, which may name a lesson whose request failed. The id
    // is not null here, because the list has questions only after a choice took effect.
    const { _currSelectEduId: eduId, _currSelectCourseName: name, _currPageIdx_right: page } = this
    this.requestData(eduId!, name, page + 1)
  }
}
