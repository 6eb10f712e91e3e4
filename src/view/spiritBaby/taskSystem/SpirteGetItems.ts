import { closePages, switchPage } from '../../../core'
import { E_UI_TYPE, type IUIPage, type ParamRespOpenUI } from '../../../framework'
import { backToMap } from '../arena/backToMap'
import { endGame } from '../arena/endGame'
import { careScene } from '../errand'
import { Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { SpirteGetItemsUI } from './layouts/SpirteGetItemsUI'

/** What the child has just won for its pet: use it now, or keep it. */
export class SpirteGetItems extends SpirteGetItemsUI implements IUIPage {
  setPageData(resp: ParamRespOpenUI): void {
    endGame(resp)
    this.img_wupin.skin = `spiritBaby/taskSystem/public/image/img_d${Global.saveGetItemId}.png`
    this.btn_use.on('click', this, this.use)
    this.btn_ok.once('click', this, this.keep)
  }

  private async use(): Promise<void> {
    const scene = careScene(Global.saveGetItemId)
    // the seedling's page then asks for the pet anew
    if (!scene) Global.spriteDto = null
    if (await switchPage({ type: E_UI_TYPE.LAYER_2 }, scene ?? PageConfig.TBONE)) closePages({ type: E_UI_TYPE.TIPS })
  }

  private keep(): void {
    Global.IsGetItem = true
    backToMap()
  }
}
