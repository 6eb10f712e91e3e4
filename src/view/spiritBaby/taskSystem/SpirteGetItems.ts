import { Brio } from '../../../bridge'
import { closePages, switchPage } from '../../../core'
import { E_UI_TYPE, type IUIPage } from '../../../framework'
import { EVENT_WATCH_UPDATE_LIST } from '../constants'
import { Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { SpirteGetItemsUI } from './layouts/SpirteGetItemsUI'

/** What the child has just won for its pet: use it now, or keep it. */
export class SpirteGetItems extends SpirteGetItemsUI implements IUIPage {
  setPageData(): void {
    this.img_wupin.skin = `spiritBaby/taskSystem/public/image/img_d${Global.saveGetItemId}.png`
    this.btn_use.once('click', this, this.use)
    this.btn_ok.once('click', this, this.keep)
  }

  private use(): void {
    const item = Global.saveGetItemId
    // the seedling's page then asks for the pet anew
    if (item < 4) Global.spriteDto = null
    const scene = item < 4 ? PageConfig.TBONE : item < 13 ? PageConfig.EATMODE : PageConfig.CLEAN
    switchPage(PageConfig.SPIRTEGETITEMS, scene)
    const maps = [PageConfig.DIFFICULT_SELECT, PageConfig.SUDOKU_GAME_SELECT, PageConfig.CALCULATE_GAME_SELECT]
    closePages(...maps, { type: E_UI_TYPE.TIPS })
  }

  private keep(): void {
    Brio.eventBus.event(EVENT_WATCH_UPDATE_LIST)
    Global.IsGetItem = true
    closePages({ type: E_UI_TYPE.TIPS })
  }
}
