/*
 * Presents an item won by luck, with a sound and an animation that starts at once. A tap on the
 * backdrop or on the button sends `UPDATEDAOJU` and closes the page.
 */
import { Brio } from '../../../bridge'
import { closePage, type PageParams } from '../../../core'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { UPDATEDAOJU } from '../constants'
import { SpiritLuckyStarUI } from './layouts/SpiritLuckyStarUI'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    SPIRITLUCKYSTAR: { equipmentId?: number }
  }
}

/** Shows the item that the server has given the child. */
export class SpiritLuckyStar extends SpiritLuckyStarUI implements IUIPage {
  setPageData(_resp: ParamRespOpenUI, { equipmentId }: PageParams['SPIRITLUCKYSTAR']): void {
    mantle.stopAllSound()
    mantle.playSound('spiritBaby/tb_sprite/sound/luckystar.mp3', 1)
    this.ske_piao.play('stand', false)
    this._bg.once('click', this, this.take)
    this.btn_ok.once('click', this, this.take)
    // Item 12 shows `img_d12.png`. Without an id the picture set in the layout, `img_d1.png`,
    // stays.
    if (equipmentId) this.img_wupin.skin = `spiritBaby/taskSystem/public/image/img_d${equipmentId}.png`
  }

  private take(): void {
    Brio.eventBus.event(UPDATEDAOJU)
    closePage(this)
  }
}
