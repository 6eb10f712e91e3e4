/*
 * Draws the animal characters as SVG pictures: whole standing figures, faces on round plates, and
 * heads that lean over an edge. One table pairs each character with an emoji name for the face and
 * a colour name for the clothes, and the functions that take a character look up there what they
 * need. A face name has to exist in the icon set, since emoji throws on one it can't find.
 */
import { type Colour, colours } from './colours'
import { emoji } from './emoji'
import { type Picture, picture } from './picture'
import { disc, stroke } from './pieces'

/** The app's cartoon friends: each has a face and a jersey, the same on every screen. */
export const friends = {
  rokko: ['fox', 'sky'],
  tivvy: ['rabbit-face', 'rose'],
  qvt: ['robot', 'teal'],
  pell: ['hamster', 'orange'],
  bimbam: ['panda', 'leaf'],
  yn: ['unicorn', 'plum'],
  jorp: ['frog', 'sun'],
  morv: ['tiger-face', 'teal'],
  dessa: ['koala', 'red'],
} as const satisfies Record<string, readonly [face: string, jersey: Colour]>

export type Friend = keyof typeof friends

/** A standing figure with an animal's head, waving. */
export function figure(head: string, jersey: Colour, height = 400): Picture {
  const [cloth, dark] = colours[jersey]
  const skin = '#7b5236'
  // The coordinates below suit a figure 400 high and 248 wide, and the group's scale fits them to
  // the wanted height. Later shapes cover earlier ones: the head comes last, as its box reaches
  // down to 238 and the jersey starts at 226.
  return picture(
    height * 0.62,
    height,
    `<g transform="scale(${height / 400})">` +
      `<ellipse cx="124" cy="386" rx="78" ry="11" fill="#000" opacity=".12"/>` +
      stroke('M98 320v46M150 320v46', 34, dark) +
      stroke('M90 374h16M142 374h16', 24, skin) +
      stroke('M74 248q-40 18 -44 54', 30, dark) +
      stroke('M174 248q42 -8 50 -50', 30, dark) +
      disc(30, 306, 16, skin) +
      disc(224, 194, 16, skin) +
      `<path d="M72 226h104q14 0 16 16l8 78q1 18 -17 18h-118q-18 0 -17 -18l8 -78q2 -16 16 -16z" fill="${cloth}"/>` +
      `<path d="M52 300l-2 20q-1 18 17 18h114q18 0 17 -18l-2 -20z" fill="${dark}"/>` +
      disc(124, 268, 20, '#fff', 0.9) +
      disc(124, 268, 11, dark) +
      `${emoji(head, 18, 26, 212)}</g>`,
  )
}

export const friend = (who: Friend, height = 400): Picture => figure(friends[who][0], friends[who][1], height)

/** A friend's face on a round plate. */
export const portrait = (who: Friend, size = 100): Picture =>
  picture(
    size,
    size,
    disc(size / 2, size / 2, size / 2, '#fff') +
      disc(size / 2, size / 2, size * 0.45, colours[friends[who][1]][0]) +
      emoji(friends[who][0], size * 0.17, size * 0.16, size * 0.66),
  )

/** A friend looking over the upper edge of a board. */
export const peeking = (who: Friend, width = 150): Picture => {
  const paw = (x: number) =>
    disc(x, width * 0.79, width * 0.09, '#7b5236') + disc(x, width * 0.77, width * 0.085, '#8f6242')
  // Paws follow the face so that they lie over it. Their lower disc ends at 0.79 + 0.09 = 0.88 of
  // the width, just the picture's height: 132 for a width of 150.
  return picture(
    width,
    width * 0.88,
    emoji(friends[who][0], width * 0.1, 0, width * 0.8) + paw(width * 0.12) + paw(width * 0.88),
  )
}
