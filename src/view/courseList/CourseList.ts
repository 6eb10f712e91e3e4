import { Brio, readLocalData } from '../../bridge'
import { playClick } from '../../components/clickSound'
import {
  Answers,
  AutoOpenPage,
  closePage,
  E_TYPE_DATA,
  EVENT_NAME,
  GlobalDataCenter,
  isWatched,
  load,
  logged,
  NoticeManager,
  openPage,
  PAGE_CONFIG,
  type PageParams,
  PROTO,
  request,
  requestList,
  switchPage,
  ViewUtil,
} from '../../core'
import { clock, ease, type Node, stage, storage, tween } from '../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import type { CardCourse } from '../cards/CardCourse'
import { CCardContainer } from '../cards/CCardContainer'
import { E_CARD_TYPE, E_CARD_WHERE } from '../cards/cardTypes'
import { isUnlocked, LESSON_TYPE, type Lesson } from '../cards/lesson'
import { LEVEL, NEWEST, SCROLL, UNIT } from '../common/lastPlace'
import { offerAgain } from '../common/offerAgain'
import { underWay } from '../common/underWay'
import { attentionLesson, findUnit, firstLevel, type Level, rowStart, type Unit } from './catalogue'
import { EvaManger } from './EvaManger'
import { CourseListUI } from './layouts/CourseListUI'
import { SubjectBar } from './SubjectBar'

const NO_LESSONS = '该级别无对应课程'
const AGE_TOLD = 'courseListStepNotice'
/** Milliseconds after which a lesson that was locked may be open. */
const OUTDATED = 60 * 1000
const BACKGROUND = { width: 1650, height: 750 }

/** The app's main page: levels, their units, and the lessons of a unit. */
export class CourseList extends CourseListUI implements IUIPage {
  protected override readonly own = PAGE_CONFIG.COURSE_LIST
  protected override readonly music = 'pages/courseList/sound/music.mp3'
  protected override readonly reviewFailure = '请求复习数据失败，请重试！'

  private _respData: Level[] = []
  private _defaultIndex = 0
  /** The unit whose lessons are on show, while those of the chosen one may be on their way. */
  private shown?: Unit
  /** When the lessons on show came. */
  private cameAt = 0
  private readonly answers = new Answers()
  /** The lessons that are on their way. */
  private coming?: Promise<Lesson[] | undefined>
  /** The lesson that was tapped last, until something else is. */
  private tapped?: Lesson
  private cardContainer!: CCardContainer
  private readonly subjects = new SubjectBar(this, (unit) => this.requestSubject(unit))

  constructor() {
    super()
    this._box_combo.y = -this._box_combo.height
    this._box_subject_all.y = -this._box_subject_all.height
    this.fitBackground()
  }

  setPageData(resp: ParamRespOpenUI): void {
    this.storeLogin('app')
    logged(this.begin())
    this.cardContainer = new CCardContainer(this._list, resp, true, E_CARD_WHERE.HOME)
    this._list.scrollBar.on('change', this, this.onScroll)
    this._label_font.text = GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_LOGIN_DATA, 'userName')
    this._box_combo.on('click', this, this.onStepBoxClick)
    this._mask.on('click', this, this.hideStepBox)
    this._box_subject.on('press', this, this.closeBranch)
    for (const button of [this._btn_sign, this._btn_activity]) button.on('click', this, this.forgetTap)
    logged(this.startMusic())
    Brio.eventBus.on(EVENT_NAME.FRESH_COURSELIST, this, this.onFresh)
    resp.pagePrepared()
    this.slideInLater()
  }

  override onPageFold(): void {
    mantle.stopAllSound()
  }

  override onPageClose(): void {
    this.keepPlace()
    this.cardContainer.dispose()
    this._box_stepList.dispose()
    super.onPageClose()
  }

  /** Called when an evaluation has been played. Its report opens by itself. */
  onEvaBackFun(): void {}

  protected override slideIn(): void {
    super.slideIn()
    tween.to(this._box_combo, { y: 27 }, 500)
    tween.to(this._box_subject_all, { y: 34 }, 500)
  }

  private fitBackground(): void {
    const { width, height } = BACKGROUND
    this._bg.size(Math.max(stage.width, (stage.height * width) / height), stage.height)
    this._ske_bg.scale(this._bg.width / width, this._bg.height / height)
  }

  /** A report that the shell has kept goes before everything else. */
  private async begin(): Promise<void> {
    if (await this.autoOpenSpeReport()) return
    this.requestStepList()
    logged(this.onSign())
    await NoticeManager.instance.cacheClearNotice().catch(console.error)
    if (!this.destroyed) AutoOpenPage.AutoOpen()
  }

  private async autoOpenSpeReport(): Promise<boolean> {
    const kept = await readLocalData<PageParams['SPECIAL_EVALUATION_REPORT']>('evaluationReport', 'app')
    if (this.destroyed) return true
    if (!kept?.data) return false
    mantle.stopMusic()
    const hasLeft = await switchPage(this.own, PAGE_CONFIG.SPECIAL_EVALUATION_REPORT, { data: kept.data })
    // the phone may have had all pages closed meanwhile
    if (hasLeft || this.destroyed) return true
    logged(this.startMusic())
    return false
  }

  // ---- levels

  private async requestStepList(): Promise<void> {
    const reply = request<Level[]>(PROTO.COURSE_LIST, {}, { loading: false })
    const levels = await load(this, underWay(this.boxAgain, reply), {
      failed: '请求课程列表失败,请重试',
      empty: '请求课程列表异常，无课程年级列表',
      // below another page the button to ask again is enough
      tell: (desc) => isWatched(this, this.own) && this.offerLevels(desc),
    })
    if (offerAgain(this.boxAgain, this.requestStepList, levels, this)) return
    this._respData = levels
    this._box_combo.visible = true
    this._defaultIndex = firstLevel(levels, storage.get(LEVEL), storage.get(UNIT))
    this.initStepBox(levels.map(({ levelName = '' }) => levelName))
    this.setStep(this._defaultIndex)
  }

  private offerLevels(desc: string): void {
    ViewUtil.showAlertView({
      desc,
      onlyOneButton: true,
      btLeftLabel: '刷新',
      btLeftCallback: () => this.requestStepList(),
      callPage: this.own,
    })
  }

  private initStepBox(names: string[]): void {
    const { _box_stepList: box } = this
    box.bg('common/image/img_bt_nomal_yellow_1.png', '27,15,27,15', { left: 0, right: 0, top: 0, bottom: -12 })
    box.itemChangeHandler = (index) => this.setStep(index)
    box.value = names
  }

  private setStep(index: number): void {
    if (index !== this._defaultIndex) {
      storage.set(LEVEL, String(index))
      storage.remove(UNIT)
      this._defaultIndex = index
      logged(this.tellAge())
    }
    const level = this._respData[index]
    if (!level?.levelName) return
    this._label_step.text = level.levelName
    this.subjects.show(level.subjectList ?? [], findUnit(level, storage.get(UNIT)))
    if (!level.subjectList?.length) this.tell(NO_LESSONS)
  }

  /** Once in a run of the app. */
  private async tellAge(): Promise<void> {
    const told = await mantle.loadJsonDataFromRam({ key: AGE_TOLD }).catch(() => null)
    if (told?.value || this.destroyed) return
    ViewUtil.tips({ content: '该级别的课程适合4岁以上的小朋友，请您知晓', showTime: 3500 })
    await mantle.saveJsonDataToRam({ key: AGE_TOLD, value: { hasNotice: true } })
  }

  private onStepBoxClick(): void {
    this.closeBranch()
    if (this._box_stepList.scaleY === 0) this.showStepBox()
    else this.hideStepBox()
  }

  private showStepBox(): void {
    this._mask.visible = true
    tween.to(this._box_stepList, { scaleY: 1 }, 100)
  }

  private hideStepBox(): void {
    this._mask.visible = false
    tween.to(this._box_stepList, { scaleY: 0 }, 100)
  }

  // ---- lessons

  /** Gives the lessons once they are on show. */
  private requestSubject(unit: Unit): Promise<Lesson[] | undefined> {
    const coming = this.fetchLessons(unit).finally(() => {
      if (this.coming === coming) this.coming = undefined
    })
    this.coming = coming
    return coming
  }

  private async fetchLessons(unit: Unit): Promise<Lesson[] | undefined> {
    const { subjectId, courseVersion } = unit
    const which = { subjectId, courseVersion, limit: 100 }
    const reply = requestList<Lesson>(PROTO.SUBJECT_LIST, which, { loading: false })
    const tell = (desc: string) => this.subjects.chosen === unit && this.tell(desc)
    const answer = load(this, underWay(this.boxAgain, reply), { failed: '请求单元课程列表失败', tell })
    const lessons = await this.answers.latest(answer)
    // the child may have gone on to another unit meanwhile
    if (lessons === null || this.destroyed || this.subjects.chosen !== unit) return undefined
    offerAgain(this.boxAgain, this.onFresh, lessons ?? this.shown, this)
    if (lessons?.length) {
      this.cameAt = Date.now()
      this.createCards(unit, lessons)
      return lessons
    }
    if (lessons) tell(NO_LESSONS)
    if (this.shown) this.subjects.choose(this.shown)
    return undefined
  }

  private onFresh(): void {
    // what was locked may be open now
    this.cameAt = 0
    const { chosen } = this.subjects
    if (chosen) this.requestSubject(chosen)
  }

  private createCards(unit: Unit, lessons: Lesson[]): void {
    const { cardContainer: cards, _list: list } = this
    const { scrollBar } = list
    // the choice of a level removes the stored place, also when its lessons never come
    this.keepPlace()
    const newest = attentionLesson(lessons)
    const left = { unit: storage.get(UNIT), newest: storage.get(NEWEST), scroll: storage.get(SCROLL) }
    const { scroll, goal } = rowStart(unit, newest, left)
    const isOther = unit !== this.shown
    this.shown = unit
    if (newest !== undefined) lessons[newest]!.breath = true
    if (isOther || goal !== undefined) list.ignoreOldTaps()
    if (isOther) cards.clearCards()
    for (const lesson of lessons) cards.addCard(E_CARD_TYPE.COURSE, lesson)
    cards.addCard(E_CARD_TYPE.EMPTY, { uniqueID: '11' })
    logged(cards.flushCards({}))
    // else the row stays where it is, or slides on
    if (isOther) {
      tween.clear(scrollBar)
      scrollBar.value = scroll
    }
    if (goal !== undefined) {
      list.scrollTo(goal - 1)
      tween.to(scrollBar, { value: scrollBar.value + scrollBar.max / lessons.length / 2 }, 500, ease.cubicOut)
    }
    storage.set(NEWEST, String(newest))
    this.keepPlace()
  }

  private onScroll(): void {
    this.drift(this._bg)
    clock.once(300, this, this.keepPlace)
  }

  /** Runs as soon as the row rests, since phones end the app without a word. A unit on its way has no place yet. */
  private keepPlace(): void {
    if (!this.shown || this.shown !== this.subjects.chosen) return
    storage.set(UNIT, String(this.shown.subjectId))
    storage.set(SCROLL, String(this._list.scrollBar.value))
  }

  private tell(desc: string): void {
    if (isWatched(this, this.own)) ViewUtil.showAlertView({ desc, onlyOneButton: true })
  }

  /** Cards come out of a pool, some with the listener of an earlier page. */
  protected override onListRenderHandler(cell: Node): void {
    const [card] = cell.children
    card?.getChildByName('container')?.offAll('click').on('click', this, this.onCardClick, [card])
  }

  private onCardClick(card: CardCourse): void {
    this.closeBranch()
    const { cardInfo: lesson } = card.getData()
    this.tapped = lesson
    if (isUnlocked(lesson)) this.enter(card, lesson)
    else logged(this.onLocked(card, lesson))
  }

  private enter(card: CardCourse, lesson: Lesson): void {
    playClick()
    this.leaving = true
    const box = card._box_container
    tween.to(box, { scaleX: 1.2, scaleY: 1.2 }, 50, ease.linear, () =>
      tween.to(box, { scaleX: 1, scaleY: 1 }, 50, ease.linear, () => {
        this.leaving = false
        this.openLesson(lesson)
      }),
    )
  }

  /** Since the list came, a lesson may have been played or paid for, or a new day may have begun. */
  private async onLocked(card: CardCourse, lesson: Lesson): Promise<void> {
    // the clock may have been set back
    if (Math.abs(Date.now() - this.cameAt) > OUTDATED) {
      const lessons = await (this.coming ?? this.requestSubject(this.subjects.chosen!))
      const now = lessons?.find(({ lessonId }) => lessonId === lesson.lessonId)
      // of several taps that have waited for the list, the first one enters
      if (!now || lesson !== this.tapped || !isWatched(this, this.own)) return
      this.forgetTap()
      if (isUnlocked(now)) {
        this.enter(card, now)
        return
      }
    }
    ViewUtil.tips({ content: '这个课程还没有解锁哦!' })
  }

  private openLesson(lesson: Lesson): void {
    if (lesson.lessonType === LESSON_TYPE.EVALUATION)
      logged(EvaManger.instance.enterCourse(lesson, this.onEvaBackFun, {}))
    else openPage(PAGE_CONFIG.COURSE_DETAIL, lesson)
  }

  // ---- the ways out

  /** A child who has gone elsewhere isn't taken to the tapped lesson any more. */
  private forgetTap(): void {
    this.tapped = undefined
  }

  protected override closeBranch(): void {
    super.closeBranch()
    this.forgetTap()
    mantle.stopAllSound()
  }

  protected override onUserClick(): void {
    this.closeBranch()
    ViewUtil.showMe()
  }

  protected override async enterClassmates(params: PageParams['CLASSMATE_MEETING_HOME_PANEL']): Promise<void> {
    if (await openPage(PAGE_CONFIG.CLASSMATE_MEETING_HOME_PANEL, params)) closePage(this)
  }
}
