import { Script, tween } from '../engine'
import { playClick } from './clickSound'

/** A press swells the owner and clicks. */
export class Quibo_ScaleButton extends Script {
  playSound = true
  private rest: { scaleX: number; scaleY: number } | null = null
  /** A quick tap is over before the owner has begun to swell. */
  private swollen = false

  override onEnable(): void {
    const { owner } = this
    // a card that comes back from a pool keeps its first resting scale
    this.rest ??= { scaleX: owner.scaleX, scaleY: owner.scaleY }
    if (owner.width && owner.height) centre(owner)
    // a picture still on its way has no centre yet
    else owner.once('resize', this, () => centre(owner))
  }

  override onPress(): void {
    if (this.playSound) playClick()
    if (this.owner.scaleX !== this.rest?.scaleX) return
    this.swollen = true
    this.swell(1.1)
  }

  override onRelease(): void {
    if (this.swollen) this.swell(1)
    this.swollen = false
  }

  override onLeave(): void {
    this.onRelease()
  }

  private swell(by: number): void {
    const { scaleX, scaleY } = this.rest!
    tween.clear(this.owner)
    tween.to(this.owner, { scaleX: scaleX * by, scaleY: scaleY * by }, 20)
  }
}

/** Moves the anchor to the centre, and the place with it, so that nothing moves on the screen. */
function centre(node: Script['owner']): void {
  const { anchorX, anchorY, x, y, width, height } = node
  if (anchorX === 0.5 && anchorY === 0.5) return
  node.anchorX = 0.5
  node.anchorY = 0.5
  node.pos(x + (0.5 - anchorX) * width * node.scaleX, y + (0.5 - anchorY) * height * node.scaleY)
}
