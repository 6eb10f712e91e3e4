/** The digits of a grid, row by row; 0 is an empty cell. */
export type Grid = readonly number[]

export interface Rules {
  digits: readonly number[]
  /** For each cell the other cells that must not hold the same digit. */
  peers: readonly (readonly number[])[]
  /** A further rule of the variant: whether a digit may stand in a cell. */
  allows?(grid: Grid, cell: number, digit: number): boolean
}

/** The `peers` of all cells, from groups that hold no digit twice. */
export const peersIn = (groups: readonly (readonly number[])[]): number[][] => {
  const cells = [...new Set(groups.flat())].sort((a, b) => a - b)
  return cells.map((cell) => [...new Set(groups.filter((group) => group.includes(cell)).flat())])
}

/** All fillings that keep the rules; `order` tells which digits are tried first. */
export function* solutions(
  { digits, peers, allows }: Rules,
  given: Grid,
  order = (choices: number[]) => choices,
): Generator<number[]> {
  const grid = [...given]
  const choicesFor = (cell: number) => {
    const taken = peers[cell]!.reduce((mask, peer) => mask | (1 << grid[peer]!), 0)
    return digits.filter((digit) => !(taken & (1 << digit)) && (!allows || allows(grid, cell, digit)))
  }

  function* fill(): Generator<number[]> {
    let at = -1
    let fewest: number[] = []
    for (const [cell, digit] of grid.entries()) {
      if (digit) continue
      const choices = choicesFor(cell)
      if (at >= 0 && choices.length >= fewest.length) continue
      at = cell
      fewest = choices
      if (choices.length < 2) break
    }
    if (at < 0) yield [...grid]
    for (const digit of order(fewest)) {
      grid[at] = digit
      yield* fill()
      grid[at] = 0
    }
  }
  yield* fill()
}

export function hasOneSolution(rules: Rules, grid: Grid): boolean {
  const all = solutions(rules, grid)
  return !all.next().done && !!all.next().done
}
