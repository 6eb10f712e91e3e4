import type { Connect } from 'vite'
import { Dice } from './Dice'
import { inequality, killer, type Maker, oddeven, sawtooth, standard } from './makers'

/** How many puzzles there are of a size and a difficulty, and how many cells each leaves to fill. */
type Batch = readonly [size: number, rank: number, count: number, open: number]

const standardBatches: readonly Batch[] = [
  [3, 1, 30, 5],
  [4, 1, 15, 6],
  [4, 2, 30, 9],
  [5, 2, 30, 11],
  [5, 3, 15, 14],
  [6, 2, 30, 14],
  [6, 3, 15, 18],
  [6, 4, 15, 21],
  [6, 5, 15, 25],
  [9, 2, 30, 30],
  [9, 3, 15, 33],
  [9, 4, 15, 36],
  [9, 5, 15, 40],
]
const codes: Record<number, string> = { 3: '1', 4: '2', 5: '3', 6: '4', 9: '5' }

function* make(batches: readonly Batch[], maker: Maker, file: number) {
  const dice = new Dice(file)
  let number = 0
  for (const [size, rank, count, open] of batches) {
    for (let i = 0; i < count; i++) {
      number++
      const uid = `${file}${String(number).padStart(3, '0')}`
      yield { size, rank: String(rank), uid, number: String(number), ...maker(size, open, dice) }
    }
  }
}

const standardFile = () =>
  [...make(standardBatches, standard, 101)].map(({ uid, number, rank, size, cells, answer }) => ({
    uid,
    id: number,
    rank,
    type: codes[size],
    question: cells.join(),
    answer: answer.join(),
  }))

/** Records of the variants have a field for each cell, as many as the largest grid of the file has. */
function variantFile(file: number, maker: Maker, batches: readonly Batch[]) {
  const most = Math.max(...batches.map(([size]) => size)) ** 2
  const count: Record<number, number> = {}
  return [...make(batches, maker, file)].map(({ uid, size, rank, cells, digits }) => {
    count[size] = (count[size] ?? 0) + 1
    return {
      ...Object.fromEntries(Array.from({ length: most }, (_, i) => [i + 1, cells[i] ?? ''])),
      uid,
      type: String(size),
      rank,
      id: String(count[size]),
      ...(digits && { num: digits.join() }),
    }
  })
}

const files: Record<string, () => object[]> = {
  oldSudo: standardFile,
  inequality: () =>
    variantFile(102, inequality, [
      [3, 1, 20, 6],
      [4, 2, 20, 11],
      [5, 3, 20, 16],
      [5, 4, 10, 20],
    ]),
  sawtooth: () =>
    variantFile(104, sawtooth, [
      [3, 1, 16, 5],
      [4, 2, 20, 10],
      [5, 3, 12, 14],
      [5, 4, 12, 17],
    ]),
  oddeven: () =>
    variantFile(105, oddeven, [
      [3, 1, 20, 6],
      [4, 2, 20, 9],
      [4, 3, 16, 12],
    ]),
  killer: () =>
    variantFile(106, killer, [
      [4, 3, 20, 14],
      [6, 4, 20, 26],
      [6, 5, 20, 32],
    ]),
  // no level plays these
  diagonal: () => [],
  necklace: () => [],
}

export const puzzleNames = Object.keys(files)

const made = new Map<string, string>()

export function puzzleFile(name: string): string | undefined {
  const file = made.get(name) ?? JSON.stringify(files[name]?.())
  if (file) made.set(name, file)
  return file
}

/** Sudoku puzzles, made when they are first asked for and always the same. */
export const puzzleFiles: Connect.NextHandleFunction = (request, response, next) => {
  const [, name] = /^\/config\/(\w+)\.json(?:\?|$)/.exec(request.url ?? '') ?? []
  const file = name && Object.hasOwn(files, name) && puzzleFile(name)
  if (!file) return next()
  response.setHeader('Content-Type', 'application/json')
  response.end(file)
}
