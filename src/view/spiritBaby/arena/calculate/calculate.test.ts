import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../../bridge'
import { ViewUtil } from '../../../../core'
import { comes, serverSays, show } from '../../../../core/pageFixture'
import { clock, stage } from '../../../../engine'
import { E_UI_TYPE, mantle } from '../../../../framework'
import { VxKeyboardEvent } from '../../../mini_game/keyboard/VxKeyboardEvent'
import { PROTO_SPIRITBABY as P } from '../../ConfigNet_SpiritBaby'
import { EVENT_CALCULATE_ANSWER, EVENT_RESUME_TIMER } from '../../constants'
import { startPet } from '../../fixture'
import { Global } from '../../Global'
import { PageConfig } from '../../PageConfig'
import { NOT_READY } from '../backToMap'
import { calculate } from './calculate'
import { calculate_feedback_win } from './calculate_feedback_win'
import { gameScore } from './gameScore'

const config = JSON.stringify({
  eval: JSON.stringify(['Smax*N/15', 'Smax*N/30']),
  scope: JSON.stringify(['0-100', '50-1200']),
  Smax: 300,
})

// biome-ignore format: a table
test.each([
  ['the last span that holds the seconds', config, 55, 100],
  ['the first formula for a time of no span', config, 1300, 200],
  ['nothing for a rule that is no JSON', 'Smax', 10, 0],
  ['nothing for a name without a value', JSON.stringify({ eval: '["Time"]', scope: '["0-9"]', Smax: 1 }), 5, 0],
])('the score is %s', (_, rule, seconds, score) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  expect(gameScore(rule, seconds, 10)).toBe(score)
})

const settled = () => (PageConfig.PK_SETTLE.params as { cross?: number } | undefined)?.cross
const opened = () =>
  [mantle.openUI, mantle.openUnguarded].flatMap((open) => vi.mocked(open).mock.calls.map(([{ page }]) => page))

beforeEach(async () => {
  vi.restoreAllMocks()
  await startPet()
  PageConfig.PK_SETTLE.params = undefined
  Global.saveGetItemId = 4
})

const openLevel = async () => {
  const page = await show(calculate, PageConfig.CALCULATE, { gameLevel: 8, gameConfigId: 308, config })
  vi.spyOn(mantle, 'openUI').mockResolvedValue()
  vi.spyOn(mantle, 'openUnguarded').mockResolvedValue()
  vi.spyOn(mantle, 'closeUI').mockResolvedValue({} as never)
  return page
}

test('fifteen answers are counted, scored and saved', async () => {
  const saved = serverSays({ [P.SAVEGAMEBEHAVIOR]: null })
  const page = await openLevel()
  for (let i = 0; i < 15; i++) {
    Brio.eventBus.event(EVENT_CALCULATE_ANSWER, i > 2)
    Brio.eventBus.event(EVENT_RESUME_TIMER, i > 2)
    await clock.advance(20)
  }
  await comes(settled, 12)
  expect([page.schedule.value, page.percents.value]).toEqual(['15/15', '12/15'])
  expect(saved.mock.calls.at(-1)![0].reqData).toEqual({
    gameConfigId: 308,
    score: 240,
    status: 1,
    bestMark: 2,
    equipmentId: 4,
  })
  expect(opened().filter((name) => /^gameMode8_[12]$/.test(name))).toHaveLength(14)
})

test('after twenty minutes the game ends, and a late answer counts no more', async () => {
  serverSays({ [P.SAVEGAMEBEHAVIOR]: null })
  const page = await openLevel()
  const keysAway = vi.fn()
  VxKeyboardEvent.instance.once(VxKeyboardEvent.HIDE_KEYBOARDS, null, keysAway)
  await clock.advance(1_199_000)
  expect([page.minFc.value, page.secFc.value]).toEqual(['19', '59'])
  await clock.advance(1100)
  await comes(settled, 0)
  expect(keysAway).toHaveBeenCalled()
  Brio.eventBus.event(EVENT_CALCULATE_ANSWER, true)
  expect(opened()).not.toContain('calculate_feedback_win')
})

test('a verdict that can not be shown counts all the same', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const page = await openLevel()
  vi.mocked(mantle.openUI).mockRejectedValueOnce(new Error('no memory'))
  Brio.eventBus.event(EVENT_CALCULATE_ANSWER, true)
  await comes(() => page.percents.value, '1/15')
})

test('a verdict is gone before the next question comes', async () => {
  await openLevel()
  const gone = vi.spyOn(mantle, 'closeSelfUI').mockResolvedValue({} as never)
  const verdict = stage.addChild(new calculate_feedback_win())
  verdict.setPageData(undefined, { right: true })
  await comes(() => opened().length, 1)
  expect(gone).toHaveBeenCalledBefore(vi.mocked(mantle.openUnguarded))
})

test('a question that does not open three times ends the game, and the child is back on the map', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const tips = vi.spyOn(ViewUtil, 'tips').mockResolvedValue()
  const toast = vi.spyOn(ViewUtil, 'toast').mockResolvedValue()
  await openLevel()
  vi.mocked(mantle.openUnguarded).mockRejectedValue(new Error('no memory'))
  Brio.eventBus.event(EVENT_RESUME_TIMER, true)
  await comes(() => tips.mock.calls.length, 2)
  expect(toast).not.toHaveBeenCalled()
  await comes(() => toast.mock.calls, [[{ content: NOT_READY }]])
  expect(mantle.closeUI).toHaveBeenCalledWith({ type: E_UI_TYPE.TIPS })
})
