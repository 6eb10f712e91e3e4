/*
 * Plays the calculation game from outside: the tests open the calculate page, answer by event or
 * by taps, move the clock by hand and look at counters, pages and what was saved. openLevel starts
 * level 8 and waits for its first question, after which answer can be sent. Tests that tap inside
 * a question put its class into views first. Pages arrive asynchronously, so comes and opened wait
 * for them before anything is checked.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../../bridge'
import { closePage, PAGE_CONFIG } from '../../../../core'
import { built, engine, serverSays, views } from '../../../../core/fixture'
import { comes, opened, pageOf, show, tapSoon, tips } from '../../../../core/pageFixture'
import { type Class, clock, stage } from '../../../../engine'
import { middle, tap, tapOn } from '../../../../engine/display/testing'
import { mantle } from '../../../../framework'
import { VxKeyboardEvent } from '../../../mini_game/keyboard/VxKeyboardEvent'
import { PROTO_SPIRITBABY as P } from '../../ConfigNet_SpiritBaby'
import { EVENT_CALCULATE_ANSWER } from '../../constants'
import { startPet } from '../../fixture'
import { Global } from '../../Global'
import { PageConfig } from '../../PageConfig'
import { pkGameClose } from '../../taskSystem/pkGameClose'
import { NOT_READY } from '../backToMap'
import { LOSE_SOUND, WIN_SOUND } from '../verdictSounds'
import { calculate } from './calculate'
import { calculate_feedback_win } from './calculate_feedback_win'
import type { JudgingMode } from './choosing'
import { gameScore } from './gameScore'
import { modes } from './modes'

/**
 * N is the count of right answers. With 10 of them the first formula gives 300 * 10 / 15 = 200 and
 * the second 300 * 10 / 30 = 100. The spans overlap from 50 to 100, which lets the table show that
 * the last match wins.
 */
const config = JSON.stringify({
  eval: JSON.stringify(['Smax*N/15', 'Smax*N/30']),
  scope: JSON.stringify(['0-100', '50-1200']),
  Smax: 300,
})

// biome-ignore format: a table
test.each([
  ['the last span that holds the seconds', config, 50, 100],
  ['the last span at its end', config, 1200, 100],
  ['the first formula for a time of no span', config, 1300, 200],
  ['nothing for a rule that is no JSON', 'Smax', 10, 0],
  ['nothing for a name without a value', JSON.stringify({ eval: '["Time"]', scope: '["0-9"]', Smax: 1 }), 5, 0],
])('the score is %s', (_, rule, seconds, score) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  expect(gameScore(rule, seconds, 10)).toBe(score)
})

beforeEach(async () => {
  await startPet()
  // Turns up as equipmentId in the saved result.
  Global.saveGetItemId = 4
  views.calculate_feedback_win = calculate_feedback_win
})

/**
 * Counts the questions built so far, of either kind that level 8 has.
 */
const questions = () => built.filter((name) => /^gameMode8_[12]$/.test(name)).length
const openLevel = async () => {
  const page = await show(calculate, PageConfig.CALCULATE, { gameLevel: 8, gameConfigId: 308, config })
  await comes(questions, 1)
  return page
}
/** Sends what the open question sends when the child has answered it. */
const answer = (right: boolean) => Brio.eventBus.event(EVENT_CALCULATE_ANSWER, right)

test('fifteen answers are counted, scored and saved', async () => {
  const asked = serverSays({ [P.SAVEGAMEBEHAVIOR]: null })
  const page = await openLevel()
  expect(middle(page.bg)).toEqual([stage.width / 2, stage.height / 2])
  for (let i = 1; i <= 15; i++) {
    await comes(questions, i)
    // The first three are wrong, which leaves 12 right.
    answer(i > 3)
    // Long enough for the verdict to go, so the next question can come.
    await clock.advance(1600)
  }
  await opened('pk_settle')
  expect([page.schedule.value, page.percents.value, questions()]).toEqual(['15/15', '12/15', 15])
  // The 15 rounds take about 24 seconds, which fits only the span 0-100: 300 * 12 / 15 = 240.
  const result = { gameConfigId: 308, score: 240, status: 1, bestMark: 2, equipmentId: 4 }
  expect(asked).toHaveBeenCalledWith(P.SAVEGAMEBEHAVIOR, result)
  expect(PageConfig.PK_SETTLE.params).toMatchObject({ cross: 12 })
})

test('a verdict of a question is shown, heard and counted as it is, and takes no time', async () => {
  // the last kind of question: is 99 = 99?
  vi.spyOn(Math, 'random').mockReturnValue(0.99)
  const Question = modes.gameMode6_3 as Class<JudgingMode>
  views.gameMode6_3 = Question
  const heard = vi.spyOn(mantle, 'playSound')
  const page = await show(calculate, PageConfig.CALCULATE, { gameLevel: 6, gameConfigId: 306, config })
  // 99 = 99 is true, so btnWorng is the wrong answer and the count of right ones stays at 1.
  for (const [said, right, picture, sound] of [
    ['btnTrue', 1, 'win', WIN_SOUND],
    ['btnWorng', 1, 'lose', LOSE_SOUND],
    ['btnTrue', 2, 'win', WIN_SOUND],
  ] as const) {
    // the question before can't be answered again
    await comes(() => pageOf(Question).nextLeveBtn.mouseEnabled, true)
    await tapSoon(() => pageOf(Question)[said].parent!)
    tap(pageOf(Question).nextLeveBtn)
    await opened('calculate_feedback_win')
    expect(pageOf(calculate_feedback_win).pic.skin).toContain(`/${picture}.png`)
    expect(heard).toHaveBeenLastCalledWith(sound, 1)
    // The seconds must stand still while the verdict is shown.
    const time = page.secFc.value
    await clock.advance(1100)
    expect(page.secFc.value).toBe(time)
    await comes(() => page.percents.value, `${right}/15`)
  }
  expect(page.schedule.value).toBe('3/15')
})

test('a finger that keeps tapping answers no question that has come since; a quick child answers them all', async () => {
  // the last kind of question: is 99 = 99?
  vi.spyOn(Math, 'random').mockReturnValue(0.99)
  const Question = modes.gameMode6_3 as Class<JudgingMode>
  views.gameMode6_3 = Question
  const page = await show(calculate, PageConfig.CALCULATE, { gameLevel: 6, gameConfigId: 306, config })
  await tapSoon(() => pageOf(Question).btnTrue.parent!)
  // The spot is worked out once, so the taps keep landing there whatever page has come since. Only
  // the first answer may count.
  await tapOn(middle(pageOf(Question).nextLeveBtn), 25)
  expect([page.schedule.value, page.percents.value]).toEqual(['1/15', '1/15'])
  for (let right = 2; right < 5; right++) {
    // Waits until nothing lies over the button, as a tap would otherwise hit the page above.
    await comes(() => stage.nodeOver(pageOf(Question).btnTrue.parent!), pageOf(Question).btnTrue.parent)
    tap(pageOf(Question).btnTrue.parent!)
    await clock.advance(300)
    tap(pageOf(Question).nextLeveBtn)
    await comes(() => page.percents.value, `${right}/15`)
  }
})

test.each([
  [1, 3, 'bg_heiban'],
  [2, 4, 'db_bg'],
  [3, 3, 'kz_bg'],
  [4, 3, 'cz_bg'],
  [5, 3, 'bg_heiban'],
  [6, 3, 'db_bg'],
  [7, 3, 'kz_bg'],
  [8, 2, 'cz_bg'],
  [9, 2, 'bg_heiban'],
])('level %i has %i kinds of question, over %s', async (gameLevel, kinds, ground) => {
  const [random, pictures] = [vi.spyOn(Math, 'random'), vi.spyOn(mantle, 'loadImage')]
  // The lowest and highest chance must give the first and the last kind, which pins the number of
  // kinds.
  for (const [chance, kind] of [
    [0, 1],
    [0.999, kinds],
  ] as const) {
    random.mockReturnValue(chance)
    const page = await show(calculate, PageConfig.CALCULATE, { gameLevel, config })
    await opened(`gameMode${gameLevel}_${kind}`)
    expect(pictures).toHaveBeenCalledWith(expect.stringContaining(`/jsdr_${ground}.jpg`))
    await closePage(page)
  }
})

/**
 * The children of the stage are levels, and the pages lie in them.
 */
const pagesOpen = () => stage.children.flatMap((level) => level.children).length

test('giving up closes the question that is open by then', async () => {
  Object.assign(views, modes, { pkGameClose })
  const page = await openLevel()
  await tapSoon(() => page.closeBtn)
  await opened('pkGameClose')
  // the verdict was on its way
  answer(true)
  // Now a second question is open, and it is this one that must close, not the one that was there
  // when the dialog came.
  await comes(questions, 2)
  await tapSoon(() => page.closeBtn)
  await tapSoon(() => pageOf(pkGameClose).btn_ok)
  await comes(pagesOpen, 0)
})

test('a question that comes after the game was left closes at once', async () => {
  // Replaced when a question starts to load; calling it then lets the loading go on.
  let come = () => {}
  const { loadPage } = engine
  vi.spyOn(engine, 'loadPage').mockImplementation(async (request, above) => {
    if (request.page.startsWith('gameMode'))
      await new Promise<void>((resolve) => {
        come = resolve
      })
    return loadPage.call(engine, request, above)
  })
  const page = await show(calculate, PageConfig.CALCULATE, { gameLevel: 8, config })
  // The game page and its first question: the second call is now held back.
  await comes(() => vi.mocked(engine.loadPage).mock.calls.length, 2)
  await closePage(page)
  come()
  await comes(questions, 1)
  // The question was built after all, but must not stay.
  await comes(pagesOpen, 0)
})

test('after twenty minutes the game ends once, and a late answer counts no more', async () => {
  const asked = serverSays({ [P.SAVEGAMEBEHAVIOR]: null })
  const page = await openLevel()
  const keysAway = vi.fn()
  // The keyboards must be told to go when the time is up.
  VxKeyboardEvent.instance.once(VxKeyboardEvent.HIDE_KEYBOARDS, null, keysAway)
  // 1,199 seconds are 19:59, and the next 1,100 ms pass the limit of 1,200 seconds.
  await clock.advance(1_199_000)
  expect([page.minFc.value, page.secFc.value]).toEqual(['19', '59'])
  await clock.advance(1100)
  await opened('pk_settle')
  expect(PageConfig.PK_SETTLE.params).toMatchObject({ cross: 0 })
  expect(keysAway).toHaveBeenCalled()
  // With the game over this may bring neither a verdict nor a second save.
  answer(true)
  await clock.advance(2100)
  expect(built).not.toContain('calculate_feedback_win')
  expect(asked.mock.calls.filter(([path]) => path === P.SAVEGAMEBEHAVIOR)).toHaveLength(1)
})

test('a verdict that can not be shown counts all the same', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const page = await openLevel()
  // Set after the game has opened, so that the one failure hits the verdict.
  vi.spyOn(mantle, 'openUI').mockRejectedValueOnce(new Error('no memory'))
  answer(true)
  await comes(() => page.percents.value, '1/15')
})

test('a verdict is gone before the next question comes', async () => {
  await openLevel()
  // Watched only from here, so the opening of the first question doesn't count as next.
  const [gone, next] = [vi.spyOn(mantle, 'closeSelfUI'), vi.spyOn(mantle, 'openUnguarded')]
  answer(true)
  await opened('calculate_feedback_win')
  await clock.advance(1500)
  await comes(questions, 2)
  expect(gone).toHaveBeenCalledBefore(next)
})

test('a question that does not open three times ends the game, and the child is back on the map', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  await openLevel()
  // Taken before the spy is set, so other pages still load through it.
  const { loadPage } = engine
  vi.spyOn(engine, 'loadPage').mockImplementation(async (request, above) => {
    if (request.page.startsWith('gameMode')) throw new Error('no memory')
    return loadPage.call(engine, request, above)
  })
  answer(true)
  await clock.advance(1600)
  // After two tips the game still goes on; the Toast comes with the third failure, and then the
  // game page is gone.
  await comes(() => tips.mock.calls.length, 2)
  expect(built).not.toContain('Toast')
  await opened('Toast')
  expect(PAGE_CONFIG.TOAST.params).toEqual({ content: NOT_READY })
  expect(mantle.getPage(PageConfig.CALCULATE)).toBeUndefined()
})
