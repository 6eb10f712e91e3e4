/*
 * Builds backgrounds as SVG text, layer by layer from back to front, so the order in which strings
 * are joined decides what covers what. Most scenes start with a gradient over the whole picture,
 * then add hills, trees, clouds or emoji placed mainly by fractions of the width and height. Loose
 * details such as flowers, stars and bubbles take their places from a seeded number source. The
 * results are pictures that can be cut into parts or drawn on further.
 */
import { chance } from '../../chance'
import { emoji } from './emoji'
import { on, type Picture, picture } from './picture'
import { area, disc, shade, stroke } from './pieces'

// Backgrounds fill the whole design size unless told otherwise, with their middle left calm for what stands on them.

const W = 1334
/**
 * The meadow's paths hold this size as plain numbers (667 + 667 = 1334 across, 618 + 132 = 750
 * down), so a change of W or H needs new paths there too.
 */
const H = 750

/**
 * The gradient's definition travels with the rectangle that uses it. Its id is made from the
 * colours, so grounds of different colours can share a document.
 */
const ground = (w: number, h: number, top: string, bottom: string): string => {
  const { defs, fill } = shade(top, bottom)
  return `<defs>${defs}</defs><rect width="${w}" height="${h}" fill="${fill}"/>`
}

/**
 * Each item takes three values in a row, in the order a, b, c. Drawing a fourth would shift the
 * values of all items after the first. Callers treat them as fractions from 0 up to, but not
 * including, 1.
 */
const scattered = (count: number, seed: number, draw: (a: number, b: number, c: number) => string): string => {
  const next = chance(seed)
  return Array.from({ length: count }, () => draw(next.next().value, next.next().value, next.next().value)).join('')
}

/**
 * Drawn 100 units wide, so size is the width on screen. The opacity belongs to the group, not to
 * the shapes, or their overlaps would show as brighter patches.
 */
export const cloud = (x: number, y: number, size: number, opacity = 0.85): string =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})" fill="#fff" opacity="${opacity}"><rect x="0" y="28" width="100" height="26" rx="13"/><circle cx="34" cy="28" r="20"/><circle cx="62" cy="22" r="24"/></g>`

/**
 * The origin is at the foot of the trunk, so a tree is placed by the ground it stands on. The
 * crown's top is at -99 units, which makes size roughly the height.
 */
export const tree = (x: number, foot: number, size: number, crown = '#5fbf62'): string =>
  `<g transform="translate(${x} ${foot}) scale(${size / 100})"><rect x="-6" y="-52" width="12" height="54" rx="5" fill="#b07a45"/><circle cx="-20" cy="-52" r="22" fill="${crown}"/><circle cx="20" cy="-52" r="22" fill="${crown}"/><circle cy="-72" r="27" fill="${crown}"/><circle cx="-8" cy="-78" r="11" fill="#fff" opacity=".18"/></g>`

/**
 * Five petals stand 72 degrees apart, the first straight up; the yellow heart comes last to cover
 * their inner ends. The whole reaches 1.72 times size from its middle.
 */
const flower = (x: number, y: number, size: number, colour: string): string =>
  Array.from({ length: 5 }, (_, i) => {
    const angle = (Math.PI * 2 * i) / 5
    return disc(x + Math.sin(angle) * size, y - Math.cos(angle) * size, size * 0.72, colour)
  }).join('') + disc(x, y, size * 0.62, '#ffe27a')

/**
 * A quadratic curve climbs only halfway to its control point, so that point is put twice as high
 * above the floor as the crest. With top 465 and floor 750 it lies at 180, and the curve peaks at
 * 465.
 */
const hill = (x: number, width: number, top: number, fill: string, floor: number): string =>
  `<path d="M${x} ${floor}Q${x + width / 2} ${top * 2 - floor} ${x + width} ${floor}z" fill="${fill}"/>`

const petals = ['#ffb3c0', '#ffffff', '#ffd75e', '#cdbcff']

/** Green hills under a bright sky, as wide as wanted. */
export function hills(w = W, h = H): Picture {
  // Wide pictures repeat the scenery instead of stretching it: 2668 gives two parts of 1334, while
  // 2000 rounds to one part of 2000. The minimum of 1 keeps narrow pictures from coming out bare.
  const parts = Math.max(1, Math.round(w / W))
  // Called once per layer, so that a layer is finished across all parts before the next begins.
  // Hills reach over into neighbouring parts, and drawing part by part would let a far hill cover
  // its neighbour's near one.
  const each = (draw: (x: number, i: number) => string) =>
    Array.from({ length: parts }, (_, i) => draw((i * w) / parts, i)).join('')
  const u = w / parts
  return picture(
    w,
    h,
    ground(w, h, '#8fd8ff', '#eafbff') +
      each(
        (x, i) =>
          cloud(x + u * 0.09, h * (0.14 + 0.05 * (i % 2)), 190) +
          cloud(x + u * 0.47, h * (0.08 + 0.06 * ((i + 1) % 2)), 130, 0.6) +
          cloud(x + u * 0.78, h * 0.19, 220),
      ) +
      each(
        (x) => hill(x - u * 0.2, u * 0.9, h * 0.62, '#c3efab', h) + hill(x + u * 0.45, u * 0.8, h * 0.58, '#b5e99b', h),
      ) +
      each(
        (x, i) =>
          tree(x + u * 0.1, h * 0.83, 120, '#7fcf78') +
          tree(x + u * (0.86 + 0.03 * (i % 2)), h * 0.82, 150, '#74c86e') +
          tree(x + u * 0.95, h * 0.85, 100, '#7fcf78'),
      ) +
      each(
        (x) =>
          hill(x - u * 0.35, u * 1.1, h * 0.76, '#a4e386', h * 1.06) +
          hill(x + u * 0.3, u * 1.05, h * 0.78, '#86d268', h * 1.08),
      ) +
      scattered(parts * 9, 7, (a, b, c) => flower(a * w, h * (0.93 + 0.05 * b), 5 + c * 3, petals[Math.floor(c * 4)]!)),
  )
}

/** A path from place to place. */
export const road = (
  points: readonly (readonly [x: number, y: number])[],
  edge: string,
  face: string,
  width = 96,
): string => {
  const line = `M${points.map(([x, y]) => `${x} ${y}`).join('L')}`
  // The wider line goes below, leaving a rim of a tenth of the width on either side: 9.6 for a
  // width of 96.
  return stroke(line, width * 1.2, edge) + stroke(line, width, face)
}

/** Part of a wide picture, for backgrounds that are laid side by side. */
export const part = (whole: Picture, x: number, w: number): Picture =>
  picture(w, whole.height, `<g transform="translate(${-x} 0)">${whole.svg}</g>`)

/** A child's room: striped wall, window, shelf, wooden floor. */
export function room(
  w = W,
  h = H,
  wall = '#ffe9c7',
  stripe = '#ffe0b3',
  floor = h * 0.74,
  [pane, shelf, board = h * 0.34]: readonly [window: number, shelf: number, board?: number] = [w * 0.07, w * 0.78],
): Picture {
  // Stripes of 40 alternate with 40 of bare wall and stop at the floor line; rounding up carries
  // the pattern to the right edge.
  const stripes = Array.from({ length: Math.ceil(w / 80) }, (_, i) => area(i * 80, 0, 40, floor, stripe, 0)).join('')
  const boards = Array.from({ length: Math.ceil((h - floor) / 46) }, (_, i) =>
    stroke(`M0 ${floor + 16 + i * 46}H${w}`, 3, '#c98f56'),
  ).join('')
  const { defs, fill } = shade('#9adcff', '#e6faff')
  // The window bars follow the cloud, so that it seems to be outside. Both toys end 2 below the
  // shelf's top (84 - 82 and 76 - 74) and so don't float, and the white skirting hides the seam
  // between wall and floor.
  return picture(
    w,
    h,
    `<rect width="${w}" height="${h}" fill="${wall}"/>${stripes}<defs>${defs}</defs>` +
      area(pane - 12, h * 0.12 - 12, 264, 224, '#fff', 26) +
      area(pane, h * 0.12, 240, 200, fill, 16) +
      cloud(pane + 30, h * 0.12 + 30, 90) +
      stroke(`M${pane + 120} ${h * 0.12}v200M${pane} ${h * 0.12 + 100}h240`, 10) +
      area(shelf, board, 230, 16, '#c98f56', 8) +
      emoji('teddy-bear', shelf + 16, board - 82, 84) +
      emoji('books', shelf + 112, board - 74, 76) +
      `<rect y="${floor}" width="${w}" height="${h - floor}" fill="#dba66c"/>${boards}` +
      area(0, floor - 14, w, 18, '#fff', 0) +
      `<ellipse cx="${w / 2}" cy="${h * 0.9}" rx="${w * 0.3}" ry="${h * 0.065}" fill="#ffb3c0"/><ellipse cx="${w / 2}" cy="${h * 0.9}" rx="${w * 0.25}" ry="${h * 0.048}" fill="#ffd0d8"/>`,
  )
}

/** Pointed, since a stretched dot becomes an egg. */
const stars = (count: number, w: number, h: number) =>
  scattered(count, 3, (a, b, c) => {
    // One value sets both size and opacity: radii run from 3 to 10, and the larger a star, the
    // brighter it is.
    const [x, y, r] = [a * w, b * h, 3 + c * 7]
    // The points go right, down, left and back up to the start at the top. Curves that bend
    // towards the centre draw the sides inwards, which leaves four sharp tips.
    const corners = [`${x + r} ${y}`, `${x} ${y + r}`, `${x - r} ${y}`, `${x} ${y - r}`]
    return `<path d="M${x} ${y - r}${corners.map((corner) => `Q${x} ${y} ${corner}`).join('')}z" fill="#fff8d6" opacity="${0.5 + c / 2}"/>`
  })

/** Sleeping hills under the moon. */
export const night = (w = W, h = H, [x, y]: readonly [x: number, y: number] = [w * 0.84, h * 0.2]): Picture =>
  picture(
    w,
    h,
    ground(w, h, '#2f3a7d', '#8f86d6') +
      stars(70, w, h * 0.7) +
      disc(x, y, 92, '#fff3c4', 0.16) +
      `<path d="M${x + 14} ${y - 62}a64 64 0 1 0 46 90a54 54 0 0 1 -46 -90z" fill="#ffe9a3"/>` +
      cloud(w * 0.12, h * 0.2, 210, 0.16) +
      cloud(w * 0.56, h * 0.12, 150, 0.14) +
      hill(-w * 0.2, w * 0.9, h * 0.64, '#6a68b8', h) +
      hill(w * 0.4, w * 0.9, h * 0.6, '#6260ae', h) +
      tree(w * 0.09, h * 0.85, 130, '#4f5aa2') +
      tree(w * 0.92, h * 0.83, 150, '#4f5aa2') +
      hill(-w * 0.3, w * 1.1, h * 0.78, '#4d549b', h * 1.06) +
      hill(w * 0.3, w * 1.1, h * 0.8, '#454b8e', h * 1.08),
  )

/** Under the water: light from above, weed at the sides, sand. */
export const sea = (w = W, h = H): Picture =>
  picture(
    w,
    h,
    ground(w, h, '#7fe3f2', '#3a9fd8') +
      [0.12, 0.34, 0.62, 0.84]
        .map((x, i) => `<path d="M${w * x} 0h${60 + i * 14}l-${150 - i * 20} ${h}h-130z" fill="#fff" opacity=".09"/>`)
        .join('') +
      scattered(26, 11, (a, b, c) => disc(a * w, b * h * 0.85, 4 + c * 10, '#fff', 0.22)) +
      [0.03, 0.07, 0.92, 0.97]
        .map((x, i) =>
          stroke(`M${w * x} ${h * 0.95}q-26 -60 0 -110t0 -${80 + i * 18}`, 18, i % 2 ? '#4cc39a' : '#3bb188'),
        )
        .join('') +
      hill(-w * 0.2, w * 0.9, h * 0.86, '#f2dca2', h * 1.02) +
      hill(w * 0.35, w * 0.95, h * 0.84, '#f8e7b8', h * 1.03) +
      emoji('spiral-shell', w * 0.2, h * 0.9, 54) +
      emoji('coral', w * 0.82, h * 0.84, 84),
  )

/** Outer space, without planets: many pages stretch it. */
export const space = (w = W, h = H): Picture =>
  picture(
    w,
    h,
    ground(w, h, '#3b2f86', '#7a5fd0') +
      `<path d="M0 ${h * 0.62}Q${w * 0.3} ${h * 0.36} ${w * 0.62} ${h * 0.5}T${w} ${h * 0.3}V${h * 0.62}Q${w * 0.8} ${h * 0.84} ${w * 0.5} ${h * 0.74}T0 ${h * 0.92}z" fill="#cdbcff" opacity=".1"/>` +
      `<path d="M0 ${h * 0.72}Q${w * 0.3} ${h * 0.46} ${w * 0.62} ${h * 0.58}T${w} ${h * 0.4}V${h * 0.52}Q${w * 0.8} ${h * 0.74} ${w * 0.5} ${h * 0.66}T0 ${h * 0.84}z" fill="#cdbcff" opacity=".1"/>` +
      stars(110, w, h),
  )

/** One colour with a quiet pattern of spots, for pages full of things. */
export const plainGround = (w = W, h = H, top = '#9fe0ff', bottom = '#d9f5ff'): Picture => {
  // many pages stretch their ground: clouds bear it, round dots don't
  const cloud = (x: number, y: number) =>
    `<path d="M${x} ${y}a13 13 0 0 1 4 -25a22 20 0 0 1 40 -6a17 16 0 0 1 18 31z" fill="#fff" opacity=".22"/>`
  // Rounding up may let the last column run past the right edge, but never leaves a bare strip
  // there. The design size gives 6 columns and 5 lines.
  const columns = Math.ceil(w / 230)
  return picture(
    w,
    h,
    ground(w, h, top, bottom) +
      Array.from({ length: columns * Math.ceil(h / 150) }, (_, i) => {
        const [column, line] = [i % columns, Math.floor(i / columns)]
        return cloud(column * 230 + (line % 2 ? 150 : 30), line * 150 + 80)
      }).join(''),
  )
}

/** A quiet sky over a meadow, where friends stand beside the cards. */
export const meadow = (top: string, bottom: string): Picture =>
  on(
    plainGround(W, H, top, bottom),
    '<path d="M0 642q330 -52 667 -14t667 -10v132H0z" fill="#a4e386"/><path d="M0 676q420 -44 800 -8t534 -8v90H0z" fill="#8ed56f"/>',
  )

/** A stage with curtains, for prizes and results. */
export const stage = (w = W, h = H): Picture => {
  // Rays start 30 degrees apart and are 15 wide, so light and gap are equal. They run a full
  // picture width from the centre, which at the design size takes them past the corners.
  const rays = Array.from({ length: 12 }, (_, i) => {
    const [a, b] = [(i * Math.PI) / 6, ((i + 0.5) * Math.PI) / 6]
    const at = (angle: number) =>
      `${(w / 2 + Math.cos(angle) * w).toFixed(0)} ${(h * 0.45 + Math.sin(angle) * w).toFixed(0)}`
    return `<path d="M${w / 2} ${h * 0.45}L${at(a)}L${at(b)}z" fill="#fff" opacity=".16"/>`
  }).join('')
  // x is the outer edge and way points inwards, so 1 and -1 give mirrored curtains. Each narrows
  // from 0.17 of the width at the top to 0.06 at the bottom, and the folds lean along with it.
  const curtain = (x: number, way: number) =>
    `<path d="M${x} 0h${way * w * 0.17}q${-way * 20} ${h * 0.5} ${-way * w * 0.11} ${h * 0.86}h${-way * w * 0.06}z" fill="#ff8f86"/>` +
    stroke(
      `M${x + way * w * 0.06} 0q0 ${h * 0.45} ${-way * w * 0.03} ${h * 0.82}M${x + way * w * 0.115} 0q0 ${h * 0.45} ${-way * w * 0.055} ${h * 0.82}`,
      8,
      '#ec7268',
    )
  return picture(
    w,
    h,
    ground(w, h, '#ffd98a', '#ffb56b') +
      rays +
      `<ellipse cx="${w / 2}" cy="${h * 1.02}" rx="${w * 0.62}" ry="${h * 0.2}" fill="#e08a4a"/><ellipse cx="${w / 2}" cy="${h}" rx="${w * 0.6}" ry="${h * 0.18}" fill="#f6a765"/>` +
      curtain(0, 1) +
      curtain(w, -1),
  )
}
