/*
 * Checks what `settle` does when the server doesn't simply accept a result: it is refused, it
 * can't be sent at first, or the child gives up sending it. Each test ends a game through `end`
 * with the same outcome. Then either the result page opens, or `backOnMap` finds the game closed
 * and the map told to reload.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { isOpen } from '../../../core'
import { built, serverSays, views } from '../../../core/fixture'
import { comes, opened, pageOf, tapSoon, told } from '../../../core/pageFixture'
import { mantle } from '../../../framework'
import { Resend } from '../../common/Resend'
import { PROTO_SPIRITBABY as P } from '../ConfigNet_SpiritBaby'
import { EVENT_WATCH_UPDATE_LIST } from '../constants'
import { startPet } from '../fixture'
import { Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { settle } from './settle'

const reloaded = vi.fn()

/** A game of this level ends. */
async function end(gameConfigId: number): Promise<void> {
  await mantle.openUI({ ...PageConfig.CALCULATE })
  Global.watch_gameInfo = { gameConfigId } as never
  settle({ score: 60, lives: 2, cross: 3, seconds: 40 })
}

/**
 * The result page must not even have been built, as nothing was saved that it could show.
 */
async function backOnMap(): Promise<void> {
  await comes(() => isOpen(PageConfig.CALCULATE), false)
  expect(reloaded).toHaveBeenCalledOnce()
  expect(built).not.toContain('pk_settle')
}

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  await startPet()
  views.Resend = Resend
  // The mock is shared by all tests, so calls from an earlier one would break the check for
  // exactly one.
  reloaded.mockClear()
  Brio.eventBus.on(EVENT_WATCH_UPDATE_LIST, null, reloaded)
})

test('a refused result shows a message, and the child is back on the map', async () => {
  await end(0)
  await told('没有这个关卡')
  await backOnMap()
})

test('a result that could not be sent is kept until it is', async () => {
  const sent = serverSays({ [P.SAVEGAMEBEHAVIOR]: new Error('offline') })
  await end(101)
  await opened('Resend')
  serverSays({ [P.SAVEGAMEBEHAVIOR]: null })
  // another level, meanwhile
  Global.watch_gameInfo.gameConfigId = 102
  await tapSoon(() => pageOf(Resend).btnSend)
  await opened('pk_settle')
  const result = expect.objectContaining({ gameConfigId: 101, score: 60, bestMark: 2 })
  // Both attempts carry level 101, although the global now says 102: `settle` builds the result
  // once, before the first attempt, and sends that same one again.
  expect(sent.mock.calls).toEqual(Array(2).fill([P.SAVEGAMEBEHAVIOR, result]))
  // The outcome survives the wait as well: its 40 seconds arrive as `times`.
  expect(PageConfig.PK_SETTLE.params).toEqual({ numScore: 60, cross: 3, times: 40 })
})

test('a child who leaves without sending the result is back on the map', async () => {
  serverSays({ [P.SAVEGAMEBEHAVIOR]: new Error('offline') })
  await end(101)
  await tapSoon(() => pageOf(Resend).btnLeave)
  await backOnMap()
})
