/*
 * Shows the help picture in a scrolling panel, whose scroll bar is set up before `glideShort`
 * receives it, and closes on a tap.
 */
import { closePage } from '../../../core'
import type { IUIPage } from '../../../framework'
import { glideShort } from './glideShort'
import { pk_main_helpUI } from './layouts/pk_main_helpUI'

/** The arena explained on one long picture. */
export class pk_main_help extends pk_main_helpUI implements IUIPage {
  setPageData(): void {
    this.setPanel()
    this.btnBreak.on('click', this, () => closePage(this))
  }

  setPanel(): void {
    this.panel.vScrollBarSkin = ''
    glideShort(this.panel.vScrollBar)
  }
}
