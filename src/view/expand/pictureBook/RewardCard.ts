import type { CardInfo } from './AchievementCard'
import type { Reward } from './book'
import { DEFAULT_CARD, PictureBookAchievement_card_rightUI } from './layouts/PictureBookAchievement_card_rightUI'

/** A card that a book's questions offer, pale until it is won. */
export class RewardCard extends PictureBookAchievement_card_rightUI {
  override setData(info: CardInfo<Reward>): void {
    super.setData(info)
    const { cardUrl, get } = info.data
    this._img_cover.skin = cardUrl || DEFAULT_CARD
    this.alpha = get ? 1 : 0.4
  }
}
