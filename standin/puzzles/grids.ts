const upTo = (count: number) => Array.from({ length: count }, (_, i) => i)

/** Cells in groups, by what `groupOf` says of their row and column. */
export const grouped = (size: number, groupOf: (row: number, column: number) => number): number[][] => {
  const groups: number[][] = upTo(size).map(() => [])
  for (const cell of upTo(size * size)) groups[groupOf(Math.floor(cell / size), cell % size)]!.push(cell)
  return groups
}

export const lines = (size: number): number[][] => [
  ...grouped(size, (row) => row),
  ...grouped(size, (_, column) => column),
]

/** Width and height of a box, for the sizes that have them. */
const boxSizes: Record<number, readonly [number, number]> = { 4: [2, 2], 6: [3, 2], 9: [3, 3] }

export function boxes(size: number): number[][] {
  const [width, height] = boxSizes[size] ?? []
  if (!width || !height) return []
  return grouped(size, (row, column) => Math.floor(row / height) * (size / width) + Math.floor(column / width))
}

export const neighbours = (size: number, cell: number): number[] => {
  const column = cell % size
  return [
    ...(column > 0 ? [cell - 1] : []),
    ...(column < size - 1 ? [cell + 1] : []),
    ...(cell >= size ? [cell - size] : []),
    ...(cell < size * (size - 1) ? [cell + size] : []),
  ]
}
