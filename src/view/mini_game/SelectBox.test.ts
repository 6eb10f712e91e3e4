/*
 * Taps choices in a `SelectBox` and checks which stay picked, how the pick is judged and how a
 * choice shows it. `lay` puts a new box on the stage and keeps it in `select`, which `pick` then
 * taps by child number, so `lay` has to come first. The last test is apart from these and follows
 * the scale of a board through opening and closing.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { box, build, clock, stage } from '../../engine'
import { startStage, tap } from '../../engine/display/testing'
import type { SelectableObj } from './SelectableObj'
import type { SelectBox } from './SelectBox'
import './SelectableObj'
import './SelectBox'
import { win_runTime } from './win_runTime'

const choice = (x: number, fg: boolean) =>
  box({ runtime: 'SelectableObj', x, y: 100, width: 80, height: 80 }, fg ? [box({ name: 'fg' })] : [])

let select: SelectBox

/** Four choices, 100 points apart. */
function lay(upperLimit: number, fg = false): SelectableObj[] {
  const choices = [100, 200, 300, 400].map((x) => choice(x, fg))
  select = stage.addChild(build(box({ runtime: 'SelectBox', upperLimit }, choices)) as SelectBox)
  return select.children as SelectableObj[]
}
const pick = (...numbers: number[]) => {
  for (const number of numbers) tap(select.getChildAt(number))
}

beforeAll(startStage)
beforeEach(() => stage.destroyChildren())

// `left` is in child order, not in the order of picking. With limit 2, picks 0, 1, 3 push out
// sel0; picks 0, 0, 3, 0 pick it, drop it and pick it again after sel3.
test.each([
  { limit: 1, picks: [0, 2], left: ['sel2'], right: false },
  { limit: 2, picks: [3, 0], left: ['sel0', 'sel3'], right: true },
  { limit: 2, picks: [0, 1, 3], left: ['sel1', 'sel3'], right: false },
  { limit: 2, picks: [0, 3, 3], left: ['sel0'], right: false },
  { limit: 2, picks: [0, 0, 3, 0], left: ['sel0', 'sel3'], right: true },
  { limit: 0, picks: [0, 1, 2, 3], left: ['sel0', 'sel1', 'sel2', 'sel3'], right: false },
])('limit $limit, picks $picks', ({ limit, picks, left, right }) => {
  lay(limit)
  select.rightItemNames = 'sel0,sel3'
  pick(...picks)
  expect([select.getSelIsTrueRetArr(), select.isRight, select.isNull]).toEqual([left, right, false])
})

test('the box reports each tap to its page, and a cancelled choice counts no longer', () => {
  lay(2)
  const told = vi.fn()
  select.clickHanler = told
  pick(0, 1)
  select.cancelSel = 'sel0'
  pick(2)
  expect([told.mock.calls.length, select.getSelIsTrueRetArr()]).toEqual([3, ['sel1', 'sel2']])
  // No right names were set, so an empty pick counts as right. Cancelling doesn't call the
  // handler, which stays at the three taps.
  select.cancelAllSel()
  expect([select.isNull, select.isRight, told.mock.calls.length]).toEqual([true, true, 3])
})

test('right names are parted by bars if there are any, else by commas; an empty text changes nothing', () => {
  lay(1)
  select.rightItemNames = 'a,b|c'
  select.rightItemNames = ''
  expect(select.rightItemNamesArr).toEqual(['a,b', 'c'])
})

test('a picked choice shows its front, or glows in its first colour', () => {
  const [front] = lay(1, true)
  expect(front!.getChildByName('fg')!.visible).toBe(false)
  pick(0)
  expect([front!.getChildByName('fg')!.visible, front!.glow]).toEqual([true, null])
  stage.destroyChildren()
  const [plain] = lay(1)
  // The first tap makes the yellow glow and the second puts it out; the colour set afterwards
  // comes too late for the glow that is kept.
  pick(0, 0)
  plain!.filterColor = '#ff0000'
  expect(plain!.glow).toBeNull()
  pick(0)
  expect(plain!.glow).toEqual({ color: '#ffff00', blur: 6 })
})

test('a board pops in to its own scale, also after it was closed', async () => {
  const board = new win_runTime()
  board.scale(0.8)
  stage.addChild(board)
  const closed = vi.fn()
  // The second round shows that opening aims at 0.8 again, not at the 0.4 that closing left
  // behind.
  for (let i = 0; i < 2; i++) {
    expect(board.scaleX).toBeCloseTo(0.4)
    await clock.advance(100)
    expect(board.scaleX).toBeCloseTo(0.88)
    await clock.advance(200)
    expect([board.scaleX, board.alpha]).toEqual([0.8, 1])
    board.closeSelf(closed)
    await clock.advance(200)
    expect([board.scaleX, board.alpha, closed.mock.calls.length]).toEqual([0.4, 0, i + 1])
    board.openSelf()
  }
})
