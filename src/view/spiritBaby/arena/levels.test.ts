/*
 * Checks the three level maps of the arena against a faked server: how they draw levels, reload
 * them after a game, and lead to a game or back to the arena. The first tests run once for each
 * map. The later ones cover timing: taps during a reload, a restart while a game is still opening,
 * and answers that arrive in the wrong order. The server's answers are set before the tap or event
 * that asks for them, and the clock is moved by hand.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../bridge'
import { isOpen } from '../../../core'
import { built, holdBack, restart, serverSays, views } from '../../../core/fixture'
import { comes, opened, pageOf, show, tapSoon, underCover } from '../../../core/pageFixture'
import { clock } from '../../../engine'
import { tap } from '../../../engine/display/testing'
import { mantle } from '../../../framework'
import { PROTO_SPIRITBABY as P } from '../ConfigNet_SpiritBaby'
import { EVENT_WATCH_UPDATE_LIST } from '../constants'
import { look, startPet } from '../fixture'
import { type GameLevelItem, Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { SpirteGetItems } from '../taskSystem/SpirteGetItems'
import { calculate_game_select } from './calculate/calculate_game_select'
import { new_pkmain } from './new_pkmain'
import { sudoku_game_select } from './sudoku/sudoku_game_select'
import { difficult_select } from './watch_game/difficult_select'

/** Three levels, so many of them open. */
const levels = (open: number) =>
  [1, 2, 3].map((gameConfigId) => ({ gameId: 2, gameConfigId, unlock: gameConfigId <= open }) as GameLevelItem)

/**
 * The played level has a `bestMark` of 2, so two of three hearts are full, and its score 46.67 is
 * shown rounded as 47. The open level was not played and shows 0; the locked one shows no score.
 */
const onWay = ['得分:47♥♥♡', '得分:0♡♡♡', '♡♡♡locked']
const onCards = ['♥♥♡得分:47第一关★', '♡♡♡得分:0', 'locked']

/** Each map with the card that leads there, the game's number, and what a played, an open and a locked level tell. */
const maps = [
  ['SUDOKU_GAME_SELECT', sudoku_game_select, 'btnSodoku', 1, onWay],
  ['DIFFICULT_SELECT', difficult_select, 'btnObserve', 2, onCards],
  ['CALCULATE_GAME_SELECT', calculate_game_select, 'btnCalculate', 3, onWay],
] as const

type LevelPage = InstanceType<(typeof maps)[number][1]>

/**
 * Reads the first three levels of a map as text, so that maps built in different ways can be
 * compared with the same kind of list.
 */
function looks(map: LevelPage): string[] {
  // Each map keeps its level nodes elsewhere: in the cells of a list, or as children of one of two
  // boxes.
  const all =
    'levelList' in map ? map.levelList.cells : 'list_box' in map ? map.list_box.children : map.box_item1.children
  return all.slice(0, 3).map(look)
}

beforeEach(startPet)

test.each(maps)(
  '%s shows what was won, and leads back to the same open card',
  async (key, Made, card, gameId, told) => {
    const { page } = PageConfig[key]
    views[page] = Made
    // The arena opens the card at this index, which is one less than the game's number. With
    // `saveBackBool` false it opens at once, without the drawing animation.
    Object.assign(Global, { saveRamdomIndex: gameId - 1, saveBackBool: false })
    const [played, ...others] = levels(2)
    const won = { ...played, gameLevelName: '第一关', bestMark: 2, score: 46.666666666666664, ifLastPoint: true }
    // The home answer has no `ifAchieveRewards`, so the arena asks for no weekly reward and no
    // reward page gets in the way.
    const asked = serverSays({ [P.GETGAMEBEHAVIOR]: [won, ...others], [P.GAMEHOME]: { totalScore: 0 } })
    tap((await show(new_pkmain, PageConfig.NEW_PKMAIN))[card])
    await opened(page)
    expect(asked).toHaveBeenLastCalledWith(P.GETGAMEBEHAVIOR, { gameId })
    const map = pageOf<LevelPage>(Made)
    // the arena may open again only after a second
    await clock.advance(1000)
    expect(looks(map)).toEqual(told)
    tap(map.btnBreak)
    await comes(() => [built.at(-1), isOpen(PageConfig[key])], ['new_pkmain', false])
    // the card isn't drawn by lot again
    const open = pageOf(new_pkmain)[card]
    // `backToHub` sets `saveBackBool` to false again, after closing the arena had made it true.
    // Without that the card would still be gray here, waiting for the animation to stop.
    expect([open.gray, look(open)]).toEqual([false, ''])
  },
)

test.each(maps)('%s keeps its levels when the new ones can not be had', async (key, Made) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const page = await show<LevelPage>(Made, PageConfig[key], levels(1))
  // Counts the levels that aren't locked: 1 with the old list, 2 once the new one is drawn.
  const opened = () => looks(page).filter((level) => !level.includes('locked')).length
  const failing = serverSays({ [P.GETGAMEBEHAVIOR]: new Error('offline') })
  Brio.eventBus.event(EVENT_WATCH_UPDATE_LIST)
  await clock.advance(100)
  // The failed request was made once, and the map still shows its one open level.
  expect([failing.mock.calls.length, opened()]).toEqual([1, 1])
  serverSays({ [P.GETGAMEBEHAVIOR]: levels(2) })
  Brio.eventBus.event(EVENT_WATCH_UPDATE_LIST)
  await comes(opened, 2)
  // a restart opens the page with them
  expect(PageConfig[key].params).toEqual(levels(2))
})

// With no level marked as the last one, the pet stands at x 152. With the first two both marked,
// it still gets one definite place, at 569.5.
test.each([
  [[], 152],
  [[0, 1], 569.5],
])('on the way of calculation the pet waits where the child has last been (%j)', async (last, x) => {
  const items = levels(3).map((level, i) => ({ ...level, ifLastPoint: last.includes(i) }))
  const { box_jingling: pet } = await show(calculate_game_select, PageConfig.CALCULATE_GAME_SELECT, items)
  expect(pet.x).toBe(x)
})

test('the map takes no taps while its levels are loaded, but a game over the map does', async () => {
  await show(calculate_game_select, PageConfig.CALCULATE_GAME_SELECT, levels(1))
  // Set only after the map is shown, so the requests checked below come from reloads.
  serverSays({ [P.GETGAMEBEHAVIOR]: levels(2) })
  await mantle.openUI({ ...PageConfig.CALCULATE })
  Brio.eventBus.event(EVENT_WATCH_UPDATE_LIST)
  // `reload` asks for a covered load only while no game lies over the map. Here the game is open,
  // so the child can go on tapping.
  expect(underCover()).toEqual([])
  tap((await show(SpirteGetItems, PageConfig.SPIRTEGETITEMS)).btn_ok)
  expect(underCover()).toEqual([P.GETGAMEBEHAVIOR])
})

/**
 * Finds the card only when it is called with a map, because the restart builds a new page and a
 * cell taken earlier would belong to the old one.
 */
const card = (index: number) => (map: difficult_select) => map.levelList.cells[index]!

// The last column tells whether GAME_1 and GAME_2 are open at the end. The late GAME_1 may stay
// only where the child chose it again, as in the second case.
test.each([
  ['the other game', [card(1)], [false, true]],
  ['the other game, and after that the first', [card(1), card(0)], [true, false]],
  ['the way back', [(map: difficult_select) => map.btnBreak], [false, false]],
])('after a restart, while the game that was left is still opening, a child can choose %s', async (_, ways, open) => {
  const { GAME_1, GAME_2 } = PageConfig
  views.difficult_select = difficult_select
  await show(difficult_select, PageConfig.DIFFICULT_SELECT, levels(2))
  await mantle.openUI({ ...GAME_1 })
  // Keeps GAME_1 from opening until `come()` is called. The restart is therefore awaited only
  // after that, and the child's taps fall in between.
  const come = holdBack('game_1')
  const back = restart()
  for (const way of ways) {
    // In the second case GAME_2 lies over the map after the first tap, and must go before the
    // other card can be tapped.
    if (isOpen(GAME_2)) await mantle.closeUI(GAME_2)
    await tapSoon(() => way(pageOf(difficult_select)))
    await clock.advance(1000)
  }
  come()
  await back
  await clock.advance(500)
  expect([GAME_1, GAME_2].map(isOpen)).toEqual(open)
})

test('the levels of a game that was just won are not undone by an older answer', async () => {
  const page = await show(difficult_select, PageConfig.DIFFICULT_SELECT, levels(1))
  // Holds the resolver of each request, so the test decides which one is answered first.
  const answers: ((now: GameLevelItem[]) => void)[] = []
  serverSays({ [P.GETGAMEBEHAVIOR]: () => new Promise((answer) => answers.push(answer)) })
  for (const _ of [1, 2]) Brio.eventBus.event(EVENT_WATCH_UPDATE_LIST)
  // Answers in reverse: first `answers[1]`, the newer request, with three open levels, then
  // `answers[0]`, the older one, with two. The late answer must be dropped, so three stay open.
  for (const [i, open] of [3, 2].entries()) {
    answers[1 - i]!(levels(open))
    await clock.advance(100)
  }
  expect(page.levelList.array).toEqual(levels(3))
})
