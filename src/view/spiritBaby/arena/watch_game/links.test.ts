/*
 * Checks where the joining lines start, how long they are and how they turn.
 */
import { expect, test } from 'vitest'
import { stretches } from './links'

test('lines keep clear of the tiles that they join, also around a corner', () => {
  // The tiles are 313 apart; 68 off each end leaves 177, starting at 402 - 68 = 334.
  expect(stretches({ x: 402, y: 84 }, { x: 89, y: 84 })).toEqual([{ x: 334, y: 84, length: 177, rotation: 180 }])
  // Only the tile ends are shortened, so both parts meet at the corner: 454 - 68 = 386 and 313 -
  // 68 = 245.
  expect(stretches({ x: 89, y: 84 }, { x: 402, y: 538 }, { x: 89, y: 538 })).toEqual([
    { x: 89, y: 152, length: 386, rotation: 90 },
    { x: 89, y: 538, length: 245, rotation: 0 },
  ])
})
