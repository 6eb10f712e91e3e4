/*
 * Shows a place in the ranking and the count of the first reward, and closes at a tap on its
 * button.
 */
import { closePage } from '../../../core'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import type { WeeklyRankReward } from '../requests'
import { pkMainRewardUI } from './layouts/pkMainRewardUI'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    PKMAINREWARD: WeeklyRankReward
  }
}

/** Last week's place in the arena, and what it earned. */
export class pkMainReward extends pkMainRewardUI implements IUIPage {
  setPageData(_resp: ParamRespOpenUI, { rankingNum, gameReward }: WeeklyRankReward): void {
    this.btn_ok.on('click', this, () => closePage(this))
    this.label_mingci.text = rankingNum
    // Without a reward list, or with an empty one, 0 is shown.
    this.label_jinbi.text = gameReward?.[0]?.rewardCount ?? 0
  }
}
