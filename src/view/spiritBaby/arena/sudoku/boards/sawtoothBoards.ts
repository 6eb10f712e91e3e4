/*
 * Registers nine boards cut into regions, for three, four and five cells a row in three rounds
 * each. The round picks a theme, which supplies pictures, title and outline colour, while the
 * `Sawtooth` record supplies the places. `sawtooth` derives column numbers, row signs and tile
 * slots from the cells and homes, so these follow when a grid is moved; the region pictures have
 * places of their own and must be moved by hand. The calls run on loading and read `themes`, which
 * therefore has to stand above them.
 */
import { box, image, label } from '../../../../../engine'
import { at, background, board, buttons, centred, file, grid, nine, type Place, piece, signs, title } from './parts'

/** Boards that are cut into regions. */

interface Theme {
  /** Folder of the pictures. */
  folder: string
  /**
   * Loaded as .jpg through `background`, unlike the theme's other pictures, which `file` looks for
   * as .png.
   */
  background: string
  digits: string
  highlights: string
  /**
   * Serves both `digits` and `highlights`, so the two strips need the same signs in the same
   * order.
   */
  sheet: string
  /**
   * `name` becomes the label's `var`. The place is the upper left corner, because `sawtooth` sets
   * the anchors of the usually centred title back to 0.
   */
  title: readonly [name: string, x: number, y: number, size: number]
  dark: string
}

/**
 * Ordered by round: round 1 takes the first entry. A further round needs a further entry, or the
 * lookup gives undefined and loading fails.
 */
const themes: readonly Theme[] = [
  {
    folder: 'config_1',
    background: 'sd1_pic_bj',
    digits: 'sd1_pic_xzdj',
    highlights: 'sd1_pic_zxtxdj',
    sheet: '123456',
    title: ['labMu', 771, 334, 50],
    dark: '#c2570f',
  },
  {
    folder: 'config_2',
    background: 'sd3_pic_bj',
    digits: 'sd2_pic_ys',
    highlights: 'sd2_pic_zx',
    sheet: '123456',
    title: ['btnMu', 751, 329, 40],
    dark: '#2f86bd',
  },
  {
    folder: 'config_3',
    background: 'sd3_pic_bj',
    digits: 'sd4_pic_szd',
    highlights: 'sd4_pic_xzsz',
    sheet: '1234567890',
    title: ['btnMu', 724, 331, 50],
    dark: '#7659c2',
  },
]

interface Sawtooth {
  /**
   * Middles in the scene, row by row. The order matters: the first `n` give the columns, and each
   * `n`th one starts a row.
   */
  cells: readonly Place[]
  cellSize: readonly [width: number, height: number]
  /** Middles of the regions' pictures, within their area. */
  regions: readonly Place[]
  regionSize: readonly [width: number, height: number]
  /**
   * Two to a row, at least three in all: the slot size comes from the drop between the first and
   * the third. With 659 and 802 that is 139, cut to 130; with 623 and 740 it is 113.
   */
  homes: string
  over: Place
  reset: Place
  undo: Place
}

const sawtooth = (n: number, round: number, it: Sawtooth) => {
  const theme = themes[round - 1]!
  const own = (name: string) => `${theme.folder}/${name}`
  const [name, x, y, fontSize] = theme.title
  const [width, height] = it.regionSize
  const homes = at(it.homes)
  // Takes x from the first row only, so where rows differ slightly the numbers line up with the
  // top one.
  const columns = it.cells.slice(0, n).map(([x]): Place => [x, 462])
  // For n = 3 these are cells 0, 3 and 6, which gives 643, 845 and 1047 on the first board.
  const rows = it.cells.filter((_, i) => i % n === 0).map(([, y]): Place => [462, y])
  // as large as the next row leaves room for
  const slot = Math.min(130, homes[2]![1] - homes[0]![1] - 4)
  // No `boxes` here, so the cells carry no box number. The region area holds one picture per cell,
  // all starting with the same skin, and lies behind the cells because it belongs to the list
  // drawn first.
  board(
    `sawtooth_${n}_${round}`,
    [
      background(own(theme.background)),
      piece(own('frame'), 416, 424, 750, 756, '98,90,90,114'),
      piece(own('tray'), 1216, 470, 380, 676, '70,70,70,70'),
      ...columns.map(([x, y], i) =>
        label({
          text: String(i + 1),
          fontSize: 43,
          color: '#ffffff',
          stroke: 3,
          strokeColor: theme.dark,
          ...centred,
          x,
          y,
        }),
      ),
      ...signs(own('marks'), nine, rows, centred),
      ...homes.map(([x, y]) => image({ skin: file(own('slot')), ...centred, x, y, width: slot, height: slot })),
      piece(own('plate'), 609, 290),
      title('锯齿数独', x, y, { var: name, fontSize, strokeColor: theme.dark, anchorX: 0, anchorY: 0 }),
      ...buttons(it.over, it.reset, it.undo),
      box(
        { var: 'boxAreaImg', x: 507, y: 495, width: 638, height: 640 },
        it.regions.map(([x, y]) =>
          image({ name: 'bgSsa', skin: file('config_1/sd1_pic_change_1'), ...centred, x, y, width, height }),
        ),
      ),
    ],
    {
      cells: { places: it.cells, size: it.cellSize, digit: { skin: own(theme.digits), sheet: theme.sheet } },
      tiles: {
        homes,
        size: [106, 104],
        digit: { skin: own(theme.digits), sheet: theme.sheet },
        highlight: { skin: own(theme.highlights), sheet: theme.sheet },
      },
    },
  )
}

// Regions count from 507,495: the first middle, 121,148, is 628,643 in the scene, close to the
// cell at 626,643.
sawtooth(3, 1, {
  cells: grid([626, 827, 1029], [643, 845, 1047]),
  cellSize: [189, 182],
  regions: grid([121, 323, 524], [148, 349, 550]),
  regionSize: [190, 188],
  homes: '1324,659 1480,654 1402,802',
  over: [1406, 1053],
  reset: [1330, 954],
  undo: [1472, 954],
})
// Rows with their own lists allow for single points of difference, such as 348 for the last region
// of the second row.
sawtooth(3, 2, {
  cells: grid(
    [
      [627, 830, 1031],
      [627, 829, 1031],
      [627, 829, 1031],
    ],
    [643, 844, 1045],
  ),
  cellSize: [188, 184],
  regions: grid([120, 322, 524], [147, [349, 349, 348], 550]),
  regionSize: [186, 188],
  homes: '1329,655 1480,655 1403,800',
  over: [1407, 1053],
  reset: [1324, 954],
  undo: [1473, 954],
})
sawtooth(3, 3, {
  cells: grid([628, 830, 1031], [643, 844, 1045]),
  cellSize: [190, 191],
  regions: grid([121, 323, 525], [148, 349, 550]),
  regionSize: [193, 191],
  homes: '1326,655 1481,655 1403,798',
  over: [1402, 1053],
  reset: [1329, 948],
  undo: [1469, 948],
})

sawtooth(4, 1, {
  cells: grid([603, 754, 906, 1057], [618, 769, 919, 1070]),
  cellSize: [137, 138],
  regions: grid([96, 247, 399, 550], [123, 274, 425, 576]),
  regionSize: [137, 138],
  homes: '1340,663 1491,664 1341,813 1489,813',
  over: [1410, 1053],
  reset: [1334, 952],
  undo: [1487, 952],
})
sawtooth(4, 2, {
  cells: grid([602, 754, 905, 1057], [618, 769, 919, 1070]),
  cellSize: [135, 138],
  regions: grid([96, 247, 399, 550], [122, 273, 424, 575]),
  regionSize: [138, 137],
  homes: '1327,642 1477,644 1329,788 1477,788',
  over: [1410, 1053],
  reset: [1326, 954],
  undo: [1483, 954],
})
sawtooth(4, 3, {
  cells: grid([603, 754, 906, 1057], [618, 769, 919, 1070]),
  cellSize: [139, 141],
  regions: grid([96, 247, 399, 550], [123, 274, 424, 575]),
  regionSize: [138, 138],
  homes: '1333,623 1471,625 1333,740 1471,738',
  over: [1416, 1053],
  reset: [1344, 947],
  undo: [1485, 947],
})

/**
 * Shared by all three rounds, which differ in theme and buttons only. `fill` puts one and the same
 * array in four rows; that works because `grid` just reads it. `as const` keeps the sizes as
 * pairs.
 */
const five = {
  cells: grid([589, 709, 829, 948, 1068], [577, 698, 818, 939, 1059]),
  cellSize: [114, 114],
  regions: grid(
    [[81, 201, 321, 442, 560], ...Array<number[]>(4).fill([81, 201, 321, 440, 560])],
    [82, 203, 323, 444, 564],
  ),
  regionSize: [116, 114],
  homes: '1333,605 1471,605 1333,719 1471,719 1404,828',
} as const
sawtooth(5, 1, { ...five, over: [1417, 1053], reset: [1340, 954], undo: [1484, 954] })
sawtooth(5, 2, { ...five, over: [1406, 1053], reset: [1325, 954], undo: [1480, 954] })
sawtooth(5, 3, { ...five, over: [1410, 1053], reset: [1344, 953], undo: [1483, 953] })
