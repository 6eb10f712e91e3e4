/*
 * Drives the box by taps and drags at points of the stage and checks what is chosen, what the
 * handler hears and when the list closes. Each test starts with a fresh box of 34 entries, 200 by
 * 50 at (100, 100), so (200, 125) is its middle. The choice made by code during setup must leave
 * the record of heard choices empty.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../common/clock'
import { ComboBox } from './comboBox'
import { stage } from './stage'
import { drag, startStage, tapAt } from './testing'

let combo: ComboBox
let heard: number[]
beforeAll(startStage)
beforeEach(() => {
  stage.destroyChildren()
  heard = []
  combo = stage.addChild(new ComboBox())
  combo.pos(100, 100).size(200, 50)
  combo.selectHandler = (index) => heard.push(index)
  combo.labels = Array.from({ length: 34 }, (_, i) => `省${i}`).join()
  combo.selectedIndex = 0
})
/** The middle of a row of the open list. */
const row = (index: number) => [200, 150 + 8 + index * 50 + 25] as const

test('a tap opens the list, a row is chosen by tap; a choice by code is not told', async () => {
  expect([combo.label, heard]).toEqual(['省0', []])
  tapAt(200, 125)
  await clock.advance(20)
  tapAt(...row(2))
  expect([combo.selectedLabel, heard, combo.isOpen]).toEqual(['省2', [2], false])
})

test('the last of many is reached by scrolling, which chooses nothing', async () => {
  tapAt(200, 125)
  await clock.advance(20)
  await drag(row(4), [200, -1500])
  expect([heard, combo.isOpen]).toEqual([[], true])
  // The list shows 5.5 rows of 50 from 158 to 433. Scrolled to its end, the last row fills 383 to
  // 433, and this tap at 413 hits it.
  tapAt(200, row(5)[1] - 20)
  expect(combo.selectedIndex).toBe(33)
})

test('a tap elsewhere closes the list and does nothing else; leaving the stage closes it, too', () => {
  let others = 0
  const other = stage.addChild(new ComboBox())
  other.pos(600, 100).size(200, 50)
  other.on('click', null, () => others++)
  tapAt(200, 125)
  tapAt(700, 125)
  // The tap at the other box lands on the cover above it, so that box hears nothing.
  expect([combo.isOpen, heard, others]).toEqual([false, [], 0])
  combo.open()
  combo.removeSelf()
  // The one child left is the other box; the cover went with the list.
  expect([combo.isOpen, stage.numChildren]).toEqual([false, 1])
})

test('near the lower edge the list opens upwards', async () => {
  combo.y = 690
  tapAt(200, 715)
  await clock.advance(20)
  // The list now ends at 690. Inside its edge of 8, a point 10 higher lies in the half row, which
  // is index 5.
  tapAt(200, 690 - 8 - 10)
  expect(heard).toEqual([5])
})
