import { clock, type FontClip, type Image, type Node } from '../../../../engine'
import { finger, middle } from '../../../../engine/display/testing'
import type { DropObj } from '../../../mini_game/DropObj'
import type { BoardView } from './BoardView'

// A child at a board: it reads what stands there, thinks, and lays tiles.

const digitIn = (node: Node): number => Number((node.children[0] as FontClip).value)

/** The digits of a board, 0 for an empty cell. */
export const givens = ({ boxDrop }: BoardView): number[] =>
  boxDrop.children.map((cell) => (cell.visible ? digitIn(cell) : 0))

/** The uppermost waiting tile of a digit. */
export const tile = ({ viewDrag, boxDrag }: BoardView, digit: number): Node =>
  boxDrag.children.findLast((it) => digitIn(it) === digit && !viewDrag.getDragOnDropObj(it as never))!

function drop(board: BoardView, digit: number, cell: number): void {
  const to = middle(board.boxDrop.getChildAt(cell))
  finger('down', ...middle(tile(board, digit)))
  finger('move', ...to)
  finger('up', ...to)
}

/** Lays a tile on a cell. */
export async function lay(board: BoardView, digit: number, cell: number): Promise<void> {
  drop(board, digit, cell)
  // the next tile can be touched once it was drawn
  await clock.advance(16)
}

/** Lays all that is missing. The digits of a row have to differ. */
export async function fill(board: BoardView, digits: readonly number[]): Promise<void> {
  const size = Math.sqrt(digits.length)
  for (const [cell, given] of givens(board).entries()) {
    if (!given) drop(board, digits[cell]!, cell)
    if (cell % size === size - 1) await clock.advance(16)
  }
}

/** A rule for some cells. Where 0 stands for an empty one, it tells whether the rule can still be kept. */
export interface Rule {
  cells: readonly number[]
  allows(...digits: number[]): boolean
}

function different(...digits: number[]): boolean {
  const known = digits.filter(Boolean)
  return new Set(known).size === known.length
}

/** Cells of one mark hold no digit twice. */
function groups({ boxDrop }: BoardView, markOf: (cell: number, size: number) => unknown): Rule[] {
  const marks = boxDrop.children.map((_, cell, { length }) => markOf(cell, Math.sqrt(length)))
  return [...new Set(marks)].map((mark) => ({
    cells: [...marks.keys()].filter((cell) => marks[cell] === mark),
    allows: different,
  }))
}

export const rows = (board: BoardView): Rule[] => groups(board, (cell, size) => Math.floor(cell / size))
export const columns = (board: BoardView): Rule[] => groups(board, (cell, size) => cell % size)
export const boxes = (board: BoardView): Rule[] =>
  groups(board, (cell, size) => `${Math.floor(cell / size / 2)} ${Math.floor((cell % size) / (size / 2))}`)

const skinOf = (ground: Node): string => (ground as Image).skin!

/** Each region has its colour. */
export const regions = (board: BoardView): Rule[] => groups(board, (cell) => skinOf(board.boxAreaImg!.getChildAt(cell)))

/** Marked cells hold even digits. */
export const marks = ({ bgBox }: BoardView): Rule[] =>
  bgBox!.children.flatMap((ground, cell) =>
    /y4|jioudikaung1|jiou1/.test(skinOf(ground)) ? { cells: [cell], allows: (digit) => digit % 2 === 0 } : [],
  )

/** A sign lies between two cells and points to the smaller digit. */
export const signs = ({ boxAreaImg, boxDrop }: BoardView): Rule[] =>
  boxAreaImg!.children
    .flatMap((place) => place.children)
    .map((sign) => {
      const cellBeside = (way: number) => {
        const { x, y } = sign.toStage(sign.width / 2 + way, sign.height / 2)
        return (boxDrop.children as DropObj[]).findIndex((cell) => cell.contains(x, y))
      }
      const allows = (larger: number, smaller: number) => !larger || !smaller || larger > smaller
      return { cells: [cellBeside(-50), cellBeside(50)], allows }
    })

/** Neighbours of one colour make a cage. One of them tells what its digits add up to. */
export function cages({ boxAreaImg }: BoardView): Rule[] {
  const places = boxAreaImg!.children
  const size = Math.sqrt(places.length)
  const colours = places.map((place) => skinOf(place.getChildByName('bgSsa')!))
  const free = new Set(places.keys())
  const cageFrom = (cell: number): number[] => {
    if (!free.delete(cell)) return []
    const beside = [cell - size, cell + size]
    if (cell % size) beside.push(cell - 1)
    if ((cell + 1) % size) beside.push(cell + 1)
    return [cell, ...beside.filter((it) => colours[it] === colours[cell]).flatMap((it) => cageFrom(it))]
  }
  return [...places.keys()]
    .map(cageFrom)
    .filter((cells) => cells.length)
    .map((cells) => {
      const sums = cells.map((cell) => places[cell]!.getChildByName<FontClip>('fontson')!).filter((it) => it.visible)
      if (sums.length !== 1) throw new Error(`${sums.length} sums in the cage of the cells ${cells}`)
      const total = Number(sums[0]!.value)
      const allows = (...digits: number[]) => {
        const sum = digits.reduce((so, digit) => so + digit, 0)
        return digits.includes(0) ? sum < total : sum === total
      }
      return { cells, allows }
    })
}

const keeps = (digits: readonly number[], rules: readonly Rule[]): boolean =>
  rules.every(({ cells, allows }) => allows(...cells.map((cell) => digits[cell]!)))

/** All ways to fill a board with its tiles. */
export function* fillings(board: BoardView, rules: readonly Rule[]): Generator<number[]> {
  const choices = new Set(board.boxDrag.children.map(digitIn))
  const start = givens(board)
  const about = start.map((_, cell) => rules.filter(({ cells }) => cells.includes(cell)))
  function* from(digits: number[]): Generator<number[]> {
    const cell = digits.indexOf(0)
    if (cell < 0) yield digits
    else
      for (const digit of choices) {
        const next = digits.with(cell, digit)
        if (keeps(next, about[cell]!)) yield* from(next)
      }
  }
  yield* from(start)
}

/** A filling that breaks as few as it can of some rules, and none of the others. */
export function breaking(board: BoardView, broken: readonly Rule[], kept: readonly Rule[]): number[] {
  for (let whole = broken.length - 1; whole >= 0; whole--) {
    let tries = 100
    for (const digits of fillings(board, [...kept, ...broken.slice(0, whole)])) {
      if (!keeps(digits, broken)) return digits
      // the last rules often follow from the others
      if (!--tries) break
    }
  }
  throw new Error('nothing breaks these rules alone')
}
