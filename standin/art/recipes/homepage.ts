import { portrait } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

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
  return kit.picture(
    440,
    170,
    `<path d="M8 62v48q0 56 212 56t212 -56v-48z" fill="${edge}"/>` +
      `<ellipse cx="220" cy="62" rx="212" ry="56" fill="${face}" stroke="#fff" stroke-width="6"/>` +
      `<ellipse cx="220" cy="56" rx="156" ry="34" fill="#fff" opacity=".35"/>`,
  )
}

const light = () => {
  const { defs, fill } = kit.shade('#fff8c9', '#ffffff', 0.4)
  return kit.picture(440, 90, `<defs>${defs}</defs><ellipse cx="220" cy="45" rx="216" ry="42" fill="${fill}"/>`)
}

const panorama = () => kit.hills(3285)

/** The side bar: a strip that reaches over the screen's edge. */
const sideBar = () =>
  kit.picture(150, 750, kit.area(0, 0, 190, 750, '#fff', 40, 0.55) + kit.area(10, 10, 180, 730, '#bfe9ff', 32, 0.6))

export const homepage: Recipes = {
  'pages/homePage/image': () => ({
    ...Object.fromEntries([0, 1, 2].map((i) => [`img_bg_${i + 1}.jpg`, kit.part(panorama(), i * 1095, 1095)])),
    'img_dizuo_blue.png': base('sky'),
    'img_dizuo_yellow.png': base('sun'),
    'img_light.png': light(),
    'img_board_1.png': kit.picture(330, 210, kit.plate(0, 0, 330, 210, 'night', 30)),
    ...Object.fromEntries(
      abilities.map((title, i) => [`img_siwei_${i}.png`, kit.caption(title, 40, i === 0 ? 'sun' : 'sky')]),
    ),
    ...Object.fromEntries(friends.map((who) => [`img_plane_${who}.png`, portrait(who, 84)])),

    'img_user.png': kit.plain(270, 84, 'cream', 42),
    'img_celan.png': sideBar(),
    'btn_expand.png': kit.entry('books', '拓展'),
    'btn_review.png': kit.entry('pencil', '复习', 'leaf'),
    'btn_classmate.png': kit.entry('graduation-cap', '同学会', 'plum'),
    'btn_shop.png': kit.entry('shopping-bags', '商城', 'rose'),
    'img_branch.png': kit.bubble(260, 150, 'none'),
    'btn_reviewCourse.png': kit.entry('open-book', '课程复习', 'sky'),
    'btn_wrongBook.png': kit.entry('notebook', '错题本', 'sun'),
    'btn_sign.png': kit.entry('spiral-calendar', '签到', 'sun'),
    'btn_activity.png': kit.entry('party-popper', '活动', 'rose'),
  }),
}
