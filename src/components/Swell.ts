import { type Node, tween } from '../engine'

/** Lets a node swell under the finger. */
export class Swell {
  private rest: { scaleX: number; scaleY: number } | null = null
  /** A flag, since the scale doesn't tell: a quick tap is over before the node has begun to swell. */
  private swollen = false

  constructor(private readonly node: Node) {}

  /** The first size is the one to come back to: a card that returns from a pool may still be larger. */
  keepSize(): void {
    const { scaleX, scaleY } = this.node
    this.rest ??= { scaleX, scaleY }
  }

  press(by = 1.1, ms = 20): void {
    if (this.node.scaleX !== this.rest?.scaleX) return
    this.swollen = true
    this.scaleTo(by, ms)
  }

  release(ms = 20): void {
    if (this.swollen) this.scaleTo(1, ms)
    this.swollen = false
  }

  private scaleTo(by: number, ms: number): void {
    const { scaleX, scaleY } = this.rest!
    tween.to(this.node, { scaleX: scaleX * by, scaleY: scaleY * by }, ms)
  }
}
