/*
 * Plays the matching game with simulated taps and drags, moving the clock by hand to check growing
 * lines and tap delays. Before each test a fresh game gets items 0 to 2 on the left and 3 to 5 on
 * the right, with item i expecting item 5 - i. `pick` taps items by index, `shown` names the
 * visible lines, and `events` gives the reported event types in order.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { box, build, clock, type Image, stage } from '../../engine'
import { drag, startStage, tap, tapAt } from '../../engine/display/testing'
import {
  EVENT_TYPEALLRIGHT,
  EVENT_TYPELINE,
  EVENT_TYPERIGHT,
  EVENT_TYPEWRONG,
  type matching_game,
} from './matching_game'
import type { matching_item } from './matching_item'
import './matching_game'
import './matching_item'

const left = [100, 300, 500].map((y) => [200, y] as const)
/**
 * The right column stands 20 lower, so even lines between neighbours are slightly tilted.
 */
const right = left.map(([, y]) => [900, y + 20] as const)
const item = (camp: number, connectableCamps: string, [x, y]: readonly [number, number]) =>
  box({ runtime: 'matching_item', camp, connectableCamps, x, y, width: 80, height: 80 })
/**
 * Items are 80 by 80 and placed by their upper left corner.
 */
const middle = ([x, y]: readonly [number, number]) => [x + 40, y + 40] as const

let game: matching_game
let items: matching_item[]
const told = vi.fn()

beforeAll(startStage)
beforeEach(() => {
  stage.destroyChildren()
  told.mockReset()
  game = build(
    box({ runtime: 'matching_game' }, [
      ...left.map((place) => item(1, '2', place)),
      ...right.map((place) => item(2, '1', place)),
    ]),
  ) as matching_game
  stage.addChild(game)
  // Once on the stage, the game has its `boxLines` layer as a further child, which must not count
  // as an item.
  items = game.children.slice(0, 6) as matching_item[]
  items.forEach((it, i) => {
    it.rightItemNames = `item${5 - i}`
  })
  for (const type of [EVENT_TYPELINE, EVENT_TYPERIGHT, EVENT_TYPEALLRIGHT, EVENT_TYPEWRONG] as const)
    game.on(type, null, () => told(type))
})

const pick = (...numbers: number[]) => {
  for (const number of numbers) tap(items[number]!)
}
const lines = () => game.getChildByName('boxLines')!.children as Image[]
const shown = () =>
  lines()
    .filter((line) => line.visible)
    .map((line) => line.name)
const events = () => told.mock.calls.flat()

test('tapped one after the other, two items are joined; the line grows', async () => {
  // Three items by three give nine pairs, with one line each although both ends could ask for it.
  expect([lines().length, shown()]).toEqual([9, []])
  pick(0, 5)
  expect([shown(), events()]).toEqual([['item0_item5'], [EVENT_TYPELINE, EVENT_TYPERIGHT]])
  const line = lines().find((it) => it.visible)!
  expect(line.skin).toBe(game.lineSkin)
  // At 2 points per millisecond the line should be about 374 long by now.
  await clock.advance(187)
  expect(line.width).toBeGreaterThan(350)
  expect(line.width).toBeLessThan(400)
  await clock.advance(300)
  // The line runs from (280, 140) to (900, 560), which is 620 across and 420 down: 749 long, at 35
  // whole degrees.
  expect([Math.round(line.width), line.rotation]).toEqual([749, 35])
})

test('a line may be drawn, removed and drawn elsewhere; a full item takes no more', async () => {
  await drag(middle(left[0]!), middle(right[0]!))
  expect(shown()).toEqual(['item0_item3'])
  // Item 0 already has its line, so its tap is ignored and item 4 becomes the waiting one.
  pick(0, 4)
  // above and below the line, before and beyond its ends
  for (const [x, y] of [
    [600, 100],
    [600, 240],
    [150, 200],
    [1100, 180],
  ] as const)
    tapAt(x, y)
  // At x 600 the line takes taps from about y 144 to 204, and it spans x 280 to 900, so the four
  // taps miss it.
  expect([shown(), game.lastItemName]).toEqual([['item0_item3'], 'item4'])
  // A new line ignores taps for a while, so removing it needs this pause.
  await clock.advance(500)
  tapAt(600, 150)
  // Removing a line also ends the waiting of item 4; 'abcdefg' is the name given when nobody
  // waits.
  expect([shown(), items[0]!.partners, game.lastItemName]).toEqual([[], [], 'abcdefg'])
  // Tapped in reverse, the pair still finds the same line, named after its left item first.
  pick(5, 0)
  expect(shown()).toEqual(['item0_item5'])
})

test('a free item takes taps around itself, and a second tap there keeps the line', async () => {
  game.reach = 100
  const [from, to] = [middle(left[0]!), middle(right[0]!)]
  // 90 from the middle is outside the picture, whose half width is 40, but within the reach of
  // 100.
  tapAt(from[0] + 90, from[1])
  // The first tap joins the items. The second finds item 3 full and falls on the line, which at
  // 400 ms still takes it for part of a double tap.
  for (const _ of [1, 2]) {
    tapAt(to[0] - 90, to[1])
    await clock.advance(400)
  }
  expect(shown()).toEqual(['item0_item3'])
  // A full second after the previous tap, the same spot removes the line.
  await clock.advance(600)
  tapAt(to[0] - 90, to[1])
  expect(shown()).toEqual([])
})

test('items of one group are not joined: the second one waits instead', () => {
  pick(0, 1)
  expect([events(), game.lastItemName]).toEqual([[EVENT_TYPEWRONG], 'item1'])
  expect(items.map(({ glow }) => !!glow)).toEqual([false, true, false, false, false, false])
})

// A line starts at the left or upper item whatever the order of building, so pairs come in both
// orders, with rising, falling and upright lines.
test.each([
  { direction: 0, from: [200, 300], to: [900, 100] },
  { direction: 0, from: [200, 300], to: [900, 500] },
  { direction: 0, from: [900, 300], to: [200, 100] },
  { direction: 1, from: [500, 100], to: [200, 500] },
  { direction: 1, from: [500, 100], to: [500, 500] },
  { direction: 1, from: [500, 500], to: [800, 100] },
] as const)('a line leads from $from to $to', async ({ direction, from, to }) => {
  stage.destroyChildren()
  game = build(box({ runtime: 'matching_game', direction }, [item(1, '2', from), item(2, '1', to)])) as matching_game
  stage.addChild(game)
  for (const end of [0, 1]) tap(game.getChildAt(end))
  await clock.advance(500)
  const [line] = lines()
  // A line ends in the middle of an item's side, 40 from the item's middle. The limit of 55 leaves
  // room for the drift of an angle cut to whole degrees.
  const ends = [0, line!.width].map((x) => line!.toStage(x, line!.height / 2))
  // whole degrees are near enough
  for (const [x, y] of [from, to].map(middle))
    expect(Math.min(...ends.map((end) => Math.hypot(end.x - x, end.y - y)))).toBeLessThan(55)
  // between the items, not across them
  expect(line!.width).toBeLessThan(Math.hypot(to[0] - from[0], to[1] - from[1]))
})

test('the game is solved when every item has its partners, or one of several that will do', () => {
  // Items 1 and 2 are joined crosswise: they got 3 and 4 but expect 4 and 3.
  pick(0, 5, 1, 3, 2, 4)
  expect(game.allRight).toBe(false)
  // With '|' either partner will do, and `allRight` is worked out anew on each read, so no line
  // has to be redrawn.
  for (const i of [1, 2]) items[i]!.rightItemNames = 'item3|item4'
  for (const i of [3, 4]) items[i]!.rightItemNames = 'item1|item2'
  expect(game.allRight).toBe(true)
  // Item 0 is joined to item 5, which is not among these two, and one wrong item is enough to fail
  // the game.
  items[0]!.rightItemNames = 'item3|item4'
  expect(game.allRight).toBe(false)
  game.reset()
  expect([shown(), game.allRight]).toEqual([[], false])
})
