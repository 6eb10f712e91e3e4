/*
 * Fills a card with a book's cover, name and count of rewards, and sets how strongly it shows.
 */
import type { CardInfo } from './AchievementCard'
import type { BookAchievement } from './book'
import { DEFAULT_CARD, PictureBookAchievement_card_rightUI } from './layouts/PictureBookAchievement_card_rightUI'

/** A book in the achievement book, pale until it has been read. */
export class RightCard extends PictureBookAchievement_card_rightUI {
  override setData(info: CardInfo<BookAchievement>): void {
    super.setData(info)
    const { coverUrl, pictureBookName, picRewardOwnCount, picRewardTotalCount, ifRead } = info.data
    this._img_cover.skin = coverUrl || DEFAULT_CARD
    this._label_title.text = pictureBookName
    // Missing counts read as 0, so a book without them shows 0/0.
    this._lab_reward.text = `${picRewardOwnCount ?? 0}/${picRewardTotalCount ?? 0}`
    // An unknown ifRead counts as unread.
    this.alpha = ifRead ? 1 : 0.4
  }
}
