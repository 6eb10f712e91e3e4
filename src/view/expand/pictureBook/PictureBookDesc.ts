/*
 * Fills a page with one book's facts and hands the book to BookStart when the start button is
 * tapped. The book passed in is used itself, not a copy, so a payment noted by BookStart is still
 * known at the next tap. The summary scrolls in a panel, and a picture beside it serves as its
 * scroll thumb.
 */
import { closePage, PAGE_CONFIG } from '../../../core'
import { clock, ease, tween } from '../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import { BookStart } from './BookStart'
import { type BookParams, readAbilities } from './book'
import { PictureBookDescUI } from './layouts/PictureBookDescUI'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    PICTURE_BOOK_DESC: Partial<BookParams>
  }
}

const GROW = 300

/** Tells of one picture book, and starts reading it. */
export class PictureBookDesc extends PictureBookDescUI implements IUIPage {
  /**
   * Both pages close when the child leaves to earn coins.
   */
  private readonly start = new BookStart(this, PAGE_CONFIG.PICTURE_BOOK_DESC, [
    PAGE_CONFIG.PICTURE_BOOK_HOME,
    PAGE_CONFIG.PICTURE_BOOK_DESC,
  ])

  setPageData(resp: ParamRespOpenUI, { data, recordData }: Partial<BookParams>): void {
    this._bt_back.on('click', this, () => closePage(this))
    if (data) {
      // Works on the book itself, before it is handed on to the reader.
      readAbilities(data)
      this._lab_title.text = data.name
      this._lab_knowledge.text = data.knowledge
      this._lab_desc.text = data.summary
      this._lab_subCategoryName.text = data.subCategoryName
      this._lab_age.text = `${data.age}岁`
      this._lab_readTime.text = `${data.readTime}分钟`
      if (data.coverUrl) this._img.skin = data.coverUrl
      this.initProgressBar()
      this._bt_start.on('click', this, () => this.start.startRead(data, recordData))
    }
    tween.to(this._box_container, { scaleX: 1, scaleY: 1 }, GROW, ease.backOut)
    resp.pagePrepared()
  }

  /** The thumb's length tells how much of the summary is seen, its place how far it is scrolled. */
  private initProgressBar(): void {
    const { _panel: panel, _img_progress_bg: track, _img_progress: thumb } = this
    panel.vScrollBarSkin = ''
    const { vScrollBar: bar } = panel
    // the text has its height once it is laid out
    clock.frameOnce(1, this, () => {
      // With a panel of 212, a track of 199 and 212 left to scroll, half is seen and the thumb is
      // 99.5 long. With nothing to scroll it fills the track.
      thumb.height = (panel.height / (panel.height + bar.max)) * track.height
      bar.changeHandler = (value) => {
        // Without a range the division below has no meaning, and values beyond the ends would push
        // the thumb off its track.
        if (!bar.max || value < 0 || value > bar.max) return
        thumb.y = ((track.height - thumb.height) * value) / bar.max
      }
    })
  }
}
