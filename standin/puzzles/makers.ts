import type { Dice } from './Dice'
import { boxes, lines, neighbours } from './grids'
import { type Grid, hasOneSolution, peersIn, type Rules, solutions } from './solve'

export interface Puzzle {
  /** One text a cell: its given digit or 0, and what the variant adds, with commas. */
  cells: string[]
  answer: Grid
  /** The digits that are played with, where they vary. */
  digits?: readonly number[]
}

/** Makes a puzzle with so many empty cells, or as many as leave one solution. */
export type Maker = (size: number, open: number, dice: Dice) => Puzzle

const upTo = (count: number) => Array.from({ length: count }, (_, i) => i + 1)

function filled(rules: Rules, size: number, dice: Dice): Grid | undefined {
  const empty = Array<number>(size * size).fill(0)
  return solutions(rules, empty, dice.mixed).next().value as Grid | undefined
}

function dig(rules: Rules, answer: Grid, open: number, dice: Dice): number[] {
  const grid = [...answer]
  let left = open
  for (const cell of dice.mixed([...grid.keys()])) {
    if (!left) break
    grid[cell] = 0
    if (hasOneSolution(rules, grid)) left--
    else grid[cell] = answer[cell]!
  }
  return grid
}

const peersOf = (size: number) => peersIn([...lines(size), ...boxes(size)])

export const standard: Maker = (size, open, dice) => {
  const rules = { digits: upTo(size), peers: peersOf(size) }
  const answer = filled(rules, size, dice)!
  return { cells: dig(rules, answer, open, dice).map(String), answer }
}

const threeDigits = [
  [1, 2, 3],
  [4, 5, 6],
  [7, 8, 9],
  [2, 3, 4],
  [3, 4, 5],
]
const digitsFor = (size: number, dice: Dice) => (size === 3 ? dice.oneOf(threeDigits) : upTo(size))

/** Signs tell which of two neighbours is larger: 1 and 2 to the right, 3 and 4 below. An odd sign: this cell. */
export const inequality: Maker = (size, open, dice) => {
  const digits = digitsFor(size, dice)
  const plain = { digits, peers: peersOf(size) }
  const answer = filled(plain, size, dice)!
  const pairs: (readonly [larger: number, smaller: number])[] = []
  const signs = answer.map((digit, cell) =>
    neighbours(size, cell)
      .filter((other) => other > cell && dice.below(2))
      .map((other) => {
        const larger = digit > answer[other]!
        pairs.push(larger ? [cell, other] : [other, cell])
        return (other === cell + 1 ? 1 : 3) + (larger ? 0 : 1)
      }),
  )
  const allows = (grid: Grid, cell: number, digit: number) =>
    pairs.every(([larger, smaller]) => {
      if (cell === larger) return digit > grid[smaller]!
      return cell !== smaller || !grid[larger] || digit < grid[larger]
    })
  const grid = dig({ ...plain, allows }, answer, open, dice)
  return { cells: grid.map((digit, cell) => [digit, ...signs[cell]!].join()), answer, digits }
}

/** Every cell of an even digit is marked. */
export const oddeven: Maker = (size, open, dice) => {
  const digits = digitsFor(size, dice)
  const plain = { digits, peers: peersOf(size) }
  const answer = filled(plain, size, dice)!
  const allows = (_: Grid, cell: number, digit: number) => digit % 2 === answer[cell]! % 2
  const grid = dig({ ...plain, allows }, answer, open, dice)
  return { cells: grid.map((digit, cell) => (answer[cell]! % 2 ? `${digit}` : `${digit},1`)), answer, digits }
}

/** Grows from a cell over free neighbours. */
function grow(
  size: number,
  start: number,
  most: number,
  isFree: (cell: number, area: number[]) => boolean,
  dice: Dice,
) {
  const area = [start]
  while (area.length < most) {
    const next = area.flatMap((cell) => neighbours(size, cell)).filter((it) => !area.includes(it) && isFree(it, area))
    if (!next.length) break
    area.push(dice.oneOf(next))
  }
  return area
}

/** Cuts a grid into areas; `sizeOf` tells how large the next one may be. */
function cut(size: number, sizeOf: () => number, fits: (cell: number, area: number[]) => boolean, dice: Dice) {
  const areas: number[][] = []
  const areaOf = Array<number>(size * size).fill(-1)
  for (const cell of areaOf.keys()) {
    if (areaOf[cell] !== -1) continue
    const area = grow(size, cell, sizeOf(), (it, others) => areaOf[it] === -1 && fits(it, others), dice)
    for (const it of area) areaOf[it] = areas.length
    areas.push(area)
  }
  return { areas, areaOf }
}

/** As many areas of as many cells as there are digits; not all of them straight. */
export const sawtooth: Maker = (size, open, dice) => {
  while (true) {
    const { areas, areaOf } = cut(size, () => size, () => true, dice) // biome-ignore format: one cut
    if (areas.length !== size) continue
    const straight = new Set(lines(size).map(String))
    if (areas.every((area) => straight.has(String(area.toSorted((a, b) => a - b))))) continue
    const rules = { digits: upTo(size), peers: peersIn([...lines(size), ...areas]) }
    const answer = filled(rules, size, dice)
    if (!answer) continue
    return { cells: dig(rules, answer, open, dice).map((digit, cell) => `${digit},${areaOf[cell]! + 1}`), answer }
  }
}

const COLOURS = 5

/** Each area in another colour than those beside it. */
function paint(size: number, areas: number[][], areaOf: number[], dice: Dice): number[] | undefined {
  const colours: number[] = []
  for (const area of areas) {
    const beside = area.flatMap((cell) => neighbours(size, cell)).map((cell) => colours[areaOf[cell]!])
    const free = upTo(COLOURS).filter((colour) => !beside.includes(colour))
    if (!free.length) return undefined
    colours.push(dice.oneOf(free))
  }
  return colours
}

/** Areas of one to four cells with the sum of their digits. */
export const killer: Maker = (size, open, dice) => {
  const plain = { digits: upTo(size), peers: size === 6 ? peersOf(size) : peersIn(lines(size)) }
  while (true) {
    const answer = filled(plain, size, dice)!
    const isNew = (cell: number, area: number[]) => area.every((it) => answer[it] !== answer[cell])
    const { areas, areaOf } = cut(size, () => dice.oneOf([2, 2, 3, 3, 4]), isNew, dice)
    const colours = paint(size, areas, areaOf, dice)
    if (!colours) continue
    const sums = areas.map((area) => area.reduce((sum, cell) => sum + answer[cell]!, 0))
    const allows = (grid: Grid, cell: number, digit: number) => {
      const area = areas[areaOf[cell]!]!
      const sum = area.reduce((so, it) => so + grid[it]!, digit)
      const others = area.filter((it) => !grid[it]).length - 1
      const target = sums[areaOf[cell]!]!
      return others ? sum + others <= target && sum + others * size >= target : sum === target
    }
    const rules = { ...plain, allows }
    const grid = dig(rules, answer, open, dice)
    if (grid.filter((digit) => !digit).length < open) continue
    const cells = grid.map((digit, cell) => {
      const area = areaOf[cell]!
      const first = areas[area]!.every((it) => it >= cell)
      return [digit, area + 1, colours[area], ...(first ? [sums[area]] : [])].join()
    })
    return { cells, answer }
  }
}
