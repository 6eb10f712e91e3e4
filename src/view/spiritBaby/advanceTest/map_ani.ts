/*
 * Keeps a figure in its idle loop and, where isClick is set, answers a tap by playing click once
 * and going back to idle.
 */
import { played } from '../../../components/played'
import type { VxSkeleton } from '../../../components/VxSkeleton'
import { classes, Script } from '../../../engine'
import { mantle } from '../../../framework'

/** A figure beside the path that may answer a tap. */
export class map_ani extends Script {
  declare owner: VxSkeleton
  isClick = false

  override onEnable(): void {
    this.owner.play('idle', true)
  }

  override async onClick(): Promise<void> {
    if (this.isClick) await this.clickHandler()
  }

  private async clickHandler(): Promise<void> {
    const { owner } = this
    mantle.getLogger().debug('触发了脚本点击!!!!')
    mantle.stopAllSound()
    // Until click has played out, further taps are ignored; otherwise each would start it over.
    owner.mouseEnabled = false
    await played(owner, 'click')
    owner.play('idle', true)
    owner.mouseEnabled = true
  }
}

classes.register('view/spiritBaby/advanceTest/map_ani', map_ani)
