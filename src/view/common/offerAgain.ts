import { Button, button, call, connection, ease, fill, type Node, tween } from '../../engine'
import { blueButton, press } from './layouts/look'

const look = button({ label: '再试一次', ...blueButton, centerX: 0, centerY: 0 }, press)

interface Question {
  ask: () => unknown
  owner: object
}

/** Stands where a page lacks something, and asks for all of it again. */
export class Offer extends Button {
  // the second tap of a double tap opens nothing of what comes in its place
  override isPage = true
  missing: Question[] = []

  constructor() {
    super()
    fill(this, look)
    // nothing flashes on a page that is on its way out
    this.alpha = 0
    tween.to<Node>(this, { alpha: 1 }, 200, ease.linear, undefined, 300)
    this.on('click', this, this.retry)
  }

  private retry(): void {
    this.destroy()
    connection.event('back')
    for (const { ask, owner } of this.missing) call(ask, owner, [])
  }
}

/**
 * For what a page can't be used without. As long as there is no answer, a button in the middle of `place` offers to ask
 * again with `ask`, a method of `owner`. Tells whether the answer is missing.
 */
export function offerAgain<Answer>(
  place: Node,
  ask: () => unknown,
  answer?: Answer,
  owner: object = place,
): answer is undefined {
  const isMissing = answer === undefined
  if (place.destroyed) return isMissing
  const offer = place.children.find((child) => child instanceof Offer) ?? (isMissing && place.addChild(new Offer()))
  if (!offer) return false
  offer.missing = offer.missing.filter((it) => it.ask !== ask || it.owner !== owner)
  if (isMissing) offer.missing.push({ ask, owner })
  if (!offer.missing.length) offer.destroy()
  return isMissing
}
