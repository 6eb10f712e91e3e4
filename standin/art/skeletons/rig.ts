import type { MoveFile, Part, SkeletonFile } from '../../../src/engine/common/skeletonData'
import { type Picture, picture, prefixIds } from '../kit'

/** Drawn around its joint, which lies at 0,0. */
export interface Drawing {
  box: readonly [left: number, top: number, right: number, bottom: number]
  svg: string
}

/** A figure without moves. Its part "all" carries the others, so that any move can lift or turn the whole. */
export interface Figure {
  pictures: Record<string, Drawing>
  parts: readonly Part[]
  skins?: SkeletonFile['skins']
}

export interface Rig extends Figure {
  moves: SkeletonFile['moves']
}

export const drawing = (left: number, top: number, right: number, bottom: number, svg: string): Drawing => ({
  box: [left, top, right, bottom],
  svg,
})

/** A kit picture held at a point given as part of its size: its middle, unless told otherwise. */
export const held = ({ width, height, svg }: Picture, x = 0.5, y = 0.5): Drawing =>
  drawing(
    -width * x,
    -height * y,
    width * (1 - x),
    height * (1 - y),
    `<g transform="translate(${-width * x} ${-height * y})">${svg}</g>`,
  )

/** The whole figure in another size, or elsewhere. */
export const scaled = <F extends Figure>(figure: F, scale: number, y = 0, x = 0): F => ({
  ...figure,
  parts: [
    { name: 'size', scaleX: scale, scaleY: scale, x, y },
    ...figure.parts.map((part) => (part.in ? part : { ...part, in: 'size' })),
  ],
})

/** Leaves out what the figure has no part or picture for, so that one move suits all figures. */
export function fitting(move: MoveFile, { parts, pictures }: Figure): MoveFile {
  const keys: MoveFile['keys'] = {}
  for (const [part, tracks] of Object.entries(move.keys)) {
    if (!parts.some(({ name }) => name === part)) continue
    const swaps = tracks.picture?.filter(([, name]) => !name || name in pictures)
    keys[part] = { ...tracks, picture: swaps?.length ? swaps : undefined }
  }
  return { ms: move.ms, keys }
}

/** Gives a figure moves of its own. */
export const doing = (figure: Figure, moves: Record<string, MoveFile>): Rig => ({
  ...figure,
  moves: Object.fromEntries(Object.entries(moves).map(([name, move]) => [name, fitting(move, figure)])),
})

/** Names that ask for the same move share it. */
export function withMoves(figure: Figure, names: readonly string[], choose: (name: string) => MoveFile): Rig {
  const first = new Map<MoveFile, string>()
  const moves: Rig['moves'] = {}
  for (const name of names) {
    const move = choose(name)
    moves[name] = first.get(move) ?? fitting(move, figure)
    if (!first.has(move)) first.set(move, name)
  }
  return { ...figure, moves }
}

/** Several rigs in one file, of which each move shows its own. */
export function oneOf(rigs: Record<string, Rig>): Rig {
  const all: Rig = { pictures: {}, parts: [], skins: {}, moves: {} }
  const parts: Part[] = []
  for (const [key, rig] of Object.entries(rigs)) {
    const own = (name: string) => `${key}/${name}`
    for (const [name, it] of Object.entries(rig.pictures)) all.pictures[own(name)] = it
    parts.push({ name: key, alpha: 0 })
    for (const part of rig.parts)
      parts.push({
        ...part,
        name: own(part.name),
        in: part.in ? own(part.in) : key,
        picture: part.picture && own(part.picture),
      })
    for (const [skin, changes] of Object.entries(rig.skins ?? {})) {
      all.skins![skin] ??= {}
      for (const [part, name] of Object.entries(changes)) all.skins![skin][own(part)] = own(name)
    }
    for (const [name, move] of Object.entries(rig.moves)) {
      if (typeof move === 'string') {
        all.moves[name] = move
        continue
      }
      const keys: MoveFile['keys'] = { [key]: { alpha: [[0, 1]] } }
      for (const [part, tracks] of Object.entries(move.keys))
        keys[own(part)] = { ...tracks, picture: tracks.picture?.map(([time, name]) => [time, name && own(name)]) }
      all.moves[name] = { ms: move.ms, keys }
    }
  }
  return { ...all, parts }
}

const GAP = 3

/** What a part shows at rest, in a skin or in a move. */
const shown = ({ parts, skins = {}, moves }: Rig): Set<string | undefined> => {
  const swaps = Object.values(moves).flatMap((move) => (typeof move === 'string' ? [] : Object.values(move.keys)))
  return new Set([
    ...parts.map(({ picture }) => picture),
    ...Object.values(skins).flatMap((changes) => Object.values(changes)),
    ...swaps.flatMap(({ picture = [] }) => picture.map(([, name]) => name)),
  ])
}

/** Packs the pictures on one sheet, in shelves from the tallest to the lowest; equal ones only once. */
export function build(rig: Rig): { file: SkeletonFile; sheet: Picture } {
  const used = shown(rig)
  const drawings = new Map<string, { names: string[]; svg: string; x: number; y: number; w: number; h: number }>()
  for (const [name, { box, svg }] of Object.entries(rig.pictures)) {
    if (!used.has(name)) continue
    const [left, top, right, bottom] = box
    const [x, y, w, h] = [Math.floor(left), Math.floor(top), Math.ceil(right - left) + 1, Math.ceil(bottom - top) + 1]
    const key = `${x} ${y} ${w} ${h} ${svg}`
    const known = drawings.get(key)
    if (known) known.names.push(name)
    else drawings.set(key, { names: [name], svg, x, y, w, h })
  }
  const all = [...drawings.values()].sort((a, b) => b.h - a.h)
  const area = all.reduce((sum, { w, h }) => sum + w * h, 0)
  const limit = Math.max(Math.sqrt(area) * 1.15, ...all.map(({ w }) => w))
  const pictures: Record<string, SkeletonFile['pictures'][string]> = {}
  let [left, top, shelf, right, sheet] = [0, 0, 0, 0, '']
  for (const [i, { names, svg, x, y, w, h }] of all.entries()) {
    if (left > 0 && left + w > limit) [left, top, shelf] = [0, top + shelf + GAP, 0]
    for (const name of names) pictures[name] = [left, top, w, h, -x, -y]
    sheet += `<svg x="${left}" y="${top}" width="${w}" height="${h}" viewBox="${x} ${y} ${w} ${h}">${prefixIds(svg, `s${i}-`)}</svg>`
    shelf = Math.max(shelf, h)
    left += w + GAP
    right = Math.max(right, left)
  }
  const { parts, skins, moves } = rig
  return { file: { pictures, parts, skins, moves }, sheet: picture(right, top + shelf, sheet) }
}
