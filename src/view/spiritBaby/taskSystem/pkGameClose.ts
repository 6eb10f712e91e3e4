import { Brio } from '../../../bridge'
import { closePage, closePages, type PageParams } from '../../../core'
import type { IUIPage } from '../../../framework'
import { backToMap } from '../arena/backToMap'
import { EVENT_WATCH_UPDATE_LIST } from '../constants'
import { PageConfig, type PageKey as PetPage } from '../PageConfig'
import { pkGameCloseUI } from './layouts/pkGameCloseUI'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    /** The page of the open question, when a calculation game is given up. */
    PKGAMECLOSE: { className?: PetPage }
  }
}

/** Asks before a game of the arena is given up. */
export class pkGameClose extends pkGameCloseUI implements IUIPage {
  setPageData(_: unknown, { className }: PageParams['PKGAMECLOSE']): void {
    this.btn_canle.once('click', this, () => closePage(this))
    if (className) {
      Brio.eventBus.event(EVENT_WATCH_UPDATE_LIST)
      const pages = [PageConfig.PKGAMECLOSE, PageConfig.CALCULATE, PageConfig[className]]
      this.btn_ok.once('click', this, () => closePages(...pages))
    } else this.btn_ok.once('click', this, () => backToMap())
  }
}
