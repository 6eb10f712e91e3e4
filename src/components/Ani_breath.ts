import { clock, Script } from '../engine'

const TICK = 30

/** The owner swells and shrinks for ever, to show that it can be tapped. */
export class Ani_breath extends Script {
  /** Not in milliseconds: the larger, the slower. */
  aniTime = 1500
  scaleMax = 1.2
  private rest = Number.NaN
  private current = 0
  private growing = true

  override onEnable(): void {
    // enabled again after a pool or a list, it goes on with its first resting scale
    if (Number.isNaN(this.rest)) {
      this.rest = this.owner.scaleX
      this.current = this.rest
    }
    clock.loop(TICK, this, this.tick)
  }

  override onDisable(): void {
    clock.clear(this, this.tick)
  }

  private tick(): void {
    const step = (this.scaleMax / this.aniTime) * 15
    const further = this.growing ? this.current < this.scaleMax * this.rest : this.current > this.rest
    // at the turn the scale steps back at once
    this.current += this.growing === further ? step : -step
    if (!further) this.growing = !this.growing
    this.owner.scale(this.current)
  }
}
