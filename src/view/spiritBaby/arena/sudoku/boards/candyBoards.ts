/*
 * Lays out two boards with sweets, one of 3x3 and one of 5x5. `scene` turns a few coordinates into
 * the list of pictures behind the game, and `board` takes this list together with the cells and
 * tiles that are played with. The pictures and the playable parts have separate coordinates for
 * the same spots, so moving a cell or a slot means changing both.
 */
import { type Area, at, board, buttons, grid, nine, type Place, piece, signs, spread, square, title } from './parts'

/** Boards full of sweets. */

const own = (name: string) => `startimg/shudu_pic_${name}`

interface Scene {
  frame: Area
  header: readonly [x: number, width: number]
  columns: string
  rows: string
  badges: string
  links: string
  badgeScale?: number
  cells: readonly Place[]
  slots: string
  /** Set where the pictures' own size doesn't fit. */
  cellSize?: number
  slotSize?: number
}

/**
 * The order is the drawing order: later pictures cover earlier ones. The two panels must therefore
 * come before the slots, cells and column signs that lie on them.
 */
const scene = ({ frame, header, badgeScale = 1, ...it }: Scene) => {
  const scale = { scaleX: badgeScale, scaleY: badgeScale }
  return [
    ...spread(own('lj'), at(it.links), { width: 54, height: 32, sizeGrid: '0,4,0,4' }),
    ...spread(own('yd'), at(it.badges), scale),
    ...signs(own('zm'), nine, at(it.rows), scale),
    piece(own('mb_1'), ...frame, '174,137,139,176,1'),
    piece(own('mb_2'), 1208, 471, 405, 746, '154,147,154,147'),
    piece(own('title_2'), header[0], 465, header[1], 66, '0,56,0,56'),
    ...spread(own('fk_di'), at(it.slots), square(it.slotSize)),
    ...spread(own('fk_3x3'), it.cells, square(it.cellSize)),
    ...signs(own('sz'), nine, at(it.columns)),
  ]
}

/**
 * Shared by cells, tiles and highlight; the highlight only swaps the skin.
 */
const lollipop = { skin: own('bang'), sheet: '123' }
// Scene cells are given by their upper left corner, playable cells by their middle: 542 + 190 / 2
// = 637. The tiles' homes are about 150 apart, so a tile of 190 needs the scale of 0.6, which
// makes it 114 wide.
board(
  'three_3_1',
  [
    ...scene({
      frame: [470, 471, 739, 747],
      header: [568, 543],
      columns: '617,473 814,474 1010,474',
      rows: '371,620 368,807 368,1022',
      badges: '338,587 335,774 335,989',
      links: '432,632 429,819 429,1034',
      cells: grid([542, 744, 945], [546, 747, 949]),
      slots: '1272,590 1425,590 1348,737',
    }),
    piece('config_share/33', 776, 319),
    title('3x3数独', 1025, 388),
    ...buttons([1414, 1085, own('queding')], [1338, 957], [1481, 957]),
  ],
  {
    cells: {
      places: grid([637, 840, 1042], [642, 842, 1044]),
      size: [190, 190],
      digit: { ...lollipop, x: 0, y: 0, width: 195 },
    },
    tiles: {
      homes: at('1335,653 1487,656 1413,797'),
      size: [190, 190],
      scale: 0.6,
      digit: lollipop,
      highlight: { ...lollipop, skin: own('bang_fg'), off: at('2,-3 -3,-3 3,-4') },
      hit: [31, 30, 125, 127],
    },
  },
)

const sweet = { skin: own('tangguo'), sheet: '123456', scale: 0.5 }
// The slots follow the same rule as the cells: 1290 + 100 / 2 = 1340 is the first tile's home. The
// offsets of the highlight are listed in step with the homes, one for each of the five.
board(
  'five_5_2',
  [
    ...scene({
      frame: [467, 475, 740, 736],
      header: [542, 581],
      columns: '574,475 697,474 815,475 940,475 1059,480',
      rows: '387,583 388,699 386,817 386,933 386,1050',
      badges: '357,554 357,671 357,785 357,901 357,1018',
      links: '427,592 434,704 442,819 442,935 442,1052',
      badgeScale: 0.9,
      cells: grid([539, 658, 777, 896, 1015], [546, 667, 785, 905, 1027]),
      cellSize: 112,
      slots: '1290,579 1429,579 1290,691 1429,691 1363,802',
      slotSize: 100,
    }),
    piece('config_share/33', 776, 321),
    title('5x5数独', 1025, 390),
    ...buttons([1414, 1093, own('queding')], [1336, 958], [1484, 958]),
  ],
  {
    cells: {
      places: grid([596, 715, 834, 953, 1072], [602, 723, 840, 961, 1083]),
      size: [112, 112],
      digit: sweet,
    },
    tiles: {
      homes: at('1340,630 1477,628 1340,743 1479,743 1414,854'),
      size: [112, 112],
      digit: sweet,
      highlight: { ...sweet, skin: own('tangguo_fg'), off: at('-3,-2 -3,-2 -3,-2 -3,-2 -1,-3') },
    },
  },
)
