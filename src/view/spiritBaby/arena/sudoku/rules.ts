/** The rows of a board whose cells are listed row by row. */
export const rows = <T>(cells: readonly T[], size: number): T[][] =>
  Array.from({ length: size }, (_, row) => cells.slice(row * size, (row + 1) * size))

export const columns = <T>(cells: readonly T[], size: number): T[][] =>
  Array.from({ length: size }, (_, column) => cells.filter((_, i) => i % size === column))

export const isWhole = (digits: readonly number[]): boolean =>
  !digits.includes(0) && new Set(digits).size === digits.length

/** Cells put together by what is written on them; those without a mark belong to no group. */
export const groupsBy = <T>(cells: readonly T[], mark: (cell: T) => unknown): T[][] =>
  [...new Set(cells.map(mark))].filter(Boolean).map((it) => cells.filter((cell) => mark(cell) === it))
