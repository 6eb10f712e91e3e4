/*
 * Plays a small two-part figure and checks the sprites' poses, the "stopped" events, and how
 * skeleton files and their sheets are loaded, shared and freed. One template serves the whole run:
 * before each test it loads the figure again and builds a fresh player, which is destroyed
 * afterwards. Poses follow the clock, so tests advance it and then read the sprites in the order
 * of `parts`, arm first and body second. The later tests use templates of their own, because they
 * destroy them or make their loads fail.
 */
import type { Sprite, Texture } from 'pixi.js'
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../common/clock'
import { loader } from '../common/loader'
import type { SkeletonFile } from '../common/skeletonData'
import { screenScale } from './pictures'
import { clearSheets, type SkeletonPlayer, SkeletonTemplate } from './skeleton'
import { putSkeleton as put } from './testing'

/** An arm that hangs in a body and is drawn behind it. */
const file: SkeletonFile = {
  pictures: { arm: [0, 0, 10, 20, 5, 0], body: [10, 0, 20, 20, 10, 20], red: [30, 0, 20, 20, 10, 20] },
  parts: [
    { name: 'arm', in: 'body', x: 10, y: -15, picture: 'arm' },
    { name: 'body', y: -5, picture: 'body' },
  ],
  skins: { festive: { body: 'red' } },
  moves: {
    wave: {
      ms: 1000,
      keys: {
        body: {
          x: [
            [0, 0],
            [1000, 100],
          ],
        },
        arm: {
          rotation: [
            [0, 0],
            [500, 90],
          ],
        },
      },
    },
    hide: {
      ms: 100,
      keys: {
        body: {
          alpha: [
            [0, 0.5],
            [100, 0],
          ],
        },
      },
    },
    again: 'wave',
  },
}

/**
 * Resolves with the name of the event that came. Older listeners are dropped first, so any that a
 * test has put on the template must be added again after this.
 */
const load = (template: SkeletonTemplate, path: string): Promise<string> =>
  new Promise((resolve) => {
    template.offAll()
    for (const type of ['complete', 'error']) template.on(type, null, () => resolve(type))
    template.load(path)
  })

const template = new SkeletonTemplate()
let player: SkeletonPlayer
let heard: string[]
/**
 * Takes whatever the event hands over: the word given at registration for "stopped", the path for
 * "complete".
 */
const hear = (word: string) => heard.push(word)

beforeAll(async () => {
  clock.hold()
  put('test/figure', file)
})

beforeEach(async () => {
  heard = []
  await load(template, 'test/figure.sk')
  player = template.buildPlayer()
})

afterEach(() => player.destroy())

const parts = () => player.pixi.children as Sprite[]
/**
 * Adding 0 turns a rounded -0 into 0, which `toEqual` tells apart.
 */
const round = (...values: number[]) => values.map((value) => Math.round(value) + 0)

test('parts follow the one they hang in, wherever they are drawn', async () => {
  expect(parts().map((it) => it.visible)).toEqual([false, false])
  player.play('wave')
  await clock.advance(500)
  const [arm, body] = parts() as [Sprite, Sprite]
  // At 500 of 1000 ms the body is at x = 50. The arm hangs 10 to the right and 15 above it: 50 +
  // 10 = 60 and -5 - 15 = -20. Its rotation has just reached the last key.
  expect(round(body.x, body.y, arm.x, arm.y, arm.angle)).toEqual([50, -5, 60, -20, 90])
  player.play('hide')
  // The arm has no alpha keys in this move and takes the body's 0.5.
  expect(parts().map((it) => it.alpha)).toEqual([0.5, 0.5])
  await clock.advance(100)
  expect(parts().map((it) => it.visible)).toEqual([false, false])
})

test('the end of a move is told once, at once by a stop, and not when a new move takes its place', async () => {
  player.on('stopped', null, hear, ['stopped'])
  player.play('wave')
  await clock.advance(900)
  // "again" is another name for "wave" and, being forced, starts from 0. The first run would have
  // ended 100 ms later; now the end is due after a full 1000 ms.
  player.play('again')
  await clock.advance(900)
  expect(heard).toEqual([])
  await clock.advance(100)
  expect(heard).toEqual(['stopped'])
  await clock.advance(2000)
  expect(round(parts()[1]!.x)).toEqual([100])
  player.play('wave', true)
  // A loop takes the remainder: 2500 % 1000 = 500 ms, so x = 50. It tells no end of its own, which
  // leaves the second "stopped" to the call of `stop`.
  await clock.advance(2500)
  expect(round(parts()[1]!.x)).toEqual([50])
  player.stop()
  player.stop()
  expect(heard).toEqual(['stopped', 'stopped'])
})

test('played and stopped at once, a move leaves its first pose', async () => {
  player.play('wave')
  await clock.advance(500)
  // `play` draws the pose at time 0 before it returns. Were it left to the next frame, the stop
  // would freeze the old pose at x = 50 and 90 degrees.
  player.play('wave')
  player.stop()
  await clock.advance(500)
  expect(round(parts()[1]!.x, parts()[0]!.angle)).toEqual([0, 0])
})

// The player halts the finished move before it tells the end, so a move started by the listener is
// not cancelled with it. The listener added meanwhile must wait for the new end: 150 ms hold one
// end of the 100 ms move, not two.
test('a listener that hears the end may start the next move and wait for its end', async () => {
  const next = () => {
    hear('end')
    if (heard.length > 2) return
    player.play('hide')
    player.once('stopped', null, next)
  }
  player.play('hide')
  player.once('stopped', null, next)
  await clock.advance(150)
  expect(heard).toEqual(['end'])
  await clock.advance(1000)
  expect(heard).toEqual(['end', 'end', 'end'])
})

test('an unknown move leaves the running one alone, and an end is told all the same', async () => {
  player.play('wave', true)
  player.once('stopped', null, hear, ['stopped'])
  // The looping move would never tell an end, so one is told in the next frame for the caller that
  // waits. It comes later than the call, which leaves time to add a listener.
  player.play('dance')
  expect(heard).toEqual([])
  await clock.advance(500)
  expect(heard).toEqual(['stopped'])
  expect(round(parts()[1]!.x)).toEqual([50])
})

test('a move plays from a start to an end, begins anew only if forced, and stands still with the clock', async () => {
  // Loops over the 200 ms between 200 and 400: 300 % 200 = 100, so the move stands at 300 ms and x
  // = 30.
  player.play(0, true, true, 200, 400)
  await clock.advance(300)
  expect(round(parts()[1]!.x)).toEqual([30])
  // The same move already runs and is not forced, so it keeps its start and its progress; a new
  // start would show x = 0. Without the pause, the next 50 ms would bring x to 35.
  player.play('wave', true, false)
  clock.paused = true
  await clock.advance(50)
  clock.paused = false
  expect(round(parts()[1]!.x)).toEqual([30])
})

test('each player has its own skin, on shared textures', () => {
  const other = template.buildPlayer()
  for (const it of [player, other]) it.play('wave')
  expect(template.skinIndex('festive')).toBeGreaterThan(0)
  expect(template.skinIndex('none')).toBeLessThan(0)
  player.showSkinByName('festive')
  // An unknown name gives an index below 0, which is ignored, so the festive skin stays.
  player.showSkinByName('none')
  const [mine, others] = [player, other].map((it) => (it.pixi.children as Sprite[]).map((part) => part.texture))
  expect(mine![0]).toBe(others![0])
  expect([mine![1]!.frame.x, others![1]!.frame.x]).toEqual([30, 10])
  other.destroy()
})

test('loading never ends inside the call, the newest load wins, and a failure can be tried again', async () => {
  const mine = new SkeletonTemplate()
  mine.on('complete', null, hear)
  // Each call outdates the one before, so neither the missing file nor the first load of the
  // figure tells anything. Until the newest arrives, there is no skin to find.
  mine.load('test/missing.sk')
  mine.load('test/figure.sk')
  mine.load('test/figure.sk')
  expect([heard.length, mine.skinIndex('festive')]).toEqual([0, -1])
  await clock.advance(16)
  expect(heard).toEqual(['test/figure.sk'])
  // A part that hangs in itself makes the load fail. The file is then put anew under the same
  // path, and the next load must not meet the failed one again.
  put('test/broken', { ...file, parts: [{ name: 'arm', in: 'arm' }] })
  expect(await load(mine, 'test/broken.sk')).toBe('error')
  put('test/broken', file)
  expect(await load(mine, 'test/broken.sk')).toBe('complete')
  mine.load('test/figure.sk')
  // The helper removed this listener, so it is added again to show that `destroy` silences a load
  // under way. The one entry heard is from the start of the test.
  mine.on('complete', null, hear)
  mine.destroy()
  await clock.advance(16)
  expect(heard.length).toBe(1)
})

test('a sheet given back while its file still loads is asked for anew', async () => {
  const texture = () => loader.get<Texture>('test/late.png')!
  put('test/late', file)
  const [first, bytes] = [texture(), loader.get<ArrayBuffer>('test/late.sk')!]
  // With the file gone but its sheet still there, the template's first request, the one for the
  // file, meets the replacement below, and the second finds the old sheet.
  loader.clear('test/late.sk')
  const fetched = vi.spyOn(loader, 'load').mockImplementationOnce(async () => {
    // This wait lets the template ask for the old sheet before it is cleared. Without it the new
    // sheet would be found at once and the second attempt never happen.
    await Promise.resolve()
    loader.clear('test/late.png')
    put('test/late', file)
    return bytes
  })
  const mine = new SkeletonTemplate()
  expect(await load(mine, 'test/late.sk')).toBe('complete')
  fetched.mockRestore()
  const late = mine.buildPlayer()
  late.play('wave')
  const shown = (late.pixi.children[0] as Sprite).texture.source
  expect([first.source.destroyed, shown === texture().source]).toEqual([true, true])
  late.destroy()
  mine.destroy()
})

test('sheets stay while a figure shows them, and then the last used, up to 32 MB', async () => {
  const names = ['long', 'first', 'again', 'last']
  const show = async (name: string) => {
    const mine = new SkeletonTemplate()
    await load(mine, `test/${name}.sk`)
    return mine
  }
  const kept = () => {
    clearSheets()
    return names.filter((name) => loader.has(`test/${name}.png`))
  }
  // 10 MB each
  for (const name of names) put(`test/${name}`, file, 1620)
  const [long, ...others] = await Promise.all(names.map(show))
  expect(kept()).toEqual(names)
  // Giving a sheet back counts as using it, so the order of these calls matters. After the next
  // lines it is first, last, again, long, from oldest to newest.
  for (const it of others) it.destroy()
  const again = await show('again')
  again.destroy()
  long!.destroy()
  // Counted from the newest, long, again and last take about 30 of the 32 MB. The fourth no longer
  // fits and is freed.
  expect(kept()).toEqual(['long', 'again', 'last'])
})

test('a sheet that was kept is drawn again for a larger window', async () => {
  const { now } = screenScale
  const path = 'gallery/animation/pimmo.sk'
  // The second round finds the sheet that was kept at 0.5, and loading must raise it to 1. The
  // scale is shared by the whole program, so it is put back at the end.
  for (const scale of [0.5, 1]) {
    screenScale.now = scale
    const mine = new SkeletonTemplate()
    await load(mine, path)
    expect(loader.get<Texture>(path.replace('.sk', '.png'))!.source.resolution).toBe(scale)
    mine.destroy()
    clearSheets()
  }
  screenScale.now = now
})
