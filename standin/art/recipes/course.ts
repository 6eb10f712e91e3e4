/*
 * Draws the placeholder pictures for the course pages: the course itself, a climb past three
 * places, a page for listening and recording, and a report. The exported table leads from a folder
 * to a function that builds its pictures when called. Landscapes are written as SVG paths, while
 * buttons and cards are laid together from kit pieces, a base picture first and its icon or word
 * over it.
 */
import * as kit from '../kit'
import type { Recipes } from '.'

/**
 * The position gives the number in the file name, so a new entry belongs at the end, or the later
 * icons change their places.
 */
const sections = [
  'light-bulb',
  'trophy',
  'microphone',
  'musical-notes',
  'bar-chart',
  'abacus',
  'crossed-swords',
  'telescope',
]

/** A sheet of paper held by two strips of tape. */
const paper = () => {
  // The strip is centred on x and turns about a point close to its middle, so x stays its place at
  // any angle. The two calls, at 60 and 500 of 560 with opposite turns, mirror each other.
  const tape = (x: number, turn: number) =>
    `<rect x="${x - 50}" y="22" width="100" height="30" fill="#ffd75e" opacity=".85" transform="rotate(${turn} ${x} 36)"/>`
  // The blue shade goes first, 8 lower than the sheet and 4 narrower on either side, so it shows
  // below the sheet as a soft edge.
  return kit.picture(
    560,
    510,
    kit.area(6, 24, 548, 480, '#a9cfe0', 20, 0.5) +
      kit.area(2, 16, 552, 480, '#fff', 20) +
      tape(60, -28) +
      tape(500, 28),
  )
}

/** Grass along the lower edge, and on far below it. */
const strip = () =>
  kit.picture(
    1934,
    350,
    `<path d="M0 46q320 -44 660 4t700 -8t574 6v302H0z" fill="#b5e99b"/><path d="M0 78q440 -40 930 0t1004 -6v278H0z" fill="#8edb6b"/>`,
  )

/**
 * The last of the three ends at 88 of 92, and the colours deepen in the direction they point.
 */
const arrows = () =>
  kit.picture(
    92,
    36,
    [0, 1, 2].map((i) => kit.chevron(i * 26, 0, 36, 'right', ['#ffd75e', '#ffb877', '#ff9d4d'][i])).join(''),
  )

/** A place to climb to: it grows out of the ground, so its foot is its lower edge. */
const place = (icon: string, small: string) =>
  kit.picture(
    220,
    240,
    `<ellipse cx="110" cy="212" rx="106" ry="18" fill="#000" opacity=".12"/>` +
      kit.emoji(icon, 14, 16, 192) +
      kit.emoji(small, 0, 148, 60) +
      kit.emoji(small, 166, 158, 52),
  )

/**
 * Three hills from back to front, each covering the foot of the one before. The farthest peaks at
 * 15, halfway between its ends at 150 and its control point at -120. All run down to 440, past the
 * picture's 431, so no gap shows below.
 */
const ground = () =>
  kit.picture(
    1334,
    431,
    `<path d="M0 150Q667 -120 1334 150V440H0z" fill="#a4e386"/><path d="M0 260Q520 130 1334 300V440H0z" fill="#8edb6b"/><path d="M0 370Q500 290 1334 380V440H0z" fill="#74c86e"/>`,
  )

const figures = [
  ['calendar', 'sky'],
  ['puzzle-piece', 'leaf'],
  ['glowing-star', 'sun'],
  ['stopwatch', 'rose'],
] as const

/**
 * The icon, 70 wide from 92, is centred on the card's 254 and ends at 88, which leaves the lower
 * part free.
 */
const result = (icon: string, colour: kit.Colour) => kit.on(kit.card(254, 270, colour), kit.emoji(icon, 92, 18, 70))

/**
 * Icon and word share the middle at 63 of 126; the icon ends at 76, above the word centred on 101.
 */
const withWord = (icon: string, text: string, colour: kit.Colour) =>
  kit.on(kit.plain(126, 135, colour, 32), kit.emoji(icon, 32, 14, 62), kit.lettering(text, 63, 101, 29, colour))

/**
 * The panel repeats the frame of img_frame.png with the same values and adds a filling that begins
 * 8 inside the edge, so change both calls together. In the report, the sheet of 566 is moved down
 * by 34 and so just fills the 600.
 */
export const course: Recipes = {
  'pages/course/image': () => ({
    'bg.png': kit.plainGround(1334, 750, '#a8e2ff', '#e4f8ff'),
    'img_paper.png': paper(),
    'img_frame.png': kit.frame(504, 304, 'sun'),
    'img_board.png': kit.sheet(556, 602, 'sky'),
    'img_strip.png': strip(),
    'img_arrows.png': arrows(),
    'img_row.png': kit.row(500, 100, 'white'),
    'img_icon_frame.png': kit.plain(84, 84, 'sky', 24),
    'btn_start.png': kit.button('开始', 126, 'orange', 62),
    ...Object.fromEntries(sections.map((name, i) => [`img_icon_${i + 1}.png`, kit.icon(name, 58)])),
  }),
  'pages/course/brave_chanllenge/image': () => ({
    'img_bg.jpg': kit.space(),
    'img_earth.png': ground(),
    'img_1.png': place('tent', 'tulip'),
    'img_2.png': place('house-with-garden', 'mushroom'),
    'img_3.png': place('castle', 'evergreen-tree'),
    'img_button.png': kit.plain(156, 50, 'sun', 18),
    'img_lock.png': kit.lock(84),
    'img_gou.png': kit.picture(56, 56, kit.plate(0, 0, 56, 56, 'leaf') + kit.tick(11, 9, 34, '#fff')),
  }),
  'pages/course/filp_platform/image': () => ({
    'img_ground.png': kit.plainGround(1334, 750, '#fff0c9', '#ffe2a3'),
    'img_frame.png': kit.frame(300, 300, 'wood', 20),
    'img_panel.png': kit.on(
      kit.picture(300, 300, kit.area(8, 8, 284, 284, '#fff0c9', 24)),
      kit.frame(300, 300, 'wood', 20).svg,
    ),
    'img_badge.png': kit.on(kit.plain(170, 70, 'sun', 35), kit.star(8, 4, 56)),
    'btn_play.png': kit.round('speaker-high-volume', 'leaf', 100),
    'img_listen.png': kit.on(kit.plain(270, 83, 'white', 40), kit.emoji('headphone', 20, 14, 49)),
    'btn_record.png': kit.round('studio-microphone', 'orange', 180),
    'btn_stop.png': kit.picture(180, 180, kit.plate(0, 0, 180, 180, 'red') + kit.area(60, 52, 60, 60, '#fff', 12)),
    'btn_reset.png': withWord('counterclockwise-arrows-button', '重录', 'sky'),
    'btn_dui.png': withWord('check-mark-button', '提交', 'leaf'),
  }),
  'pages/course/study_report/image': () => ({
    'bg.jpg': kit.stage(),
    'img_12.png': kit.picture(1148, 600, kit.at(kit.sheet(1148, 566, 'plum'), 0, 34)),
    'btn_share.png': kit.iconButton('party-popper', '分享', 260, 'orange', 90),
    ...Object.fromEntries(figures.map(([icon, colour], i) => [`img_figure_${i + 1}.png`, result(icon, colour)])),
  }),
}
