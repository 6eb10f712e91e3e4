/*
 * Animates an image in each time it is enabled: from half its size to a slight overshoot, then
 * back to its layout size. Closing swells it briefly, then shrinks and fades it before the
 * callback runs. Both directions scale from one remembered layout size, so repeated openings don't
 * drift.
 */
import { classes, Image, type Node, tween } from '../../engine'
import { mantle } from '../../framework'

declare module '../../engine/display/elements' {
  interface Runtimes {
    win_runTime: win_runTime
  }
}

/** Boards and banners that pop in when they are shown, and out when they are closed. */
export class win_runTime extends Image {
  private rest: { scaleX: number; scaleY: number } | null = null

  constructor() {
    super()
    this.anchorX = 0.5
    this.anchorY = 0.5
  }

  override onEnable(): void {
    this.openSelf()
  }

  openSelf(): void {
    tween.clear(this)
    Object.assign(this, this.times(0.5), { alpha: 1 })
    tween.to(this, this.times(1.1), 100, undefined, () =>
      tween.to(this, this.times(1), 200, undefined, () => mantle.getLogger()?.info('弹窗动效完毕')),
    )
  }

  closeSelf(callback?: () => void): void {
    tween.to(this, this.times(1.1), 100, undefined, () =>
      tween.to<Node>(this, { ...this.times(0.5), alpha: 0 }, 100, undefined, callback),
    )
  }

  closeSelfBind(owner?: unknown, callback?: () => void): void {
    this.closeSelf(() => {
      if (owner) callback?.call(owner)
    })
  }

  /** The scale that the layout gave, times `factor`. */
  private times(factor: number): { scaleX: number; scaleY: number } {
    // Kept from the first call, before openSelf overwrites the scale. Read later, it could be a
    // mid-tween value. A layout scale of 0.8 gives 0.4, then 0.88, then 0.8.
    this.rest ??= { scaleX: this.scaleX, scaleY: this.scaleY }
    return { scaleX: this.rest.scaleX * factor, scaleY: this.rest.scaleY * factor }
  }
}

classes.register('win_runTime', win_runTime)
