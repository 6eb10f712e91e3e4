/*
 * Lays out a 4x4 board with ice cream and a 6x6 board with ice lollies, both divided into boxes.
 * `scene` draws the stand, panels, signs, chequered grounds and separators, and `board` adds the
 * cells and tiles on top of them. Scene places are corners and playable places are middles, so a
 * change to one set needs the same change to the other.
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

/** Boards of ice cream under a rainbow. */

const own = (name: string) => `6x6/shudu_pic_${name}`

interface Scene {
  /**
   * Cells in a row. It sets the chequered pattern and also whether the separators lie under or
   * over the grounds.
   */
  n: number
  /** The upper edge of the stand. */
  stand: number
  frame: Area
  tray: Area
  strip: Area
  rainbow: string
  cube: string
  columns: string
  rows: string
  cells: readonly Place[]
  cellSize?: number
  /**
   * In the same order as the tiles' homes, each home about 60 to the right of and below its slot.
   */
  slots: string
  lines: Lines
}

/**
 * With n = 4 the separators come first and show through the gaps: a cell of 138 in a step of 151
 * leaves 13 pixels. With n = 6 they are drawn over the grounds.
 */
const scene = ({ n, stand, frame, tray, strip, cellSize, ...it }: Scene) => {
  const grounds = spread(chequered(n, own('fk_1'), own('fk_2')), it.cells, square(cellSize))
  const lines = separators(own('xian'), it.lines)
  return [
    piece(own('dizuo'), 458, stand, 1149, 80, '0,95,0,101,1'),
    piece(own('mb_1'), ...frame, '113,175,104,187'),
    piece(own('mb_2'), ...tray, '153,13,145,12'),
    piece(own('sidai'), ...strip, '63,6,94,8'),
    ...spread(own('caihong'), at(it.rainbow)),
    ...signs(own('sz'), nine, at(it.columns)),
    ...signs(own('zm'), nine, at(it.rows)),
    ...(n === 4 ? [...lines, ...grounds] : [...grounds, ...lines]),
    ...spread(own('yuan'), at(it.slots)),
    ...spread(own('bingkuai'), at(it.cube)),
  ]
}

/** Two rims: for ice cream, and for ice lollies. */
const rim = { skin: own('wupin_fg'), sheet: '12' }

const iceCream = { skin: own('bingqilin'), sheet: '123456' }
// One line each way makes boxes of 2x2. `boxes` gives the cells their box numbers, and the test
// expects each number four times. The lower two rows of cells lie one pixel further left, so x is
// listed row by row.
board(
  'four_4_2',
  [
    ...scene({
      n: 4,
      stand: 1189,
      frame: [468, 486, 745, 734],
      tray: [1207, 458, 406, 747],
      strip: [393, 520, 93, 647],
      rainbow: '384,426',
      cube: '225,1145',
      columns: '591,456 740,457 891,456 1045,456',
      rows: '414,627 414,756 413,911 416,1056',
      cells: grid([543, 694, 846, 997], [566, 716, 867, 1017]),
      cellSize: 138,
      slots: '1268,592 1428,592 1270,740 1428,740',
      lines: { length: 617, across: '530,858', down: '842,535' },
    }),
    piece('config_share/44', 776, 319, 511, 142, '0,83,0,80'),
    title('四宫数独', 1032, 387),
    ...buttons([1413, 1087, own('queding')], [1330, 960], [1499, 960]),
  ],
  {
    cells: {
      places: grid(
        [
          [609, 761, 912, 1064],
          [609, 761, 912, 1064],
          [608, 760, 911, 1063],
          [608, 760, 911, 1063],
        ],
        [631, 782, 933, 1084],
      ),
      size: [138, 138],
      digit: iceCream,
      boxes: true,
    },
    tiles: {
      homes: at('1327,655 1488,655 1329,803 1489,804'),
      size: [138, 138],
      digit: iceCream,
      highlight: { ...rim, value: '1', off: at('-1,-3') },
      hit: [0, 0, 139, 135],
    },
  },
)

const iceLolly = { skin: own('bingbang'), sheet: '123456' }
// Two lines across and one down make boxes of three columns and two rows. In the list of y a plain
// number stands for a whole row, and a nested list gives each column its own: the first cell is at
// 568, the rest of its row at 566. The homes are not in reading order; the second is at the lower
// right.
board(
  'six_6_1',
  [
    ...scene({
      n: 6,
      stand: 1155,
      frame: [470, 441, 737, 751],
      tray: [1205, 438, 406, 747],
      strip: [391, 505, 93, 647],
      rainbow: '382,411',
      cube: '223,1130',
      columns: '553,452 658,452 764,452 869,452 973,452 1081,452',
      rows: '412,548 412,644 411,745 414,852 413,956 411,1053',
      cells: grid([529, 634, 738, 844, 949, 1053], [519, 621, 730, 832, 941, 1043]),
      slots: '1266,518 1434,776 1432,518 1266,776 1266,648 1434,648',
      lines: { length: 617, across: '528,720 528,931', down: '840,520' },
    }),
    piece('config_share/569', 787, 303),
    title('6宫数独', 1029, 362),
    ...buttons([1411, 1087, own('queding')], [1326, 961], [1492, 961]),
  ],
  {
    cells: {
      places: grid(
        [575, 676, 782, 892, 993, 1099],
        [[568, 566, 566, 566, 566, 566], [664, 664, 664, 665, 664, 664], 778, 876, 989, 1087],
      ),
      size: [92, 92],
      scale: 0.85,
      digit: iceLolly,
      boxes: true,
    },
    tiles: {
      homes: at('1324,578 1495,837 1492,578 1321,835 1322,707 1491,710'),
      size: [92, 92],
      digit: iceLolly,
      highlight: { ...rim, value: '2', off: at('-2,-2') },
    },
  },
)
