/*
 * Drives the course list through taps, slides and drags at stage coordinates, against a faked
 * server and a clock that moves only when a test advances it. A test sets the replies, opens the
 * page, acts, lets time pass, and then compares the pages built, the units asked for and the place
 * of the row. The replies can be swapped in the middle of a test, or held back as promises that
 * the test resolves later, which is how answers are made to come late or in the wrong order. The
 * stored place is cleared before each test, so a test that reopens the page finds only what it has
 * left itself.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { E_TYPE_DATA, EVENT_NAME, GlobalDataCenter, isOpen, MySign, PAGE_CONFIG, PROTO } from '../../core'
import { built, EmptyPage, engine, serverSays, views } from '../../core/fixture'
import { comes, opened, pageOf, prepare, show, tapSoon, underCover } from '../../core/pageFixture'
import { clock, DOUBLE_TAP, storage } from '../../engine'
import { drag, draw, finger, tap, tapAt, tapOn } from '../../engine/display/testing'
import { mantle } from '../../framework'
import type { CardCourse } from '../cards/CardCourse'
import type { Lesson } from '../cards/lesson'
import { AlertView } from '../common/AlertView'
import { forgetLastPlace } from '../common/lastPlace'
import { CourseList } from './CourseList'

let page: CourseList
/**
 * One spy for the whole test: later calls of serverSays swap replies, and the calls are still
 * counted here.
 */
let asked: ReturnType<typeof serverSays>

/**
 * The ids carry the level: units(1, 4) gives 11 to 14, units(2, 1) gives 21.
 */
const units = (level: number, count: number) =>
  Array.from({ length: count }, (_, i) => ({ subjectId: level * 10 + i + 1, courseVersion: 'V1' }))
/**
 * The first released lessons are open, the rest locked: lessons('a', 12, 7) opens a-0 to a-6 and
 * locks a-7 to a-11.
 */
const lessons = (name: string, count: number, released = count): Lesson[] =>
  Array.from({ length: count }, (_, i) => ({
    lessonId: i,
    lessonType: 0,
    eduChapterName: `${name}-${i}`,
    unLock: i < released ? 1 : 2,
    chapterStatus: 1,
  }))
/**
 * S1 comes first but S2 is the default, so a test can tell the two rules apart. S3 has no units
 * and stands for a level without lessons.
 */
const levels = [
  { levelName: 'S1', subjectList: units(1, 4) },
  { levelName: 'S2', subjectList: units(2, 1), isDefault: true },
  { levelName: 'S3' },
]
/**
 * Names the lessons after the unit that was asked for, so a title such as 13-1 tells both the unit
 * and the place in its row.
 */
const ordinary = ({ subjectId }: { subjectId: number }) => lessons(String(subjectId), 8)
/** Answers the request for a unit's lessons. */
const subjectSays = (reply: unknown) => serverSays({ [PROTO.SUBJECT_LIST]: reply })
/**
 * Given as a reply, this error makes the page take its path for a failed request, unlike an empty
 * list, which is an answer without lessons.
 */
const refused = new mantle.CSDKError('')
/** The units whose lessons were asked for. */
const chosen = () =>
  asked.mock.calls.flatMap(([path, data]) =>
    path === PROTO.SUBJECT_LIST ? [(data as { subjectId: number }).subjectId] : [],
  )

beforeEach(async () => {
  await prepare()
  forgetLastPlace()
  vi.spyOn(MySign, 'isSignExpired').mockResolvedValue(true)
  // The real dialog is needed here, since tests read its text and press its buttons.
  views.AlertView = AlertView
  asked = serverSays({ [PROTO.COURSE_LIST]: levels, [PROTO.SUBJECT_LIST]: ordinary })
})

async function open(): Promise<void> {
  // Has to come before the page is shown, because setPageData reads the user's name at once.
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userName: '小星星' })
  page = await show(CourseList, PAGE_CONFIG.COURSE_LIST)
  // Long enough for the bars to slide in. They start above the stage, at minus their own height,
  // where a tap at y = 60 would miss them.
  await clock.advance(1600)
}

/** A lesson has been played, or paid for. */
const refresh = () => Brio.eventBus.event(EVENT_NAME.FRESH_COURSELIST)
/**
 * Unfolds the list of levels, waits out its tween of 100 ms and taps a row; index 2 lies at y =
 * 133 + 2 * 50 = 233. Choosing a level does not fold the list, so tests go on with a tap at (700,
 * 400), which lands on the mask.
 */
const level = async (index: number) => {
  tapAt(380, 60)
  await clock.advance(150)
  tapAt(380, 133 + index * 50)
  await clock.advance(50)
}
/** Answers a dialog with its first button. */
async function agree(): Promise<void> {
  // The button is passed as a function, since the dialog may not stand yet when this is called.
  await tapSoon(() => pageOf(AlertView)._bt_left)
  await comes(() => isOpen(PAGE_CONFIG.ALERT), false)
  await clock.advance(DOUBLE_TAP)
}
const cardAt = (slot: number) => page._list.getCell(slot)?.getChildAt(0) as CardCourse | undefined
/**
 * The first lesson in view, not the first of the unit: it changes as the row scrolls, and is
 * undefined while there are no cards.
 */
const title = () => cardAt(page._list.startIndex)?._title.text
/** The chosen number of the unit bar. */
const marked = () => page._img_subject_select.visible && page._img_subject_select.x / 67 + 0.5
/** The middle of a number of the unit bar. */
const unit = (number: number): [number, number] => [500 + (number - 0.5) * 67, 60]

test('the default level opens; another one is remembered, and its age told once', async () => {
  await open()
  expect([page._label_step.text, title(), chosen()]).toEqual(['S2', '21-0', [21]])
  // S1 has index 0 while the page stands at 1, so this counts as a change: the level is stored and
  // the age is told.
  await level(0)
  await opened('Tips')
  expect([page._label_step.text, title(), storage.get('CourseList-defaultIndex')]).toEqual(['S1', '11-0', '0'])
  tapAt(700, 400)
  await clock.advance(1000)
  expect([page._box_stepList.scaleY, chosen()]).toEqual([0, [21, 11]])
  await level(2)
  // S3 has no units, so the bar of numbers goes while the row keeps the lessons of unit 11. This
  // second change of level finds the age already told.
  expect([page._label_step.text, page._box_subject_all.visible, title()]).toEqual(['S3', false, '11-0'])
  expect(built.filter((name) => name === 'Tips')).toHaveLength(1)
})

test('while the lessons are on their way a wheel turns in their place, and all else can be used', async () => {
  let come = (_?: Lesson[]) => {}
  // Each request overwrites come, so it answers the latest one: first the levels, then the lessons
  // that the page asks for as soon as the levels are there.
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
  // The wheel still turns, now for the lessons; the level can be changed already.
  expect([page._label_step.text, turns()]).toEqual(['S2', true])
  tapAt(380, 60)
  await clock.advance(500)
  expect(page._box_stepList.scaleY).toBe(1)
  come(lessons('new', 3))
  await clock.advance(500)
  expect([title(), turns()]).toEqual(['new-0', false])
})

test('a tap on a lesson that still looks locked opens it once the new list is there', async () => {
  subjectSays(lessons('a', 1, 0))
  await open()
  let come = (_: Lesson[]) => {}
  subjectSays(() => new Promise<Lesson[]>((resolve) => (come = resolve)))
  // Sets the age of the list back to zero, so the tap that follows counts the lock as outdated and
  // waits for this request.
  refresh()
  tapAt(300, 350)
  await clock.advance(500)
  expect(built).toEqual(['CourseList'])
  come(lessons('a', 1))
  await clock.advance(500)
  // Two requests, one from opening and one from the refresh: the tap joined the one under way and
  // sent none of its own.
  expect([built, chosen().length]).toEqual([['CourseList', 'Course'], 2])
})

/**
 * Waits until the page has been built before closing it; closing at once would leave the tap
 * without its effect.
 */
const leave = async (page: string, key: 'COURSE_DETAIL' | 'ME' | 'SIGN') => {
  await opened(page)
  await mantle.closeUI(PAGE_CONFIG[key])
}
// Each row gives the lock of the second lesson in the old list, what the child does while the new
// list is awaited, the pages built after the course list, and the lesson on show at the end, or
// false for none.
test.each([
  ['another one is tapped that looks locked, too: that one alone opens', 2, () => tapAt(900, 350), ['Course'], 'a-1'],
  ['another one is opened and left', 1, () => {
    tapAt(900, 350)
    return leave('Course', 'COURSE_DETAIL')
  }, ['Course'], false],
  ['the child has been at another page', 1, () => {
    tap(page._bt_user)
    return leave('Me', 'ME')
  }, ['Me'], false],
  ['the child has signed in', 1, () => {
    tap(page._btn_sign)
    return leave('Sign', 'SIGN')
  }, ['Sign'], false],
  ['it is tapped again, opened by an earlier list and left', 1, (tell: () => void) => {
    // Now two lists are on their way and a tap waits for each. The older list opens the lesson and
    // forgets the tap, so the younger one finds nothing to open once the child has left.
    refresh()
    tapAt(300, 350)
    tell()
    return leave('Course', 'COURSE_DETAIL')
  }, ['Course'], false],
])('while a tap on a locked lesson waits for the new list, %s', async (_, unLock, meanwhile, pages, lesson) => {
  const [first, other] = lessons('a', 2, 0)
  subjectSays([first, { ...other, unLock }])
  vi.spyOn(MySign, 'isSignExpired').mockResolvedValue(false)
  await open()
  // A queue, oldest request first, so that tell answers them in the order in which they were sent.
  const coming: ((told: Lesson[]) => void)[] = []
  subjectSays(() => new Promise<Lesson[]>((resolve) => coming.push(resolve)))
  const tell = () => coming.shift()!(lessons('a', 2))
  refresh()
  tapAt(300, 350)
  await clock.advance(1000)
  await meanwhile(tell)
  await clock.advance(1000)
  tell()
  await clock.advance(1000)
  // Looks at the page that stands now as well as at its lesson, since a lesson that was opened and
  // left again must not come back.
  const stands = isOpen(PAGE_CONFIG.COURSE_DETAIL) && (pageOf(EmptyPage).told as Lesson[])[0]!.eduChapterName
  expect([built.slice(1), stands]).toEqual([pages, lesson])
}) // biome-ignore format: a table

test('a child who taps the shop while the new list is on its way comes to the shop, not to the lesson', async () => {
  subjectSays(lessons('a', 1, 0))
  await open()
  let [come, load] = [(_: Lesson[]) => {}, () => {}]
  subjectSays(() => new Promise<Lesson[]>((resolve) => (come = resolve)))
  refresh()
  tapAt(300, 350)
  // Holds the shop back at its pictures, so the new list arrives between the tap on the shop and
  // the opening of its page.
  vi.spyOn(engine, 'loadPictures').mockReturnValue(new Promise((resolve) => (load = resolve)))
  tap(page._bt_shop)
  await clock.advance(500)
  come(lessons('a', 1))
  await clock.advance(500)
  load()
  await opened('MallHome')
  expect(built).toEqual(['CourseList', 'MallHome'])
})

test('a child who has tapped a lesson sees no message about a unit that failed to load', async () => {
  await open()
  await level(0)
  tapAt(700, 400)
  await clock.advance(700)
  let fail = () => {}
  subjectSays(() => new Promise((resolve) => (fail = () => resolve(refused))))
  tapAt(...unit(2))
  await clock.advance(600)
  tapAt(300, 350)
  // After 48 ms the card is still in the first of its two tweens of 50 ms, so the failure arrives
  // after the tap but before the lesson's page opens.
  await clock.advance(48)
  fail()
  await clock.advance(1000)
  expect([built.at(-1), isOpen(PAGE_CONFIG.ALERT)]).toEqual(['Course', false])
})

test('a tap or a slide from the chosen number chooses a unit, once', async () => {
  await open()
  await level(0)
  tapAt(700, 400)
  await clock.advance(150)
  // Drops the requests for units 21 and 11, so that only choices on the bar are counted from here
  // on.
  asked.mockClear()
  tapAt(...unit(2))
  // The same number again, at (500 + 1.5 * 67, 60) = (600.5, 60), sends no second request.
  tapAt(...unit(2))
  expect(chosen()).toEqual([12])
  // The finger is still down, so the slide to 4 asks for nothing until it is lifted.
  await draw(unit(2), unit(4))
  expect(chosen()).toEqual([12])
  finger('up', ...unit(4))
  await clock.advance(20)
  expect([chosen(), title()]).toEqual([[12, 14], '14-0'])
  await draw(unit(4), unit(1))
  // Back on the number where the slide began, so lifting the finger changes nothing and asks for
  // nothing.
  await draw(unit(1), unit(4))
  finger('up', ...unit(4))
  expect(chosen()).toEqual([12, 14])
  await draw(unit(4), unit(3))
  // Leaves the bar downwards without lifting; that ends the slide and chooses number 3.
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
  // Unit 2 answers after unit 3 has been chosen and shown, so its lessons must not replace those
  // on the row.
  late(lessons('late', 3))
  await clock.advance(20)
  expect(title()).toBe('13-0')
})

test('after a failure the number goes back to the unit on show, and any other can be asked for again', async () => {
  await open()
  // An empty list counts as a failure to show the unit: the row keeps unit 21, which has no number
  // in S1, so no number is marked.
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
  // The mark has moved back from 2 to 1, the unit whose lessons are still on the row.
  expect([title(), marked(), PAGE_CONFIG.ALERT.params]).toMatchObject(['11-0', 1, { desc: '请求单元课程列表失败' }])
  await agree()
  subjectSays(ordinary)
  // Must send a request although number 2 was tapped just before: the failure has put the choice
  // back to 1.
  tapAt(...unit(2))
  await clock.advance(20)
  expect([title(), marked()]).toEqual(['12-0', 2])
})

/** Chooses a unit of the first level, and slides along its lessons. */
async function goTo(number: number): Promise<void> {
  await level(0)
  tapAt(700, 400)
  await clock.advance(150)
  tapAt(...unit(number))
  await clock.advance(500)
  await drag([1200, 350], [200, 350])
  // Lets the row come to rest, since the place is stored only 300 ms after the last movement.
  await clock.advance(1000)
}
const close = () => mantle.closeUI(PAGE_CONFIG.COURSE_LIST)
/** The phone ends the app without a word. */
async function end(): Promise<void> {
  // Copied before closing, because closing stores the place once more. Putting the copy back
  // leaves only what the page had stored while it ran.
  const kept = { ...localStorage }
  await close()
  Object.assign(localStorage, kept)
}
/** Level, first lesson in view, and how far the row stands. */
const place = () => [page._label_step.text, title(), Math.round(page._list.scrollBar.value)]

test.each([
  ['the list was closed', close],
  ['the phone has ended the app without a word', end],
  ['another unit was on its way', async () => {
    // A request that stays open: the chosen unit and the one on show differ, so closing stores
    // nothing and unit 3 remains the last place.
    subjectSays(() => new Promise(() => {}))
    tapAt(...unit(2))
    await close()
    subjectSays(ordinary)
  }],
  ['nothing had come since', async () => {
    await close()
    await clock.advance(1000)
    // The page is opened and closed without lessons. With no unit on show it must not overwrite
    // the place stored before.
    subjectSays(() => new Promise(() => {}))
    await open()
    await close()
    subjectSays(ordinary)
  }],
])('the course list comes back with the unit and the place that the child has left, also when %s', async (_, leave) => {
  await open()
  await goTo(3)
  const left = place()
  // The drag has brought the second lesson to the front, so a place that was lost would show as
  // 13-0.
  expect(left).toEqual(['S1', '13-1', expect.any(Number)])
  await leave()
  await clock.advance(1000)
  await open()
  expect([place(), marked()]).toEqual([left, 3])
  // a tap on the level that is shown changes nothing
  await level(0)
  expect([place(), marked()]).toEqual([left, 3])
}) // biome-ignore format: a table

test('the row comes back where the child has left it, but scrolls to a lesson that has opened meanwhile', async () => {
  subjectSays(lessons('a', 12, 7))
  await open()
  // The newest open lesson is a-6, and the row scrolls to the one before it, so a-5 is the first
  // in view.
  expect(title()).toBe('a-5')
  await drag([300, 350], [1250, 350])
  await clock.advance(1000)
  const left = place()
  expect(left).not.toContain('a-5')
  // With 7 open lessons the newest one is the same as before and the stored place holds. With 8 it
  // is a-7, so the row scrolls to a-6 instead.
  for (const [released, found] of [
    [7, left],
    [8, ['S2', 'a-6', expect.any(Number)]],
  ] as const) {
    await close()
    await clock.advance(1000)
    subjectSays(lessons('a', 12, released))
    await open()
    expect(place()).toEqual(found)
  }
})

test('the row comes back at the newest lesson also when the app was ended while it slid there', async () => {
  subjectSays(lessons('a', 12, 7))
  await open()
  await level(0)
  // Only 50 ms after the choice, the tween of 500 ms still runs and no rest has been stored. The
  // place that the page stores while it lays out the cards has to be enough.
  await end()
  await clock.advance(1000)
  await open()
  expect(title()).toBe('a-5')
})

const [first, ...others] = levels
// The place left behind is lesson 13-1 of S1. Each row changes the levels before the page opens
// again: in the first one S1 moves from index 0 to 1, so it must be found by its unit and not by
// the stored index.
test.each([
  ['a new level goes before all others', () => [{ levelName: 'S0', subjectList: units(4, 3) }, ...levels], 'S1', '13-1'],
  ['the unit has gone', () => [{ ...first, subjectList: units(1, 2) }, ...others], 'S1', '11-0'],
  ['the unit has no number any more', () => [{ ...first, subjectList: [...units(4, 9), ...units(1, 4)] }], 'S1', '41-0'],
  ['another child logs in', () => { forgetLastPlace(); return levels }, 'S2', '21-0'],
])('when %s', async (_, now, ...expected) => {
  await open()
  await goTo(3)
  await close()
  await clock.advance(1000)
  serverSays({ [PROTO.COURSE_LIST]: now() })
  await open()
  expect(place().slice(0, 2)).toEqual(expected)
}) // biome-ignore format: a table

test('the course list comes back with the level picked last, also when its lessons never came', async () => {
  await open()
  await goTo(3)
  subjectSays(() => new Promise(() => {}))
  // Choosing S2 stores the level and removes the stored unit at once, without waiting for lessons
  // that stay away here.
  await level(1)
  await close()
  await clock.advance(1000)
  subjectSays(ordinary)
  await open()
  expect(place()).toEqual(['S2', '21-0', 0])
})

test('after a level whose lessons failed to load, the level before it shows its row where it was', async () => {
  // Builds new lessons on each call, as the page marks the newest one by writing to the object.
  const say = () => subjectSays(lessons('a', 12, 7))
  await open()
  say()
  await goTo(3)
  const left = place()
  subjectSays(refused)
  // S2 fails, so the row still holds unit 13. Going back to S1 must find that unit and its scroll
  // again, although each change of level removes the stored unit.
  await level(1)
  await agree()
  tapAt(700, 400)
  await clock.advance(150)
  say()
  await level(0)
  await clock.advance(1000)
  expect([place(), marked()]).toEqual([left, 3])
})

test('another unit begins with its first lesson, or scrolls to the newest one', async () => {
  await open()
  await goTo(3)
  tapAt(...unit(4))
  await clock.advance(1000)
  // With its 8 lessons open there is none to scroll to, so the row starts at 0 and not at the
  // place left in unit 3.
  expect(place()).toEqual(['S1', '14-0', 0])
  subjectSays(lessons('a', 12, 7))
  tapAt(...unit(2))
  await clock.advance(200)
  expect(cardAt(6)!.getData().cardInfo.breath).toBe(true)
  expect(page._list.startIndex).toBe(5)
  // the row is still on its way
  subjectSays(ordinary)
  // The tween towards a-6 must stop here; if it ran on, it would move the new row away from 0.
  tapAt(...unit(3))
  await clock.advance(1000)
  expect(place()).toEqual(['S1', '13-0', 0])
})

test('lessons that come again leave the row as it is, also while it slides; it scrolls to a new lesson', async () => {
  subjectSays(lessons('a', 12, 7))
  await open()
  await draw([300, 350], [900, 350])
  finger('up', 900, 350)
  const { scrollBar } = page._list
  // The finger has been lifted in mid-movement, so the row is still sliding when the lessons come
  // again.
  const thrown = scrollBar.value
  refresh()
  await clock.advance(100)
  expect(scrollBar.value).toBeLessThan(thrown)
  await clock.advance(3000)
  const rested = scrollBar.value
  // The row has slid at least 300 further, so the refresh did not stop it.
  expect(rested).toBeLessThan(thrown - 300)
  refresh()
  await clock.advance(1000)
  expect(scrollBar.value).toBe(rested)
  // An eighth open lesson makes a-7 the newest, so this refresh scrolls the row to a-6, index 6.
  subjectSays(lessons('a', 12, 8))
  refresh()
  await clock.advance(1000)
  expect(page._list.startIndex).toBe(6)
})

test('a finger that lies on a lesson while the lessons come again opens that lesson', async () => {
  await open()
  finger('down', 900, 350)
  // The cards are filled anew between finger down and finger up. For the same unit with no new
  // lesson, the touch that has begun still has to count.
  refresh()
  await clock.advance(50)
  finger('up', 900, 350)
  await opened('Course')
  expect(pageOf(EmptyPage).told).toMatchObject([{ eduChapterName: '21-1' }])
})

test('a finger that keeps tapping on a lock opens no lesson that the row has brought there', async () => {
  subjectSays(lessons('a', 12, 5))
  await open()
  await drag([1200, 350], [300, 350])
  const left = page._list.scrollBar.value
  subjectSays(lessons('a', 12, 6))
  // Two minutes on, the lock counts as outdated and the first tap asks again. The time then stands
  // still, so the new list has age 0 and later taps on a lock ask for nothing.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 120_000)
  await tapOn([800, 350], 5)
  // Newly opened a-5 draws the row back under the finger. Taps that began in the old row must not
  // open what now lies there.
  expect(page._list.scrollBar.value).toBeLessThan(left)
  expect(built).toEqual(['CourseList', 'Tips'])
})

test('a finger that keeps tapping on an empty place opens no lesson that appears there', async () => {
  await open()
  await close()
  await clock.advance(1000)
  let come = (_: Lesson[]) => {}
  subjectSays(() => new Promise<Lesson[]>((resolve) => (come = resolve)))
  await open()
  // The row is empty so far. These taps belong to a run that goes on after the lessons have
  // appeared, and that run must not open the first one.
  await tapOn([300, 350], 3)
  come(lessons('a', 8))
  await tapOn([300, 350], 5)
  expect(built).toEqual(['CourseList', 'CourseList'])
})

test('a finger that keeps tapping on a locked evaluation until it is open starts it once', async () => {
  const evaluation = (released: number) => lessons('a', 1, released).map((it) => ({ ...it, lessonType: 2 }))
  subjectSays(evaluation(0))
  serverSays({ [PROTO.SI_WEI_FENG_BAO]: [{ listGameUrl: 'E1', chapterResourcesId: 1 }] })
  await open()
  let come = (_: Lesson[]) => {}
  subjectSays(() => new Promise<Lesson[]>((resolve) => (come = resolve)))
  refresh()
  // Several taps wait for the same list. The first to go on clears the remembered tap, so the
  // others stop and the package is asked for once.
  await tapOn([300, 350], 5)
  come(evaluation(1))
  await opened('ProgressView')
  expect(asked.mock.calls.filter(([path]) => path === PROTO.SI_WEI_FENG_BAO)).toHaveLength(1)
})

test('an older answer locks no lesson again', async () => {
  subjectSays(lessons('a', 1, 0))
  await open()
  const come: ((lessons: Lesson[]) => void)[] = []
  subjectSays(() => new Promise<Lesson[]>((resolve) => come.push(resolve)))
  refresh()
  refresh()
  // The younger request is answered first. When the older one follows with the lesson locked, it
  // has to be dropped, or the tap below would bring a tip.
  come[1]!(lessons('a', 1))
  await clock.advance(100)
  come[0]!(lessons('a', 1, 0))
  await clock.advance(100)
  tapAt(300, 350)
  await opened('Course')
})

test.each([
  ['an open lesson', {}, 'Course'],
  ['a locked one', { unLock: 2 }, 'Tips'],
  ['an evaluation without package', { lessonType: 2 }, 'Tips'],
])('a tap on %s', async (_, different, next) => {
  const lesson = { ...lessons('a', 1)[0]!, ...different }
  subjectSays([lesson])
  // No package for the evaluation, so that row ends with a tip instead of a course.
  serverSays({ [PROTO.SI_WEI_FENG_BAO]: null })
  await open()
  tapAt(300, 350)
  await comes(() => built.at(-1), next)
  if (next === 'Course') expect(pageOf(EmptyPage).told).toEqual([lesson])
  expect(page.mouseEnabled).toBe(true)
})

// Each row gives the minutes since the list came, the reply to a new request, the page that
// follows, and the number of requests for lessons. Half a minute is below the limit of 60 seconds,
// so the lock is believed and only the request from opening counts; at minus 60 minutes it is the
// absolute difference that exceeds the limit.
test.each([
  ['half a minute', 0.5, lessons('a', 1), 'Tips', 1],
  ['two minutes, released or paid for meanwhile', 2, lessons('a', 1), 'Course', 2],
  ['a night, still locked', 540, lessons('a', 1, 0), 'Tips', 2],
  ['a night, without an answer', 540, refused, 'AlertView', 2],
  ['the clock was set back by an hour, and it was released', -60, lessons('a', 1), 'Course', 2],
])('a tap on a lesson that was locked, after %s', async (_, minutes, reply, next, times) => {
  subjectSays(lessons('a', 1, 0))
  await open()
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + minutes * 60_000)
  subjectSays(reply)
  tapAt(300, 350)
  await comes(() => built.at(-1), next)
  expect(chosen()).toHaveLength(times)
  if (next !== 'AlertView') return
  await agree()
  // The failed request has not renewed the age of the list, so the next tap asks again and finds
  // the lesson open.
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
  // The page and its method are stored as strings, so renaming either in the course list changes
  // this record.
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
  // Closing the dialog sends no request; the second way to ask again is the button left on the
  // empty row.
  await tapSoon(() => pageOf(AlertView)._bt_close)
  await tapSoon(() => page.boxAgain)
  await comes(title, '21-0')
})

test('a played lesson refreshes the unit on show', async () => {
  await open()
  // The event's name is written out, so a change to the constant's value would show here.
  Brio.eventBus.event('freshCouseList')
  expect(chosen()).toEqual([21, 21])
})

test('below another page the course list shows no message about lessons that failed to load', async () => {
  await open()
  await mantle.openUI(PAGE_CONFIG.COURSE_DETAIL)
  subjectSays(refused)
  Brio.eventBus.event('freshCouseList')
  await clock.advance(100)
  // The request was sent, so its failure was met and kept quiet: the last page built is still the
  // one on top.
  expect([chosen().length, built.at(-1)]).toEqual([2, 'Course'])
})

test('a report that the phone has kept opens first; when it cannot be opened, the lessons come', async () => {
  await Brio.setLocalData('evaluationReport', { data: { score: 90 } }, 'app')
  const silenced = vi.spyOn(mantle, 'stopMusic')
  const left = vi.spyOn(mantle, 'switchUI')
  await open()
  await opened('SpecialEvaluationReport')
  // The order matters: the music has to stop before the page is switched.
  expect(silenced.mock.invocationCallOrder[0]).toBeLessThan(left.mock.invocationCallOrder[0]!)
  expect([chosen(), pageOf(EmptyPage).told]).toEqual([[], [{ data: { score: 90 } }]])
  await mantle.closeUI(PAGE_CONFIG.SPECIAL_EVALUATION_REPORT)
  // Now the switch fails while the report is still stored, so the page has to go on to its levels
  // and lessons.
  vi.spyOn(mantle, 'switchUI').mockRejectedValue(new Error('no file'))
  vi.spyOn(console, 'error').mockReturnValue()
  await open()
  await Brio.setLocalData('evaluationReport', null, 'app')
  await comes(title, '21-0')
})
