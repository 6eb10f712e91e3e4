import { E_UI_TYPE, type IUIPage, mantle } from '../../../framework'
import { PROTO_SPIRITBABY } from '../ConfigNet_SpiritBaby'
import { closePet } from '../closePet'
import { ExpandHomeConfig, PictureBookHomeConfig } from '../PageConfig'
import { ask } from '../requests'
import { PictureBookPanelUI } from './layouts/PictureBookPanelUI'

/** Tasks earn coins, and coins buy picture books. */
export class PictureBookPanel extends PictureBookPanelUI implements IUIPage {
  setPageData(): void {
    this._bg.once('click', this, this.close)
    this.btn_close.once('click', this, this.close)
    this.btn_ok.once('click', this, () => this.openBooks().catch(console.error))
  }

  private async openBooks(): Promise<void> {
    closePet()
    const recordData = await ask<object>(PROTO_SPIRITBABY.PICUREBOOK_READ_RECORD_SPRITE).catch(() => ({}))
    if (!recordData) return
    const categoryListData = await ask<object>(PROTO_SPIRITBABY.PICTURE_BOOK_CATEGORY_LIST_SPRITE)
    if (!categoryListData || this.destroyed) return
    PictureBookHomeConfig.params = { data: { recordData, categoryListData }, from: ExpandHomeConfig }
    this.close()
    await mantle.switchUI({ type: E_UI_TYPE.LAYER_2 }, PictureBookHomeConfig)
  }

  private close(): void {
    mantle.closeSelfUI(this).catch(console.error)
  }
}
