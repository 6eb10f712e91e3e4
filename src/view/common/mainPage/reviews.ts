import { codeOf, isOpen, openPage, PAGE_CONFIG, PROTO, REVIEW_TYPE, request, switchPage, ViewUtil } from '../../../core'
import { mantle, type ParamReqOpenUI } from '../../../framework'
import type { ReviewedLesson } from '../../review/sections'

const TOO_EARLY = 501803
const MOST_LESSONS = 2
const MOST_ABILITIES = 8

interface Ability {
  id: number | string
  name: string
  wrongQuestionNumber: number
}

/** The lessons that are due, if `page` is still there; when there are none it says why. `failure` is that page's own word. */
export async function requestDueLessons(page: ParamReqOpenUI, failure: string): Promise<ReviewedLesson[] | undefined> {
  try {
    const lessons = await request<ReviewedLesson[]>(PROTO.REVIEW_COURSE_WRONG, { reviewType: REVIEW_TYPE.TYPE_1 })
    if (!isOpen(page)) return undefined
    if (lessons?.length) return lessons.slice(0, MOST_LESSONS)
    ViewUtil.tips({ content: '您还没有学习记录，不能复习哦' })
  } catch (error) {
    if (!isOpen(page)) return undefined
    if (codeOf(error) === TOO_EARLY) {
      ViewUtil.showAlertView({ desc: '明天再来复习哦', onlyOneButton: true })
      mantle.playSound('pages/courseList/sound/sound_review_tomorrow.mp3')
    } else ViewUtil.tips({ content: failure })
  }
  return undefined
}

/** Opens the lessons that are due over `page`. */
export async function openCourseReview(page: ParamReqOpenUI, failure: string): Promise<void> {
  const data = await requestDueLessons(page, failure)
  if (data) await openPage(PAGE_CONFIG.REVIEW_COURSE, { data })
}

/** The abilities with their wrong questions, if `page` is still there. `none` tells that there aren't any. */
export async function requestWrongBook(page: ParamReqOpenUI, none: () => void): Promise<Ability[] | undefined> {
  let abilities: Ability[] | null
  try {
    abilities = await request<Ability[]>(PROTO.WRONG_HOME)
  } catch {
    if (isOpen(page)) ViewUtil.tips({ content: '请求错题本数据失败，请重试！' })
    return undefined
  }
  if (!isOpen(page)) return undefined
  if (!abilities?.length || abilities.length > MOST_ABILITIES)
    ViewUtil.tips({ content: '请求错题本数据异常，请重试！' })
  else if (abilities.some(({ wrongQuestionNumber }) => wrongQuestionNumber > 0)) return abilities
  else none()
  return undefined
}

/** Leaves `page` for the book of wrong questions, when there are any. */
export async function openWrongBook(page: ParamReqOpenUI): Promise<void> {
  const data = await requestWrongBook(page, () => {
    ViewUtil.tips({ content: '您还没有错题，试试课程复习吧' })
    mantle.playSound('pages/courseList/sound/sound_no_wrong.mp3')
  })
  if (!data) return
  await switchPage(page, PAGE_CONFIG.WRONG_BOOK_HOME, { from: page, data })
}
