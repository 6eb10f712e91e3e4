/*
 * Draws the two maps of the growing path, a meadow and a seabed, and the signs, stones and hearts
 * that go on them. A map is painted in layers as one large picture, from the ground up to plants
 * and trees, and then cut into a left and a right half. Roads and plants are given as lists of
 * places that helpers shift into the picture.
 */
import { friend } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

/**
 * Counted before the shift by `LEFT`, so x may be negative: -90 lands at 140.
 */
type Place = readonly [x: number, y: number]

/** The points of each path count from here in the picture. */
const LEFT = 230

/**
 * Moves the points down by 20 as well as across: 150,752 becomes 380,772. `scattered` shifts x
 * only, so equal numbers in the two lists are not the same spot.
 */
const road = (points: readonly Place[], edge: string, face: string): string =>
  kit.road(
    points.map(([x, y]) => [x + LEFT, y + 20]),
    edge,
    face,
  )

/**
 * A place is the upper left corner of its emoji. Names repeat in turn and sizes grow in steps of
 * 14, so 150 gives 150, 164, 178 and 150 again. `names` needs at least one entry, as a remainder
 * by 0 finds none.
 */
const scattered = (names: readonly string[], places: readonly Place[], size: number): string =>
  places.map(([x, y], i) => kit.emoji(names[i % names.length]!, x + LEFT, y, size + (i % 3) * 14)).join('')

/**
 * These places count from the picture's own corner, without `LEFT`. Each patch is flattened to
 * 0.42 of its width: 420 across goes with 176.4 down.
 */
const patches = (colour: string): string =>
  [
    [300, 300, 420],
    [1100, 180, 520],
    [2100, 420, 460],
    [620, 1300, 480],
    [1500, 1340, 420],
    [2250, 1240, 380],
  ]
    .map(([x, y, r]) => `<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r! * 0.42}" fill="${colour}"/>`)
    .join('')

/**
 * The order is the depth: patches, pond, road, trees, flowers, each over the one before.
 */
const meadow = (): kit.Picture =>
  kit.picture(
    2508,
    1536,
    '<rect width="2508" height="1536" fill="#a4e386"/>' +
      patches('#b7ec9b') +
      '<ellipse cx="1980" cy="1330" rx="250" ry="92" fill="#7fd3ee"/><ellipse cx="1970" cy="1322" rx="206" ry="66" fill="#a9e6f7"/>' +
      road(
        [
          [150, 752],
          [527, 752],
          [527, 1142],
          [1379, 1142],
          [1379, 752],
          [1900, 752],
        ],
        '#e2bd7c',
        '#f8dfa6',
      ) +
      scattered(['deciduous-tree', 'evergreen-tree'], [[130, 400], [560, 420], [640, 520], [1180, 420], [1640, 500], [1780, 440], [-60, 980], [90, 1130], [1560, 1150], [700, 1250], [1150, 1260], [-90, 560]], 150) + // biome-ignore format: places
      scattered(['tulip', 'blossom', 'sunflower', 'hibiscus'], [[150, 900], [700, 780], [1080, 960], [1230, 960], [1480, 1040], [1700, 900], [250, 560], [1450, 640], [400, 1240], [930, 1260]], 54), // biome-ignore format: places
  )

/**
 * Must be as large as the meadow, since both are cut at the same place. Names for which the kit
 * has no emoji are dropped first, and the rest share all six places.
 */
const seabed = (): kit.Picture =>
  kit.picture(
    2508,
    1536,
    '<rect width="2508" height="1536" fill="#6fcbe8"/>' +
      patches('#84d8f0') +
      road(
        [
          [150, 644],
          [711, 644],
          [711, 1186],
          [1069, 1186],
          [1069, 706],
          [1440, 706],
        ],
        '#e3c98d',
        '#f8e7b8',
      ) +
      scattered(['coral', 'herb'], [[120, 820], [460, 780], [330, 1140], [840, 600], [860, 1000], [1290, 800], [1640, 720], [1700, 1120], [1300, 1230], [880, 440], [1500, 440], [200, 420]], 110) + // biome-ignore format: places
      scattered(['bubbles', 'shell', 'spiral-shell'].filter(kit.hasEmoji), [[250, 900], [560, 1240], [1250, 500], [1760, 880], [620, 480], [1560, 1240]], 60), // biome-ignore format: places
  )

/**
 * The two cuts at 1254 cover a width of 2508 exactly, without overlap. Number 1 gives `map1_0.jpg`
 * and `map1_1.jpg`.
 */
const halves = (number: number, whole: kit.Picture) => ({
  [`map${number}_0.jpg`]: kit.part(whole, 0, 1254),
  [`map${number}_1.jpg`]: kit.part(whole, 1254, 1254),
})

const stone = (colour: kit.Colour, ...svg: string[]): kit.Picture =>
  kit.picture(137, 144, kit.plate(6, 14, 125, 122, colour, 62) + svg.join(''))

/**
 * The red heart is 38 wide at 4,4 on a white one of 46, which leaves a white rim. Without it the
 * white heart alone stands for an empty one.
 */
const heart = (full: boolean): kit.Picture =>
  kit.picture(46, 46, kit.emoji('white-heart', 0, 0, 46) + (full ? kit.emoji('red-heart', 4, 4, 38) : ''))

/**
 * The post starts at 90, behind the plate that reaches down to 104, so no gap shows between them.
 */
export const signpost = (text: string, colour: kit.Colour): kit.Picture =>
  kit.picture(
    170,
    170,
    kit.stroke('M85 90V160', 14, '#a86f3a') +
      kit.plate(5, 20, 160, 84, colour, 26) +
      kit.lettering(text, 85, 56, 38, colour),
  )

/**
 * The subfolder has an entry of its own because an entry covers only the pictures directly in its
 * folder. In `img_arrowlow.png` the tip is at 176,106 and the turn by 45 degrees sends the shaft
 * up to the right, so the arrow points down to the left.
 */
export const growMap: Recipes = {
  'spiritBaby/advanceTest/image': () => ({ ...halves(1, meadow()), ...halves(2, seabed()) }),

  'spiritBaby/advanceTest/image/map_public': () => ({
    'img_lock.png': stone('grey', kit.at(kit.lock(66), 36, 38)),
    'img_unlock_1.png': stone('leaf', kit.star(33, 34, 70)),
    'img_heart.png': heart(true),
    'img_heart2.png': heart(false),
    'img_origin.png': signpost('出发', 'leaf'),
    'img_origin_1.png': signpost('出发', 'sky'),
    'img_jhouse.png': kit.on(kit.icon('house-with-garden', 300), kit.at(friend('pimmo', 120), 210, 160)),
    'bt_next.png': signpost('下一章', 'orange'),
    'bt_next_2.png': signpost('下一章', 'plum'),
    // beside the pet, which may stand on the same place
    'img_arrowlow.png': kit.picture(
      260,
      150,
      '<path transform="translate(176 106) rotate(45)" d="M0 0L-34 -42H-16V-88H16V-42H34z" fill="#ff8a3d" stroke="#fff" stroke-width="7" stroke-linejoin="round"/>',
    ),
    'heidi.png': kit.faded(kit.flat('#000'), 0.7),
    'img_panel_top.png': kit.picture(
      96,
      134,
      '<rect width="96" height="116" fill="#fff" opacity=".45"/><rect width="96" height="98" fill="#fff6e2" opacity=".75"/>',
    ),
    'img_title_bg.png': kit.picture(536, 140, kit.plate(0, -44, 536, 184, 'orange', 64)),
    'btnback.png': kit.arrowButton('left', 'sun', 134),
    'img_aniBtnshang.png': kit.round('clapper-board', 'sky', 134),
  }),
}
