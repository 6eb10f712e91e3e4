/*
 * Paints the rocket scenery around a sudoku grid and registers five boards: three with signs
 * between the cells, two with cages. `rocket` turns one board's measures into a list of elements;
 * title and buttons follow it, and `inequalityBoard` or `killerBoard` adds grounds, cells and
 * tiles on top, since list order is drawing order. Places given to `rocket` count from its box at
 * 375,408, grounds from the area at 507,495, and cells, homes and buttons from the scene, so
 * moving a grid means changing all three. Registration happens while the module loads.
 */
import { box, image } from '../../../../../engine'
import {
  type Area,
  at,
  background,
  but,
  buttons,
  centred,
  file,
  grid,
  type Lines,
  nine,
  type Place,
  piece,
  separators,
  signs,
  spread,
} from './parts'
import { inequalityBoard, inequalityTitle, killerBoard } from './ruleBoards'

/** Boards in the rocket: the last of each level. */

const own = (name: string) => `config_6/shudu_pic6_${name}`
const rail = 'config_6/shudu_pic_time_zhongjian'

interface Rocket {
  /** The upper edge of the outermost frame. */
  top?: number
  /**
   * The picture on its upper edge is centred from these numbers: x 139 and width 631 put it at
   * 454.5.
   */
  frame: Area
  /**
   * Upper left corner only: the size is fixed at 332 by 608, and half that width, 166, centres the
   * picture on the tray's upper edge.
   */
  tray: readonly [x: number, y: number]
  /** Grounds of the letters, turned to stand upright, and of the numbers. */
  letterStrip: Area
  numberStrip: Area
  /**
   * The number of places decides how many signs are drawn; the strip has nine, so no more than
   * nine places.
   */
  letters: string
  numbers: string
  dots: readonly Place[]
  /**
   * Upper left corners, while `homes` holds middles in the scene. For 884,168 at scale 1.2: 375 +
   * 884 + 111 * 1.2 / 2 = 1325.6 and 408 + 168 + 105 * 1.2 / 2 = 639, which is the home 1326,639.
   */
  slots: string
  slotScale?: number
  lines?: Lines
}

/**
 * Turns about the upper left corner, so the piece then reaches down and to the left. The letter
 * strip at 133,128 of 614 by 85 covers x 48 to 133 and y 128 to 742; the long rails end up lying
 * flat.
 */
const upright = { rotation: 90 }
/**
 * Mirrors about the piece's own x, so the picture reaches to the left of the place given.
 */
const flipped = { scaleX: -1 }
const strip = '37,64,38,55'

/**
 * The `btnMu` picture stands outside the box and so has scene coordinates; the title has to come
 * later in the list to be drawn over it.
 */
const rocket = ({ top = -63, frame, tray, slotScale = 1, lines, ...it }: Rocket) => [
  background('config_6/bg'),
  box({ x: 375, y: 408, width: 1463, height: 847 }, [
    but(piece(own('guan'), 1436, 260), flipped),
    piece(own('zhuangshi1'), -170, -80),
    piece(own('zidikuang'), -57, -74, 1410, 949),
    piece(rail, -46, 54, 39, 724),
    piece(rail, 1303, 74, 39, 667),
    but(piece(rail, 1273, 829, 39, 1258), upright),
    but(piece(rail, 1292, -74, 39, 1258), upright),
    piece(own('dikaung1'), -39, top, 1374, 920, '115,126,115,126,1'),
    ...[
      [-52, -76, 1, 1],
      [1348, -76, -1, 1],
      [-52, 870, 1, -1],
      [1348, 870, -1, -1],
    ].map(([x = 0, y = 0, scaleX, scaleY]) => but(piece(own('bk_shang'), x, y), { scaleX, scaleY })),
    piece(own('you'), 1326, 300),
    piece(own('guan'), -140, 260),
    but(piece(own('you'), -30, 300), flipped),
    piece(own('zhuangshi2'), 1370, 60),
    piece(own('dikuang2'), ...tray, 332, 608, '66,40,61,48'),
    but(piece(own('shuzizimudikuang'), ...it.letterStrip, strip), upright),
    ...signs('config_6/shudu_pic_zimu', nine, at(it.letters)),
    piece(own('shuzizimudikuang'), ...it.numberStrip, strip),
    ...signs(own('shuzi'), nine, at(it.numbers)),
    but(piece(own('dikuangshang1'), tray[0] + 166, tray[1]), centred),
    piece(own('fangxingdikuang1'), ...frame, '42,60,47,40'),
    but(piece(own('dikuangshang'), frame[0] + frame[2] / 2, frame[1]), { anchorX: 0.5 }),
    ...spread(own('dikuanggezi'), it.dots),
    ...spread(own('jibendikuangyou'), at(it.slots), { width: 111, height: 105, scaleX: slotScale, scaleY: slotScale }),
    ...(lines ? separators('config_share/g6', lines) : []),
  ]),
  image({ var: 'btnMu', skin: file(own('zi_dikaung')), ...centred, x: 808, y: 358 }),
]

/**
 * One element shared by the three inequality boards; a board that needs another title should take
 * a copy through `but`.
 */
const inequality = inequalityTitle(807, 355, 308, '#2f86bd')

inequalityBoard(
  3,
  {
    n: 3,
    behind: [
      ...rocket({
        frame: [139, 122, 631, 631],
        tray: [857, 122],
        letterStrip: [133, 128, 614, 85],
        numberStrip: [152, 40, 608, 85],
        letters: '67,213 66,411 67,610',
        numbers: '232,63 433,63 634,63',
        dots: grid([290, 440, 593], [269, 418, 567]),
        slots: '884,168 1030,168 961,329',
        slotScale: 1.2,
      }),
      inequality,
      ...buttons([1396, 1053], [1324, 954], [1469, 954]),
    ],
    cells: grid([631, 829, 1027], [642, 844, 1046]),
    homes: at('1326,639 1471,637 1405,800'),
  },
  own('shashoufen'),
  grid(
    [
      [28, 228, 426],
      [28, 228, 426],
      [29, 229, 427],
    ],
    [53, 253, 456],
  ),
)

/**
 * `as const` keeps the areas as tuples; as plain number arrays they would not fit `Rocket`.
 */
const four = {
  frame: [141, 120, 631, 631],
  tray: [857, 122],
  letterStrip: [133, 128, 614, 85],
  numberStrip: [152, 40, 608, 85],
  letters: '67,213 68,348 66,485 67,622',
  numbers: '232,63 361,64 499,60 638,61',
  dots: grid([290, 440, 593], [269, 418, 567]),
  slots: '884,168 1030,168 884,316 1030,316',
  slotScale: 1.2,
} as const
/**
 * The cells take their scale of 1.2 from `measures`, but the tiles do not: without `tileScale`
 * they would stay at 1 and look smaller than their cells.
 */
const fourCells = {
  n: 4,
  cells: grid([603, 756, 907, 1060], [619, 770, 920, 1071]),
  homes: at('1330,643 1475,643 1330,790 1475,790'),
  tileScale: 1.2,
}
/**
 * Upper left corners. A ground of 116 at scale 1.2 is 139.2 wide, so the first has its middle at
 * 507 + 27 + 69.6 = 603.6, on the cell at 603.
 */
const fourGrounds = grid([27, 180, 330, 483], [54, 204, 356, 505])
inequalityBoard(
  3,
  {
    ...fourCells,
    behind: [
      ...rocket({ ...four, lines: { length: 589, across: '163,436', down: '458,143' } }),
      inequality,
      ...buttons([1400, 1053], [1322, 954], [1472, 954]),
    ],
  },
  own('shashoufen'),
  fourGrounds,
)
// Shares the cells of the board above, yet `killerBoard` sets boxes for six cells a row only, so
// here they carry no box number and no lines are drawn. `numbers` must follow the spread to
// replace the shared row.
killerBoard(
  3,
  {
    ...fourCells,
    behind: [
      ...rocket({ ...four, numbers: '232,60 361,60 499,60 638,60' }),
      piece(own('zi_shashou'), 708, 329),
      ...buttons([1401, 1053], [1324, 954], [1471, 954]),
    ],
  },
  {
    places: fourGrounds,
    skin: own('shashoufen'),
    sums: 'config_share/shudu_pic_shahoushuzi',
    sumAt: [7, 7],
  },
)

inequalityBoard(
  3,
  {
    n: 5,
    behind: [
      ...rocket({
        frame: [137, 94, 632, 630],
        tray: [861, 100],
        letterStrip: [132, 106, 608, 85],
        numberStrip: [151, 20, 608, 85],
        letters: '70,148 70,267 68,387 69,508 70,628',
        numbers: '193,44 307,41 427,41 549,42 672,42',
        dots: grid([259, 379, 499, 619], [213, 331, [455, 452, 453, 455], 573]),
        slots: '902,142 1039,142 902,258 1039,258 973,367',
      }),
      inequality,
      ...buttons([1406, 1053], [1324, 954], [1475, 954]),
    ],
    cells: grid([589, 708, 829, 948, 1070], [577, 699, 817, 939, 1058]),
    homes: at('1333,605 1470,605 1333,719 1470,719 1404,828'),
  },
  own('shashouhaung'),
  grid([22, 143, 264, 384, 505], [26, 146, 265, 385, 506]),
)

// Two lines across and one down part the grid into six boxes of three columns by two rows, the
// same boxes that `boxOf` numbers for the cells.
killerBoard(
  3,
  {
    n: 6,
    behind: [
      ...rocket({
        top: -64,
        frame: [122, 89, 667, 664],
        tray: [861, 99],
        letterStrip: [136, 95, 643, 72],
        numberStrip: [139, 33, 643, 74],
        letters: '76,136 75,235 75,345 75,449 75,557 78,662',
        numbers: '166,48 272,48 376,49 486,47 590,50 692,49',
        dots: grid([227, 333, 439, 544, 650], [[196, 196, 197, 197, 197], 299, 409, 511, 616]),
        slots: '902,141 1039,142 902,257 1040,257 904,366 1041,367',
        lines: { length: 620, across: '147,316 147,529', down: '456,111' },
      }),
      piece(own('zi_shashou'), 704, 327),
      ...buttons([1404, 1052], [1328, 954], [1475, 954]),
    ],
    cells: grid([568, 673, 777, 884, 988, 1093], [567, 670, 780, 881, 989, 1093]),
    homes: at('1334,602 1470,602 1334,716 1470,716 1334,832 1470,832'),
  },
  {
    places: grid([14, 117, 220, 332, 435, 538], [27, 130, 240, 342, 451, 554]),
    skin: 'config_5/shudu_pic4_shashouhaung',
    sums: 'config_5/shudu_pic_shahoushuzi',
    sumAt: [-8, -3],
  },
)
