/*
 * Tests the card row on a list that stands on a test stage: how many slots are filled, what
 * scrolling does, and which cards are reused, kept or destroyed. A test builds its row with
 * `container`, mostly fills it with `lessons`, and reads the outcome through `slots` and `cardIn`.
 * These two look at the shared `row`, so `container` has to run first.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { start } from '../../core/fixture'
import { box, build, clock, type List, list, type Node, pool, stage } from '../../engine'
import { draw, finger, startStage } from '../../engine/display/testing'
import type { ParamRespOpenUI } from '../../framework'
import { CardCourse } from './CardCourse'
import { CCardContainer } from './CCardContainer'
import { E_CARD_TYPE, E_CARD_WHERE } from './cardTypes'

const { COURSE, EMPTY, THINKING } = E_CARD_TYPE

beforeAll(startStage)
// Cards left in a pool by one test would otherwise be handed out in the next and spoil its counts.
beforeEach(async () => {
  await start()
  stage.destroyChildren()
  for (const type of ['card_thinking', 'card_course', 'card_empty']) pool.clear(type)
})

let row: List
const container = (width = 1334, cell = 650, release = true) => {
  const made = list({ width, height: 700, repeatY: 1, hScrollBarSkin: '' }, box({ width: cell, height: 700 }))
  row = stage.addChild(build(made) as List)
  return new CCardContainer(row, {} as ParamRespOpenUI, release, E_CARD_WHERE.HOME)
}

/** Which slots show a card. */
const slots = () => row.array.flatMap((_, i) => (row.getCell(i)?.children.length ? [i] : []))
/**
 * Only for a slot in view, as others may have no cell.
 */
const cardIn = (slot: number) => row.getCell(slot)!.getChildAt(0)

/**
 * The number of a lesson is both its `uniqueID` and the end of its title, so a title tells which
 * record a card shows.
 */
const lessons = async (cards: CCardContainer, count: number, chapter = '课') => {
  for (let i = 0; i < count; i++) cards.addCard(COURSE, { uniqueID: String(i), eduChapterName: chapter + i })
  await cards.flushCards({})
}

// 1334 / 650 is 2.05, and the odd 0.05 may stay bare, so 2 + 1 slots do. 1334 / 400 is 3.34, which
// needs 3 + 2. 1320 / 600 is 2.2, exactly on the limit, and still gets 3.
test.each([
  [1334, 650, 3],
  [1334, 400, 5],
  [1320, 600, 3],
])('a list %i wide shows cards of %i in %i slots', async (width, cell, shown) => {
  await lessons(container(width, cell), 10)
  expect(slots()).toHaveLength(shown)
})

// Ten cards of 650 in 1334 scroll by 5166 at most, which is still within slot 7, so 9999 ends
// where 4600 does.
test.each([
  [1300, [2, 3, 4]],
  [4600, [7, 8, 9]],
  [9999, [7, 8, 9]],
])('scrolled to %i', async (value, shown) => {
  await lessons(container(), 10)
  row.scrollBar.value = value
  expect(slots()).toEqual(shown)
})

test('a finger pulls on and on, and no more cards are made than are seen at once', async () => {
  await lessons(container(), 40)
  // A set counts a card once however often it comes back from the pool.
  const cards = new Set<Node>()
  for (let i = 0; i < 5; i++) {
    await draw([1200, 300], [100, 300])
    for (const slot of slots()) cards.add(cardIn(slot))
    finger('up', 100, 300)
    await clock.advance(200)
  }
  expect(row.startIndex).toBeGreaterThan(6)
  expect(cards.size).toBeLessThanOrEqual(4)
  // A reused card must show the lesson of its present slot.
  expect((cardIn(row.startIndex) as CardCourse)._title.text).toBe(`课${row.startIndex}`)
})

test('cards stand by type, and fewer than there is room for stay where they are', async () => {
  // 2000 / 400 gives a window of six slots, more than the four cards fill.
  const cards = container(2000, 400)
  for (const type of [COURSE, THINKING, EMPTY, THINKING]) cards.addCard(type, {})
  await cards.flushCards({})
  row.scrollBar.value = 400
  expect(cards.getCardDatas().map(({ type }) => type)).toEqual([THINKING, THINKING, COURSE, EMPTY])
  expect(slots()).toEqual([0, 1, 2, 3])
})

test('a second filling keeps the cards that are the same', async () => {
  const cards = container()
  await lessons(cards, 3)
  const [first, second, third] = slots().map(cardIn)
  // Set after the first filling, so it counts the second one alone.
  const filled = vi.spyOn(CardCourse.prototype, 'setData')
  cards.addCard(COURSE, { uniqueID: '1', eduChapterName: '课1' })
  cards.addCard(COURSE, { uniqueID: '0', eduChapterName: '新课' })
  await cards.flushCards({})
  // Cards are matched by `uniqueID`: both move to their new slots, only the one with a changed
  // title is filled again, and the third goes to the pool.
  expect(slots().map(cardIn)).toEqual([second, first])
  expect(filled.mock.contexts).toEqual([first])
  expect(pool.waiting('card_course')).toEqual([third])
  filled.mockRestore()
})

test('without release a hidden card keeps its data; after `dispose` no card is left', async () => {
  const cards = container(1334, 650, false)
  await lessons(cards, 10)
  const filled = vi.spyOn(CardCourse.prototype, 'setData')
  const first = cardIn(0)
  row.scrollBar.value = 3000
  row.scrollBar.value = 0
  expect(cardIn(0)).toBe(first)
  // Scrolling to 3000 fills slots 4 to 6; the way back fills none.
  expect(filled).toHaveBeenCalledTimes(3)
  cards.dispose()
  expect([row.length, slots(), first.destroyed, pool.waiting('card_course')]).toEqual([0, [], true, []])
  filled.mockRestore()
})

test('a page finds a card by its tag and moves the row', async () => {
  const cards = container()
  await lessons(cards, 10)
  cards.setItemScrollToCard(false, 'card_course_4')
  expect(row.startIndex).toBe(4)
  // From 4, two steps up and one down lead to 5.
  cards.rollLeft()
  cards.rollLeft()
  cards.rollRight()
  expect(slots()).toEqual([5, 6, 7])
  // Jumps to 1 + 2 = 3, then glides to 1 with the mouse off until it arrives.
  cards.setItemScrollToView(true, 1, 2)
  expect([row.startIndex, row.mouseEnabled]).toEqual([3, false])
  await clock.advance(600)
  expect([row.startIndex, row.mouseEnabled]).toEqual([1, true])
})
