import type { Node } from '../../engine'

/** What a card container or a list calls on each card that it shows. */
export interface Card<Info extends object = object> {
  getSprite(): Node
  /** Settles when the card shows `info`. */
  setData(where: number, info: Info, parentOpenParam?: unknown): Promise<unknown>
  /** The card goes back to the pool. */
  clearData(): void
  destroy(): void
  getData(): unknown
}
