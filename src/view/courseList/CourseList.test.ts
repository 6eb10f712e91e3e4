import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { E_TYPE_DATA, EVENT_NAME, GlobalDataCenter, isOpen, MySign, PAGE_CONFIG, PROTO } from '../../core'
import { built, EmptyPage, engine, serverSays, views } from '../../core/fixture'
import { comes, opened, pageOf, prepare, show, tapSoon, underCover } from '../../core/pageFixture'
import { clock, storage } from '../../engine'
import { draw, finger, tap, tapAt } from '../../engine/display/testing'
import { mantle } from '../../framework'
import type { CardCourse } from '../cards/CardCourse'
import type { Lesson } from '../cards/lesson'
import { AlertView } from '../common/AlertView'
import { CourseList } from './CourseList'

let page: CourseList
let asked: ReturnType<typeof serverSays>

const units = (level: number, count: number) =>
  Array.from({ length: count }, (_, i) => ({ subjectId: level * 10 + i + 1, courseVersion: 'V1' }))
const lessons = (name: string, count: number, released = count): Lesson[] =>
  Array.from({ length: count }, (_, i) => ({
    lessonId: i,
    lessonType: 0,
    eduChapterName: `${name}-${i}`,
    unLock: i < released ? 1 : 2,
    chapterStatus: 1,
  }))
const levels = [
  { levelName: 'S1', subjectList: units(1, 4) },
  { levelName: 'S2', subjectList: units(2, 1), isDefault: true },
  { levelName: 'S3' },
]
const ordinary = ({ subjectId }: { subjectId: number }) => lessons(String(subjectId), 8)
/** What the server says of a unit's lessons. */
const subjectSays = (reply: unknown) => serverSays({ [PROTO.SUBJECT_LIST]: reply })
const refused = new mantle.CSDKError('')
/** The units whose lessons were asked for. */
const chosen = () =>
  asked.mock.calls.flatMap(([path, data]) =>
    path === PROTO.SUBJECT_LIST ? [(data as { subjectId: number }).subjectId] : [],
  )

beforeEach(async () => {
  await prepare()
  for (const key of ['CourseList-defaultIndex', 'CourseList-scrollBar-value']) storage.remove(key)
  vi.spyOn(MySign, 'isSignExpired').mockResolvedValue(true)
  views.AlertView = AlertView
  asked = serverSays({ [PROTO.COURSE_LIST]: levels, [PROTO.SUBJECT_LIST]: ordinary })
})

async function open(): Promise<void> {
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userName: '小星星' })
  page = await show(CourseList, PAGE_CONFIG.COURSE_LIST)
  await clock.advance(1600)
}

const level = async (index: number) => {
  tapAt(380, 60)
  await clock.advance(150)
  tapAt(380, 133 + index * 50)
  await clock.advance(50)
}
/** Answers a dialog with its first button. */
async function agree(): Promise<void> {
  await tapSoon(() => pageOf(AlertView)._bt_left)
  await comes(() => isOpen(PAGE_CONFIG.ALERT), false)
}
const cardAt = (slot: number) => page._list.getCell(slot)?.getChildAt(0) as CardCourse | undefined
const title = () => cardAt(page._list.startIndex)?._title.text
/** The middle of a number of the unit bar. */
const unit = (number: number): [number, number] => [500 + (number - 0.5) * 67, 60]

test('the default level opens; another one is remembered, and its age told once', async () => {
  await open()
  expect([page._label_step.text, title(), chosen()]).toEqual(['S2', '21-0', [21]])
  await level(0)
  await opened('Tips')
  expect([page._label_step.text, title(), storage.get('CourseList-defaultIndex')]).toEqual(['S1', '11-0', '0'])
  tapAt(700, 400)
  await clock.advance(1000)
  expect([page._box_stepList.scaleY, chosen()]).toEqual([0, [21, 11]])
  await level(2)
  expect([page._label_step.text, page._box_subject_all.visible, title()]).toEqual(['S3', false, '11-0'])
  expect(built.filter((name) => name === 'Tips')).toHaveLength(1)
})

test('while the lessons are on their way a wheel turns in their place, and all else can be used', async () => {
  let come = (_?: Lesson[]) => {}
  const late = () => new Promise<never>((resolve) => (come = resolve as never))
  serverSays({ [PROTO.COURSE_LIST]: () => late().then(() => levels), [PROTO.SUBJECT_LIST]: late })
  await open()
  const turns = () => page.boxAgain.numChildren === 1
  expect([underCover(), turns()]).toEqual([[], true])
  // there is nothing to choose from yet
  tapAt(380, 60)
  await clock.advance(500)
  expect(page._box_stepList.scaleY).toBe(0)
  come()
  await clock.advance(500)
  expect([page._label_step.text, turns()]).toEqual(['S2', true])
  tapAt(380, 60)
  await clock.advance(500)
  expect(page._box_stepList.scaleY).toBe(1)
  come(lessons('new', 3))
  await clock.advance(500)
  expect([title(), turns()]).toEqual(['new-0', false])
})

test('a lesson that still looks locked opens when the new list tells so', async () => {
  subjectSays(lessons('a', 1, 0))
  await open()
  let come = (_: Lesson[]) => {}
  subjectSays(() => new Promise<Lesson[]>((resolve) => (come = resolve)))
  Brio.eventBus.event(EVENT_NAME.FRESH_COURSELIST)
  tapAt(300, 350)
  await clock.advance(500)
  expect(built).toEqual(['CourseList'])
  come(lessons('a', 1))
  await clock.advance(500)
  expect([built, chosen().length]).toEqual([['CourseList', 'Course'], 2])
})

test('whoever is on the way to the shop by then goes there', async () => {
  subjectSays(lessons('a', 1, 0))
  await open()
  let [come, load] = [(_: Lesson[]) => {}, () => {}]
  subjectSays(() => new Promise<Lesson[]>((resolve) => (come = resolve)))
  Brio.eventBus.event(EVENT_NAME.FRESH_COURSELIST)
  tapAt(300, 350)
  vi.spyOn(engine, 'loadPictures').mockReturnValue(new Promise((resolve) => (load = resolve)))
  tap(page._bt_shop)
  await clock.advance(500)
  come(lessons('a', 1))
  await clock.advance(500)
  load()
  await opened('MallHome')
  expect(built).toEqual(['CourseList', 'MallHome'])
})

test('a tap or a slide from the chosen number chooses a unit, once', async () => {
  await open()
  await level(0)
  tapAt(700, 400)
  await clock.advance(150)
  asked.mockClear()
  tapAt(...unit(2))
  tapAt(...unit(2))
  expect(chosen()).toEqual([12])
  await draw(unit(2), unit(4))
  expect(chosen()).toEqual([12])
  finger('up', ...unit(4))
  await clock.advance(20)
  expect([chosen(), title()]).toEqual([[12, 14], '14-0'])
  await draw(unit(4), unit(1))
  await draw(unit(1), unit(4))
  finger('up', ...unit(4))
  expect(chosen()).toEqual([12, 14])
  await draw(unit(4), unit(3))
  finger('move', 600, 300)
  await clock.advance(20)
  expect(chosen()).toEqual([12, 14, 13])
})

test('lessons that come late for a unit that was left are dropped', async () => {
  await open()
  await level(0)
  tapAt(700, 400)
  await clock.advance(150)
  let late = (_: Lesson[]) => {}
  subjectSays(() => new Promise((resolve) => (late = resolve)))
  tapAt(...unit(2))
  subjectSays(ordinary)
  tapAt(...unit(3))
  await clock.advance(20)
  late(lessons('late', 3))
  await clock.advance(20)
  expect(title()).toBe('13-0')
})

test('after a failure the number goes back to the unit on show, and any other can be asked for again', async () => {
  await open()
  const marked = () => page._img_subject_select.visible && page._img_subject_select.x / 67 + 0.5
  subjectSays([])
  await level(0)
  await agree()
  tapAt(700, 400)
  await clock.advance(150)
  expect([page._label_step.text, title(), marked()]).toEqual(['S1', '21-0', false])
  subjectSays(ordinary)
  tapAt(...unit(1))
  await clock.advance(20)
  expect([title(), marked()]).toEqual(['11-0', 1])
  subjectSays(refused)
  tapAt(...unit(2))
  await clock.advance(20)
  expect([title(), marked(), PAGE_CONFIG.ALERT.params]).toMatchObject(['11-0', 1, { desc: '请求单元课程列表失败' }])
  await agree()
  subjectSays(ordinary)
  tapAt(...unit(2))
  await clock.advance(20)
  expect([title(), marked()]).toEqual(['12-0', 2])
})

test('the row goes to the newest lesson; else to where it was left', async () => {
  subjectSays(lessons('a', 12, 7))
  await open()
  expect(cardAt(6)!.getData().cardInfo.breath).toBe(true)
  expect(page._list.startIndex).toBe(5)
  const { value } = page._list.scrollBar
  subjectSays(lessons('b', 12))
  await mantle.closeUI(PAGE_CONFIG.COURSE_LIST)
  await clock.advance(1000)
  await open()
  expect(page._list.scrollBar.value).toBeCloseTo(value)
})

test.each([
  ['an open lesson', {}, 'Course'],
  ['a locked one', { unLock: 2 }, 'Tips'],
  ['an evaluation without package', { lessonType: 2 }, 'Tips'],
])('a tap on %s', async (_, different, next) => {
  const lesson = { ...lessons('a', 1)[0]!, ...different }
  subjectSays([lesson])
  serverSays({ [PROTO.SI_WEI_FENG_BAO]: null })
  await open()
  tapAt(300, 350)
  await comes(() => built.at(-1), next)
  if (next === 'Course') expect(pageOf(EmptyPage).told).toEqual([lesson])
  expect(page.mouseEnabled).toBe(true)
})

test.each([
  ['half an hour', 0.5, lessons('a', 1), 'Tips', 1],
  ['a night, released meanwhile', 9, lessons('a', 1), 'Course', 2],
  ['a night, still locked', 9, lessons('a', 1, 0), 'Tips', 2],
  ['a night, without an answer', 9, refused, 'AlertView', 2],
])('a tap on a lesson that was locked, after %s', async (_, hours, reply, next, times) => {
  subjectSays(lessons('a', 1, 0))
  await open()
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + hours * 3_600_000)
  subjectSays(reply)
  tapAt(300, 350)
  await comes(() => built.at(-1), next)
  expect(chosen()).toHaveLength(times)
  if (next !== 'AlertView') return
  await agree()
  subjectSays(lessons('a', 1))
  tapAt(300, 350)
  await opened('Course')
})

test('an evaluation is played and calls the course list back', async () => {
  subjectSays([{ ...lessons('a', 1)[0]!, lessonType: 2, eduNumber: 'E1', courseVersion: 'V1' }])
  serverSays({
    [PROTO.SI_WEI_FENG_BAO]: [{ listGameUrl: 'E1', listGameCompleteUrl: 'u', chapterResourcesId: 1 }],
  })
  await open()
  tapAt(300, 350)
  await opened('ProgressView')
  expect(asked).toHaveBeenCalledWith(PROTO.SI_WEI_FENG_BAO, { resourceCode: 'E1', courseVersion: 'V1' })
  const { value } = await Brio.getLocalData('callerConfig_courseResult')
  expect(value).toEqual({
    callPage: { model: 'courseList', page: 'CourseList', type: 2 },
    callbackName: 'onEvaBackFun',
    recoverData: {},
    userId: null,
  })
})

test('without levels a button asks again, or a tap on the empty row when the offer was closed', async () => {
  const times = () => asked.mock.calls.filter(([path]) => path === PROTO.COURSE_LIST).length
  serverSays({ [PROTO.COURSE_LIST]: [] })
  await open()
  const { _label_desc, _bt_left } = pageOf(AlertView)
  expect([_label_desc.text, _bt_left.label, times()]).toEqual(['请求课程列表异常，无课程年级列表', '刷新', 1])
  await tapSoon(() => pageOf(AlertView)._bt_left)
  await comes(times, 2)
  serverSays({ [PROTO.COURSE_LIST]: levels })
  await tapSoon(() => pageOf(AlertView)._bt_close)
  await tapSoon(() => page.boxAgain)
  await comes(title, '21-0')
})

test('a played lesson refreshes the unit on show', async () => {
  await open()
  Brio.eventBus.event('freshCouseList')
  expect(chosen()).toEqual([21, 21])
})

test('lessons that are lost below another page are not spoken of', async () => {
  await open()
  await mantle.openUI(PAGE_CONFIG.COURSE_DETAIL)
  subjectSays(refused)
  Brio.eventBus.event('freshCouseList')
  await clock.advance(100)
  expect([chosen().length, built.at(-1)]).toEqual([2, 'Course'])
})

test('a report that waits goes first; when it cannot be opened, the lessons come', async () => {
  await Brio.setLocalData('evaluationReport', { data: { score: 90 } }, 'app')
  await open()
  await opened('SpecialEvaluationReport')
  expect([chosen(), pageOf(EmptyPage).told]).toEqual([[], [{ data: { score: 90 } }]])
  await mantle.closeUI(PAGE_CONFIG.SPECIAL_EVALUATION_REPORT)
  vi.spyOn(mantle, 'switchUI').mockRejectedValue(new Error('no file'))
  vi.spyOn(console, 'error').mockReturnValue()
  await open()
  await Brio.setLocalData('evaluationReport', null, 'app')
  await comes(title, '21-0')
})
