import { clock, type Node, tween } from '../../engine'

const SWING = 50
const AWAY = { x: 25, rotation: 10 }

/** A node swings from side to side for a while. A new shake ends the one before. */
export class Shake {
  private vibrateObj?: { view: Node; x: number; y: number; rotation: number }

  /** `done` runs when the node is at rest again, unless the shake is ended before. */
  vibrateScreen(view: Node, time = 5000, done?: () => void): void {
    this.end()
    const { x, y, rotation } = view
    this.vibrateObj = { view, x, y, rotation }
    let [swings, way] = [0, 1]
    clock.loop(SWING, this, () => {
      swings++
      way = -way
      tween.to(view, { x: x + AWAY.x * way, rotation: rotation + AWAY.rotation * way }, 10, undefined, () => {
        if (swings <= time / 100) return
        this.end()
        done?.()
      })
    })
  }

  end(): void {
    clock.clearAll(this)
    if (!this.vibrateObj) return
    const { view, ...rest } = this.vibrateObj
    this.vibrateObj = undefined
    tween.clear(view)
    Object.assign(view, rest)
  }
}
