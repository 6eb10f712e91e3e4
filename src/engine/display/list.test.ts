/*
 * Drives lists through their public properties, simulated fingers and a clock advanced by hand.
 * Placement, range and selection are asserted in the same turn as the change, whereas render
 * handlers and tweens need the clock to move. Cells measure 100 by 100 unless a test brings its
 * own, so expected positions and scroll ranges can be worked out from item counts, gaps and the
 * size of the list.
 */
import { beforeAll, beforeEach, expect, expectTypeOf, test } from 'vitest'
import { clock } from '../common/clock'
import { classes } from '../common/registry'
import { box, image, pageLayout } from './elements'

import { List, list } from './list'
import { Node } from './node'
import type { Touch } from './pointer'
import { stage } from './stage'
import { drag, draw, finger, startStage, tapAt } from './testing'

beforeAll(startStage)
beforeEach(() => stage.destroyChildren())

/**
 * Serves both as list items and as expected runs of indexes, since item and index are the same
 * number.
 */
const count = (length: number) => Array.from({ length }, (_, i) => i)
const cell = box({ width: 100, height: 100 })

/** Cells of 100 by 100. */
function listOf(length: number, props: Partial<List>): List {
  // The array is assigned last, when template, size and gaps are already set. Props come after the
  // template and may replace it.
  const made = Object.assign(new List(), { template: cell, ...props, array: count(length) })
  stage.addChild(made)
  return made
}
/**
 * An index counts as in view when the list has a cell for it, even if that cell is only partly
 * visible.
 */
const inView = (it: List) => count(it.length).filter((i) => it.getCell(i))

// Each case gives the indexes that have cells and the place of cell 2. In the grid by its room,
// 100 + 10 + 100 fits into 230, so there are two columns; a height of 210 touches three rows,
// which makes six cells, with cell 2 starting the second row at 0, 100.
test.each<[string, number, Partial<List>, number[], [x: number, y: number]]>([
  ['a column', 10, { width: 100, height: 300, vScrollBarSkin: '' }, [0, 1, 2], [0, 200]],
  ['a row', 10, { width: 250, height: 100, spaceX: 10, hScrollBarSkin: '' }, [0, 1, 2], [220, 0]],
  ['a grid by its room', 9, { width: 230, height: 210, spaceX: 10, vScrollBarSkin: '' }, [0, 1, 2, 3, 4, 5], [0, 100]],
  ['a grid by counts', 9, { repeatX: 3, repeatY: 2, spaceX: 5, spaceY: 7 }, [0, 1, 2, 3, 4, 5], [210, 0]],
  ['a single row without a bar', 3, { repeatY: 1, spaceX: 5 }, [0, 1, 2], [210, 0]],
  ['more cells than are seen, when asked for', 10, { width: 150, repeatX: 5, hScrollBarSkin: '' }, count(5), [200, 0]],
])('cells are in their places at once: %s', (_, length, props, expected, [x, y]) => {
  const it = listOf(length, props)
  expect(inView(it)).toEqual(expected)
  expect([it.getCell(2)!.x, it.getCell(2)!.y]).toEqual([x, y])
})

test('an item keeps its cell while it is in view; few cells serve them all', async () => {
  const it = listOf(1000, { width: 100, height: 300, vScrollBarSkin: '' })
  const [, , third] = it.cells
  it.scrollBar.value = 150
  // From 150 to 450 the view touches items 1 to 4, so a fourth cell is needed. Item 2 must still
  // have the very node it had before.
  expect([it.startIndex, it.getCell(2), inView(it)]).toEqual([1, third, [1, 2, 3, 4]])
  for (let value = 0; value < 90000; value += 70) it.scrollBar.value = value
  expect(it.cells).toHaveLength(4)
  it.scrollTo(999)
  // 1000 items are 100000 high, less the view of 300: the bar stops at 99700, where just three
  // cells are in use.
  expect([it.startIndex, it.scrollBar.value, inView(it)]).toEqual([997, 99700, [997, 998, 999]])
  expect(it.cells.slice(0, 3).map((each) => each.y)).toEqual([99700, 99800, 99900])
  it.tweenTo(3, 100)
  await clock.advance(100)
  expect([it.startIndex, it.scrollBar.value]).toEqual([3, 300])
})

test('at its end, too, a list has as many cells as were asked for', () => {
  const it = listOf(10, { width: 334, repeatX: 5, hScrollBarSkin: '' })
  it.scrollBar.value = 5000
  // The bar is held at 1000 - 334 = 666, so item 6 is the first seen. Five cells were asked for,
  // so the run reaches back to item 5.
  expect([it.startIndex, inView(it)]).toEqual([6, [5, 6, 7, 8, 9]])
})

test('new items keep the place as far as they reach, and the range is right at once', () => {
  const it = listOf(10, { width: 100, height: 300, vScrollBarSkin: '' })
  // Hidden, to show that the range doesn't wait for the list to be drawn.
  it.visible = false
  it.scrollBar.value = 650
  it.array = count(20)
  expect([it.scrollBar.value, it.scrollBar.max]).toEqual([650, 1700])
  it.array = count(8)
  // Eight items allow 800 - 300 = 500 at most, which pulls the place back from 650.
  expect([it.scrollBar.value, it.startIndex]).toEqual([500, 5])
  it.array = []
  // An empty list keeps a hidden cell, and that cell keeps its size.
  expect([it.scrollBar.value, it.startIndex, it.cells[0]!.width, it.cells[0]!.visible]).toEqual([0, 0, 100, false])
})

test('the render handler fills all cells in view, once for many changes, and may move them', async () => {
  const it = listOf(10, { width: 100, height: 300, vScrollBarSkin: '' })
  const drawn: number[] = []
  it.renderHandler = (each, index) => {
    drawn.push(index)
    each.x = index * 10
  }
  it.array = count(12)
  expect(drawn).toEqual([])
  await clock.advance(16)
  // Taking the entries out with splice leaves the log empty for the next step.
  expect(drawn.splice(0)).toEqual([0, 1, 2])
  it.scrollBar.value = 100
  await clock.advance(16)
  // Scrolling fills every cell in view again, not just the one that came in.
  expect(drawn.splice(0)).toEqual([1, 2, 3])
  expect(it.cells.map((each) => each.x)).toEqual([10, 20, 30])
  // A refresh must reach the handler even while the clock is paused.
  it.refresh()
  clock.paused = true
  await clock.advance(16)
  clock.paused = false
  expect(drawn).toEqual([1, 2, 3])
})

test('cells can be of a class, given itself or by name; a moved anchor changes no place', () => {
  class Card extends Node {
    constructor() {
      super()
      this.size(50, 50)
      this.anchorX = this.anchorY = 0.5
    }
  }
  classes.register('test/Card', Card)
  const it = listOf(5, { repeatX: 1, itemRender: Card })
  // Cell 1 begins at y = 50, and its centred anchor adds 25 to both axes.
  expect([it.cells[1] instanceof Card, it.cells[1]!.x, it.cells[1]!.y]).toEqual([true, 25, 75])
  it.itemRender = 'test/Card'
  expect([it.cells.length, it.height]).toEqual([5, 250])
  const [first] = it.cells
  it.destroy()
  expect(first!.destroyed).toBe(true)
})

test('selection by tap and by code tells every change and may be set back by the handler', async () => {
  const it = listOf(5, { width: 100, height: 300, vScrollBarSkin: '', selectEnable: true })
  const heard: number[] = []
  it.selectHandler = (index) => {
    heard.push(index)
    if (index === 2) it.selectedIndex = -1
  }
  // a button in a cell doesn't keep the tap from the cell
  it.cells[1]!.addChild(Object.assign(new Node(), { width: 50, height: 50 })).on('click', null, () => {})
  // Both taps land on the button inside cell 1; the second changes nothing and isn't told. The tap
  // at 350 falls below the list.
  tapAt(20, 120)
  tapAt(20, 120)
  tapAt(50, 250)
  tapAt(50, 350)
  it.selectedIndex = 4
  // The handler logs 2 before it sets -1, and that nested change is told as well.
  expect(heard).toEqual([1, 2, -1, 4])
  // A drag scrolls by one cell and must not select. The touch after it moves only 5 pixels, so it
  // still counts as a tap, now on item 1.
  await drag([50, 250], [50, 150])
  expect([it.selectedIndex, it.startIndex]).toEqual([4, 1])
  finger('down', 50, 50)
  finger('up', 50, 55)
  expect(it.selectedIndex).toBe(1)
})

test('a list tells what a finger does to which item; gaps and deaf cells belong to none', () => {
  const it = listOf(5, { width: 100, spaceY: 20, repeatY: 3 })
  const heard: string[] = []
  it.mouseHandler = (touch: Touch, index) => heard.push(`${touch.type} ${index}`)
  // Items are 120 apart: 130 lies in item 1, while 110 is in the gap above it.
  tapAt(50, 130)
  tapAt(50, 110)
  it.cells[0]!.mouseEnabled = false
  tapAt(50, 50)
  finger('down', 50, 130)
  finger('move', 50, 250)
  finger('up', 50, 250)
  // The last touch is released over item 2, which begins at 240. Press and release name different
  // items, so there is no click.
  expect(heard).toEqual(['press 1', 'release 1', 'click 1', 'press 1', 'release 2'])
})

test('a list stays centred when its width follows the number of items', () => {
  const parent = Object.assign(new Node(), { width: 1000, height: 100 })
  const it = listOf(2, { repeatY: 1, hScrollBarSkin: '', centerX: 0 })
  parent.addChild(it)
  expect([it.width, it.x]).toEqual([200, 400])
  it.array = count(4)
  // Four cells make 400, so x = (1000 - 400) / 2 = 300.
  expect([it.width, it.x]).toEqual([400, 300])
  it.width = 300
  expect([it.x, it.scrollBar.max]).toEqual([350, 100])
})

test('a cell that gets its size late gives the list its size then', () => {
  const it = listOf(3, { template: box({}), repeatX: 1 })
  expect(it.height).toBe(0)
  // Sizing one cell is enough: its height of 40 counts for all three rows.
  it.cells[0]!.size(10, 40)
  expect([it.height, inView(it)]).toEqual([120, [0, 1, 2]])
})

test.each([
  ['more', 60],
  ['fewer', 8],
  ['less than fill it', 2],
  ['none', 0],
])('items may change under the finger and while it glides: %s', async (_, length) => {
  const it = listOf(30, { width: 100, height: 300, vScrollBarSkin: '', elasticEnabled: true })
  const filled = new Map<Node, number>()
  it.renderHandler = (cell, index) => filled.set(cell, index)
  let ends = 0
  it.scrollBar.on('end', null, () => ends++)
  // Items are replaced once with the finger down and once after it lifts. The middle round keeps
  // 30 at first, so only the glide meets the new length.
  for (const change of [length, 30, length]) {
    it.scrollTo(20)
    await draw([50, 250], [50, 50])
    it.array = count(change)
    finger('move', 50, 60)
    finger('up', 50, 60)
    await clock.advance(50)
    it.array = count(length)
    await clock.advance(2000)
    const { value, max } = it.scrollBar
    expect([value >= 0 && value <= max, max]).toEqual([true, Math.max(0, length * 100 - 300)])
    // A place between two cells shows a fourth one, unless there are fewer items.
    expect(inView(it)).toHaveLength(Math.min(length, value % 100 ? 4 : 3))
    // A cell that was handed to another item must have been filled again for it.
    for (const index of inView(it)) expect(filled.get(it.getCell(index)!)).toBe(index)
    it.array = count(30)
  }
  // One end for each round, however often the items were replaced on the way.
  expect(ends).toBe(3)
})

test('a layout types the list by its template', () => {
  const Page = pageLayout(
    'test.Shelf',
    box({}, [
      list(
        { var: 'shelf', width: 300, height: 100, spaceX: 5, hScrollBarSkin: '' },
        box({ width: 95, height: 90 }, [image({ var: 'cover' })]),
      ),
      list({ var: 'plain', itemRender: 'test/Card' }),
    ]),
  )
  const page = new Page()
  page.shelf.array = count(7)
  page.shelf.renderHandler = ({ cover }) => {
    cover.alpha = 0.5
  }
  // Checked by the compiler: the template's `var` must appear as a typed field of the cell.
  expectTypeOf(page.shelf.cells[0]!.cover).toExtend<Node>()
  // Each cell has a cover of its own. Seven cells and six gaps make 7 * 95 + 6 * 5 = 695, less the
  // width of 300.
  expect([page.shelf.cells[2]!.cover.parent, page.shelf.scrollBar.max]).toEqual([page.shelf.cells[2], 395])
})
