/*
 * Brings the guide in after a short delay, lets him speak two lines in turn and leads on to the
 * choice of sex.
 */
import '../../components/VxSkeleton'
import { openPage, PAGE_CONFIG } from '../../core'
import { clock, ease, tween } from '../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import { Register_homeUI } from './layouts/Register_homeUI'

/** The guide walks in and greets the family. */
export class Register_home extends Register_homeUI implements IUIPage {
  setPageData(resp: ParamRespOpenUI): void {
    this._bt_sure.on('click', this, this.onContinue)
    clock.once(600, this, this.personWalk)
    resp.pagePrepared()
  }

  /**
   * Both movements start together and last 500 ms, so box_2 appears and the first speech begins at
   * about the same time.
   */
  personWalk(): void {
    tween.to(this.box_1, { scaleX: 1 }, 500, ease.linear, () => {
      this.box_2.visible = true
    })
    // The guide idles while he moves; talk() takes over once he has arrived.
    this.personEnd()
    tween.to(this.ske_person, { centerX: -432 }, 500, ease.expoInOut, () =>
      this.talk(this.ske_person, 'talk_1', 'talk_2'),
    )
  }

  personEnd(): void {
    this.ske_person.play('idle', true)
  }

  onContinue(): void {
    this.personEnd()
    mantle.stopAllSound()
    openPage(this.here(PAGE_CONFIG.REGISTER_SEX))
  }
}
