/*
 * Draws the world of the older pet: a wide landscape cut into four, the gauge with its signs, and
 * the buttons and words round them. Background and grass use the same quarter width, so that both
 * sets of strips join at the same places. Some round badges and the bottles come from the recipes
 * of `spiritBaby` and are only given other sizes here.
 */
import * as kit from '../kit'
import type { Recipes } from '.'
import { bottle, levelBadge, ring } from './spiritBaby'

/**
 * Both strips of digits share these measures. `as const` keeps them a pair, as a plain number[]
 * can't be spread into fixed parameters.
 */
const DIGITS = [44, 52] as const
/**
 * A quarter is 1369.5, and each strip is drawn 2 wider, 1371.5, so that neighbours overlap and no
 * gap shows at a seam. The paths in `grass` run to 1372 and start and end at the same height, so
 * they have to change with this width.
 */
const WIDTH = 5478
const HEIGHT = 1536
const parts = [0, 1, 2, 3]

/** A strip of grass in front of all figures, one quarter of the world's width. */
const grass = (i: number): kit.Picture =>
  kit.picture(
    WIDTH / 4 + 2,
    300,
    '<path d="M0 130Q340 60 685 120T1372 130V300H0z" fill="#7ccb57"/><path d="M0 190Q340 140 685 190T1372 190V300H0z" fill="#6bbd48"/>' +
      ['tulip', 'sunflower', 'blossom', 'hibiscus']
        .map((flower, j) => kit.emoji(flower, 120 + j * 330 + i * 17, 60 + (j % 2) * 50, 110))
        .join(''),
  )

/** Part of a gauge: the empty ring, or the full one. */
const round = (colour: string, width: number): kit.Picture =>
  kit.picture(212, 212, `<circle cx="106" cy="106" r="92" fill="none" stroke="${colour}" stroke-width="${width}"/>`)

/**
 * Made once, when the module loads, unlike the pictures drawn by functions. The stroke adds 2
 * round the shape, so the tip at 30 ends at 32 of 34.
 */
const marker = kit.picture(
  30,
  34,
  '<path d="M4 4h22L15 30z" fill="#ff8a3c" stroke="#fff" stroke-width="4" stroke-linejoin="round"/>',
)
/**
 * Half the stroke is 7, and the radius stops 10 short of the edge, so 3 stay free. At a height of
 * 180 it is a flat ellipse with radii 190 and 80; at 400 both are 190, a circle.
 */
const halo = (height: number): kit.Picture =>
  kit.picture(
    400,
    height,
    `<ellipse cx="200" cy="${height / 2}" rx="190" ry="${height / 2 - 10}" fill="none" stroke="#fff3a6" stroke-width="14"/>`,
  )

/**
 * The background's four slices begin at 0, 1369.5, 2739 and 4108.5 and fit together only if
 * `kit.hills` draws the same landscape at each call. On the gauge, the base's stroke of 26 and the
 * full ring's of 20 share the radius 92, so 3 of the base show on either side.
 */
export const olderPet: Recipes = {
  'tb_sprite/main': () => ({
    ...Object.fromEntries(
      parts.flatMap((i) => [
        [`houjing_day_0${i + 1}.jpg`, kit.part(kit.hills(WIDTH, HEIGHT), (i * WIDTH) / 4, WIDTH / 4 + 2)],
        [`qianjing_day_0${i + 1}.png`, grass(i)],
      ]),
    ),
    'shuzhuang_day.png': kit.icon('wood', 300),
    'jlzj_pic_ylypz.png': kit.icon('basket', 230),
    'tuoyuan.png': halo(180),
    'yuan.png': halo(400),
  }),
  'tb_sprite/public': () => ({
    'menu_btn_back.png': kit.arrowButton('left', 'sun', 90),
    'menu_btn_help.png': kit.round('light-bulb', 'sky', 90),
    'menu_star.png': kit.picture(230, 76, kit.row(230, 76).svg + kit.star(10, 8, 58)),
    'menu_pic_lv_01.png': kit.sized(levelBadge(), 224, 232),
    'menu_pic_lv_02.png': kit.sized(ring(), 224, 224),
    'menu_mask.png': kit.picture(160, 160, kit.disc(80, 80, 78, '#000')),
    'menu_pic_lv.png': kit.caption('Lv', 34, 'orange'),
    'icon_star.png': kit.starPicture(56),
    'icon_zhihui.png': kit.icon('light-bulb', 120),
    'xxjm_pic_yx_blue.png': kit.icon('television', 330),
    'jsqje_pic_shouzhi.png': kit.icon('backhand-index-pointing-up', 160),
    'jsqje_pic_shouzhi2.png': kit.icon('index-pointing-up', 160),
    'black.png': kit.flat('#000'),
  }),
  'tb_sprite/10': () => ({
    'jl10_bg.jpg': kit.on(
      kit.hills(2048, HEIGHT),
      '<path d="M0 960Q1024 720 2048 960V1536H0z" fill="#9bdc6e"/><ellipse cx="1024" cy="1130" rx="720" ry="240" fill="#c98f56"/><ellipse cx="1024" cy="1110" rx="690" ry="214" fill="#dba66c"/>',
    ),
    'jl10_tq.png': kit.picture(
      190,
      160,
      kit.plate(5, 4, 180, 150, 'wood', 34) + kit.area(20, 18, 150, 90, '#eaf8ff', 20),
    ),
    'jl10_tq_qing.png': kit.icon('sun', 74),
    'jl10_font_tq.png': kit.caption('晴天', 26, 'wood'),
    'jl10_board.png': kit.bubble(190, 96, 'left'),
    'jl10_pic_czjs.png': kit.caption('成长加速', 30),
    'jl10_base.png': kit.on(round('#fff6e2', 26), kit.disc(106, 106, 80, '#fffdf6')),
    'jl10_pro.png': round('#8edb6b', 20),
    'jl10_sign.png': marker,
    'jl10_water.png': kit.icon('droplet', 104),
    'jl10_spray.png': bottle('bug', 'leaf', 110),
    'jl10_food.png': bottle('seedling', 'orange', 110),
    'jl10_font_water.png': kit.caption('浇水', 40, 'leaf'),
    'jl10_font_spray.png': kit.caption('除虫', 40, 'leaf'),
    'jl10_font_food.png': kit.caption('施肥', 40, 'leaf'),
    'jl10_font.png': kit.strip('1234567890x', ...DIGITS, 'orange'),
    'jl10_font_star.png': kit.strip('1234567890/', ...DIGITS, 'orange'),
    'renwu_pic_baoxiang_2.png': kit.icon('wrapped-gift', 160),
  }),
  'spiritBaby/taskSystem/taskSystemHome/image': () => ({ 'img_bg.png': kit.room() }),
}
