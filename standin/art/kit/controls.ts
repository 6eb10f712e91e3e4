import { type Colour, colours } from './colours'
import { emoji } from './emoji'
import { type Ground, lettering, textHeight, textWidth } from './lettering'
import { type Picture, picture } from './picture'
import { area, chevron, cover, cross, type Direction, depth, disc, padlock, plate, star, stroke, tick } from './pieces'

// Whole pictures, most of them one call a recipe.

/** An empty plate: buttons whose words are labels, nine-slice faces. Corners of 30 fit the usual slices. */
export const plain = (w: number, h: number, colour: Colour = 'sun', radius = 30): Picture =>
  picture(w, h, plate(0, 0, w, h, colour, radius))

export function button(text: string, w: number, colour: Colour = 'orange', h = 84): Picture {
  const size = Math.min(h * 0.44, ((w - h * 0.4) / textWidth(text, 100)) * 100)
  return picture(w, h, plate(0, 0, w, h, colour) + lettering(text, w / 2, (h - depth(w, h)) / 2, size, colour))
}

/** A button with an emoji before its word. */
export function iconButton(icon: string, text: string, w: number, colour: Colour = 'orange', h = 84): Picture {
  const [size, middle] = [h * 0.4, (h - depth(w, h)) / 2]
  const image = h * 0.56
  const left = (w - image - 10 - textWidth(text, size)) / 2
  const words = lettering(text, left + image + 10 + textWidth(text, size) / 2, middle, size, colour)
  return picture(w, h, plate(0, 0, w, h, colour) + emoji(icon, left, middle - image / 2, image) + words)
}

/** An emoji on a round plate. */
export const round = (icon: string, colour: Colour = 'leaf', size = 84): Picture => {
  const image = size * 0.58
  return picture(
    size,
    size,
    plate(0, 0, size, size, colour) + emoji(icon, (size - image) / 2, size * 0.46 - image / 2, image),
  )
}

/** An emoji on a round plate with its word on a band below, for side bars. */
export function entry(icon: string, text: string, colour: Colour = 'sky', size = 104): Picture {
  const [w, letters] = [size, size * 0.2]
  const band = Math.min(w, textWidth(text, letters) + letters * 1.4)
  const image = size * 0.6
  return picture(
    w,
    size * 1.08,
    plate(size * 0.06, 0, size * 0.88, size * 0.88, colour) +
      emoji(icon, (w - image) / 2, size * 0.08, image) +
      plate((w - band) / 2, size * 0.74, band, size * 0.33, 'orange') +
      lettering(text, w / 2, size * 0.887, letters, 'orange'),
  )
}

export const arrowButton = (to: Direction = 'left', colour: Colour = 'sun', size = 84): Picture =>
  picture(size, size, plate(0, 0, size, size, colour) + chevron(size * 0.24, size * 0.2, size * 0.52, to))

/** Shows "pause" while a sound is playing, else "play". */
export const playButton = (playing: boolean, colour: Colour = 'orange', size = 84): Picture => {
  const sign = playing
    ? stroke('M33 25v29M51 25v29', 10)
    : '<path d="M33 24L56 39.500L33 55z" fill="#fff" stroke="#fff" stroke-width="8" stroke-linejoin="round"/>'
  return picture(size, size, `${plate(0, 0, size, size, colour)}<g transform="scale(${size / 84})">${sign}</g>`)
}

export const closeButton = (size = 72, colour: Colour = 'rose'): Picture =>
  picture(size, size, plate(0, 0, size, size, colour) + cross(size * 0.25, size * 0.2, size * 0.5))

/** Words alone: captions of buttons, titles. */
export const caption = (text: string, size = 34, ground?: Ground): Picture => {
  const [w, h] = [Math.ceil(textWidth(text, size) + size * 0.3), Math.ceil(textHeight(text, size))]
  return picture(w, h, lettering(text, w / 2, h / 2, size, ground))
}

export const icon = (name: string, size = 80): Picture => picture(size, size, emoji(name, 0, 0, size))

/** A title on a ribbon, its ends folded behind it. */
export function ribbon(text: string, w = 300, colour: Colour = 'orange', h = 84): Picture {
  const edge = colours[colour][1]
  const tail = h * 0.36
  const end = (x: number, way: number) =>
    `<path d="M${x} ${h * 0.26}h${way * tail * 1.5}v${h * 0.5}l${-way * tail * 0.4} ${h * 0.22}h${-way * tail * 1.1}l${way * tail * 0.6} ${-h * 0.36}z" fill="${edge}" stroke="${edge}" stroke-width="2" stroke-linejoin="round"/>`
  const size = Math.min(h * 0.44, ((w - tail * 2 - 40) / textWidth(text || ' ', 100)) * 100)
  return picture(
    w,
    h,
    end(1, 1) +
      end(w - 1, -1) +
      plate(tail, 0, w - tail * 2, h * 0.88, colour, 18) +
      (text ? lettering(text, w / 2, h * 0.41, size, colour) : ''),
  )
}

/** The cream sheet on a coloured frame, of popups and dialogs. */
export const sheet = (w: number, h: number, colour: Colour = 'plum'): Picture =>
  picture(w, h, plate(0, 0, w, h, colour, 44) + area(20, 26, w - 40, h - 54, colours.cream[0], 30))

/** A whole popup: sheet, its title on a ribbon over the upper edge, and a close mark when asked for. */
export function popup(title: string, w: number, h: number, colour: Colour = 'plum', closes = false): Picture {
  const band = ribbon(title, Math.min(w - 80, 380))
  const mark = closeButton()
  const top = 36
  return picture(
    w,
    h,
    `<g transform="translate(0 ${top})">${sheet(w, h - top, colour).svg}</g>` +
      `<g transform="translate(${(w - band.width) / 2} 0)">${band.svg}</g>` +
      (closes ? `<g transform="translate(${w - mark.width} ${top / 2})">${mark.svg}</g>` : ''),
  )
}

/** A coloured card with a pale field for what lies on it. */
export const card = (w: number, h: number, colour: Colour = 'sky', radius = 30): Picture =>
  picture(w, h, plate(0, 0, w, h, colour, radius) + area(14, 18, w - 28, h - 40, '#fff', radius - 10, 0.55))

/** A frame with a hole, to lie over a picture. */
export function frame(w: number, h: number, colour: Colour = 'cream', width = 14, radius = 28): Picture {
  const [face, edge] = colours[colour]
  const line = (inset: number, thick: number, fill: string) =>
    `<rect x="${inset}" y="${inset}" width="${w - inset * 2}" height="${h - inset * 2}" rx="${radius}" fill="none" stroke="${fill}" stroke-width="${thick}"/>`
  return picture(w, h, line(width / 2, width, edge) + line(width / 2, width - 4, face))
}

/** An emoji on a square tile: goods, rewards, answers. */
export const tile = (name: string, colour: Colour = 'sky', size = 132): Picture =>
  picture(size, size, plate(0, 0, size, size, colour, size * 0.23) + emoji(name, size * 0.2, size * 0.17, size * 0.6))

/** A place that is still closed. */
export const lockedTile = (w = 132, h = w): Picture => {
  const size = Math.min(w, h) * 0.56
  return picture(
    w,
    h,
    plate(0, 0, w, h, 'grey', Math.min(w, h) * 0.23) + padlock((w - size) / 2, h * 0.48 - size / 2, size),
  )
}

export const barTrack = (w: number, h = 30, colour: Colour = 'cream'): Picture =>
  picture(w, h, area(0, 0, w, h, colours[colour][1], h) + area(2, 3, w - 4, h - 5, colours[colour][0], h, 0.5))

export const barFill = (w: number, h = 30, colour: Colour = 'leaf'): Picture =>
  picture(
    w,
    h,
    area(0, 0, w, h, colours[colour][1], h) +
      area(2, 2, w - 4, h - 6, colours[colour][0], h) +
      area(h / 2, h * 0.2, w - h, h * 0.16, '#fff', h, 0.5),
  )

export const starPicture = (size = 60, earned = true): Picture => picture(size, size, star(0, 0, size, earned))

export const lock = (size = 80, colour: Colour = 'sun'): Picture => picture(size, size, padlock(0, 0, size, colour))

/** One tab of a row; the chosen one is bright. */
export const tab = (text: string, chosen: boolean, w = 180, h = 70, colour: Colour = 'orange'): Picture =>
  button(text, w, chosen ? colour : 'grey', h)

/** A line of a list, to write on. */
export const row = (w: number, h = 90, colour: Colour = 'cream'): Picture =>
  picture(w, h, plate(0, 0, w, h, colour, 24))

/** A sunk field to type in. */
export const field = (w: number, h = 70): Picture => {
  const radius = Math.min(28, h / 2)
  return picture(w, h, area(0, 0, w, h, colours.cream[1], radius) + area(3, 5, w - 6, h - 8, '#fff', radius - 2))
}

/** An empty tick box, and the mark that fits it. */
export const tickBox = (size = 36): Picture =>
  picture(
    size,
    size,
    area(1, 1, size - 2, size - 2, colours.wood[1], size / 4) + area(4, 4, size - 8, size - 8, '#fff', size / 5),
  )
export const tickMark = (size = 36): Picture => picture(size, size, tick(0, 0, size))

/** A round mark with a number or a word. */
export const badge = (text: string, size = 56, colour: Colour = 'red'): Picture =>
  picture(
    size,
    size,
    plate(0, 0, size, size, colour) +
      lettering(text, size / 2, size * 0.45, Math.min(size * 0.5, (size * 70) / textWidth(text, 100)), colour),
  )

/** A red seal, a little askew. */
export const stamp = (text: string, size = 184): Picture =>
  picture(
    size,
    size,
    `<g transform="translate(${size / 2} ${size / 2}) scale(${size / 184}) rotate(-14)">` +
      disc(0, 0, 80, '#fff', 0.6) +
      '<circle r="80" fill="none" stroke="#e5483c" stroke-width="9"/><circle r="64" fill="none" stroke="#e5483c" stroke-width="3"/>' +
      emoji('star', -16, -62, 32) +
      emoji('star', -16, 32, 32) +
      area(-78, -24, 156, 48, '#e5483c', 6) +
      lettering(text, 0, 0, Math.min(40, 3800 / textWidth(text, 28)), ['#fff', 'none']) +
      '</g>',
  )

/** The red point that says "new". */
export const point = (size = 24): Picture =>
  picture(size, size, disc(size / 2, size / 2, size / 2, '#fff') + disc(size / 2, size / 2, size * 0.38, '#ff4d4f'))

/** A speech bubble with its tail at the lower left or right. */
export function bubble(w: number, h: number, tail: 'left' | 'right' | 'none' = 'left', text = ''): Picture {
  const [face, edge] = colours.white
  const foot = tail === 'none' ? 0 : 26
  const x = tail === 'left' ? w * 0.22 : w * 0.78
  const way = tail === 'left' ? -1 : 1
  const point = (low: number, fill: string) =>
    foot
      ? `<path d="M${x - 16} ${h - foot - 12 + low}h32l${way * 26 - 16 + way * -6} ${foot + 2}z" fill="${fill}"/>`
      : ''
  const body = (low: number, fill: string) => area(2, 2 + low, w - 4, h - foot - 10, fill, 32)
  const size = text ? Math.min(34, ((w - 50) / textWidth(text, 100)) * 100) : 0
  return picture(
    w,
    h,
    body(6, edge) +
      point(6, edge) +
      body(0, face) +
      point(0, face) +
      (text ? lettering(text, w / 2, (h - foot) / 2, size) : ''),
  )
}

/** A flat colour, for covers that are stretched. */
export const flat = (fill: string, w = 32, h = w): Picture => picture(w, h, cover(w, h, fill))
