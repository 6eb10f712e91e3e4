import { type Ease, ease } from './tween'

/** The ".sk" file. Distances are points, angles degrees, times milliseconds. */
export interface SkeletonFile {
  /** Where a picture lies on the sheet, and which of its points sits on the joint. */
  pictures: Record<string, readonly [x: number, y: number, w: number, h: number, pivotX: number, pivotY: number]>
  /** From back to front, whichever part they hang in. */
  parts: readonly Part[]
  /** By skin and part, the pictures that differ from the usual ones. */
  skins?: Record<string, Record<string, string>>
  /** A text stands for the move of that name. */
  moves: Record<string, MoveFile | string>
}

/** A part at rest. Numbers that are left out are 0, or 1 for scale and alpha. */
export interface Part {
  name: string
  /** The part it hangs in and moves, turns, grows and fades with. */
  in?: string
  x?: number
  y?: number
  rotation?: number
  scaleX?: number
  scaleY?: number
  alpha?: number
  picture?: string
}

export interface MoveFile {
  ms: number
  /** By part. */
  keys: Record<string, Tracks>
}

/** Place and turn are added to the rest pose, scale multiplies it, alpha and picture take its place. */
export interface Tracks {
  x?: readonly Key[]
  y?: readonly Key[]
  rotation?: readonly Key[]
  scaleX?: readonly Key[]
  scaleY?: readonly Key[]
  alpha?: readonly Key[]
  picture?: readonly (readonly [time: number, picture: string])[]
}

/** The ease leads to this key from the one before. Two keys at one time make a jump. */
export type Key = readonly [time: number, value: number, ease?: keyof typeof ease]

const channels = ['x', 'y', 'rotation', 'scaleX', 'scaleY', 'alpha'] as const
type Channel = (typeof channels)[number]

interface Track {
  part: number
  channel: Channel
  keys: readonly { time: number; value: number; ease: Ease }[]
}

interface Swap {
  part: number
  keys: readonly { time: number; picture: number }[]
}

export interface Move {
  name: string
  ms: number
  tracks: readonly Track[]
  swaps: readonly Swap[]
}

type Rest = Record<Channel, number> & { name: string; parent: number }

/** A checked file with all names turned into indexes. No picture is -1. */
export interface Skeleton {
  pictures: readonly { x: number; y: number; w: number; h: number; pivotX: number; pivotY: number }[]
  parts: readonly Rest[]
  /** The indexes of all parts, each after that of the part it hangs in. */
  order: readonly number[]
  /** The picture of every part; the first skin is the usual one. */
  skins: readonly { name: string; pictures: readonly number[] }[]
  moves: readonly Move[]
  moveIndex: ReadonlyMap<string, number>
}

/** One part as it stands now: its own values, and their matrix in the whole figure. */
export interface PartPose extends Record<Channel, number> {
  a: number
  b: number
  c: number
  d: number
  tx: number
  ty: number
  picture: number
}

/** Throws when names in the file don't fit together. */
export function readSkeleton(bytes: ArrayBuffer): Skeleton {
  const file = JSON.parse(new TextDecoder().decode(bytes)) as SkeletonFile
  const pictureNames = Object.keys(file.pictures)
  const partNames = file.parts.map((part) => part.name)
  const find = (names: readonly string[], name: string | undefined) => {
    if (!name) return -1
    const index = names.indexOf(name)
    if (index < 0) throw new Error(`the skeleton has no "${name}"`)
    return index
  }
  const parts = file.parts.map(({ x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1, alpha = 1, ...part }) => {
    return { x, y, rotation, scaleX, scaleY, alpha, name: part.name, parent: find(partNames, part.in) }
  })
  const usual = file.parts.map((part) => find(pictureNames, part.picture))
  const changes: Required<SkeletonFile>['skins'] = { '': {}, ...file.skins }
  const skins = Object.entries(changes).map(([name, changed]) => {
    const pictures = [...usual]
    for (const [part, picture] of Object.entries(changed)) pictures[find(partNames, part)] = find(pictureNames, picture)
    return { name, pictures }
  })
  const read = (name: string): Move => {
    let move = file.moves[name]
    if (typeof move === 'string') move = file.moves[move]
    if (!move || typeof move === 'string') throw new Error(`the skeleton has no move for "${name}"`)
    const tracks: Track[] = []
    const swaps: Swap[] = []
    for (const [partName, changes] of Object.entries(move.keys)) {
      const part = find(partNames, partName)
      for (const channel of channels) {
        const keys = changes[channel]?.map(([time, value, how]) => ({
          time,
          value,
          ease: ease[how ?? 'linear'] ?? ease.linear,
        }))
        if (keys?.length) tracks.push({ part, channel, keys })
      }
      const keys = changes.picture?.map(([time, picture]) => ({ time, picture: find(pictureNames, picture) }))
      if (keys?.length) swaps.push({ part, keys })
    }
    return { name, ms: move.ms, tracks, swaps }
  }
  const names = Object.keys(file.moves)
  return {
    pictures: Object.values(file.pictures).map(([x, y, w, h, pivotX, pivotY]) => ({ x, y, w, h, pivotX, pivotY })),
    parts,
    order: parentsFirst(parts),
    skins,
    moves: names.map(read),
    moveIndex: new Map(names.map((name, i) => [name, i])),
  }
}

function parentsFirst(parts: readonly Rest[]): number[] {
  const depth = (part: Rest): number => {
    let steps = 0
    for (let at = part; at.parent >= 0; at = parts[at.parent]!)
      if (++steps > parts.length) throw new Error(`"${part.name}" hangs in itself`)
    return steps
  }
  const depths = parts.map(depth)
  return parts.map((_, i) => i).sort((a, b) => depths[a]! - depths[b]!)
}

export const findMove = ({ moves, moveIndex }: Skeleton, nameOrIndex: string | number): Move | undefined =>
  moves[typeof nameOrIndex === 'number' ? nameOrIndex : (moveIndex.get(nameOrIndex) ?? -1)]

/** Below 0 when there is none of that name. */
export const findSkin = ({ skins }: Skeleton, name: string): number =>
  name ? skins.findIndex((skin) => skin.name === name) : -1

export const newPose = ({ parts }: Skeleton): PartPose[] =>
  parts.map(({ x, y, rotation, scaleX, scaleY, alpha }) => {
    return { x, y, rotation, scaleX, scaleY, alpha, a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0, picture: -1 }
  })

/** Where every part stands at a time of a move. Writes over the given pose, so that nothing is made new sixty times a second. */
export function poseAt(
  { parts, order, skins }: Skeleton,
  move: Move,
  time: number,
  skin: number,
  pose: PartPose[],
): void {
  const pictures = skins[skin]!.pictures
  for (let i = 0; i < parts.length; i++) {
    const [part, rest] = [pose[i]!, parts[i]!]
    part.x = rest.x
    part.y = rest.y
    part.rotation = rest.rotation
    part.scaleX = rest.scaleX
    part.scaleY = rest.scaleY
    part.alpha = rest.alpha
    part.picture = pictures[i]!
  }
  for (const { part, channel, keys } of move.tracks) {
    const value = valueAt(keys, time)
    if (channel === 'alpha') pose[part]!.alpha = value
    else if (channel === 'scaleX' || channel === 'scaleY') pose[part]![channel] *= value
    else pose[part]![channel] += value
  }
  for (const { part, keys } of move.swaps)
    for (const key of keys) if (key.time <= time) pose[part]!.picture = key.picture
  for (const i of order) place(pose[i]!, pose[parts[i]!.parent])
}

function valueAt(keys: Track['keys'], time: number): number {
  let next = 0
  while (next < keys.length && keys[next]!.time <= time) next++
  const before = keys[next - 1]
  const after = keys[next]
  if (!before) return after!.value
  if (!after) return before.value
  const part = (time - before.time) / (after.time - before.time)
  return before.value + (after.value - before.value) * after.ease(part)
}

function place(part: PartPose, parent: PartPose | undefined): void {
  const angle = (part.rotation * Math.PI) / 180
  const cos = Math.cos(angle)
  const sin = Math.sin(angle)
  const a = cos * part.scaleX
  const b = sin * part.scaleX
  const c = -sin * part.scaleY
  const d = cos * part.scaleY
  if (!parent) {
    part.a = a
    part.b = b
    part.c = c
    part.d = d
    part.tx = part.x
    part.ty = part.y
    return
  }
  part.a = parent.a * a + parent.c * b
  part.b = parent.b * a + parent.d * b
  part.c = parent.a * c + parent.c * d
  part.d = parent.b * c + parent.d * d
  part.tx = parent.a * part.x + parent.c * part.y + parent.tx
  part.ty = parent.b * part.x + parent.d * part.y + parent.ty
  part.alpha *= parent.alpha
}
