import { endOf } from '../common/lifetime'
import type { Node } from './node'
import type { Touch } from './pointer'

/** A behaviour that a layout attaches to an element. Its properties are set before it is first enabled. */
export class Script {
  owner!: Node
  private on = false

  get destroyed(): boolean {
    return this.owner.destroyed
  }

  onEnable?(): void
  onDisable?(): void
  onDestroy?(): void
  onPress?(touch: Touch): void
  onRelease?(touch: Touch): void
  onLeave?(touch: Touch): void
  onClick?(touch: Touch): void

  /** For the owner alone: it came onto the stage. */
  enable(): void {
    if (this.on) return
    this.on = true
    if (this.onPress) this.owner.on('press', this, this.onPress)
    if (this.onRelease) this.owner.on('release', this, this.onRelease)
    if (this.onLeave) this.owner.on('leave', this, this.onLeave)
    if (this.onClick) this.owner.on('click', this, this.onClick)
    this.onEnable?.()
  }

  disable(): void {
    if (!this.on) return
    this.on = false
    for (const type of ['press', 'release', 'leave', 'click'] as const) this.owner.offAllCaller(this, type)
    this.onDisable?.()
  }

  destroy(): void {
    this.disable()
    this.onDestroy?.()
    endOf(this)
  }
}
