/*
 * Checks sliders on the real stage, by code and by pointer events sent to its canvas, and a
 * progress bar that stays off it. The stage is started once and emptied before each test. Places
 * are stage points, so a slider's own x is 100 less.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { ProgressBar } from './progressBar'
import { Slider } from './slider'
import { stage } from './stage'
import { finger, startStage, tapAt } from './testing'

beforeAll(startStage)
beforeEach(() => stage.destroyChildren())

/** 400 points long from x 100, with a handle of 20: a step of the value is 3.8 points. */
function slider<T extends Slider>(made: T): T {
  made.pos(100, 100).size(400, 30)
  made.handle.size(20, 30)
  return stage.addChild(made)
}

test('the value is a whole number between the ends, and every change is told', () => {
  const it = slider(new Slider())
  const heard: number[] = []
  it.changeHandler = (value) => heard.push(value)
  for (const value of [40.4, 40, 500, -3]) it.value = value
  it.value = 90
  // The new end pulls 90 down to 50 and tells it. The handle stands at 380, the far end of its
  // way.
  it.max = 50
  expect(heard).toEqual([40, 100, 0, 90, 50])
  expect(it.handle.x).toBe(380)
})

test('the handle follows the finger, a press on the track brings it there', () => {
  const it = slider(new Slider())
  finger('down', 105, 110)
  finger('move', 295, 300)
  expect(it.value).toBe(50)
  finger('up', 295, 300)
  finger('move', 400, 110)
  expect(it.value).toBe(50)
  tapAt(205, 110)
  expect(it.value).toBe(25)
  it.trackEnabled = false
  tapAt(400, 110)
  expect(it.value).toBe(25)
})

test('a subclass can let a press on the track drag as well', () => {
  class Jumping extends Slider {
    protected override pressTrack(): void {
      // Has to come first: it puts the handle at 190, so the finger at 200 holds it 10 from its
      // edge. The move to 238 then gives 228 / 380, which is 60.
      super.pressTrack()
      this.holdHandle()
    }
  }
  const it = slider(new Jumping())
  finger('down', 300, 110)
  expect(it.value).toBe(50)
  finger('move', 338, 110)
  finger('up', 338, 110)
  expect(it.value).toBe(60)
})

test('a progress bar fills as far as its value says', () => {
  const it = Object.assign(new ProgressBar(), { skin: 'a/track.png', width: 200, height: 20 })
  const heard: number[] = []
  it.changeHandler = (value) => heard.push(value)
  it.value = 0.25
  it.value = 7
  it.value = 0.5
  it.width = 300
  expect([it.bar.width, it.bar.skin, heard]).toEqual([150, 'a/track$bar.png', [0.25, 1, 0.5]])
})
