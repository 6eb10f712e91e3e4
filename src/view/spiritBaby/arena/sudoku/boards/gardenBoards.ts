/*
 * Lays out the first-round boards for inequality with 3, 4 and 5 rows and for killer with 4 and 6.
 * `garden` builds the common scenery, and `inequalityBoard` or `killerBoard` puts the cells, tiles
 * and grounds with it. The scenery sits in a box at 375,408 and has coordinates of its own,
 * whereas titles, buttons, cells and homes are placed on the whole board.
 */
import { box, label } from '../../../../../engine'
import { at, background, but, buttons, centredSigns, grid, type Lines, piece, separators, spread, title } from './parts'
import { inequalityBoard, inequalityTitle, killerBoard } from './ruleBoards'

/** Boards in the garden: the first of each level. */

const own = (name: string) => `config_4/sd4_pic_${name}`

interface Garden {
  /**
   * Before the scale of 1.8: a width of 510 is drawn 918 wide.
   */
  frame: readonly [width: number, height: number]
  tray: readonly [x: number, y: number, width: number]
  /**
   * The two overlap: the frame reaches to about 917, while the tray begins at 809 or 818. This
   * decides which one covers the other.
   */
  trayAbove?: boolean
  bar: readonly [x: number, y: number, width: number, height: number]
  plates: string
  plateScale?: number
  /** From the middle of the decoration. */
  letters: string
  /**
   * Unlike the letters, these count from the upper left corner of the box, and so do the plates
   * and slots. The position in the list gives the digit, so the first place shows 1.
   */
  numbers: string
  slots: string
  /**
   * Half of it leads from a slot to the tile's home: 1046 + 116 / 2 + 375 = 1479, near the home at
   * 1477.
   */
  slotSize: readonly [width: number, height: number]
  grass?: number
  lines?: Lines
}

/**
 * The order is the drawing order, from the background up to the separators. The piece `y5` hangs
 * on the bar and moves with its upper edge, 24 above it.
 */
const garden = ({ plateScale = 1, slotSize: [width, height], grass = 703, lines, ...it }: Garden) => {
  const tray = piece(own('borad_dk2'), ...it.tray, 758, '149,0,174,0')
  const frame = but(piece(own('borad_dk1'), -1, -134, ...it.frame, '162,143,112,143'), { scaleX: 1.8, scaleY: 1.8 })
  return [
    background(own('bj')),
    box({ x: 375, y: 408, width: 1358, height: 804 }, [
      ...(it.trayAbove ? [frame, tray] : [tray, frame]),
      piece(own('zz'), ...it.bar),
      piece(own('y5'), -79, it.bar[1] - 24),
      ...spread(own('lx'), at(it.plates), { scaleX: plateScale, scaleY: plateScale }),
      ...centredSigns(own('abcd'), '123456', at(it.letters)),
      piece(own('yy1'), -180, grass, 1570, 162),
      piece(own('4'), 1230, 640),
      piece(own('y6'), 1300, 190),
      ...at(it.numbers).map(([x, y], i) =>
        label({
          text: String(i + 1),
          font: 'HuaKang',
          fontSize: 43,
          color: '#ffffff',
          stroke: 3,
          strokeColor: '#3d8a2c',
          x,
          y,
        }),
      ),
      ...spread(own('y2'), at(it.slots), { width, height }),
      ...(lines ? separators('config_share/g4', lines) : []),
    ]),
  ]
}

const look = { fontSize: 50, strokeColor: '#3d8a2c' }
const inequality = inequalityTitle(848, 350, 316, look.strokeColor)
/**
 * With both anchors at 0 the place is the title's upper left corner, not its middle.
 */
const killer = title('杀手数独', 740, 324, { ...look, anchorX: 0, anchorY: 0 })

// The rows of grounds may differ in x, so `grid` gets a list for each row: the first starts at 27,
// the others at 26. A ground is 192 wide and the columns are about 201 apart, so neighbours don't
// touch.
inequalityBoard(
  1,
  {
    n: 3,
    behind: [
      ...garden({
        frame: [510, 543],
        tray: [809, 39, 448],
        bar: [-108, 86, 198, 657],
        plates: '-55,181 -54,386 -56,580',
        letters: '-683,-178 -682,32 -684,229',
        numbers: '234,37 432,38 643,38',
        slots: '1046,186 970,330 891,186',
        slotSize: [116, 120],
      }),
      inequality,
      ...buttons([1412, 1053], [1338, 953], [1482, 953]),
    ],
    cells: grid([629, 830, 1031], [644, 844, 1046]),
    cellSize: [188, 177],
    groundSize: [192, 191],
    homes: at('1323,655 1477,655 1408,798'),
  },
  own('y3'),
  grid(
    [
      [27, 229, 431],
      [26, 228, 430],
      [26, 228, 430],
    ],
    [51.5, 253.5, 454.5],
  ),
)

/**
 * Shared by both 4x4 boards; a change here moves the scenery of the two. `as const` keeps the
 * pairs as the tuples that `Garden` asks for.
 */
const four = {
  frame: [510, 535],
  tray: [809, 39, 448],
  bar: [-108, 86, 198, 657],
  plates: '-55,159 -54,311 -56,457 -53,606',
  letters: '-683,-200 -682,-43 -684,106 -681,256',
  numbers: '208,37 364,38 511,38 667,38',
  slots: '888,170 1036,170 888,316 1036,316',
  slotSize: [133, 132],
} as const
const fourCells = {
  n: 4,
  cells: grid([603, 753, 906, 1056], [619, 768, 920, 1069]),
  homes: at('1328,642 1476,642 1328,789 1476,789'),
  tileScale: 1.4,
}
// Only this 4x4 board has boxes, so the separators are added here and not in `four`.
inequalityBoard(
  1,
  {
    ...fourCells,
    behind: [
      ...garden({ ...four, lines: { length: 600, across: '156,435', down: '457,130' } }),
      inequality,
      ...buttons([1410, 1053], [1335, 954], [1485, 954]),
    ],
  },
  own('change_1'),
  grid([25, 176, 331, 482], [52, 204, 356, 508]),
)
// Rows one and three of the grounds lie 3 pixels further right than the others. That stays within
// the 6 pixels the test allows between the middles of ground and cell.
killerBoard(
  1,
  { ...fourCells, behind: [...garden(four), killer, ...buttons([1410, 1053], [1335, 954], [1482, 954])] },
  {
    places: grid(
      [
        [28, 179, 331, 482],
        [25, 176, 328, 479],
        [28, 179, 331, 482],
        [25, 176, 328, 479],
      ],
      [52, 204, 356, 508],
    ),
    skin: own('change_1'),
    sums: own('xsz'),
    sumAt: [7, 7],
  },
)

// Five rows need a smaller step of about 120 between cells, and the grounds follow it: 22, 143,
// 264.
inequalityBoard(
  1,
  {
    n: 5,
    behind: [
      ...garden({
        frame: [510, 529],
        tray: [818, 37, 423],
        trayAbove: true,
        bar: [-110, 93, 202, 636],
        plates: '-53,128 -53,241 -53,359 -53,475 -53,592',
        letters: '-681,-231 -681,-113 -681,8 -681,125 -681,243',
        numbers: '204,36 324,38 439,38 553,38 677,38',
        slots: '906,145 906,258 974,368 1040,145 1040,258',
        slotSize: [107, 103],
        grass: 680,
      }),
      inequality,
      ...buttons([1410, 1053], [1335, 954], [1478, 954]),
    ],
    cells: grid([589, 709, 829, 948, 1068], [577, 698, 818, 939, 1059]),
    homes: at('1333,605 1471,605 1333,719 1471,719 1404,828'),
  },
  own('change_1'),
  grid([22, 143, 264, 384, 505], [26, 146, 265, 385, 506]),
)

// The plates are about 104 apart here, against 116 with five rows, hence the smaller scale. Cells
// and grounds leave wider gaps where the separators run, after the third column and after every
// second row: the grounds go 118, 222, then 331.
killerBoard(
  1,
  {
    n: 6,
    behind: [
      ...garden({
        frame: [506, 536],
        tray: [818, 37, 429],
        trayAbove: true,
        bar: [-110, 86, 202, 666],
        plates: '-46,114 -47,217 -46,320 -46,425 -46,528 -46,637',
        plateScale: 0.82,
        letters: '-680,-248 -681,-142 -681,-38 -681,66 -679,172 -680,277',
        numbers: '178,36 284,38 392,38 497,38 601,39 706,38',
        slots: '906,145 1040,145 906,258 1040,258 909,373 1040,373',
        slotSize: [107, 103],
        lines: { length: 622, across: '144,314 145,525', down: '457,111' },
      }),
      killer,
      ...buttons([1409, 1053], [1331, 954], [1475, 954]),
    ],
    cells: grid([567, 672, 776, 883, 987, 1092], [567, 670, 780, 881, 989, 1093]),
    homes: at('1334,602 1470,602 1334,716 1470,716 1334,832 1470,832'),
  },
  {
    places: grid([14, 118, 222, 331, 434, 539], [26, 127, 238, 341, 447, 553]),
    sums: own('xsz'),
    sumAt: [-4, -7],
  },
)
