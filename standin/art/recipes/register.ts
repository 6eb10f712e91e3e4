/*
 * Draws the pictures of one folder, `pages/register/image`, and hands them out as a map from file
 * name to picture. The helpers build the larger drawings by laying kit shapes and raw SVG over
 * each other, later pieces on top, and the exported record joins them with plain kit calls.
 * Nothing is drawn until the folder's function is called. The `img_p` names are numbered by the
 * order of `presets`, so moving an entry there changes which picture a number shows.
 */
import { portrait } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

/** Shown at 1.6 times its size, most of it below the screen: what is to be seen lies in the upper part. */
const classroom = (): kit.Picture => {
  const [w, h, floor] = [1760, 1344, 772]
  const room = kit.room(w, h, '#dff4ff', '#d3eefc', floor)
  const rug = `<ellipse cx="${w / 2}" cy="836" rx="560" ry="44" fill="#ffb3c0"/><ellipse cx="${w / 2}" cy="834" rx="500" ry="32" fill="#ffd0d8"/>`
  return kit.sized(kit.on(room, rug), 1100)
}

/** What the presets are named after, in the order of the names. */
const presets = [
  ['sun-with-face', 'sky'],
  ['glowing-star', 'night'],
  ['crescent-moon', 'plum'],
  ['cloud', 'teal'],
  ['panda', 'leaf'],
  ['dolphin', 'sky'],
  ['chipmunk', 'sun'],
  ['hedgehog', 'rose'],
  ['honeybee', 'leaf'],
] as const

/**
 * The bars end at 180 and start again at 240; the star, 26 wide from 197, has its middle at 210,
 * half of 420.
 */
const divider = () =>
  kit.picture(
    420,
    26,
    kit.area(0, 11, 180, 5, kit.colours.cream[1]) +
      kit.area(240, 11, 180, 5, kit.colours.cream[1]) +
      kit.star(197, 0, 26),
  )

const certificate = () => {
  const [w, h] = [740, 500]
  const sheet = kit.sheet(w, h, 'sun')
  // Dashes of 2 with round caps on a stroke of 4 come out as dots 6 long, with gaps of 8.
  const line = `<rect x="36" y="42" width="${w - 72}" height="${h - 86}" rx="22" fill="none" stroke="${kit.colours.sun[0]}" stroke-width="4" stroke-dasharray="2 12" stroke-linecap="round"/>`
  const emblem = kit.emoji('graduation-cap', 514, 316, 120)
  const ribbon = kit.ribbon('学员证', 300)
  const photo = kit.frame(200, 200, 'cream', 12, 30)
  // The ribbon's own width is read back to centre it: at 300 wide it starts at (740 - 300) / 2 =
  // 220. The emblem sits centred under the photo, as 514 + 60 and 474 + 100 are both 574.
  return kit.on(sheet, line, emblem, kit.at(photo, 474, 108), kit.at(ribbon, (w - ribbon.width) / 2, 2))
}

/** Clear in the middle, so that the value under it can be read. */
const selection = () =>
  kit.on(kit.frame(620, 100, 'orange', 8, 22), kit.area(8, 8, 604, 84, kit.colours.orange[0], 16, 0.12))

export const register: Recipes = {
  'pages/register/image': () => ({
    'bg.jpg': classroom(),
    'img_k1.png': kit.sheet(740, 500, 'sky'),
    'img_divider.png': divider(),
    'btn1.png': kit.plain(250, 84, 'orange'),
    'lable_1.png': kit.caption('开始填写', 36, 'orange'),
    'btn_sure.png': kit.caption('确定', 36, 'orange'),
    'img_boy_bg.png': kit.card(240, 296, 'sky'),
    'img_girl_bg.png': kit.card(240, 296, 'rose'),
    'img_active_bg.png': kit.frame(252, 308, 'orange', 12, 34),
    'img_field.png': kit.field(460, 78),
    'img_k3.png': kit.frame(158, 158, 'orange', 10, 36),
    ...Object.fromEntries(presets.map(([name, colour], i) => [`img_p${i + 1}.png`, kit.tile(name, colour, 144)])),
    'img_toum.png': kit.field(190, 300),
    'img_kuang2.png': selection(),
    'img_zhengjian.png': certificate(),
    'img_nan_1.png': portrait('boy', 180, 'sky'),
    'img_nv_1.png': portrait('girl', 180, 'rose'),
    'btn_copy.png': kit.plain(84, 48, 'ocean'),
  }),
}
