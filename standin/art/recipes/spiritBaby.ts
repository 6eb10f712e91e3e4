/*
 * Draws the pictures for raising a pet: its menu, garden, bath, meals, the world it lives in and
 * the task panels. Care icons are numbered from lists, and where a bottle suits better, a later
 * entry in the same record replaces the icon. Wide scenery is drawn whole and cut into parts that
 * must join up. Menu, badge and ring are separate pictures that are meant to lie over each other,
 * so their measures depend on one another. `signpost` and `growth` stand at the end but can be
 * called from above, as function declarations are hoisted.
 */
import { face } from '../friends'
import * as kit from '../kit'
import { petOf } from '../skeletons/pet'
import type { Recipes } from '.'

/** Care items by their number. */
const items = [
  'droplet',
  'bug',
  'seedling',
  'red-apple',
  'peach',
  'pear',
  'tomato',
  'cucumber',
  'carrot',
  'glass-of-milk',
  'tangerine',
  'cup-with-straw',
  'toothbrush',
  'lotion-bottle',
  'bubbles',
]
/**
 * A shorter list for the menu with a numbering of its own: the carrot is `img_d5.png` here but
 * `img_d9.png` among the items. The bubbles are replaced by the shampoo bottle afterwards.
 */
const needs = [
  'droplet',
  'bug',
  'seedling',
  'red-apple',
  'carrot',
  'cup-with-straw',
  'bathtub',
  'toothbrush',
  'bubbles',
]

/**
 * Counts from 1, so the fourth name becomes `img_d4.png`. Entries that are replaced later must
 * still stay in the list, or every name after them moves up by one.
 */
const numbered = (names: readonly string[], size: number) =>
  Object.fromEntries(names.map((name, i) => [`img_d${i + 1}.png`, kit.icon(name, size)]))

/** Spray cans, food bags and shampoo have no emoji of their own. */
export const bottle = (icon: string, colour: kit.Colour, size = 72): kit.Picture => {
  // In here `face` is the bottle's light colour and hides the imported `face`.
  const [face, edge] = kit.colours[colour]
  // Everything is drawn on a square of 72 and scaled as one, outlines included: at 110 the factor
  // is about 1.53 and the stroke of 3 becomes about 4.6. The icon, 24 wide from 24, 32, has its
  // middle on the label's, 36, 44.
  return kit.picture(
    size,
    size,
    `<g transform="scale(${size / 72})">` +
      kit.area(24, 2, 24, 12, edge, 4) +
      `<path d="M16 26q0-10 12-12h16q12 2 12 12v34q0 8-8 8H24q-8 0-8-8z" fill="${face}" stroke="${edge}" stroke-width="3"/>` +
      kit.disc(36, 44, 15, '#fff', 0.9) +
      kit.emoji(icon, 24, 32, 24) +
      '</g>',
  )
}

/**
 * One look for the menu, the bath and the task items, which differ only in size.
 */
const shampoo = (size: number) => bottle('bubbles', 'plum', size)

/**
 * Both callers leave the colour out, so another default would change the lucky star and the reward
 * board together.
 */
const board = (w: number, h: number, colour: kit.Colour = 'orange') => kit.sheet(w, h, colour)

/** The level badge's ring, of which the menu shows the earned part: open from 35 to 150 degrees, where the level stands. */
export const ring = (): kit.Picture =>
  kit.picture(160, 160, '<path d="M19 115A70 70 0 1 1 137 120" fill="none" stroke="#8edb6b" stroke-width="14"/>')

/**
 * Made to fit under `ring`, which has a radius of 70 and a stroke of 14 and so covers 63 to 77
 * from the centre. The coloured disc reaches 77 and the pale one 62, which leaves a track just
 * wide enough. The orange plate for the level sits at the bottom, where the ring is open. A change
 * to these radii needs the same change there.
 */
export const levelBadge = (): kit.Picture =>
  kit.picture(
    161,
    167,
    kit.disc(80, 80, 80, '#fff') +
      kit.disc(80, 80, 77, kit.colours.sun[1]) +
      kit.disc(80, 80, 62, '#fff6e2') +
      kit.area(36, 116, 92, 44, kit.colours.orange[1], 22) +
      kit.area(39, 118, 86, 38, kit.colours.orange[0], 19),
  )

/**
 * Handed to the record as it is, without a call, so the garden is drawn only when its folder is
 * asked for.
 */
const garden = (): Record<string, kit.Picture> => {
  // The ropes hang at 24 and 76 percent of the width and start 20 above the plate, so whoever
  // places the sign must leave that room. For 190 they are at 45.6 and 144.4.
  const sign = (w: number) =>
    kit.plate(0, 0, w, 96, 'wood', 28) + kit.stroke(`M${w * 0.24} -20V8M${w * 0.76} -20V8`, 8, '#a86f3a')
  // The arena's lettering is placed apart from its sign: 318 + 190 / 2 = 413 is the sign's middle,
  // so both move together or not at all. The fence's rails come after its posts and lie over them.
  // The weather board's ropes come before the plate, which covers their last 8 points.
  return {
    'jl10_sky.png': kit.part(kit.hills(1334, 560), 0, 1334),
    'jl10_bg.jpg': kit.picture(
      1334,
      450,
      '<rect width="1334" height="450" fill="#9bdc6e"/><path d="M0 40Q667 -40 1334 40V90Q667 10 0 90z" fill="#b5e99b"/>' +
        '<ellipse cx="667" cy="306" rx="470" ry="112" fill="#c98f56"/><ellipse cx="667" cy="296" rx="450" ry="100" fill="#dba66c"/>',
    ),
    // in the upper left corner, from which it hangs down over the grass
    'jl10_fence.png': kit.picture(
      330,
      600,
      [0, 54, 108, 162, 216, 270].map((x) => kit.area(x, 202, 34, 130, '#fff6e2', 14)).join('') +
        kit.area(0, 238, 330, 16, '#ead7b0', 8) +
        kit.area(0, 286, 330, 16, '#ead7b0', 8) +
        kit.emoji('tulip', 20, 500, 72) +
        kit.emoji('sunflower', 92, 430, 72) +
        kit.emoji('blossom', 14, 380, 64),
    ),
    'jl10_arena.png': kit.picture(
      560,
      390,
      `<g transform="translate(318 210)">${sign(190)}</g>${kit.lettering('竞技场', 413, 254, 40, 'wood')}` +
        kit.emoji('hibiscus', 300, 316, 64) +
        kit.emoji('tulip', 470, 324, 64),
    ),
    'jl10_tq.png': kit.picture(
      230,
      170,
      kit.stroke('M60 0v34M170 0v34', 8, '#a86f3a') +
        kit.plate(10, 26, 210, 138, 'wood', 34) +
        kit.area(28, 42, 174, 78, '#eaf8ff', 22),
    ),
    'jl10_tq_qing.png': kit.icon('sun', 70),
    'jl10_tq_yu.png': kit.icon('cloud-with-rain', 70),
    'jl10_font_tq.png': kit.caption('今日天气', 24, 'wood'),
    // with room for the count below
    'jl10_bubble.png': kit.picture(150, 173, kit.plate(5, 0, 140, 140, 'cream')),
    'jl10_water.png': kit.icon('droplet', 74),
    'jl10_spray.png': bottle('bug', 'leaf', 78),
    'jl10_food.png': bottle('seedling', 'orange', 78),
    'jl10_font_water.png': kit.caption('浇水', 24, 'leaf'),
    'jl10_font_spray.png': kit.caption('除虫', 24, 'leaf'),
    'jl10_font_food.png': kit.caption('施肥', 24, 'leaf'),
  }
}

/** Three pictures side by side: a waterfall to bathe in, a picnic place, the arena's hill. */
const world = () =>
  kit.on(
    kit.hills(2665, 750),
    '<path d="M0 480Q666 390 1333 450T2665 440V750H0z" fill="#9bdc6e"/><path d="M0 610Q666 540 1333 600T2665 580V750H0z" fill="#8bd45f"/>',
    ...['tulip', 'blossom', 'sunflower', 'hibiscus', 'tulip', 'blossom', 'sunflower', 'tulip'].map((flower, i) =>
      kit.emoji(flower, 420 + i * 290, i % 2 ? 640 : 560, 58),
    ),
  )

/**
 * Fourteen equal wedges, about 25.7 degrees apart, turned around 310, 280, the picture's middle.
 * Their outer corners are about 271 from there, less than the 280 to the upper and lower edge, so
 * no ray is cut at any angle.
 */
const rays = () =>
  kit.picture(
    620,
    560,
    Array.from(
      { length: 14 },
      (_, i) =>
        `<path d="M310 280L292 10h36z" transform="rotate(${(i * 360) / 14} 310 280)" fill="#ffe45e" opacity=".4"/>`,
    ).join(''),
  )

/**
 * Both states have the same size, so one can take the other's place without a shift.
 */
const tab = (chosen: boolean) => kit.plain(118, 56, chosen ? 'orange' : 'cream', 24)
const word = (text: string) => kit.caption(text, 27, 'orange')

/**
 * Where a numbered list is spread, the bottles have to come after it, since the later of two equal
 * names wins: among the task items this replaces numbers 2, 3 and 15, in the menu only 9. The
 * three backgrounds are cuts from one world of 2665: 0 to 665, on to 1999, and the last 666 to the
 * end. If one width changes, the next start has to change too, or the pictures no longer join.
 */
export const spiritBaby: Recipes = {
  'spiritBaby/tb_sprite/public/image': () => ({
    'img_btndi.png': kit.plain(76, 76, 'sun', 38),
    'img_fanhui.png': kit.picture(44, 44, kit.chevron(0, 0, 44)),
    'img_item.png': kit.plain(94, 94, 'cream', 47),
    'img_tray.png': kit.picture(468, 150, kit.area(0, 0, 468, 150, '#fff', 50, 0.55)),
    'menu_btn.png': kit.picture(171, 86, kit.plate(4, 3, 163, 80, 'ocean')),
    'menu_icon_task.png': kit.icon('clipboard', 48),
    'menu_icon_medal.png': kit.icon('sports-medal', 48),
    'menu_icon_up.png': kit.icon('rocket', 48),
    'menu_gold.png': kit.row(180, 62),
    'menu_icon_gold.png': kit.icon('coin', 50),
    'menu_pic_lv_01.png': levelBadge(),
    'menu_pic_lv_02.png': ring(),
    'menu_pic_pet.png': face('tumbo', 78),
    'menu_pic_lv.png': kit.caption('Lv', 24, 'orange'),
    'menu_font_09.png': kit.strip('1234567890x', 22, 30, 'orange', 26),
    'img_hongdian.png': kit.point(26),
    'img_time.png': kit.picture(110, 36, kit.area(0, 0, 110, 36, '#5b3a1e', 18, 0.75)),
    'img_qipao.png': kit.bubble(150, 150, 'right'),
    'jsjm_tap_xuanzhong.png': tab(true),
    'jsjm_tap_weixuanzhong.png': tab(false),
    'btn_x.png': kit.plain(72, 72, 'rose', 36),
    'img_x.png': kit.picture(36, 36, kit.cross(0, 0, 36)),
    'upgradeWay_bg.png': kit.plain(922, 532, 'leaf', 50),
    'upgradeWay_bg_1.png': kit.picture(795, 428, kit.area(0, 0, 795, 428, '#fff6e2', 30)),
    'upgradeWay_content.jpg': growth(),
    'upgradeWay_title.png': kit.picture(312, 126, kit.at(kit.ribbon('精灵成长记', 312, 'orange', 92), 0, 14)),
    ...numbered(needs, 74),
    'img_d9.png': shampoo(74),
  }),
  'spiritBaby/tb_sprite/10': garden,
  'spiritBaby/tb_sprite/clear': () => ({
    'qj_day_bg.jpg': kit.room(1334, 750, '#d6f1ff', '#c5e9fb', 420),
    'img_1.png': kit.icon('lotion-bottle', 62),
    'img_2.png': shampoo(62),
    'img_3.png': kit.icon('toothbrush', 62),
  }),
  'spiritBaby/tb_sprite/eat/image': () => ({
    'bg.jpg': kit.room(1334, 750, undefined, undefined, 420),
    'img_pg.png': kit.icon('red-apple', 62),
    'img_taozi.png': kit.icon('peach', 62),
    'img_lizi.png': kit.icon('pear', 62),
    'img_luobo.png': kit.icon('carrot', 62),
    'img_xihonshi.png': kit.icon('tomato', 62),
    'img_huagua.png': kit.icon('cucumber', 62),
    'img_niunaida.png': kit.icon('glass-of-milk', 62),
    'img_niunai.png': kit.icon('tangerine', 62),
    'img_kele.png': kit.icon('cup-with-straw', 62),
    'jsjm_font_shuiguo.png': word('水果'),
    'jsjm_font_shucai.png': word('蔬菜'),
    'jsjm_font_yinliao.png': word('饮料'),
  }),
  'spiritBaby/tb_sprite/main': () => ({
    'bg1.jpg': kit.part(world(), 0, 665),
    'bg2.jpg': kit.part(world(), 665, 1334),
    'bg3.jpg': kit.part(world(), 1999, 666),
    'img_jingjc.png': signpost('竞技场', 'wood'),
    'img_1.png': signpost('洗澡', 'sky', 0, 80),
    'img_2.png': signpost('吃饭', 'orange', 200),
  }),
  'spiritBaby/taskSystem/public/image': () => ({
    ...numbered(items, 110),
    'img_d2.png': bottle('bug', 'leaf', 110),
    'img_d3.png': bottle('seedling', 'orange', 110),
    'img_d15.png': shampoo(110),
  }),
  'spiritBaby/taskSystem/talk/image': () => ({
    'img_talk.png': kit.picture(
      1252,
      169,
      kit.plate(0, 0, 1252, 169, 'orange', 60) +
        kit.area(18, 22, 1216, 125, '#fff6e2', 46) +
        kit.disc(190, 84, 52, kit.colours.leaf[0], 0.35) +
        kit.emoji('seedling', 152, 44, 76),
    ),
    'btn_ok.png': kit.plain(170, 80, 'orange', 40),
    'img_jiantou.png': kit.picture(60, 60, kit.chevron(0, 0, 60, 'right', kit.colours.orange[0])),
  }),
  'spiritBaby/taskSystem/luckyStar/image': () => ({
    'img_1.png': board(466, 330),
    'img_2.png': rays(),
    // loaded with the page, but not shown
    'img_3.png': rays(),
    'img_title.png': kit.ribbon('幸运之星', 340, 'red', 100),
    'img_circle.png': kit.picture(130, 130, kit.disc(65, 65, 65, '#fff') + kit.disc(65, 65, 58, kit.colours.sun[0])),
    'img_top.png': kit.picture(190, 70, kit.star(0, 18, 46) + kit.star(60, 0, 70) + kit.star(144, 18, 46)),
    'img_side.png': kit.icon('party-popper', 100),
    'btn_ok.png': kit.plain(200, 66, 'leaf', 33),
  }),
  'spiritBaby/taskSystem/taskPanel/image': () => ({
    'img_board.png': kit.plain(956, 532, 'leaf', 50),
    'img_sheet.png': kit.picture(830, 440, kit.area(0, 0, 830, 440, '#fff6e2', 30)),
    'img_title.png': kit.ribbon('精灵任务', 340, 'orange', 100),
    'img_card.png': kit.row(793, 133),
    'img_icon.png': kit.picture(120, 120, kit.disc(60, 60, 58, '#fff') + kit.at(face('pimmo', 100), 10, 8)),
    'img_frame.png': kit.barTrack(247, 36, 'wood'),
    'img_progress.png': kit.barFill(60, 21),
    'img_jingyan.png': kit.icon('glowing-star', 58),
    'img_gold.png': kit.icon('coin', 58),
    'btn_go.png': kit.plain(150, 66, 'orange', 33),
    'btn_finish.png': kit.plain(150, 66, 'grey', 33),
    'img_arrow.png': kit.picture(26, 26, kit.chevron(0, 0, 26, 'right')),
    'img_clock.png': kit.picture(86, 70, kit.emoji('alarm-clock', 8, 0, 70)),
  }),
  'spiritBaby/taskSystem/taskReword/image': () => ({
    'img_board.png': board(557, 384),
    'img_title.png': kit.ribbon('', 212, 'red', 64),
    'btn_ok.png': kit.plain(160, 78, 'leaf', 39),
    'img_jingyan.png': kit.icon('glowing-star', 90),
    'img_gold.png': kit.icon('coin', 90),
  }),
  'spiritBaby/taskSystem/pictureBook/image': () => ({
    'img_d.png': kit.plain(466, 330, 'sky', 44),
    'img_d1.png': kit.picture(382, 124, kit.area(0, 0, 382, 124, '#fff6e2', 26)),
    'img_tongzhi.png': kit.caption('通知', 58, 'sky'),
    'img_1.png': kit.picture(64, 30, kit.star(0, 0, 30) + kit.star(36, 6, 20)),
    'img_2.png': kit.picture(64, 30, kit.star(8, 6, 20) + kit.star(34, 0, 30)),
    'img_btn_l.png': kit.plain(300, 120, 'grey', 60),
    'img_btn.png': kit.plain(300, 120, 'orange', 60),
    'img_canle.png': kit.caption('取消', 52, 'grey'),
    'img_sure.png': kit.caption('确定', 52, 'orange'),
  }),
}

/** `x` and `y` move it off its picture's corner, where the pet or its wish would hide it. */
function signpost(word: string, colour: 'wood' | 'sky' | 'orange', x = 0, y = 0): kit.Picture {
  // `word` is the text here and hides the helper of that name. The lettering is centred on 75,
  // half the board's width.
  const board = kit.plate(0, 0, 150, 84, colour, 24) + kit.lettering(word, 75, 38, 34, colour)
  // Starts at 70, above the board's lower edge at 84, so no gap shows between the two.
  const post = kit.stroke('M75 70v60', 14, '#a86f3a')
  // The post comes first, so that the board covers its top. The picture grows by the same amount
  // as the shift, so nothing is cut off: 200 to the right gives 350 by 130, 80 down gives 150 by
  // 210. A negative shift would push the sign out of the picture.
  return kit.picture(x + 150, y + 130, `<g transform="translate(${x} ${y})">${post}${board}</g>`)
}

/** From the seed to the flight, in four pictures. */
function growth(): kit.Picture {
  // Each step holds the stage for `petOf`, what to do and the levels it belongs to. There is one
  // colour per step further down, and the four cards already fill the width, so a fifth step needs
  // both a colour and more room.
  const steps = [
    [2, '浇水除虫施肥', '1 到 4 级'],
    [5, '喂吃的喝的', '5 到 8 级'],
    [7, '洗澡刷牙洗头', '5 到 8 级'],
    [8, '飞去新星球', '满级以后'],
  ] as const
  // The picture is saved as a JPEG, which can't be transparent, so it brings its own ground in the
  // same colour as `upgradeWay_bg_1.png`.
  return kit.picture(
    763,
    376,
    '<rect width="763" height="376" fill="#fff6e2"/>' +
      steps
        .map(([stage, text, level], i) => {
          // Cards are 172 wide and 188 apart, which leaves gaps of 16. They start at 12, 200, 388
          // and 576, and the last ends at 748 of 763.
          const x = 12 + i * 188
          // The card's middle is `x + 86`, and disc and texts are placed on it. The pet, drawn at
          // 140, starts at `x + 16` for the same reason: 16 + 70 = 86.
          return (
            kit.plate(x, 40, 172, 290, (['leaf', 'orange', 'sky', 'plum'] as const)[i]!, 34) +
            kit.disc(x + 86, 132, 58, '#fff', 0.9) +
            kit.at(petOf(stage, 140), x + 16, 54) +
            kit.lettering(text, x + 86, 226, 25) +
            kit.lettering(level, x + 86, 276, 28)
          )
        })
        .join(''),
  )
}
