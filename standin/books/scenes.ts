/*
 * Turns a ground and a string of things into one picture: draw cuts the string at ", ", and thing
 * reads and places each piece. Later pieces are painted over earlier ones.
 */
import { friend } from '../art/friends'
import * as kit from '../art/kit'
import type { Name } from '../art/skeletons/cast'

const pond = (w: number, h: number) =>
  kit.on(
    kit.hills(w, h),
    `<ellipse cx="${w / 2}" cy="${h * 0.86}" rx="${w * 0.62}" ry="${h * 0.3}" fill="#fff6e2"/><ellipse cx="${w / 2}" cy="${h * 0.87}" rx="${w * 0.6}" ry="${h * 0.28}" fill="#6cc7ee"/>`,
  )

const grounds = { hills: kit.hills, night: kit.night, sea: kit.sea, room: kit.room, space: kit.space, pond }

export interface Scene {
  ground: keyof typeof grounds
  /** "name x foot height", parted by ", ": a friend or an emoji. "+70*3" after x: three, 70 apart. */
  things: string
}

function thing(text: string): string {
  const [, name, start, step = '0', count = '1', foot, size] =
    /^(\S+) (\d+)(?:\+(\d+)\*(\d+))? (\d+) (\d+)$/.exec(text) ?? []
  // Stops at a misspelt piece, such as one without a size, instead of leaving a gap in the
  // picture.
  if (!name) throw new Error(`no thing "${text}"`)
  const height = Number(size)
  // A foot of 480 and a height of 110 give a top of 370, so things with the same foot stand on one
  // line.
  const top = Number(foot) - height
  return Array.from({ length: Number(count) }, (_, i) => {
    const x = Number(start) + Number(step) * i
    return kit.hasEmoji(name)
      ? kit.emoji(name, x - height / 2, top, height)
      : kit.at(friend(name as Name, height), x - height * 0.36, top)
  }).join('')
}

/** `down`: how far the things move into a higher picture. */
export const draw = ({ ground, things }: Scene, w: number, h: number, down = 0): kit.Picture =>
  kit.on(grounds[ground](w, h), `<g transform="translate(0 ${down})">${things.split(', ').map(thing).join('')}</g>`)
