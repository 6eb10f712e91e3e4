/*
 * Opens one page after another under the transition cover and checks that the cover goes away,
 * first with data the pages can use, then with data or pictures that fail. The page tables are
 * loaded while the module runs, because the test rows are made from their keys. Every row starts
 * from a fresh pet and a class of four, then goes through `uncovered`, which brings in the real
 * page classes, moves the clock by hand and reports which of the named pages are open at the end.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { isOpen, openCovered, PAGE_CONFIG, type PageEntry, PROTO } from './core'
import { engine, serverSays, views } from './core/fixture'
import { pageOf, show } from './core/pageFixture'
import { loadPageConfig } from './core/pages/PageConfig'
import { pages } from './core/pages/pageClasses'
import { clock, loader } from './engine'
import { mantle } from './framework'
import {
  ClassmateMeetingUserDataManager as Meeting,
  type MeetingClassUser,
} from './view/classmateMeeting/ClassmateMeetingUserDataManager'
import { Cross } from './view/common/Cross'
import { PROTO_SPIRITBABY } from './view/spiritBaby/ConfigNet_SpiritBaby'
import { petAt, startPet } from './view/spiritBaby/fixture'
import { PageConfig } from './view/spiritBaby/PageConfig'

loader.basePath = '/'
// Awaited at the top level, since the keys below are read from PAGE_CONFIG once and `test.each`
// needs its rows before a test runs.
await loadPageConfig()

type Key = keyof typeof PAGE_CONFIG | (typeof PageConfig.CONFIG_KEYS)[number]
const keys = [...Object.keys(PAGE_CONFIG), ...PageConfig.CONFIG_KEYS] as Key[]

/** Pages that never open under the cover: the first one, and those that open over another page. */
const popups = new Set<Key>([
  ...(['BACKGROUND', 'LAUNCH', 'CROSS', 'LOADING', 'TIPS', 'TOAST', 'ALERT', 'PARENT_AUTH', 'USER_AREEMENTS'] as const),
  ...(['PROGRESS_VIEW', 'UNLOCK_ALERT', 'SHARE_VIEW', 'MUST_READ_BEFORE_BUY', 'OPENING_SHOW'] as const),
  ...(['REGISTER_SEX', 'REGISTER_NAME', 'REGISTER_DATE', 'REGISTER_DATE2', 'FAN_ZHUAN_JIANG_TAI'] as const),
  ...(['ME_HOME_NOTICE_VIEW', 'ME_HOME_MODIFY_FACE', 'ACTIVITY_RULES', 'ACTIVITY_REWARD', 'SUPER_REWARD'] as const),
  ...(['PRODUCT_DETAILS', 'PRODUCT_SPECS', 'SHOP_CONFIRM_ORDER', 'SHOP_ORDER_DETAILS'] as const),
  ...(['SPIRIT_BABY_TASK_PANEL', 'SPIRIT_BABY_REWORD', 'SPIRITTALK', 'SPIRITLUCKYSTAR', 'PICTUREBOOKPANEL'] as const),
  ...(['SPIRTEGETITEMS', 'PK_MAIN_HELP', 'PKMAINREWARD', 'PKGAMECLOSE', 'UPGRADE_WAY'] as const),
  ...PageConfig.CONFIG_KEYS.filter((key) => key.startsWith('GAMEMODE')),
  // shells may know this key, but it has no page
  'SHOPPING_HOME',
])

/**
 * Ids run from 0 to 3 and ranks from 1 to 4. `ifAi` takes the id, so it is 0 for the first runner
 * alone. Each call makes new objects, so a page that changes its runners can't spoil the next row.
 */
const runners = () =>
  [0, 1, 2, 3].map((id) => ({ id, userName: '', ifAi: id, clientGameTempRank: id + 1 }) as MeetingClassUser)
const race = { dataList: runners(), subjectIndex: 0, subjectTitle: '5以内加法' }
const book = { data: { id: 1, pictureBookResourceCode: 'book1', resourceDir: 'pictureBook/pictureBook_book1/' } }
/**
 * Serves all the games: the three select pages get it in a list, the games get it bare. Keys with
 * the prefix GAME_ take it too, but GAMEMODE keys lack the underscore and don't match.
 */
const level = { gameId: 3, gameConfigId: 301, gameLevel: 1, gameLevelCode: 'three_1_3', unlock: true }

/** Parameters that pages can't do without. */
const params: Partial<Record<Key, object>> = {
  COURSE_DETAIL: { lessonId: 1101, lessonType: 0 },
  SPECIAL_EVALUATION_REPORT: { evaluationId: 1101 },
  REVIEW_COURSE: { data: [] },
  WRONG_BOOK_HOME: { data: [] },
  WRONG_BOOK_DETAIL: { index: 1, numCard: 1, data: [{}] },
  PICTURE_BOOK_PAGE: book,
  PICTURE_BOOK_FINISH: book,
  PICTURE_BOOK_PLAY: book,
  SLEEPSTORYPAGE: { id: 1, arr: [{ m_id: 1 }] },
  ORDERDETAILS: { data1: '2021' },
  PAY_PANEL: { payData: { goodsThingData: {} } },
  CLASSMATE_MEETING_WELLCOME_PAGE: { indexData: { className: '第105期 兔兔班' } },
  PARKOUR_GAME_LOADING_PANEL: race,
  PARKOUR_GAME: race,
  PARKOUR_GAME_RESULT_PANEL: { ...race, roleDataList: runners() },
  DIFFICULT_SELECT: [level],
  SUDOKU_GAME_SELECT: [level],
  CALCULATE_GAME_SELECT: [level],
  SODUKU_CONTROL: level,
  CALCULATE: level,
  ...Object.fromEntries(keys.filter((key) => key.startsWith('GAME_')).map((key) => [key, level])),
}

beforeEach(async () => {
  // Runs before a row's own `arrange`, which may therefore empty the class again.
  await startPet()
  Meeting.init(runners())
})
// else a page that opens late would make the next row's look like a double tap
afterEach(() => mantle.destroy())

/** Whether the cover's panels lie on the stage. */
const isCovered = () => pageOf(Cross)._img1.x > 0

/** Opens a page under the cover, and waits until the cover has gone. Pages not named here are empty, and would keep it. */
async function uncovered(key: Key, given = params[key], ...next: Key[]): Promise<unknown> {
  const table = { ...PAGE_CONFIG, ...PageConfig } as Record<Key, PageEntry<object>>
  // Pages in `next` need their classes as well: a page that fails may lead to one of them, and an
  // empty page would keep the cover.
  for (const { page } of [key, ...next].map((it) => table[it])) views[page] = pages.get(page)!
  await show(Cross, PAGE_CONFIG.CROSS)
  // Kept, not awaited, so that the clock can be moved and the cover looked at while the page is
  // still opening.
  const opening = openCovered(table[key], given)
  await clock.advance(150)
  // Without this check a cover that never closed would pass the wait below.
  expect(isCovered()).toBe(true)
  // A failed expectation makes `waitFor` try again, and each try moves the clock on by 400: the
  // cover is looked at after 550, then 950, then 1350.
  await vi.waitFor(async () => {
    await clock.advance(400)
    expect(isCovered()).toBe(false)
  })
  // An opening that was refused fails the row here, and the open pages are read only after it has
  // ended.
  await opening
  return [key, ...next].filter((it) => isOpen(table[it]))
}

// The path of the order ends in the same 2021 that ORDERDETAILS gets as `data1`.
test.each(keys.filter((key) => !popups.has(key)))('%s takes the transition cover away', async (key) => {
  // only a grown pet stays in its world
  serverSays({ [`${PROTO.GET_ORDER_DETAILS}/2021`]: { orderType: 1 }, [PROTO_SPIRITBABY.TAST_PANEL]: petAt(6) })
  expect(await uncovered(key)).toEqual([key])
})

/**
 * Gives back a function, so the refusal is set up inside the test and not while the table of rows
 * is built.
 */
const refuse = (path: string) => () => serverSays({ [path]: new Error('expected here') })
const noPictures = () => {
  engine.loadImage = () => Promise.reject(new Error('expected here'))
}

// A row without `given` falls back to the page's usual parameters. `stands` names the pages open
// at the end: the page itself, the one it gave way to, or none if it closed.
test.each<[string, Key, arrange: () => unknown, stands: Key[], given?: object]>([
  ['stories', 'SLEEPSTORYHOME', refuse(PROTO.STORYCARDLIST), ['EXPANDHOME']],
  ['the story', 'SLEEPSTORYPAGE', refuse(PROTO.STORYDETAIL), ['SLEEPSTORYHOME']],
  ['its book', 'PICTURE_BOOK_PAGE', () => {}, [], { data: {} }],
  ['its questions', 'PICTURE_BOOK_PLAY', () => {}, [], { data: {} }],
  ['a class', 'PARKOUR_GAME', () => Meeting.init([]), ['CLASSMATE_MEETING_HOME_PANEL']],
  ['a report', 'SPECIAL_EVALUATION_REPORT', refuse(PROTO.GET_EVALUATION_REPORT), ['COURSE_LIST']],
  ['a pet', 'TBONE', refuse(PROTO_SPIRITBABY.ENTERSPRITE), ['TBONE']],
  ['a puzzle', 'SODUKU_CONTROL', () => {}, [], { gameLevelCode: 'nine_2_9' }],
  ['pictures', 'GAME_1', noPictures, ['GAME_1']],
  ['pictures', 'CALCULATE', noPictures, ['CALCULATE']],
])('without %s, %s still takes the transition cover away', async (_, key, arrange, stands, given) => {
  arrange()
  // `uncovered` puts the key first by itself, so it is left out of the others; else TBONE would be
  // reported twice.
  expect(await uncovered(key, given, ...stands.filter((it) => it !== key))).toEqual(stands)
})
