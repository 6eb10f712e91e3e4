import type { Picture } from '../kit'
import type { Recipes } from '.'

/** What the boards show of the folder that all of sudoku shares. */
export const boardShare = (): Record<string, Picture> => ({})

export const sudokuBoards: Recipes = {}
