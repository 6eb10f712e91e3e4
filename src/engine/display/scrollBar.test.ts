/*
 * Checks a scroll bar through the stage: simulated fingers and wheel turns go in, and the bar's
 * value and its events are read back. The tests build their panels with `scroller`, so upward
 * finger travel adds to the value point for point until an end is reached. `draw` leaves the
 * finger down and `drag` lifts it as well, which decides whether a test still has to send "up".
 * Glide, bounce and tween need frames, so `clock.advance` has to run before their results are
 * read.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../common/clock'
import { tween } from '../common/tween'
import { Node } from './node'
import { Panel } from './panel'
import type { ScrollBar } from './scrollBar'
import { stage } from './stage'
import { drag, draw, finger, startStage, tapAt } from './testing'

beforeAll(startStage)
// The stage is shared, so a panel left from the test before would lie under the next finger.
beforeEach(() => stage.destroyChildren())

const node = (props: Partial<Node>) => Object.assign(new Node(), props)

/** 400 by 400 at the stage's corner, over content of 1000 by 1000: the range is 600. */
function scroller(props: Partial<Panel> = {}, content: Partial<Node> = {}): Panel {
  const panel = Object.assign(new Panel(), { vScrollBarSkin: '', ...props })
  panel.size(400, 400)
  panel.addChild(node({ width: 1000, height: 1000, ...content }))
  stage.addChild(panel)
  return panel
}
/**
 * Notes the value at the moment of each event. A drag tells "start" before it puts its first
 * value, hence "start 0" even when the first step is large.
 */
const listen = (bar: ScrollBar) => {
  const heard: string[] = []
  for (const type of ['start', 'end'] as const) bar.on(type, null, () => heard.push(`${type} ${bar.value}`))
  return heard
}

test('a drag moves the content with the finger, glides on and then tells its end once', async () => {
  const { vScrollBar: bar } = scroller()
  const heard = listen(bar)
  await draw([200, 300], [200, 200])
  expect([bar.value, heard]).toEqual([100, ['start 0']])
  finger('up', 200, 200)
  await clock.advance(100)
  expect(bar.value).toBeGreaterThan(120)
  expect(heard).toHaveLength(1)
  await clock.advance(3000)
  expect(heard).toEqual(['start 0', `end ${bar.value}`])
})

// A free glide adds roughly speed / (1 - rollRatio): twice the release speed at 0.5, twenty times
// at 0.95. The exact speed depends on the last frames of the drag, so the check allows 50 points
// either way.
test.each<[string, Partial<ScrollBar>, number]>([
  ['a small factor soon ends it', { rollRatio: 0.5 }, 120],
  ['a large one lets it run', { rollRatio: 0.95 }, 250],
])('the glide: %s', async (_, props, reaches) => {
  const { vScrollBar: bar } = scroller()
  Object.assign(bar, props)
  await draw([200, 300], [200, 200])
  finger('up', 200, 200)
  await clock.advance(3000)
  expect(Math.abs(bar.value - reaches)).toBeLessThan(50)
})

test('pulled past its end it reports every value, then springs back to the very end', async () => {
  const { vScrollBar: bar } = scroller()
  Object.assign(bar, { elasticDistance: 200, elasticBackTime: 100, value: 600 })
  const values: number[] = []
  bar.changeHandler = (value) => values.push(value)
  await draw([200, 390], [200, 70])
  // 320 points of finger beyond the end count half: 600 + 320 / 2 = 760, still within the elastic
  // 200.
  expect(bar.value).toBe(760)
  finger('up', 200, 70)
  await clock.advance(50)
  // Halfway through the 100 ms, quadOut has covered about three quarters of the way back, so some
  // 40 of the 160 points remain.
  expect(bar.value).toBeGreaterThan(600)
  await clock.advance(100)
  expect([bar.value, values.at(-1)]).toEqual([600, 600])
})

// The finger lets go at 350, and the glide carries on to 600. With no elastic distance the
// overshoot is cut to 0 and the glide ends in that same frame, so listeners hear nothing above
// 600.
test('without elastic ends a fling stops dead at the end', async () => {
  const { vScrollBar: bar } = scroller()
  const heard = listen(bar)
  let most = 0
  bar.on('change', null, (value: number) => {
    most = Math.max(most, value)
  })
  await draw([200, 390], [200, 40], 5)
  finger('up', 200, 40)
  await clock.advance(1000)
  expect([most, bar.value, heard.at(-1)]).toEqual([600, 600, 'end 600'])
})

test('every "start" is followed by an "end", also where nothing can move, or when the panel leaves the stage', async () => {
  const still = scroller({}, { height: 100 })
  const heard = listen(still.vScrollBar)
  await drag([200, 300], [200, 200])
  expect(heard).toEqual(['start 0', 'end 0'])
  still.destroy()

  const panel = scroller()
  const again = listen(panel.vScrollBar)
  await draw([200, 300], [200, 200])
  // Leaving the stage stops the bar, which tells "end" at once and takes its pointer listeners
  // off. The later move and release therefore change nothing.
  panel.removeSelf()
  expect(again).toEqual(['start 0', 'end 100'])
  finger('move', 200, 100)
  finger('up', 200, 100)
  expect(panel.vScrollBar.value).toBe(100)
})

test('a listener may set the value back; the newest is the last that all listeners hear', async () => {
  const { vScrollBar: bar } = scroller()
  const heard: number[] = []
  // Setting the value inside "change" starts another round instead of a nested one. The second
  // listener may first hear the larger value, but 250 comes after it.
  bar.on('change', null, (value: number) => {
    if (value > 250) bar.value = 250
  })
  bar.on('change', null, (value: number) => heard.push(value))
  await draw([200, 390], [200, 90])
  expect([bar.value, heard.at(-1)]).toEqual([250, 250])
  // The finger still holds the bar after the listener's change, and its last place was noted
  // before that: 10 points down give 250 - 10 = 240.
  finger('move', 200, 100)
  expect(bar.value).toBe(240)
  finger('up', 200, 100)
  bar.value = 600
  tween.to(bar, { value: 0 }, 100)
  await clock.advance(200)
  expect([bar.value, heard.at(-1)]).toEqual([0, 0])
})

test('a scroll is no tap, a wandering finger is one, and a hand that holds gliding content taps nothing', async () => {
  const panel = scroller()
  let taps = 0
  panel.children[0]!.on('click', null, () => taps++)
  await drag([200, 300], [200, 280])
  expect(taps).toBe(0)
  // A vertical bar measures only the 4 points downwards, not the 5 sideways, and stays below the
  // slop.
  await drag([200, 300], [205, 304])
  expect(taps).toBe(1)
  await draw([200, 300], [200, 200])
  finger('up', 200, 200)
  await clock.advance(50)
  // The glide is still fast enough to count as running, so this press marks the pointer as
  // scrolled and halts the content where it is.
  tapAt(200, 200)
  const { value } = panel.vScrollBar
  await clock.advance(200)
  expect([taps, panel.vScrollBar.value]).toEqual([1, value])
})

// The slop is measured in page pixels, as points times `stage.fit`. If the fit is 1, half of it
// turns 15 points into 7.5 pixels, a tap, and 25 points into 12.5, a scroll.
test('a phone allows a finger as many pixels as a tablet', async () => {
  let taps = 0
  scroller().children[0]!.on('click', null, () => taps++)
  const { fit } = stage
  stage.fit = fit / 2
  await drag([200, 300], [200, 285])
  expect(taps).toBe(1)
  await drag([200, 300], [200, 275])
  // Put back before the check, because a failed expectation throws and would leave the later tests
  // at half scale.
  stage.fit = fit
  expect(taps).toBe(1)
})

test('content that creeps on takes a tap, but not while it springs back', async () => {
  const panel = scroller()
  const { vScrollBar: bar } = panel
  Object.assign(bar, { elasticDistance: 200, elasticBackTime: 2000 })
  let taps = 0
  panel.children[0]!.on('click', null, () => taps++)
  await draw([200, 300], [200, 200])
  finger('up', 200, 200)
  // Runs single frames until one moves the content less than 2 points; -9 only lets the first pass
  // in. From there on a press counts as a tap, though it still halts the glide.
  for (let before = -9; bar.value - before >= 2; await clock.advance(16)) before = bar.value
  tapAt(200, 200)
  const { value } = bar
  await clock.advance(200)
  expect([taps, bar.value]).toEqual([1, value])
  bar.value = 600
  await drag([200, 390], [200, 200])
  // At 1900 of 2000 ms less than a point of the 95 is left. It is slower than creeping, yet still
  // beyond the end, so the tap is refused.
  await clock.advance(1900)
  expect(bar.value - 600).toBeLessThan(2)
  tapAt(200, 200)
  expect(taps).toBe(1)
})

// In the third case the finger goes 10 sideways and 100 up, so the outer vertical bar has the
// longer way and wins. The fourth swaps the two distances, and the inner one wins.
test.each<[string, Partial<Panel>, Partial<Node>, [number, number], [inner: number, outer: number]]>([
  ['the inner one has the finger', {}, {}, [200, 100], [100, 0]],
  ['one that cannot move leaves it to the outer', {}, { height: 100 }, [200, 100], [0, 100]],
  ['a sideways one leaves it to the outer', { vScrollBarSkin: null, hScrollBarSkin: '' }, {}, [190, 100], [0, 100]],
  ['a sideways one keeps a sideways drag', { vScrollBarSkin: null, hScrollBarSkin: '' }, {}, [100, 190], [100, 0]],
])('a panel in a panel: %s', async (_, props, content, to, expected) => {
  const outer = scroller()
  const inner = scroller(props, content)
  outer.addChild(inner).size(300, 300)
  await drag([200, 200], to)
  expect([inner.hScrollBar.value + inner.vScrollBar.value, outer.vScrollBar.value]).toEqual(expected)
})

test('the wheel scrolls, unless it is off', () => {
  const { vScrollBar: bar } = scroller()
  const turn = () => {
    // Wheel events carry page coordinates, so the stage point (200, 200) is scaled by the fit and
    // moved by the canvas's corner.
    const { left, top } = stage.canvas.getBoundingClientRect()
    stage.canvas.dispatchEvent(
      new WheelEvent('wheel', { deltaY: 50, clientX: left + 200 * stage.fit, clientY: top + 200 * stage.fit }),
    )
  }
  turn()
  bar.wheelEnabled = false
  turn()
  expect(bar.value).toBe(50)
})

test('content that grows under the finger stays where it is', async () => {
  const panel = scroller()
  const { vScrollBar: bar } = panel
  Object.assign(bar, { elasticDistance: 200, value: 600 })
  await draw([200, 390], [200, 190])
  expect(bar.value).toBe(700)
  // The range grows from 600 to 1600, so 700 is no longer beyond the end and the next 10 points
  // count in full.
  panel.children[0]!.height = 2000
  finger('move', 200, 180)
  expect(bar.value).toBe(710)
  // Now the end is 700 and the value 10 past it. A held bar is not pulled back; only the release
  // sends it there.
  panel.children[0]!.height = 1100
  expect(bar.value).toBe(710)
  finger('up', 200, 180)
  await clock.advance(1000)
  expect(bar.value).toBe(700)
})
