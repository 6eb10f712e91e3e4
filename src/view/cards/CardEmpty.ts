/*
 * Takes up 100 by 100 points with nothing in them and ignores the mouse, while answering the calls
 * of a card without effect.
 */
import { pageLayout, view } from '../../engine'
import type { Card } from './Card'

class CardEmptyUI extends pageLayout('cards.CardEmpty', view({ width: 100, height: 100 })) {}

/** Room at the end of a row. */
export class CardEmpty extends CardEmptyUI implements Card {
  constructor() {
    super()
    this.mouseEnabled = false
  }

  getSprite(): this {
    return this
  }

  async setData(): Promise<this> {
    return this
  }

  clearData(): void {}
  getData(): void {}
}
