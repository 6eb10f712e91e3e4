/*
 * Describes the screens of the questions as trees of elements, one function for each family of
 * questions. Each passes its own parts to screen, which adds the title's board, the speaker and
 * the button, while colours, pictures and spacing come in as parameters. The names given as var
 * are the fields through which the question classes reach their nodes, such as fc1 and ans1 in
 * ChoiceMode, so both sides must change together. Much that depends on the question starts hidden,
 * to be filled and shown later. Later children lie above earlier ones, so the order in the lists
 * matters.
 */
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
  type Hung,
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

/**
 * Places side by side at one height: row([798, 910], 626) gives [798, 626] and [910, 626].
 */
const row = (xs: readonly number[], y: number): Place[] => xs.map((x) => [x, y])

// ---- sorting

const trayRow = [798, 910, 1022, 1133, 1245]
/**
 * Ten places on the upper tray, in two rows of five.
 */
const starts = [...row(trayRow, 626), ...row(trayRow, 745)]
/**
 * The right tray's columns, used for both of its rows.
 */
const right = [1136, 1247, 1357, 1468, 1578]
/**
 * The first ten places lie on the left tray, the last ten on the right one.
 */
const places = [
  ...row([512, 623, 734, 845, 953], 922),
  ...row([514, 624, 734, 845, 955], 1039),
  ...row(right, 922),
  ...row(right, 1039),
]

/**
 * Each lower tray has ten places, as many as there are things to drag, so all of them fit on one
 * side. The things lie in a box after that of the places, and so above them. They start hidden and
 * without a picture.
 */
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
            [image({ ...centred, x: 110, y: 110 })],
          ),
        ),
      ),
    ]),
  ])

// ---- matching

type Rect = readonly [x: number, y: number, width: number, height: number]

/** One end of a line: a dot, with a larger area around it that takes the taps. */
const end = (i: number, dot: string, [x, y]: Place, [left, top, width, height]: Rect, child: readonly Element[]) => {
  // Ends 1 to 3 are one camp and 4 to 6 the other. As 3 - camp names the opposite camp, end 5 can
  // be joined to 1, 2 or 3, but not to 4 or 6.
  const camp = i < 4 ? 1 : 2
  return box(
    { var: `item${i}`, runtime: 'matching_item', width: 1, height: 1, x, y, camp, connectableCamps: String(3 - camp) },
    [
      shape({ renderType: 'hit', x: left, y: top, width, height }),
      ...child,
      image({ skin: skin(dot), x: -20, y: -18 }),
    ],
  )
}

/**
 * Direction 1 is for groups above their numbers, 0 for sums beside their results. The dots of the
 * sums are about 162 apart in height, so a reach of 80 stays just under half of that.
 */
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

/**
 * Room for ten pieces in two rows of five: the eighth, with i = 7, stands at x = 54 + 2 * 70 = 194
 * and y = 126. The three groups of counting share this list, so a change shows in all of them.
 */
const foods = Array.from({ length: 10 }, (_, i) =>
  image({
    ...centred,
    x: 54 + (i % 5) * 70,
    y: i < 5 ? 54 : 126,
    scaleX: 0.3,
    scaleY: 0.3,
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
  // A tile is placed by its centre, so the left top corner is moved by half the size.
  if (pictures.length === 1) return [tile(pictures[0]!, [x + width / 2, y + height / 2], width, height)]
  // Two pictures on a width of 523 from x = -570 take 261.5 each. The first starts at -570. The
  // mirrored one is put at the right edge, -47, and reaches back to the left as far as -308.5.
  const piece = width / pictures.length
  return pictures.map((name, i) => {
    const size = { skin: skin(name), y, width: piece }
    return i < pictures.length - 1 ? image({ ...size, x: x + i * piece }) : image({ ...size, x: x + width, scaleX: -1 })
  })
}

/**
 * The looks of one set of sums. Pictures are named without folder or ending, which skin adds.
 */
interface SumCards {
  line: string
  dot: string
  /**
   * One name makes a single stretched plate, several are joined side by side by face. The same
   * holds for the answer's plates.
   */
  question: readonly string[]
  answer: readonly string[]
  glyphs: string
  /** Colours of the three results. */
  results: readonly string[]
}

/** By rows: the dots of a sum and of a result, and how far from them plates, digits and signs lie. */
// biome-ignore format: a table
const rows = [
  { sum: [611, 88], result: [994, 88], plate: -70, digits: 2, sign: [-309, 3], answer: [165, 5] },
  { sum: [612, 250], result: [995, 250], plate: -68, digits: 3, sign: [-308, 5], answer: [164, 13] },
  { sum: [611, 413], result: [994, 413], plate: -66, digits: 7, sign: [-307, 2], answer: [165, 11] },
] as const

/** Sums on the left, their results on the right. */
export const sumMatching = (look: Look, { line, dot, question, answer, glyphs, results }: SumCards): Element =>
  matching(look, line, 0, [
    ...rows.map(({ sum, plate, digits, sign: at }, i) =>
      end(
        i + 1,
        dot,
        sum,
        [-564, -69, 582, 144],
        [
          ...face(question, [-570, plate, 523, 162]),
          number(`fc${2 * i + 1}`, [-445, digits], glyphs),
          sign(`pic${i + 1}`, 'jsdr_cz_icon_jiahao1', at),
          number(`fc${2 * i + 2}`, [-162, digits], glyphs),
        ],
      ),
    ),
    ...rows.map(({ result, plate, answer: at }, i) =>
      end(
        i + 4,
        dot,
        result,
        [-21, -70, 310, 144],
        [...face(answer, [48, plate, 226, 162]), number(`answer${i + 1}`, at, results[i])],
      ),
    ),
  ])

// ---- numbers to compare, and sums to work out

interface Pairs {
  /** The width of the plates. */
  width: number
  /**
   * In the order of fc1 to fc4, which also settles the colours of the plates.
   */
  numbers: readonly [Hung, Hung, Hung, Hung]
  /**
   * Where the two cells for the signs stand.
   */
  cells: readonly [Place, Place]
  button?: Place
}

/**
 * Each entry of numbers is used twice: its first two values place the number itself, the rest its
 * plate and ribbon. Those two go behind the title's board, so that they seem to come down from
 * under it, while the number is drawn with the other children.
 */
export const comparing = (look: Look, { width, numbers, cells, button }: Pairs): Element => {
  const colours = ['fense', 'lvse', 'chengse', 'lanse']
  // A button left undefined falls back to the usual place, because the default in screen applies
  // to undefined as well.
  return screen(
    look,
    [signKeys, answers(cells.map(signCell)), ...numbers.map(([x, y], i) => number(`fc${i + 1}`, [x, y]))],
    { behind: numbers.flatMap((it, i) => hanging(colours[i]!, it, width)), button },
  )
}

/** Two sums, one above the other, of numbers with so many digits. */
export const twoSums = (look: Look, { equals }: Required<Signs>, digits: 1 | 2 = 2): Element => {
  // The middles of the first plate, the sign and the second plate, then the width of a plate. With
  // one digit the plates are narrower and move to the right, so the second still ends close to the
  // equals sign: 1028 + 81.5 = 1109.5 against 1006 + 107.5 = 1113.5. The upper sum is fc1, eqa1
  // and fc2, the lower one fc3, eqa2 and fc4.
  const [first, between, second, width] = digits === 1 ? [768, 899, 1028, 163] : [696, 849, 1006, 215]
  return screen(look, [
    digitKeys,
    ...[698, 925].flatMap((y, i) => [
      tile(`jsdr_floor_${i ? 'chengse' : 'fense'}`, [first, y], width, 174),
      tile(`jsdr_floor_${i ? 'lanse' : 'lvse'}`, [second, y], width, 174),
      sign(`eqa${i + 1}`, 'jsdr_kz_fh_jiahao', [between, y - 5]),
      image({ skin: skin(equals), x: 1131, y: y - 28 }),
      number(`fc${2 * i + 1}`, [first, y - 13]),
      number(`fc${2 * i + 2}`, [second, y - 13]),
    ]),
    answers([cell([1319, 694], 2), cell([1319, 927], 2)]),
  ])
}

/** Pictures on frames of a size, their middles so far below the row's top. */
const foodRow = (frames: string, items: string, frame: string, width: number, y: number, middle: number): Element[] => {
  // Ten columns, from 80 to 80 + 9 * 130.1 = 1250.9, which leaves room for the last frame within
  // the width of 1337.
  const xs = Array.from({ length: 10 }, (_, i) => 80 + i * 130.1)
  // Frames and pictures get boxes of the same place and size, so a picture lies on the frame with
  // the same index.
  const place = { x: 357, y, width: 1337, height: 160 }
  return [
    box(
      { var: frames, ...place },
      xs.map((x) => image({ skin: skin(frame), ...centred, x, y: middle + 4, width, height: 131, visible: false })),
    ),
    box(
      { var: items, ...place },
      xs.map((x) => image({ ...centred, x, y: middle, scaleX: 0.8, scaleY: 0.8, visible: false })),
    ),
  ]
}

/**
 * Two rows of up to ten pictures and a single cell of one place for the answer. All frames and
 * pictures start hidden.
 */
export const difference = (): Element =>
  screen('orange', [
    digitKeys,
    ...foodRow('topBox', 'topItemBox', 'jsdr_floor_wupincheng', 123, 575, 79),
    ...foodRow('buttomBox', 'buttomItemBox', 'jsdr_floor_wupinlan', 120, 736, 71),
    answers([cell([1022, 979], 1)]),
  ])

// ---- results to choose

/** The places of both numbers, and how much closer than usual their digits and those of the result stand. */
export interface Digits {
  /**
   * The middles of the first and second number across the screen. Without it they stand on the
   * middles of their plates, 704 and 1010.
   */
  at?: readonly [number, number]
  spaceX?: number
  /**
   * Follows spaceX when it is left out.
   */
  resultSpaceX?: number
}

/**
 * The third plate holds both fc3, which is hidden, and the tip. The first tap on a card hides the
 * tip and shows the chosen value in fc3. The cards are numbered from 1, to give the names an1 to
 * an4 and ans1 to ans4 that CardsMode reads.
 */
export const cards = (
  look: Look,
  { equals }: Required<Signs>,
  face: string,
  glyphs: string,
  { at: [first, second] = [704, 1010], spaceX = 0, resultSpaceX = spaceX }: Digits = {},
): Element =>
  screen(look, [
    tile('jsdr_icon_dian1', [1016, 935], 992, 182),
    tile('jsdr_floor_chengse', [704, 697], 211, 173),
    tile('jsdr_floor_lanse', [1010, 697], 211, 173),
    tile('jsdr_floor_lvse', [1320, 697], 206, 173),
    sign('eqa', 'jsdr_cz_fh_jiahao', [858, 692]),
    sign(undefined, equals, [1169, 694]),
    number('fc1', [first, 686], WHITE, { spaceX }),
    number('fc2', [second, 686], WHITE, { spaceX }),
    number('fc3', [1321, 684], WHITE, { spaceX: resultSpaceX, visible: false }),
    image({ var: 'tip', skin: skin('_'), x: 1289, y: 642 }),
    choice([658, 901, 1143, 1395].map((x, i) => card(i + 1, face, glyphs, [x, 933]))),
  ])

/**
 * The name belongs to the picture, but the tap to the box around it, so JudgingMode listens on the
 * picture's parent. The box must stay the direct parent.
 */
const option = (name: string, picture: string, filterColor: string, x: number) =>
  box({ runtime: 'SelectableObj', width: 150, height: 150, filterColor, filterBlur: 18, x, y: 990 }, [
    image({ var: name, skin: skin(picture), ...centred, x: 76, y: 73 }),
  ])

/**
 * The sign is a clip over the sheet '<>=' and not an image as on the cards, so the question sets
 * it by its character.
 */
export const judging = (): Element =>
  screen('orange', [
    tile('jsdr_floor_chengse', [824, 756], 211, 173),
    tile('jsdr_floor_lanse', [1213, 756], 211, 173),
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

/** From hundreds or tens down to ones: where each rod stands, and how high its column is. */
export const abacus = (
  look: Look,
  left: number,
  places: Partial<Record<keyof typeof rods, readonly [x: number, height?: number]>>,
): Element =>
  screen(look, [
    image({ skin: skin('jsdr_bg_shuweiqi'), x: left, y: 683 }),
    ...(Object.entries(places) as [keyof typeof rods, readonly [number, number?]][]).flatMap(
      ([rod, [x, height = 400]]) => [
        tile('jsdr_bg_shuweiqi1', [x, 813], 26, 379),
        number(`fc${rod.toLowerCase()}`, [x, 591], 'jsdr_zt_shuzi64'),
        box(
          { var: `${rod.toLowerCase()}Box`, x: x - 50, y: 621, width: 100, height },
          Array.from({ length: 9 }, () =>
            image({ skin: skin(`jsdr_icon_${rods[rod]}`), ...centred, x: 50, y: 21, visible: false, alpha: 0 }),
          ),
        ),
        image({ var: `btn${rod}`, skin: skin(`jsdr_btn_${rod.toLowerCase()}`), ...centred, x, y: 1067 }, [
          shape({ renderType: 'hit', x: -50, width: 270, height: 160 }),
        ]),
      ],
    ),
  ])

// ---- columns

const columnBoard = (x: number, y: number, plus: boolean, signAt: Place): Element[] => [
  tile('jsdr_floor_fense', [x, y], 174, 174),
  tile('jsdr_floor_lvse', [x + 202, y], 174, 174),
  tile('jsdr_floor_chengse', [x, y + 175], 174, 174, { var: 'board' }),
  tile('jsdr_floor_lanse', [x + 202, y + 175], 174, 174),
  number('fc1', [x, y - 10]),
  number('fc2', [x + 199, y - 10]),
  number('fc3', [x + 2, y + 164]),
  number('fc4', [x + 202, y + 170]),
  sign('eqa1', plus ? 'jsdr_icon_jia' : 'jsdr_icon_jian', signAt),
  image({ skin: skin('jsdr_floor_xian'), x: x - 321, y: y + 261, width: 704 }),
]

/**
 * Digits for adding in columns: those typed into the cells and the small carried 1. Taking away
 * keeps the usual white ones.
 */
const RED = 'jsdr_zt_shuzihong120'
/** What is carried or borrowed. */
const mark = { scaleX: 0.5, scaleY: 0.5, visible: false } as const

/**
 * Adding gets the sky look, taking away the leaf look. Green has to be refused by name, since the
 * leaf look would otherwise turn the button green.
 */
const columnScreen = (plus: boolean, child: readonly Element[]): Element =>
  screen(plus ? 'sky' : 'leaf', child, { green: false })

/**
 * The two cells, at 858 and 1065, stand under the columns of tens and ones, at 861 and 1063. The
 * node fc5 is a number clip when adding and an image when taking away, so code for both may use
 * only what the two have in common, such as visible. The two buttons also keep their names in both
 * kinds, and only their captions change.
 */
export const column = (plus: boolean): Element =>
  columnScreen(plus, [
    digitKeys,
    ...columnBoard(861, 688, plus, [691, 863]),
    answers([858, 1065].map((x) => cell([x, 1051], 1, plus ? { fontClipSkin: skin(RED) } : DARK_CELL))),
    tile(plus ? 'jsdr_kz_border_sanxuanyi3' : 'jsdr_hb_border_di', [1415, 862], 287, 352),
    plus
      ? number('fc5', [955, 926], RED, { value: 1, ...mark })
      : image({ var: 'fc5', skin: skin('jsdr_icon_dian1'), x: 847, y: 566, ...mark }),
    ...(
      [
        ['btnJinwei', plus ? 'jsdr_zt_jinwei' : 'jsdr_zt_tuiwei', 781, 69],
        ['btnBujinwei', plus ? 'jsdr_zt_bujinwei' : 'jsdr_zt_butuiwei', 935, 43],
      ] as const
    ).map(([name, caption, y, left]) =>
      image(
        {
          var: name,
          skin: skin(plus ? 'jsdr_btn_sushi1' : 'jsdr_btn_sushi'),
          ...centred,
          x: 1409,
          y,
          width: 238,
          height: 137,
        },
        [image({ skin: skin(caption), x: left, y: 41 }), script('components/Quibo_ScaleButton')],
      ),
    ),
  ])

/**
 * The chosen result is written under the line, into answerPic1 and answerPic2, which start hidden
 * on one wide plate.
 */
export const columnCards = (plus: boolean): Element => {
  // The part of the picture names that tells the two sets of cards and digits apart.
  const set = plus ? 'cz' : 'hb'
  // Drawn once for each digit of the result. The second picture is a child of the first, so hiding
  // tip hides both.
  const unknown = skin(plus ? 'jsdr_kz_wenhao' : '_')
  // The cards are numbered row by row: 1 and 2 above, 3 and 4 below. The values are mixed when
  // dealt, so a card's place tells nothing about the answer.
  return columnScreen(plus, [
    ...columnBoard(752, 660, plus, [597, 826]),
    tile('jsdr_hb_border_di', [1414, 838], 464, 365),
    tile('jsdr_floor_lvse', [866, 1030], 364, 157),
    number('answerPic1', [773, 1023], WHITE, { visible: false }),
    number('answerPic2', [961, 1023], WHITE, { visible: false }),
    image({ var: 'tip', skin: unknown, x: 744, y: 978 }, [image({ skin: unknown, x: 191, y: 1 })]),
    choice(
      (
        [
          [1308, 746],
          [1525, 746],
          [1308, 914],
          [1525, 914],
        ] as const
      ).map((at, i) => card(i + 1, `jsdr_${set}_btn_daan`, `jsdr_${set}_zt_daan`, at)),
    ),
  ])
}
