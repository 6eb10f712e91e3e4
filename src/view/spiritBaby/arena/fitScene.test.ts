/*
 * Lays a scene of fixed size on stages of different shapes and checks its scale, its centring and
 * the mirrored pictures at its sides.
 */
import { Texture } from 'pixi.js'
import { afterEach, beforeAll, expect, test } from 'vitest'
import { Image, Node, stage } from '../../../engine'
import { startStage } from '../../../engine/display/testing'
import { fitScene, goOnBeside } from './fitScene'

beforeAll(startStage)
// The stage is shared, so scenes and size are reset for the next test.
afterEach(() => {
  stage.destroyChildren()
  stage.size(1334, 750)
})

/** Fills a scene of 2048 by 1536 points with a background. */
function open(rows: number): Image {
  const scene = stage.addChild(new Node()).size(2048, 1536)
  const ground = scene.addChild(new Image()).size(2048, 1536) as Image
  fitScene(scene, rows)
  goOnBeside(ground)
  return ground
}

// On the third stage 750 / 1000 = 0.75 is less than 1700 / 2048, so the scene is 0.75 * 2048 =
// 1536 wide.
test.each([
  ['a phone', 1334, 750, 945, 1334],
  ['a long phone', 1625, 750, 945, 1625],
  ['a longer one, which would cut off what is needed', 1700, 750, 1000, 1536],
  ['a tablet', 1334, 1000, 1152, 1334],
])('on %s a scene is as wide as the rows allow', (_, width, height, rows, wide) => {
  stage.size(width, height)
  const { scaleX, x, y } = open(rows).parent!
  expect(2048 * scaleX).toBeCloseTo(wide)
  expect([x, y]).toEqual([(width - 2048 * scaleX) / 2, (height - 1536 * scaleX) / 2])
})

test('a background goes on mirrored beside its scene, also a new one', () => {
  stage.size(1700, 750)
  const ground = open(1152)
  const [left, right] = ground.children as Image[]
  for (const texture of [new Texture(), new Texture()]) {
    ground.source = texture
    expect([left!.source, right!.source]).toEqual([texture, texture])
  }
  // With a `scaleX` of -1 a side reaches leftwards from its `x`: the right one from 4096 back to
  // 2048, the edge of the ground.
  const places = [left!, right!].map(({ x, width, scaleX }) => [x, x + width * scaleX])
  expect(places).toEqual([
    [0, -2048],
    [4096, 2048],
  ])
})
