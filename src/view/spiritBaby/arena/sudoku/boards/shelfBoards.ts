/*
 * Registers four boards that stand in a wooden rack, one each for three, four, five and six cells
 * a row. The first three place a common `rack`, optionally with the wider tray, and lay pedestals,
 * cell grounds, banner, title and buttons over it; the six-cell board builds its rack piece by
 * piece. Pictures are mostly placed by upper left corners, but cells, homes and buttons by
 * middles, so the two sets of numbers differ by half a size. None brings a background, so the
 * game's own stays.
 */
import { box, type Element } from '../../../../../engine'
import { at, board, but, buttons, chequered, grid, nine, type Place, piece, signs, spread, title } from './parts'

/** Boards in a wooden rack: the last of each level. */

const own = (name: string) => `startimg/sudu_pic_${name}`
const ground = 'startimg/sudu_btn_queding_di'

/** A strip of light on an edge. */
const light = (x: number, y: number, height: number, rotation: number) =>
  but(piece(own('line_01'), x, y, 29, height), { rotation, alpha: 0.8 })

/**
 * The confirm button sits on its middle. For the usual tray that is 1296 + 261 / 2 = 1426.5 and
 * 1008 + 118 / 2 = 1067, matching the button at 1427,1067.
 */
const socket = (x: number, y: number) => piece(ground, x, y, 261, 118, '48,66,54,45')

/** The tray, and all whose places depend on its width. */
const usualTray = [
  piece(own('jiazi_02'), 1206, 427, 441, 794, '89,127,101,91'),
  ...spread(own('kong2'), at('1326,458 1507,457')),
  light(1220, 796, 240, 0),
  light(1632, 1030, 240, 180),
  light(1306, 1204, 240, -90),
  socket(1296, 1008),
]
/**
 * The lights turn about their upper left corner, so one at 180 degrees reaches up and left of its
 * place: 1649,1024 covers x 1620 to 1649 and y 784 to 1024, just inside the tray's right edge at
 * 1664.
 */
const wideTray = [
  piece(own('jiazi_02'), 1204, 425, 460, 795, '89,127,101,91'),
  ...spread(own('kong2'), at('1310,456 1451,456')),
  light(1218, 796, 240, 0),
  light(1649, 1024, 240, 180),
  light(1285, 1200, 240, -90),
  socket(1307, 1016),
]

/** The rack on its stand, moved as a whole. */
const rack = (x: number, y: number, tray: readonly Element[] = usualTray) =>
  box({ x, y }, [
    piece(own('dizuo'), 471, 1208, 1166, 99, '0,76,0,81'),
    ...spread(own('dizuo_ganzi'), at('1409,1187 542,1187 1053,1187')),
    piece(own('jiazi_01'), 420, 424, 786, 794, '101,117,114,108'),
    light(435, 611, 423, 0),
    light(604, 1201, 428, -90),
    light(1192, 1035, 428, 180),
    ...spread(own('kong2'), at('552,458 652,458 964,458 1063,458 552,1178 1063,1178')),
    ...tray,
  ])

/**
 * Scaling starts from the upper left corner, so a new scale also shifts a picture's middle.
 */
const scaled = (scale: number) => ({ scaleX: scale, scaleY: scale })
const pedestals = (places: string, scale: number) => spread(own('daojudizuo'), at(places), scaled(scale))

/**
 * These three replace the usual skins in `buttons`, which falls back to the shared ones where none
 * is given.
 */
const reset = 'config_share/sd1_button_022'
const undo = 'config_share/back111'
const confirm = 'startimg/sudu_btn_queding'
const banner = (x: number) => piece('config_share/55', x, 271)

/**
 * For the cells; `loose` is for the tiles. The strip ends at 5, which is why the six-cell board
 * uses other strips. Each board adds x and y together: `clip` looks at x alone and centres the
 * sign when it is missing.
 */
const given = { skin: own('nb_zise_3x3'), sheet: '12345' }
const loose = { skin: own('nb_baise_3x3'), sheet: '12345' }

// The grounds are corners and the cells middles: ground 519,524 belongs to cell 613,620.
board(
  'three_3_3',
  [
    rack(0, 0),
    ...pedestals('1250,543 1437,542 1344,702', 0.76),
    ...spread(own('di_01_3x3'), grid([519, 721, 922], [524, 725, 928])),
    banner(810),
    title('3x3数独', 1068, 339),
    ...buttons([1427, 1067, confirm], [1336, 952, reset, 0.95], [1515, 952, undo, 0.95]),
  ],
  {
    cells: {
      places: grid([613, 815, 1017], [620, 821, 1022]),
      size: [195, 197],
      digit: { ...given, x: 0, y: 1, width: 195 },
    },
    tiles: {
      homes: at('1334,621 1522,618 1427,780'),
      size: [173, 172],
      digit: { ...loose, x: -10, y: -5 },
    },
  },
)

// The two ground pictures alternate by box: one fills the upper left and lower right, the other
// the remaining two. Two `spread` calls are needed because one of the pictures also has to be
// given a size, 190, before the common scale of 0.78.
board(
  'four_4_3',
  [
    rack(-3, 1),
    ...pedestals('1259,516 1440,516 1260,674 1440,675', 0.67),
    ...spread(own('di_02_9x9'), [...grid([501, 660], [512, 672]), ...grid([818, 977], [830, 988])], {
      width: 190,
      height: 190,
      ...scaled(0.78),
    }),
    ...spread(own('di_01_3x3'), [...grid([818, 977], [512, 672]), ...grid([501, 660], [830, 988])], scaled(0.78)),
    piece(own('line'), 498, 824, 627),
    but(piece(own('line'), 815, 513, 627), { rotation: 90 }),
    banner(809),
    title('四宫数独', 1060, 341),
    ...buttons([1424, 1067.5, confirm], [1333, 950, reset, 0.95], [1514, 950, undo, 0.95]),
  ],
  {
    cells: {
      places: grid([574, 733, 892, 1051], [587, 745, 904, 1063]),
      size: [151, 151],
      digit: { ...given, x: 12, y: -5, width: 155, scale: 0.85 },
      boxes: true,
    },
    tiles: {
      homes: at('1333,586 1516,584 1334,742 1512,742'),
      size: [151, 151],
      digit: { ...loose, x: -6, y: -2, scale: 0.85 },
    },
  },
)

board(
  'five_5_3',
  [
    rack(3, 2, wideTray),
    ...pedestals('1298,505 1463,505 1300,634 1464,634 1382,766', 0.55),
    ...spread(own('di_01_3x3'), grid([495, 626, 756, 887, 1017], [504, 634, 763, 893, 1022]), scaled(0.64)),
    banner(809),
    title('5x5数独', 1060, 341),
    ...buttons([1440.5, 1077, confirm], [1346, 954, reset], [1532, 953, undo]),
  ],
  {
    cells: {
      places: grid(
        [
          ...Array<number[]>(3).fill([554, 684, 814, 944, 1074]),
          ...Array<number[]>(2).fill([553, 683, 813, 943, 1073]),
        ],
        [565, 694, 824, 955, 1083],
      ),
      size: [139, 141],
      digit: { ...given, x: 5, y: 5, scale: 0.7 },
    },
    tiles: {
      homes: at('1361,564 1525,562 1362,690 1524,689 1442,822'),
      size: [139, 141],
      digit: { ...loose, x: 3, y: 6, scale: 0.7 },
    },
  },
)

/**
 * Upper left corners of the grounds, 120 square: 503,388 has its middle at 563,448, the first
 * cell. Keep them row by row, since `chequered` works out the box from the index: cell 0 is in box
 * 1, cell 3 in box 2, cell 12 in box 3.
 */
const six: readonly Place[] = grid(
  [
    [503, 631, 759, 895, 1023, 1150],
    [503, 631, 759, 895, 1023, 1150],
    [503, 631, 758, 895, 1023, 1151],
    [503, 631, 758, 895, 1023, 1151],
    [503, 631, 759, 896, 1024, 1151],
    [503, 631, 759, 896, 1024, 1151],
  ],
  [388, 516, 652, 780, 916, 1044],
)
// Banner and title start hidden but have a `var` each, unlike those of the other boards here.
// `sizes` and `corners` go by digit, so they need six entries in digit order: tile 2 is 139 by 141
// with its sign at 4,7. The slots repeat the homes as a list of their own and subtract 60,59, half
// their size; change both lists together.
board(
  'six_6_3',
  [
    piece('startimg/2kuang', 416, 300, 938, 953, '104,115,119,109'),
    ...signs(own('19'), nine, at('553,325 679,324 808,325 943,325 1070,324 1201,325')),
    ...signs(own('ai'), 'abcdefghi', at('442,437 441,567 442,697 442,828 442,959 442,1089')),
    ...spread(own('kong2'), at('624,1203 1139,1203')),
    but(piece(own('line_01'), 682, 1231, 29, 423), { rotation: -90 }),
    piece(own('jiazi_02'), 1368, 455, 441, 796, '89,127,101,91'),
    ...spread(own('kong2'), at('1498,488 1658,488')),
    piece(own('line_01'), 1384, 827, 29, 236),
    but(piece(own('line_01'), 1791, 827, 29, 236), { scaleX: -1 }),
    ...at('1518,582 1659,582 1518,712 1659,712 1518,842 1659,842').map(([x, y]) =>
      piece(ground, x - 60, y - 59, 120, 118, '48,66,54,45'),
    ),
    piece(ground, 1460, 1057, 258, 118, '48,66,54,45'),
    but(piece(own('line_01'), 1478, 1232, 26, 221), { rotation: -90 }),
    ...spread(chequered(6, own('di_02_9x9'), own('di_01_9x9')), six, { width: 120, height: 120 }),
    ...[642, 906].map((y) => piece(own('line'), 504, y, 768, 4)),
    but(piece(own('line'), 889, 388, 768, 4), { rotation: 90 }),
    but(piece('config_share/55', 678, 167), { var: 'imgMu', visible: false }),
    title('六宫数独', 929, 237, { var: 'labMu', visible: false }),
    ...buttons([1589, 1116, confirm], [1500, 988, reset, 0.95], [1678, 988, undo, 0.95]),
  ],
  {
    cells: {
      places: grid(
        [
          [563, 692, 822, 955, 1083, 1211],
          [563, 692, 822, 956, 1083, 1211],
          [563, 692, 822, 955, 1083, 1211],
          [563, 692, 822, 955, 1083, 1211],
          [563, 691, 820, 957, 1084, 1209],
          [563, 691, 821, 958, 1085, 1210],
        ],
        [448, 576, 712, 840, 976, 1104],
      ),
      size: [123, 122],
      digit: { skin: own('shuzi_baise'), sheet: nine, x: 4, y: -3, width: 83, scale: 1.45 },
      boxes: true,
    },
    tiles: {
      homes: at('1519,582 1661,578 1521,711 1659,713 1519,842 1659,843'),
      size: [123, 122],
      sizes: at('120,118 139,141 139,141 123,122 121,120 121,120'),
      corners: at('-4,-6 4,7 4,7 -2,-6 -4,-3 -4,-6'),
      digit: { skin: own('shuzi_zise'), sheet: nine, scale: 1.45 },
    },
  },
)
