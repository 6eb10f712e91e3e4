import { Brio } from '../../bridge'
import { anywhere, closePage, load, PROTO, type RewardItem, refreshAssets, send } from '../../core'
import { View } from '../../engine'
import { COIN } from './layouts/parts'

export interface RewardParams {
  taskRewardList?: RewardItem[]
  /** The rewards that a claim asks for. */
  ids?: (number | string)[]
}

/** Coins have no picture of their own. */
export const rewardPicture = ({ rewardType, rewardMaterialImage }: RewardItem): string =>
  (rewardType !== 6 && rewardMaterialImage) || COIN

export const rewardWords = ({ rewardMaterialName, rewardCount }: RewardItem): string =>
  `${rewardMaterialName}×${rewardCount}`

/** Hands out rewards of the campaign. */
export class RewardPopup extends View {
  /** The campaign page hears of an accepted claim even when the popup has closed meanwhile. */
  protected async claim({ ids, taskRewardList = [] }: RewardParams): Promise<void> {
    if (!(await load(anywhere, send(PROTO.SEND_ACTIVITY_REWARD, { ids }), { failed: '领取失败' }))) {
      this.close()
      return
    }
    refreshAssets()
    if (!this.destroyed) this.onClaimed(taskRewardList)
    Brio.eventBus.event('Activity_Reward')
  }

  protected onClaimed(_rewards: RewardItem[]): void {}

  protected close(): void {
    closePage(this)
  }
}
