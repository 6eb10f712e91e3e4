/*
 * Lays out a 3x3 board with fruit and a 5x5 board with juices. `scene` makes the pictures behind
 * the game from each board's coordinates, and `board` joins them with the playable cells and
 * tiles. Scene places are upper left corners while cells and homes are middles, so both sets have
 * to be moved together.
 */
import { type Area, at, board, buttons, grid, nine, type Place, piece, signs, spread, square, title } from './parts'

/** Boards from the orchard. */

const own = (name: string) => `5x5/shudu_pic_${name}`

interface Scene {
  frame: Area
  /** Upper edges of the tray and of the rows' ground. */
  tops: readonly [tray: number, rows: number]
  tabs: string
  columns: string
  rows: string
  cells: readonly Place[]
  cellSize?: number
  /**
   * The position in this tuple picks the picture: the first entry is drawn with `xc_1`, the second
   * with `xc_2`, the third with `xc_3`.
   */
  baskets: readonly [left: string, right: string, middle: string]
  slots: string
  slotScale?: number
}

/**
 * Later pictures cover earlier ones, so the baskets stand in front of the cells and the tabs lie
 * behind the column signs.
 */
const scene = ({ frame, tops, cellSize, slotScale = 1, baskets, ...it }: Scene) => [
  piece(own('mb_1'), ...frame, '95,95,95,95'),
  piece(own('mb_2'), 1203, tops[0], 406, 759, '182,89,134,89'),
  ...spread(own('xc_4'), at(it.tabs)),
  ...signs(own('shuzi'), nine, at(it.columns)),
  piece(own('mb_3'), 357, tops[1], 110, 706, '63,0,94,0'),
  ...signs(own('zm'), nine, at(it.rows)),
  ...spread(own('fk_5x5'), it.cells, square(cellSize)),
  ...baskets.flatMap((place, i) => spread(own(`xc_${i + 1}`), at(place))),
  ...spread(own('fk_2'), at(it.slots), { scaleX: slotScale, scaleY: slotScale }),
]

/** A picture's outline for each fruit, and one for all juices. */
const outline = { skin: own('miaobian'), sheet: '1234567' }

const fruit = { skin: own('shuiguo'), sheet: '123456', scale: 1.4 }
// A tile is 190 * 0.8 = 152 wide, which just fits between homes 155 apart. Each fruit has an
// outline of its own, hence three offsets.
board(
  'three_3_2',
  [
    ...scene({
      frame: [467, 473, 741, 742],
      tops: [457, 498],
      tabs: '586,462 792,463 978,463',
      columns: '610,480 816,480 1002,480',
      rows: '393,620 392,825 391,1029',
      cells: grid([538, 743, 947], [546, 747, 950]),
      cellSize: 190,
      baskets: ['276,1130', '1700,1128', '1145,1152'],
      slots: '1267,586 1416,586 1344,730',
      slotScale: 1.2,
    }),
    piece('config_share/55', 776, 317),
    title('3x3数独', 1027, 387),
    ...buttons([1412, 1088, own('queding')], [1332, 960], [1482, 960]),
  ],
  {
    cells: { places: grid([636, 839, 1042], [641, 841, 1043]), size: [190, 190], digit: fruit },
    tiles: {
      homes: at('1329,655 1484,653 1407,797'),
      size: [190, 190],
      scale: 0.8,
      digit: fruit,
      highlight: { ...outline, scale: 1.35, off: at('3,-9 -3,-6 -2,-9') },
    },
  },
)

const juice = { skin: own('guozhi'), sheet: '12345', scale: 0.9 }
// The homes don't follow the order of the slots: the second home, 1478,735, belongs to the fourth
// slot at 1421,677. All juices share outline 7, so a single offset is enough.
board(
  'five_5_1',
  [
    ...scene({
      frame: [474, 462, 732, 742],
      tops: [446, 486],
      tabs: '549,451 671,452 794,452 916,452 1033,452',
      columns: '573,469 695,469 818,469 940,469 1057,469',
      rows: '393,571 392,687 391,807 392,933 392,1049',
      cells: grid([541, 660, 780, 899, 1018], [535, 654, 774, 893, 1016]),
      baskets: ['276,1119', '1700,1117', '1145,1141'],
      slots: '1285,564 1421,564 1285,677 1421,677 1358,784',
    }),
    piece('config_share/55', 777, 319),
    title('5x5数独', 1025, 389),
    ...buttons([1409, 1087, own('queding')], [1331, 973, own('chongzhi'), 0.7], [1488, 973]),
  ],
  {
    cells: {
      places: grid([597, 717, 836, 956, 1075], [591, 713, 834, 956, 1075]),
      size: [112, 112],
      scale: 1.1,
      digit: juice,
    },
    tiles: {
      homes: at('1343,621 1478,735 1342,735 1415,842 1478,621'),
      size: [112, 112],
      digit: juice,
      highlight: { ...outline, value: '7', scale: 0.9, off: at('-2,-1') },
    },
  },
)
