/*
 * Fills a popup with the caller's notice and button label, and closes it on either button. Only
 * `accept` answers the caller, with the `cusParam` that came with the request.
 */
import { closePage, type UnlockParam } from '../../core'
import type { IUIPage, ParamRespOpenUI } from '../../framework'
import { UnlockAlertViewUI } from './layouts/UnlockAlertViewUI'
import { setNoticeWords } from './noticeWords'
import { callBack, checkCallback } from './pageCallback'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    UNLOCK_ALERT: UnlockParam
  }
}

/** Says what is still locked and what opens it. */
export class UnlockAlertView extends UnlockAlertViewUI implements IUIPage {
  private param: Partial<UnlockParam> = {}

  setPageData(_resp: ParamRespOpenUI, param: Partial<UnlockParam>): void {
    this.param = param
    checkCallback('UnlockAlertView', param)
    this.initBoxDesc()
    // Without a label of its own the button keeps the caption from the layout.
    if (param.btnLabel) this._bt_ok.label = param.btnLabel
    this._bt_close.on('click', this, this.close)
    this._bt_ok.on('click', this, this.accept)
    this.ignoreOldTaps()
  }

  initBoxDesc(): void {
    if (this.param.noticeWord) setNoticeWords(this._box_labels, this.param.noticeWord)
  }

  private accept(): void {
    // Runs before the popup closes, so the caller's code finds it still open. The close button
    // goes straight to `close`, and the caller hears nothing.
    callBack(this.param, this.param.cusParam)
    this.close()
  }

  private close(): void {
    closePage(this)
  }
}
