/*
 * Draws the pictures of the course list as SVG: lesson frames and covers, ribbons and locks, and
 * the unit bar with its numbers. Frames and covers are separate pictures, measured to lie one over
 * the other. `courseList` gives a function for each folder, so nothing is drawn until one is
 * called. The names in the covers' folder come from the server's own list of topics, which keeps
 * the two in step.
 */
import { COVERS, topics } from '../../server/topics'
import * as kit from '../kit'
import type { Recipes } from '.'
import { mainMenu } from './mainMenu'

/** The frame lies over the cover: a window of 379 by 262, room for the title below. */
const lessonFrame = () => {
  const [face, edge] = kit.colours.cream
  // Evenodd keeps the inner box open; both boxes run the same way round, so the default fill rule
  // would close it. `low` moves the outer box alone. The edge goes down first and 10 lower, and
  // the face then hides all of it but a lip at the foot. The hole is 365 by 250, so a centred
  // cover of 379 by 262 reaches 7 and 6 under the rim.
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

/**
 * Runs clockwise from the end of the top left corner. `r` may be at most half of `w` and of `h`,
 * or the straight runs turn back: 365 by 250 with 22 leaves 321 and 206.
 */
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

const skies = [
  ['#8fd8ff', '#e2f7ff'],
  ['#ffd98a', '#fff3d1'],
  ['#b9eb9c', '#f0fbe4'],
  ['#ffc2d4', '#fff0f4'],
  ['#cdbcff', '#f3eeff'],
  ['#8fe5d8', '#e6fbf7'],
] as const

/** A lesson's cover: what it is about, in the light of its own colour. */
function scene(icon: string, i: number): kit.Picture {
  // The remainder starts the list again, so the seventh cover, with `i` 6, has the first pair.
  const [deep, pale] = skies[i % skies.length]!
  const rays = Array.from({ length: 12 }, (_, ray) => {
    // A ray fills half of its 30 degrees: ray 1 goes from 30 to 45, and the gap lasts until 60.
    const [a, b] = [(ray * Math.PI) / 6, ((ray + 0.5) * Math.PI) / 6]
    // The farthest corner is about 233 from the centre, so at 300 the rays end outside the
    // picture.
    const at = (angle: number) =>
      `${(190 + Math.cos(angle) * 300).toFixed(0)} ${(128 + Math.sin(angle) * 300).toFixed(0)}`
    return `<path d="M190 128L${at(a)}L${at(b)}z" fill="${pale}" opacity=".5"/>`
  })
  return kit.picture(
    379,
    262,
    `<rect width="379" height="262" fill="${deep}"/>${rays.join('')}` +
      kit.disc(190, 128, 98, pale) +
      `<ellipse cx="190" cy="205" rx="62" ry="9" fill="#000" opacity=".1"/>` +
      kit.emoji(icon, 119, 58, 142),
  )
}

/** The unit bar, stretched in its middle. */
const subjectBar = () =>
  kit.picture(120, 58, kit.area(0, 4, 120, 54, '#ead7b0', 29) + kit.area(0, 0, 120, 53, '#fff6e2', 27))

const padlock = (note: string, colour: kit.Colour) => {
  // The caption is made first because its width places it: one of 104 starts at 90 - 52 = 38.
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

    ...mainMenu(),
    'img_bg.jpg': kit.hills(1650),
    'img_subject_bg.png': subjectBar(),
    'img_subject_front.png': kit.picture(109, 63, kit.plate(8, 0, 93, 63, 'orange', 30)),
    'img_number_1.png': kit.strip('0123456789', 40, 55, ['#a5805a', 'none'], 36),
    'img_number_2.png': kit.strip('0123456789', 40, 55, 'orange', 40),
    'img_arrow_down.png': kit.picture(26, 20, kit.chevron(0, -4, 26, 'down', '#b9750f')),
    'img_bg_stepitem.png': kit.picture(60, 50, kit.area(4, 2, 52, 46, '#fff3c4', 7)),
  }),
  // The icon is the file's name. If two topics share one, the later topic's picture stays, in the
  // colours of its own position.
  [COVERS]: () => Object.fromEntries(topics.map(({ icon }, i) => [`${icon}.png`, scene(icon, i)])),
}
