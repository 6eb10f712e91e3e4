import { beforeEach, expect, test } from 'vitest'
import { show } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { startPet } from '../fixture'
import { PageConfig } from '../PageConfig'
import { pk_settle } from './pk_settle'

beforeEach(startPet)

test.each([
  [0, false, ''],
  [0.4, true, '1分'],
  [20, true, '20分'],
  [45, true, '45分'],
  [46.666666666666664, true, '47分'],
])('a score of %d', async (numScore, won, shown) => {
  const { labFen, imgAgain } = await show(pk_settle, PageConfig.PK_SETTLE, { numScore, cross: 7, times: 100 })
  await clock.advance(500)
  expect([labFen.visible, imgAgain.visible]).toEqual([won, !won])
  if (won) expect(labFen.text).toBe(shown)
})
