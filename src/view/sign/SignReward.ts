import { Brio } from '../../bridge'
import { played } from '../../components/played'
import { closePage, logged } from '../../core'
import { ease, tween } from '../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import { type Award, awardsOf, signDay } from './awards'
import { SignRewardUI } from './layouts/SignRewardUI'
import type { SignRewardItem } from './SignRewardItem'

export interface RewardParams {
  /** The day. */
  index?: number
  /** The day is not signed: nothing to celebrate, nothing to go to. */
  notReward?: boolean
  playAni?: boolean
  /** The map is to be drawn anew afterwards. */
  AUTO?: boolean
}

/** The rewards of one day of the sign-in. A tap anywhere closes them. */
export class SignReward extends SignRewardUI implements IUIPage {
  notReward = false
  AUTO = false

  constructor() {
    super()
    this._box_award.scale(0)
  }

  setPageData(resp: ParamRespOpenUI, { index = 0, notReward = false, playAni, AUTO }: RewardParams): void {
    this.on('click', this, this.closeMySelf)
    // it opens by itself while the child looks round on the map
    this.ignoreOldTaps()
    this.AUTO = !!AUTO
    this.notReward = notReward
    tween.to(this._box_award, { scaleX: 1, scaleY: 1 }, 200, ease.expoInOut, () => {
      if (notReward) return
      if (playAni) logged(this.playFireworks())
      this._ske_piaodai.play('stand', true)
    })
    this.init(index)
    resp.pagePrepared()
  }

  private init(index: number): void {
    this._list_reward.renderHandler = (cell: SignRewardItem, i) =>
      cell.setData(this._list_reward.array[i] as Award, this.notReward)
    this._list_reward.array = awardsOf(signDay(index))
  }

  private async playFireworks(): Promise<void> {
    this._ske_lihua.visible = true
    await played(this._ske_lihua, 'lihua')
    this._ske_lihua.visible = false
  }

  private closeMySelf(): void {
    if (this.AUTO) Brio.eventBus.event('sign_refrash')
    closePage(this)
  }
}
