/*
 * Shows a background picture with a text at the top left that leaves the page. The click is
 * attached in setPageData, so the text does nothing before that call.
 */
import { image, label, pageLayout, view } from '../engine'
import type { IUIPage } from '../framework'
import { leave } from './shared'

const SpiritSystemHomeUI = pageLayout(
  'spiritBaby.taskSystem.SpiritSystemHome',
  view({ isPage: true }, [
    image({ skin: 'spiritBaby/taskSystem/taskSystemHome/image/img_bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ var: '_back', text: '退出', fontSize: 80, left: 30, top: 20, color: '#8a4a24' }),
  ]),
)

export class SpiritSystemHome extends SpiritSystemHomeUI implements IUIPage {
  setPageData(): void {
    this._back.on('click', this, leave, [this])
  }
}
