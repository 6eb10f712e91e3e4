import { type Class, pool } from '../../engine'
import type { Card } from './Card'
import { CardCourse } from './CardCourse'
import { CardEmpty } from './CardEmpty'
import { CardThinking } from './CardThinking'

/** Told apart within a type by `uniqueID`. */
export interface CardInfo {
  uniqueID?: string
}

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

  getUniqueID(info?: CardInfo): string {
    return `${this.type}_${info?.uniqueID}`
  }

  isSame(a?: CardInfo, b?: CardInfo): boolean {
    return a?.uniqueID === b?.uniqueID
  }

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
