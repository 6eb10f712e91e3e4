/*
 * Scrolls through a long text with two labels that take turns. `setPageData` cuts the text and
 * lays out the first two pieces; each scroll event then goes to `goDown` or `goUp`, which moves
 * the label left behind to the other end and refills it. Throughout, `_fontText` is the upper
 * label and holds piece `_currPanelIdx`, and `_lastText` stands right below it with the next one.
 */
import { closePage, ViewUtil } from '../../core'
import { clock, ease, Label, tween } from '../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import { cutText } from './cutText'
import { fallbackAgreement } from './fallbackAgreement'
import { UserAgreement_viewUI } from './layouts/UserAgreement_viewUI'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    USER_AREEMENTS: { title?: string; content?: string }
  }
}

/** One piece of the text, reused for a later or an earlier one as the reader goes on. */
function piece(name: string): Label {
  const label = new Label()
  Object.assign(label, { name, width: 760, wordWrap: true, fontSize: 24, leading: 8, color: '#666666' })
  return label
}

const middle = (label: Label): number => label.y + label.height / 2

/** A long legal text to scroll through. However long, only two pieces of it are laid out. */
export class UserAgreement_view extends UserAgreement_viewUI implements IUIPage {
  private contentArr: string[] = []
  private _fontText = piece('text0')
  private _lastText = piece('text1')
  /** Which piece stands in the upper text. */
  private _currPanelIdx = 0
  private _currPanelScroolY = 0

  constructor() {
    super()
    this._img_contain.scale(0)
  }

  setPageData(_resp: ParamRespOpenUI, { title, content }: { title?: string; content?: string }): void {
    ViewUtil.showLoading()
    this._lab_title.text = title || '用户隐私协议'
    this.contentArr = cutText(content || fallbackAgreement)
    this._fontText.text = this.contentArr[0]
    this._lastText.text = this.contentArr[1]
    // The upper label's height depends on its text, so the text must be set before this.
    this._lastText.y = this._fontText.height
    this._panel.addChildren(this._fontText, this._lastText)
    this._panel.vScrollBarSkin = ''
    this._panel.vScrollBar.on('change', this, this.onScroll)
    this._bt_back.on('click', this, () => closePage(this))
    clock.once(50, this, this.grow)
  }

  private grow(): void {
    tween.to(this._img_contain, { scaleX: 1, scaleY: 1 }, 300, ease.backOut, () => ViewUtil.hideLoading())
  }

  private onScroll(value: number): void {
    const { vScrollBar: bar } = this._panel
    // The direction comes from the position of the event before, which is why that is stored only
    // afterwards.
    if (value > this._currPanelScroolY) this.goDown(value)
    else this.goUp(value)
    this._currPanelScroolY = value
    // what was read once stays within reach, so that the thumb never jumps
    bar.max = Math.max(bar.max, this._lastText.y + this._lastText.height - this._panel.height)
    // The thumb covers the free part of its track in proportion: with a track of 400, a thumb of
    // 100 and the text half scrolled, it stands at 150.
    this._img_progress.y = ((this._box_progress.height - this._img_progress.height) * value) / bar.max
  }

  private goDown(value: number): void {
    // Stops once the last piece is in the lower label: of five pieces the index gets no further
    // than 3. One event moves on by one piece at most.
    if (this._currPanelIdx >= this.contentArr.length - 2 || value < middle(this._lastText)) return
    // The reader is past the middle of the lower label, so the upper one is out of sight and can
    // be refilled unseen.
    this.swap()
    this._currPanelIdx++
    this._lastText.text = this.contentArr[this._currPanelIdx + 1]
    this._lastText.y = this._fontText.y + this._fontText.height
  }

  private goUp(value: number): void {
    if (!this._currPanelIdx || value >= middle(this._fontText)) return
    this.swap()
    this._currPanelIdx--
    this._fontText.text = this.contentArr[this._currPanelIdx]
    // Set after the text, because the new piece's height decides how far up it begins.
    this._fontText.y = this._lastText.y - this._fontText.height
  }

  /**
   * Exchanges only the two references. Both labels stay where they are on the panel until the
   * caller moves one.
   */
  private swap(): void {
    ;[this._fontText, this._lastText] = [this._lastText, this._fontText]
  }
}
