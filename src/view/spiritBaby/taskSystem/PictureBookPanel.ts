/*
 * Leads from a short notice to the picture books. A tap on the button asks the server for the
 * reading record and then for the categories, and hands both to the book page. The panel closes
 * itself only once that page has taken over.
 */
import { closePage, load, switchPage, TRY_AGAIN } from '../../../core'
import { E_UI_TYPE, type IUIPage } from '../../../framework'
import type { BookCategory, ReadingRecord } from '../../common/pictureBooks'
import { PROTO_SPIRITBABY } from '../ConfigNet_SpiritBaby'
import { closePet } from '../closePet'
import { ExpandHomeConfig, PictureBookHomeConfig } from '../PageConfig'
import { askPet } from '../requests'
import { PictureBookPanelUI } from './layouts/PictureBookPanelUI'

/** Tasks earn coins, and coins buy picture books. Nothing opens it yet. */
export class PictureBookPanel extends PictureBookPanelUI implements IUIPage {
  setPageData(): void {
    this._bg.once('click', this, this.close)
    this.btn_close.once('click', this, this.close)
    // Listens with `on`, not `once`: an attempt may fail and leave the panel open, and the button
    // must then work again.
    this.btn_ok.on('click', this, this.openBooks)
  }

  private async openBooks(): Promise<void> {
    closePet()
    // A failed request counts as an empty record and the way goes on; only an empty answer stops
    // it.
    const recordData = await askPet<ReadingRecord>(PROTO_SPIRITBABY.PICUREBOOK_READ_RECORD_SPRITE).catch(() => ({}))
    if (!recordData) return
    const asked = askPet<BookCategory[]>(PROTO_SPIRITBABY.PICTURE_BOOK_CATEGORY_LIST_SPRITE)
    const categoryListData = await load(this, asked, { failed: TRY_AGAIN })
    if (!categoryListData) return
    const data = { recordData, categoryListData }
    if (await switchPage({ type: E_UI_TYPE.LAYER_2 }, PictureBookHomeConfig, { data, from: ExpandHomeConfig }))
      this.close()
  }

  private close(): void {
    closePage(this)
  }
}
