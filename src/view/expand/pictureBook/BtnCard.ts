/*
 * Shows one category as a button that hands the category to its owner's callback when tapped, and
 * changes its look when told which id is chosen.
 */
import type { BookCategory } from '../../common/pictureBooks'
import { PictureBookHomeBtnCardUI } from './layouts/PictureBookHomeBtnCardUI'
import { homePictures } from './layouts/PictureBookHomeCardUI'

interface Data extends BookCategory {
  caller: unknown
  callback: (category: BookCategory) => void
}

/** One category's button. */
export class BtnCard extends PictureBookHomeBtnCardUI {
  private data?: Data

  constructor() {
    super()
    this._bt.on('click', this, () => this.data?.callback.call(this.data.caller, this.data))
  }

  setData(data: Data): void {
    this.data = data
    // Both labels carry the name, since selectedId shows the yellow or the blue one and hides the
    // other.
    this._lab_blue.text = this._lab_yellow.text = data.subCategoryName
  }

  selectedId(id?: number): void {
    const chosen = this.data?.id === id
    this._bt.skin = `${homePictures}/${chosen ? 'img_btn_all.png' : 'img_btn_fenlei.png'}`
    this._lab_yellow.visible = chosen
    this._lab_blue.visible = !chosen
  }

  clear(): void {}
}
