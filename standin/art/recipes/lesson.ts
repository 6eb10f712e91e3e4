import * as kit from '../kit'
import type { Recipes } from '.'

const things = ['red-apple', 'butterfly', 'soccer-ball', 'tropical-fish', 'balloon', 'locomotive']

/** For the lessons that the development shell plays. */
export const lesson: Recipes = {
  'lesson/image': () => Object.fromEntries(things.map((name) => [`${name}.png`, kit.icon(name, 120)])),
}
