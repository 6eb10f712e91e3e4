/*
 * Runs the pages of the wrong book against replies made up by `serverSays()`, with taps and pulls
 * of a simulated finger and with time moved on by `clock.advance()`. The `open` helpers show a
 * page, wait until it has settled and return what the tests look at. The `asked` records show
 * which requests went out and in what order, so a request too many or too few is noticed as well.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { CUtils, isOpen, PAGE_CONFIG, PROTO, VideoManager } from '../../../core'
import { type Replies, restart, serverSays } from '../../../core/fixture'
import { comes, pageOf, prepare, show, told } from '../../../core/pageFixture'
import { clock, type Label, type Node } from '../../../engine'
import { draw, finger, tap } from '../../../engine/display/testing'
import { analysisText } from './analysis'
import type { DetailParams } from './question'
import { WrongBookCourses } from './WrongBookCourses'
import { WrongBookDetail } from './WrongBookDetail'
import { WrongBookHome } from './WrongBookHome'

beforeEach(prepare)

// ---- home

const categories = Array.from({ length: 7 }, (_, i) => ({ id: 10 + i, name: `能力${i}`, wrongQuestionNumber: i }))

/**
 * Also waits until the skeleton is loaded, since the shelf's flight goes on only when its
 * animation stops.
 */
async function openHome(replies: Replies = {}) {
  const asked = serverSays(replies)
  const home = await show(WrongBookHome, PAGE_CONFIG.WRONG_BOOK_HOME, { data: categories })
  await clock.advance(100)
  await expect.poll(() => home._ske_fly.getSke()).toBeTruthy()
  return { home, asked }
}
/**
 * Long enough for the 2000 ms of flight, the animation after it and the 500 ms of coming closer.
 */
const arrival = () => clock.advance(5000)

test('the shelf flies in, and then its categories can be opened', async () => {
  const lessons = [{ eduCnId: 1, lessonName: '分类' }]
  const { home, asked } = await openHome({ [PROTO.WRONG_BOOK_COURSE_LIST]: lessons })
  // The first category has no wrong questions and the second has one.
  const [empty, full] = home._box_container.children as [Node, Node]
  // There are seven categories for eight buttons.
  expect(home._box_container.getChildAt(7).visible).toBe(false)
  expect(full.getChildByName<Label>('lab')!.text).toBe('1')
  await clock.advance(2000)
  // The flight itself is over by now, but the shelf has not come closer yet, so taps are still
  // refused.
  expect(() => tap(full)).toThrow('deaf')
  await arrival()
  // Still refused after the arrival, because a category with the number 0 is disabled.
  expect(() => tap(empty)).toThrow('deaf')
  tap(full)
  // The id was the number 11 and comes back as text, because it is kept in the button's name.
  await comes(() => PAGE_CONFIG.WRONG_BOOK_COURSES.params, { data: lessons, name: '能力1', id: '11' })
  expect(asked.mock.calls).toEqual([[PROTO.WRONG_BOOK_COURSE_LIST, { id: '11', limit: 1000, page: 1 }]])
})

test('after a review the shelf stands where it had flown to, and the numbers are new', async () => {
  const { home } = await openHome({ [PROTO.WRONG_HOME]: categories.map((it) => ({ ...it, wrongQuestionNumber: 1 })) })
  await arrival()
  const place = ({ _box_car: shelf, _img_bg: ground }: WrongBookHome) => [shelf.x, shelf.y, shelf.scaleX, ground.scaleX]
  // Taken after a full arrival, to be compared with a page that never flew.
  const left = place(home)
  const numbers = ({ _box_container: buttons }: WrongBookHome) =>
    buttons.children.slice(0, 3).map((button) => button.getChildByName<Label>('lab')!.text)
  expect(numbers(home)).toEqual(['0', '1', '2'])
  await restart()
  const back = pageOf(WrongBookHome)
  expect(place(back)).toEqual(left)
  // Works without waiting for an arrival, because a recovered page does not switch taps off.
  tap(back._bt_review)
  await comes(() => numbers(back), ['1', '1', '1'])
})

test.each([
  ['nothing to review', [], '暂无需要复习的错题'],
  ['no answer', new Error(), '请求错题复习数据失败，请重试！'],
])('review: %s', async (_, reply, tip) => {
  const { home } = await openHome({ [PROTO.REVIEW_COURSE_WRONG]: reply })
  await arrival()
  tap(home._bt_review)
  await told(tip)
})

test.each([
  ['with the shell’s answer', 300, true],
  ['without it', 1500, false],
])('on iOS the shelf waits for the cover to go: %s', async (_, ms, answers) => {
  vi.spyOn(CUtils, 'getIsIos').mockReturnValue(true)
  // Does not use `openHome()`, which moves the clock on and would shift the moments measured here.
  const home = await show(WrongBookHome, PAGE_CONFIG.WRONG_BOOK_HOME, { data: categories })
  // Taps are switched off when the flight begins, which makes this a sign of the start.
  const started = () => !home._box_container.mouseEnabled
  const hidden = (action: string) => Brio.eventBus.event('native_msg_crossResult', { data: { action } })
  // Stops 50 ms before the expected start. The 100 ms further down then pass the limit of 1500, in
  // the case where no answer comes.
  await clock.advance(ms - 50)
  // A message with another action must not start the flight.
  hidden('show')
  expect(started()).toBe(false)
  if (answers) hidden('hide')
  await clock.advance(100)
  expect(started()).toBe(true)
})

// ---- lessons and their questions

const questions = (from: number, count: number) =>
  Array.from({ length: count }, (_, i) => ({
    answerId: from + i,
    createTime: '',
    updateTime: '',
    practiceCount: 1,
    trueP: '50%',
  }))

/** The server has so many questions of each lesson; a negative count fails. */
async function openCourses(counts: Record<string, number>) {
  const asked: unknown[] = []
  serverSays({
    [PROTO.WRONG_BOOK_SUBJECT_LIST]: ({ eduCnId, page }: { eduCnId: number | null; page: number }) => {
      asked.push([eduCnId, page])
      // All lessons are requested with null, which becomes the key 'null'. The count is looked up
      // at each request, so a test can change `counts` while the page is open.
      const count = counts[String(eduCnId)]!
      if (count < 0) throw new Error()
      // With 51 questions, page 2 is the slice from 50 to 100 and holds a single one.
      return questions(0, count).slice((page - 1) * 50, page * 50)
    },
    // Sends the requested ids back, so a test can see which question was opened.
    [PROTO.WRONG_BOOK_DETAIL]: ({ answerLogIds }: { answerLogIds: number[] }) => [{ id: answerLogIds }],
  })
  const data = [
    { eduCnId: 1, lessonName: '分类' },
    { eduCnId: 2, lessonName: '比较' },
  ]
  const courses = await show(WrongBookCourses, PAGE_CONFIG.WRONG_BOOK_COURSES, { data, name: '逻辑推理', id: '3' })
  // Covers the two frames of delay, the 500 ms of the opening and the first reply.
  await clock.advance(700)
  // In the order all, first lesson, second lesson.
  const marked = () => [
    courses._bt_all.getChildByName('select')!.visible,
    ...data.map((_, i) => courses._list_left.getCell(i)!.getChildByName('select')!.visible),
  ]
  return { courses, asked, marked }
}

test('a choice takes effect when its questions are there', async () => {
  // Three questions in lesson 1, a failure for lesson 2 and thirty for all together.
  const counts: Record<string, number> = { 1: 3, 2: -1, null: 30 }
  const { courses, asked, marked } = await openCourses(counts)
  const { _bt_all: all, _list_right: list, _img_progress_bottom: track, _img_progress_top: thumb } = courses
  const lesson = courses._list_left.getCell(1)!
  // The first lesson is chosen without a tap.
  expect([marked(), list.length, track.visible]).toEqual([[false, true, false], 3, true])
  expect(thumb.height).toBeCloseTo((535 * 2) / 3)
  tap(lesson)
  await told('请求课程错题集失败,请重试')
  // After the failure both the mark and the questions are those of lesson 1.
  expect([marked(), list.length]).toEqual([[false, true, false], 3])
  tap(all)
  await clock.advance(50)
  // 535 * 2 / 30 is about 36, so the thumb has its least height of 50.
  expect([marked(), list.length, thumb.height]).toEqual([[true, false, false], 30, 50])
  // All is chosen already, so this tap sends nothing. The list of requests below has null just
  // once.
  tap(all)
  counts[2] = 0
  tap(lesson)
  await told('该课程没有错题')
  // No questions is an answer too: unlike after a failure, the mark moves and the list is emptied.
  expect([marked(), list.length, track.visible]).toEqual([[false, false, true], 0, false])
  expect(asked).toEqual([
    [1, 1],
    [2, 1],
    [null, 1],
    [2, 1],
  ])
})

/** Pulls the questions past their end. Gives whether the page has offered to load more. */
async function pull({ _list_right: list, _lab_more: more }: WrongBookCourses, way: number) {
  list.scrollBar.value = list.scrollBar.max
  await draw([800, 600], [800, 600 - way], 5)
  // Read while the finger is still down, as the offer goes away when the list returns to its end.
  const said = more.visible
  finger('up', 800, 600 - way)
  // Gives the list time to move back, which allows the next fetch, and lets a reply arrive.
  await clock.advance(600)
  return said
}

test('pulling fetches the next page, again if it did not come, until the last is there', async () => {
  const counts = { 1: 51 }
  const { courses, asked } = await openCourses(counts)
  const { _list_right: list } = courses
  // The list goes less far than the finger: 80 do not reach the offer, and 200 bring it but do not
  // yet fetch, so the first request remains the only one.
  expect([await pull(courses, 80), await pull(courses, 200), asked.length]).toEqual([false, true, 1])
  counts[1] = -1
  // This fetch fails. The page number has not moved on, so the next pull asks for page 2 again.
  await pull(courses, 400)
  counts[1] = 51
  const { max } = list.scrollBar
  await pull(courses, 400)
  // The added question leaves the list at least as far down as its old end. It does not jump to
  // the top.
  expect([list.length, list.scrollBar.value >= max]).toEqual([51, true])
  // 51 is not a multiple of 50, so nothing more is offered or requested.
  expect(await pull(courses, 400)).toBe(false)
  expect(asked).toEqual([
    [1, 1],
    [1, 2],
    [1, 2],
  ])
  expect(list.getCell(50)).toMatchObject({ _label_xuhao: { text: '51' } })
  tap(list.getCell(50)!)
  // Question 51 came alone on page 2, so the detail page is told of one question at place 1.
  const courseData = [expect.objectContaining({ answerId: 50, courseName: '分类' })]
  const shown = { index: 1, numCard: 1, data: [{ id: [50] }], courseData }
  await comes(() => PAGE_CONFIG.WRONG_BOOK_DETAIL.params, shown)
})

// ---- one question

async function openDetail(params: Partial<DetailParams>, replies: Replies = {}) {
  const asked = serverSays(replies)
  const detail = await show(WrongBookDetail, PAGE_CONFIG.WRONG_BOOK_DETAIL, { index: 1, numCard: 1, ...params })
  await clock.advance(500)
  const { _bt_pre, _bt_next, _bt_video } = detail
  // In the order previous, next, video. A button counts when it is both visible and enabled.
  const usable = () => [_bt_pre, _bt_next, _bt_video].map(({ visible, disabled }) => visible && !disabled)
  return { detail, asked, usable }
}

test('leafing through three questions; one that does not come is not skipped', async () => {
  const { detail, asked, usable } = await openDetail(
    { data: [{ videoAnalysisUrl: 'a.mp4' }], courseData: questions(7, 3), numCard: 3 },
    { [PROTO.WRONG_BOOK_DETAIL]: null },
  )
  expect(usable()).toEqual([false, true, true])
  // Scrolled down first, to see that a failure leaves the place alone and that a new question
  // starts from the top.
  detail._list.scrollBar.value = 300
  tap(detail._bt_next)
  await told('错题详情请求失败，请重试')
  expect([usable(), detail._list.scrollBar.value]).toEqual([[false, true, true], 300])
  // Two details come back, and the first one is shown.
  serverSays({ [PROTO.WRONG_BOOK_DETAIL]: [{ specialistAnalysisText: '想一想' }, {}] })
  expect(() => tap(detail._bt_pre)).toThrow('deaf')
  tap(detail._bt_next)
  await clock.advance(50)
  // The second question has no video, so that button is gone, while both neighbours can be
  // reached.
  expect([usable(), detail._list.scrollBar.value]).toEqual([[true, true, false], 0])
  expect(detail._list.getCell(0)).toMatchObject({ _lab_desc: { text: '想一想' } })
  tap(detail._bt_next)
  await clock.advance(50)
  expect(usable()).toEqual([true, false, false])
  // The questions have the ids 7, 8 and 9. 8 appears twice, because the failed step is repeated
  // and not passed over.
  expect(asked.mock.calls.map(([, data]) => data)).toEqual([8, 8, 9].map((id) => ({ answerLogIds: [id] })))
})

test('a single question of a report, whose video has a title all the same', async () => {
  // Without other questions there is nothing to leaf through, and the video's title falls back to
  // the page's own words.
  const { detail, usable } = await openDetail({ data: [{ videoAnalysisUrl: 'a.mp4' }], courseData: null })
  expect(usable()).toEqual([false, false, true])
  // Replaced, so that the call is recorded and no video is loaded.
  const play = vi.spyOn(VideoManager, 'downLoadAndPlayVideo').mockResolvedValue({} as never)
  tap(detail._bt_video)
  expect(play.mock.calls[0]![0]).toMatchObject({ resource: [{ url: 'a.mp4' }], courseName: '错题详情' })
  // the card reaches far beyond the page
  expect(detail._list.scrollBar.max).toBe(1950 - detail._list.height)
  tap(detail._bt_back)
  await comes(() => isOpen(PAGE_CONFIG.WRONG_BOOK_DETAIL), false)
})

// Paragraphs become lines and the empty one leaves none. Text whose paragraph is not closed stays
// as it is, and a missing analysis gives the default wording.
test.each([
  ['<p>第一段</p><p>小&nbsp;朋友</p><p></p>', '第一段\n小朋友\n'],
  ['<p>没有&nbsp;结尾', '<p>没有&nbsp;结尾'],
  ['', 'Zorbit爱思考'],
])('analysis %j', (text, lines) => {
  expect(analysisText(text)).toBe(lines)
})
