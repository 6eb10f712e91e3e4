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
const right = left.map(([, y]) => [900, y + 20] as const)
const item = (camp: number, connectableCamps: string, [x, y]: readonly [number, number]) =>
  box({ runtime: 'matching_item', camp, connectableCamps, x, y, width: 80, height: 80 })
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
  expect([lines().length, shown()]).toEqual([9, []])
  pick(0, 5)
  expect([shown(), events()]).toEqual([['item0_item5'], [EVENT_TYPELINE, EVENT_TYPERIGHT]])
  const line = lines().find((it) => it.visible)!
  await clock.advance(187)
  expect(line.width).toBeGreaterThan(350)
  expect(line.width).toBeLessThan(400)
  await clock.advance(300)
  expect([Math.round(line.width), line.rotation]).toEqual([749, 35])
})

test('a line may be drawn, removed and drawn elsewhere; a full item takes no more', async () => {
  await drag(middle(left[0]!), middle(right[0]!))
  pick(0, 4)
  expect([shown(), game.lastItemName]).toEqual([['item0_item3'], 'item4'])
  tapAt(600, 150)
  expect([shown(), items[0]!.partners, game.lastItemName]).toEqual([[], [], 'abcdefg'])
  pick(5, 0)
  expect(shown()).toEqual(['item0_item5'])
})

test('items of one group are not joined: the second one waits instead', () => {
  pick(0, 1)
  expect([events(), game.lastItemName, items[0]!.isSelected, items[1]!.isSelected]).toEqual([
    [EVENT_TYPEWRONG],
    'item1',
    false,
    true,
  ])
})

test('all right is when every item has its partners, or one of those that will do', () => {
  pick(0, 5, 1, 3, 2, 4)
  expect(game.allRight).toBe(false)
  for (const i of [1, 2]) items[i]!.rightItemNames = 'item3|item4'
  for (const i of [3, 4]) items[i]!.rightItemNames = 'item1|item2'
  expect(game.allRight).toBe(true)
  game.reset()
  expect([shown(), game.allRight]).toEqual([[], false])
})
