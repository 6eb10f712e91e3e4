/*
 * Fills the card that stands at each station of the sign-in map and opens the rewards of its day.
 * The map hands a day to `setData`, which looks its rewards up in the shared user data and keeps
 * them for a later tap. The card holds a snapshot, so the map has to call `setData` again once the
 * days have changed.
 */
import type { SignDay } from '../../core'
import { E_TYPE_DATA, GlobalDataCenter, openPage, type PageEntry } from '../../core'
import type { Image } from '../../engine'
import { E_UI_TYPE } from '../../framework'
import { fitPicture } from '../common/fitPicture'
import { awardOf, dir, signDay } from './awards'
import { SignMapRewardItemUI } from './layouts/SignMapRewardItemUI'
import type { RewardParams } from './SignReward'

declare module '../../engine/display/elements' {
  interface Runtimes {
    'view/sign/SignMapRewardItem': SignMapRewardItem
  }
}

/** Opens the rewards of a day over the map. */
export const openReward = (params: RewardParams): void => {
  const page: PageEntry<RewardParams> = { model: 'sign', page: 'SignReward', type: E_UI_TYPE.LAYER_2, atlas: [] }
  openPage(page, params)
}

/** What a station has to give, and whether it has been fetched or missed. */
export class SignMapRewardItem extends SignMapRewardItemUI {
  day = 0
  rewardData: SignDay = {}

  constructor() {
    super()
    this.on('click', this, this.onClick)
  }

  setData(day: number): void {
    this.day = day
    this.rewardData = signDay(day)
    this.title.text = `第${day}天`
    const { ifAward } = this.rewardData
    const today = GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_USER_DATA, 'signCurDay') ?? 0
    // With `signCurDay` 3, an unsigned day 2 gets the overdue mark, while days 3 and 4 get none
    // until they carry `ifAward`.
    this.iconStatus.visible = !!ifAward || day < today
    this.iconStatus.skin = `${dir}/${ifAward ? 'img_sign' : 'img_overdue'}.png`
    this.showAward(this.award_1, awardOf(this.rewardData, 'first').awardUrl)
    this.showAward(this.award_2, awardOf(this.rewardData, 'second').awardUrl)
  }

  playAni(callback: () => void): void {
    // The callback is set before the animation starts, so its stop can't be missed; `Sign.stamp`
    // waits for it.
    this._ske_gaizhang.addStopEvent(this, callback)
    this._ske_gaizhang.play('gaizhang')
  }

  private onClick(): void {
    openReward({ index: this.day, notReward: !this.rewardData.ifAward })
  }

  private showAward(image: Image, url: string): void {
    // A day without this reward, or one whose data hasn't come, yields no address, and the
    // layout's picture is hidden.
    image.visible = !!url
    fitPicture(image, url, 62)
  }
}
