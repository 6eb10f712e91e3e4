/*
 * Plays through the gallery as a user would, with simulated fingers on a real stage, and checks
 * what the components hold afterwards. Pictures are loaded once; each test then gets a fresh
 * gallery, so counts, scroll positions and selections don't carry over. Time moves through
 * `clock.advance`, so glides and springs take place only as far as a test lets them.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock, DOUBLE_TAP, type List, loader, type Node, stage } from '..'
import { drag, draw, finger, middle, startStage, tapAt } from '../display/testing'
import { Gallery } from './Gallery'

let gallery: Gallery

beforeAll(async () => {
  await startStage()
  const pictures = ['row', 'radio', 'tick', 'slide', 'slide$bar', 'basket', ...[0, 1, 2, 3].map((i) => `animal_${i}`)]
  await loader.loadAll(pictures.map((name) => `gallery/${name}.png`))
  // else every step would draw the whole gallery, in software
  stage.pixi.renderable = false
})
beforeEach(async () => {
  gallery?.destroy()
  gallery = stage.addChild(new Gallery())
  gallery.size(1334, 750)
  // else the first tap would count as a double tap with the last test's
  await clock.advance(DOUBLE_TAP)
})

// The same button is tapped twice, so the counter must read 2. The two check boxes start in
// opposite states, which shows that a tap toggles rather than selects: `tick` goes on, `check`
// goes off.
test('buttons, radios and check boxes answer a tap', () => {
  const { press, taps, tabs, tick, check } = gallery
  for (const node of [press, press, tabs.getChildAt(2), tick, check]) tapAt(...middle(node))
  expect([taps.text, tabs.selectedIndex, tick.selected, check.selected]).toEqual(['点了2次', 2, true, false])
})

test('a piece goes into the basket, and home from anywhere else', async () => {
  const { pieces, basket } = gallery
  const [fox, rabbit] = pieces.children as [Node, Node]
  // Read before the drag, as the piece must come back to exactly this x.
  const home = rabbit.x
  await drag(middle(fox), middle(basket))
  // A drop 200 above the middle of the basket misses it.
  await drag(middle(rabbit), middle(basket, 0, -200))
  expect([fox.visible, rabbit.visible, rabbit.x]).toEqual([false, true, home])
})

test('a long list glides, springs back from its end, and makes do with a few cells', async () => {
  const { rows } = gallery
  const cells = new Set(rows.cells)
  const third = rows.getCell(2)
  // `draw` leaves the finger down; the release comes later, so that the value can be read in
  // between.
  await draw(middle(rows, 0, 100), middle(rows, 0, -20))
  expect(rows.getCell(2)).toBe(third)
  const { value } = rows.scrollBar
  finger('up', ...middle(rows, 0, -20))
  await clock.advance(2000)
  // More than 50 beyond the value at release, so the list went on moving without a finger.
  expect(rows.scrollBar.value).toBeGreaterThan(value + 50)

  rows.scrollTo(199)
  // Pulling on at the last row takes the value past `max` while the finger is down; after the
  // release it must settle on `max` exactly.
  await draw(middle(rows, 0, 100), middle(rows, 0, -100))
  expect(rows.scrollBar.value).toBeGreaterThan(rows.scrollBar.max)
  finger('up', ...middle(rows, 0, -100))
  await clock.advance(1000)
  expect(rows.scrollBar.value).toBe(rows.scrollBar.max)
  tapAt(...middle(rows.getCell(198)!))
  expect([rows.selectedIndex, rows.getCell(198)!.title.text]).toEqual([198, '第199课'])
  for (const cell of rows.cells) cells.add(cell)
  // Rows are 66 apart in a height of 416, so about seven show at once; 200 rows must get by with
  // fewer than ten cell objects.
  expect(cells.size).toBeLessThan(10)
})

// A move of 60 sideways and 10 upright scrolls the row alone; 10 sideways and 60 upright scrolls
// the panel alone. The smaller part must leave no trace in either value.
test('a list that scrolls sideways in a panel that scrolls upright: the direction of the finger decides', async () => {
  const { panel } = gallery
  const row = panel.getChildAt<List>(1)
  const places = () => [row.scrollBar.value, panel.vScrollBar.value]
  await drag(middle(row), middle(row, -60, 10))
  expect(places()).toEqual([60, 0])
  await drag(middle(row), middle(row, 10, -60))
  expect(places()).toEqual([60, 60])
})

test('the slider moves what hangs on it', async () => {
  const { slider, progress, digits } = gallery
  // The slider is 220 wide, so 200 right of its middle lies past the end and the value stops at
  // 10.
  await drag(middle(slider.handle), middle(slider, 200))
  expect([slider.value, progress.value, digits.value]).toEqual([10, 1, '100'])
})

test('an entry is chosen from the drop-down box', async () => {
  const { combo } = gallery
  tapAt(...middle(combo))
  await clock.advance(20)
  // it opens upwards, with five rows and a half
  tapAt(...middle(combo, 0, -combo.height * 4))
  expect([combo.isOpen, combo.selectedLabel]).toEqual([false, '广东'])
})

test('typing takes only digits, up to the limit', () => {
  const { input } = gallery
  tapAt(...middle(input))
  const field = document.querySelector('input')!
  // Without the letter 13 digits remain; the limit keeps the first 11.
  field.value = '138a0013800099'
  field.dispatchEvent(new InputEvent('input'))
  tapAt(5, 5)
  expect([input.text, input.focused]).toEqual(['13800138000', false])
})
