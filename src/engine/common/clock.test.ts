/*
 * Moves a clock by hand and checks which handlers ran and where tweens stand. `hold` keeps the
 * display from stepping the shared `clock`, so `advance` alone moves it, in whole frames of 1000 /
 * 60 ms. That clock goes on from test to test, so endless loops are cleared at the end. The
 * display tests build their own clock and hand it made-up frame times.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { Clock, clock } from './clock'
import { ease, Timeline, tween } from './tween'

beforeAll(() => clock.hold())

test('starting a timer again replaces it, unless a second one is asked for', async () => {
  const calls: number[] = []
  const me = { tick: (n: number) => calls.push(n) }
  clock.once(100, me, me.tick, [1])
  clock.once(200, me, me.tick, [2])
  // 150 ms are 9 frames: past the 6 of the replaced timer, short of the 12 of its successor.
  await clock.advance(150)
  expect(calls).toEqual([])
  clock.once(10, me, me.tick, [3], true)
  await clock.advance(100)
  expect(calls).toEqual([3, 2])
})

test('timers of one frame run in the order in which their time comes', async () => {
  const calls: string[] = []
  const add = (name: string) => () => calls.push(name)
  clock.once(10, calls, add('10 ms'))
  clock.frameOnce(1, calls, add('a frame'))
  clock.once(5, calls, add('5 ms'))
  clock.once(0, calls, add('at once'))
  expect(calls).toEqual([])
  // Even 1 ms makes a whole step, and all four are due within it, at 0, 300, 600 and 1000
  // thousandths of a frame.
  await clock.advance(1)
  expect(calls).toEqual(['at once', '5 ms', '10 ms', 'a frame'])
})

// 45 ms are 2.7 frames, so calls fall on frames 3, 6, 9, 11 and so on, 101 in 273 frames; waiting
// 3 whole frames each time would give 91. A timer of 1 ms gets one call a frame.
test.each([
  [16.7, 1000, 60],
  [45, 4545, 101],
  [1000, 3000, 3],
  [1, 1000, 60],
])('a repeating timer of %d ms keeps its rhythm: in %d ms, %d calls', async (interval, time, expected) => {
  let calls = 0
  const me = {}
  clock.loop(interval, me, () => calls++)
  await clock.advance(time)
  clock.clearAll(me)
  expect(Math.abs(calls - expected)).toBeLessThanOrEqual(1)
})

/** A clock that has begun so many milliseconds before the first frame, and what the display calls at each frame. */
function onDisplay(before = 0): { own: Clock; show: FrameRequestCallback } {
  let draw: FrameRequestCallback
  vi.spyOn(performance, 'now').mockReturnValue(-before)
  vi.spyOn(window, 'requestAnimationFrame').mockImplementation((next) => {
    draw = next
    return 0
  })
  const own = new Clock()
  own.start()
  return { own, show: (time) => draw(time) }
}

test.each([30, 60, 90, 120, 144])(
  'on a screen of %d Hz a second takes a second, and a pause of the screen is left out',
  (hertz) => {
    const { own, show } = onDisplay()
    for (let frame = 1; frame <= hertz; frame++) show((frame * 1000) / hertz)
    expect(own.frame).toBe(60)
    // 59 seconds are missing, but at most 15 steps are made up for, so the count ends at 75.
    show(60_000)
    expect(own.frame).toBeLessThan(80)
  },
)

test.each([
  [59.94, 1],
  [60, 1],
  [119.88, 2],
  [120, 2],
])('a screen of %d Hz moves every picture as far as the one before, and draws none twice', (hertz, frames) => {
  // Shifts the start through a whole frame in half milliseconds, as the rounding to steps depends
  // on that offset.
  for (let before = 0; before < 17; before += 0.5) {
    const { own, show } = onDisplay(before)
    const drawn: [at: number, frame: number][] = []
    let at = 0
    own.onDraw(() => drawn.push([at, own.frame]))
    // the time comes in whole milliseconds
    for (; at < hertz * 20; at++) show(Math.round((at * 1000) / hertz))
    // The first second is left out: the leftover from the start shrinks only by 2% a frame.
    const steady = drawn.filter(([at]) => at > hertz)
    // Display frames and clock frames from one drawing to the next: "2 1" at 120 Hz. A picture
    // drawn twice would show as a 0.
    const steps = steady.slice(1).map(([at, frame], i) => `${at - steady[i]![0]} ${frame - steady[i]![1]}`)
    expect([...new Set(steps)]).toEqual([`${frames} 1`])
  }
})

test('pausing stops timers and tweens together, but not what waits for the next drawing', async () => {
  const target = { x: 0 }
  let ticks = 0
  let drawn = 0
  clock.frameLoop(1, target, () => ticks++)
  tween.to(target, { x: 100 }, 1000)
  clock.paused = true
  clock.callLater(target, () => drawn++)
  await clock.advance(500)
  expect([ticks, target.x, drawn]).toEqual([0, 0, 1])
  clock.paused = false
  await clock.advance(500)
  // Due times count in clock frames, which stood still during the pause, so only the last 500 ms
  // give ticks.
  expect(ticks).toBe(30)
  expect(target.x).toBeCloseTo(50, 0)
  clock.clearAll(target)
  tween.clear(target)
})

test('a handler that throws stops no other handler', async () => {
  const errors: unknown[] = []
  const catcher = (event: ErrorEvent) => {
    event.preventDefault()
    errors.push(event.error)
  }
  window.addEventListener('error', catcher)
  let calls = 0
  clock.once(1, null, () => {
    throw new Error('expected here')
  })
  clock.once(1, errors, () => calls++)
  await clock.advance(50)
  window.removeEventListener('error', catcher)
  expect([calls, errors.length]).toEqual([1, 1])
})

test('the newest tween owns a property; the older one keeps the others and its end call', async () => {
  const target = { x: 0, y: 0 }
  const ended: string[] = []
  tween.to(target, { x: 100, y: 100 }, 300, ease.linear, () => ended.push('old'))
  await clock.advance(100)
  tween.to(target, { x: 0 }, 100, ease.backOut, () => ended.push('new'))
  // The new tween ends 200 ms after the start, the old one at 300 ms, with only `y` left to move.
  await clock.advance(300)
  expect(target).toEqual({ x: 0, y: 100 })
  expect(ended).toEqual(['new', 'old'])
})

test('a tween without length is in place at once and ends later', async () => {
  const target = { x: 0 }
  let ended = false
  tween.to(target, { x: 5 }, 0, ease.linear, () => (ended = true))
  expect([target.x, ended]).toEqual([5, false])
  await clock.advance(20)
  expect(ended).toBe(true)
})

test('a timeline loops, pauses where it is, and starts anew', async () => {
  const target = { x: 0 }
  const line = new Timeline().to(target, { x: 100 }, 200).to(target, { x: 0 }, 200)
  line.play(true)
  await clock.advance(300)
  line.pause()
  const at = target.x
  await clock.advance(300)
  expect(target.x).toBe(at)
  line.resume()
  await clock.advance(400)
  expect(target.x).not.toBe(at)
  line.stop()
  expect(tween.count).toBe(0)
})
