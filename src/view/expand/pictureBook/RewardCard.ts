import type { Reward } from './book'
import { DEFAULT_CARD, PictureBookAchievement_card_rightUI } from './layouts/PictureBookAchievement_card_rightUI'

interface Data {
  data: Reward
  clickHandler: (reward: Reward) => void
}

/** A card that a book's questions offer, pale until it is won. */
export class RewardCard extends PictureBookAchievement_card_rightUI {
  private data?: Data

  constructor() {
    super()
    this.on('click', this, () => this.data?.clickHandler(this.data.data))
  }

  setData(data: Data): void {
    this.data = data
    const { cardUrl, title, get } = data.data
    this._img_cover.skin = cardUrl || DEFAULT_CARD
    this._label_title.text = title ?? ''
    this.alpha = get ? 1 : 0.4
  }
}
