/*
 * Ties the two buttons to the event for a yes. The page moves no tiles itself; that is left to
 * whoever hears the event.
 */
import type { IUIPage, ParamRespOpenUI } from '../../../../framework'
import { listen } from './answers'
import { EVENT_RESET_TIPE_YES_SUDOKU } from './constants'
import { reset_tipUI } from './layouts/reset_tipUI'

/** Asks before all placed tiles go back. */
export class reset_tip extends reset_tipUI implements IUIPage {
  setPageData(resp: ParamRespOpenUI): void {
    listen(this, this.btnNo, this.btnYes, EVENT_RESET_TIPE_YES_SUDOKU)
    resp.pagePrepared()
  }
}
