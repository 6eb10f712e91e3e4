import { named, names } from './cast'
import { moveFor, usualNames } from './moves'
import { type Rig, withMoves } from './rig'

export const recipes: Record<string, () => Rig> = Object.fromEntries(
  names.map((name) => [name, () => withMoves(named(name), usualNames, moveFor)]),
)
export const rigOf = (path: string): Rig => recipes[path]!()
