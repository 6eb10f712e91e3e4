/*
 * Follows one looping hand through its slide, rest, restart and closing, with the target in a
 * moved and scaled parent: 100 + 2 * 150 = 400 and 50 + 2 * 100 = 250.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { clock, Node, stage } from '../../engine'
import { startStage } from '../../engine/display/testing'
import { guideFingerRuntime } from './guideFingerRuntime'

beforeAll(startStage)

test('the hand slides to the target, rests, and starts again until it is closed', async () => {
  const boxes = [new Node(), new Node()]
  stage.addChildren(...boxes)
  boxes[0]!.pos(100, 50).scale(2)
  const target = boxes[0]!.addChild(new Node()).pos(150, 100)
  const hand = boxes[1]!.addChild(new guideFingerRuntime())
  hand.pos(20, 10)
  const at = () => [Math.round(hand.x), Math.round(hand.y)]
  const page = {}
  const rested = vi.fn(() => hand.setCurrentPos({ x: 20, y: 10 }))
  hand.setIsLoop(true)
  hand.setIsLoopGuidePos(true)
  hand.tweenToTarget(target, 2500, page, rested, 1000)
  await clock.advance(2500)
  expect([at(), rested.mock.calls.length]).toEqual([[400, 250], 0])
  await clock.advance(1000)
  expect(rested).toHaveBeenCalledOnce()
  // Half of the second slide from (20, 10) to (400, 250) gives (210, 130).
  await clock.advance(1250)
  expect(at()).toEqual([210, 130])
  await clock.advance(1300)
  // The rest has begun and belongs to `page`, so the callback still comes a second time; then the
  // loop ends, as the hand has no parent.
  hand.closeSelf()
  await clock.advance(5000)
  expect([hand.parent, hand.visible, rested.mock.calls.length]).toEqual([null, false, 2])
})
