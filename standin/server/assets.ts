/*
 * Keeps one set of balances for each child, which other modules change in place.
 */
import { answer, perUser } from './answers'

export const assets = perUser(() => ({
  stars: 12,
  golds: 100,
  arenaScore: 0,
  arenaTicket: 3,
  spriteCount: 0,
  spriteSeedCount: 0,
}))

answer('/business/v1/park/assets/getUserAssets', (_, user) => assets(user))
