/*
 * Lends cards from a pool named by the type string: `out` takes one, `in` clears it and puts it
 * back. The subclasses only bind a type string to a class, so two factories must not share a
 * string.
 */
import { type Class, pool } from '../../engine'
import type { Card } from './Card'
import { CardCourse } from './CardCourse'
import { CardEmpty } from './CardEmpty'
import { CardThinking } from './CardThinking'

/** What tells the cards of one type apart. */
const idOf = (info?: object) => (info as { uniqueID?: string } | undefined)?.uniqueID

/** Takes cards of one class from the pool, and gives them back. */
export class CCardBaseFactory {
  constructor(
    readonly type: string,
    private readonly cls: Class<Card>,
  ) {}

  out(): Card {
    return pool.take(this.type, this.cls)
  }

  in(card: Card): void {
    card.clearData()
    pool.give(this.type, card)
  }

  getUniqueID(info?: object): string {
    return `${this.type}_${idOf(info)}`
  }

  /**
   * Two records without an id count as the same, since undefined equals undefined.
   */
  isSame(a?: object, b?: object): boolean {
    return idOf(a) === idOf(b)
  }

  /**
   * Reaches only the cards waiting in the pool; one that is still out stays alive.
   */
  destroy(): void {
    for (const card of pool.waiting(this.type) as readonly Card[]) card.destroy()
    pool.clear(this.type)
  }
}

export class CCardThinkingFactory extends CCardBaseFactory {
  constructor() {
    super('card_thinking', CardThinking)
  }
}

export class CCardCourseFactory extends CCardBaseFactory {
  constructor() {
    super('card_course', CardCourse)
  }
}

export class CCardEmptyFactory extends CCardBaseFactory {
  constructor() {
    super('card_empty', CardEmpty)
  }
}
