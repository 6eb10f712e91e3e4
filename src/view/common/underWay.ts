import { ViewUtil } from '../../core'
import { clock, Drawing, drawing, ease, fill, image, type Node, tween } from '../../engine'
import { wheel } from './layouts/LoadingUI'
import { Offer } from './offerAgain'

const SIZE = 168

const look = drawing(
  { width: SIZE, height: SIZE, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0, alpha: 0, mouseEnabled: false },
  [image(wheel)],
)

/** Turns until nothing is awaited any more. */
class Wheel extends Drawing {
  /** Only the newest answer: the child has gone on from what was asked for before. */
  awaited?: Promise<unknown>

  constructor() {
    super()
    fill(this, look)
    // a plate like the cards', so that it stands out from them, too
    const middle = SIZE / 2
    this.circle(middle, middle, middle, '#ffffff').circle(middle, middle, middle - 6, '#fff5e0')
    // nothing flashes for answers that are there at once
    tween.to<Node>(this, { alpha: 1 }, 200, ease.linear, undefined, 200)
    clock.frameLoop(1, this, this.turn)
  }

  /** Runs with each frame, so that the wheel turns on when an answer leads to the next question. */
  turn(): void {
    // one sign at a time: neither the cover's wheel nor the button that offers to ask again lies on this one
    this.visible = !ViewUtil.isLoading
    const offer = this.parent?.children.find((child) => child instanceof Offer)
    if (offer) offer.visible = !this.awaited
    if (this.awaited) this.rotation += 10
    else this.destroy()
  }
}

/**
 * For what a page will show, asked for with `loading: false`. Until the answer is there, or has failed, a wheel turns in
 * the middle of `place`, and all else can be tapped. Gives the answer.
 */
export function underWay<Answer>(place: Node, answer: Promise<Answer>): Promise<Answer> {
  if (place.destroyed) return answer
  const turning = place.children.find((child) => child instanceof Wheel) ?? place.addChild(new Wheel())
  turning.awaited = answer
  turning.turn()
  const over = () => {
    if (turning.awaited === answer) turning.awaited = undefined
  }
  answer.then(over, over)
  return answer
}
