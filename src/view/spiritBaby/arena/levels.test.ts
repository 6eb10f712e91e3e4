import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { serverSays } from '../../../core/fixture'
import { comes, show, underCover } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { tap } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { PROTO_SPIRITBABY as P } from '../ConfigNet_SpiritBaby'
import { EVENT_WATCH_UPDATE_LIST } from '../constants'
import { startPet } from '../fixture'
import type { GameLevelItem } from '../Global'
import { PageConfig } from '../PageConfig'
import { SpirteGetItems } from '../taskSystem/SpirteGetItems'
import { calculate_game_select } from './calculate/calculate_game_select'
import type { LevelMap } from './LevelMap'
import { sudoku_game_select } from './sudoku/sudoku_game_select'
import { difficult_select } from './watch_game/difficult_select'

/** Three levels, so many of them open. */
const levels = (open: number) =>
  [1, 2, 3].map((gameConfigId) => ({ gameId: 2, gameConfigId, unlock: gameConfigId <= open }) as GameLevelItem)

beforeEach(startPet)

test.each([
  [
    'CALCULATE_GAME_SELECT',
    calculate_game_select,
    ({ list_box }: calculate_game_select) => list_box.children.filter(({ gray }) => !gray),
  ],
  [
    'SUDOKU_GAME_SELECT',
    sudoku_game_select,
    ({ box_item1 }: sudoku_game_select) => box_item1.children.filter(({ gray }) => !gray),
  ],
  [
    'DIFFICULT_SELECT',
    difficult_select,
    ({ levelList }: difficult_select) => (levelList.array as GameLevelItem[]).filter(({ unlock }) => unlock),
  ],
] as const)('%s keeps its levels when the new ones can not be had', async (key, Made, openOn) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const page = await show<difficult_select | LevelMap>(Made, PageConfig[key], levels(1))
  const opened = () => openOn(page as never).length
  const failing = serverSays({ [P.GETGAMEBEHAVIOR]: new Error('offline') })
  Brio.eventBus.event(EVENT_WATCH_UPDATE_LIST)
  await clock.advance(100)
  expect([failing.mock.calls.length, opened()]).toEqual([1, 1])
  serverSays({ [P.GETGAMEBEHAVIOR]: levels(2) })
  Brio.eventBus.event(EVENT_WATCH_UPDATE_LIST)
  await comes(opened, 2)
  // a restart opens the page with them
  expect(PageConfig[key].params).toEqual(levels(2))
})

test('the levels keep no tap from a game over the map, but from the map once it has ended', async () => {
  await show(calculate_game_select, PageConfig.CALCULATE_GAME_SELECT, levels(1))
  serverSays({ [P.GETGAMEBEHAVIOR]: levels(2) })
  await mantle.openUI({ ...PageConfig.CALCULATE })
  Brio.eventBus.event(EVENT_WATCH_UPDATE_LIST)
  expect(underCover()).toEqual([])
  tap((await show(SpirteGetItems, PageConfig.SPIRTEGETITEMS)).btn_ok)
  expect(underCover()).toEqual([P.GETGAMEBEHAVIOR])
})
