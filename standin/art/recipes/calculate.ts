/*
 * Draws the pictures of the calculating game: backgrounds, plates, digit strips, signs, abacus
 * parts and the way of the levels. Most helpers turn one colour or text into a picture of a fixed
 * size, and named applies such a helper to a whole table of file names. The exported record gives
 * two folders, one for the backgrounds and one for what the exercises share, and the latter starts
 * with the verdicts from the arena. The way of the levels is exported as a function of its own.
 */
import * as kit from '../kit'
import type { Recipes } from '.'
import { verdicts } from './arena'

/**
 * The keys become file names, the values are the names of the emoji drawn for them. The key has to
 * stay as the app asks for it, while the value can be exchanged freely for another emoji.
 */
const foods = {
  caomei: 'strawberry',
  baozi: 'dumpling',
  boluo: 'pineapple',
  hanbao: 'hamburger',
  huacai: 'broccoli',
  huluobo: 'carrot',
  mifan: 'cooked-rice',
  nangua: 'jack-o-lantern',
  niupai: 'cut-of-meat',
  pangxie: 'crab',
  pingguo: 'red-apple',
  pisha: 'pizza',
  qiezi: 'eggplant',
  sela: 'green-salad',
  shui: 'cup-with-straw',
  tianfuluo: 'fried-shrimp',
  xiangjiao: 'banana',
  yangcong: 'onion',
}

/**
 * The order matters: strip puts the sign at position n into cell n, so each digit lies in the cell
 * of its own value. Further signs go behind, as the slash does, which lands in cell 10.
 */
const DIGITS = '0123456789'

/**
 * Adds .png to each key and passes only the value to draw, so a helper with further parameters,
 * such as sign, keeps their defaults. The calls name the type because a table of plain literals
 * would otherwise be taken as strings or loose arrays, which the helpers don't accept.
 */
const named = <T>(entries: Record<string, T>, draw: (value: T) => kit.Picture) =>
  Object.fromEntries(Object.entries(entries).map(([name, value]) => [`${name}.png`, draw(value)]))

/** A plate whose round corners lie in the parts that the app doesn't stretch. */
const plate = (radius: number) => (colour: kit.Colour) => kit.plain(174, 174, colour, radius)
/**
 * The stroke of 8 lies half outside its rectangle, which is therefore set in by 4: rim and fill
 * together cover exactly 174 by 174, and nothing is cut off.
 */
const cell = (fill: string, rim: string) =>
  kit.picture(
    174,
    174,
    `<rect x="4" y="4" width="166" height="166" rx="13" fill="${fill}" stroke="${rim}" stroke-width="8"/>`,
  )
/**
 * Ten cells of 66 make a strip 660 wide. The size of 96 is an upper limit: strip shrinks all
 * digits alike until the widest takes at most 86% of its cell, about 57.
 */
const glyphs = (ground: kit.Ground) => kit.strip(DIGITS, 66, 96, ground, 96)
const dot = (colour: kit.Colour) => kit.picture(40, 40, kit.plate(0, 0, 40, 40, colour))
/**
 * The radius of 7 is nearly half the height, so both ends are round.
 */
const line = (colour: string) => kit.picture(30, 15, kit.area(0, 0, 30, 15, colour, 7))
/**
 * The same path is drawn twice, first 20 wide in the colour's third shade and then 10 wide on top,
 * which leaves a rim of 5 on each side. The order can't be turned round, or the wide stroke would
 * hide the narrow one.
 */
const bars = (path: string, colour: kit.Colour) => kit.stroke(path, 20, kit.colours[colour][2]) + kit.stroke(path, 10)
/** A plus or a minus, so far above the picture's middle as the digits beside it. */
const sign = ([text, colour]: ['+' | '-', kit.Colour], up = 4): kit.Picture =>
  kit.picture(94, 125, bars(`M23 ${62 - up}h48${text === '+' ? 'm-24 -24v48' : ''}`, colour))
/**
 * The bars cover 0 to 20 and 22 to 42, so a gap of 2 keeps their rims apart. Their common middle
 * is 21, three above the picture's middle, much as the plus and minus are raised by 4.
 */
const equals = (colour: kit.Colour): kit.Picture => kit.picture(60, 48, bars('M10 10h40M10 32h40', colour))
/**
 * Made once when the module loads, and given out under two file names.
 */
const unknown = kit.picture(60, 88, kit.lettering('?', 31, 44, 88, 'sun'))
/** The ribbon lies at the left of its picture. */
const ribbon = (colour: kit.Colour) => kit.picture(48, 200, kit.plate(0, 0, 18, 200, colour, 9))
/**
 * Cut into pieces further down. The left end is 53 wide, enough for the whole round corner of 46.
 * The middle piece is taken from 200, far from both ends, so its edges are straight and copies of
 * it can be set side by side. Grooves are 2 wide: one at 51 ends just at a piece's right edge, and
 * the middle piece has another at 0.
 */
const biscuit = kit.plain(530, 150, 'wood', 46)
/** Pieces of the biscuit break off along these lines. */
const groove = (x: number) => kit.area(x, 8, 2, 128, '#c08850', 0)
/** Two cards of one size: to choose, and to note what is carried. */
const answer = (colour: kit.Colour) => kit.plain(195, 141, colour, 46)
const note = (colour: kit.Colour) => kit.plain(238, 137, colour, 46)
/**
 * The width has to suit the text, since the size is fixed at 48. Two signs need about 96 and get
 * 100, three need about 144 and get 152.
 */
const noted = (text: string, width: number) => kit.picture(width, 55, kit.lettering(text, width / 2, 24, 48, 'sky'))
/**
 * The radius of 21 is about half the height of 43, which gives the bead round ends.
 */
const bead = (colour: kit.Colour) => kit.plain(100, 43, colour, 21)
const place = (text: string, colour: kit.Colour) => kit.button(text, 170, colour, 92)

/** Size of the backgrounds, which wide stages cut above and below. */
const [WIDTH, HEIGHT] = [1024, 768]

/** A blackboard. It goes on at both sides, where wide stages show it mirrored. */
const blackboard = (): kit.Picture =>
  kit.picture(
    WIDTH,
    HEIGHT,
    kit.cover(WIDTH, HEIGHT, '#d9a066') +
      kit.area(-3, 14, WIDTH + 6, HEIGHT - 28, '#a86f3a', 0) +
      kit.area(-3, 22, WIDTH + 6, HEIGHT - 44, '#3f7f6b', 0) +
      ['1 + 2', '5 = 5', '7 - 3', '4 > 2']
        .map((text, i) => kit.lettering(text, i % 2 ? 904 : 120, i < 2 ? 300 : 440, 32, ['#5b9a86', 'none']))
        .join(''),
  )

// biome-ignore format: a path
const stations = [
  [152, 362], [414, 355], [569, 233], [732, 383], [948, 419], [1189, 467],
  [1539, 461], [1688, 369], [1914, 235], [2253, 225], [2427, 343],
] as const

/**
 * The spots are placed and sized as shares of r, so a planet of any size looks the same and its
 * spots stay inside. For r = 76 at 960, 220 the largest spot has its middle at about 933, 190 and
 * a radius of 18.
 */
const planet = (x: number, y: number, r: number, face: string, spots: string): string =>
  kit.disc(x, y, r, face) +
  kit.disc(x - r * 0.35, y - r * 0.4, r * 0.24, spots, 0.6) +
  kit.disc(x + r * 0.4, y + r * 0.1, r * 0.16, spots, 0.6) +
  kit.disc(x - r * 0.1, y + r * 0.5, r * 0.18, spots, 0.6)

/** The way of the levels, a screen and a screen, above the space that lies behind both. */
export const calculateWay = (): Record<string, kit.Picture> => {
  // Drawn in the coordinates of both screens together, 2668 wide. The planets come first, so the
  // road passes over them. The road runs 14 below the points in stations, which puts each point a
  // little above the middle of its line. The things below the road are 410 apart and stand in turn
  // at 565 and 610.
  const way =
    planet(960, 220, 76, '#ff9d8a', '#f07e6d') +
    planet(1290, 680, 40, '#7fe0d0', '#3fa99a') +
    planet(1700, 200, 60, '#7fe0d0', '#3fa99a') +
    planet(2130, 440, 66, '#ff9d8a', '#f07e6d') +
    kit.road(
      stations.map(([x, y]) => [x, y + 14]),
      '#9a82e0',
      '#cdbcff',
      72,
    ) +
    ['rocket', 'flying-saucer', 'ringed-planet', 'robot', 'glowing-star', 'comet']
      .map((thing, i) => kit.emoji(thing, 220 + i * 410, i % 2 ? 610 : 565, 110))
      .join('')
  // Shifts the whole drawing so that the point x, y comes to the upper left corner, and lets the
  // picture's size cut off the rest. Both screens are windows on one drawing, so the road goes on
  // across the seam.
  const half = (x: number, y: number, width: number, height: number) =>
    kit.picture(width, height, kit.at(kit.picture(2668, 750, way), -x, -y))
  // The first window covers -4 to 1335 and the second 1334 to 2668, so they overlap by one and no
  // slit opens between them. Their upper edges differ, at 88 and 29: the station at 1189, 467 lies
  // at 1193, 379 in the first picture, the one at 1539, 461 at 205, 432 in the second. Moving a
  // window shifts all its stations against whatever is placed on them.
  return {
    'bg1.jpg': kit.space(),
    'jisuanbg1.png': half(-4, 88, 1339, 688),
    'jisuanbg2.png': half(1334, 29, 1334, 721),
  }
}

/**
 * Many plates are smaller than their pictures on purpose, and the free rows keep neighbours apart:
 * a floor of 174 holds a plate 162 high, and the ones that lie below each other only 158, set down
 * by 4. The sizes of the pictures should stay as they are when the drawing in them changes. The
 * strip of three comparing signs is raised by 9 inside its picture. An entry after the spread
 * verdicts would replace one of the same name.
 */
export const calculate: Recipes = {
  'spiritBaby/arena/calculate_game/image': () => ({
    'jsdr_bg_heiban.jpg': blackboard(),
    'jsdr_db_bg.jpg': kit.plainGround(WIDTH, HEIGHT, '#ffe0b0', '#fff2d8'),
    'jsdr_kz_bg.jpg': kit.plainGround(WIDTH, HEIGHT, '#d8ccff', '#f1ecff'),
    'jsdr_cz_bg.jpg': kit.plainGround(WIDTH, HEIGHT, '#9fe0ff', '#d9f5ff'),
  }),

  'spiritBaby/arena/calculate_game/public/image': () => ({
    ...verdicts(),
    'img_mask.png': kit.faded(kit.flat('#000'), 0.7),
    ...named(foods, (food) => kit.icon(food, 160)),

    // the bar above, less than half as large on the screen
    'menu_btn_back.png': kit.picture(146, 124, kit.at(kit.arrowButton('left', 'sun', 124), 22, 0)),
    'sudu_pic_time1.png': kit.on(
      kit.plain(442, 106, 'cream', 53),
      kit.disc(275, 38, 6, kit.ink) + kit.disc(275, 60, 6, kit.ink),
    ),
    'sudu_pic_lingdang.png': kit.icon('alarm-clock', 84),
    'sudu_pic_time_09.png': kit.strip(DIGITS, 62, 84, [kit.ink, 'none'], 88),
    'sudu_pic_time_10.png': kit.strip(`${DIGITS}/`, 64, 84, [kit.ink, '#fff'], 76),
    'hjb_jsdr_icon_qb.png': kit.icon('memo', 90),
    'hjb_jsdr_icon_g.png': kit.icon('check-mark-button', 90),
    'hjb_jsdr_words_wcd.png': kit.caption('已完成', 52),
    'hjb_jsdr_words_zql.png': kit.caption('答对了', 52),

    // titles and buttons
    'jsdr_kz_floor_timu.png': kit.plain(1330, 124, 'ocean', 50),
    'jsdr_floor_timu.png': kit.plain(1312, 115, 'forest', 50),
    'jsdr_cz_floor_timu.png': kit.picture(1384, 175, kit.plate(0, 18, 1384, 135, 'rust', 50)),
    'jsdr_db_floor_timu.png': kit.plain(1348, 139, 'berry', 50),
    'jsdr_icon_laba.png': kit.round('speaker-high-volume', 'sun', 110),
    'gy_btn_green.png': kit.plain(338, 115, 'leaf', 50),
    'gy_btn_blue.png': kit.plain(338, 115, 'sky', 50),

    // what the numbers stand on
    ...named<kit.Colour>(
      {
        jsdr_floor_wupin: 'white',
        jsdr_floor_wupin1: 'sky',
        jsdr_floor_wupin2: 'rose',
      },
      plate(46),
    ),
    'jsdr_floor_wupincheng.png': kit.plain(123, 131, 'sun', 34),
    'jsdr_floor_wupinlan.png': kit.plain(120, 131, 'sky', 34),
    ...named<kit.Colour>(
      { jsdr_cz_btn_daan: 'orange', jsdr_kz_btn_daan: 'sky', jsdr_db_btn_daan: 'plum', jsdr_hb_btn_daan: 'leaf' },
      answer,
    ),
    ...named<kit.Colour>({ jsdr_btn_sushi: 'sky', jsdr_btn_sushi1: 'sky' }, note),
    ...named<kit.Colour>(
      { jsdr_floor_fense: 'rose', jsdr_floor_lvse: 'leaf', jsdr_floor_chengse: 'orange', jsdr_floor_lanse: 'sky' },
      (colour) => kit.picture(174, 174, kit.plate(0, 0, 174, 162, colour, 26)),
    ),
    // three of these lie below each other, and touch
    ...named<kit.Colour>({ jsdr_kz_floor_lv: 'leaf', jsdr_kz_floor_lan: 'sky' }, (colour) =>
      kit.picture(174, 174, kit.plate(0, 4, 174, 158, colour, 42)),
    ),
    ...named<kit.Colour>(
      { jsdr_cz_border_di1: 'cream', jsdr_kz_border_sanxuanyi3: 'cream', jsdr_hb_border_di: 'cream' },
      plate(20),
    ),
    ...named<kit.Colour>(
      { jsdr_floor_fense1: 'rose', jsdr_floor_lvse1: 'leaf', jsdr_floor_chengse1: 'orange', jsdr_floor_lanse1: 'sky' },
      ribbon,
    ),
    'jsdr_cz_border_fuhao.png': kit.picture(142, 178, kit.plate(6, 11, 130, 162, 'plum', 26)),
    'jsdr_kz_floor_tiankong.png': cell('#fff', '#ff9d4d'),
    'jsdr_floor_shenlv.png': cell('#2d5f46', '#8edb6b'),
    // a panel when it is stretched, a mark when it is small
    'jsdr_icon_dian1.png': kit.plain(60, 60, 'cream', 20),
    'jsdr_cz_floor_bingandi1.png': kit.on(kit.part(biscuit, 0, 53), groove(51)),
    'jsdr_cz_floor_bingandi2.png': kit.on(kit.part(biscuit, 200, 53), groove(0), groove(51)),
    'jsdr_cz_floor_suanhi1.png': kit.part(kit.plain(246, 150, 'orange', 46), 0, 123),
    'faguang.png': kit.picture(210, 170, kit.area(0, 0, 210, 170, '#fff3a8', 50, 0.9)),
    'jsdr_floor_xian.png': kit.picture(704, 14, kit.area(0, 0, 704, 14, '#ff9d4d', 7)),

    // digits
    ...named<kit.Ground>(
      {
        jsdr_zt_shuzibai120: ['#fff', '#5b3a1e'],
        jsdr_zt_shuzihong120: ['#d94a3d', '#fff'],
        jsdr_zt_shuzilan120: ['#2f86bd', '#fff'],
        jsdr_zt_shuzilv120: ['#3d8a2c', '#fff'],
        jsdr_cz_binganziti: ['#fff6e2', '#7d4f20'],
        jsdr_cz_zt_daan: 'orange',
        jsdr_db_zt_shuzi64: ['#fff', '#5b3a1e'],
        jsdr_hb_zt_daan: 'leaf',
      },
      glyphs,
    ),
    'jsdr_zt_shuzi64.png': kit.strip(DIGITS, 56, 72, ['#fff', '#5b3a1e'], 72),
    'jsdr_fh.png': kit.picture(288, 96, kit.at(kit.strip('<>=', 96, 96, ['#fff', '#5b3a1e'], 110), 0, -9)),

    // signs
    ...named<['+' | '-', kit.Colour]>(
      {
        jsdr_cz_fh_jiahao: ['+', 'orange'],
        jsdr_cz_fh_jianhao: ['-', 'orange'],
        jsdr_kz_fh_jiahao: ['+', 'sky'],
        jsdr_kz_fh_jianhao: ['-', 'sky'],
        'jsdr_fh_jiahaolv-1': ['+', 'leaf'],
        jsdr_fh_jiahaolv: ['-', 'leaf'],
        jsdr_icon_jia: ['+', 'orange'],
        jsdr_icon_jian: ['-', 'sky'],
      },
      sign,
    ),
    ...named<['+' | '-', kit.Colour]>(
      {
        jsdr_cz_icon_jiahao1: ['+', 'wood'],
        jsdr_cz_icon_jianhao1: ['-', 'wood'],
        jsdr_fh_jiahaohuang: ['+', 'sun'],
        jsdr_fh_jianhaolan: ['-', 'sky'],
      },
      (it) => sign(it, 0),
    ),
    ...named<kit.Colour>(
      { jsdr_cz_fh_denghao: 'orange', jsdr_kz_fh_denghao: 'sky', jsdr_fh_denghaolv: 'leaf' },
      equals,
    ),
    'jsdr_kz_wenhao.png': unknown,
    '_.png': unknown,

    // lines and their ends
    'progress.png': line('#ff9d4d'),
    'jsdr_line_xian.png': line('#ffd75e'),
    'jsdr_cz_line_lianxian.png': line('#dd6f22'),
    'jsdr_kz_line_xian.png': line('#9a82e0'),
    'jsdr_icon_dian.png': dot('sun'),
    'jsdr_cz_icon_dian.png': dot('orange'),
    'jsdr_kz_icon_dianlan.png': dot('night'),

    'jsdr_btn_cuowu.png': kit.on(kit.plain(134, 134, 'red', 46), kit.cross(28, 23, 78)),
    'jsdr_btn_zhengque.png': kit.on(kit.plain(134, 134, 'leaf', 46), kit.tick(28, 23, 78, '#fff')),

    // abacus
    // its rods rise from the foot, where the buttons are; the beads rest on its upper edge
    'jsdr_bg_shuweiqi.png': kit.picture(1140, 440, kit.plate(0, 302, 1140, 138, 'wood', 50)),
    'jsdr_bg_shuweiqi1.png': kit.picture(26, 100, kit.plate(0, 0, 26, 82, 'wood', 9)),
    'jsdr_icon_baishu.png': bead('red'),
    'jsdr_icon_shishu.png': bead('sun'),
    'jsdr_icon_geshu.png': bead('leaf'),
    'jsdr_btn_bai.png': place('百位', 'red'),
    'jsdr_btn_shi.png': place('十位', 'sun'),
    'jsdr_btn_ge.png': place('个位', 'leaf'),

    // carried and borrowed
    'jsdr_zt_jinwei.png': noted('进位', 100),
    'jsdr_zt_bujinwei.png': noted('不进位', 152),
    'jsdr_zt_tuiwei.png': noted('退位', 100),
    'jsdr_zt_butuiwei.png': noted('不退位', 152),
  }),
}
