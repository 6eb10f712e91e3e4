import { pageLayout } from '../../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../../framework'
import { question } from '../../layouts/question'
import { listen } from './answers'
import { EVENT_RESET_TIPE_YES_SUDOKU } from './constants'

/** Asks before all placed tiles go back. */
export class reset_tip
  extends pageLayout('spiritBaby.arena.sudoku_game.reset_tip', question('确定重置么?', 'btnNo', 'btnYes'))
  implements IUIPage
{
  setPageData(resp: ParamRespOpenUI): void {
    listen(this, this.btnNo, this.btnYes, EVENT_RESET_TIPE_YES_SUDOKU)
    resp.pagePrepared()
  }
}
