/*
 * Maps three picture folders to functions that draw the pictures in them, keyed by file name, so
 * nothing is drawn until such a function is called. Small helpers cover the shapes that recur, and
 * the largest of them turns a table of colours and points into a landscape with a road. Sets drawn
 * by neighbouring recipes are spread in first, so a name written later in the same object replaces
 * theirs. The drawing itself is left to the kit, which gets sizes, colours and joined strings of
 * SVG.
 */
import * as kit from '../kit'
import type { Recipes } from '.'
import { hearts, verdicts } from './arena'
import { calculateWay } from './calculate'
import { boardShare } from './sudokuBoards'

const game = 'spiritBaby/arena/sudoku_game'

const clock = (colour: kit.Colour): kit.Picture => kit.plain(300, 111, colour, 50)
const line = (colour: string): kit.Picture => kit.picture(6, 70, kit.area(0, 0, 6, 70, colour, 3, 0.7))

const [W, H] = [1702, 1000]
/** The stations' places count from here in the picture. */
const [LEFT, TOP] = [20, 125]

/**
 * A point measured from LEFT and TOP, not from the picture's corner. A caller gives it without
 * that shift, and land adds it while drawing.
 */
type Place = readonly [x: number, y: number]

interface Land {
  colour: string
  patches: string
  edge: string
  road: string
  /**
   * The road is drawn through these points in the order given, so swapping two of them bends it
   * back on itself.
   */
  stations: readonly Place[]
  /** Named things beside the road, in turn. */
  things: readonly string[]
  places: readonly Place[]
}

/**
 * The layers go from back to front: ground, five patches, road, things. Patches alternate between
 * low (y 800, even index) and high (y 250). A station at [218, 351] puts a road point at [238,
 * 490], since 14 more is added below TOP. Things repeat when there are more places than names, and
 * their sizes run 84, 100, 116 and round again; the shift of 50 is half the middle size. With
 * places to fill, the list of things must not be empty.
 */
const land = ({ colour, patches, edge, road, stations, things, places }: Land): kit.Picture =>
  kit.picture(
    W,
    H,
    kit.area(0, 0, W, H, colour, 0) +
      [190, 560, 930, 1290, 1600]
        .map((x, i) => `<ellipse cx="${x}" cy="${i % 2 ? 250 : 800}" rx="300" ry="130" fill="${patches}"/>`)
        .join('') +
      kit.road(
        stations.map(([x, y]) => [x + LEFT, y + TOP + 14]),
        edge,
        road,
        72,
      ) +
      places
        .map(([x, y], i) => kit.emoji(things[i % things.length]!, x + LEFT - 50, y + TOP - 50, 84 + (i % 3) * 16))
        .join(''),
  )

/** The colours of the three stretches, as the names of their pictures end. */
const stretches = { '': 'leaf', _r: 'orange', _g: 'plum' } as const

/**
 * Takes one entry of stretches and gives ten named pictures in its colour: a plate and the digits
 * 1 to 9. For '_r' these are img_d_l_r.png and img_1_r.png to img_9_r.png; the empty end gives
 * img_1.png and so on. The digits stop at 9, so img_10.png stays free for the band drawn further
 * down.
 */
const station = ([end, colour]: [string, kit.Colour]): [string, kit.Picture][] => [
  [`img_d_l${end}.png`, kit.plain(130, 84, colour, 40)],
  ...[1, 2, 3, 4, 5, 6, 7, 8, 9].map((number): [string, kit.Picture] => [
    `img_${number}${end}.png`,
    kit.caption(String(number), 50, colour),
  ]),
]

/** A round stone with a word on its front. Its upper face, on which the pet stands, lies in the picture's middle. */
const stand = (text: string, colour: kit.Colour): kit.Picture => {
  const [face, edge] = kit.colours[colour]
  // Both calls share one centre, so the larger white ellipse shows as a ring around the face, 5.5
  // wide at the sides and 5 above and below.
  const top = (fill: string, rx: number, ry: number) =>
    `<ellipse cx="85" cy="80" rx="${rx}" ry="${ry}" fill="${fill}"/>`
  // The side is drawn first and the upper face covers its straight top edge at y 80, half of the
  // height 160. The side's curve ends at y 156, which leaves room for half of its 5 wide outline.
  // The word comes last, at y 126, below the face's lower end at y 110.
  return kit.picture(
    170,
    160,
    `<path d="M3 80v46a82 30 0 0 0 164 0v-46z" fill="${edge}" stroke="#fff" stroke-width="5"/>` +
      top('#fff', 84.5, 30) +
      top(face, 79, 25) +
      kit.lettering(text, 85, 126, 38, colour),
  )
}

export const sudoku: Recipes = {
  [`${game}/config_share`]: () => ({
    ...boardShare(),
    ...hearts(),
    ...verdicts(),
    'img_mask.png': kit.faded(kit.flat('#000'), 0.7),
    'tanchuangkuang.png': kit.sheet(944, 487, 'sky'),
    'gy_btn_blue.png': kit.plain(340, 115, 'sky', 57),
    'gy_btn_yellow2.png': kit.plain(340, 115, 'sun', 57),
    'back.png': kit.arrowButton('left', 'sun', 110),
    'sound.png': kit.round('speaker-high-volume', 'leaf', 110),
    'shudu_pic4_time.png': kit.icon('alarm-clock', 76),
    'shudu_pic4_timedk.png': clock('night'),
    'shudu_pic4_time_zhongjian.png': line('#9a82e0'),
    'sd1_pic_jsd.png': clock('cream'),
    'sd1_pic_shu.png': line('#dba66c'),
    'sd2_pic_js.png': clock('white'),
    'sd2_pic_shu1.png': line('#8fd8ff'),
    'sd3_pic_sjk.png': clock('white'),
    'sd3_pic_shu.png': line('#8fd8ff'),
    'sd4_pic_sj.png': clock('night'),
    'sd4_pic_sjs.png': line('#ffb3c0'),
  }),

  [`${game}/main_page`]: () => ({
    'sudu_bg_001.jpg': kit.hills(),
    'sudu_bg_002.jpg': kit.room(),
    'sudu_bg_003.jpg': kit.sea(),
    'sudu_bg_004.jpg': kit.plainGround(1334, 750, '#ffd6a5', '#fff0d0'),
    'sudu_bg_005.jpg': kit.plainGround(1334, 750, '#c9b8ff', '#efe8ff'),
  }),

  // The ending is part of the key, so bg2.jpg and bg2.png are two pictures, one a plain ground and
  // the other a land. The digits of the three stretches are made from a table, and the object
  // built from it is spread in among the pictures named by hand.
  [`${game}/select/image`]: () => ({
    ...calculateWay(),
    'bg.jpg': kit.plainGround(),
    'bg2.jpg': kit.plainGround(1334, 750, '#ffd6a5', '#fff0d0'),
    // biome-ignore-start format: places
    'bg1.png': land({
      colour: '#a4e386',
      patches: '#b7ec9b',
      edge: '#e2bd7c',
      road: '#f8dfa6',
      stations: [
        [218, 351],
        [452, 353],
        [718, 355],
        [718, 516],
        [948, 516],
        [1177, 516],
        [1391, 517],
      ],
      things: ['deciduous-tree', 'tulip', 'evergreen-tree', 'sunflower', 'mushroom'],
      places: [
        [90, 190],
        [360, 210],
        [560, 190],
        [860, 230],
        [1040, 340],
        [1230, 250],
        [1420, 330],
        [1590, 220],
        [110, 610],
        [320, 530],
        [500, 620],
        [860, 680],
        [1290, 680],
        [1560, 650],
      ],
    }),
    'bg3.png': land({
      colour: '#6fcbe8',
      patches: '#84d8f0',
      edge: '#e3c98d',
      road: '#f8e7b8',
      stations: [
        [219, 241],
        [504, 277],
        [667, 423],
        [891, 520],
        [1139, 423],
        [1301, 315],
        [1458, 231],
      ],
      things: ['coral', 'tropical-fish', 'spiral-shell', 'octopus', 'fish'],
      places: [
        [90, 420],
        [330, 430],
        [480, 600],
        [230, 630],
        [700, 220],
        [900, 320],
        [1080, 210],
        [680, 660],
        [1100, 640],
        [1330, 520],
        [1530, 430],
        [1580, 650],
      ],
    }),
    'bg2.png': land({
      colour: '#5a48a8',
      patches: '#6856b8',
      edge: '#9a82e0',
      road: '#cdbcff',
      stations: [
        [186, 500],
        [458, 491],
        [680, 491],
        [680, 348],
        [924, 348],
        [1146, 348],
        [1396, 349],
      ],
      things: ['ringed-planet', 'glowing-star', 'rocket', 'full-moon', 'comet'],
      places: [
        [130, 240],
        [340, 330],
        [500, 210],
        [840, 190],
        [1080, 190],
        [1300, 210],
        [1570, 200],
        [320, 650],
        [560, 660],
        [850, 540],
        [1060, 620],
        [1280, 530],
        [1500, 620],
      ],
    }),
    // biome-ignore-end format: places
    ...Object.fromEntries(Object.entries(stretches).flatMap(station)),
    'img_xiaodi.png': kit.picture(120, 30, kit.area(0, 0, 120, 30, '#5b3a1e', 15, 0.75)),
    'img_xinxin.png': kit.icon('red-heart', 30),
    'img_xinxi_h.png': kit.icon('white-heart', 30),
    'img_lock.png': kit.lock(50),
    'img_qidian.png': stand('起点', 'leaf'),
    'img_zongdian.png': stand('终点', 'orange'),
    'img_arrow.png': kit.arrowButton('right', 'sun', 60),
    // stretched over the whole width
    'img_10.png': kit.picture(
      64,
      90,
      kit.area(-3, -3, 70, 69, '#fff', 0, 0.3) + kit.area(-3, 66, 70, 12, '#fff', 0, 0.15),
    ),
    'img_ban.png': kit.picture(320, 106, kit.plate(0, -30, 320, 136, 'ocean', 44)),
  }),
}
