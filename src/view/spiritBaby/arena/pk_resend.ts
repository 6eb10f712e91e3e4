import { closePages } from '../../../core'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import { backToMap } from './backToMap'
import { pk_resendUI } from './layouts/pk_resendUI'
import { RESEND, type Result, send } from './settle'

/** Keeps a result that couldn't be sent until the child sends it again, or goes without. */
export class pk_resend extends pk_resendUI implements IUIPage {
  setPageData(resp: ParamRespOpenUI, result: Result): void {
    this.btnBack.once('click', this, () => backToMap())
    this.btnSend.on('click', this, this.again, [result])
    resp.pagePrepared()
  }

  private async again(result: Result): Promise<void> {
    this.mouseEnabled = false
    if (await send(result)) closePages(RESEND)
    else this.mouseEnabled = true
  }
}
