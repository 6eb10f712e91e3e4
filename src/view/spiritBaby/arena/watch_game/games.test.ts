import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../../bridge'
import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { engine } from '../../../../core/fixture'
import { opened, show, tapSoon } from '../../../../core/pageFixture'
import { type Class, clock, loader, stage } from '../../../../engine'
import { drag, tap, tapAt } from '../../../../engine/display/testing'
import { mantle } from '../../../../framework'
import type { DragObj } from '../../../mini_game/DragObj'
import { EVENT_WATCH_GAME_ANI_COMPLETE } from '../../constants'
import { startPet } from '../../fixture'
import { type GameLevelItem, Global } from '../../Global'
import { PageConfig, type PageKey } from '../../PageConfig'
import { getGameBehavior, getUserEquipment } from '../../requests'
import { game_1 } from './game_1'
import { game_2 } from './game_2'
import { game_3 } from './game_3'
import { game_4 } from './game_4'
import { game_5 } from './game_5'
import { game_6 } from './game_6'
import { game_7 } from './game_7'
import { game_8 } from './game_8'
import { game_9 } from './game_9'
import { game_10 } from './game_10'
import { game_11 } from './game_11'
import { game_12 } from './game_12'
import { game_13 } from './game_13'
import { game_14 } from './game_14'
import { game_15 } from './game_15'
import { game_16 } from './game_16'
import { game_17 } from './game_17'
import { game_18 } from './game_18'
import { game_19 } from './game_19'
import { game_20 } from './game_20'
import type { game_main } from './game_main'

let levels: GameLevelItem[]

beforeEach(async () => {
  await startPet()
  levels = await getGameBehavior({ gameId: 2 })
  Global.saveGetItemId = 7
})

const openGame = (key: PageKey, Game: unknown) =>
  show(Game as Class<game_3>, PageConfig[key], levels[Number(key.slice(5)) - 1])
const frameOf = (game: { _ui: unknown }) => game._ui as game_main

/** None can be had. */
function loseFigures() {
  const load = loader.load.bind(loader)
  return vi
    .spyOn(loader, 'load')
    .mockImplementation(async (path, options) => (path.endsWith('.sk') ? null : load(path, options)) as never)
}

async function answer(game: game_14, right: boolean): Promise<void> {
  const names = game.table.topicDropAnswerName[game.currentLevel - 1]!.split(',')
  for (const name of right ? names : names.slice(0, 1)) tap(game.selectBox.getChildByName(name)!)
  tap(game.btnJudge)
  await clock.advance(1600)
}

test('a won game gives the item that the pet lacks, and opens the settlement', async () => {
  const game = await show(game_14, PageConfig.GAME_14, levels[13])
  const frame = frameOf(game)
  await clock.advance(20_100)
  await answer(game, true)
  expect([frame.currentScore, game.currentLevel]).toEqual([84, 2])
  await answer(game, false)
  await answer(game, true)
  await answer(game, true)
  await opened('pk_settle')
  expect(PageConfig.PK_SETTLE.params).toEqual({ numScore: 284, cross: 3, times: 20 })
  expect(frame.currentLift).toBe(2)
  expect((await getUserEquipment()).find(({ equipmentId }) => equipmentId === 7)?.counts).toBe(3)
})

test('three topics that ran out of time end the game without a prize', async () => {
  const game = await show(game_14, PageConfig.GAME_14, levels[13])
  await clock.advance(180_100)
  expect([frameOf(game).currentLift, game.wrongCount]).toEqual([2, 1])
  await clock.advance(2 * 182_000)
  await opened('pk_settle')
  expect(PageConfig.PK_SETTLE.params).toEqual({ numScore: 0, cross: 0, times: 540 })
})

test('pieces are dragged to their partners, and change places on the way', async () => {
  const game = await show(game_17, PageConfig.GAME_17, levels[16])
  const place = (index: number) => {
    const { x, y } = game.dv.toStage(1392, [593, 846, 1122][index])
    return [x, y] as const
  }
  await drag(place(1), place(2))
  expect((game.dv.BoxDrag.children as DragObj[]).map(({ y }) => y)).toEqual([593, 1122, 846])
  tap(game.btnJudge)
  expect(frameOf(game).currentRightNum).toBe(1)
  await clock.advance(2500)
  expect(game.currentLevel).toBe(2)
})

test.each([
  ['GAME_1', game_1],
  ['GAME_2', game_2],
  ['GAME_3', game_3],
  ['GAME_4', game_4],
  ['GAME_5', game_5],
  ['GAME_6', game_6],
  ['GAME_7', game_7],
  ['GAME_10', game_10],
  ['GAME_11', game_11],
  ['GAME_8', game_8],
  ['GAME_9', game_9],
  ['GAME_12', game_12],
  ['GAME_13', game_13],
  ['GAME_19', game_19],
  ['GAME_16', game_16],
  ['GAME_18', game_18],
] as const)('%s: no answer is a wrong one, and the next topic comes', async (key, Game) => {
  const game = await openGame(key, Game)
  await tapSoon(() => game.btnJudge)
  expect(frameOf(game).currentLift).toBe(2)
  await vi.waitFor(async () => {
    await clock.advance(500)
    expect(game.currentLevel).toBe(2)
  })
  expect(stage.destroyed).toBe(false)
})

test('a game whose later background is late has not begun', async () => {
  const spoken = vi.spyOn(mantle, 'playSound')
  const last = PageConfig.GAME_7!.image!.at(-1)!
  vi.spyOn(engine, 'loadImage').mockImplementation(async (path) => {
    if (path === last) await new Promise<void>((come) => clock.once(5000, null, come))
    return path
  })
  const { countDown } = frameOf(await show(game_7, PageConfig.GAME_7, levels[6]))
  await clock.advance(4000)
  expect([countDown.text, spoken.mock.calls.length]).toEqual(['00:00', 0])
  await clock.advance(4100)
  expect([countDown.text, spoken.mock.calls.length]).toEqual(['00:03', 1])
})

test('three creatures like the one beside them win the topic, which waits for a late file', async () => {
  const load = loader.load.bind(loader)
  vi.spyOn(loader, 'load').mockImplementation(async (path, options) => {
    if (path.endsWith('gk_15.sk')) await new Promise<void>((come) => clock.once(5000, null, come))
    return load(path, options) as never
  })
  const game = await show(game_15, PageConfig.GAME_15, levels[14])
  await clock.advance(4000)
  expect(frameOf(game).countDown.text).toBe('00:00')
  await clock.advance(1500)
  const hitAll = async (wanted: boolean) => {
    await vi.waitFor(async () => {
      await clock.advance(200)
      for (const hole of game.selectBox.children) {
        const creature = hole.getChildByName('box')!.getChildByName('sk') as typeof game.sk
        const up = creature.visible && creature.curAniName === 'idle'
        if (up && (creature.skinName === game.sk.skinName) === wanted) tap(hole)
      }
      expect([game.currentTrueCount, game.currentFalseCount]).toContain(3)
    })
  }
  await vi.waitFor(() => expect(game.sk.getSke()).toBeTruthy())
  await hitAll(true)
  expect(game.sk.skinName).not.toBe('')
  expect([frameOf(game).currentRightNum, game.labCount.text]).toEqual([1, '0'])
  await clock.advance(1600)
  expect([game.currentLevel, game.labCount.text]).toEqual([2, '3'])
})

test.each([
  ['GAME_1', game_1],
  ['GAME_8', game_8],
  ['GAME_9', game_9],
  ['GAME_11', game_11],
  ['GAME_15', game_15],
] as const)('%s cannot be played without its figures, and offers to load them again', async (key, Game) => {
  const lost = loseFigures()
  const { countDown } = frameOf(await openGame(key, Game))
  const begun = vi.fn()
  Brio.eventBus.on(EVENT_WATCH_GAME_ANI_COMPLETE, null, begun)
  for (const still of [true, false]) {
    await clock.advance(1500)
    expect(countDown.text).toBe('00:00')
    if (!still) lost.mockRestore()
    tapAt(stage.width / 2, stage.height / 2)
  }
  await vi.waitFor(async () => {
    await clock.advance(200)
    expect(countDown.text).toBe('00:01')
  })
  expect(begun).toHaveBeenCalledTimes(1)
  Brio.eventBus.off(EVENT_WATCH_GAME_ANI_COMPLETE, null, begun)
})

test.each([
  ['GAME_2', game_2],
  ['GAME_3', game_3],
  ['GAME_4', game_4],
  ['GAME_6', game_6],
  ['GAME_7', game_7],
  ['GAME_10', game_10],
] as const)('%s: where no figure can react, a double tap costs one heart', async (key, Game) => {
  loseFigures()
  const game = await openGame(key, Game)
  await tapSoon(() => game.btnJudge)
  await clock.advance(250)
  expect(() => tap(game.btnJudge)).toThrow('hidden')
  await clock.advance(250)
  expect([frameOf(game).currentLift, game.currentLevel]).toEqual([2, 1])
  await clock.advance(1500)
  expect([frameOf(game).currentLift, game.currentLevel]).toEqual([2, 2])
})

test('a found difference is ringed in both pictures on every topic, and stars tell that all are found', async () => {
  const game = await show(game_19, PageConfig.GAME_19, levels[18])
  const marks = [game.pic1Box, game.pic2Box].map((page) => page.getChildAt<VxSkeleton>(1))
  await vi.waitFor(() => expect(marks.every((mark) => mark.getSke())).toBe(true))
  for (const mark of game.pic1Box.children.slice(1)) tap(mark)
  tap(game.btnJudge)
  expect(marks.map((mark) => mark.getChildAt(0).visible)).toEqual([true, true])
  await clock.advance(1600)
  expect([game.currentLevel, marks[0]!.getChildAt(0).visible]).toEqual([2, false])
  tap(marks[0]!)
  expect(marks.map((mark) => [mark.alpha, mark.getSke()!.visible])).toEqual([
    [1, true],
    [1, true],
  ])
})

test('all pairs linked win the topic; two unlike tiles are let go', async () => {
  const game = await show(game_20, PageConfig.GAME_20, levels[19])
  await clock.advance(100)
  const { pictures } = game
  const other = pictures.findIndex((skin) => skin !== pictures[0])
  tap(game.itemBox.getChildAt(0))
  tap(game.itemBox.getChildAt(other))
  expect(game.lineBox.children).toHaveLength(0)
  for (const skin of new Set(pictures)) {
    tap(game.itemBox.getChildAt(pictures.indexOf(skin)))
    tap(game.itemBox.getChildAt(pictures.lastIndexOf(skin)))
  }
  await vi.waitFor(async () => {
    await clock.advance(500)
    expect(frameOf(game).currentRightNum).toBe(1)
  })
})
