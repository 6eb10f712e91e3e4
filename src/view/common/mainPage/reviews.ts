import { codeOf, isOpen, PAGE_CONFIG, PROTO, REVIEW_TYPE, request, ViewUtil } from '../../../core'
import { mantle, type ParamReqOpenUI } from '../../../framework'

const TOO_EARLY = 501803
const MOST_LESSONS = 2
const MOST_ABILITIES = 8

interface Ability {
  id: number | string
  name: string
  wrongQuestionNumber: number
}

/** Opens the lessons that are due over `page`, or says why there are none. `failure` is that page's own word. */
export async function openCourseReview(page: ParamReqOpenUI, failure: string): Promise<void> {
  try {
    const lessons = await request<object[]>(PROTO.REVIEW_COURSE_WRONG, { reviewType: REVIEW_TYPE.TYPE_1 })
    if (!isOpen(page)) return
    if (!lessons?.length) {
      ViewUtil.tips({ content: '您还没有学习记录，不能复习哦' })
      return
    }
    const review = PAGE_CONFIG.REVIEW_COURSE!
    review.params = { data: lessons.slice(0, MOST_LESSONS) }
    mantle.openUI(review).catch(console.error)
  } catch (error) {
    if (!isOpen(page)) return
    if (codeOf(error) !== TOO_EARLY) {
      ViewUtil.tips({ content: failure })
      return
    }
    ViewUtil.showAlertView({ desc: '明天再来复习哦', onlyOneButton: true })
    mantle.playSound('pages/courseList/sound/sound_review_tomorrow.mp3')
  }
}

/** Leaves `page` for the book of wrong questions, when there are any. */
export async function openWrongBook(page: ParamReqOpenUI): Promise<void> {
  let abilities: Ability[] | null
  try {
    abilities = await request<Ability[]>(PROTO.WRONG_HOME)
  } catch {
    if (isOpen(page)) ViewUtil.tips({ content: '请求错题本数据失败，请重试！' })
    return
  }
  if (!isOpen(page)) return
  if (!abilities?.length || abilities.length > MOST_ABILITIES) {
    ViewUtil.tips({ content: '请求错题本数据异常，请重试！' })
    return
  }
  if (!abilities.some(({ wrongQuestionNumber }) => wrongQuestionNumber > 0)) {
    ViewUtil.tips({ content: '您还没有错题，试试课程复习吧' })
    mantle.playSound('pages/courseList/sound/sound_no_wrong.mp3')
    return
  }
  const book = PAGE_CONFIG.WRONG_BOOK_HOME!
  book.params = { from: page, data: abilities }
  mantle.switchUI(page, book).catch(console.error)
}
