// biome-ignore-all format: keys side by side
import type { Key, Part, Tracks } from '../../../src/engine/common/skeletonData'
import { disc, emoji, type Ground, lettering, textWidth } from '../kit'
import { type Drawing, drawing, oneOf, type Rig } from './rig'

/** A picture of an effect, and what becomes of it while the effect plays. */
export interface Piece extends Omit<Part, 'name' | 'in' | 'picture'> {
  is: Drawing
  moves?: Tracks
}

/** An effect of `ms` milliseconds. Its pieces lie around 0,0, from back to front. */
export const clip = (ms: number, ...pieces: (Piece | readonly Piece[])[]): Rig => {
  const rig: Rig = { pictures: {}, parts: [], moves: {} }
  const keys: Record<string, Tracks> = {}
  for (const [i, { is, moves, ...part }] of pieces.flat().entries()) {
    const name = `${i}`
    rig.pictures[name] = is
    rig.parts = [...rig.parts, { ...part, name, picture: name }]
    if (moves) keys[name] = moves
  }
  return { ...rig, moves: { stand: { ms, keys } } }
}

/** Several effects in one file, each a move of its own. */
export const clips = (all: Record<string, Rig>): Rig =>
  oneOf(Object.fromEntries(Object.entries(all).map(([name, rig]) => [name, { ...rig, moves: { [name]: rig.moves.stand! } }])))

/** A file with a single effect, under the name by which it is played. */
export const only =
  (name: string, rig: () => Rig): (() => Rig) =>
  () =>
    clips({ [name]: rig() })

// pictures, centred on 0,0

export const icon = (name: string, size = 64): Drawing => {
  const half = size / 2
  return drawing(-half, -half, half, half, emoji(name, -half, -half, size))
}

export const words = (text: string, size: number, ground: Ground = 'orange'): Drawing => {
  const [w, h] = [textWidth(text, size) / 2 + size / 5, size * 0.8]
  return drawing(-w, -h, w, h, lettering(text, 0, 0, size, ground))
}

export const glow = (r: number, colour = '#fff3b0'): Drawing =>
  drawing(
    -r,
    -r,
    r,
    r,
    `<defs><radialGradient id="g"><stop stop-color="#fff"/><stop offset=".35" stop-color="${colour}" stop-opacity=".85"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient></defs>${disc(0, 0, r, 'url(#g)')}`,
  )

/** Beams of light, drawn at half their size: they are soft enough for that. */
export const beams = (r: number, colour = '#ffe27a', count = 10): Piece => {
  const half = r / 2
  const at = (step: number) =>
    `${(Math.cos((step * Math.PI) / count) * half).toFixed(1)} ${(Math.sin((step * Math.PI) / count) * half).toFixed(1)}`
  const all = Array.from({ length: count }, (_, i) => `M0 0L${at(i * 2 - 0.5)}L${at(i * 2 + 0.5)}z`).join('')
  const light = `<radialGradient id="b" gradientUnits="userSpaceOnUse" r="${half}" cx="0" cy="0"><stop stop-color="${colour}"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>`
  const is = drawing(-half, -half, half, half, `<defs>${light}</defs><path d="${all}" fill="url(#b)"/>`)
  return { is, scaleX: 2, scaleY: 2 }
}

export const ring = (r: number, colour = '#fff', width = 8): Drawing =>
  drawing(-r - width, -r - width, r + width, r + width, `<circle r="${r}" fill="none" stroke="${colour}" stroke-width="${width}"/>`)

const papers = ['#ff7d6e', '#ffd43b', '#4fb3ea', '#8edb6b', '#cdbcff', '#ff9d4d'].map((colour, i) =>
  drawing(-12, -12, 12, 12, i % 2 ? disc(0, 0, 8, colour) : `<rect x="-10" y="-6" width="20" height="12" rx="3" fill="${colour}"/>`),
)

export const stars = [icon('star', 44), icon('sparkles', 52), icon('glowing-star', 48)]

// how pieces move

/** From 0 to 1, and always the same for the same numbers, so that a file never changes. */
const chance = (i: number, n = 1) => {
  const value = Math.sin(i * 127.1 + n * 311.7) * 43758.5453
  return value - Math.floor(value)
}

const grow = (keys: readonly Key[]): Tracks => ({ scaleX: keys, scaleY: keys })

/** Springs up, stays, and goes unless told to remain. */
export const popping = (
  is: Drawing,
  ms: number,
  { from = 0, stays = false, ...place }: Partial<Piece> & { from?: number; stays?: boolean } = {},
): Piece => ({
  is,
  ...place,
  moves: {
    ...grow([[from, 0], [from + 380, 1, 'backOut']]),
    alpha: [[from, 0], [from + 60, 1], ...(stays ? [] : ([[ms - 220, 1], [ms, 0]] as const))],
  },
})

/** Turns a piece behind the others. It repeats without a jump when `degrees` is a whole step of its beams. */
export const turning = (piece: Piece, ms: number, degrees = 36, fades = true): Piece => ({
  ...piece,
  moves: {
    rotation: [[0, 0], [ms, degrees]],
    ...(fades && { ...grow([[0, 0.2], [350, 1, 'quadOut']]), alpha: [[0, 0], [200, 1], [ms - 300, 1], [ms, 0]] }),
  },
})

/** A ring that widens and fades. */
export const wave = (ms: number, r = 90, colour = '#fff', from = 0): Piece => ({
  is: ring(r, colour),
  moves: { ...grow([[from, 0.2], [ms, 1.1, 'quadOut']]), alpha: [[from, 0], [from, 0.9], [ms, 0, 'quadIn']] },
})

/** Out of the middle to all sides, and down a little at the end. */
export const bursting = (of: readonly Drawing[], count: number, reach: number, ms: number, from = 0): Piece[] =>
  Array.from({ length: count }, (_, i) => {
    const angle = ((i + chance(i) * 0.7) / count) * Math.PI * 2
    const far = reach * (0.55 + chance(i, 2) * 0.45)
    const [x, y] = [Math.cos(angle) * far, Math.sin(angle) * far]
    const start = from + chance(i, 3) * 80
    const [there, end] = [start + (ms - from) * 0.5, ms]
    return {
      is: of[i % of.length]!,
      moves: {
        x: [[start, 0], [there, x, 'quadOut'], [end, x * 1.1]],
        y: [[start, 0], [there, y, 'quadOut'], [end, y + reach * 0.3, 'quadIn']],
        rotation: [[start, 0], [end, 360 * (chance(i, 4) - 0.5)]],
        ...grow([[start, 0.2], [there, 0.7 + chance(i, 5) * 0.5, 'quadOut']]),
        alpha: [[start, 0], [start, 1], [there, 1], [end, 0]],
      },
    }
  })

export const confetti = (count: number, reach: number, ms: number, from = 0) => bursting(papers, count, reach, ms, from)

/** Many of a thing, here and there, in different sizes, at rest. */
export const strewn = (is: Drawing, count: number, w: number, h: number): Piece[] =>
  Array.from({ length: count }, (_, i) => {
    const size = 0.4 + chance(i, 3) * 0.8
    return { is, x: (chance(i) - 0.5) * w, y: (chance(i, 2) - 0.5) * h, scaleX: size, scaleY: size }
  })

/** Twinkle here and there in a loop. */
export const twinkling = (of: readonly Drawing[], count: number, w: number, h: number, ms: number): Piece[] =>
  Array.from({ length: count }, (_, i) => {
    const at = chance(i, 6) * (ms - 600)
    return {
      is: of[i % of.length]!,
      x: (chance(i) - 0.5) * w,
      y: (chance(i, 2) - 0.5) * h,
      moves: {
        ...grow([[at, 0], [at + 300, 0.6 + chance(i, 3) * 0.5, 'sineInOut'], [at + 600, 0, 'sineInOut']]),
        rotation: [[at, -20], [at + 600, 20]],
      },
    }
  })

/** Falls through a box without end: every piece passes the lower edge and comes in again at the top. */
export const falling = (of: readonly Drawing[], count: number, w: number, h: number, ms: number, slant = 0): Piece[] =>
  Array.from({ length: count }, (_, i) => {
    const at = chance(i, 2)
    const wrap = (1 - at) * ms
    const [top, here] = [-h / 2, -h / 2 + at * h]
    return {
      is: of[i % of.length]!,
      x: (chance(i) - 0.5) * w,
      moves: {
        y: [[0, here], [wrap, h / 2], [wrap, top], [ms, here]],
        ...(slant && { x: [[0, (at - 0.5) * slant], [wrap, slant / 2], [wrap, -slant / 2], [ms, (at - 0.5) * slant]] }),
      },
    }
  })

/** Soap bubbles and the like: falling, turned round. */
export const rising = (of: readonly Drawing[], count: number, w: number, h: number, ms: number): Piece[] =>
  falling(of, count, w, h, ms).map((piece) => ({ ...piece, moves: { ...piece.moves, y: piece.moves!.y!.map(([time, y]): Key => [time, -y]) } }))

export const bubble = (r: number): Drawing =>
  drawing(
    -r - 3,
    -r - 3,
    r + 3,
    r + 3,
    `<circle r="${r}" fill="#e9faff" opacity=".45"/><circle r="${r}" fill="none" stroke="#fff" stroke-width="4" opacity=".9"/><path d="M${-r * 0.6} ${-r * 0.2}A${r * 0.65} ${r * 0.65} 0 0 1 ${-r * 0.1} ${-r * 0.62}" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round"/>`,
  )

/** Paper ribbons that fly up from below and sink to both sides. */
export const streamers = (ms = 1900): Rig => {
  const curl = (colour: string) =>
    drawing(
      -70,
      -20,
      70,
      20,
      `<path d="M-62 6Q-46 -22 -30 0T2 0T34 0T62 -6" fill="none" stroke="${colour}" stroke-width="11" stroke-linecap="round"/>`,
    )
  return clip(ms, bursting(['#ff7d6e', '#ffd43b', '#4fb3ea', '#8edb6b', '#cdbcff'].map(curl), 12, 330, ms), confetti(26, 400, ms))
}

/** Swings up and down in a loop, each a little after the other. */
export const floating = (is: Drawing, ms: number, height = 12, place: Partial<Piece> = {}): Piece => ({
  is,
  ...place,
  moves: { y: [[0, 0], [ms / 2, -height, 'sineInOut'], [ms, 0, 'sineInOut']] },
})
