import { emoji } from '../kit'
import { single } from './body'
import { type Name, named, names } from './cast'
import { lessonPages } from './lessons'
import { mainPages } from './mainPages'
import { moveFor, usualNames } from './moves'
import { drawing, type Figure, type Rig, withMoves } from './rig'
import { startPages } from './start'

const standing = (icon: string, size = 160) =>
  single(drawing(-size / 2, -size, size / 2, 0, emoji(icon, -size / 2, -size, size)))
const centred = (icon: string, size = 200) =>
  single(drawing(-size / 2, -size / 2, size / 2, size / 2, emoji(icon, -size / 2, -size / 2, size)))

/** What a file without a recipe shows; the first that fits its name. */
const guesses: [RegExp, () => Figure][] = [
  [/^eff_|guang|xing|star|lihua|glow|piaodai/, () => centred('glowing-star')],
  [/girl/, () => named('girl')],
  [/boy/, () => named('boy')],
  [/tumbo|cao|tree|hua/, () => standing('potted-plant')],
  [/click|finger|jiantou/, () => centred('backhand-index-pointing-up', 90)],
  [/rk|rokko/, () => named('rokko')],
  [/bm|bimbam/, () => named('bimbam')],
  [/yoni/, () => named('yn')],
]

function guess(path: string): Figure {
  const name = path.slice(path.lastIndexOf('/') + 1)
  const who = names.find((one: Name) => name.includes(one))
  if (who) return named(who)
  return (guesses.find(([pattern]) => pattern.test(name))?.[1] ?? (() => named('pimmo')))()
}

const recipes: Record<string, () => Rig> = { ...lessonPages, ...mainPages, ...startPages }

/** By the path without its ending. */
export const rigOf = (path: string): Rig => recipes[path]?.() ?? withMoves(guess(path), usualNames, moveFor)
