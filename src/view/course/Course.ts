/*
 * Fills a page from the lesson it is given, asks for the lesson's sections and turns them into
 * rows. `onFresh` runs when the page opens and again on each FRESH_COURSE event, and `steps` keeps
 * an overtaken answer from replacing a newer one. The rows get the lesson's own data in two
 * places, partly in `requestData` and partly when they are rendered. On the way back the page
 * closes only when its slide has ended.
 */
import { Brio } from '../../bridge'
import {
  Answers,
  AutoOpenPage,
  closePage,
  DEFAULT_SKIN,
  DEFAUT_WORD,
  EVENT_NAME,
  load,
  PROTO,
  requestList,
  TRY_AGAIN,
} from '../../core'
import { ease, stage, tween } from '../../engine'
import { type IUIPage, mantle, type ParamClosePage, type ParamRespOpenUI } from '../../framework'
import { CardCourseSection } from '../cards/CardCourseSection'
import type { Lesson } from '../cards/lesson'
import { offerAgain } from '../common/offerAgain'
import { paragraphsOf } from '../common/paragraphs'
import { underWay } from '../common/underWay'
import { CourseUI } from './layouts/CourseUI'
import type { Section } from './section'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    COURSE_DETAIL: Lesson
  }
}

const SLIDE = 300

/** What the analytics call the lesson's level. */
const levelOf = (eduNumber?: string | null): string | undefined =>
  ['S1', 'S2'].filter((level) => eduNumber?.toUpperCase().includes(level)).map((level) => `体系课_${level}`)[0]

/** A lesson with its sections. It slides over the course list and down again. */
export class Course extends CourseUI implements IUIPage {
  private lesson!: Lesson
  /** Where the content stands at rest. */
  private restY = 0
  private readonly steps = new Answers()

  constructor() {
    super()
    const { _list: list } = this
    list.vScrollBarSkin = ''
    list.itemRender = CardCourseSection
    list.renderHandler = this.onItemRender
    list.scrollBar.elasticBackTime = 100
    list.scrollBar.elasticDistance = 100
    this._bg.alpha = 0.95
    this._bt_back.on('click', this, this.onBack)
  }

  setPageData(resp: ParamRespOpenUI, lesson: Lesson): void {
    mantle.stopMusic()
    this.lesson = lesson
    const { imageUrl, eduChapterName, chapterDescription } = lesson
    // With `||` an empty text gives way to the default too, not just a missing one.
    this._img_course.skin = imageUrl || DEFAULT_SKIN.COURSE_COVER
    this._label_lessonName.text = eduChapterName || DEFAUT_WORD.COURSE_NAME
    this._label_desc.text = chapterDescription
      ? paragraphsOf(chapterDescription)
          .map((line) => `${line}\n`)
          .join('')
      : DEFAUT_WORD.COURSE_DESC
    this._panel.vScrollBarSkin = ''
    this.onFresh()
    // Must be read before the next line pushes the content down by the stage's height, since both
    // slides are reckoned from it.
    this.restY = this._box_contain.y
    this._box_contain.y += stage.height
    this.show(true)
    Brio.eventBus.on(EVENT_NAME.FRESH_COURSE, this, this.onFresh)
    resp.pagePrepared()
  }

  override onPageClose(param?: ParamClosePage): void {
    // the shell shuts down to play a lesson: no music then
    if (!param?.shutdownUI) mantle.playMusic('pages/courseList/sound/music.mp3', 0)
  }

  onFresh(): void {
    this.requestData()
  }

  async requestData(): Promise<void> {
    const { lessonId, subjectId, courseVersion, eduCnId } = this.lesson
    const reply = requestList<Section>(PROTO.SECTION, { lessonId, subjectId, courseVersion }, { loading: false })
    const sections = await this.steps.latest(load(this, underWay(this._img_board, reply), { failed: TRY_AGAIN }))
    // On null the list stays as it is and no new try is offered.
    if (sections === null || offerAgain(this._img_board, this.requestData, sections, this)) return
    // With the stars 2, 2, 0, 1 this is the third section. When all have 2 it is undefined, and no
    // numbered section gets the notice.
    const next = sections.find(({ studyStar }) => studyStar !== 2)?.enumIndex
    // Read from the labels, so the rows also get the default texts where the lesson has none.
    const courseName = this._label_lessonName.text
    const courseDesc = this._label_desc.text
    this._list.array = sections.map((section) => ({
      ...section,
      isAllow: section.isAllow !== false,
      courseName,
      courseDesc,
      notice: section.enumIndex === next,
      eduCnId,
    }))
  }

  /**
   * An arrow function, because the list gets it as a bare function and `this` must still be the
   * page.
   */
  private readonly onItemRender = (card: CardCourseSection, index: number): void => {
    const section = this._list.array[index] as Section | undefined
    if (!section) return
    const { lessonName = '', lessonType, eduNumber } = this.lesson
    // Writes into the row object itself; rendering a row again gives the same values. An
    // `eduNumber` of s2-u1 gives the level 体系课_S2, as case does not matter.
    Object.assign(section, { lessonName, lessonType, lessonLevel: levelOf(eduNumber) })
    card.setData(1, section)
  }

  show(value: boolean): void {
    const { _box_contain: box, restY } = this
    if (value) tween.to(box, { y: restY }, SLIDE, ease.backOut)
    else tween.to(box, { y: restY + stage.height }, SLIDE, ease.backIn, () => this.leave())
  }

  onBack(): void {
    // Set before the slide begins, so that a tap on a row opens nothing while the page goes down.
    this.leaving = true
    this.show(false)
  }

  private async leave(): Promise<void> {
    await closePage(this)
    AutoOpenPage.AutoOpen()
  }
}
