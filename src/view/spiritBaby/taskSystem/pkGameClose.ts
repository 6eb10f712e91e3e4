import { Brio } from '../../../bridge'
import { E_UI_TYPE, type IUIPage, mantle, type ParamCloseUI, type ParamRespOpenUI } from '../../../framework'
import { EVENT_WATCH_UPDATE_LIST } from '../constants'
import { PageConfig, type PageKey } from '../PageConfig'
import { pkGameCloseUI } from './layouts/pkGameCloseUI'

/** Asks before a game of the arena is given up. */
export class pkGameClose extends pkGameCloseUI implements IUIPage {
  setPageData(resp: ParamRespOpenUI, { className }: { className?: PageKey }): void {
    // the record goes on to the next opening
    PageConfig.PKGAMECLOSE.params = undefined
    this.btn_canle.once('click', this, () => this.close([resp]))
    if (className) {
      Brio.eventBus.event(EVENT_WATCH_UPDATE_LIST)
      this.btn_ok.once('click', this, () => this.close([resp, PageConfig.CALCULATE, PageConfig[className]]))
      return
    }
    this.btn_ok.once('click', this, () => {
      Brio.eventBus.event(EVENT_WATCH_UPDATE_LIST)
      this.close([{ type: E_UI_TYPE.TIPS }])
    })
  }

  private async close(pages: ParamCloseUI[]): Promise<void> {
    for (const page of pages) await mantle.closeUI(page).catch(console.error)
  }
}
