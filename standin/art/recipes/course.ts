import * as kit from '../kit'
import type { Recipes } from '.'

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
  const tape = (x: number, turn: number) =>
    `<rect x="${x - 50}" y="22" width="100" height="30" fill="#ffd75e" opacity=".85" transform="rotate(${turn} ${x} 36)"/>`
  return kit.picture(
    560,
    510,
    kit.area(6, 24, 548, 480, '#a9cfe0', 20, 0.5) +
      kit.area(2, 16, 552, 480, '#fff', 20) +
      tape(60, -28) +
      tape(500, 28),
  )
}

/** Grass along the lower edge. */
const strip = () =>
  kit.picture(
    1334,
    110,
    `<path d="M0 46q220 -44 460 4t480 -8t394 6v62H0z" fill="#b5e99b"/><path d="M0 78q300 -40 640 0t694 -6v38H0z" fill="#8edb6b"/>`,
  )

const arrows = () =>
  kit.picture(
    92,
    36,
    [0, 1, 2].map((i) => kit.chevron(i * 26, 0, 36, 'right', ['#ffd75e', '#ffb877', '#ff9d4d'][i])).join(''),
  )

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
}
