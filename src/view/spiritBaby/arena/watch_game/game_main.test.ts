/*
 * Tests the frame around the games by itself, with no game below it. The helper `topic` plays the
 * part of the game: it sends the start event, lets the clock run and sends the verdict. The tests
 * then read the score, the requests to the server, the sounds and the opened pages.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../../bridge'
import { built, serverSays } from '../../../../core/fixture'
import { opened, told } from '../../../../core/pageFixture'
import { clock, loader, stage } from '../../../../engine'
import { tap } from '../../../../engine/display/testing'
import { mantle } from '../../../../framework'
import { PROTO_SPIRITBABY } from '../../ConfigNet_SpiritBaby'
import { EVENT_WATCH_GAME_ANI_COMPLETE, EVENT_WATCH_GAME_JUDGE } from '../../constants'
import { startPet } from '../../fixture'
import { Global } from '../../Global'
import { PageConfig } from '../../PageConfig'
import { game_main } from './game_main'

/**
 * Strings and numbers are mixed on purpose of the cases below, which expect both to be read as
 * numbers. For 36 seconds the rule gives 100 - 60 * 26 / 50 = 68.8.
 */
const rule = { S1: 'Smax-(Smax-Smin)*(Time-Tmin)/(Tmax-Tmin)', Smax: '100', Smin: 40, Tmax: 60, Tmin: 10 }
let frame: game_main

beforeEach(async () => {
  await startPet()
  // the frame's pictures are loaded by the page below, with the row of games
  await loader.loadAll(PageConfig.DIFFICULT_SELECT.atlas!)
  // The frame reads the rule only when a topic is judged, so a test can still replace it after
  // this point.
  Global.watch_gameInfo = { gameLevel: 3, gameConfigId: 203, config: JSON.stringify(rule) } as never
  frame = stage.addChild(new game_main())
})

/** A topic of so many seconds. */
async function topic(seconds: number, right: boolean): Promise<void> {
  Brio.eventBus.event(EVENT_WATCH_GAME_ANI_COMPLETE)
  // The extra 100 ms make sure that the tick of the last second has been counted.
  await clock.advance(seconds * 1000 + 100)
  Brio.eventBus.event(EVENT_WATCH_GAME_JUDGE, right)
}

test.each([
  ['faster than the rule asks', 9, rule, 100],
  ['at its first second', 10, rule, 100],
  ['between', 36, rule, 68],
  ['slower', 61, rule, 40],
  ['below zero', 30, { ...rule, S1: '0-2.5' }, -3],
  ['a rule that is no arithmetic', 30, { ...rule, S1: 'alert(1)' }, 0],
  ['a value that is no number', 30, { ...rule, Tmin: 'x' }, 0],
])('%s', async (_, seconds, config, score) => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  Global.watch_gameInfo.config = JSON.stringify(config)
  await topic(seconds, true)
  expect(frame.score.text).toBe(`${score}`)
})

test('a refused result shows a message, and is sent only once', async () => {
  Global.watch_gameInfo.gameConfigId = 0
  const asked = serverSays()
  // Four right topics end the game and send the result. The fifth, after the refusal, must not
  // send it again.
  for (let i = 0; i < 4; i++) await topic(1, true)
  await told('没有这个关卡')
  await topic(1, true)
  expect(asked.mock.calls.map(([path]) => path)).toEqual([PROTO_SPIRITBABY.SAVEGAMEBEHAVIOR])
  expect(built).not.toContain('pk_settle')
})

test.each([
  [3, ['gc3', 'gc3', 'gc3', 'gc3']],
  [10, ['gc10', 'gc10', 'gc10_1', 'gc10_1']],
])('game %d: a button asks the question of each topic again', async (gameLevel, questions) => {
  Global.watch_gameInfo.gameLevel = gameLevel
  const said = vi.spyOn(mantle, 'playSound')
  for (const question of questions) {
    tap(frame.btnSound)
    // Read straight after the tap, because the verdict in `topic` plays a sound of its own and
    // would become the last call.
    expect(said.mock.lastCall![0]).toBe(`spiritBaby/arena/watch_game/music/${question}.mp3`)
    await topic(1, true)
  }
})

test('a child who wants to leave is asked first', async () => {
  tap(frame.btnBack)
  await opened('pkGameClose')
})
