/*
 * Claims the rewards as soon as the page gets its data and lists them once the server has
 * accepted. A tap on the button then confirms and closes after a pause; before the answer it
 * closes at once. A refused claim closes the page through the base class.
 */
import { type RewardItem, ViewUtil } from '../../core'
import { clock } from '../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import { fitPicture } from '../common/fitPicture'
import { ActivityRewardUI } from './layouts/ActivityRewardUI'
import { type RewardParams, rewardPicture, rewardWords } from './RewardPopup'

/** After the end of a campaign: all rewards that the child has earned and not claimed. */
export class ActivityReward extends ActivityRewardUI implements IUIPage {
  private claimed = false

  setPageData(_resp: ParamRespOpenUI, params: RewardParams): void {
    this.btn_close.on('click', this, this.close)
    this.btn_reward.on('click', this, this.onSure)
    this.list_reward.renderHandler = (cell, index) => {
      const item = this.list_reward.array[index] as RewardItem
      cell.lab_name.text = rewardWords(item)
      fitPicture(cell.img, rewardPicture(item), 80)
    }
    if (params.ids) this.claim(params)
  }

  protected override onClaimed(rewards: RewardItem[]): void {
    this.claimed = true
    this.list_reward.array = rewards
  }

  private onSure(): void {
    // The page stays for 2.5 seconds after the message, so a second tap must not start this again.
    this.btn_reward.disabled = true
    if (!this.claimed) {
      this.close()
      return
    }
    ViewUtil.tips({ content: '领取奖励成功' })
    clock.once(2500, this, this.close)
  }
}
