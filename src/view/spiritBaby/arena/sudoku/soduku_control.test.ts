/*
 * Plays levels as a child would, with a finger and a clock that is moved on by hand, and checks
 * tiles, backgrounds, lives and what is sent. Most tests open a level through play, which gives
 * all its boards one puzzle. The small helpers ask the page for its board at every call, because a
 * new one takes its place after a verdict; a test that compares boards has to keep the old one
 * first.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { isOpen, openPage, PAGE_CONFIG } from '../../../../core'
import { built, engine, loadPictures, serverSays, views } from '../../../../core/fixture'
import { comes, pageOf, show, tapSoon } from '../../../../core/pageFixture'
import { clock, type Image, loader, stage } from '../../../../engine'
import { drag, middle, tap, tapAt, tapOn } from '../../../../engine/display/testing'
import { AlertView } from '../../../common/AlertView'
import type { DropObj } from '../../../mini_game/DropObj'
import { PROTO_SPIRITBABY as P } from '../../ConfigNet_SpiritBaby'
import { startPet } from '../../fixture'
import type { GameLevelItem } from '../../Global'
import { PageConfig } from '../../PageConfig'
import { CSudoInfo } from './CSudoInfo'
import { art } from './constants'
import { lay, tile } from './fixture'
import { reset_tip } from './reset_tip'
import { sodu_game_close } from './sodu_game_close'
import { soduku_control } from './soduku_control'
import { sudo_feedback_win } from './sudo_feedback_win'

const config = JSON.stringify({ S1: '0', Smax: 100, Smin: 20, Tmax: 180, Tmin: 100 })

/**
 * Shared with the helpers and not reset between tests, so a test has to open its own page before
 * it uses board or cell.
 */
let page: soduku_control

/** Opens a level whose boards all have this puzzle. */
async function play(question: string): Promise<void> {
  // One character a cell, row by row: 023231312 leaves only the first cell empty, and 1 is the
  // digit that fits there.
  const sudoNodeAry = [...question].map((value) => ({ value: Number(value) }))
  // Every call returns the same puzzle, so boards can be told apart by identity only, not by their
  // digits.
  vi.spyOn(CSudoInfo.getInstance(), 'getOldSudoFun').mockReturnValue({ id: '1', type: 1, rank: 1, sudoNodeAry })
  page = await show(soduku_control, PageConfig.SODUKU_CONTROL, {
    gameConfigId: 101,
    gameLevelCode: 'three_1_3',
    config,
  })
  // The helpers need a board, and the page can be open before it has one.
  await comes(() => page.map.children.length, 1)
}

const board = () => page.mAddChildUi!
const cell = (index: number) => board().boxDrop.children[index] as DropObj
const place = (digit: number, index: number) => lay(board(), digit, index)
/**
 * Givens and laid tiles look alike in this string.
 */
const digits = () =>
  board()
    .boxDrop.children.map((it) => Reflect.get(it, 'cusAttribute'))
    .join('')

beforeEach(async () => {
  await startPet()
  Object.assign(views, { AlertView, reset_tip, sodu_game_close, sudo_feedback_win })
  // a button is as large as its picture
  await loader.loadAll(['config_share', 'startimg', '5x5'].map((folder) => `res/atlas/${art}/${folder}.atlas`))
})

test('tiles are placed, exchanged, taken back and cleared', async () => {
  await play('100000000')
  // Kept now, because once this tile is laid, tile() skips it and finds another 2.
  const first = tile(board(), 2)
  await place(2, 1)
  await place(3, 2)
  expect(digits()).toBe('123000000')
  // the next tile waits already
  expect(board().boxDrag.children).toHaveLength(8)
  // The 2 from cell 1 lands on the 3 in cell 2, and the two change places.
  await drag(middle(first), middle(cell(2)))
  expect(digits()).toBe('132000000')
  // an exchanged tile can still be taken back
  tap(board().btnChe)
  // The 3 was the last to come from the waiting tiles, and it leaves from cell 1, where the
  // exchange had put it.
  expect(digits()).toBe('102000000')
  await place(3, 1)
  // Cell 1 holds a 3 by now; the new tile takes its place.
  await place(1, 1)
  expect(digits()).toBe('112000000')
  // givens stay
  await place(3, 0)
  expect(digits()).toBe('112000000')
  tap(board().btnChe)
  // Only the 1 is taken back. The 3 that it had replaced does not return.
  expect(digits()).toBe('102000000')
  tap(board().btnChe)
  expect(digits()).toBe('100000000')
  await place(3, 7)
  await place(3, 8)
  // Let go away from the cells, the tile leaves the board.
  await drag(middle(board().viewDrag.getDragByDrop(cell(8))[0]!), [667, 90])
  expect(digits()).toBe('100000030')
  // a tile that has gone home can't be taken back
  tap(board().btnChe)
  expect(digits()).toBe('100000000')
  await place(3, 8)
  tap(board().btnReset)
  // The button alone clears nothing; the tiles wait for the answer.
  expect(digits()).toBe('100000003')
  await tapSoon(() => pageOf(reset_tip).btnYes)
  expect(digits()).toBe('100000000')
  // Laid tiles stay children of this box, which made eight with two of them on the board. Now only
  // the six waiting ones are left.
  expect(board().boxDrag.children).toHaveLength(6)
})

test('a next board whose pictures cannot be had is offered again', async () => {
  await play('023231312')
  vi.spyOn(console, 'error').mockReturnValue()
  // Fails until it is restored below, so the second try has to fail as well.
  const lost = vi.spyOn(engine, 'loadPlist').mockRejectedValue(new Error('expected here'))
  const first = board()
  await place(1, 0)
  tap(first.btnOver)
  await tapSoon(() => pageOf(AlertView)._bt_left)
  // A second alert shows that the left button did try again.
  await comes(() => built.filter((name) => name === 'AlertView').length, 2)
  expect(board()).toBe(first)
  await tapSoon(() => pageOf(AlertView)._bt_close)
  // Has to come before the tap on the page, which starts the try that succeeds.
  lost.mockRestore()
  await tapSoon(() => page)
  await comes(() => board() !== first && digits(), '023231312')
  // With the new board there, a tap on the page must not ask for another.
  expect(() => tap(page)).toThrow('hears nothing')
})

test('a verdict that cannot be shown holds up nothing, and a child without a next board can leave', async () => {
  await play('023231312')
  vi.spyOn(console, 'error').mockReturnValue()
  // Fails once only, for the verdict; the alert that follows must be able to open.
  vi.spyOn(engine, 'loadPage').mockRejectedValueOnce(new Error('expected here'))
  vi.spyOn(engine, 'loadPlist').mockRejectedValue(new Error('expected here'))
  await place(1, 0)
  tap(board().btnOver)
  await tapSoon(() => pageOf(AlertView)._bt_right)
  await comes(() => isOpen(PageConfig.SODUKU_CONTROL), false)
})

test('the background of a board goes with it, and the last one with the page', async () => {
  loadPictures()
  // Chooses the background: 0 gives the first of the five, 0.99 the last.
  const chance = vi.spyOn(Math, 'random').mockReturnValue(0)
  const kept = () => [1, 2, 3, 4, 5].filter((it) => loader.has(`${art}/main_page/sudu_bg_00${it}.jpg`))
  await play('023231312')
  expect(kept()).toEqual([1])
  chance.mockReturnValue(0.99)
  const first = board()
  await place(1, 0)
  tap(first.btnOver)
  await comes(() => board() !== first && kept(), [5])
  page.destroy()
  expect(kept()).toEqual([])
})

test('a board whose background never comes keeps the last one', async () => {
  loadPictures()
  const chance = vi.spyOn(Math, 'random').mockReturnValue(0)
  await play('023231312')
  const ground = page.getChildByName<Image>('mAddImgBg')!
  chance.mockReturnValue(0.99)
  // Neither resolves nor rejects, so only a time limit can let the game go on.
  vi.spyOn(engine, 'loadImage').mockReturnValue(new Promise(() => {}))
  const first = board()
  await place(1, 0)
  tap(first.btnOver)
  await clock.advance(7000)
  expect([board() === first, ground.skin]).toEqual([false, `${art}/main_page/sudu_bg_001.jpg`])
})

test('a board with its own background waits some seconds for it, and keeps none once the child has left', async () => {
  loadPictures()
  // Taken before the spy is set; otherwise the mock would call itself.
  const { loadImage } = engine
  const grounds: (() => void)[] = []
  vi.spyOn(engine, 'loadImage').mockImplementation(async (path) => {
    if (path.endsWith('.jpg')) await new Promise<void>((come) => grounds.push(come))
    return loadImage.call(engine, path)
  })
  // Lets through all backgrounds asked for so far. The list is emptied, so later ones wait for the
  // next call.
  const come = () => grounds.splice(0).map((it) => it())
  page = await show(soduku_control, PageConfig.SODUKU_CONTROL, { gameLevelCode: 'killer_3_4', config })
  await clock.advance(3000)
  expect(page.mAddChildUi).toBeUndefined()
  come()
  await comes(() => !!page.mAddChildUi, true)
  const first = board()
  await tapSoon(() => first.btnOver)
  await clock.advance(4000)
  // Four seconds after the tap the page still waits for the picture; after seven it has gone on
  // without it.
  expect(board()).toBe(first)
  await clock.advance(3000)
  const second = board()
  expect(second).not.toBe(first)
  await tapSoon(() => second.btnOver)
  await clock.advance(4000)
  page.destroy()
  // The pictures still under way arrive after the page is gone, and none may stay in the loader.
  come()
  await clock.advance(5000)
  await comes(() => loader.paths('image').filter((path) => path.endsWith('.jpg')), [])
})

test('a level is three boards, each judged once', async () => {
  const sent = serverSays({ [P.SAVEGAMEBEHAVIOR]: null })
  await play('023231312')
  const played = new Set<unknown>()
  // With 023231312 the 1 is right and the 3 is wrong, so two of three boards are won.
  for (const digit of [1, 3, 1]) {
    // the verdict lies over the next board for a while
    await comes(() => !played.has(board()) && board().holds(stage.nodeOver(tile(board(), digit))), true)
    played.add(board())
    await place(digit, 0)
    tap(board().btnOver)
    // The first tap makes the button deaf, so a double tap is judged once.
    expect(() => tap(board().btnOver)).toThrow('deaf')
    await clock.advance(1600)
  }
  await comes(
    () => built.filter((name) => /win|settle/.test(name)),
    [...Array(3).fill('sudo_feedback_win'), 'pk_settle'],
  )
  expect(PageConfig.PK_SETTLE.params).toMatchObject({ numScore: 200, cross: 2 })
  expect(page.ImgXinAdd.children.map((heart) => (heart as Image).skin!.includes('light'))).toEqual([true, true, false])
  const result = expect.objectContaining({ gameConfigId: 101, score: 200, bestMark: 2, status: 1 })
  expect(sent).toHaveBeenCalledWith(P.SAVEGAMEBEHAVIOR, result)
})

test('a tap on the upper half of "confirm" judges a full board only, one below it judges any', async () => {
  await play('023231312')
  const first = board()
  // The part counts from the top edge of the button: 0.4 is in its upper half, 1.4 below its lower
  // edge.
  const tapAtHeight = (part: number) => {
    const { btnOver } = board()
    const { x, y } = btnOver.toStage(btnOver.width / 2, btnOver.height * part)
    tapAt(x, y)
  }
  tapAtHeight(0.4)
  // The first cell is still empty, so nothing was judged.
  expect(page.currentTimeArray).toEqual([])
  await place(1, 0)
  tapAtHeight(0.2)
  expect(page.currentRightNum).toBe(1)
  await comes(() => board() !== first && board().holds(stage.nodeOver(board().btnOver)), true)
  tapAtHeight(1.4)
  // This board lacks a digit too, but here the tap counts and costs one of three lives.
  expect(page.currentLift).toBe(2)
})

test('a finger that keeps tapping judges no board that has come since, but after a pause it does', async () => {
  await play('023231312')
  const first = board()
  await place(1, 0)
  const judge = middle(first.btnOver)
  await tapOn(judge, 25)
  // The second board has come and its button lies under the finger, yet no life is lost.
  expect([page.customs, page.currentLift, board() === first]).toEqual([2, 3, false])
  await clock.advance(400)
  tapAt(...judge)
  await comes(() => [page.customs, page.currentLift], [3, 2])
})

test.each([
  ['no board', 'nine_2_9'],
  ['no puzzle', 'three_4_3'],
  ['no known variant', 'chess_1_8'],
])('a level with %s closes and says so', async (_, gameLevelCode) => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // Needed here because openPage is not handed the class, as show is.
  views.soduku_control = soduku_control
  await openPage(PageConfig.SODUKU_CONTROL, { gameLevelCode, config } as GameLevelItem)
  await comes(() => built, ['soduku_control', 'Toast'])
  expect(isOpen(PageConfig.SODUKU_CONTROL)).toBe(false)
  expect(PAGE_CONFIG.TOAST.params).toMatchObject({ content: '题目还没有准备好，请稍后再来哦！' })
})

test('giving up saves nothing', async () => {
  const asked = serverSays()
  await play('023231312')
  tap(page.btnAllBack)
  await tapSoon(() => pageOf(sodu_game_close).btn_ok)
  await comes(() => isOpen(PageConfig.SODUKU_CONTROL), false)
  expect(asked).not.toHaveBeenCalled()
})
