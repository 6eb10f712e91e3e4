import { type IUIPage, mantle } from '../../../framework'
import { pk_main_helpUI } from './layouts/pk_main_helpUI'

/** The arena explained on one long picture. */
export class pk_main_help extends pk_main_helpUI implements IUIPage {
  setPageData(): void {
    this.setPanel()
    this.btnBreak.on('click', this, () => mantle.closeSelfUI(this).catch(console.error))
  }

  setPanel(): void {
    this.panel.vScrollBarSkin = ''
    const bar = this.panel.vScrollBar
    bar.elasticDistance = 0
    bar.elasticBackTime = 1
    bar.rollRatio = 0.5
  }
}
