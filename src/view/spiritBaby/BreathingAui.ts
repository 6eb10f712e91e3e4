import { classes, clock, Script, tween } from '../../engine'

/** The owner swells and shrinks without end. */
export class BreathingAui extends Script {
  /** Milliseconds in which the owner swells, or shrinks. */
  speed = 1000
  range = 1.2
  /** Begins by itself. */
  onPlay = true

  override onEnable(): void {
    if (this.onPlay) this.startPlay()
  }

  override onDisable(): void {
    clock.clearAll(this)
    tween.clear(this.owner)
  }

  startPlay(): void {
    const size = this.owner.scaleX === 1 ? this.range : 1
    tween.to(this.owner, { scaleX: size, scaleY: size }, this.speed, undefined, () => this.startPlay())
  }

  /** Begins anew from the usual size, one frame later. */
  onClickPlay(): void {
    this.stopAui()
    clock.frameOnce(1, this, this.startPlay)
  }

  stopAui(): void {
    tween.clear(this.owner)
    this.owner.scale(1)
  }
}

classes.register('script/BreathingAui', BreathingAui)
