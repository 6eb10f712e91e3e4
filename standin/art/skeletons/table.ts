import { hasEmoji } from '../kit'
import { single } from './body'
import { named, names } from './cast'
import { beams, bursting, clip, icon, popping, stars, turning } from './effects'
import { games } from './games'
import { moveFor, usualNames } from './moves'
import { others } from './others'
import { pet } from './pet'
import { type Figure, type Rig, withMoves } from './rig'
import { start } from './start'
import { decoration, world } from './world'

/** By folder, then by file. */
const tables = [start, pet, games, world, others]

/** What a file without a recipe shows; the first that fits its name. */
const guesses: [RegExp, () => Figure][] = [
  [/rk/, () => named('rokko')],
  [/bm/, () => named('bimbam')],
  [/yoni/, () => named('yn')],
  [/cao|tree|hua|tumbo/, () => single(icon('potted-plant', 160))],
]

const success = () =>
  clip(1200, turning(beams(170), 1200), popping(icon('glowing-star', 150), 1200), bursting(stars, 10, 170, 1200))

function guess(name: string): Rig {
  if (/^eff_|guang|xing|star|lihua|glow/.test(name)) {
    const rig = success()
    return { ...rig, moves: { ...Object.fromEntries(usualNames.map((one) => [one, 'stand'])), ...rig.moves } }
  }
  const who = names.find((one) => name.includes(one))
  if (!who && hasEmoji(name)) return decoration(name)
  const figure = who ? named(who) : (guesses.find(([pattern]) => pattern.test(name))?.[1]() ?? named('pimmo'))
  return withMoves(figure, usualNames, moveFor)
}

/** By the path without its ending. */
export function rigOf(path: string): Rig {
  const slash = path.lastIndexOf('/')
  const name = path.slice(slash + 1)
  const recipe = tables.map((table) => table[path.slice(0, slash)]?.[name]).find(Boolean)
  return recipe ? recipe() : guess(name)
}
