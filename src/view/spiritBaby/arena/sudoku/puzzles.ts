/** A cell of a puzzle: its given digit, 0 for an empty one, and what its variant adds. */
export interface SudokuCell {
  value: number
  /** Region of a sawtooth board, cage of a killer board. */
  area?: number
  color?: number
  /** The sum of a cage, told on one of its cells. */
  sum?: number
  link?: number
  /** Signs between this cell and a neighbour. */
  arrow?: number
  arrow2?: number
  /** 1: holds an even digit. */
  parity?: number
}

export interface sudoNode {
  id: string
  /** Cells a side; for the standard puzzles a code of it. */
  type: number
  rank: number
  /** The digits to play with, where the puzzle chooses them. */
  num?: string[]
  sudoNodeAry: SudokuCell[]
}

/** Texts as they stand in the puzzle files. */
export type PuzzleRecord = Record<string, string>

const added: Record<string, readonly (keyof SudokuCell)[]> = {
  sawtooth: ['area'],
  killer: ['area', 'color', 'sum'],
  necklace: ['area', 'link'],
  inequality: ['arrow', 'arrow2'],
  oddeven: ['parity'],
}

const head = ({ id, type, rank }: PuzzleRecord) => ({ id: id!, type: Number(type), rank: Number(rank) })

export const readStandard = (record: PuzzleRecord): sudoNode => ({
  ...head(record),
  sudoNodeAry: record.question!.split(',').map((value) => ({ value: Number(value) })),
})

export function readVariant(variant: string, record: PuzzleRecord): sudoNode {
  const node = head(record)
  const sudoNodeAry = Array.from({ length: node.type ** 2 }, (_, i) => {
    const [value, ...more] = record[i + 1]!.split(',').map(Number)
    const names = added[variant] ?? []
    return { value: value!, ...Object.fromEntries(names.map((name, at) => [name, more[at] || 0])) }
  })
  return { ...node, ...(record.num && { num: record.num.split(',') }), sudoNodeAry }
}
