import { Script } from '../engine'
import { playClick } from './clickSound'
import { Swell } from './Swell'

/** The owner swells under the finger, with a click sound. */
export class Quibo_ScaleButton extends Script {
  playSound = true
  private swell!: Swell

  override onEnable(): void {
    const { owner } = this
    this.swell ??= new Swell(owner)
    this.swell.keepSize()
    if (owner.width && owner.height) centre(owner)
    // a picture still on its way has no centre yet
    else owner.once('resize', this, () => centre(owner))
  }

  override onPress(): void {
    if (this.playSound) playClick()
    this.swell.press()
  }

  override onRelease(): void {
    this.swell.release()
  }

  override onLeave(): void {
    this.swell.release()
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
