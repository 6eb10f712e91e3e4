/*
 * Plays the games through their real pages, with taps and drags on the stage and a clock that the
 * tests move on by hand. Each test opens a page with its level data and then reads the game, the
 * frame above it or the opened settlement. Several replace the loader to make pictures or
 * skeletons late, missing or never ending, and check that a game waits, offers another try or goes
 * on without them.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../../bridge'
import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { engine, loadPictures } from '../../../../core/fixture'
import { comes, opened, show, tapSoon } from '../../../../core/pageFixture'
import { type Class, clock, type Image, loader } from '../../../../engine'
import { drag, draw, finger, middle, tap, tapAt } from '../../../../engine/display/testing'
import { mantle } from '../../../../framework'
import { Offer } from '../../../common/offerAgain'
import { EVENT_WATCH_GAME_ANI_COMPLETE } from '../../constants'
import { startPet } from '../../fixture'
import { type GameLevelItem, Global } from '../../Global'
import { PageConfig, type PageKey } from '../../PageConfig'
import { getGameBehavior, getUserEquipment } from '../../requests'
import type { DragGame } from './DragGame'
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
import { game_14 } from './game_14'
import { game_15 } from './game_15'
import { game_17 } from './game_17'
import { game_19 } from './game_19'
import type { game_main } from './game_main'

let levels: GameLevelItem[]

beforeEach(async () => {
  await startPet()
  levels = await getGameBehavior({ gameId: 2 })
  // The item that a won game is to give; the first test looks for this id among the pet's
  // equipment.
  Global.saveGetItemId = 7
})

/**
 * Pages count from 1 and levels from 0: 'GAME_11' yields 11 and so levels[10].
 */
const openGame = (key: PageKey, Game: unknown) =>
  show(Game as Class<game_3>, PageConfig[key], levels[Number(key.slice(5)) - 1])
const frameOf = (game: { _ui: unknown }) => game._ui as game_main

/** From now on no figure can be loaded. */
function loseFigures() {
  // The real method is bound before the spy takes its place, otherwise the replacement would call
  // itself. The spy is returned so that a test can bring the figures back.
  const load = loader.load.bind(loader)
  return vi
    .spyOn(loader, 'load')
    .mockImplementation(async (path, options) => (path.endsWith('.sk') ? null : load(path, options)) as never)
}

async function answer(game: game_14, right: boolean): Promise<void> {
  // A wrong answer taps only the first of the right names, so it is wrong only on topics that have
  // more than one.
  const names = game.table.topicDropAnswerName[game.currentLevel - 1]!.split(',')
  for (const name of right ? names : names.slice(0, 1)) tap(game.selectBox.getChildByName(name)!)
  tap(game.btnJudge)
  // Leaves time for the reaction to the answer, after which the next topic is in play.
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
  // The score is 84 + 100 + 100: the two later right answers come at once and earn the full 100
  // each. The wrong one adds nothing and costs a heart. Only the first topic ran for whole
  // seconds, so the times add up to 20.
  expect(PageConfig.PK_SETTLE.params).toEqual({ numScore: 284, cross: 3, times: 20 })
  expect(frame.currentLift).toBe(2)
  expect((await getUserEquipment()).find(({ equipmentId }) => equipmentId === 7)?.counts).toBe(1)
})

test('three topics that ran out of time end the game without a prize', async () => {
  const game = await show(game_14, PageConfig.GAME_14, levels[13])
  await clock.advance(180_100)
  expect([frameOf(game).currentLift, game.wrongCount]).toEqual([2, 1])
  // Each further topic needs its 180 seconds and a little more for the change between topics.
  // Three full topics make the 540 seconds expected below.
  await clock.advance(2 * 182_000)
  await opened('pk_settle')
  expect(PageConfig.PK_SETTLE.params).toEqual({ numScore: 0, cross: 0, times: 540 })
})

test('a game begins once all its backgrounds are there', async () => {
  const spoken = vi.spyOn(mantle, 'playSound')
  const last = PageConfig.GAME_7!.image!.at(-1)!
  vi.spyOn(engine, 'loadImage').mockImplementation(async (path) => {
    // The delay runs on the same clock that the test moves, so the last background arrives after 5
    // seconds of game time.
    if (path === last) await new Promise<void>((come) => clock.once(5000, null, come))
    return path
  })
  const { countDown } = frameOf(await show(game_7, PageConfig.GAME_7, levels[6]))
  await clock.advance(4000)
  expect([countDown.text, spoken.mock.calls.length]).toEqual(['00:00', 0])
  // That makes 8.1 seconds in all. Five went by with loading, which leaves three ticks, and the
  // one sound is the question of the first topic.
  await clock.advance(4100)
  expect([countDown.text, spoken.mock.calls.length]).toEqual(['00:03', 1])
})

test('a game waits for a late figure', async () => {
  const load = loader.load.bind(loader)
  vi.spyOn(loader, 'load').mockImplementation(async (path, options) => {
    // Only this one skeleton is late; everything else loads as usual.
    if (path.endsWith('gk_15.sk')) await new Promise<void>((come) => clock.once(5000, null, come))
    return load(path, options) as never
  })
  const game = await show(game_15, PageConfig.GAME_15, levels[14])
  const { countDown } = frameOf(game)
  await clock.advance(4000)
  // Late is not lost: no offer to load again may appear while the figure is still on its way.
  expect([countDown.text, game.children.some((child) => child instanceof Offer)]).toEqual(['00:00', false])
  await comes(() => countDown.text, '00:01')
})

test.each([
  ['GAME_1', game_1],
  ['GAME_8', game_8],
  ['GAME_9', game_9],
  ['GAME_11', game_11],
  ['GAME_15', game_15],
] as const)('%s cannot be played without its figures, and offers to load them again', async (key, Game) => {
  const lost = loseFigures()
  const game = await openGame(key, Game)
  const { countDown } = frameOf(game)
  const begun = vi.fn()
  Brio.eventBus.on(EVENT_WATCH_GAME_ANI_COMPLETE, null, begun)
  const offer = () => game.children.find((child) => child instanceof Offer)!
  // The first tap is made while loading still fails, so a new offer has to come up. Only after the
  // loader is restored does the second tap lead into the game.
  await tapSoon(offer)
  await comes(() => !!offer(), true)
  expect(countDown.text).toBe('00:00')
  lost.mockRestore()
  await tapSoon(offer)
  await comes(() => countDown.text, '00:01')
  // Two failed rounds must not leave extra starts behind, or the frame would be told more than
  // once to begin.
  expect(begun).toHaveBeenCalledTimes(1)
  // The event bus outlives the test, so the listener is taken off by hand.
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
  // Game 10 has no box of topic figures; its single figure stands in `sk`.
  const [figure] = (game.topicAniBox?.children ?? [(game as unknown as game_10).sk]) as [VxSkeleton]
  // The tap has to wait until the figure has given up loading, since that is the case under test.
  await comes(() => figure.givenUp, true)
  tap(game.btnJudge)
  await clock.advance(250)
  // The confirm button disappears with the first tap, so the helper refuses the second one and no
  // further heart can be lost.
  expect(() => tap(game.btnJudge)).toThrow('hidden')
  await clock.advance(250)
  // After half a second the heart is gone but the topic is still the same; the change comes within
  // the two seconds reached below.
  expect([frameOf(game).currentLift, game.currentLevel]).toEqual([2, 1])
  await clock.advance(1500)
  expect([frameOf(game).currentLift, game.currentLevel]).toEqual([2, 2])
})

test.each([
  ['GAME_5', game_5],
  ['GAME_14', game_14],
] as const)('%s: a small confirm button takes taps as far out as the largest', async (key, Game) => {
  const game = await openGame(key, Game)
  const { width, height } = game.btnJudge
  // The point lies 148 to the right of the button's centre and 66 below it, counted in the
  // button's own frame and then carried over to the stage.
  const { x, y } = game.btnJudge.toStage(width / 2 + 148, height / 2 + 66)
  tapAt(x, y)
  // Nothing was chosen, so a tap that reaches the button is a wrong answer and shows as a lost
  // heart.
  expect(frameOf(game).currentLift).toBe(2)
})

test('an answer leads on though the figure that is to react never comes', async () => {
  const load = loader.load.bind(loader)
  vi.spyOn(loader, 'load').mockImplementation((path, options) =>
    path.endsWith('.sk') ? new Promise<never>(() => {}) : load(path, options),
  )
  const game = await show(game_3, PageConfig.GAME_3, levels[2])
  for (const next of [2, 3]) {
    tap(game.btnJudge)
    // Five seconds and a bit are enough for the game to stop waiting. The loop goes round twice to
    // show that the following topic is not stuck either.
    await clock.advance(5100)
    expect([game.currentLevel, game.btnJudge.visible]).toEqual([next, true])
  }
})

test('a found difference is ringed in both pictures on every topic, and stars tell that all are found', async () => {
  const game = await show(game_19, PageConfig.GAME_19, levels[18])
  // Child 1 is the first mark on each page, and the same index stands for the same difference in
  // both pictures.
  const marks = [game.pic1Box, game.pic2Box].map((page) => page.getChildAt<VxSkeleton>(1))
  await comes(() => marks.every((mark) => mark.getSke()), true)
  // The marks are tapped in the first picture alone; child 0 is skipped because the marks begin at
  // 1.
  for (const mark of game.pic1Box.children.slice(1)) tap(mark)
  tap(game.btnJudge)
  expect(marks.map((mark) => mark.getChildAt(0).visible)).toEqual([true, true])
  await clock.advance(1600)
  // What was shown for a complete answer has to be gone on the next topic, before anything is
  // tapped there.
  expect([game.currentLevel, marks[0]!.getChildAt(0).visible]).toEqual([2, false])
  tap(marks[0]!)
  // One tap on the first page must show the mark on the second as well.
  expect(marks.map((mark) => [mark.alpha, mark.getSke()!.visible])).toEqual([
    [1, true],
    [1, true],
  ])
})

test.each([
  ['GAME_11', game_11, 500],
  ['GAME_17', game_17, 1000],
] as const)('%s: right pieces go on to their pictures, wrong ones back', async (key, Game, slideMs) => {
  const game: DragGame = await show<game_11 | game_17>(Game, PageConfig[key]!)
  const { btnJudge, answerBox, table, dv } = game
  const pieces = dv.BoxDrag.children
  const places = dv.BoxDrop.children
  await comes(() => btnJudge!.visible, true)
  // The table lists, for each place in turn, the index of the piece that belongs there.
  const right = table.topicDropAnswerName[0]!.map((piece) => pieces[piece!]!)
  for (const [i, piece] of right.entries()) await drag(middle(piece), middle(places[i]!))
  tap(btnJudge!)
  expect(dv.getAnwser()).toBe(true)
  await clock.advance(slideMs - 50)
  // Checked 50 ms before the slide ends, when each right piece already covers the middle of its
  // picture.
  expect(answerBox!.children.filter((picture, i) => right[i]!.contains(...middle(picture)))).toHaveLength(3)
  await comes(() => game.currentLevel, 2)
  // Piece 0 goes to place 1 and the other places stay empty, which is a wrong answer on the second
  // topic.
  await drag(middle(pieces[0]!), middle(places[1]!))
  tap(btnJudge!)
  // Read with no time in between, so the pieces are put back at once. The start of each piece has
  // the same coordinates as the place with its index.
  expect(pieces.map(({ x, y }) => [x, y])).toEqual(places.map(({ x, y }) => [x, y]))
})

test('a hand shows how to drag until the child touches anything', async () => {
  const { guideFinger, btnJudge } = await show(game_11, PageConfig.GAME_11, levels[10])
  await comes(() => guideFinger.visible, true)
  const { x } = guideFinger
  await clock.advance(1000)
  // The hand moves to the left while it shows the drag, by more than 50 within a second.
  expect(guideFinger.x).toBeLessThan(x - 50)
  tap(btnJudge)
  expect(guideFinger.onStage).toBe(false)
})

test('a hand shows what to tap until the child touches anything', async () => {
  const { guideFinger, btnJudge } = await show(game_3, PageConfig.GAME_3, levels[2])
  // Being visible is not enough: the skeleton has to be loaded too, or its absence after the tap
  // would prove nothing.
  await comes(() => [guideFinger.visible, !!guideFinger.getSke()], [true, true])
  tap(btnJudge)
  expect(!!guideFinger.getSke()).toBe(false)
})

test('a figure that is dragged out of the screen is back in its row', async () => {
  const { topic, drag: dragged, dragImg, drop, answerImg } = await show(game_1, PageConfig.GAME_1, levels[0])
  await comes(() => topic.visible, true)
  const card = topic.getChildAt(2)
  const figure = card.getChildAt<Image>(0)
  // This presses and moves but does not let go, so the figure is still held in the checks that
  // follow.
  await draw(middle(card), [1200, 300])
  expect([dragged.visible, dragImg.skin, dragged.contains(1200, 300)]).toEqual([true, figure.skin, true])
  finger('move', 1300, 300)
  await clock.advance(200)
  // The figure goes back while the finger is still down; the later release must not place it on
  // the board.
  expect(dragged.visible).toBe(false)
  finger('up', 1300, 300)
  expect(answerImg.visible).toBe(false)
  // The same card can be dragged again after the failed try, and this time it reaches the board.
  await drag(middle(card), middle(drop))
  // the row hides the figure that stands on the board
  expect([answerImg.visible, dragged.visible, figure.alpha]).toEqual([true, false, 0])
})

test('fish swim to and fro until they are caught', async () => {
  const { selectBox } = await show(game_9, PageConfig.GAME_9, levels[8])
  const places = () => selectBox.children.map(({ x }) => x)
  // Loading ends at no fixed moment, so this is tried again until all five fish have moved within
  // the same 200 ms.
  await vi.waitFor(async () => {
    const before = places()
    await clock.advance(200)
    expect(places().filter((x, i) => x !== before[i])).toHaveLength(5)
  })
  // the slowest has turned
  await clock.advance(17_000)
  // A crossing lasts at most 16 seconds, so after 17 every fish has started on at least its second
  // one.
  const before = places()
  await clock.advance(200)
  expect(places().filter((x, i) => x !== before[i])).toHaveLength(5)
})

test('of two fish that swim over each other a finger means the fish at its height', async () => {
  const { selectBox } = await show(game_9, PageConfig.GAME_9, levels[8])
  await comes(() => selectBox.mouseEnabled, true)
  const [upper, lower] = selectBox.children.slice(2)
  // Puts the two fish over each other. The clock is not moved from here to the taps, so they
  // cannot swim apart.
  lower!.x = upper!.x
  // The fish are 101 apart in height. A touch 30 below the upper one is 71 from the lower; at 70
  // below, only 31 remain and the lower one is meant.
  for (const [below, name] of [
    [30, upper!.name],
    [70, lower!.name],
  ] as const) {
    const { x, y } = selectBox.toStage(upper!.x, upper!.y + below)
    tapAt(x, y)
    expect(selectBox.getSelIsTrueRetArr()).toContain(name)
  }
})

test('game 7 plays in several places', async () => {
  loadPictures()
  const { bg, btnJudge, _ui } = await show(game_7, PageConfig.GAME_7, levels[6])
  await comes(() => (_ui as game_main).countDown.text, '00:01')
  tap(btnJudge)
  // The first topic is answered wrongly, yet the game moves on to the second, whose background is
  // bj3.
  await comes(
    () => bg.skin,
    PageConfig.GAME_7!.image!.find((path) => path.endsWith('bj3.jpg')),
  )
})
