import { closePages } from '../../../core'
import { pageLayout } from '../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import { question } from '../layouts/question'
import { backToMap } from './backToMap'
import { RESEND, type Result, send } from './settle'

/** Keeps a result that couldn't be sent until the child sends it again, or goes without. */
export class pk_resend
  extends pageLayout('spiritBaby.arena.pk_resend', question('成绩还没有送出去，再送一次吗？', 'btn_canle', 'btn_ok'))
  implements IUIPage
{
  setPageData(resp: ParamRespOpenUI, result: Result): void {
    this.btn_canle.once('click', this, () => backToMap())
    this.btn_ok.on('click', this, this.again, [result])
    resp.pagePrepared()
  }

  private async again(result: Result): Promise<void> {
    this.mouseEnabled = false
    if (await send(result)) closePages(RESEND)
    else this.mouseEnabled = true
  }
}
