/*
 * Deals a puzzle to a board of each variant, fills in digits and checks which events the verdict
 * sends. The puzzle text goes through the real reader, while the store is mocked to hand out the
 * result. A second group of tests measures where the inequality signs are drawn. One shared mock
 * collects the events, so it is reset before each test.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../../bridge'
import { type Class, classes } from '../../../../engine'
import { mantle } from '../../../../framework'
import { startPet } from '../../fixture'
import type { BoardView } from './BoardView'
import { CSudoInfo } from './CSudoInfo'
import { EVENT_SHOW_JB, SODUTIMECLEAR } from './constants'
import { readVariant } from './puzzles'
import { variants } from './soduku_control'
import { sudo_number } from './sudo_number'

const told = vi.fn()

beforeAll(startPet)
beforeEach(() => {
  vi.spyOn(mantle, 'openUI').mockResolvedValue()
  told.mockReset()
  // Listeners of the test before are dropped first, otherwise one event would be recorded several
  // times. An event without an argument is noted as a lost life, while false stays false.
  for (const event of [SODUTIMECLEAR, EVENT_SHOW_JB]) {
    Brio.eventBus.offAll(event)
    Brio.eventBus.on(event, null, (right?: boolean) => told(right ?? 'life lost'))
  }
})

/** A board of so many cells a side. */
function deal(variant: string, size: number, puzzle: string, round = 1) {
  const cells = puzzle.split(' ')
  // The reader wants the side as text and the cells keyed from 1: "0 0,1" becomes 1: "0" and 2:
  // "0,1".
  const record = readVariant(variant, { type: String(size), ...Object.fromEntries(cells.map((it, i) => [i + 1, it])) })
  const store = CSudoInfo.getInstance()
  // Both getters return the same record, so it doesn't matter which of them the board asks.
  vi.spyOn(store, 'getSudoFun').mockReturnValue(record)
  vi.spyOn(store, 'getOldSudoFun').mockReturnValue(record)
  // There is no look of its own for oddeven here; it borrows the layout of inequality.
  const look = variant === 'oddeven' ? 'inequality' : variant
  const Made = classes.get(`ui.spiritBaby.arena.sudoku_game.sudo_${look}_${size}_${round}_ipadUI`) as Class<BoardView>
  const view = new Made()
  view.zOrder = 4
  // A variant without a class of its own is played by the plain number board.
  const board = new (variants[variant] ?? sudo_number)(view, size, 1, variant)
  expect(board.renderMap()).toBe(true)
  return { view, board }
}

/** Fills a board and judges it. */
function judge(variant: string, size: number, puzzle: string, digits: string): unknown[] {
  const { view, board } = deal(variant, size, puzzle)
  for (const [i, cell] of view.boxDrop.children.entries())
    Object.assign(cell, { cusAttribute: digits.replaceAll(' ', '')[i] })
  board.judgeAnwser()
  board.clear()
  return told.mock.calls.flat()
}

/**
 * A wrong filling sends two events, the verdict and the loss of a life; a right one sends just the
 * verdict.
 */
const wrong = [false, 'life lost']
const empty = (size: number) =>
  Array(size ** 2)
    .fill('0')
    .join(' ')

// In the sawtooth rows the first region is cells 1, 2 and 4: with 123 312 it holds 1, 2, 3, but
// with 123 231 it holds 1, 2, 2. In the killer rows 1 + 2 = 3, 3 + 4 = 7 and the other twelve
// cells make 30; asking for 4 and 6 instead misses both small sums.
test.each([
  ['any filling that keeps the rules', 'three', 3, empty(3), '123 231 312', [true]],
  ['an empty cell', 'three', 3, empty(3), '123 231 310', wrong],
  ['a digit twice in a row', 'three', 3, empty(3), '123 232 311', wrong],
  ['a digit twice in a column', 'three', 3, empty(3), '123 231 321', wrong],
  ['good boxes', 'four', 4, empty(4), '1234 3412 2143 4321', [true]],
  ['a digit twice in a box', 'four', 4, empty(4), '1234 2341 3412 4123', wrong],
  ['even digits where they are asked for', 'oddeven', 3, '0 0,1 0 0,1 0 0 0 0 0,1', '789 897 978', [true]],
  ['an odd digit there', 'oddeven', 3, '0,1 0 0 0 0 0 0 0 0', '789 897 978', wrong],
  ['signs that hold', 'inequality', 3, '0,2,4 0 0 0,1 0 0,3 0 0 0', '123 312 231', [true]],
  ['a sign to the right that does not', 'inequality', 3, '0,1 0 0 0 0 0 0 0 0', '123 312 231', wrong],
  ['a sign below that does not', 'inequality', 3, '0,2,3 0 0 0 0 0 0 0 0', '123 312 231', wrong],
  ['whole regions', 'sawtooth', 3, '0,1 0,1 0,2 0,1 0,2 0,2 0,3 0,3 0,3', '123 312 231', [true]],
  ['a digit twice in a region', 'sawtooth', 3, '0,1 0,1 0,2 0,1 0,2 0,2 0,3 0,3 0,3', '123 231 312', wrong],
  [
    'sums that are met',
    'killer',
    4,
    `0,1,1,3 0,1,1 0,2,2,7 0,2,2 ${Array(12).fill('0,3,3').join(' ').replace('3,3', '3,3,30')}`,
    '1234 2341 3412 4123',
    [true],
  ],
  [
    'a sum that is missed',
    'killer',
    4,
    `0,1,1,4 0,1,1 0,2,2,6 0,2,2 ${Array(12).fill('0,3,3').join(' ').replace('3,3', '3,3,30')}`,
    '1234 2341 3412 4123',
    wrong,
  ],
] as const)('%s', (_, variant, size, puzzle, digits, verdict) => {
  expect(judge(variant, size, puzzle, digits)).toEqual(verdict)
})

test.each([3, 4, 5].flatMap((size) => [1, 2, 3].map((round) => [size, round] as const)))(
  'signs stand at the edges of their cell, %i a side, on board %i',
  (size, round) => {
    // Only the first 0 is replaced, so the first cell alone carries signs, one to the right and
    // one below.
    const { view, board } = deal('inequality', size, empty(size).replace('0', '0,1,3'), round)
    const signs = view.boxAreaImg!.getChildAt(0).children.map((sign) => sign.toStage(sign.width / 2, sign.height / 2))
    const cell = view.boxDrop.getChildAt(0)
    const { x, y } = cell.toStage(cell.width / 2, cell.height / 2)
    // also where the cell is drawn larger
    const half = cell.width / 2
    // The first sign belongs to the middle of the right edge, the second to the middle of the
    // lower edge; less than 6 off is close enough.
    for (const [i, edge] of [[x + half, y] as const, [x, y + half] as const].entries())
      expect(Math.hypot(signs[i]!.x - edge[0], signs[i]!.y - edge[1])).toBeLessThan(6)
    board.clear()
  },
)
