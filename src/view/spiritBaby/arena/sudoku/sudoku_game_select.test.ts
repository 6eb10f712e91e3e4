/*
 * Opens the level map with made-up level lists and drives it by taps: where the pet is placed, how
 * it flies to a level or a sign, and what refuses to open. The lists come from one helper that
 * takes the number of open levels and the index of the level played last. The clock is moved by
 * hand, so a flight can be looked at halfway.
 */
import { beforeEach, expect, test } from 'vitest'
import { Brio } from '../../../../bridge'
import { PAGE_CONFIG } from '../../../../core'
import { built, serverSays } from '../../../../core/fixture'
import { comes, show } from '../../../../core/pageFixture'
import { clock, type Label, loader, type Node } from '../../../../engine'
import { tap } from '../../../../engine/display/testing'
import { EVENT_WATCH_UPDATE_LIST } from '../../constants'
import { startPet } from '../../fixture'
import { Global } from '../../Global'
import { PageConfig } from '../../PageConfig'
import { MAP_ART } from '../layouts/levelMap'
import { sudoku_game_select } from './sudoku_game_select'

/** Fifteen levels, so many of them open. */
const levels = (open: number, last = -1) =>
  Array.from({ length: 15 }, (_, i) => ({
    gameId: 1,
    gameConfigId: 101 + i,
    gameLevelCode: 'three_1_3',
    unlock: i < open,
    ifLastPoint: i === last,
    score: 46.666666666666664,
  }))

beforeEach(async () => {
  await startPet()
  await loader.load(`res/atlas/${MAP_ART}.atlas`)
})

/**
 * In the order of the stretches, since the index of the visible panel also picks the box of
 * stations below.
 */
const panelNames = ['panel', 'panel1', 'panel2'] as const

// A stretch has five stations: index 4 is still in the first, 6 gives floor(6 / 5) = 1 and 11
// gives 2. With -1 no level is marked as the last, and the pet waits at the start of the first
// stretch.
test.each([
  [-1, '(初级)', 'panel', 218],
  [2, '(初级)', 'panel', 718],
  [4, '(初级)', 'panel', 1177],
  [6, '(中级)', 'panel1', 667],
  [8, '(中级)', 'panel1', 1139],
  [11, '(高级)', 'panel2', 680],
] as const)('the pet stands at the level played last (%i), and hides none', async (last, title, seen, x) => {
  const page = await show(sudoku_game_select, PageConfig.SUDOKU_GAME_SELECT, levels(15, last))
  expect(page.label_level.text).toBe(title)
  const panels = panelNames.filter((name) => page[name].visible)
  const pet: Node = Reflect.get(page, 'pet')
  expect([panels, pet.x]).toEqual([[seen], x])
  const figure = pet.children[0]!
  const feet = figure.toStage()
  // up to the tips of its ears
  const height = 270 * figure.scaleY * pet.scaleY
  // A station counts as hidden when its middle is less than 100 to the side of the feet and lies
  // between the feet and the tips of the ears.
  const hidden = [page.box_item1, page.box_item2, page.box_item3][panelNames.indexOf(seen)]!.children.filter(
    (station) => {
      const { x, y } = station.toStage(station.width / 2, station.height / 2)
      return Math.abs(x - feet.x) < 100 && y < feet.y && y > feet.y - height
    },
  )
  expect(hidden.map(({ x, y }) => [x, y])).toEqual([])
})

test('the pet flies to an open level, which starts; a closed one opens with the next result', async () => {
  const page = await show(sudoku_game_select, PageConfig.SUDOKU_GAME_SELECT, levels(1))
  const [first, second] = page.box_item1.children
  // The long fraction from the list is shown rounded to a whole number.
  expect(first!.getChildByName('scoreBoard')!.getChildByName<Label>('score')!.text).toBe('得分:47')
  tap(second!)
  await comes(() => PAGE_CONFIG.TOAST.params, expect.objectContaining({ content: '上一关还没有完成哦！' }))
  tap(first!)
  await clock.advance(600)
  // Halfway through the flight a tap must not reach any station, or a second flight could begin.
  expect(() => tap(second!)).toThrow('deaf')
  expect(page.pet_1.x).toBeLessThan(452)
  await comes(() => built.at(-1), 'soduku_control')
  expect(page.pet_1.x).toBe(452)
  // The changed list alone does nothing; the event after it makes the page fetch and show it.
  serverSays({ '/business/v1/park/gameUser/getGameBehavior': levels(2) })
  Brio.eventBus.event(EVENT_WATCH_UPDATE_LIST)
  await comes(() => second!.gray, false)
})

test.each([
  [4, 'end_1', '(中级)', 'start_2', '(初级)'],
  [9, 'end_2', '(高级)', 'start_3', '(中级)'],
] as const)(
  'beyond level index %i a sign leads to the next stretch, and one back',
  async (last, end, next, start, first) => {
    const page = await show(sudoku_game_select, PageConfig.SUDOKU_GAME_SELECT, levels(15, last))
    // Read anew at each call, because each stretch has a pet of its own.
    const petX = (): number => Reflect.get(page, 'pet').x
    tap(page[end])
    await comes(() => page.label_level.text, next)
    expect(petX()).toBe(page[start].x)
    tap(page[start])
    await comes(() => page.label_level.text, first)
    expect(petX()).toBe(page[end].x)
  },
)

test('without a task no level opens', async () => {
  const page = await show(sudoku_game_select, PageConfig.SUDOKU_GAME_SELECT, levels(15))
  // All fifteen levels are open here, so the refusal can come only from this flag.
  Global.IsGetItem = true
  tap(page.box_item1.children[0]!)
  await comes(() => PAGE_CONFIG.TOAST.params, expect.objectContaining({ content: '现在还没有挑战任务哦' }))
})
