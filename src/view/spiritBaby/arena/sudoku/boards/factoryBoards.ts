/*
 * Lays out the second-round boards for inequality with 3, 4 and 5 rows and for killer with 4 and
 * 6. `factory` builds the scenery they share from a few measures, and `inequalityBoard` or
 * `killerBoard` adds the cells, tiles and grounds. Three origins are in use: scenery counts from
 * the corner of a box at 375,408, letters and numbers from the middle of that box, and cells and
 * homes from the corner of the whole board.
 */
import { box, image } from '../../../../../engine'
import {
  type Area,
  at,
  background,
  but,
  buttons,
  centred,
  centredSigns,
  file,
  grid,
  type Lines,
  piece,
  separators,
  spread,
} from './parts'
import { inequalityBoard, inequalityTitle, killerBoard } from './ruleBoards'

/** Boards in the juice factory, with its pipes: the second of each level. */

const own = (name: string) => `config_5/shudu_pic4_${name}`

interface Factory {
  /**
   * Height before the plate is scaled by 1.4.
   */
  plate: number
  panel: readonly [y: number, height: number]
  letterBar: readonly [y: number, height: number]
  numberBar?: readonly [x: number, width: number]
  /**
   * Counts only where `barAbove` is not set; with `barAbove` the default frame is drawn.
   */
  frame?: Area
  /** The letters' bar lies over the grid's frame, not under it. */
  barAbove?: boolean
  /** From the middle of the decoration. */
  letters: string
  /**
   * From the middle too. The box is 1358 wide, so -427 is 679 - 427 = 252 inside it and 627 on the
   * board, close to the first column at 631.
   */
  numbers: string
  /**
   * Upper left corners inside the box. With a slot of 136x128, 885,184 has its middle at 953,248,
   * which is 1328,656 on the board: the home of the first tile.
   */
  slots: string
  slotSize: readonly [width: number, height: number]
  /**
   * Given for the boards with boxes, 4x4 inequality and 6x6 killer; the 4x4 killer board has no
   * boxes and so no lines.
   */
  lines?: Lines
}

/**
 * A mirrored picture extends to the left of its x, so the right-hand pieces are placed by their
 * right edge.
 */
const flipped = { scaleX: -1 }
const gridFrame = (frame: Area = [130, 114, 634, 650]) => piece(own('zisedikaung1'), ...frame, '69,68,82,69')

/**
 * The plate starts at -2,-35 and is scaled by 1.4, so its right edge is at -2 + 953 * 1.4, about
 * 1332, and its lower edge at `plate * 1.4 - 35`. The corner pieces use these same figures and
 * must change with them. `btnMu` stands outside the box and therefore has board coordinates.
 */
const factory = ({ panel, letterBar, numberBar = [166, 575], slotSize: [width, height], lines, ...it }: Factory) => [
  background(own('bj')),
  box({ x: 375, y: 408, width: 1358, height: 804 }, [
    but(piece(own('huangdi'), -2, -35, 953, it.plate, '124,245,124,265'), { scaleX: 1.4, scaleY: 1.4 }),
    piece(own('zisediakung'), 50, panel[0], 1232, panel[1], '67,87,67,87,1'),
    ...(it.barAbove ? [gridFrame()] : []),
    piece(own('zimudikuang'), 42, letterBar[0], 103, letterBar[1], '53,0,53,28'),
    ...centredSigns(own('zimu'), '123456', at(it.letters)),
    piece(own('shuzidikuang'), numberBar[0], 35, numberBar[1], 66),
    ...centredSigns(own('shuzi'), '123456', at(it.numbers)),
    piece(own('guan'), -66, 210, 79, 321),
    piece(own('guandizuo'), -86, 500),
    but(piece(own('guan'), 1422, 180, 84, 496), flipped),
    piece(own('guandizuo'), 1324, 640),
    piece(own('bk_xia'), -2, -35),
    but(piece(own('bk_xia'), 1332, -35), flipped),
    but(piece(own('bk_shang'), -2, it.plate * 1.4 - 35), { anchorY: 1 }),
    but(piece(own('bk_shang'), 1332, it.plate * 1.4 - 35), { ...flipped, anchorY: 1 }),
    ...(it.barAbove ? [] : [gridFrame(it.frame)]),
    piece(own('dikuang1'), 856, 132, 332, 600, '52,55,44,52'),
    piece(own('dikuang2'), 857, 127, 332, 348, '51,58,47,50'),
    ...spread('config_5/v', at(it.slots), { width, height }),
    ...(lines ? separators('config_share/g5', lines) : []),
  ]),
  image({ var: 'btnMu', skin: file(own('zi_dikaung')), ...centred, x: 808, y: 358 }),
]

const inequality = inequalityTitle(808, 355, 308, '#7659c2')

inequalityBoard(
  2,
  {
    n: 3,
    behind: [
      ...factory({
        plate: 627,
        panel: [92, 677],
        letterBar: [120, 616],
        letters: '-589,-164 -588,40 -586,237',
        numbers: '-427,-335 -224,-336 -18,-335',
        slots: '885,184 1035,184 959,328',
        slotSize: [136, 128],
      }),
      inequality,
      ...buttons([1410, 1053], [1328, 957], [1479, 957]),
    ],
    cells: grid([631, 833, 1032], [644, 846, 1045]),
    cellSize: [189, 190],
    homes: at('1329,656 1480,656 1408,799'),
  },
  own('shashouhaung'),
  grid(
    [
      [26, 227, 429],
      [26, 227, 429],
      [25, 226, 428],
    ],
    [53, 254, 455],
  ),
)

/**
 * `as const` keeps the pairs as tuples; as plain number arrays they wouldn't fit `Factory`.
 */
const four = {
  plate: 627,
  panel: [97, 673],
  letterBar: [120, 616],
  letters: '-590,-198 -588,-47 -586,100 -588,245',
  numbers: '-453,-335 -308,-336 -152,-335 2,-336',
  slots: '881,163 1029,163 881,311 1029,311',
  slotSize: [146, 144],
} as const
const fourCells = {
  n: 4,
  cells: grid([607, 757, 908, 1058], [616, 768, 918, 1070]),
  homes: at('1331,643 1479,643 1331,791 1479,791'),
  tileScale: 1.4,
}
const fourGrounds = grid([27, 178, 330, 481], [53, 204, 354, 505])
// One line across and one down part the grid into four boxes of 2x2.
inequalityBoard(
  2,
  {
    ...fourCells,
    behind: [
      ...factory({ ...four, barAbove: true, lines: { length: 590, across: '163,434', down: '457,143' } }),
      inequality,
      ...buttons([1400, 1053], [1320, 955], [1473, 955]),
    ],
  },
  own('shashouhaung'),
  fourGrounds,
)
// `panel` has to come after the spread, or the value from `four` would win.
killerBoard(
  2,
  {
    ...fourCells,
    behind: [
      ...factory({ ...four, panel: [97, 670] }),
      piece(own('zi_shashou'), 706, 327),
      ...buttons([1400, 1053], [1322, 954], [1473, 954]),
    ],
  },
  {
    places: fourGrounds,
    skin: own('shashouhaung'),
    sums: 'config_5/shudu_pic_shahoushuzi',
    sumAt: [7, 7],
  },
)

// Grounds and cells keep a fixed distance: 589 - 22 = 567 and 1071 - 504 = 567. Move them
// together, since the test lets their middles differ by less than 6.
inequalityBoard(
  2,
  {
    n: 5,
    behind: [
      ...factory({
        plate: 607,
        panel: [97, 635],
        letterBar: [102, 612],
        frame: [130, 93, 634, 650],
        letters: '-586,-231 -587,-111 -587,7 -587,125 -584,247',
        numbers: '-466,-335 -352,-336 -230,-335 -107,-335 15,-336',
        slots: '905,141 1043,141 905,254 1043,254 974,368',
        slotSize: [107, 108],
      }),
      inequality,
      ...buttons([1401, 1053], [1322, 954], [1475, 954]),
    ],
    cells: grid([589, 710, 830, 951, 1071], [579, 699, 819, 939, 1061]),
    homes: at('1336,602 1473,602 1336,716 1473,716 1405,830'),
  },
  own('shashouhaung'),
  grid([22, 143, 263, 384, 504], [25, 146, 266, 387, 508]),
)

// Two lines across and one down make six boxes, three columns wide and two rows high. The grounds
// leave room for them: columns are 103 apart, but 112 between the third and the fourth.
killerBoard(
  2,
  {
    n: 6,
    behind: [
      ...factory({
        plate: 622,
        panel: [97, 653],
        letterBar: [77, 660],
        numberBar: [116, 680],
        frame: [130, 93, 653, 662],
        letters: '-586,-239 -587,-139 -587,-29 -587,70 -585,181 -586,284',
        numbers: '-486,-335 -383,-336 -279,-335 -171,-335 -65,-336 37,-337',
        slots: '905,141 1043,141 905,254 1043,254 905,368 1043,368',
        slotSize: [107, 108],
        lines: { length: 620, across: '146,315 146,527', down: '456,111' },
      }),
      piece(own('zi_shashou'), 706, 331),
      ...buttons([1397, 1053], [1322, 954], [1475, 954]),
    ],
    cells: grid([568, 673, 777, 884, 988, 1093], [567, 670, 780, 881, 989, 1093]),
    homes: at('1334,602 1470,602 1334,716 1470,716 1334,832 1470,832'),
  },
  {
    places: grid([14, 117, 220, 332, 435, 538], [25, 128, 238, 340, 449, 552]),
    skin: own('zuo'),
    sums: 'config_share/shudu_pic_shahoushuzi',
    sumAt: [-8, -3],
  },
)
