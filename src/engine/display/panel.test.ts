/*
 * Checks how a panel clips what it draws and hears, and how its scroll range and offsets follow
 * its content. The tests share one stage, started once and emptied before each of them, so each
 * adds its own nodes. Clipping is read back as pixels, while touches and scrolling go through
 * simulated taps and drags in stage points.
 */
import { Rectangle } from 'pixi.js'
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { Drawing } from './drawing'
import { Node } from './node'
import { Panel } from './panel'
import { stage } from './stage'
import { drag, startStage, tapAt } from './testing'

beforeAll(startStage)
beforeEach(() => stage.destroyChildren())

/**
 * Assigning runs the setters in the order of the keys, so sizes and rules take effect as in real
 * use.
 */
const node = (props: Partial<Node>) => Object.assign(new Node(), props)
const panelWith = (...children: Node[]) => {
  const panel = new Panel()
  panel.size(400, 300)
  panel.addChildren(...children)
  return panel
}

/** Whether a stage point is red on the canvas, and in a capture. */
function red(x: number, y: number): [boolean, boolean] {
  const { renderer, pixi: container, fit } = stage
  renderer.render(container)
  const { gl } = renderer
  const ratio = gl.drawingBufferWidth / 1334
  const pixel = new Uint8Array(4)
  // WebGL counts rows from the bottom, so y is turned over: in a buffer 750 high at ratio 1, y =
  // 90 reads row 659.
  gl.readPixels(x * ratio, gl.drawingBufferHeight - 1 - y * ratio, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel)
  const frame = new Rectangle(0, 0, 1334 * fit, 750 * fit)
  // The frame is 1334 * fit wide and the resolution 1 / fit, which gives one pixel for each stage
  // point.
  const { pixels, width } = renderer.extract.pixels({ target: container, frame, resolution: 1 / fit })
  // Any red counts, since the grey filter leaves the ground only a part of it.
  return [pixel[0]! > 0, pixels[(y * width + x) * 4]! > 0]
}
const ground = () => {
  const it = new Drawing().rect(0, 0, 1000, 1000, '#ff0000')
  it.size(1000, 1000)
  return it
}
const grey = (it: Node) => Object.assign(it, { gray: true })

// a window of 400 by 300 at (100, 100)
test.each<[string, () => Node]>([
  ['by itself', () => panelWith(ground()).pos(100, 100)],
  ['scaled', () => panelWith(ground()).pos(100, 100).size(200, 100).scale(2, 3)],
  ['turned', () => Object.assign(panelWith(ground()).pos(500, 100).size(300, 400), { rotation: 90 })],
  ['with a filter inside', () => panelWith(grey(ground())).pos(100, 100)],
  ['with a filter round it', () => grey(panelWith(ground())).pos(100, 100)],
  [
    'in a larger one that is scrolled',
    () => {
      const outer = panelWith(panelWith(ground()).pos(150, 0).size(600, 900), node({ width: 2000, height: 10 }))
      // The inner window starts at 150, so this brings its left edge onto the outer one's.
      outer.hScrollBar.value = 150
      return outer.pos(100, 100)
    },
  ],
])('a panel draws nothing outside its window: %s', (_, make) => {
  // Each case covers x 100 to 500 and y 100 to 400: 200 by 100 scaled by 2 and 3, say, or 300 by
  // 400 turned about (500, 100).
  stage.addChild(make())
  const inside = [
    [110, 110],
    [490, 390],
  ] as const
  const outside = [
    [90, 200],
    [510, 200],
    [300, 90],
    [300, 410],
  ] as const
  expect(inside.map(([x, y]) => red(x, y))).toEqual(inside.map(() => [true, true]))
  expect(outside.map(([x, y]) => red(x, y))).toEqual(outside.map(() => [false, false]))
})

test('a panel takes no touches outside its window', () => {
  const content = ground()
  let taps = 0
  content.on('click', null, () => taps++)
  stage.addChild(panelWith(content)).pos(100, 100)
  // Only this tap counts: the window ends at x = 500 and y = 400, though the content goes on
  // beneath the other two.
  tapAt(490, 390)
  tapAt(510, 390)
  tapAt(490, 410)
  expect(taps).toBe(1)
})

test('the range follows the content, also of a panel that is hidden or off the stage', () => {
  const child = node({ width: 1000, height: 700 })
  const panel = panelWith(child)
  const { hScrollBar: h, vScrollBar: v } = panel
  panel.visible = false
  expect([h.max, v.max]).toEqual([600, 400])
  // Scaling doesn't call the parent's `contentChanged`, yet the range must follow: 1000 * 0.5 -
  // 400 = 100.
  child.scale(0.5)
  expect([h.max, v.max]).toEqual([100, 50])
  child.scale(1)
  h.value = 5000
  expect(h.value).toBe(600)
  child.width = 900
  // A shrinking range pulls the value along: 900 - 400 = 500.
  expect(h.value).toBe(500)
  panel.width = 500
  expect(h.value).toBe(400)
  // A maximum set by hand holds against new content until null hands it back to measuring: 1500 -
  // 500 = 1000.
  h.max = 700
  child.width = 1500
  expect(h.max).toBe(700)
  h.max = null
  expect(h.max).toBe(1000)
  h.min = 50
  h.value = 0
  expect(h.value).toBe(50)
})

test('without bars a panel only clips, and leaves the finger to the panel round it', async () => {
  const panel = panelWith(node({ width: 1000, height: 700 }))
  const outer = panelWith(panel, node({ height: 900 }))
  outer.vScrollBarSkin = ''
  stage.addChild(outer)
  // The inner panel has 400 points of its own to scroll, so its 0 shows that it left the drag
  // alone.
  await drag([200, 250], [200, 150])
  expect([panel.vScrollBar.value, outer.vScrollBar.value]).toEqual([0, 100])
})

test('children keep their order, indexes and places, and know where they stand when scrolled', () => {
  const [a, b] = [node({ width: 1000, height: 10 }), node({ x: 500, y: 20, right: 0, width: 50 })]
  const panel = panelWith(a, b)
  panel.hScrollBarSkin = ''
  panel.vScrollBarSkin = ''
  stage.addChild(panel)
  // The rule `right` wins over the x given: 400 - 0 - 50 = 350.
  expect([panel.numChildren, panel.getChildIndex(b), b.x]).toEqual([2, 1, 350])
  a.zOrder = 1
  panel.hScrollBar.value = 100
  expect([a.toStage().x, b.toStage().x]).toEqual([-100, 250])
})

test('a scaled panel follows the finger at its own measure', async () => {
  const panel = panelWith(node({ width: 1000, height: 700 }))
  panel.scale(2)
  panel.vScrollBarSkin = ''
  stage.addChild(panel)
  // 200 stage points are 100 of the panel's own at scale 2.
  await drag([200, 500], [200, 300])
  expect(panel.vScrollBar.value).toBe(100)
})

test('a bar that is seen can be dragged itself', async () => {
  const panel = panelWith(node({ width: 400, height: 1200 }))
  panel.vScrollBarSkin = 'bar.png'
  for (const part of panel.vScrollBar.children) part.width = 20
  stage.addChild(panel)
  // 300 points of window over 1200 of content: the thumb has a quarter of the track
  await drag([390, 40], [390, 150])
  expect(Math.round(panel.vScrollBar.value)).toBe(450)
  // Content lower than the window leaves nothing to scroll, so the bar's parts hide.
  panel.children[0]!.height = 200
  expect(panel.vScrollBar.children.map((part) => part.visible)).toEqual([false, false])
})
