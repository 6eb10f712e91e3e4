import {
  codeOf,
  isOpen,
  load,
  openPage,
  PAGE_CONFIG,
  PROTO,
  REVIEW_TYPE,
  request,
  switchPage,
  ViewUtil,
} from '../../../core'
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

/** In place of a page's view: once the page has closed, the child is told nothing. */
const whileOpen = (page: ParamReqOpenUI) => ({
  get destroyed() {
    return !isOpen(page)
  },
})

/** After a second tap the voice begins anew, and doesn't speak over itself. */
function speak(words: string): void {
  mantle.stopAllSound()
  mantle.playSound(`pages/courseList/sound/sound_${words}.mp3`)
}

function tell(content: string, error?: unknown): void {
  if (codeOf(error) === TOO_EARLY) {
    ViewUtil.showAlertView({ desc: '明天再来复习哦', onlyOneButton: true })
    speak('review_tomorrow')
  } else ViewUtil.tips({ content })
}

/** The lessons that are due, if `page` is still open. When there are none the child is told why; after an error, `failure`. */
export async function requestDueLessons(page: ParamReqOpenUI, failure: string): Promise<ReviewedLesson[] | undefined> {
  const reply = request<ReviewedLesson[]>(PROTO.REVIEW_COURSE_WRONG, { reviewType: REVIEW_TYPE.TYPE_1 })
  const lessons = await load(whileOpen(page), reply, {
    failed: failure,
    empty: '您还没有学习记录，不能复习哦',
    tell,
  })
  return lessons?.slice(0, MOST_LESSONS)
}

/** Opens the lessons that are due over `page`. */
export async function openCourseReview(page: ParamReqOpenUI, failure: string): Promise<void> {
  const data = await requestDueLessons(page, failure)
  if (data) await openPage(PAGE_CONFIG.REVIEW_COURSE, { data })
}

/** The abilities with their wrong questions, if `page` is still there. `none` tells that there aren't any. */
export async function requestWrongBook(page: ParamReqOpenUI, none: () => void): Promise<Ability[] | undefined> {
  const reply = request<Ability[]>(PROTO.WRONG_HOME)
  const abilities = await load(
    whileOpen(page),
    reply.then((it) => (it && it.length <= MOST_ABILITIES ? it : null)),
    { failed: '请求错题本数据失败，请重试！', empty: '请求错题本数据异常，请重试！' },
  )
  if (!abilities || abilities.some(({ wrongQuestionNumber }) => wrongQuestionNumber > 0)) return abilities
  none()
  return undefined
}

/** Leaves `page` for the book of wrong questions, when there are any. */
export async function openWrongBook(page: ParamReqOpenUI): Promise<void> {
  const data = await requestWrongBook(page, () => {
    ViewUtil.tips({ content: '您还没有错题，试试课程复习吧' })
    speak('no_wrong')
  })
  if (!data) return
  await switchPage(page, PAGE_CONFIG.WRONG_BOOK_HOME, { from: page, data })
}
