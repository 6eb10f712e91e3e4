/*
 * Shows a set of rewards in one of two modes. With isView it lists them and, for the chest, sets
 * the tip and the button; otherwise ids start a claim, and the list fills after the server has
 * accepted. The mode decides what the confirm button does: close at once, or send the list flying
 * and close when it lands.
 */
import { DESIGN, logged, type RewardItem } from '../../core'
import { ease, loader, stage, tween } from '../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import { fitPicture } from '../common/fitPicture'
import { SuperRewardUI } from './layouts/SuperRewardUI'
import { type RewardParams, rewardPicture, rewardWords } from './RewardPopup'

export interface SuperRewardParams extends RewardParams {
  rewardTitle: string
  /** Shows the rewards without claiming them. */
  isView: boolean
  /** The chest: 0 locked, 1 to be claimed, 2 claimed; -1 for the reward of a day. */
  hasSend: number
  /** 1 the chest, 0 a day. */
  type: number
  reward_tip: string
}

type Cell = SuperRewardUI['list_reward']['cells'][number]

/** The rewards of a day, or of the chest. Claimed ones fly to the sprite. */
export class SuperReward extends SuperRewardUI implements IUIPage {
  private claims = false
  private readonly aniSound = 'pages/activity/sound/getreward.mp3'

  constructor() {
    super()
    this._box_container.scale(0)
    // the panel keeps its distance from the top, the layer is centred
    this.box_start.y -= Math.max(0, stage.height - DESIGN.height) / 2
  }

  setPageData(_resp: ParamRespOpenUI, params: Partial<SuperRewardParams>): void {
    tween.to(this._box_container, { scaleX: 1, scaleY: 1 }, 200, ease.expoInOut)
    this.btn_close.on('click', this, this.close)
    this.btn_ok.on('click', this, this.onOk)
    this.list_reward.renderHandler = (cell, index) => logged(this.onRender(cell, index))
    if (params.rewardTitle) this.label_title.text = params.rewardTitle
    // isView wins over ids: given both, the popup shows the rewards and claims nothing.
    if (params.isView) this.show(params)
    else if (params.ids) {
      this.claims = true
      this.btn_ok.disabled = true
      this.claim(params)
    }
  }

  protected override onClaimed(rewards: RewardItem[]): void {
    this.btn_ok.disabled = false
    this.fill(rewards)
  }

  private show({ taskRewardList = [], type, reward_tip, hasSend = 0 }: Partial<SuperRewardParams>): void {
    this.fill(taskRewardList)
    if (type !== 1) return
    this.lab_reward_tip.text = reward_tip
    // Only 1 enables the button. 0 has the same label but stays disabled, and 2 reads 已领取.
    this.btn_ok.disabled = hasSend !== 1
    this.btn_ok.label = hasSend === 0 || hasSend === 1 ? '立即领取' : '已领取'
  }

  private fill(rewards: RewardItem[]): void {
    // One reward gives 120 and two give 240. Three or more lie outside the table and get 360, as
    // does an empty list, because 0 is falsy.
    this.list_reward.width = [0, 120, 240][rewards.length] || 360
    this.list_reward.array = rewards
  }

  /** Name and picture appear together. */
  private async onRender(cell: Cell, index: number): Promise<void> {
    const item = this.list_reward.array[index] as RewardItem
    const picture = rewardPicture(item)
    await loader.load(picture, { kind: 'image' })
    // While the picture loaded, the popup may have closed or the row may have got another cell; a
    // late result must not be written then.
    if (this.destroyed || this.list_reward.getCell(index) !== cell) return
    fitPicture(cell.img, picture, 80)
    cell.txt.text = rewardWords(item)
  }

  private onOk(): void {
    if (!this.claims) {
      this.close()
      return
    }
    const { list_reward: rewards, box_start: from, box_ske: sprite } = this
    this.img_bg.alpha = 0
    this.btn_close.visible = false
    this.btn_ok.disabled = true
    // Centring is dropped first, as x is set by hand from here on.
    rewards.centerX = null
    this.box_container.addChild(rewards).pos(from.x, from.y)
    mantle.playSound(this.aniSound, 1)
    tween.to(rewards, { x: sprite.x, y: sprite.y, scaleX: 0.1, scaleY: 0.1 }, 1500, ease.expoInOut, () => this.close())
  }
}
