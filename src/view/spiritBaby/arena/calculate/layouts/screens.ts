import { box, type Element, image, script, shape } from '../../../../../engine'
import type { Signs } from '../GameMode'
import {
  answers,
  card,
  cell,
  centred,
  choice,
  DARK_CELL,
  digitKeys,
  hanging,
  type Look,
  number,
  type Place,
  screen,
  sign,
  signCell,
  signKeys,
  skin,
  tile,
  WHITE,
  whole,
} from './parts'

const row = (xs: readonly number[], y: number): Place[] => xs.map((x) => [x, y])

// ---- sorting

const trayRow = [798, 910, 1022, 1133, 1245]
const starts = [...row(trayRow, 626), ...row(trayRow, 745)]
const [left, right] = [
  [512, 623, 734, 845, 955],
  [1136, 1247, 1357, 1468, 1578],
]
const places = [left, right].flatMap((board) => [...row(board!, 922), ...row(board!, 1039)])

export const sorting = (): Element =>
  screen('leaf', [
    tile('jsdr_floor_wupin', [1022, 686], 600, 260),
    tile('jsdr_floor_wupin1', [734, 981], 600, 266),
    tile('jsdr_floor_wupin2', [1357, 981], 600, 266),
    box({ var: 'dv', runtime: 'DragViewBox', ...whole }, [
      box(
        { name: 'dropbox', ...whole },
        places.map(([x, y]) =>
          box({ runtime: 'DropObj', width: 220, height: 232, scaleX: 0.5, scaleY: 0.5, group: -1, x, y }),
        ),
      ),
      box(
        { name: 'dragbox', ...whole },
        starts.map(([x, y]) =>
          box(
            { runtime: 'DragObj', width: 201, height: 201, scaleX: 0.5, scaleY: 0.5, group: -1, visible: false, x, y },
            [image({ ...centred, x: 100, y: 100, scaleX: 1.3, scaleY: 1.3 })],
          ),
        ),
      ),
    ]),
  ])

// ---- matching

type Rect = readonly [x: number, y: number, width: number, height: number]

/** One end of a line: a dot, with a larger area around it that takes the taps. */
const end = (i: number, dot: string, [x, y]: Place, [left, top, width, height]: Rect, child: readonly Element[]) => {
  const camp = i < 4 ? 1 : 2
  return box(
    { var: `item${i}`, runtime: 'matching_item', width: 1, height: 1, x, y, camp, connectableCamps: String(3 - camp) },
    [shape({ renderType: 'hit', x: left, y: top, width, height }), ...child, sign(undefined, dot, [0, 0])],
  )
}

const matching = (look: Look, line: string, direction: 0 | 1, ends: readonly Element[]) =>
  screen(look, [
    box(
      {
        var: 'mathingGame',
        runtime: 'matching_game',
        lineSkin: skin(line),
        direction,
        // half of the way to the next dot; one above the other, long lines pass closer
        reach: direction ? 60 : 80,
        x: 363,
        y: 561,
        width: 1314,
        height: 495,
      },
      ends,
    ),
  ])

const foods = Array.from({ length: 10 }, (_, i) =>
  image({
    ...centred,
    x: 40 + (i % 5) * 77,
    y: i < 5 ? 50 : 130,
    scaleX: 0.48,
    scaleY: 0.48,
    visible: false,
  }),
)

/** Groups of food above their numbers. */
export const counting = (): Element =>
  matching('leaf', 'jsdr_line_xian', 1, [
    ...[242, 670, 1113].map((x, i) =>
      end(
        i + 1,
        'jsdr_icon_dian',
        [x, 222],
        [-201, -221, 402, 246],
        [
          tile('jsdr_floor_wupin', [0, -110], 404, 196),
          box({ var: `imgBox${i + 1}`, x: -194, y: -200, width: 388, height: 180 }, foods),
        ],
      ),
    ),
    ...[242, 670, 1113].map((x, i) =>
      end(
        i + 4,
        'jsdr_icon_dian',
        [x, 391],
        [-90, -24, 180, 150],
        [
          image({ name: 'bg', skin: skin('faguang'), ...centred, x: 0, y: 62, visible: false }),
          number(`fc${i + 1}`, [0, 62], 'jsdr_zt_shuzi64', { spaceX: -5 }),
        ],
      ),
    ),
  ])

/** One picture that stretches, or several in their own height from left to right, the last one mirrored. */
const face = (pictures: readonly string[], [x, y, width, height]: Rect): Element[] => {
  if (pictures.length === 1) return [tile(pictures[0]!, [x + width / 2, y + height / 2], width, height)]
  const piece = width / pictures.length
  return pictures.map((name, i) => {
    const size = { skin: skin(name), y, width: piece }
    return i < pictures.length - 1 ? image({ ...size, x: x + i * piece }) : image({ ...size, x: x + width, scaleX: -1 })
  })
}

interface SumCards {
  line: string
  dot: string
  question: readonly string[]
  answer: readonly string[]
  glyphs: string
  /** Colours of the three results. */
  results: readonly string[]
}

/** Sums on the left, their results on the right. */
export const sumMatching = (look: Look, { line, dot, question, answer, glyphs, results }: SumCards): Element =>
  matching(look, line, 0, [
    ...[88, 250, 413].map((y, i) =>
      end(
        i + 1,
        dot,
        [611, y],
        [-564, -69, 582, 144],
        [
          ...face(question, [-570, -70, 523, 162]),
          number(`fc${2 * i + 1}`, [-445, 2], glyphs),
          sign(`pic${i + 1}`, 'jsdr_cz_icon_jiahao1', [-304, 2]),
          number(`fc${2 * i + 2}`, [-162, 2], glyphs),
        ],
      ),
    ),
    ...[88, 250, 413].map((y, i) =>
      end(
        i + 4,
        dot,
        [994, y],
        [-21, -70, 310, 144],
        [...face(answer, [48, -71, 226, 162]), number(`answer${i + 1}`, [165, 5], results[i])],
      ),
    ),
  ])

// ---- numbers to compare, and sums to work out

/** Two pairs with a cell in each, all so far apart. */
export const comparing = (look: Look, width: number, apart: number, ...starts: readonly Place[]): Element => {
  const colours = ['fense', 'lvse', 'chengse', 'lanse']
  const numbers = starts.flatMap(([x, y]): Place[] => [
    [x, y],
    [x + 2 * apart, y],
  ])
  return screen(look, [
    signKeys,
    ...numbers.flatMap((at, i) => hanging(look, colours[i]!, at, width)),
    answers(starts.map(([x, y]) => signCell([x + apart, y - 8]))),
    ...numbers.map(([x, y], i) => number(`fc${i + 1}`, [x, y - 11])),
  ])
}

/** Two sums, one above the other, of numbers with so many digits. */
export const twoSums = (look: Look, { equals }: Required<Signs>, digits: 1 | 2 = 2): Element => {
  const [first, between, second, width] = digits === 1 ? [768, 899, 1028, 163] : [696, 850, 1005, 215]
  return screen(look, [
    digitKeys,
    ...[694, 924].flatMap((y, i) => [
      tile(`jsdr_floor_${i ? 'chengse' : 'fense'}`, [first, y], width, 174),
      tile(`jsdr_floor_${i ? 'lanse' : 'lvse'}`, [second, y], width, 174),
      sign(`eqa${i + 1}`, 'jsdr_kz_fh_jiahao', [between, y]),
      sign(undefined, equals, [1160, y]),
      number(`fc${2 * i + 1}`, [first, y - 11]),
      number(`fc${2 * i + 2}`, [second, y - 11]),
    ]),
    answers([cell([1319, 694], 2), cell([1319, 924], 2)]),
  ])
}

const foodRow = (frames: string, items: string, frame: string, y: number): Element[] => {
  const xs = Array.from({ length: 10 }, (_, i) => 80 + i * 130)
  return [
    box(
      { var: frames, x: 357, y, width: 1337, height: 160 },
      xs.map((x) => tile(frame, [x, 80], 124, 130, { visible: false })),
    ),
    box(
      { var: items, x: 357, y, width: 1337, height: 160 },
      xs.map((x) => image({ ...centred, x, y: 76, scaleX: 0.7, scaleY: 0.7, visible: false })),
    ),
  ]
}

export const difference = (): Element =>
  screen('orange', [
    digitKeys,
    ...foodRow('topBox', 'topItemBox', 'jsdr_floor_wupincheng', 575),
    ...foodRow('buttomBox', 'buttomItemBox', 'jsdr_floor_wupinlan', 736),
    answers([cell([1022, 985], 1)]),
  ])

// ---- results to choose

export const cards = (look: Look, { equals }: Required<Signs>, face: string, glyphs: string): Element =>
  screen(look, [
    tile('jsdr_icon_dian1', [1016, 935], 992, 182),
    ...(['chengse', 'lanse', 'lvse'] as const).map((colour, i) =>
      tile(`jsdr_floor_${colour}`, [[704, 1010, 1321][i]!, 697], 211, 173),
    ),
    sign('eqa', 'jsdr_cz_fh_jiahao', [857, 697]),
    sign(undefined, equals, [1166, 697]),
    number('fc1', [704, 686]),
    number('fc2', [1010, 686]),
    number('fc3', [1321, 686], WHITE, { visible: false }),
    sign('tip', '_', [1321, 686]),
    choice([658, 901, 1143, 1387].map((x, i) => card(i + 1, face, glyphs, [x, 933]))),
  ])

const option = (name: string, picture: string, filterColor: string, x: number) =>
  box({ runtime: 'SelectableObj', width: 150, height: 150, filterColor, filterBlur: 18, x, y: 990 }, [
    image({ var: name, skin: skin(picture), ...centred, x: 75, y: 75 }),
  ])

export const judging = (): Element =>
  screen('orange', [
    tile('jsdr_floor_chengse', [824, 755], 211, 173),
    tile('jsdr_floor_lanse', [1213, 755], 211, 173),
    tile('jsdr_cz_border_di1', [1023, 986], 582, 176),
    number('fc1', [824, 744]),
    number('fc2', [1214, 744]),
    image({ skin: skin('jsdr_cz_border_fuhao'), x: 958, y: 659 }),
    number('eqa', [1029, 748], 'jsdr_fh', { sheet: '<>=' }),
    choice([
      option('btnWorng', 'jsdr_btn_cuowu', '#005bff', 897),
      option('btnTrue', 'jsdr_btn_zhengque', '#ffff00', 1152),
    ]),
  ])

// ---- abacus

const rods = { Bai: 'baishu', Shi: 'shishu', Ge: 'geshu' } as const

/** From hundreds or tens down to ones. */
export const abacus = (look: Look, left: number, xs: Partial<Record<keyof typeof rods, number>>): Element =>
  screen(look, [
    image({ skin: skin('jsdr_bg_shuweiqi'), x: left, y: 683 }),
    ...(Object.entries(xs) as [keyof typeof rods, number][]).flatMap(([rod, x]) => [
      tile('jsdr_bg_shuweiqi1', [x, 812], 26, 379),
      number(`fc${rod.toLowerCase()}`, [x, 590], 'jsdr_zt_shuzi64'),
      box(
        { var: `${rod.toLowerCase()}Box`, x: x - 50, y: 620, width: 100, height: 400 },
        Array.from({ length: 9 }, () =>
          image({ skin: skin(`jsdr_icon_${rods[rod]}`), ...centred, x: 50, y: 21, visible: false, alpha: 0 }),
        ),
      ),
      image({ var: `btn${rod}`, skin: skin(`jsdr_btn_${rod.toLowerCase()}`), ...centred, x, y: 1067 }, [
        shape({ renderType: 'hit', x: -50, width: 270, height: 160 }),
      ]),
    ]),
  ])

// ---- columns

const columnBoard = (x: number, y: number, plus: boolean): Element[] => [
  tile('jsdr_floor_fense', [x, y], 174, 174),
  tile('jsdr_floor_lvse', [x + 202, y], 174, 174),
  tile('jsdr_floor_chengse', [x, y + 175], 174, 174, { var: 'board' }),
  tile('jsdr_floor_lanse', [x + 202, y + 175], 174, 174),
  number('fc1', [x, y - 10]),
  number('fc2', [x + 202, y - 10]),
  number('fc3', [x, y + 165]),
  number('fc4', [x + 202, y + 165]),
  sign('eqa1', plus ? 'jsdr_icon_jia' : 'jsdr_icon_jian', [x - 165, y + 175]),
  tile('jsdr_floor_xian', [x + 30, y + 274], 700, 12, { sizeGrid: '5,5,5,5' }),
]

const RED = 'jsdr_zt_shuzihong120'
/** What is carried or borrowed. */
const mark = { scaleX: 0.5, scaleY: 0.5, visible: false } as const

const columnScreen = (plus: boolean, child: readonly Element[]): Element => screen(plus ? 'sky' : 'leaf', child, false)

export const column = (plus: boolean): Element =>
  columnScreen(plus, [
    digitKeys,
    ...columnBoard(861, 688, plus),
    answers([861, 1063].map((x) => cell([x, 1051], 1, plus ? { fontClipSkin: skin(RED) } : DARK_CELL))),
    tile(plus ? 'jsdr_kz_border_sanxuanyi3' : 'jsdr_hb_border_di', [1409, 862], 287, 352),
    plus
      ? number('fc5', [955, 926], RED, { value: 1, ...mark })
      : image({ var: 'fc5', skin: skin('jsdr_icon_dian1'), ...centred, x: 862, y: 581, ...mark }),
    ...(
      [
        ['btnJinwei', plus ? 'jsdr_zt_jinwei' : 'jsdr_zt_tuiwei', 781],
        ['btnBujinwei', plus ? 'jsdr_zt_bujinwei' : 'jsdr_zt_butuiwei', 935],
      ] as const
    ).map(([name, caption, y]) =>
      image(
        {
          var: name,
          skin: skin(plus ? 'jsdr_btn_sushi1' : 'jsdr_btn_sushi'),
          ...centred,
          x: 1409,
          y,
          width: 238,
          height: 137,
          sizeGrid: '46,46,54,46',
        },
        [image({ skin: skin(caption), centerX: 0, centerY: -5 }), script('components/Quibo_ScaleButton')],
      ),
    ),
  ])

export const columnCards = (plus: boolean): Element => {
  const set = plus ? 'cz' : 'hb'
  return columnScreen(plus, [
    ...columnBoard(752, 660, plus),
    tile('jsdr_floor_lvse', [853, 1030], 364, 157),
    number('answerPic1', [752, 1023], WHITE, { visible: false }),
    number('answerPic2', [954, 1023], WHITE, { visible: false }),
    box(
      { var: 'tip', mouseThrough: true },
      [752, 954].map((x) => sign(undefined, plus ? 'jsdr_kz_wenhao' : '_', [x, 1023])),
    ),
    tile('jsdr_hb_border_di', [1416, 835], 464, 365),
    choice(
      (
        [
          [1308, 750],
          [1525, 750],
          [1308, 916],
          [1525, 916],
        ] as const
      ).map((at, i) => card(i + 1, `jsdr_${set}_btn_daan`, `jsdr_${set}_zt_daan`, at)),
    ),
  ])
}
