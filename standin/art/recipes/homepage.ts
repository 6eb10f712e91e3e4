/*
 * Draws the home page: a wide landscape in three pieces, the bases and the light for the friends
 * who stand there, a board, and the titles of the abilities. Titles and portraits are made from
 * two lists, which also decide the file names. The main menu's pictures are added to the same
 * folder.
 */
import { portrait } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'
import { mainMenu } from './mainMenu'

/**
 * The position is the file's number, `img_siwei_0.png` to `img_siwei_8.png`, and the first alone
 * is drawn in `sun`.
 */
const abilities = [
  '思维训练',
  '逻辑思维',
  '观察类比',
  '判断分析',
  '动手操作',
  '空间想象',
  '专注记忆',
  '语言表达',
  '运算综合',
]

const friends = ['rokko', 'tivvy', 'qvt', 'pell', 'bimbam', 'yn', 'jorp', 'morv', 'dessa'] as const

/** The round base that a friend stands on, its front wide enough for a title. */
const base = (colour: kit.Colour) => {
  const [face, edge] = kit.colours[colour]
  // The layers go from back to front: the darker side, the band for the title along its lower
  // curve, then the top, which hides the side's straight upper edge.
  return kit.picture(
    440,
    172,
    `<path d="M8 30v100q0 38 212 38t212 -38v-100z" fill="${edge}"/>` +
      `<path d="M8 100v30q0 38 212 38t212 -38v-30q0 38 -212 38t-212 -38z" fill="${face}"/>` +
      `<ellipse cx="220" cy="30" rx="212" ry="26" fill="${face}" stroke="#fff" stroke-width="6"/>` +
      `<ellipse cx="220" cy="28" rx="156" ry="16" fill="#fff" opacity=".35"/>`,
  )
}

/** A glow on the ground, along the base's lower edge. */
const light = () =>
  kit.picture(440, 60, '<path d="M0 4q0 52 220 54t220 -54h-8q0 38 -212 38t-212 -38z" fill="#fffbe0" opacity=".7"/>')

/** White letters are read on it. */
const board = () =>
  kit.picture(330, 210, kit.plate(0, 0, 330, 210, 'sky', 34) + kit.area(14, 14, 302, 172, '#3a78b5', 24))

/**
 * Three pieces of 1095 make up 3285. It is drawn anew for each piece, so the seams fit only as
 * long as equal widths give equal hills.
 */
const panorama = () => kit.hills(3285)

export const homepage: Recipes = {
  'pages/homePage/image': () => ({
    ...Object.fromEntries([0, 1, 2].map((i) => [`img_bg_${i + 1}.jpg`, kit.part(panorama(), i * 1095, 1095)])),
    'img_dizuo_blue.png': base('sky'),
    'img_dizuo_yellow.png': base('sun'),
    'img_light.png': light(),
    'img_board_1.png': board(),
    ...Object.fromEntries(
      abilities.map((title, i) => [`img_siwei_${i}.png`, kit.caption(title, 40, i === 0 ? 'sun' : 'sky')]),
    ),
    ...Object.fromEntries(friends.map((who) => [`img_plane_${who}.png`, portrait(who, 84)])),

    ...mainMenu(),
  }),
}
