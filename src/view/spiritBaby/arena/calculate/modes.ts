/*
 * Builds the table of question pages as it is loaded. Each entry joins a screen, a spoken and
 * written task, and a class that plays it, together with the arguments that class needs. The name
 * made from level and number is the key under which a page is later found. Sets of pictures for
 * signs and cards are shared between entries, so changing one of them alters all pages that use
 * it.
 */
import { type Class, type Element, pageLayout } from '../../../../engine'
import { AbacusMode } from './abacus'
import { ChoiceMode, ColumnChoiceMode, JudgingMode } from './choosing'
import type { GameMode, Signs } from './GameMode'
import type { Look } from './layouts/parts'
import * as screens from './layouts/screens'
import { CountingMode, SumMatchingMode } from './matching'
import { type Choice, chosen, joined, typed } from './questions'
import { SortingMode } from './sorting'
import { ColumnMode, ComparingMode, DifferenceMode, SumsMode } from './typing'

/** All kinds of question, by level and number. */
export const modes: Record<string, Class<GameMode>> = {}

/** A page: its screen, the voice that reads its title, and how it is played. */
function add<Own extends unknown[]>(
  number: string,
  screen: Element,
  voice: number,
  title: string,
  Kind: new (...own: Own) => GameMode,
  ...own: Own
) {
  // The number 2_1 gives the key gameMode2_1, and the layout name ends in the same word.
  const name = `gameMode${number}`
  // A subclass for each entry holds the voice, the title and the arguments, so the page can be
  // made by a constructor that takes none. The type parameter Own checks those arguments against
  // the constructor of Kind.
  class Mode extends Kind {
    override readonly voice = voice
    override readonly title = title

    constructor() {
      super(...own)
    }
  }
  modes[name] = pageLayout(`spiritBaby.arena.calculate_game.gameMode.${name}`, screen, Mode)
}

const orange = { plus: 'jsdr_cz_fh_jiahao', minus: 'jsdr_cz_fh_jianhao', equals: 'jsdr_cz_fh_denghao' }
const blue = { plus: 'jsdr_kz_fh_jiahao', minus: 'jsdr_kz_fh_jianhao', equals: 'jsdr_kz_fh_denghao' }
const green = { plus: 'jsdr_fh_jiahaolv-1', minus: 'jsdr_fh_jiahaolv', equals: 'jsdr_fh_denghaolv' }
/**
 * This set and the next have no equals sign. They serve the matching modes only, since choice
 * demands a complete set.
 */
const biscuit = { plus: 'jsdr_cz_icon_jiahao1', minus: 'jsdr_cz_icon_jianhao1' }
const bright = { plus: 'jsdr_fh_jiahaohuang', minus: 'jsdr_fh_jianhaolan' }

const CHOOSE = '请你计算以下算式，选择正确的答案吧。'
const COLUMN = '图中竖式结果是多少呢？请填写出来吧。'

const grassCards = {
  line: 'jsdr_kz_line_xian',
  dot: 'jsdr_kz_icon_dianlan',
  question: ['jsdr_kz_floor_lv'],
  answer: ['jsdr_kz_floor_lan'],
  glyphs: 'jsdr_zt_shuzibai120',
  results: ['jsdr_zt_shuzilan120', 'jsdr_zt_shuzilv120', 'jsdr_zt_shuzihong120'],
} as const
/**
 * Differs from the grass cards only in the line and its dot.
 */
const yellowLines = { ...grassCards, line: 'jsdr_line_xian', dot: 'jsdr_icon_dian' }
/**
 * A question is made of ten pieces here: one end, eight alike between, and the same end again.
 */
const biscuitCards = {
  line: 'jsdr_cz_line_lianxian',
  dot: 'jsdr_cz_icon_dian',
  question: ['jsdr_cz_floor_bingandi1', ...Array<string>(8).fill('jsdr_cz_floor_bingandi2'), 'jsdr_cz_floor_bingandi1'],
  answer: ['jsdr_cz_floor_suanhi1', 'jsdr_cz_floor_suanhi1'],
  glyphs: 'jsdr_cz_binganziti',
  results: Array<string>(3).fill('jsdr_zt_shuzibai120'),
}

/** One sum, with four cards to choose its result from. */
const choice = (
  number: string,
  look: Look,
  signs: Required<Signs>,
  face: string,
  glyphs: string,
  rule: Choice,
  voice = 7,
  digits?: screens.Digits,
) => add(number, screens.cards(look, signs, face, glyphs, digits), voice, CHOOSE, ChoiceMode, rule, signs)

add('1_1', screens.sorting(), 1, '请你将图中物品按种类分成两堆吧。', SortingMode)
add('1_2', screens.counting(), 2, '请你将对应数量的物品和数字连起来。', CountingMode)
add(
  '1_3',
  screens.comparing('leaf', {
    width: 165,
    // biome-ignore format: a table
    numbers: [
      [501, 805, 726, 495, 253], [840, 805, 726, 495, 253],
      [1181, 805, 726, 495, 253], [1527, 805, 726, 495, 253],
    ],
    // biome-ignore format: a row
    cells: [[667, 800], [1358, 800]],
    button: [1754, 1199],
  }),
  3,
  '请判断下面数字的大小，分别填入正确的符号吧。',
  ComparingMode,
  9,
)

// The signs are handed over twice, to the screen and to the mode that sets them anew for each sum.
// The tables typed, joined and chosen are indexed by level.
add('2_1', screens.twoSums('orange', orange, 1), 4, '请计算以下算式，填入正确的答案。', SumsMode, typed[2], orange)
add('2_2', screens.difference(), 5, '图中两组物品相差几个呢？请填写出来吧。', DifferenceMode)
add(
  '2_3',
  screens.sumMatching('orange', biscuitCards),
  6,
  '请将算式和对应结果连起来吧。',
  SumMatchingMode,
  joined[2],
  biscuit,
)
// Here choice passes the signs on to both screen and mode, and the voice falls back to 7.
choice('2_4', 'orange', orange, 'jsdr_cz_btn_daan', 'jsdr_cz_zt_daan', chosen[2])

add('3_1', screens.twoSums('plum', blue), 4, '请计算以下算式，填入正确的答案吧。', SumsMode, typed[3], blue)
add('3_2', screens.sumMatching('plum', grassCards), 6, '请将算式和对应结果连起来。', SumMatchingMode, joined[3], bright)
choice('3_3', 'plum', orange, 'jsdr_db_btn_daan', 'jsdr_db_zt_shuzi64', chosen[3])

add('4_1', screens.twoSums('sky', blue), 4, '请计算以下算式，填入正确的答案。', SumsMode, typed[4], blue)
// Looks of cards and signs are picked independently: these are the cards of 3_2 with the signs of
// 2_3.
add(
  '4_2',
  screens.sumMatching('sky', grassCards),
  6,
  '请将算式和对应结果连起来吧。',
  SumMatchingMode,
  joined[4],
  biscuit,
)
// Departs from the usual voice and takes 4, and also places the digits differently.
choice('4_3', 'sky', orange, 'jsdr_kz_btn_daan', 'jsdr_db_zt_shuzi64', chosen[4], 4, { at: [701, 1016], spaceX: -6 })
// Three rods, for hundreds, tens and ones.
add(
  '4_4',
  screens.abacus('sky', 470, { Bai: [767], Shi: [1042], Ge: [1316] }),
  9,
  '请根据数字，把数位器上的珠子拨动到相应的数量。',
  AbacusMode,
)

add('5_1', screens.twoSums('leaf', green), 4, '请计算以下算式，填入正确的答案。', SumsMode, typed[5], green)
add(
  '5_2',
  screens.sumMatching('leaf', yellowLines),
  6,
  '请将算式和对应结果连起来吧。',
  SumMatchingMode,
  joined[5],
  bright,
)
// The voice is the default one, but has to be written out to reach the argument after it.
choice('5_3', 'leaf', green, 'jsdr_hb_btn_daan', 'jsdr_zt_shuzibai120', chosen[5], 7, { resultSpaceX: -6 })

add(
  '6_1',
  screens.comparing('orange', {
    width: 254,
    // biome-ignore format: a table
    numbers: [
      [518, 716, 643, 460, 205], [948, 728, 643, 473, 207],
      [1101, 934, 855, 527, 351], [1530, 934, 856, 529, 351],
    ],
    // biome-ignore format: a row
    cells: [[730, 721], [1319, 935]],
  }),
  3,
  '请你判断下面数字的大小，填入正确的符号吧。',
  ComparingMode,
  100,
)
// Without an entry for Bai there is no rod for hundreds, only tens and ones.
add(
  '6_2',
  screens.abacus('orange', 462, { Shi: [883], Ge: [1158, 385] }),
  9,
  '请根据数字，把数位器上的珠子拨动到相应的数量吧。',
  AbacusMode,
)
add('6_3', screens.judging(), 10, '请你判断以下的大小关系是否正确。', JudgingMode)

add('7_1', screens.twoSums('plum', blue), 4, '请计算以下算式，填入正确的答案吧。', SumsMode, typed[7], blue)
add('7_2', screens.sumMatching('plum', grassCards), 6, '请将算式和对应结果连起来。', SumMatchingMode, joined[7], bright)
choice('7_3', 'orange', orange, 'jsdr_cz_btn_daan', 'jsdr_cz_zt_daan', chosen[7])

// The flag goes to the screen and to the mode, and both must get the same value: true throughout
// level 8, false throughout level 9.
add('8_1', screens.column(true), 8, COLUMN, ColumnMode, true)
add('8_2', screens.columnCards(true), 11, COLUMN, ColumnChoiceMode, true)
add('9_1', screens.column(false), 8, COLUMN, ColumnMode, false)
add('9_2', screens.columnCards(false), 11, COLUMN, ColumnChoiceMode, false)
