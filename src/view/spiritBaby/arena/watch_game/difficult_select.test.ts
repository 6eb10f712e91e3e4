/*
 * Drives the level row with taps and a drag and checks what opens. The tests make level items with
 * just the fields they need, show the page with them, and then compare `built`, the names of the
 * pages opened so far.
 */
import { beforeEach, expect, test } from 'vitest'
import { PAGE_CONFIG } from '../../../../core'
import { built, serverSays } from '../../../../core/fixture'
import { comes, opened, show, underCover } from '../../../../core/pageFixture'
import { drag, tap } from '../../../../engine/display/testing'
import { PROTO_SPIRITBABY } from '../../ConfigNet_SpiritBaby'
import { startPet } from '../../fixture'
import type { GameLevelItem } from '../../Global'
import { PageConfig } from '../../PageConfig'
import { NOT_READY } from '../backToMap'
import { difficult_select } from './difficult_select'

beforeEach(startPet)

test.each([
  ['that is open but not there yet', true, NOT_READY],
  ['that is locked', false, '上一关还没有完成哦！'],
])('a tap on a game %s tells why nothing opens', async (_, unlock, content) => {
  // The mark on index 98 makes the page scroll to its end, so the last cell is card 99. Its key is
  // GAME_99, which has no page.
  const levels = Array.from({ length: 99 }, (_, i) => ({ gameId: 2, unlock, ifLastPoint: i === 98 }) as GameLevelItem)
  const page = await show(difficult_select, PageConfig.DIFFICULT_SELECT, levels)
  tap(page.levelList.cells.at(-1)!)
  await opened('Toast')
  expect([built, PAGE_CONFIG.TOAST.params]).toEqual([['difficult_select', 'Toast'], { content }])
})

test('of two taps the first opens its game, which takes touches from its first second', async () => {
  const sent = serverSays({ [PROTO_SPIRITBABY.SAVEORUPDATELASTPOINT]: null })
  const levels = [1, 2].map((gameConfigId) => ({ gameId: 2, gameConfigId, unlock: true }) as GameLevelItem)
  const page = await show(difficult_select, PageConfig.DIFFICULT_SELECT, levels)
  const [first, second] = page.levelList.cells
  tap(first!)
  // The tap throws because the first one has already made the page deaf to touches.
  expect(() => tap(second!)).toThrow('deaf')
  await comes(() => page.mouseEnabled, true)
  expect([built.slice(-1), sent.mock.calls.length, underCover()]).toEqual([['game_1'], 1, []])
})

test('a finger that drags the row opens no game', async () => {
  // No item is marked as last, so the row starts at index 0 and a higher startIndex can come from
  // the drag alone.
  const levels = Array.from({ length: 20 }, (_, i) => ({ gameId: 2, gameConfigId: i, unlock: true }) as GameLevelItem)
  const { levelList } = await show(difficult_select, PageConfig.DIFFICULT_SELECT, levels)
  await drag([800, 600], [400, 600])
  expect(levelList.startIndex).toBeGreaterThan(0)
  expect(built).toEqual(['difficult_select'])
})
