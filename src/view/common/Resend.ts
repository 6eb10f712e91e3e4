import { closePage, type PageEntry } from '../../core'
import { E_UI_TYPE, type IUIPage, type ParamRespOpenUI } from '../../framework'
import { ResendUI } from './layouts/ResendUI'
import { rest } from './rest'

interface Question {
  /** It has been sent again, and didn't arrive either. */
  inVain: boolean
  answer: (again: boolean) => void
}

export const RESEND: PageEntry<Question> = { model: 'common', page: 'Resend', type: E_UI_TYPE.GUIDE, resolution: 1 }

/** Asks whether to send again what has not arrived. Closed any other way, it goes without. */
export class Resend extends ResendUI implements IUIPage {
  private answer!: Question['answer']

  setPageData(resp: ParamRespOpenUI, { inVain, answer }: Question): void {
    this.answer = answer
    if (inVain) this.txtDesc.text = '这次也没有送到，等一会儿再试试吧！'
    this.btnLeave.on('click', this, () => closePage(this))
    this.btnSend.on('click', this, this.sendAgain)
    rest(this.imgBox)
    resp.pagePrepared()
  }

  override onPageClose(): void {
    this.answer(false)
  }

  private sendAgain(): void {
    // the first answer counts
    this.answer(true)
    closePage(this)
  }
}
