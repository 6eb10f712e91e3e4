import * as kit from '../kit'
import type { Recipes } from '.'

/** The frame lies over the cover: a window of 379 by 262, room for the title below. */
const lessonFrame = () => {
  const [face, edge] = kit.colours.cream
  const ring = (low: number, fill: string) =>
    `<path fill-rule="evenodd" fill="${fill}" d="${box(4, 4 + low, 469, 441, 40)}${box(56, 52, 365, 250, 22)}"/>`
  return kit.picture(
    477,
    459,
    ring(10, edge) +
      ring(0, face) +
      `<path fill="none" stroke="#fff" stroke-width="6" d="${box(4, 4, 469, 441, 40)}"/>`,
  )
}

const box = (x: number, y: number, w: number, h: number, r: number) =>
  `M${x + r} ${y}h${w - r * 2}a${r} ${r} 0 0 1 ${r} ${r}v${h - r * 2}a${r} ${r} 0 0 1 ${-r} ${r}h${r * 2 - w}a${r} ${r} 0 0 1 ${-r} ${-r}v${r * 2 - h}a${r} ${r} 0 0 1 ${r} ${-r}z`

const evaluationFrame = () =>
  kit.on(
    kit.card(477, 459, 'plum', 40),
    kit.disc(238, 180, 108, '#fff', 0.6),
    kit.emoji('clipboard', 156, 92, 164),
    kit.emoji('glowing-star', 264, 178, 92),
  )

const cover = () => kit.on(kit.sized(kit.hills(1085), 379, 262), kit.emoji('abacus', 128, 70, 124))

const padlock = (note: string, colour: kit.Colour) => {
  const words = kit.caption(note, 26, colour)
  return kit.picture(180, 150, kit.padlock(35, 0, 110) + kit.at(words, 90 - words.width / 2, 114))
}

export const courseList: Recipes = {
  'pages/courseList/image': () => ({
    'card_bg_2.png': lessonFrame(),
    'card_bg_3.png': evaluationFrame(),
    'img_default_cover.png': cover(),
    'img_xitongke.png': kit.ribbon('系统课', 210, 'orange', 64),
    'img_fuxike.png': kit.ribbon('复习课', 210, 'leaf', 64),
    'img_lock_bg.png': kit.picture(379, 262, kit.area(0, 0, 379, 262, '#2c3350', 22, 0.6)),
    'img_lock.png': padlock('未解锁', 'night'),
    'img_lock_tomorrow.png': padlock('明日解锁', 'orange'),
    'img_gou.png': kit.picture(96, 96, kit.plate(0, 0, 96, 96, 'leaf') + kit.tick(20, 16, 56, '#fff')),
    'img_btn_reprot.png': kit.button('查看报告', 220, 'orange', 76),
  }),
}
