import { beforeEach, expect, test, vi } from 'vitest'
import { ViewUtil } from '../../../../core'
import { built } from '../../../../core/fixture'
import { underCover } from '../../../../core/pageFixture'
import { PROTO_SPIRITBABY } from '../../ConfigNet_SpiritBaby'
import { comes, open, serverSays, startPet, touch } from '../../fixture'
import type { GameLevelItem } from '../../Global'
import { NOT_READY } from '../backToMap'
import { difficult_select } from './difficult_select'

beforeEach(async () => {
  vi.restoreAllMocks()
  await startPet()
})

test.each([
  ['that is open but not there yet', true, NOT_READY],
  ['that is locked', false, '上一关还没有完成哦！'],
])('a tap on a game %s tells why nothing opens', async (_, unlock, content) => {
  const toast = vi.spyOn(ViewUtil, 'toast')
  const levels = Array.from({ length: 99 }, (_, i) => ({ gameId: 2, unlock, ifLastPoint: i === 98 }) as GameLevelItem)
  const page = await open('DIFFICULT_SELECT', difficult_select, levels)
  touch(page.levelList.cells.at(-1)!)
  expect(toast.mock.calls).toEqual([[{ content }]])
})

test('a game takes touches from its first second', async () => {
  const sent = serverSays({ [PROTO_SPIRITBABY.SAVEORUPDATELASTPOINT]: null })
  const level = { gameId: 2, gameConfigId: 9, unlock: true } as GameLevelItem
  const page = await open('DIFFICULT_SELECT', difficult_select, [level])
  touch(page.levelList.cells[0]!)
  await comes(() => built.at(-1), 'game_1')
  expect([sent.mock.calls.length, underCover()]).toEqual([1, []])
})
