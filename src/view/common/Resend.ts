import { closePage, type PageEntry } from '../../core'
import { E_UI_TYPE, type IUIPage, type ParamClosePage, type ParamRespOpenUI } from '../../framework'
import { ResendUI } from './layouts/ResendUI'

interface Question {
  /** What was sent again didn't arrive either. */
  inVain: boolean
  answer: (again: boolean) => void
}

export const RESEND: PageEntry<Question> = { model: 'common', page: 'Resend', type: E_UI_TYPE.GUIDE, resolution: 1 }

/** Asks whether to send again what has not arrived. Only a tap gives it up: closed any other way, it is sent. */
export class Resend extends ResendUI implements IUIPage {
  private answer!: Question['answer']

  setPageData(resp: ParamRespOpenUI, { inVain, answer }: Question): void {
    this.answer = answer
    if (inVain) this.txtDesc.text = '这次也没有存好，等一会儿再试试吧！'
    this.btnLeave.on('click', this, this.end, [false])
    this.btnSend.on('click', this, this.end, [true])
    this.imgBox.ignoreOldTaps()
    resp.pagePrepared()
  }

  override onPageClose(param?: ParamClosePage): void {
    // a shutdown also ends the caller that waits for the answer
    if (!param?.shutdownUI) this.answer(true)
  }

  private end(again: boolean): void {
    // the first answer counts
    this.answer(again)
    closePage(this)
  }
}
