import { type Colour, colours } from './colours'

// Pieces are SVG text at a place. Each stays within the box that it is given, rim and edge included.

/** How far a plate's face stands above its lower edge. */
export const depth = (w: number, h: number): number => Math.min(8, Math.min(w, h) / 9)

/** A plate that can be pressed or written on: white rim, face, edge below, light above. */
export function plate(x: number, y: number, w: number, h: number, colour: Colour, radius = Infinity): string {
  const [face, edge] = colours[colour]
  const low = depth(w, h)
  const rim = low * 0.6
  const [width, height] = [w - rim, h - rim - low]
  const r = Math.min(radius, width / 2, height / 2)
  const rect = (top: number, fill: string, more = '') =>
    `<rect x="${x + rim / 2}" y="${top}" width="${width}" height="${height}" rx="${r}" fill="${fill}"${more}/>`
  const light = Math.min(12, height / 6)
  const shine = width - r - rim * 2
  return (
    rect(y + rim / 2 + low, edge) +
    rect(y + rim / 2, face, ` stroke="#fff" stroke-width="${rim}"`) +
    (shine > light
      ? `<rect x="${x + (w - shine) / 2}" y="${y + rim * 2}" width="${shine}" height="${light}" rx="${light / 2}" fill="#fff" opacity=".45"/>`
      : '')
  )
}

/** A quiet area to put things on, without light or edge. */
export const area = (x: number, y: number, w: number, h: number, fill: string, radius = 24, opacity = 1): string =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${Math.min(radius, w / 2, h / 2)}" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`

export const disc = (x: number, y: number, r: number, fill: string, opacity = 1): string =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`

/** How far a picture's colours may go on past its edges: no seam shows where it is stretched or joined. */
export const BLEED = 3

/** Fills a picture, and so far past its edges. */
export const cover = (w: number, h: number, fill: string, opacity = 1): string =>
  area(-BLEED, -BLEED, w + 2 * BLEED, h + 2 * BLEED, fill, 0, opacity)

/** A round-ended line along an SVG path. */
export const stroke = (path: string, width: number, colour = '#fff'): string =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`

export type Direction = 'left' | 'right' | 'up' | 'down'
const turns: Record<Direction, number> = { left: 0, up: 90, right: 180, down: 270 }

/** An angle mark in a square of the given size. */
export const chevron = (x: number, y: number, size: number, to: Direction = 'left', colour = '#fff'): string =>
  `<g transform="rotate(${turns[to]} ${x + size / 2} ${y + size / 2})">${stroke(
    `M${x + size * 0.62} ${y + size * 0.16}L${x + size * 0.3} ${y + size / 2}l${size * 0.32} ${size * 0.34}`,
    size * 0.2,
    colour,
  )}</g>`

export const cross = (x: number, y: number, size: number, colour = '#fff'): string => {
  const [near, far] = [size * 0.2, size * 0.8]
  return stroke(
    `M${x + near} ${y + near}L${x + far} ${y + far}M${x + far} ${y + near}L${x + near} ${y + far}`,
    size * 0.2,
    colour,
  )
}

export const tick = (x: number, y: number, size: number, colour: string = colours.leaf[1]): string =>
  stroke(
    `M${x + size * 0.16} ${y + size * 0.54}l${size * 0.24} ${size * 0.26}l${size * 0.44} ${-size * 0.54}`,
    size * 0.18,
    colour,
  )

/** A fat star in a square, earned or still grey. */
export function star(x: number, y: number, size: number, earned = true): string {
  const [face, edge] = earned ? ['#ffd43b', '#e8a92c'] : ['#dde1e7', '#b3bac4']
  const points = Array.from({ length: 10 }, (_, i) => {
    const r = size * (i % 2 ? 0.23 : 0.42)
    const angle = (Math.PI * i) / 5
    return `${(x + size / 2 + r * Math.sin(angle)).toFixed(1)},${(y + size * 0.52 - r * Math.cos(angle)).toFixed(1)}`
  })
  return `<polygon points="${points.join(' ')}" fill="${face}" stroke="${edge}" stroke-width="${size * 0.1}" stroke-linejoin="round" paint-order="stroke"/>`
}

export function padlock(x: number, y: number, size: number, colour: Colour = 'sun'): string {
  const [face, edge] = colours[colour]
  const u = size / 100
  return (
    stroke(`M${x + 30 * u} ${y + 46 * u}v${-14 * u}a${20 * u} ${20 * u} 0 0 1 ${40 * u} 0v${14 * u}`, 11 * u, '#fff') +
    area(x + 14 * u, y + 44 * u, 72 * u, 52 * u, edge, 14 * u) +
    area(x + 14 * u, y + 42 * u, 72 * u, 48 * u, face, 14 * u) +
    disc(x + 50 * u, y + 61 * u, 7 * u, edge) +
    area(x + 46.5 * u, y + 61 * u, 7 * u, 18 * u, edge, 3.5 * u)
  )
}

/** Shades run from top to bottom; the id tells the colours, so that equal ids are equal shades. */
export function shade(top: string, bottom: string, opacity = 1): { defs: string; fill: string } {
  const id = `shade-${`${top}${bottom}${opacity}`.replace(/\W/g, '')}`
  const stops = `<stop stop-color="${top}" stop-opacity="${opacity}"/><stop offset="1" stop-color="${bottom}" stop-opacity="${opacity}"/>`
  return { defs: `<linearGradient id="${id}" x2="0" y2="1">${stops}</linearGradient>`, fill: `url(#${id})` }
}
