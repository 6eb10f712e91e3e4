/*
 * Checks how `CSudoInfo` loads sudoku puzzles and when it announces that a game can start. Each
 * test gets a new store and counts the start events on the shared bus. The tests cover finding
 * puzzles for each kind of level, what is loaded again, and what happens when a load fails, hangs
 * or is overtaken by another.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../../../bridge'
import { start } from '../../../../core/fixture'
import { comes } from '../../../../core/pageFixture'
import { clock, loader } from '../../../../engine'
import { CSudoInfo } from './CSudoInfo'
import { EVENT_START_GAME } from './constants'
import { sudo_number } from './sudo_number'

const started = vi.fn()
let store: CSudoInfo

beforeEach(async () => {
  await start()
  store = new CSudoInfo()
  started.mockReset()
  // The bus outlives a single test, so earlier listeners have to go or a start could be counted
  // twice.
  Brio.eventBus.offAll(EVENT_START_GAME)
  Brio.eventBus.on(EVENT_START_GAME, null, started)
})

test.each([
  'three_1_3',
  'four_1_4',
  'four_2_4',
  'five_2_5',
  'five_3_5',
  'six_2_6',
  'six_5_6',
  'inequality_1_3',
  'inequality_2_4',
  'inequality_4_5',
  'oddeven_1_3',
  'oddeven_3_4',
  'killer_3_4',
  'killer_5_6',
  'sawtooth_1_3',
  'sawtooth_2_4',
  'sawtooth_4_5',
])('there are puzzles for %s', async (code) => {
  // A code names variant, rank and size: `four_2_4` is variant four, rank 2, on a 4 × 4 board, so
  // 16 nodes are expected. Standard variants are looked up without the size.
  const [variant = '', rank, size] = code.split('_')
  const standard = sudo_number.isStandard(variant)
  await store.checkIsLoadConfig(variant, standard)
  expect(started).toHaveBeenCalledOnce()
  const puzzle = standard
    ? store.getOldSudoFun(sudo_number.getNumByStr(variant), Number(rank))
    : store.getSudoFun(variant, Number(rank), Number(size))
  expect(puzzle!.sudoNodeAry).toHaveLength(Number(size) ** 2)
  expect(puzzle!.sudoNodeAry.some(({ value }) => value === 0)).toBe(true)
})

test('a variant is loaded once, the standard puzzles at every level', async () => {
  const load = vi.spyOn(loader, 'load')
  for (const times of [1, 2, 3]) {
    await store.checkIsLoadConfig('killer', false)
    await store.checkIsLoadConfig('six', true)
    // The first round loads both files, each later one only the standard puzzles: 2, 3, then 4
    // loads. The length stays 270, so a new load replaces the old puzzles instead of adding to
    // them.
    expect([load.mock.calls.length, store.mOldSoduku.length]).toEqual([times + 1, 270])
    // some phones give the stored value back like this
    if (times === 2) await Brio.setLocalData('killer', { killer: store.getConfigUrl('killer') })
  }
})

test('a failed load is tried again; older puzzles do as well', async () => {
  const load = vi.spyOn(loader, 'load').mockResolvedValue(null)
  await expect(store.checkIsLoadConfig('four', true)).rejects.toThrow()
  // Three attempts are made before the load gives up. With no older puzzles to use, no game
  // starts.
  expect([load.mock.calls.length, started.mock.calls.length]).toEqual([3, 0])
  load.mockRestore()
  await store.checkIsLoadConfig('four', true)
  vi.spyOn(loader, 'load').mockResolvedValue(null)
  await store.checkIsLoadConfig('four', true)
  // One start came from the load that worked, the second from the failed one, which fell back on
  // the 270 puzzles already there.
  expect([started.mock.calls.length, store.mOldSoduku.length]).toEqual([2, 270])
})

test('older puzzles do when the new ones take too long', async () => {
  await store.checkIsLoadConfig('four', true)
  vi.spyOn(loader, 'load').mockReturnValue(new Promise(() => {}))
  // Not awaited, as the loader never answers and only the clock can move this on.
  store.checkIsLoadConfig('four', true)
  // Waits until the load has begun, so that the 5000 ms that follow count towards it.
  await comes(() => vi.mocked(loader.load).mock.calls.length, 1)
  await clock.advance(5000)
  expect([started.mock.calls.length, store.mOldSoduku.length]).toEqual([2, 270])
})

// The load of sawtooth is overtaken by killer before it ends. Both are awaited, yet only one start
// may be heard.
test('a level that was left does not start the next one', async () => {
  const left = store.checkIsLoadConfig('sawtooth', false)
  await store.checkIsLoadConfig('killer', false)
  await left
  expect(started).toHaveBeenCalledOnce()
})
