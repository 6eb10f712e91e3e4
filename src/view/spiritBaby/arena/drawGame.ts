import { oneOf } from '../../../core/random'

/** The hub's cards that can open: 0 sudoku, 1 observation games, 2 calculation. */
const games = [0, 1, 2]

export const drawGame = (): number => oneOf(games)
