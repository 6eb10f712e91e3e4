/*
 * Gathers the recipes of all modules in this folder into one table, from a picture folder to the
 * function that draws its contents. The modules take the `Recipes` type back from here by type
 * imports alone, which vanish at run time and so make no circular loading.
 */
import type { Picture } from '../kit'
import { activity } from './activity'
import { arena } from './arena'
import { bookPictures } from './books'
import { calculate } from './calculate'
import { classmates } from './classmates'
import { common } from './common'
import { course } from './course'
import { courseList } from './courseList'
import { evaluationReport } from './evaluationReport'
import { expand } from './expand'
import { gallery } from './gallery'
import { goods } from './goods'
import { growMap } from './growMap'
import { homepage } from './homepage'
import { keyBoards } from './keyBoards'
import { launch } from './launch'
import { lesson } from './lesson'
import { login } from './login'
import { mall } from './mall'
import { me } from './me'
import { olderPet } from './olderPet'
import { pictureBook } from './pictureBook'
import { questions } from './questions'
import { register } from './register'
import { review } from './review'
import { sign } from './sign'
import { sleepStory } from './sleepStory'
import { spiritBaby } from './spiritBaby'
import { sudoku } from './sudoku'
import { sudokuBoards } from './sudokuBoards'
import { watchGames } from './watchGames'

/** By folder: what draws the pictures that lie directly in it. */
export type Recipes = Record<string, () => Record<string, Picture>>

/**
 * Only the functions are copied here; nothing is drawn yet. A folder must belong to one module: if
 * two name the same one, the later spread replaces the whole earlier function, and its pictures
 * are lost rather than merged.
 */
export const recipes: Recipes = {
  ...activity,
  ...arena,
  ...bookPictures,
  ...calculate,
  ...classmates,
  ...common,
  ...course,
  ...courseList,
  ...evaluationReport,
  ...expand,
  ...gallery,
  ...goods,
  ...growMap,
  ...homepage,
  ...keyBoards,
  ...launch,
  ...lesson,
  ...login,
  ...mall,
  ...me,
  ...olderPet,
  ...pictureBook,
  ...questions,
  ...register,
  ...review,
  ...sign,
  ...sleepStory,
  ...spiritBaby,
  ...sudoku,
  ...sudokuBoards,
  ...watchGames,
}
