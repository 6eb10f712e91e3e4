/*
 * Shows the runners and a hint on the chosen topic for a few seconds, then opens the race. Each
 * runner's counter gets its own random time, and the slowest decides when the page moves on. The
 * race data passes through unchanged.
 */
import { PAGE_CONFIG, switchPage } from '../../../core'
import { between, oneOf } from '../../../core/random'
import { clock } from '../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import { offerAgain } from '../../common/offerAgain'
import { givesWay } from '../givesWay'
import { ParkourGameLoadingPanelUI } from './layouts/ParkourGameLoadingPanelUI'
import type { Race } from './ParkourGame'
import type { ParkourGameLoadingItem } from './ParkourGameLoadingItem'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    PARKOUR_GAME_LOADING_PANEL: Race
  }
}

/**
 * In milliseconds, the range from which each runner's time is drawn.
 */
const [MIN_TIME, MAX_TIME] = [4000, 5000]
const LAST_LOOK_MS = 500

/**
 * These two hints are shared by several topics.
 */
const reverse = '想想对应的加法，可以快速运算减法'
const parts = '学会判断加减法算式的组成'

/** By topic. */
const tipsArray: readonly (readonly string[])[] = [
  ['认识加号和加法算式，了解加法算式的含义。', '学会5以内数的加法运算。', '看图写加法算式。', '记大数，数小数'],
  ['认识减号和减法算式，了解减法算式的含义。', '学会5以内数的减法运算。', '看图写减法算式。', reverse],
  ['将5以内加法和减法，进行综合运用。', parts, reverse],
  ['学会10以内加法运算。', '看图写加法算式。', '10以内加法综合训练。', '记大数，数小数'],
  ['学会10以内减法运算。', '看图写减法算式。', '10以内减法综合训练。', reverse],
  ['将10以内加法和减法，进行综合运用。', parts, reverse],
  [
    '学习20以内不进位加法。',
    '初步理解凑十法的运算方式。',
    '能结合10以内数的分解和不进位加法的运算来学习进位加法。',
    '凑十法：看大数，分小数，凑成十，加剩数',
  ],
  [
    '学习20以内不退位减法。',
    '初步理解破十法的运算方式。',
    '能结合10以内数的分解和不退位减法的运算来学习退位减法。',
    '将十几合理分解，有助于加快运算速度',
  ],
  [
    '将20以内加法和减法，进行综合运用。',
    '熟练掌握，20以内进退位加减法的算法以及解题方式。',
    '十几加减几，十位不变，个位相加减',
  ],
]

/** Introduces the four runners. Nothing is loaded meanwhile. */
export class ParkourGameLoadingPanel extends ParkourGameLoadingPanelUI implements IUIPage {
  setPageData(resp: ParamRespOpenUI, race: Race): void {
    if (givesWay(this, resp)) return
    const times = race.dataList.map((user, i) => {
      // The runners take the layout's places in the order of the list, so the child comes first.
      const item = this.boxRole.getChildAt<ParkourGameLoadingItem>(i)
      const time = between(MIN_TIME, MAX_TIME)
      item.init(user)
      item.startLoading(time)
      return time
    })
    // The index picks the row of hints, so the rows must keep the order of the topics, one for
    // each.
    this.txtTips.text = `小知识：${oneOf(tipsArray[race.subjectIndex]!)}`
    // Times of 4200, 4800, 4500 and 4100 lead to the race after 5300 ms, which leaves the last
    // counter half a second at its end.
    clock.once(Math.max(...times) + LAST_LOOK_MS, this, this.enter, [race])
    resp.pagePrepared()
  }

  private async enter(race: Race): Promise<void> {
    const entered = await switchPage(PAGE_CONFIG.PARKOUR_GAME_LOADING_PANEL, PAGE_CONFIG.PARKOUR_GAME, race)
    // If the race page doesn't open, the child can try again with the same opponents and topic.
    if (!entered) offerAgain(this.boxAgain, () => this.enter(race))
  }
}
