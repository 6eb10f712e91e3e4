/*
 * Shows one lesson of the course list as a card, either with its cover and title or, for an
 * evaluation, with a fixed title and a report button. `setData` picks one of the two looks, then
 * sets the finished mark, the lock and the breathing. One card object shows many lessons in turn,
 * so each look also undoes what the other one has set. The lesson is kept for `getData` and for
 * the click on the report button.
 */
import { DAY, DEFAULT_SKIN, DEFAUT_WORD, PAGE_CONFIG, readTime, STUDY_STATUS, switchPage } from '../../core'
import { clock } from '../../engine'
import type { Card } from './Card'
import { CardCourseUI } from './layouts/CardCourseUI'
import { isUnlocked, LESSON_TYPE, type Lesson } from './lesson'

const PICTURES = 'pages/courseList/image'
/**
 * From 1 to 1.1 in steps of 0.005 takes about 20 steps, or some 40 frames, as `breath` runs on
 * every second frame.
 */
const BREATH = { most: 1.1, step: 0.005 }

/** A lesson in the course list. */
export class CardCourse extends CardCourseUI implements Card<Lesson> {
  private cardInfo!: Lesson
  private parentOpenParam: unknown
  private growing = true

  constructor() {
    super()
    // Bound once here and not in `setData`, which runs again for each lesson the card is given.
    this._bt_report.on('click', this, this.onShowEvaReport)
  }

  getSprite(): this {
    return this
  }

  async setData(_where: number, cardInfo: Lesson, parentOpenParam?: unknown): Promise<this> {
    this.cardInfo = cardInfo
    this.parentOpenParam = parentOpenParam
    const finished = cardInfo.studyStatus === STUDY_STATUS.STATUS_2
    if (cardInfo.lessonType === LESSON_TYPE.EVALUATION) this.showEvaluation(finished)
    else this.showLesson(cardInfo)
    this._img_finish.visible = finished
    this.showLock(cardInfo)
    this.breathe(!!cardInfo.breath)
    return this
  }

  clearData(): void {}

  getData() {
    return { cardInfo: this.cardInfo, parentOpenParam: this.parentOpenParam }
  }

  /**
   * Falls back to a default cover and name when the lesson has none.
   */
  private showLesson({ lessonType, imageUrl, eduChapterName }: Lesson): void {
    this._img.skin = imageUrl || DEFAULT_SKIN.COURSE_COVER
    this._img_card.skin = `${PICTURES}/card_bg_2.png`
    this._img_top.visible = true
    if (lessonType === LESSON_TYPE.SYSTEM) this._img_top.skin = `${PICTURES}/img_xitongke.png`
    if (lessonType === LESSON_TYPE.REVIEW) this._img_top.skin = `${PICTURES}/img_fuxike.png`
    this._title.y = 369
    this._title.text = eduChapterName || DEFAUT_WORD.COURSE_NAME
    this._title_eva.text = ''
    this._bt_report.visible = false
  }

  /**
   * The report can be opened only once the evaluation is finished.
   */
  private showEvaluation(finished: boolean): void {
    this._img.skin = ''
    this._img_card.skin = `${PICTURES}/card_bg_3.png`
    this._img_top.visible = false
    this._title.y = 389
    this._title.text = ''
    this._title_eva.text = '专题测评'
    this._bt_report.visible = finished
  }

  private showLock(lesson: Lesson): void {
    const locked = !isUnlocked(lesson)
    // Keeps the part before the space, the day without the hour. It is undefined when there is no
    // unlock time, and the label stays hidden then.
    const [date] = lesson.unlockTime?.split(' ') ?? []
    this._img_lock.visible = locked
    this._lab_unlockTime.visible = locked && !!date
    this._lab_unlockTime.text = `解锁时间: ${date}`
    // Counts to the midnight that begins the unlock day. At 10:00 the day before, it is 14 hours
    // off and the picture for tomorrow is used; another day earlier it is 38 hours off and the
    // plain lock stays.
    const soon = !!date && readTime(`${date} 00:00:00`) - Date.now() < DAY
    this._img_suotou.skin = `${PICTURES}/${soon ? 'img_lock_tomorrow' : 'img_lock'}.png`
  }

  private breathe(on: boolean): void {
    if (on) clock.frameLoop(2, this, this.breath)
    else {
      clock.clearAll(this)
      // The loop may stop in the middle of a breath, so the size is put back.
      this._box_container.scale(1)
    }
  }

  private breath(): void {
    const { _box_container: box } = this
    // The direction turns at or beyond a limit, so a step that overshoots by rounding still turns
    // back.
    if (box.scaleX <= 1) this.growing = true
    if (box.scaleX >= BREATH.most) this.growing = false
    box.scale(box.scaleX + (this.growing ? BREATH.step : -BREATH.step))
  }

  private onShowEvaReport(): void {
    // The report page gets the lesson's id under the name `evaluationId`.
    const { lessonId: evaluationId } = this.cardInfo
    switchPage(PAGE_CONFIG.COURSE_LIST, PAGE_CONFIG.SPECIAL_EVALUATION_REPORT, { evaluationId })
  }
}
