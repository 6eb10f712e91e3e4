import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../../bridge'
import { type AlertParam, PAGE_CONFIG } from '../../../../core'
import { built, loadPictures, views } from '../../../../core/fixture'
import { comes, serverSays, show } from '../../../../core/pageFixture'
import { clock, type Image, loader, type Node } from '../../../../engine'
import { drag, tap } from '../../../../engine/display/testing'
import { mantle } from '../../../../framework'
import type { DropObj } from '../../../mini_game/DropObj'
import { startPet } from '../../fixture'
import { PageConfig } from '../../PageConfig'
import { CSudoInfo } from './CSudoInfo'
import { art, EVENT_CLOSE_TWO_PK, EVENT_RESET_TIPE_YES_SUDOKU } from './constants'
import { soduku_control } from './soduku_control'
import { sudo_feedback_win } from './sudo_feedback_win'

const config = JSON.stringify({ S1: '0', Smax: 100, Smin: 20, Tmax: 180, Tmin: 100 })
const SAVE = '/business/v1/park/gameUser/saveGameBehavior'

let page: soduku_control

/** Opens a level whose boards all have this puzzle. */
async function play(question: string): Promise<void> {
  const sudoNodeAry = [...question].map((value) => ({ value: Number(value) }))
  vi.spyOn(CSudoInfo.getInstance(), 'getOldSudoFun').mockReturnValue({ id: '1', type: 1, rank: 1, sudoNodeAry })
  page = await show(soduku_control, PageConfig.SODUKU_CONTROL, {
    gameConfigId: 101,
    gameLevelCode: 'three_1_3',
    config,
  })
  await comes(() => page.map.children.length, 1)
}

const board = () => page.mAddChildUi!
const middle = (node: Node) => {
  const { x, y } = node.parent!.toStage(node.x, node.y)
  return [x, y] as const
}
const cell = (index: number) => board().boxDrop.children[index] as DropObj
/** The uppermost waiting tile of a digit. */
const tile = (digit: number) => {
  const waiting = board().boxDrag.children.filter(
    (it) => Number(Reflect.get(it, 'cusAttribute')) === digit && !board().viewDrag.getDragOnDropObj(it as never),
  )
  return waiting.at(-1)!
}
const place = (digit: number, index: number) => drag(middle(tile(digit)), middle(cell(index)))
const digits = () =>
  board()
    .boxDrop.children.map((it) => Reflect.get(it, 'cusAttribute'))
    .join('')

beforeEach(async () => {
  vi.restoreAllMocks()
  await startPet()
  // a button is as large as its picture
  await loader.loadAll(['config_share', 'startimg', '5x5'].map((folder) => `res/atlas/${art}/${folder}.atlas`))
})

test('tiles are placed, exchanged, taken back and cleared', async () => {
  await play('100000000')
  const first = tile(2)
  await place(2, 1)
  await place(3, 2)
  expect(digits()).toBe('123000000')
  // the next one waits already
  expect(board().boxDrag.children).toHaveLength(8)
  await drag(middle(first), middle(cell(2)))
  expect(digits()).toBe('132000000')
  await place(1, 1)
  expect(digits()).toBe('112000000')
  // givens stay
  await place(3, 0)
  expect(digits()).toBe('112000000')
  tap(board().btnChe)
  expect(digits()).toBe('102000000')
  tap(board().btnChe)
  expect(digits()).toBe('100000000')
  await place(3, 7)
  await place(3, 8)
  await drag(middle(board().viewDrag.getDragByDrop(cell(8))[0]!), [667, 90])
  expect(digits()).toBe('100000030')
  // there is nothing to take back of a tile that has gone home
  tap(board().btnChe)
  expect(digits()).toBe('100000000')
  await place(3, 8)
  tap(board().btnReset)
  expect(digits()).toBe('100000003')
  Brio.eventBus.event(EVENT_RESET_TIPE_YES_SUDOKU)
  expect(digits()).toBe('100000000')
  expect(board().boxDrag.children).toHaveLength(6)
})

const showVerdicts = () =>
  Object.defineProperty(views, 'sudo_feedback_win', { get: () => new sudo_feedback_win(), configurable: true })

test('a next board whose pictures cannot be had is offered again', async () => {
  await play('023231312')
  showVerdicts()
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(mantle.getPage(PageConfig.SODUKU_CONTROL)!.mPageNode!.mParamRespOpenUI!, 'loadAtlas')
    .mockRejectedValueOnce(new Error('expected here'))
    .mockRejectedValueOnce(new Error('expected here'))
  const first = board()
  await place(1, 0)
  tap(first.btnOver)
  await comes(() => built.includes('AlertView'), true)
  expect(board()).toBe(first)
  ;(PAGE_CONFIG.ALERT.params as AlertParam).btLeftCallback!()
  await clock.advance(100)
  expect(board()).toBe(first)
  // the alert was closed without an answer
  tap(page)
  await comes(() => board() !== first && digits(), '023231312')
  const second = board()
  tap(page)
  await clock.advance(100)
  expect(board()).toBe(second)
})

test('the background of a board goes with it, and the last one with the page', async () => {
  loadPictures()
  const chance = vi.spyOn(Math, 'random').mockReturnValue(0)
  const kept = () => [1, 2, 3, 4, 5].filter((it) => loader.has(`${art}/main_page/sudu_bg_00${it}.jpg`))
  await play('023231312')
  showVerdicts()
  expect(kept()).toEqual([1])
  chance.mockReturnValue(0.99)
  const first = board()
  await place(1, 0)
  tap(first.btnOver)
  await comes(() => board() !== first && kept(), [5])
  page.destroy()
  expect(kept()).toEqual([])
})

test('a level is three boards, each judged once', async () => {
  const sent = serverSays({ [SAVE]: null })
  await play('023231312')
  showVerdicts()
  const played = new Set<unknown>()
  for (const digit of [1, 3, 1]) {
    await comes(() => played.has(board()), false)
    played.add(board())
    await place(digit, 0)
    tap(board().btnOver)
    tap(board().btnOver)
  }
  await comes(
    () => built.filter((name) => /win|settle/.test(name)),
    [...Array(3).fill('sudo_feedback_win'), 'pk_settle'],
  )
  expect(PageConfig.PK_SETTLE.params).toMatchObject({ numScore: 200, cross: 2 })
  expect(page.ImgXinAdd.children.map((heart) => (heart as Image).skin!.includes('light'))).toEqual([true, true, false])
  const saved = sent.mock.calls.find(([{ proto }]) => proto === SAVE)!
  expect(saved[0].reqData).toMatchObject({ gameConfigId: 101, score: 200, bestMark: 2, status: 1 })
})

test.each([
  ['no board', 'nine_2_9'],
  ['no puzzle', 'three_4_3'],
  ['no known variant', 'chess_1_8'],
])('a level with %s closes and says so', async (_, gameLevelCode) => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const closed = vi.spyOn(mantle, 'closeUI')
  page = await show(soduku_control, PageConfig.SODUKU_CONTROL, { gameLevelCode, config })
  await comes(() => closed.mock.calls.length, 1)
  expect(PAGE_CONFIG.TOAST.params).toMatchObject({ content: '题目还没有准备好，请稍后再来哦！' })
})

test('giving up saves nothing', async () => {
  const closed = vi.spyOn(mantle, 'closeSelfUI')
  await play('023231312')
  tap(page.btnAllBack)
  await comes(() => built.includes('sodu_game_close'), true)
  Brio.eventBus.event(EVENT_CLOSE_TWO_PK)
  expect(closed).toHaveBeenCalledWith(page)
})
