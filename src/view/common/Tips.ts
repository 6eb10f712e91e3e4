/*
 * Pops up one text and closes the page when its time is over. `setPageData` arms an early close,
 * which `run` cancels when it brings a message. Both `run` and `close` go through `still`, so no
 * timer or tween of an earlier message is left.
 */
import { closePage, type TipParam } from '../../core'
import { clock, ease, tween } from '../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import { TipsUI } from './layouts/TipsUI'

const TAG = '贴士'
const DEFAULT_SHOWTIME = 2500
const MARGIN = 100

/** A short message in the middle of the screen. It goes by itself. */
export class Tips extends TipsUI implements IUIPage {
  setPageData(resp: ParamRespOpenUI): void {
    // opened without a message, the page closes again
    clock.frameOnce(5, this, this.close)
    resp.pagePrepared()
  }

  override onPageClose(): void {
    mantle.getLogger().debug('{0}关闭', TAG)
  }

  run({ content, showTime }: TipParam): void {
    // Without this the timer of the message before would close the new one too soon.
    this.still()
    mantle.getLogger().debug('{0}显示', TAG)
    if (typeof content !== 'string' || !content) {
      this.close()
      return
    }
    this.labelTips.text = content
    mantle.getLogger().debug('{0}内容：{1}', TAG, content)
    // Must follow the new text, whose width it reads: a label of 300 gets a frame of 400.
    this._img_kuang.width = this.labelTips.width + MARGIN
    this._box_container.scale(0)
    tween.to(this._box_container, { scaleX: 1, scaleY: 1 }, 100, ease.backOut)
    // A `showTime` of 0 counts as none and gives the default.
    clock.once(showTime || DEFAULT_SHOWTIME, this, this.close)
  }

  private close(): void {
    this.still()
    closePage(this)
  }

  private still(): void {
    tween.clear(this._box_container)
    clock.clearAll(this)
  }
}
