import { at, type Colour, colours, disc, type Picture, picture } from './kit'
import { type Name, named } from './skeletons/cast'
import { moveFor } from './skeletons/moves'
import type { Figure } from './skeletons/rig'

// The cast of the moving figures, standing still: the same faces in every picture.

/** How each part is turned against its joint, in degrees. */
type Pose = Record<string, number>

const waving: Pose = { armR: -112 }

/** Parts lie in the order in which they are drawn, each placed by the one it hangs in. */
export function still({ parts, pictures }: Figure, pose: Pose = {}, from?: string): string {
  const placed = new Map<string, string>()
  let svg = ''
  for (const { name, in: holder, x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1, alpha = 1, picture } of parts) {
    const above = holder && placed.get(holder)
    if (alpha === 0 || (from && name !== from && above === undefined)) continue
    const own = `translate(${x} ${y}) rotate(${pose[name] ?? rotation}) scale(${scaleX} ${scaleY})`
    const transform = name === from ? '' : `${above ?? ''}${own}`
    placed.set(name, transform)
    if (picture) svg += `<g transform="${transform}">${pictures[picture]!.svg}</g>`
  }
  return svg
}

/** How a figure stands at the end of a move, whose turns begin at rest. */
const poseOf = ({ parts }: Figure, move: string): Pose => {
  const { keys } = moveFor(move)
  return Object.fromEntries(
    parts.map(({ name, rotation = 0 }) => [name, rotation + (keys[name]?.rotation?.at(-1)?.[1] ?? 0)]),
  )
}

/** From head to toe, waving unless told otherwise. Its feet stand on the picture's lower edge. */
export const friend = (name: Name, height = 400, waves: boolean | string = true): Picture => {
  const scale = height / 500
  return picture(
    360 * scale,
    height,
    `<g transform="translate(${180 * scale} ${height - 4}) scale(${scale})"><ellipse rx="84" ry="9" cy="-4" fill="#000" opacity=".12"/>${still(named(name), typeof waves === 'string' ? poseOf(named(name), waves) : waves ? waving : {})}</g>`,
  )
}

/** Only the head, its chin on the lower edge. */
export const face = (name: Name, width = 120): Picture => {
  const scale = width / 320
  return picture(
    width,
    width,
    `<g transform="translate(${width / 2} ${width - 4}) scale(${scale})">${still(named(name), {}, 'head')}</g>`,
  )
}

/** A face on a round plate. */
export const portrait = (name: Name, size = 100, colour: Colour = 'cream'): Picture =>
  picture(
    size,
    size,
    disc(size / 2, size / 2, size / 2, '#fff') +
      disc(size / 2, size / 2, size * 0.45, colours[colour][0]) +
      at(face(name, size * 0.86), size * 0.07, size * 0.02),
  )
