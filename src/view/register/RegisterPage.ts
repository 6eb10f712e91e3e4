import type { VxSkeleton } from '../../components/VxSkeleton'
import { closePage } from '../../core'
import { type Image, View } from '../../engine'
import { mantle, type ParamReqOpenUI, type ParamRespOpenUI } from '../../framework'

/** A step of the registration. The profile shows the same steps as views, without the guide. */
export class RegisterPage extends View {
  declare readonly _bg: Image
  declare mParamRespOpenUI?: ParamRespOpenUI

  override onPageClose(): void {
    mantle.stopAllSound()
  }

  onBack(): void {
    closePage(this)
  }

  /** The shop's registration lies over the shop: the next step follows there, too. */
  protected here<Page extends ParamReqOpenUI>(next: Page): Page {
    return { ...next, type: this.mParamRespOpenUI!.type }
  }

  /** One speech after the other, then quiet. */
  protected talk(who: VxSkeleton, speech: string, ...next: string[]): void {
    who.play(speech)
    who.addStopEvent(this, () => {
      const [first, ...rest] = next
      if (first) this.talk(who, first, ...rest)
      else who.play('idle', true)
    })
  }
}
