import type { Picture } from './kit'
import { recipes } from './recipes'

export type Table = Record<string, Picture>

const drawn = new Map<string, Table>()

/** The recipes that lie directly in a folder, by file name. Drawn when first asked for. */
export function picturesIn(folder: string): Table {
  let table = drawn.get(folder)
  if (!table) {
    const draw = recipes[folder]
    table = draw ? draw() : {}
    drawn.set(folder, table)
  }
  return table
}

export const folders = Object.keys(recipes)

/** The app's own: the server names all others, such as goods, lessons and books. */
export const isOwn = (path: string): boolean => /^(common|comp|game_res|pages(?!\/lessons)|spiritBaby)\b/.test(path)

export function pictureAt(path: string): Picture | undefined {
  const slash = path.lastIndexOf('/')
  const table = picturesIn(path.slice(0, slash))
  const file = path.slice(slash + 1)
  return Object.hasOwn(table, file) ? table[file] : undefined
}
