/*
 * Puts this page's text and button names into the common question layout, and ties the buttons to
 * the event for giving up. Closing the game itself is left to whoever hears that event.
 */
import { pageLayout } from '../../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../../framework'
import { question } from '../../layouts/question'
import { listen } from './answers'
import { EVENT_CLOSE_TWO_PK } from './constants'

/** Asks before the game is given up; its clock runs on. */
export class sodu_game_close
  extends pageLayout(
    'spiritBaby.arena.sudoku_game.sodu_game_close',
    question('确定退出挑战吗？', 'btn_canle', 'btn_ok'),
  )
  implements IUIPage
{
  setPageData(resp: ParamRespOpenUI): void {
    listen(this, this.btn_canle, this.btn_ok, EVENT_CLOSE_TWO_PK)
    resp.pagePrepared()
  }
}
