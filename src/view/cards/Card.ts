import type { Node } from '../../engine'

/** What every card offers to whoever shows it, in a card container or in the cells of a list. */
export interface Card<Info extends object = object> {
  getSprite(): Node
  /** Settles when the card shows `info`. */
  setData(where: number, info: Info, parentOpenParam?: unknown): Promise<unknown>
  /** The card goes back to the pool. */
  clearData(): void
  destroy(): void
  getData(): unknown
}
