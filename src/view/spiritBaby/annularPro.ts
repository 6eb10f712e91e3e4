/*
 * Draws a sector of a circle and can move its end angle to a target in steps. initPie shows a
 * value at once; setValue starts a loop that redraws through show until the target is reached or
 * passed, and then sets mDrawEnd.
 */
import { classes, clock, Drawing } from '../../engine'

declare module '../../engine/display/elements' {
  interface Runtimes {
    annularPro: annularPro
  }
}

const STEP_MS = 100
/**
 * Target and steps are both cut off here, just below a full turn, so a target of 360 still ends
 * the loop.
 */
const ALMOST_ROUND = 359.9

/** A pie that opens and closes step by step. Angles are degrees. */
export class annularPro extends Drawing {
  mInitAngle = 0
  mAngle = 270
  mSpeed = 10
  mDrawEnd = true

  initPie(value: number): void {
    this.show(this.mInitAngle + value)
  }

  setValue(value: number, grows: boolean): void {
    this.mDrawEnd = false
    this.drawPie(this.mInitAngle + value, grows)
  }

  drawPie(target: number, grows: boolean): void {
    const end = this.limit(target)
    // Only one loop may run, or two would pull at mAngle.
    clock.clearAll(this)
    clock.loop(STEP_MS, this, () => {
      if (grows ? this.mAngle >= end : this.mAngle <= end) {
        clock.clearAll(this)
        this.mDrawEnd = true
      } else {
        this.show(this.limit(this.mAngle + (grows ? this.mSpeed : -this.mSpeed)))
      }
    })
  }

  /** The angle of a part of the whole. */
  getAngle(part: number): number {
    return part * 360
  }

  private limit(angle: number): number {
    return Math.min(Math.max(angle, this.mInitAngle), this.mInitAngle + ALMOST_ROUND)
  }

  private show(angle: number): void {
    this.mAngle = angle
    const radius = this.width / 2
    this.clear().pie(radius, this.height / 2, radius, this.mInitAngle, angle)
  }
}

classes.register('annularPro', annularPro)
