/*
 * Drives the pulse and the ring with the engine's clock moved by hand, so each check falls at a
 * known moment of the motion.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { clock, Node } from '../../engine'
import { startStage } from '../../engine/display/testing'
import { annularPro } from './annularPro'
import { BreathingAui } from './BreathingAui'

beforeAll(startStage)

// The click comes halfway through a swing and must put the scale back to 1 at once; 516 later it
// is at 1.1, halfway to 1.2. The last wait proves that nothing moves after the stop.
test('a pulse swings to its range and back, begins anew from the usual size, and stops there', async () => {
  const owner = new Node()
  const pulse = owner.addScript(new BreathingAui())
  pulse.startPlay()
  await clock.advance(1000)
  expect(owner.scaleX).toBeCloseTo(1.2)
  await clock.advance(1016)
  expect(owner.scaleY).toBeCloseTo(1)
  await clock.advance(500)
  pulse.onClickPlay()
  expect(owner.scaleX).toBe(1)
  await clock.advance(516)
  expect(owner.scaleX).toBeCloseTo(1.1)
  pulse.stopAui()
  await clock.advance(500)
  expect(owner.scaleX).toBe(1)
})

// Steps are 10 degrees: 0 to 25 ends on 30, a full turn is held at 359.9, and 15 to -10 stops at
// 0.
test.each([
  ['in whole steps', 0, 25, true, [10, 20, 30]],
  ['never quite round', 340, 360, true, [350, 359.9]],
  ['back to its start', 15, -10, false, [5, 0]],
])('a ring opens and closes %s', async (_, from, to, grows, drawn) => {
  const ring = new annularPro()
  ring.size(100, 100)
  ring.initPie(from)
  // Spied on only after initPie, so that just the drawings caused by setValue are counted.
  const pie = vi.spyOn(ring, 'pie')
  ring.setValue(to, grows)
  await clock.advance(1000)
  expect(pie.mock.calls.map(([, , , , end]) => end)).toEqual(drawn)
  expect(ring.mDrawEnd).toBe(true)
})
