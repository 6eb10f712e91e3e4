import type { BookCategory } from '../../common/pictureBooks'
import { albumPictures, PictureBookAchievement_card_leftUI } from './layouts/PictureBookAchievement_card_leftUI'

interface Data {
  data: BookCategory
  clickHandler: (category: BookCategory) => void
}

/** A category on the edge of the achievement book. */
export class LeftCard extends PictureBookAchievement_card_leftUI {
  private data?: Data

  constructor() {
    super()
    this.on('click', this, () => this.data?.clickHandler(this.data.data))
  }

  setData(data: Data): void {
    this.data = data
    this._label.text = data.data.subCategoryName
  }

  getData(): BookCategory | undefined {
    return this.data?.data
  }

  isSelect(value: boolean): void {
    this._img_bg.skin = `${albumPictures}/${value ? 'img_card_bg_select.png' : 'img_card_bg.png'}`
  }
}
