/*
 * Checks the reviews in two stages: first how lessons and wrong questions become sections, then
 * how the popups open, start a course and close. The helpers build lessons from a few codes, so
 * that a test names just what it depends on. The popup tests use the real `ReviewCourse` and
 * `WrongBookReview` and watch `AutoOpen` to see whether the next page is asked for.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { AutoOpenPage, E_TYPE_DATA, GlobalDataCenter, isOpen, PAGE_CONFIG, PROTO } from '../../core'
import { phoneSays, serverSays, views } from '../../core/fixture'
import { comes, opened, pageOf, prepare, show, tapSoon } from '../../core/pageFixture'
import { clock, type Node } from '../../engine'
import { tap } from '../../engine/display/testing'
import { passGate } from '../common/fixture'
import { ParentAuth } from '../common/ParentAuth'
import { ProgressView } from '../common/ProgressView'
import { ReviewCourse } from './courseReview/ReviewCourse'
import { lessonSections, questionSections } from './sections'
import { WrongBookReview } from './wrongBook/WrongBookReview'

beforeEach(prepare)

const resource = (code: string) => ({
  listGameCompleteUrl: `${code}.zip`,
  listGameUrl: code,
  lessonId: 0,
  chapterResourcesId: 0,
  normalSectionCode: code,
})
/**
 * `more` is spread last and can replace or add fields, such as an image address.
 */
const lesson = (lessonId: string, codes: string[], more?: object) => ({
  lessonId,
  eduChapterName: `课程${lessonId}`,
  lessonDesc: `${lessonId}的说明`,
  chapterResourcesList: codes.map(resource),
  ...more,
})

// Both lessons have a section 'one', but it is marked in B alone, because the code is compared
// within its own lesson. Unmarked sections are handed over too, with a `reviewType` of null.
test('the player gets all sections of each lesson, and the chosen one is marked for review', async () => {
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_ASSETS, { stars: 7 })
  const sections = lessonSections([
    { ...lesson('A', ['one', 'two', 'three']), masterSelectSectionCode: 'two' },
    { ...lesson('B', ['one', 'two']), masterSelectSectionCode: 'one' },
  ])
  expect(sections.map(({ resource, info }) => [info.lessonId, resource.normalSectionCode, info.reviewType])).toEqual([
    ['A', 'one', null],
    ['A', 'two', 1],
    ['A', 'three', null],
    ['B', 'one', 1],
    ['B', 'two', null],
  ])
  expect(sections[0]!.info).toEqual({
    status: 2,
    courseType: 31,
    studyType: 2,
    reviewType: null,
    lessonId: 'A',
    star: 7,
    currentStar: 0,
    courseName: '课程A',
    courseDesc: 'A的说明',
    masterSelectSectionCode: 'two',
  })
})

test.each([
  ['without codes all are opened', '', undefined],
  ['else the first of each lesson', 'one', 'one'],
])('wrong questions of a lesson are played together; %s', (_, code, master) => {
  // An empty code gives two sections without codes, and 'one' gives 'one' and 'two'. With codes
  // throughout, the first code of the lesson has to be named, as nothing would open otherwise.
  const question = (id: string, questionIndex: number) => ({ ...lesson(id, [code, code && 'two']), questionIndex })
  // Lesson A comes twice, with B between. It is listed once, at its first place, and carries both
  // question numbers, 3 and 7.
  const sections = questionSections([question('A', 3), question('B', 5), question('A', 7)])
  const infos = sections.map(({ info }) => [info.lessonId, info.questionIndex, info.masterSelectSectionCode])
  expect(infos).toEqual([
    ['A', [3, 7], master],
    ['A', [3, 7], master],
    ['B', [5], master],
    ['B', [5], master],
  ])
})

const open = async (data: object[]) => {
  const page = await show(ReviewCourse, PAGE_CONFIG.REVIEW_COURSE, { data })
  // Longer than the 300 ms in which the box grows, so that its buttons have their full size when
  // tapped.
  await clock.advance(400)
  return page
}

test('one lesson stands in the middle', async () => {
  const { _img1, _img2 } = await open([lesson('A', [], { lessonImageUrl: 'common/image/img_star.png' })])
  expect([_img1.skin, _img1.centerX, _img2.visible]).toEqual(['common/image/img_star.png', 0, false])
  expect(_img1.getChildByName<Node & { text: string }>('lab')!.text).toBe('课程A')
})

// While the progress page is shown the popup is still open beneath it. The phone gets one object
// per section, in which the fields of the resource and of the info are joined. `AutoOpen` must not
// run, or another page would come up over the course.
test('the popup stays until the lessons are opened, and goes then', async () => {
  const next = vi.spyOn(AutoOpenPage, 'AutoOpen')
  views.ProgressView = ProgressView
  const phone = phoneSays()
  const { _bt_start } = await open([{ ...lesson('A', ['one']), masterSelectSectionCode: 'one' }])
  tap(_bt_start)
  await opened('ProgressView')
  expect(isOpen(PAGE_CONFIG.REVIEW_COURSE)).toBe(true)
  await comes(() => isOpen(PAGE_CONFIG.REVIEW_COURSE), false)
  const course = expect.objectContaining({ courseName: '课程A', reviewType: 1, normalSectionCode: 'one' })
  expect(phone).toHaveBeenCalledWith('course', { type: 'open', param: [course] })
  expect(next).not.toHaveBeenCalled()
})

test('closing makes room for the next page; a forced review is closed by parents alone', async () => {
  // Replaced by an empty function, so that calls are counted without a page being opened.
  const next = vi.spyOn(AutoOpenPage, 'AutoOpen').mockReturnValue()
  const asked = serverSays({ [PROTO.RECORD_EVENT_LOG]: () => null })
  tap((await open([lesson('A', [])]))._bt_close)
  await comes(() => next.mock.calls.length, 1)
  expect(isOpen(PAGE_CONFIG.REVIEW_COURSE)).toBe(false)

  views.ParentAuth = ParentAuth
  const page = await show(WrongBookReview, PAGE_CONFIG.WRONG_BOOK_REVIEW, { data: [lesson('A', [])], force: true })
  await clock.advance(400)
  tap(page._bt_close)
  await tapSoon(() => pageOf(ParentAuth)._bt_delete)
  // Dismissing the parents' gate is no success: the popup stays and nothing is logged.
  expect([isOpen(PAGE_CONFIG.WRONG_BOOK_REVIEW), asked.mock.calls]).toEqual([true, []])
  await passGate()
  // The first closing has already counted 1, so 2 means that the forced review has made room as
  // well.
  await comes(() => next.mock.calls.length, 2)
  expect(asked.mock.calls).toEqual([[PROTO.RECORD_EVENT_LOG, { eventType: 1 }]])
  expect(isOpen(PAGE_CONFIG.WRONG_BOOK_REVIEW)).toBe(false)
})
