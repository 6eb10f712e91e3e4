/*
 * Checks how a box loads its skeleton file, plays moves and reports their end. The clock is held,
 * so time passes only through `clock.advance`, and loads are delayed or failed by replacing
 * `loader.load`. One small skeleton serves the tests, and `ended` is the callback whose calls they
 * count. Much of it concerns requests made before the figure is there: they must be kept, and
 * answered once at most.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock, loader, Node } from '../engine'
import { listenerCount } from '../engine/common/events'
import { putSkeleton } from '../engine/display/testing'
import { played } from './played'
import { VxSkeleton } from './VxSkeleton'

const FILE = 'test/box.sk'
const ended = vi.fn()
let box: VxSkeleton

beforeAll(() => {
  clock.hold()
  // The waits below count on this move lasting 500 ms. The two skins show the same picture and
  // differ only in name.
  putSkeleton('test/box', {
    pictures: { body: [0, 0, 10, 10, 5, 5] },
    parts: [{ name: 'body', picture: 'body' }],
    skins: { red: { body: 'body' }, blue: { body: 'body' } },
    moves: {
      wave: {
        ms: 500,
        keys: {
          body: {
            x: [
              [0, 0],
              [500, 100],
            ],
          },
        },
      },
    },
  })
})
beforeEach(() => {
  ended.mockClear()
  box = new VxSkeleton()
  box.size(200, 100)
})

/**
 * Gives undefined while the box has no figure, which differs from false for a figure that stands
 * still.
 */
const playing = () => box.bPlayer?.playing

test.each([
  ['loops at once', { bLoop: true }, true],
  ['stands in its first pose', { bLoop: false }, false],
  ['runs once when that was asked for', { bLoop: false, mBplay: true }, true],
])('a move that the layout names %s', async (_, props, runs) => {
  Object.assign(box, { url: FILE, curAniName: 'wave', ...props })
  expect(playing()).toBeUndefined()
  await clock.advance(100)
  expect(playing()).toBe(runs)
})

test('a move that was asked for before the file came is played afterwards, and only the newest callback hears of its end', async () => {
  const replaced = vi.fn()
  box.url = FILE
  box.play('wave')
  box.addStopEvent(null, replaced)
  box.addStopEvent(null, ended, [7])
  // Loading takes little of these 400 ms, and the move needs 500, so its end can't have come yet.
  await clock.advance(400)
  expect(ended).not.toHaveBeenCalled()
  await clock.advance(1000)
  expect([ended.mock.calls, replaced.mock.calls]).toEqual([[[7]], []])
})

test.each([
  ['the centre', {}, [100, 50]],
  ['a corner', { skeX: 0, skeY: 0 }, [0, 0]],
  ['a height of its own', { skeY: 90 }, [100, 90]],
])('the figure stands at %s', async (_, place, expected) => {
  Object.assign(box, { url: FILE, curAniName: 'wave', ...place })
  await clock.advance(50)
  expect([box.bPlayer!.x, box.bPlayer!.y]).toEqual(expected)
})

test('the figure shifts nothing that the layout has put into the box', async () => {
  const star = box.addChild(new Node())
  Object.assign(box, { url: FILE, curAniName: 'wave' })
  await clock.advance(50)
  expect([box.bPlayer !== null, box.getChildAt(0)]).toEqual([true, star])
})

test('a skin that is unknown, or not known yet, gives way to the default one', async () => {
  box.defaultSkinName = 'red'
  box.url = FILE
  box.skinName = 'blue'
  // Before the file is there its skins are unknown, so even a valid name reads as the default one.
  expect(box.skinName).toBe('red')
  await clock.advance(50)
  box.skinName = 'blue'
  expect(box.skinName).toBe('blue')
  box.skinName = 'green'
  expect(box.skinName).toBe('red')
})

test('another file takes the place of the first, and plays what was asked for', async () => {
  Object.assign(box, { url: FILE, curAniName: 'wave', bLoop: true })
  await clock.advance(50)
  const first = box.bPlayer!
  // Setting the same path again still starts afresh: the old figure goes at once, not when the new
  // one comes.
  box.url = FILE
  expect([first.destroyed, box.bPlayer]).toEqual([true, null])
  await clock.advance(50)
  expect(playing()).toBe(true)
})

test('a destroyed box loads no other file', async () => {
  box.url = FILE
  await clock.advance(50)
  // Compared after the destroyed box was given a file and a move, this count shows that no timer
  // was left waiting for them.
  const timers = clock.count
  box.destroy()
  Object.assign(box, { url: FILE, bLoop: true })
  box.play('wave', true)
  await clock.advance(50)
  expect([box.bPlayer, clock.count]).toEqual([null, timers])
})

test('a file that cannot be had is tried four times; then callbacks that wait for a move are called', async () => {
  const load = vi.spyOn(loader, 'load').mockResolvedValue(null)
  box.url = 'test/none.sk'
  box.play('wave')
  box.addStopEvent(null, ended, ['waited'])
  await clock.advance(300)
  expect(load.mock.calls.filter(([path]) => path === 'test/none.sk')).toHaveLength(4)
  // Once the box has given up, a new callback is called a little later and not inside
  // `addStopEvent`. Both of these are called, so here the second doesn't replace the first.
  box.addStopEvent(null, ended, ['late'])
  box.addStopEvent(null, ended, ['later'])
  expect(ended.mock.calls).toEqual([['waited']])
  await clock.advance(50)
  expect(ended.mock.calls).toEqual([['waited'], ['late'], ['later']])
  load.mockRestore()
  expect(box.givenUp).toBe(true)
  // A new path ends the given-up state, and the 'wave' asked for earlier is played from it.
  box.url = FILE
  expect(box.givenUp).toBe(false)
  await clock.advance(50)
  expect(playing()).toBe(true)
})

// A figure that comes at 4900 ms ends its 500 ms move at about 5400. One that comes at 6000 is too
// late: the callback is called at about 5000 without it.
test.each([
  ['just in time', 4900, 5400],
  ['too late', 6000, 5000],
])('when a figure comes %s, the callback of its move is called once, and so is the next', async (_, comes, told) => {
  const load = loader.load.bind(loader)
  const held = vi.spyOn(loader, 'load').mockImplementation(async (path, options) => {
    await new Promise<void>((come) => clock.once(comes, null, come, [], true))
    return load(path, options) as never
  })
  const times: number[] = []
  box.url = FILE
  // The count is read 100 ms before and after the expected moment. The 2000 ms that follow let the
  // late figure arrive, and the second round would start from a higher count if it called back
  // again.
  for (const wait of [told, 500]) {
    box.play('wave')
    box.addStopEvent(null, ended)
    await clock.advance(wait - 100)
    times.push(ended.mock.calls.length)
    await clock.advance(200)
    times.push(ended.mock.calls.length)
    await clock.advance(2000)
  }
  held.mockRestore()
  expect([times, box.givenUp]).toEqual([[0, 1, 1, 2], false])
})

test('a late figure that gets another file calls back once, and one that is destroyed never', async () => {
  const held = vi.spyOn(loader, 'load').mockReturnValue(new Promise(() => {}))
  const gone = new VxSkeleton()
  for (const figure of [box, gone]) {
    figure.url = FILE
    figure.addStopEvent(null, ended)
  }
  await clock.advance(3000)
  gone.destroy()
  gone.addStopEvent(null, ended)
  box.url = 'test/other.sk'
  // This makes 5100 ms since the first path was set, so the new path hasn't started the wait over.
  // The 6000 ms after it would reveal a second call.
  await clock.advance(2100)
  expect(ended).toHaveBeenCalledTimes(1)
  await clock.advance(6000)
  expect(ended).toHaveBeenCalledTimes(1)
  held.mockRestore()
})

test('a move that the file does not hold ends at once', async () => {
  box.url = FILE
  await clock.advance(50)
  box.play('dance')
  box.addStopEvent(null, ended)
  await clock.advance(50)
  expect(ended).toHaveBeenCalledTimes(1)
})

test.each([
  ['runs', 100],
  ['waits for its file', 0],
])('a move that %s has been played when an endless one takes its place, and leaves no listener', async (_, ms) => {
  box.url = FILE
  await clock.advance(ms)
  // Taken after the wait, so that listeners of the loading itself are part of the count in both
  // cases.
  const before = listenerCount.now
  played(box, 'wave').then(ended)
  box.play('wave', true)
  // No time passes here: the promise must settle because the move was replaced, not because its
  // 500 ms are over.
  await clock.advance(0)
  expect(ended).toHaveBeenCalledTimes(1)
  expect(listenerCount.now).toBe(before)
})

test('a box that is destroyed while it loads calls nothing back', async () => {
  box.url = FILE
  box.play('wave')
  box.addStopEvent(null, ended)
  box.destroy()
  // Longer than the load and the move together, so a callback still waiting would have been called
  // by now.
  await clock.advance(1000)
  expect(ended).not.toHaveBeenCalled()
})
