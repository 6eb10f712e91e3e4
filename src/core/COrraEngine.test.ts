/*
 * Runs `COrraEngine` on a stage with small page classes and checks how pages are opened, placed,
 * moved in, kept waiting for pictures and removed. Each test gets an engine of its own, disposed
 * of afterwards, whose layers are the newest children of the stage. Most tests open pages through
 * `build`, which goes through `loadPage` and hands back the page itself.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import {
  box,
  clock,
  image,
  loader,
  type Node,
  pageLayout,
  SkeletonTemplate,
  stage,
  tween,
  type View,
  view,
} from '../engine'
import { putSkeleton, startStage, tapAt } from '../engine/display/testing'
import {
  E_RESOLUTION_TYPE,
  E_TRANSLATE_TYPE,
  E_UI_TYPE,
  mantle,
  type PageView,
  type ParamReqOpenUI,
} from '../framework'
import { COrraEngine, fitStage } from './COrraEngine'
import { start } from './fixture'
import { pages } from './pages/pageClasses'

/**
 * The names `phone` and `small` tell later which layout was chosen. `Other` starts hidden, so that
 * a visible page proves that `loadPage` has shown it.
 */
class Probe extends pageLayout('test.Probe', view({ name: 'phone' })) {}
class Other extends pageLayout('test.Other', view({ visible: false })) {}
// Called for its effect alone: small screens look this layout up as `ui.test.Probe_exUI`.
pageLayout('test.Probe_ex', view({ name: 'small' }))

const release = vi.fn()
let engine: COrraEngine

beforeAll(async () => {
  await startStage()
  pages.register('Probe', Probe)
  pages.register('Other', Other)
})
beforeEach(async () => {
  await start()
  // Must come before the engine is built, whose constructor fits the stage to the device and sizes
  // the layers by it.
  stage.size(1334, 750)
  engine = new COrraEngine(release)
})
afterEach(() => engine.dispose())

const request = (page: string, more?: Partial<ParamReqOpenUI>): ParamReqOpenUI => ({
  model: 'test',
  page,
  type: E_UI_TYPE.LAYER_2,
  ...more,
})
const build = async (page: string, more?: Partial<ParamReqOpenUI>) =>
  (await engine.loadPage(request(page, more))).pageView as unknown as View

// The design's ratio is 1334 / 750, about 1.78. The long phone has 2.17, so the width grows to 750
// × 2.17 = 1625; the tablet has 1.33, so the height grows to 1000.5, rounded to 1001. Without a
// size the stage stays as it is.
test.each([
  ['a long phone', 2340, 1080, [1625, 750]],
  ['a tablet', 2048, 1536, [1334, 1001]],
  ['a phone held upright', 1080, 2340, [1625, 750]],
  ['a shell that tells no size', 0, 0, [1334, 750]],
])('the stage takes the shape of %s', (_, width, height, expected) => {
  stage.size(1334, 750)
  fitStage(width, height)
  expect([stage.width, stage.height].map(Math.round)).toEqual(expected)
})

test('pages lie on their level, as large as the stage, and higher levels above them', async () => {
  const top = await build('Probe', { type: E_UI_TYPE.TIPS })
  const over = await build('Probe', { zOrder: 1 })
  const page = await build('Other')
  const levels = stage.children.slice(-E_UI_TYPE.MAX)
  expect([page, over, top].map(({ parent }) => levels.indexOf(parent as Node))).toEqual([2, 2, 4])
  expect([page.width, page.height, page.visible, over.zOrder]).toEqual([stage.width, stage.height, true, 1])
  // Passing `page` as the second argument puts the new page directly beneath it. `over` still
  // comes first in `children`: its `zOrder` leaves the order of that list alone.
  const { pageView } = await engine.loadPage(request('Probe'), page as unknown as PageView)
  expect(levels[2]!.children).toEqual([over, pageView, page])
  // The new height reaches both layers and open pages through the stage's `resize` event.
  stage.height = 900
  expect([page.height, levels[0]!.height]).toEqual([900, 900])
})

test('a page that is removed takes its moves and timers with it', async () => {
  const page = await build('Probe')
  const tick = vi.fn()
  clock.frameLoop(1, page, tick)
  tween.to(page, { x: 100 }, 1000)
  // No `Other` is open, so this must pass without effect and leave `Probe` in place.
  engine.unloadPageSyn(request('Other'))
  engine.unloadPageSyn(request('Probe'))
  await clock.advance(100)
  expect([page.destroyed, page.parent, tick.mock.calls.length, tween.has(page)]).toEqual([true, null, 0, false])
})

// Opening a page wakes the clock, which it needs to move in; on `STATIC_TOP` the pause goes on.
test.each([
  ['a dialog', E_UI_TYPE.GUIDE, false],
  ['a tip', E_UI_TYPE.STATIC_TOP, true],
])('%s over a paused game', async (_, type, paused) => {
  clock.paused = true
  await build('Probe', { type })
  expect(clock.paused).toBe(paused)
  // The clock is shared, so a pause left on would stop the tests that follow.
  clock.paused = false
})

test('a page waits for pictures of its own, wherever they stand in it, but not long and not for missing ones', async () => {
  const slice = image({ skin: 'res/atlas/a.png' })
  pages.register(
    'Pictures',
    class extends pageLayout('test.Pictures', box({}, [box({}, [image({ skin: 'a.jpg' }), slice])])) {},
  )
  // The slice counts as part of an atlas, so just `a.jpg`, two boxes deep, is left to load. Its
  // failure must not reject the wait.
  vi.spyOn(loader, 'atlasHolding').mockImplementation((path) => (path === 'res/atlas/a.png' ? 'a.atlas' : undefined))
  const missing = vi.fn().mockRejectedValue('gone')
  await engine.loadPictures(request('Pictures'), missing)
  expect(missing.mock.calls.map(([path]) => path)).toEqual(['a.jpg'])

  // The wait runs on `setTimeout` and not on the app's clock, so that is what gets faked. The
  // limit lies between the 450 and 550 milliseconds checked below.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const tapped = vi.fn()
  const below = await build('Other')
  below.visible = true
  below.on('click', tapped, tapped)
  const over = vi.fn()
  engine.loadPictures(request('Pictures'), () => new Promise(() => {})).then(over)
  await vi.advanceTimersByTimeAsync(450)
  tapAt(100, 100)
  // While the page waits, a placeholder above swallows the tap. Once the wait is over it is gone,
  // and the second tap gets through.
  expect([over.mock.calls.length, tapped.mock.calls.length]).toEqual([0, 0])
  await vi.advanceTimersByTimeAsync(100)
  tapAt(500, 500)
  expect([over.mock.calls.length, tapped.mock.calls.length]).toEqual([1, 1])
  vi.useRealTimers()
})

test('small screens have a layout of their own where there is one', () => {
  const nameFor = (page: string, resolution: E_RESOLUTION_TYPE) =>
    (engine.getPageUIView(request(page, { resolution })).props as { name?: string }).name
  expect(nameFor('Probe', E_RESOLUTION_TYPE.RATIO_OTHER)).toBe('phone')
  expect(nameFor('Probe', E_RESOLUTION_TYPE.RATIO_SMALL)).toBe('small')
  // Without a small layout `Other` falls back to its own, which has no name.
  expect(nameFor('Other', E_RESOLUTION_TYPE.RATIO_SMALL)).toBeUndefined()
})

// A page moves by its centre, which rests at 667, 375. From the left it starts one half width
// outside, at -667; from below at 750 + 375 = 1125.
test.each([
  ['from the left', E_TRANSLATE_TYPE.LEFT_IN, { x: -667, y: 375 }],
  ['from below', E_TRANSLATE_TYPE.BOTTOM_IN, { x: 667, y: 1125 }],
  ['fading in', E_TRANSLATE_TYPE.FADE_IN, { alpha: 0 }],
  ['swelling', E_TRANSLATE_TYPE.BREATH, { scaleX: 0 }],
])('a page comes in %s', async (_, type, first) => {
  stage.size(1334, 750)
  const page = await build('Probe', { translate: { type, time: 200 } })
  expect(page).toMatchObject(first)
  await clock.advance(250)
  expect(page).toMatchObject({ x: 667, y: 375, alpha: 1, scaleX: 1 })
  // With the pivot in the middle, the page's corner must still end up on the stage's corner.
  expect(page.toStage(0, 0)).toMatchObject({ x: 0, y: 0 })
})

test('a page or file that cannot be had is named in the error', async () => {
  await expect(engine.loadPage(request('Nobody'))).rejects.toThrow('Nobody')
  // A loader that answers `null` stands for a file that could not be had; each method turns that
  // into an error naming the path.
  vi.spyOn(loader, 'load').mockResolvedValue(null)
  await expect(engine.loadPlist('a.atlas')).rejects.toThrow('图集加载失败:a.atlas')
  await expect(engine.loadImage('a.png')).rejects.toThrow('图片加载失败:a.png')
  await expect(engine.loadTemplet('a.sk')).rejects.toThrow('骨骼动画载入失败:a.sk')
})

// Both pages show the same figure, and each destroys its own template on leaving the display. The
// sheet must outlast the first page, as the second still uses it.
test('a sheet too large to be kept goes with the last page that shows its figure', async () => {
  putSkeleton('test/figure', { pictures: {}, parts: [], moves: {} }, 3000)
  for (const name of ['Probe', 'Other']) {
    const figure = new SkeletonTemplate()
    figure.load('test/figure.sk')
    const page = await build(name)
    page.on('undisplay', figure, figure.destroy)
  }
  await clock.advance(50)
  const left = ['Probe', 'Other'].map((name) => {
    engine.unloadPageSyn(request(name))
    return loader.has('test/figure.png')
  })
  expect(left).toEqual([true, false])
})

test('a shutdown leaves the stage empty', async () => {
  const page = await build('Probe')
  const before = stage.numChildren
  // The mock is shared by the whole file and has counted the shutdowns of earlier tests.
  release.mockClear()
  engine.dispose()
  expect([stage.numChildren, page.destroyed, release.mock.calls.length]).toEqual([before - E_UI_TYPE.MAX, true, 1])
})

// The engine from `beforeEach` is alive too, but without the debug flag. One call for each action
// shows that it doesn't react, and that `D` and `d` don't both free the file named in `DEL_RES`.
test('keys help developers only where they are asked for', () => {
  const free = vi.spyOn(loader, 'clear')
  const send = vi.spyOn(mantle, 'sendMessageSyn').mockReturnValue()
  const debugged = new COrraEngine(release, true)
  Object.assign((globalThis as unknown as { Orra: object }).Orra, { DEL_RES: 'a.png' })
  for (const key of ['D', 'd', 's']) stage.event('key', key)
  expect(free.mock.calls).toEqual([['a.png']])
  expect(send.mock.calls).toEqual([[{ messageName: 'action_shutdown_h5_ui', data: { returnToMain: 1 } }]])
  debugged.dispose()
  // After `dispose` the key must do nothing more, so the count stays at one.
  stage.event('key', 's')
  expect(send).toHaveBeenCalledTimes(1)
})
