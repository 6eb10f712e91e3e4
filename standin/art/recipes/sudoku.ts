import type { Recipes } from '.'
import { boardShare } from './sudokuBoards'

const game = 'spiritBaby/arena/sudoku_game'

export const sudoku: Recipes = {
  [`${game}/config_share`]: () => ({
    ...boardShare(),
  }),
}
