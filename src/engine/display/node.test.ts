/*
 * Tests nodes on a real stage: relative places and sizes, drawing order, display events, clean-up,
 * touch, dragging and masks. The stage starts once and is emptied before each test, while
 * listeners put on the stage itself have to be taken off by the test that added them. Touch tests
 * send pointer events to the canvas and compare the names that listeners write down, so both the
 * receivers and their order count.
 */
import { Rectangle } from 'pixi.js'
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../common/clock'
import { listenerCount } from '../common/events'
import { tween } from '../common/tween'
import { Drawing } from './drawing'
import { Node, nodeCount } from './node'
import type { Touch } from './pointer'
import { stage } from './stage'

/**
 * The props are assigned one by one in the order written, before the children come in.
 */
const node = (props: Partial<Node> = {}, ...children: Node[]) => {
  const made = Object.assign(new Node(), props)
  made.addChildren(...children)
  return made
}

beforeAll(async () => {
  clock.hold()
  await stage.start(1334, 750)
})
beforeEach(() => stage.destroyChildren())

/**
 * Takes a point of the stage and turns it into a place in the window, so tests need not care how
 * the canvas is scaled or where it stands. The pointer id is the same each time, which makes down,
 * move and up one finger.
 */
const finger = (type: string, x: number, y: number) => {
  const { left, top } = stage.canvas.getBoundingClientRect()
  const at = { clientX: left + x * stage.fit, clientY: top + y * stage.fit }
  const more = { bubbles: true, isPrimary: true, pointerId: 1, pointerType: 'touch', button: 0 }
  stage.canvas.dispatchEvent(new PointerEvent(type, { ...at, ...more }))
}
const tap = (x: number, y: number) => {
  finger('pointerdown', x, y)
  finger('pointerup', x, y)
}

// Expected are x, y and width in a parent of 1000 by 500. `right: 10` with a width of 100 at scale
// 2 gives 1000 - 10 - 200 = 790. An anchor moves x but not the edge: `left: 10` with the anchor in
// the middle gives 10 + 50 = 60. Mirrored, the node reaches to the left of its x, so x is 110 for
// an edge at 10.
test.each<[string, Partial<Node>, [number, number, number]]>([
  ['left and right stretch', { left: 10, right: 30 }, [10, 0, 960]],
  ['right, with a scale', { right: 10, width: 100, scaleX: 2 }, [790, 0, 100]],
  ['the edge holds whatever the anchor', { left: 10, width: 100, anchorX: 0.5 }, [60, 0, 100]],
  ['mirrored about the left edge', { left: 10, width: 100, scaleX: -1 }, [110, 0, 100]],
  ['centre and bottom', { centerX: 5, bottom: -20, width: 100, height: 50 }, [455, 470, 100]],
  [
    'a centre with an anchor',
    { centerX: 0, centerY: 0, width: 100, height: 50, anchorX: 0.5, anchorY: 1 },
    [500, 275, 100],
  ],
])('relative place: %s', (_, rules, expected) => {
  const child = node(rules)
  const parent = node({}, child)
  // The size is set last, so the child has to be placed anew when its parent changes.
  parent.size(1000, 500)
  expect([child.x, child.y, child.width]).toEqual(expected)
})

test('a child that reaches over the edges does so once the parent has a size', () => {
  const child = node({ left: -20, right: -20, top: -5, bottom: -5 }, node({ width: 100, height: 100 }))
  const parent = node({ left: 0, right: 0 }, child)
  node({}, parent)
  parent.size(1000, 500)
  // Negative margins widen the child: 1000 + 20 + 20 = 1040 and 500 + 5 + 5 = 510.
  expect([child.x, child.y, child.width, child.height]).toEqual([-20, -5, 1040, 510])
})

test('a place written by code holds until the next change of size; a press moves nothing', () => {
  const child = node({ width: 100, height: 100, anchorX: 0.5, anchorY: 0.5, centerX: 0, left: null })
  const parent = node({ width: 1000, height: 500 }, child)
  child.x = 7
  child.scale(1.1)
  // Centring had put x at 500. Neither the written 7 nor the scale may call that rule up again;
  // only the new width of the parent does, with 600 / 2 = 300.
  expect(child.x).toBe(7)
  parent.width = 600
  expect(child.x).toBe(300)
})

test('a box without a size is as large as its visible children and stays centred', () => {
  const texts = [
    node({ width: 100, height: 20 }),
    node({ x: 110, width: 50, height: 20 }),
    node({ x: 900, width: 9, visible: false }),
  ]
  const row = node({}, ...texts)
  row.centerX = 0
  const parent = node({ width: 1000, height: 100 }, row)
  // The second child ends at 110 + 50 = 160, and the hidden one at 900 does not count. Centred,
  // that is (1000 - 160) / 2 = 420.
  expect([row.width, row.x]).toEqual([160, 420])
  texts[1]!.width = 90
  expect([row.width, row.x, parent.width]).toEqual([200, 400, 1000])
})

test('a z-order changes what is drawn above, not the index', () => {
  const [a, b, c] = [node(), node(), node()]
  const parent = node({}, a, b, c)
  a.zOrder = 100
  // Reads the order from the PixiJS children, as indices into a, b and c. A node that is none of
  // them shows as -1, which is why the last check looks at three entries only.
  const order = () => parent.pixi.children.map((it) => [a, b, c].findIndex((n) => n.pixi === it))
  expect(order()).toEqual([1, 2, 0])
  expect(parent.getChildIndex(a)).toBe(0)
  a.zOrder = 0
  expect(order()).toEqual([0, 1, 2])
  c.zOrder = -99
  parent.addChild(node())
  expect(order().slice(0, 3)).toEqual([2, 0, 1])
})

test('children come onto the stage before their parents, hidden ones too', () => {
  const heard: string[] = []
  const inner = node({ name: 'inner', visible: false })
  const outer = node({ name: 'outer' }, inner)
  for (const it of [outer, inner]) {
    it.on('display', null, () => heard.push(`+${it.name}`))
    it.on('undisplay', null, () => heard.push(`-${it.name}`))
  }
  stage.addChild(outer)
  // Must add no event: the hidden child was already told when it came onto the stage.
  inner.visible = true
  outer.removeSelf()
  expect(heard).toEqual(['+inner', '+outer', '-inner', '-outer'])
})

test('a destroyed node takes its timers, tweens and listeners along and bears late calls', async () => {
  // Compared with the counts at the start instead of zero, as earlier tests may leave nodes that
  // never were on the stage.
  const before = [nodeCount.now, clock.count, tween.count, listenerCount.now]
  const child = node({ width: 10 })
  const parent = node({}, child)
  stage.addChild(parent)
  let calls = 0
  clock.loop(10, child, () => calls++)
  tween.to(child, { x: 100 }, 100, undefined, () => calls++)
  child.on('click', null, () => calls++)
  parent.destroy()
  parent.destroy()
  // Long enough for many rounds of the loop and for the end of the tween, had they survived.
  await clock.advance(200)
  child.x = 5
  child.visible = true
  child.gray = true
  // The new node is destroyed by hand, so that the node count can match again whatever its
  // destroyed parent does with it.
  child.addChild(node()).destroy()
  expect(calls).toBe(0)
  expect([nodeCount.now, clock.count, tween.count, listenerCount.now]).toEqual(before)
})

test('touch: silent nodes block no sibling, pages shield what lies below, taps reach the stage', () => {
  const heard: string[] = []
  const hears = (name: string, it: Node) =>
    it.on('click', null, (touch: Touch) => heard.push(`${name}<${touch.target.name}`))
  const below = hears('below', node({ name: 'below', width: 400, height: 400 })) as Node
  const button = hears(
    'button',
    node({ name: 'button', x: 100, y: 100, width: 100, height: 100 }, node({ name: 'text', width: 100, height: 100 })),
  )
  // Lies over the button as a later sibling but has no listener, so the tap at 150, 150 must still
  // reach the button.
  const guide = node({ name: 'guide', width: 300, height: 400 })
  const page = node({ name: 'page', isPage: true, width: 300, height: 400 }, button as Node, guide)
  stage.addChildren(below, page)
  const onStage = () => heard.push('stage')
  stage.on('click', null, onStage)
  tap(150, 150)
  tap(250, 50)
  tap(350, 50)
  tap(1000, 700)
  // The target is the button, not the silent text in it. At 250, 50 the page keeps the tap from
  // `below`, and only the stage hears it; 350, 50 is beside the page.
  expect(heard).toEqual(['button<button', 'stage', 'stage', 'below<below', 'stage', 'stage'])
  heard.length = 0
  // Switched off, the page still shields `below`, though its button no longer hears. Only
  // `mouseThrough` lets the tap pass.
  page.mouseEnabled = false
  tap(150, 150)
  page.mouseThrough = true
  tap(150, 150)
  // The stage outlives the test, and with it this listener would too.
  stage.off('click', null, onStage)
  expect(heard).toEqual(['stage', 'below<below', 'stage'])
})

test('touch: hits children outside their parent and hit areas, but nothing in a node that is switched off', () => {
  const heard: string[] = []
  const hears = (name: string, props: Partial<Node>, ...children: Node[]) => {
    const it = node({ name, ...props }, ...children)
    it.on('click', null, () => heard.push(name))
    return it
  }
  const outside = hears('outside', { x: 200, width: 50, height: 50 })
  const small = hears('small', { width: 10, height: 10, mouseThrough: true }, outside)
  const off = node({ y: 300, width: 100, height: 100, mouseEnabled: false }, hears('off', { width: 100, height: 100 }))
  const shaped = hears('shaped', { x: 500, width: 10, height: 10 })
  // In the node's own coordinates: the tap at 480 is -20 here and hits, while 505 is 5 and misses,
  // although it lies within the node's width.
  shaped.hitArea = { contains: (x, y) => x > -50 && x < 0 && y >= 0 && y < 50 }
  stage.addChildren(hears('ground', { width: 600, height: 600 }), small, off, shaped)
  for (const [x, y] of [
    [225, 25],
    [5, 5],
    [50, 350],
    [480, 20],
    [505, 5],
  ] as const)
    tap(x, y)
  // The first tap gives two names, because it rises from `outside` to its parent `small`, which is
  // itself too small to be hit there.
  expect(heard).toEqual(['outside', 'small', 'ground', 'ground', 'shaped', 'ground'])
})

test('a dragged node keeps the grab offset through scaled parents and tells its end once', () => {
  const piece = node({ width: 100, height: 100, x: 10, y: 10 })
  const board = node({ x: 100, y: 100, scaleX: 2, scaleY: 2 }, piece)
  stage.addChild(board)
  let ended = 0
  piece.on('press', piece, piece.startDrag)
  piece.on('dragend', null, () => ended++)
  finger('pointerdown', 140, 140)
  finger('pointermove', 340, 240)
  // The finger goes down at (140 - 100) / 2 = 20 on the board, 10 into the piece. At 340, 240 it
  // is at 120, 70 on the board, and less the 10 that makes 110, 60.
  expect([piece.x, piece.y]).toEqual([110, 60])
  finger('pointerup', 340, 240)
  finger('pointermove', 500, 500)
  expect([piece.x, ended]).toEqual([110, 1])
})

test('an empty drawing as mask hides everything, a pie shows its sector', () => {
  const disc = new Drawing().circle(100, 100, 100, '#ff0000')
  const mask = new Drawing()
  disc.mask = mask
  disc.size(200, 200)
  stage.addChild(disc)
  const red = (x: number, y: number) => {
    const frame = new Rectangle(0, 0, 200, 200)
    // At resolution 1 a pixel is a point of the stage; each takes four bytes, red first.
    const { pixels, width } = stage.renderer.extract.pixels({ target: stage.pixi, frame, resolution: 1 })
    return pixels[(y * width + x) * 4]
  }
  expect(red(150, 150)).toBe(0)
  mask.pie(100, 100, 100, 0, 90)
  // Angles run from the right towards the bottom, so 0 to 90 shows the lower right quarter and
  // leaves the lower left hidden.
  expect([red(130, 130), red(70, 130)]).toEqual([255, 0])
  mask.destroy()
  // Destroying the mask also takes it off the disc, which is then whole again.
  expect([disc.mask, red(70, 130)]).toEqual([null, 255])
})
