/*
 * Slides a message down from the top, holds it, slides it back and then calls the caller's
 * `callback`. `run` may come again while a message is still up: it stops what is under way and
 * starts from the top edge.
 */
import type { ToastParam } from '../../core'
import { clock, ease, tween } from '../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import { ToastUI } from './layouts/ToastUI'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    TOAST: ToastParam
  }
}

const TAG = '吐司'
const DEFAULT_SHOWTIME = 3000
const SLIDE = 300
const MARGIN = 100

/** A message that slides in from the top edge. Once open, the page stays and waits out of sight. */
export class Toast extends ToastUI implements IUIPage {
  setPageData(resp: ParamRespOpenUI): void {
    resp.pagePrepared()
  }

  run({ content, showTime, callback }: ToastParam): void {
    tween.clear(this._kuang)
    // A message replaced while its timer still runs never reaches `leave`, so its callback isn't
    // called.
    clock.clearAll(this)
    // Without a text the label keeps the words it had.
    if (typeof content === 'string') this._label.text = content
    mantle.getLogger().debug('{0}显示-内容：{1}', TAG, this._label.text)
    this._kuang.y = 0
    this.fit()
    tween.to(this._kuang, { y: this._kuang.height }, SLIDE)
    // The time counts from the start of the slide: of the default 3000 ms the message stands still
    // for 2700.
    clock.once(showTime || DEFAULT_SHOWTIME, this, this.leave, [callback])
  }

  private leave(callback?: () => void): void {
    this.fit()
    tween.to(this._kuang, { y: 0 }, SLIDE, ease.linear, callback)
  }

  private fit(): void {
    this._kuang.width = this._label.width + MARGIN
  }
}
