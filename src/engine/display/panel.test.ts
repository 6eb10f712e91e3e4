import { Rectangle } from 'pixi.js'
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { Drawing } from './drawing'
import { Node } from './node'
import { Panel } from './panel'
import { stage } from './stage'
import { drag, startStage, tap } from './testing'

beforeAll(startStage)
beforeEach(() => stage.destroyChildren())

const node = (props: Partial<Node>) => Object.assign(new Node(), props)
const panelWith = (...children: Node[]) => {
  const panel = new Panel()
  panel.size(400, 300)
  panel.addChildren(...children)
  return panel
}

test('cuts off what it draws and what it takes touches for', () => {
  const red = new Drawing().rect(0, 0, 1000, 1000, '#ff0000')
  red.size(1000, 1000)
  let taps = 0
  red.on('click', null, () => taps++)
  stage.addChild(panelWith(red)).pos(100, 100)
  const at = (x: number, y: number) => {
    const frame = new Rectangle(0, 0, 1334, 750)
    const { pixels, width } = stage.renderer.extract.pixels({ target: stage.container, frame, resolution: 1 })
    return pixels[(y * width + x) * 4]
  }
  expect([at(110, 110), at(490, 390), at(510, 390), at(490, 410)]).toEqual([255, 255, 0, 0])
  tap(490, 390)
  tap(510, 390)
  tap(490, 410)
  expect(taps).toBe(1)
})

test('its range follows what is in it, hidden and off the stage too', () => {
  const child = node({ width: 1000, height: 700 })
  const panel = panelWith(child)
  const { hScrollBar: h, vScrollBar: v } = panel
  panel.visible = false
  expect([h.max, v.max]).toEqual([600, 400])
  child.scale(0.5)
  expect([h.max, v.max]).toEqual([100, 50])
  child.scale(1)
  h.value = 5000
  expect(h.value).toBe(600)
  child.width = 900
  expect(h.value).toBe(500)
  panel.width = 500
  expect(h.value).toBe(400)
  h.max = 700
  child.width = 1500
  expect(h.max).toBe(700)
  h.max = null
  expect(h.max).toBe(1000)
  h.min = 50
  h.value = 0
  expect(h.value).toBe(50)
})

test('without bars it only clips, and leaves the finger to others', async () => {
  const panel = panelWith(node({ width: 1000, height: 700 }))
  const outer = panelWith(panel, node({ height: 900 }))
  outer.vScrollBarSkin = ''
  stage.addChild(outer)
  await drag([200, 250], [200, 150])
  expect([panel.vScrollBar.value, outer.vScrollBar.value]).toEqual([0, 100])
})

test('children keep their order, indexes and places, and know where they stand when scrolled', () => {
  const [a, b] = [node({ width: 1000, height: 10 }), node({ x: 500, y: 20, right: 0, width: 50 })]
  const panel = panelWith(a, b)
  panel.hScrollBarSkin = ''
  panel.vScrollBarSkin = ''
  stage.addChild(panel)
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
  panel.children[0]!.height = 200
  expect(panel.vScrollBar.children.map((part) => part.visible)).toEqual([false, false])
})
