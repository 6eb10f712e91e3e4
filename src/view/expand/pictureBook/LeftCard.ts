/*
 * Adds a category's name and a selected look to the tappable card it extends, which keeps the data
 * and handles the tap.
 */
import type { BookCategory } from '../../common/pictureBooks'
import type { CardInfo } from './AchievementCard'
import { albumPictures, PictureBookAchievement_card_leftUI } from './layouts/PictureBookAchievement_card_leftUI'

/** A category on the edge of the achievement book. */
export class LeftCard extends PictureBookAchievement_card_leftUI {
  /**
   * Only narrows the inherited type; a real field could be reset to undefined after the base
   * constructor.
   */
  declare protected info?: CardInfo<BookCategory>

  override setData(info: CardInfo<BookCategory>): void {
    super.setData(info)
    this._label.text = info.data.subCategoryName
  }

  getData(): BookCategory | undefined {
    return this.info?.data
  }

  isSelect(value: boolean): void {
    this._img_bg.skin = `${albumPictures}/${value ? 'img_card_bg_select.png' : 'img_card_bg.png'}`
  }
}
