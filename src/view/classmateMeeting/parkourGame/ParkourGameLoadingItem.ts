/*
 * Shows one runner on the loading page, with a percentage that is driven by time alone.
 */
import { clock, tween } from '../../../engine'
import type { MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { isBoy, isClassmate, isMe, showHead } from '../people'
import { loading, ParkourGameLoadingItemUI } from './layouts/ParkourGameLoadingItemUI'

export class ParkourGameLoadingItem extends ParkourGameLoadingItemUI {
  /**
   * Public because the tween writes to it. It takes fractions on the way from 0 to 100.
   */
  loadingNum = 0

  init(user: MeetingClassUser): void {
    const color = isBoy(user) ? '#418FEB' : '#F68226'
    this.txtName.text = user.userName
    this.txtLv.text = `Lv${user.gameLevel}`
    for (const text of [this.txtName, this.txtLv]) text.color = color
    // a drawn head fills the frame, a photo keeps clear of it
    if (!user.userHeadImage) this.imgHead.pos(6, 6).size(126, 126)
    showHead(this.imgHead, user)
    this.headFg.skin = `${loading}/img_head_fg_${isBoy(user) ? 'body' : 'girl'}.png`
    this.iconOwner.visible = isMe(user)
    this.iconClass.visible = isClassmate(user)
  }

  /** Counts to a hundred. */
  startLoading(ms: number): void {
    // The tween moves only the number, and the frame loop below copies it into the text. Rounding
    // down keeps 100% from showing before the tween is done.
    tween.to<ParkourGameLoadingItem>(this, { loadingNum: 100 }, ms)
    clock.frameLoop(1, this, () => {
      this.txtNum.text = `${Math.floor(this.loadingNum)}%`
    })
  }
}
