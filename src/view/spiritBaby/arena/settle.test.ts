import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { PAGE_CONFIG } from '../../../core'
import { built, views } from '../../../core/fixture'
import { type Node, stage } from '../../../engine'
import { mantle } from '../../../framework'
import { PROTO_SPIRITBABY as P } from '../ConfigNet_SpiritBaby'
import { EVENT_WATCH_UPDATE_LIST } from '../constants'
import { comes, serverSays, startPet, touch } from '../fixture'
import { Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { pk_resend } from './pk_resend'
import { settle } from './settle'

const reloaded = vi.fn()
const offline = (error = new Error('offline')) => serverSays({ [P.SAVEGAMEBEHAVIOR]: error })
const gateway = (code: number, message: string) => new mantle.CSDKError('', undefined, { code, message })

/** A game of this level ends. */
async function end(gameConfigId: number): Promise<pk_resend> {
  Global.watch_gameInfo = { gameConfigId } as never
  const dialog = new pk_resend()
  dialog.size(stage.width, stage.height)
  views.pk_resend = dialog
  await settle({ score: 60, lives: 2, cross: 3, seconds: 40 })
  stage.addChild(dialog as Node)
  return dialog
}

beforeEach(async () => {
  vi.restoreAllMocks()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  await startPet()
  reloaded.mockClear()
  Brio.eventBus.on(EVENT_WATCH_UPDATE_LIST, null, reloaded)
})

test('a refused result is told, and the child is back on the map', async () => {
  await end(0)
  await comes(() => PAGE_CONFIG.TOAST.params, expect.objectContaining({ content: '没有这个关卡' }))
  expect(reloaded).toHaveBeenCalledOnce()
  expect(built).not.toContain('pk_settle')
})

test.each([
  ['without a connection', new Error('offline')],
  ['to a server that restarts', gateway(503, '[503]:https://server')],
  ['past a proxy', gateway(0, 'Reply is no JSON: https://server')],
])('a result that could not be sent %s is kept until it is', async (_, error) => {
  const failing = offline(error)
  const dialog = await end(101)
  touch(dialog.btnSend)
  await comes(() => failing.mock.calls.length, 2)
  failing.mockRestore()
  const sent = serverSays({ [P.SAVEGAMEBEHAVIOR]: null })
  // another level, meanwhile
  Global.watch_gameInfo.gameConfigId = 102
  touch(dialog.btnSend)
  touch(dialog.btnSend)
  await comes(() => built.includes('pk_settle'), true)
  expect(sent.mock.calls.map(([{ reqData }]) => reqData)).toEqual([
    expect.objectContaining({ gameConfigId: 101, score: 60, bestMark: 2 }),
  ])
  expect(PageConfig.PK_SETTLE.params).toEqual({ numScore: 60, cross: 3, times: 40 })
})

test('whoever goes without it is back on the map', async () => {
  offline()
  const closed = vi.spyOn(mantle, 'closeUI')
  const dialog = await end(101)
  touch(dialog.btnBack)
  expect(reloaded).toHaveBeenCalledOnce()
  expect(closed).toHaveBeenCalledWith({ type: 4 })
})
