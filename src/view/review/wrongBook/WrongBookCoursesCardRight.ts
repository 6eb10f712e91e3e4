/*
 * Shows one wrong question in the right list with its number, picture, dates and results.
 * `setData()` keeps the item and fills the labels, and a tap uses that item to request the details
 * and open the detail page. The page is given the questions of the same reply, so that the child
 * can leaf through them there.
 */
import { playClick } from '../../../components/clickSound'
import { openPage, PAGE_CONFIG } from '../../../core'
import type { Card } from '../../cards/Card'
import { WrongBookCoursesCardRightUI } from './layouts/WrongBookCoursesUI'
import { type Question, requestDetail } from './question'

const DEFAULT_COVER = 'pages/review/wrongBook/wrongBookCourses/image/img_default_cover.png'

export interface QuestionItem {
  cardData: Question
  /** The questions that came with it. */
  courseData: readonly Question[]
  /** Its place in the whole list, from 1. */
  index: number
}

/** A wrong question; a tap tells more of it. */
export class WrongBookCoursesCardRight extends WrongBookCoursesCardRightUI implements Card<QuestionItem> {
  private item!: QuestionItem

  constructor() {
    super()
    // Bound once here and not in `setData()`, which runs again whenever the card is rendered. The
    // handler reads `item` at the tap.
    this._box_top.on('click', this, this.onClick)
  }

  getSprite(): this {
    return this
  }

  async setData(_where: number, item: QuestionItem): Promise<this> {
    this.item = item
    const { cardData: question, index } = item
    this._label_xuhao.text = index
    // `||` also replaces an empty address, and the cover of an earlier question does not stay
    // behind on the card.
    this._img_cover.skin = question.answerImgUrl || DEFAULT_COVER
    this._label_collect_time.text = question.createTime
    this._lable_update_time.text = question.updateTime
    this._label_practiceTime.text = question.practiceCount
    this._label_rightPercent.text = question.trueP
    return this
  }

  clearData(): void {}

  getData(): void {}

  private async onClick(): Promise<void> {
    playClick()
    const { cardData, courseData } = this.item
    const data = await requestDetail(this, cardData)
    if (!data) return
    // The place within `courseData`, not the number on the card: question 51 is the first of page
    // 2 and is passed on as 1. `indexOf` compares by identity, so `cardData` must be the very
    // object that is in `courseData`.
    const index = courseData.indexOf(cardData) + 1
    await openPage(PAGE_CONFIG.WRONG_BOOK_DETAIL, { data, index, courseData, numCard: courseData.length })
  }
}
