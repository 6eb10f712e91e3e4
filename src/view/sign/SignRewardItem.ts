import { closePages, openCovered, PAGE_CONFIG } from '../../core'
import { ease, type Touch, tween } from '../../engine'
import { fitPicture } from '../common/fitPicture'
import { requestBookHome } from '../common/pictureBooks'
import { type Award, BOOK, STORY } from './awards'
import { SignRewardItemUI } from './layouts/SignRewardItemUI'

/** One reward, with the way to the book or the story that it is. */
export class SignRewardItem extends SignRewardItemUI {
  private kind = 0

  constructor() {
    super()
    this._btn.on('click', this, this.onView)
  }

  setData({ awardType, awardUrl, awardName, awardNum }: Award, notReward: boolean): void {
    this.kind = awardType
    this._ske_bg.play('stand', true)
    this._img.visible = !!awardUrl
    fitPicture(this._img, awardUrl, 98)
    this._label.text = awardNum > 1 ? `${awardName}*${awardNum}` : awardName
    this.placeName()
    this._btn.visible = !notReward && (awardType === BOOK || awardType === STORY)
  }

  /** Centred, or gliding to its end and back when there is no room for all of it. */
  private placeName(): void {
    const { _label: name, _box_label: room } = this
    const hidden = name.width - room.width
    tween.clear(name)
    name.x = -Math.min(hidden / 2, 0)
    const glide = (x: number): void => tween.to(name, { x }, hidden * 40, ease.sineInOut, () => glide(x ? 0 : -hidden))
    if (hidden > 0) glide(-hidden)
  }

  /** The popup doesn't hear this tap: it would close itself, and have the map drawn anew. */
  private onView(touch: Touch): void {
    touch.stopPropagation()
    leaveFor(this.kind)
  }
}

async function leaveFor(kind: number): Promise<void> {
  closePages(PAGE_CONFIG.SIGN_REWARD, PAGE_CONFIG.SIGN)
  if (kind === STORY) {
    await openCovered(PAGE_CONFIG.SLEEPSTORYHOME)
    return
  }
  const data = await requestBookHome()
  if (data) await openCovered(PAGE_CONFIG.PICTURE_BOOK_HOME, { data })
}
