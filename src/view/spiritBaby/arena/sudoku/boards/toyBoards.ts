/*
 * Registers two boards, one of bricks with four cells a row and one of balls with six. `scene`
 * paints what they share from a record of places, then each board adds banner, title and buttons
 * and hands over its cells and tiles. Ground corners and cell middles are written separately and
 * have to be kept in step.
 */
import {
  type Area,
  at,
  board,
  buttons,
  chequered,
  grid,
  type Lines,
  nine,
  type Place,
  piece,
  separators,
  signs,
  spread,
  square,
  title,
} from './parts'

/** Boards of toy bricks and balls. */

const own = (name: string) => `4x4/shudu_pic_${name}`

interface Scene {
  n: number
  strip: Area
  head: string
  frame: Area
  tray: Area
  tabs: string
  columns: string
  rows: string
  cells: readonly Place[]
  /**
   * Left out, the grounds keep their pictures' own size; the six-cell board needs 92 to fit its
   * closer grid.
   */
  cellSize?: number
  slots: string
  slotSize: readonly [width: number, height: number]
  /**
   * A line down is turned about its corner, so its thickness lies to the left of its place: 839
   * with thickness 5 covers 834 to 839, midway between cells at 760 and 913.
   */
  lines: Lines
}

/**
 * The list is painted in order: grounds cover the separators, and the heads and row signs come
 * last so that they lie over the strip drawn first. `n` serves only to pick the ground picture by
 * box.
 */
const scene = ({ n, strip, frame, tray, cellSize, slotSize: [width, height], ...it }: Scene) => [
  piece(own('jq_di'), ...strip, '42,0,42,0'),
  piece(own('mb_1'), ...frame, '157,157,157,157'),
  piece(own('mb_2'), ...tray, '79,112,155,112'),
  ...spread(own('huang'), at(it.tabs)),
  ...signs(own('sz'), nine, at(it.columns)),
  ...spread(own('fk_di'), at(it.slots), { width, height }),
  ...separators(own('fengexian'), it.lines),
  ...spread(chequered(n, own('fk2_4x4'), own('fk_4x4')), it.cells, square(cellSize)),
  ...spread(own('jq_yg'), at(it.head)),
  ...signs(own('zm'), nine, at(it.rows)),
]

const banner = (x: number, y: number) => piece('config_share/44', x, y, 511, 142, '0,83,0,80')

/** Two rims: for balls, and for bricks. */
const rim = { skin: own('wupin_fg'), sheet: '12', scale: 0.85 }

/**
 * Used for cells and tiles alike, so a placed digit looks the same as a loose one.
 */
const brick = { skin: own('jimu'), sheet: '1234', scale: 0.85 }
// The rim needs its fixed `value`, as its strip holds two signs only and would otherwise be asked
// for the tile's digit. `off` goes by digit: the rim of tile 2 is shifted by -3,-3, the others by
// -5,-4.
board(
  'four_4_1',
  [
    ...scene({
      n: 4,
      strip: [379, 546, 118, 593],
      head: '387,500',
      frame: [471, 480, 731, 728],
      tray: [1205, 486, 406, 724],
      tabs: '577,462 726,465 877,465 1029,463',
      columns: '593,475 740,478 891,478 1043,476',
      rows: '417,617 417,746 419,901 417,1046',
      cells: grid(
        [
          [540, 690, 844, 994],
          [540, 690, 844, 994],
          [542, 692, 845, 995],
          [542, 692, 845, 995],
        ],
        [551, 702, 854, 1005],
      ),
      slots: '1265,577 1413,577 1265,724 1413,724',
      slotSize: [138, 135],
      lines: { length: 594, thickness: 5, across: '538,844', down: '839,550' },
    }),
    banner(776, 325),
    title('四宫数独', 1032, 393),
    ...buttons([1409, 1085, own('queding')], [1340, 961, own('chongzhi'), 0.8], [1494, 964]),
  ],
  {
    cells: {
      places: grid([610, 760, 913, 1063], [621, 770, 923, 1072]),
      size: [138, 138],
      digit: brick,
      boxes: true,
    },
    tiles: {
      homes: at('1333,646 1482,646 1333,792 1482,792'),
      size: [138, 138],
      digit: brick,
      highlight: { ...rim, value: '2', off: at('-5,-4 -3,-3 -5,-4 -5,-4') },
      hit: [0, 0, 139, 135],
    },
  },
)

const ball = { skin: own('qiu'), sheet: '123456', scale: 0.85 }
// Cells are scaled by 0.8 and tiles are not, so a ball shows at 0.85 * 0.8 = 0.68 in a cell and at
// 0.85 on a tile. A single `off` place serves all six digits, because missing entries fall back to
// the first.
board(
  'six_6_2',
  [
    ...scene({
      n: 6,
      strip: [375, 503, 118, 646],
      head: '383,439',
      frame: [456, 441, 759, 781],
      tray: [1203, 428, 441, 794],
      tabs: '542,439 645,439 751,439 852,439 956,439 1066,439',
      columns: '558,452 661,452 766,452 866,452 973,452 1080,452',
      rows: '415,547 413,648 413,749 415,859 413,957 414,1058',
      cells: grid([528, 633, 738, 844, 949, 1054], [519, 621, 731, 833, 942, 1044]),
      cellSize: 92,
      slots: '1268,521 1434,521 1268,651 1434,651 1268,780 1434,780',
      slotSize: [120, 120],
      lines: { length: 594, thickness: 5, across: '538,721 538,932', down: '839,550' },
    }),
    banner(778, 291),
    title('六宫数独', 1034, 359),
    ...buttons([1415, 1084, own('queding')], [1345, 960, own('chongzhi'), 0.8], [1506, 962]),
  ],
  {
    cells: {
      places: grid(
        [...Array(4).fill([573, 678, 782, 888, 993, 1097]), ...Array(2).fill([576, 681, 785, 891, 996, 1100])],
        [[566, 565, 565, 566, 566, 566], ...[668, 776, 879, 989, 1092].map((y) => [y, y, y, y + 1, y + 1, y + 1])],
      ),
      size: [92, 92],
      scale: 0.8,
      digit: ball,
      boxes: true,
    },
    tiles: {
      homes: at('1330,579 1495,579 1330,712 1495,712 1330,840 1495,840'),
      size: [92, 92],
      digit: ball,
      highlight: { ...rim, value: '1', off: at('0,0') },
    },
  },
)
