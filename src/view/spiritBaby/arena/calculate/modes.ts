import { type Class, type Element, pageLayout } from '../../../../engine'
import { AbacusMode } from './AbacusMode'
import { ChoiceMode, ColumnChoiceMode, JudgingMode } from './choosing'
import { type GameMode, pictures } from './GameMode'
import * as screens from './layouts/screens'
import { CountingMode, SumMatchingMode } from './MatchingMode'
import { chosen, joined, typed } from './questions'
import { SortingMode } from './SortingMode'
import { ColumnMode, ComparingMode, DifferenceMode, SumsMode } from './typing'

/** All kinds of question, by level and number. */
export const modes: Record<string, Class<GameMode>> = {}

/** A page: its screen, how it is played, and what is its own. */
function add<M extends GameMode>(
  number: string,
  Kind: Class<M>,
  screen: Element,
  voice: number,
  title: string,
  own: Partial<M> = {},
) {
  const name = `gameMode${number}`
  const Screen = pageLayout(`spiritBaby.arena.calculate_game.gameMode.${name}`, screen, Kind) as Class<GameMode>
  modes[name] = class extends Screen {
    constructor() {
      super()
      Object.assign(this, { voice, title }, own)
    }
  }
}

const signs = (plus: string, minus: string) => [`${pictures}/${plus}.png`, `${pictures}/${minus}.png`] as const
const orange = signs('jsdr_cz_fh_jiahao', 'jsdr_cz_fh_jianhao')
const blue = signs('jsdr_kz_fh_jiahao', 'jsdr_kz_fh_jianhao')
const green = signs('jsdr_fh_jiahaolv-1', 'jsdr_fh_jiahaolv')
const biscuit = signs('jsdr_cz_icon_jiahao1', 'jsdr_cz_icon_jianhao1')
const bright = signs('jsdr_fh_jiahaohuang', 'jsdr_fh_jianhaolan')

const CHOOSE = '请你计算以下算式，选择正确的答案吧。'
const COLUMN = '图中竖式结果是多少呢？请填写出来吧。'

const grassCards = {
  look: 'plum',
  line: 'jsdr_kz_line_xian',
  dot: 'jsdr_kz_icon_dianlan',
  question: 'jsdr_kz_floor_lv',
  answer: 'jsdr_kz_floor_lan',
  glyphs: 'jsdr_zt_shuzibai120',
} as const
const biscuitCards = {
  look: 'orange',
  line: 'jsdr_cz_line_lianxian',
  dot: 'jsdr_cz_icon_dian',
  question: 'jsdr_cz_floor_bingandi1',
  answer: 'jsdr_cz_floor_suanhi1',
  glyphs: 'jsdr_cz_binganziti',
} as const

add('1_1', SortingMode, screens.sorting(), 1, '请你将图中物品按种类分成两堆吧。')
add('1_2', CountingMode, screens.counting(), 2, '请你将对应数量的物品和数字连起来。')
add(
  '1_3',
  ComparingMode,
  screens.comparing('leaf', [
    [
      [501, 810],
      [670, 810],
      [840, 810],
    ],
    [
      [1208, 810],
      [1377, 810],
      [1547, 810],
    ],
  ]),
  3,
  '请判断下面数字的大小，分别填入正确的符号吧。',
)

add('2_1', SumsMode, screens.twoSums('orange'), 4, '请计算以下算式，填入正确的答案。', {
  rule: typed[2],
  signs: orange,
})
add('2_2', DifferenceMode, screens.difference(), 5, '图中两组物品相差几个呢？请填写出来吧。')
add('2_3', SumMatchingMode, screens.sumMatching(biscuitCards), 6, '请将算式和对应结果连起来吧。', {
  rule: joined[2],
  signs: biscuit,
})
add('2_4', ChoiceMode, screens.cards('orange', 'jsdr_cz_btn_daan', 'jsdr_cz_zt_daan'), 7, CHOOSE, {
  rule: chosen[2],
  signs: orange,
})

add('3_1', SumsMode, screens.twoSums('plum'), 4, '请计算以下算式，填入正确的答案吧。', { rule: typed[3], signs: blue })
add('3_2', SumMatchingMode, screens.sumMatching(grassCards), 6, '请将算式和对应结果连起来。', {
  rule: joined[3],
  signs: bright,
})
add('3_3', ChoiceMode, screens.cards('plum', 'jsdr_db_btn_daan', 'jsdr_db_zt_shuzi64'), 7, CHOOSE, {
  rule: chosen[3],
  signs: orange,
})

add('4_1', SumsMode, screens.twoSums('sky'), 4, '请计算以下算式，填入正确的答案。', { rule: typed[4], signs: blue })
add('4_2', SumMatchingMode, screens.sumMatching({ ...grassCards, look: 'sky' }), 6, '请将算式和对应结果连起来吧。', {
  rule: joined[4],
  signs: biscuit,
})
add('4_3', ChoiceMode, screens.cards('sky', 'jsdr_kz_btn_daan', 'jsdr_db_zt_shuzi64'), 4, CHOOSE, {
  rule: chosen[4],
  signs: orange,
})
add(
  '4_4',
  AbacusMode,
  screens.abacus('sky', { Bai: 767, Shi: 1042, Ge: 1317 }),
  9,
  '请根据数字，把数位器上的珠子拨动到相应的数量。',
)

add('5_1', SumsMode, screens.twoSums('leaf'), 4, '请计算以下算式，填入正确的答案。', { rule: typed[5], signs: green })
add('5_2', SumMatchingMode, screens.sumMatching({ ...grassCards, look: 'leaf' }), 6, '请将算式和对应结果连起来吧。', {
  rule: joined[5],
  signs: bright,
})
add('5_3', ChoiceMode, screens.cards('leaf', 'jsdr_hb_btn_daan', 'jsdr_hb_zt_daan'), 7, CHOOSE, {
  rule: chosen[5],
  signs: green,
})

add(
  '6_1',
  ComparingMode,
  screens.comparing('orange', [
    [
      [518, 730],
      [730, 730],
      [942, 730],
    ],
    [
      [1101, 935],
      [1313, 935],
      [1525, 935],
    ],
  ]),
  3,
  '请你判断下面数字的大小，填入正确的符号吧。',
  { most: 100 },
)
add(
  '6_2',
  AbacusMode,
  screens.abacus('orange', { Shi: 884, Ge: 1159 }),
  9,
  '请根据数字，把数位器上的珠子拨动到相应的数量吧。',
)
add('6_3', JudgingMode, screens.judging(), 10, '请你判断以下的大小关系是否正确。')

add('7_1', SumsMode, screens.twoSums('plum'), 4, '请计算以下算式，填入正确的答案吧。', { rule: typed[7], signs: blue })
add('7_2', SumMatchingMode, screens.sumMatching(grassCards), 6, '请将算式和对应结果连起来。', {
  rule: joined[7],
  signs: bright,
})
add('7_3', ChoiceMode, screens.cards('orange', 'jsdr_cz_btn_daan', 'jsdr_cz_zt_daan'), 7, CHOOSE, {
  rule: chosen[7],
  signs: orange,
})

add('8_1', ColumnMode, screens.column(true), 8, COLUMN)
add('8_2', ColumnChoiceMode, screens.columnCards(true), 11, COLUMN)
add('9_1', ColumnMode, screens.column(false), 8, COLUMN, { minus: true })
add('9_2', ColumnChoiceMode, screens.columnCards(false), 11, COLUMN, { minus: true })
