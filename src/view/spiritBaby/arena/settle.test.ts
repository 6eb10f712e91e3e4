import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { PAGE_CONFIG } from '../../../core'
import { built, views } from '../../../core/fixture'
import { comes, serverSays } from '../../../core/pageFixture'
import { clock, stage } from '../../../engine'
import { tap } from '../../../engine/display/testing'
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
function end(gameConfigId: number): Resend {
  Global.watch_gameInfo = { gameConfigId } as never
  const dialog = new Resend()
  dialog.size(stage.width, stage.height)
  views.Resend = stage.addChild(dialog)
  settle({ score: 60, lives: 2, cross: 3, seconds: 40 })
  return dialog
}

beforeEach(async () => {
  vi.restoreAllMocks()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  await startPet()
  reloaded.mockClear()
  Brio.eventBus.on(EVENT_WATCH_UPDATE_LIST, null, reloaded)
})

test('a refused result is told, and the child is back on the map', async () => {
  end(0)
  await comes(() => PAGE_CONFIG.TIPS.params, expect.objectContaining({ content: '没有这个关卡' }))
  await comes(() => reloaded.mock.calls.length, 1)
  expect(built).not.toContain('pk_settle')
})

test('a result that could not be sent is kept until it is', async () => {
  const failing = serverSays({ [P.SAVEGAMEBEHAVIOR]: new Error('offline') })
  const dialog = end(101)
  await comes(() => built.includes('Resend'), true)
  failing.mockRestore()
  const sent = serverSays({ [P.SAVEGAMEBEHAVIOR]: null })
  await clock.advance(1000)
  // another level, meanwhile
  Global.watch_gameInfo.gameConfigId = 102
  tap(dialog.btnSend)
  await comes(() => built.includes('pk_settle'), true)
  expect(sent.mock.calls.map(([{ reqData }]) => reqData)).toEqual([
    expect.objectContaining({ gameConfigId: 101, score: 60, bestMark: 2 }),
  ])
  expect(PageConfig.PK_SETTLE.params).toEqual({ numScore: 60, cross: 3, times: 40 })
})

test('whoever goes without it is back on the map', async () => {
  serverSays({ [P.SAVEGAMEBEHAVIOR]: new Error('offline') })
  const closed = vi.spyOn(mantle, 'closeUI')
  const dialog = end(101)
  await comes(() => built.includes('Resend'), true)
  await clock.advance(1000)
  tap(dialog.btnLeave)
  await comes(() => reloaded.mock.calls.length, 1)
  expect(closed).toHaveBeenCalledWith({ type: 4 })
})
