/*
 * Opens the real picture book shelf against canned server replies, moves a finger over it and
 * advances the clock by hand. Results are mostly read from where the cards stand: loop turns their
 * positions into a short string, such as 甲乙丙2 for three books in view and two at the back. open
 * fills page and asked, which the helpers and the later steps share, so it has to run before
 * either is used.
 */
import { beforeEach, expect, test } from 'vitest'
import { Brio } from '../../../bridge'
import { EVENT_NAME, PAGE_CONFIG, PROTO } from '../../../core'
import { built, loadPictures, serverSays } from '../../../core/fixture'
import { comes, prepare, show, told, underCover } from '../../../core/pageFixture'
import { clock, texturesByPath } from '../../../engine'
import { drag, draw, finger, tap, tapAt } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { PictureBookHome } from './PictureBookHome'
import type { PictureBookHomeCard } from './PictureBookHomeCard'

const SVG = 'http://www.w3.org/2000/svg'
const names = ['甲', '乙', '丙', '丁', '戊']
/**
 * The id is the index plus one, so a lastViewId of 2, which is an index, means 丙 with id 3.
 */
const books = (count: number) => names.slice(0, count).map((name, i) => ({ id: i + 1, name }))
/**
 * The hidden category 8 gets no button, so cell 1 of the list is category 9.
 */
const categoryListData = [
  { id: 7, subCategoryName: '数字', ifShow: true },
  { id: 8, subCategoryName: '没有', ifShow: false },
  { id: 9, subCategoryName: '图形', ifShow: true },
]
let page: PictureBookHome
let asked: ReturnType<typeof serverSays>

beforeEach(prepare)

/**
 * The reply is set before the page shows, because the page asks for its books while it opens. The
 * 700 ms outlast the three opening moves of 150 ms each.
 */
async function open(count: number, recordData: object = { lastSubCategoryId: 7 }): Promise<void> {
  asked = serverSays({ [PROTO.PICUREBOOK_LIST]: books(count) })
  page = await show(PictureBookHome, PAGE_CONFIG.PICTURE_BOOK_HOME, { data: { recordData, categoryListData } })
  await clock.advance(700)
}

const cards = () => page._box_cards.children as PictureBookHomeCard[]

/** The books at the left, in front and at the right, and how many wait behind. */
const loop = () => {
  // A card counts when it stands exactly on the place and has grown from the 0.2 it has at the
  // back: to 0.6 at the sides, to 1 in front.
  const at = (x: number, y: number) =>
    cards().find((card) => card.x === x && card.y === y && card.scaleX > 0.5)?._lab_title.text ?? '-'
  const waiting = cards().filter((card) => card.x === 458 && card.y === 0).length
  return `${at(0, 173.5)}${at(458, 347)}${at(916, 173.5)}${waiting}`
}

const record = async () => {
  await mantle.closeUI(PAGE_CONFIG.PICTURE_BOOK_HOME)
  return asked.mock.lastCall
}

// The columns are the number of books, the loop after opening and the loop after a swipe to the
// left. Up to three books listen to no swipe, so both strings agree; with four, 甲 goes to the back
// and 丁 comes in.
test.each([
  [1, '-甲-0', '-甲-0'],
  [2, '-甲乙0', '-甲乙0'],
  [3, '甲乙丙0', '甲乙丙0'],
  [4, '甲乙丙1', '乙丙丁1'],
  [5, '甲乙丙2', '乙丙丁2'],
])('%i books take their places; more than three turn', async (count, opened, turned) => {
  await open(count)
  expect(loop()).toBe(opened)
  await drag([700, 420], [600, 420])
  await clock.advance(500)
  expect(loop()).toBe(turned)
})

test('a tap on the face of the sun opens no book behind it; a drag from there turns the loop', async () => {
  await open(5)
  asked.mockClear()
  tapAt(667, 200)
  expect(asked).not.toHaveBeenCalled()
  await drag([667, 200], [567, 200])
  await clock.advance(500)
  expect(loop()).toBe('乙丙丁2')
})

test('the loop opens where it was left, and the server hears where it is left now', async () => {
  await open(5, { lastSubCategoryId: 7, lastViewId: 2 })
  expect(loop()).toBe('丙丁戊2')
  // A swipe to the right brings the last card, 乙, in at the left, and (2 - 1 + 5) % 5 gives the
  // recorded 1.
  await drag([600, 420], [700, 420])
  await clock.advance(500)
  expect(loop()).toBe('乙丙丁2')
  expect(await record()).toEqual([PROTO.PICTURE_BOOK_RECORD, { lastSubCategoryId: 7, lastViewId: 1 }])
})

test('a finger that wanders still taps, one that drags does not', async () => {
  await open(4)
  // 50 points are too many for a tap, which allows 20, and too few for a turn, which needs more
  // than 50. The 15 points below still tap.
  await drag([660, 420], [710, 420])
  await clock.advance(500)
  expect([loop(), built]).toEqual(['甲乙丙1', ['PictureBookHome']])
  serverSays({ [PROTO.PICUREBOOK_DETAIL]: { id: 2, name: '乙' } })
  await drag([660, 420], [675, 420])
  const params = { data: { id: 2, name: '乙' }, recordData: { lastSubCategoryId: 7 } }
  await comes(() => PAGE_CONFIG.PICTURE_BOOK_DESC.params, params)
  expect(cards().map(({ _img_select }) => _img_select.visible)).toEqual([false, true, false, false])
})

test('another category starts with its first book; an empty one leaves the cards', async () => {
  await open(5, { lastSubCategoryId: 7, lastViewId: 2 })
  expect(page._list.array.map((it) => (it as { id: number }).id)).toEqual([7, 9])
  serverSays({ [PROTO.PICUREBOOK_LIST]: [] })
  tap(page._list.getCell(1)!)
  await told('没有绘本信息')
  expect([loop(), page._list.mouseEnabled]).toEqual(['丙丁戊2', true])
  expect(await record()).toEqual([PROTO.PICTURE_BOOK_RECORD, { lastSubCategoryId: 9, lastViewId: 0 }])
})

test('what has changed of a book is shown, also when the loop is just turning', async () => {
  await open(5)
  // The finger stays down after draw, so the turn of 350 ms begins when it is lifted and is under
  // way 100 ms later.
  await draw([700, 420], [600, 420])
  serverSays({ [PROTO.PICUREBOOK_LIST]: books(5).map((book) => ({ ...book, unlockType: 2 })) })
  finger('up', 600, 420)
  await clock.advance(100)
  expect(page.mouseEnabled).toBe(false)
  Brio.eventBus.event(EVENT_NAME.FRSH_PICTURE_BOOK_HOME)
  await clock.advance(1000)
  // The new cards break off the turn: its step changes no index, the books stand in the order of
  // the list, and the page takes touches again.
  expect([loop(), page.mouseEnabled, cards().map(({ myIndex }) => myIndex)]).toEqual(['甲乙丙2', true, [0, 1, 2, 3, 4]])
  expect(cards()[0]!._lab_cardStatus.text).toBe('金币解锁')
})

test('a shelf below another page is filled anew without a loading cover', async () => {
  await open(3)
  await mantle.openUI(PAGE_CONFIG.PICTURE_BOOK_DESC)
  Brio.eventBus.event(EVENT_NAME.FRSH_PICTURE_BOOK_HOME)
  expect([asked.mock.calls.length, underCover()]).toEqual([2, [PROTO.PICUREBOOK_LIST]])
})

test('a late answer about the category that was left fills no shelf', async () => {
  await open(3)
  let come = (_books: object[]) => {}
  const late = new Promise((resolve) => (come = resolve))
  serverSays({
    // Category 7 answers when come is called and category 9 never does, so a changed shelf could
    // only stem from the late answer.
    [PROTO.PICUREBOOK_LIST]: (of: { subCategoryId: number }) => (of.subCategoryId === 7 ? late : new Promise(() => {})),
  })
  Brio.eventBus.event(EVENT_NAME.FRSH_PICTURE_BOOK_HOME)
  tap(page._list.getCell(1)!)
  come(books(5))
  await clock.advance(1000)
  expect(loop()).toBe('甲乙丙0')
})

test('only the covers near the front are there, however often and whichever way the loop turns', async () => {
  loadPictures()
  const covers = Array.from({ length: 30 }, (_, i) => `data:image/svg+xml,<svg xmlns="${SVG}" height="9" id="${i}"/>`)
  const many = covers.map((coverUrl, i) => ({ id: i + 1, name: `${i}`, coverUrl }))
  const there = () => {
    const urls = texturesByPath().map(({ url }) => url)
    return covers.flatMap((cover, i) => (urls.includes(cover) ? [i] : []))
  }
  await open(5)
  serverSays({ [PROTO.PICUREBOOK_LIST]: many })
  tap(page._list.getCell(1)!)
  // Index 1 is in front; five places each way reach 2 to 6 on one side and 0, 29, 28, 27 and 26 on
  // the other.
  await comes(there, [0, 1, 2, 3, 4, 5, 6, 26, 27, 28, 29])
  await clock.advance(600)
  const swipe = async (way: number) => {
    await drag([660, 420], [660 + way, 420])
    await clock.advance(400)
  }
  // Eight turns to the left and three back leave index 6 in front, so 1 to 11 have covers.
  for (const way of [-60, -60, -60, -60, -60, -60, -60, -60, 60, 60, 60]) await swipe(way)
  await comes(there, [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11])
  // 28 cards stay behind in the pool and must give up their covers too.
  serverSays({ [PROTO.PICUREBOOK_LIST]: many.slice(0, 2) })
  tap(page._list.getCell(0)!)
  await comes(there, [0, 1])
  await mantle.closeUI(PAGE_CONFIG.PICTURE_BOOK_HOME)
  expect(there()).toEqual([])
})

test('a finger that is dragging when new cards come does not turn them', async () => {
  await open(5)
  await draw([700, 420], [600, 420])
  expect(cards()[0]!.mouseEnabled).toBe(false)
  Brio.eventBus.event(EVENT_NAME.FRSH_PICTURE_BOOK_HOME)
  await clock.advance(100)
  // Laying out the cards took the release listener away, so lifting the finger turns nothing.
  finger('up', 600, 420)
  await clock.advance(1000)
  expect([loop(), cards().map(({ myIndex }) => myIndex)]).toEqual(['甲乙丙2', [0, 1, 2, 3, 4]])
})

test.each([
  [new Error(), '请求绘本成就数失败，请重试'],
  [null, '请求绘本成就数异常'],
])('no achievement book when the server says %o', async (reply, text) => {
  await open(3)
  serverSays({ [PROTO.PICTURE_BOOK_ACHIEMENTS_NUM]: reply })
  tap(page._bt_chengjiu)
  await told(text)
})

test('the achievement book knows how much there is to win', async () => {
  const achiemenNumData = { ownCount: 1, totalCount: 2 }
  await open(3)
  serverSays({ [PROTO.PICTURE_BOOK_ACHIEMENTS_NUM]: achiemenNumData })
  tap(page._bt_chengjiu)
  await comes(() => PAGE_CONFIG.PICTURE_BOOK_ACHIEVEMENT.params, { data: { achiemenNumData, categoryListData } })
})
