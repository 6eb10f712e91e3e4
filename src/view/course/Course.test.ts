/*
 * Opens a lesson page against a fake server and checks what its rows show, what a tap on each kind
 * of section asks for and opens, and when the sections load anew. `open` clears the recorded
 * requests once the page has come up, so a test that uses it sees only what its own actions cause.
 * Tests that need a pending or late reply call `show` themselves. Taps go to stage coordinates,
 * which `tapRow` works out from the row's number.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import {
  COURSE_CODE,
  DEFAULT_SKIN,
  EVENT_NAME,
  isOpen,
  PAGE_CONFIG,
  PROTO,
  VideoManager,
  type VideoRequest,
  ViewUtil,
} from '../../core'
import { built, serverSays } from '../../core/fixture'
import { prepare, show, underCover } from '../../core/pageFixture'
import { clock, type Image, type Node } from '../../engine'
import { tapAt } from '../../engine/display/testing'
import type { CardCourseSection } from '../cards/CardCourseSection'
import { Course } from './Course'

const lesson = {
  lessonId: 7,
  subjectId: 11,
  courseVersion: 'V1',
  lessonType: 0,
  eduNumber: 's2-u1',
  eduCnId: 70,
  lessonName: '分类',
  eduChapterName: '',
  chapterDescription: '<p>一</p><p>二&nbsp;三</p>',
}
/**
 * `more` is spread last and overrides the defaults, even with undefined, which the test of
 * `isAllow` relies on.
 */
const section = (enumCode: string, more: object = {}) => ({
  sectionName: '思维风暴',
  enumCode,
  sectionCode: 'K7',
  enumIndex: 1,
  courseVersion: 'V1',
  lessonId: 7,
  studyStar: 0,
  isAllow: true,
  ...more,
})

let page: Course
let asked: ReturnType<typeof serverSays>

beforeEach(async () => {
  await prepare()
  asked = serverSays()
})

async function open(...sections: object[]): Promise<void> {
  // Each request gets its own copy, so nothing written into one reply can show up in the next.
  serverSays({ [PROTO.SECTION]: () => structuredClone(sections) })
  page = await show(Course, PAGE_CONFIG.COURSE_DETAIL, lesson)
  // Longer than the slide of 300 ms, so the rows have come to rest where `tapRow` expects them.
  await clock.advance(400)
  asked.mockClear()
}
/** Taps the button of a row. */
const tapRow = (row: number) => tapAt(1146, 182 + row * 103)

test('a lesson shows its sections, and which one comes next', async () => {
  // The first section without a 2 comes next. Here that is the third, although the fourth is not
  // finished either.
  const stars = [2, 2, 0, 1]
  await open(
    ...stars.map((studyStar, i) => section('NORMAL_1', { enumIndex: i + 1, studyStar })),
    section('NORMAL_5', { enumIndex: 5, isAllow: false }),
  )
  expect([page._label_lessonName.text, page._label_desc.text]).toEqual(['Zorbit爱思考', '一\n二三\n'])
  const rows = page._list.cells as unknown as CardCourseSection[]
  expect(rows.map((row) => row._label_desc.text)).toEqual(Array(5).fill('思维风暴'))
  expect(rows.map((row) => row._bt_start_breath.visible)).toEqual([false, false, true, false, false])
  expect(rows.map((row) => row.alpha)).toEqual([1, 1, 1, 1, 0.6])
  // A `studyStar` of 2 fills three stars, while 0 and 1 fill none.
  const golden = ({ children }: Node) => children.filter((star) => (star as Image).skin === DEFAULT_SKIN.STAR).length
  // the report has none
  expect(rows.map(({ _box_star: stars }) => stars.visible && golden(stars))).toEqual([3, 3, 0, 0, false])
  expect(page._list.array).toMatchObject([...stars, 0].map((studyStar) => ({ studyStar })))
  // Row 4 is tapped at y 182 + 4 × 103 = 594. Its section is locked, so no request may follow.
  tapRow(4)
  await clock.advance(50)
  expect(asked).not.toHaveBeenCalled()
})

test('only `isAllow: false` locks a section', async () => {
  // The second row, with null, is the one tapped below, to show that it not only looks open but
  // also opens.
  const locks = [undefined, null, true, false]
  await open(...locks.map((isAllow) => section('NORMAL_2', { isAllow })))
  expect(page._list.cells.slice(0, 4).map(({ alpha }) => alpha)).toEqual([1, 1, 1, 0.6])
  built.length = 0
  tapRow(1)
  await clock.advance(100)
  expect(built).toEqual(['Brave_Chanllenge'])
})

const chapters = [{ listGameUrl: 'K7', chapterResourcesId: 1 }]
const storm = { resourceCode: 'K7', courseVersion: 'V1' }

// The columns are the section's code, the path it asks for, the data it sends and the page it
// builds. Codes without a path must ask for nothing at all, and REVIEW_3 opens nothing either.
test.each([
  ['NORMAL_1', PROTO.SI_WEI_FENG_BAO, { ...storm, resourceType: 'NORMAL_1' }, 'ProgressView'],
  ['REVIEW_2', PROTO.SI_WEI_FENG_BAO, { ...storm, resourceType: 'REVIEW_2' }, 'ProgressView'],
  ['NORMAL_2', undefined, undefined, 'Brave_Chanllenge'],
  ['NORMAL_3', PROTO.FAN_ZHUAN_JIANG_TAI, { lessonId: 7, courseVersion: 'V1', resourceCode: 'K7' }, 'Flip_Platform'],
  ['NORMAL_4', undefined, undefined, 'ProgressView'],
  ['NORMAL_5', PROTO.XUE_XI_BAO_GAO, { lessonId: 7 }, 'Study_Report'],
  ['REVIEW_3', undefined, undefined, undefined],
])('%s asks for %s', async (code, path, data, opened) => {
  await open(section(code))
  if (path) serverSays({ [path]: chapters })
  built.length = 0
  tapRow(0)
  await clock.advance(100)
  expect(asked.mock.calls).toEqual(path ? [[path, data]] : [])
  expect(built).toEqual(opened ? [opened] : [])
})

test('the player is told why it plays a lesson package', async () => {
  await open(section('REVIEW_1', { studyStar: 2 }))
  serverSays({ [PROTO.SI_WEI_FENG_BAO]: chapters })
  tapRow(0)
  await clock.advance(100)
  const { mParam } = PAGE_CONFIG.PROGRESS_VIEW.params as { mParam: object[] }
  expect(mParam).toMatchObject([{ lessonId: 7, status: 2, courseType: 31, studyType: 11, currentStar: 3 }])
})

test.each([true, false])('after the video the pages load anew only if the server has counted it: %s', async (known) => {
  let video: VideoRequest | undefined
  // The spy keeps the request instead of playing anything, so the test can end the video itself
  // through `endCallback`.
  vi.spyOn(VideoManager, 'downLoadAndPlayVideo').mockImplementation(async (request) => {
    video = request
    return {} as never
  })
  await open(section(COURSE_CODE.ZONG_JIE_LV_DONG))
  const openView = vi.spyOn(ViewUtil, 'openNativeView').mockResolvedValue()
  const fresh = vi.fn()
  Brio.eventBus.on(EVENT_NAME.FRESH_COURSELIST, fresh, fresh)
  serverSays({ [PROTO.ADD_STUDY_LOG]: known ? null : new Error('offline') })
  tapRow(0)
  // Works without a step of the clock only because the tap reaches the player at once.
  video!.endCallback!({} as never)
  await clock.advance(50)
  const study = [PROTO.ADD_STUDY_LOG, { studyType: 4, status: 2, chapterId: 7, lessonId: 7 }]
  // The sections are asked for again only when the study log went through. The page with praise is
  // expected in both cases.
  expect(asked.mock.calls.map(([path]) => path)).toEqual(known ? [study[0], PROTO.SECTION] : [study[0]])
  expect(asked.mock.calls[0]).toEqual(study)
  expect(fresh).toHaveBeenCalledTimes(known ? 1 : 0)
  // the phone's own page with praise
  expect(openView).toHaveBeenCalledWith({ page: 'zongjielvdong_complete_view' })
  // Without this the listener would stay on the bus after the test.
  Brio.eventBus.off(EVENT_NAME.FRESH_COURSELIST, fresh, fresh)
})

test('the way back slides the page down first, which takes no taps meanwhile', async () => {
  await open(section('NORMAL_2'))
  built.length = 0
  tapAt(100, 60)
  await clock.advance(50)
  tapRow(0)
  // Now 200 ms have passed since the tap on the way back. The slide takes 300 ms, so the page is
  // still open, and the tap on the row has built nothing.
  await clock.advance(150)
  expect(built).toEqual([])
  expect(isOpen(PAGE_CONFIG.COURSE_DETAIL)).toBe(true)
  await clock.advance(200)
  expect(isOpen(PAGE_CONFIG.COURSE_DETAIL)).toBe(false)
})

test('before its sections are there the lesson shows its name and cover, and can be left', async () => {
  // A promise that never settles holds the page in its state before the sections.
  serverSays({ [PROTO.SECTION]: () => new Promise(() => {}) })
  const named = { ...lesson, eduChapterName: '分一分', imageUrl: DEFAULT_SKIN.STAR }
  page = await show(Course, PAGE_CONFIG.COURSE_DETAIL, named)
  expect([page._label_lessonName.text, page._img_course.skin]).toEqual(['分一分', DEFAULT_SKIN.STAR])
  expect([asked.mock.calls.length, underCover()]).toEqual([1, []])
})

test('an answer from before a step was opened does not lock it again', async () => {
  // Collects the reply functions in the order of the requests, so the test decides which answer
  // comes first.
  const replies: ((sections: object[]) => void)[] = []
  serverSays({ [PROTO.SECTION]: () => new Promise((reply) => replies.push(reply)) })
  page = await show(Course, PAGE_CONFIG.COURSE_DETAIL, lesson)
  // Causes a second request while the first is still open.
  Brio.eventBus.event(EVENT_NAME.FRESH_COURSE)
  // `pop` takes the newest request first. It gets the open section, and the older request gets the
  // locked one afterwards, which must not reach the list.
  for (const isAllow of [true, false]) replies.pop()!([section('NORMAL_1', { isAllow })])
  await clock.advance(50)
  expect(page._list.getCell(0)!.alpha).toBe(1)
})
