import type { BookAchievement } from './book'
import { DEFAULT_CARD, PictureBookAchievement_card_rightUI } from './layouts/PictureBookAchievement_card_rightUI'

interface Data {
  data: BookAchievement
  clickHandler: (book: BookAchievement) => void
}

/** A book in the achievement book, pale until it has been read. */
export class RightCard extends PictureBookAchievement_card_rightUI {
  private data?: Data

  constructor() {
    super()
    this.on('click', this, () => this.data?.clickHandler(this.data.data))
  }

  setData(data: Data): void {
    this.data = data
    const { coverUrl, pictureBookName, picRewardOwnCount, picRewardTotalCount, ifRead } = data.data
    this._img_cover.skin = coverUrl || DEFAULT_CARD
    this._label_title.text = pictureBookName
    this._lab_reward.text = `${picRewardOwnCount}/${picRewardTotalCount}`
    this.alpha = ifRead ? 1 : 0.4
  }
}
