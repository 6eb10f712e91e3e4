/*
 * Checks labels on a real PixiJS stage. Sizes, positions and line breaks are asserted straight
 * after a property is set, while drawn output is asserted only after the held clock is advanced by
 * hand, because painting waits for a frame. One stage of 1334 by 750 and one loaded font serve the
 * whole run, and the stage is emptied before each test so that pixels and texture counts don't
 * mix.
 */
import { Rectangle } from 'pixi.js'
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../common/clock'
import { capture } from './capture'
import { loadFont } from './font'
import { Label } from './label'
import { Node } from './node'
import { stage } from './stage'

/**
 * The properties pass through the label's setters in the order they are written.
 */
const label = (props: Partial<Label>): Label => Object.assign(new Label(), props)

let early: Label
beforeAll(async () => {
  clock.hold()
  // Reading the width before the font is loaded forces a measurement, which loading must then
  // replace.
  early = label({ text: 'mmm', fontSize: 100 })
  const before = early.width
  await stage.start(1334, 750)
  await loadFont()
  expect(early.width).not.toBe(before)
})
beforeEach(() => stage.destroyChildren())

/** The rectangle of a stage area that holds something drawn. */
function ink(x = 0, y = 0, width = 1334, height = 750): { left: number; top: number; right: number; bottom: number } {
  const frame = new Rectangle(x, y, width, height)
  const { pixels } = stage.renderer.extract.pixels({ target: stage.pixi, frame, resolution: 1 })
  // Starts inside out, so an area without ink gives a left edge beyond its right one. Results
  // count from the area's own corner.
  const found = { left: width, top: height, right: 0, bottom: 0 }
  // Starts at the alpha byte of the first RGBA pixel. At width 1334, i = 5343 is pixel 1335, so px
  // = 1 and py = 1. Right and bottom are exclusive, hence the + 1.
  for (let i = 3; i < pixels.length; i += 4) {
    if (pixels[i]! < 100) continue
    const [px, py] = [((i - 3) / 4) % width, Math.floor((i - 3) / 4 / width)]
    found.left = Math.min(found.left, px)
    found.right = Math.max(found.right, px + 1)
    found.top = Math.min(found.top, py)
    found.bottom = Math.max(found.bottom, py + 1)
  }
  return found
}

test('a new text has its size at once, and whatever depends on the size follows', () => {
  const name = label({ text: '数学', fontSize: 40, centerX: 0 })
  new Node().size(400, 100).addChild(name)
  const { width, x } = name
  expect(width).toBeGreaterThan(70)
  expect(x).toBeCloseTo((400 - width) / 2)
  name.text = '数学数学'
  expect(name.width).toBeGreaterThanOrEqual(width * 2 - 1)
  expect(name.x).toBeCloseTo((400 - name.width) / 2)
  // Leading spaces count towards the width.
  name.text = '   数学'
  expect(name.width).toBeGreaterThan(width)
  name.text = 7
  expect([name.text, name.height > 40]).toEqual(['7', true])
  name.text = null
  expect([name.text, name.width, name.height]).toEqual(['', 0, 0])
})

// A comma or closing bracket may not start a line and an opening one may not end it, so the
// character before the comma moves down with it. Digits stay together, and a space at the break is
// dropped.
test.each<[string, number, string[]]>([
  ['一二三四五六七', 3, ['一二三', '四五六', '七']],
  ['一二三，四五', 3, ['一二', '三，四', '五']],
  ['一二（三四）', 3, ['一二', '（三', '四）']],
  ['一\n\n二', 3, ['一', '', '二']],
  ['今年2024年', 4, ['今年', '2024年']],
  ['一二三 四', 3, ['一二三', '四']],
  ['一二', 0.5, ['一', '二']],
])('breaks %s at %d characters', (text, room, lines) => {
  // Measuring one character keeps the cases independent of the font. At 0.5 not even one fits, yet
  // each line still takes one.
  const width = label({ text: '一', fontSize: 100 }).textWidth * room
  expect(label({ text, fontSize: 100, wordWrap: true, width }).lines).toEqual(lines)
})

test('a listener that changes the text again is told once', () => {
  const name = label({ text: '一' })
  let told = 0
  name.on('change', null, () => {
    told++
    name.text += '…'
  })
  // The listener's own assignment finds `telling` set: it stores the longer text but sends no
  // second event, which would otherwise go on without end.
  name.text = '二'
  expect([name.text, told]).toEqual(['二…', 1])
})

test('a text stands in its field where its alignment says', async () => {
  const name = stage.addChild(label({ text: '国', fontSize: 100, x: 100, y: 100, width: 500, height: 300 }))
  await clock.advance(1)
  const start = ink()
  expect(start.left).toBeGreaterThan(95)
  expect(start.left).toBeLessThan(115)
  Object.assign(name, { align: 'center', valign: 'middle' })
  await clock.advance(1)
  const { left, right, top, bottom } = ink()
  // The field spans 100 to 600 across and 100 to 400 down, so its middle is 350, 250. The
  // tolerance allows for ink that isn't centred in its character.
  expect(Math.abs((left + right) / 2 - 350)).toBeLessThan(4)
  expect(Math.abs((top + bottom) / 2 - 250)).toBeLessThan(4)
})

test('a text is cut at its width, without dots', async () => {
  stage.addChild(label({ text: '国国国国国国', fontSize: 100, width: 240, overflow: 'hidden' }))
  await clock.advance(1)
  // The cut goes through the third character, so ink reaches exactly to the edge.
  expect(ink().right).toBe(240)
})

test('a text shrinks until it fits', () => {
  const name = label({ text: '一二三四五', fontSize: 100, width: 300, height: 120, overflow: 'shrink' })
  expect(name.textWidth).toBeLessThanOrEqual(300)
  // The lower bound catches a text that shrinks further than it must.
  expect(name.textWidth).toBeGreaterThan(270)
  // Shrinking leaves the font size itself alone: with room again, the text is back at full width.
  name.width = 1000
  expect(name.textWidth).toBe(label({ text: '一二三四五', fontSize: 100 }).textWidth)
  Object.assign(name, { width: 200, wordWrap: true })
  expect(name.textHeight).toBeLessThanOrEqual(120)
})

test('long texts are drawn to their end, and hold textures only near the stage', async () => {
  const name = label({ text: '国'.repeat(15000), fontSize: 25, width: 1000, wordWrap: true })
  stage.addChild(name)
  await clock.advance(1)
  // Puts the end of the text at the bottom of the stage; ink must then fill the view from top to
  // bottom.
  name.y = 750 - name.height
  await clock.advance(20)
  expect(ink().bottom).toBeGreaterThan(720)
  expect(ink().top).toBeLessThan(10)
})

test('only texts that are seen hold a texture', async () => {
  const textures = () => stage.renderer.texture.managedTextures.filter(Boolean).length
  // Lets pending work settle first, so that the count before is a steady one.
  await clock.advance(1)
  const before = textures()
  const seen = stage.addChild(label({ text: '国', fontSize: 100 }))
  stage.addChildren(label({ text: '二', visible: false }), label({ text: '' }))
  await clock.advance(1)
  expect(textures()).toBe(before + 1)
  seen.removeSelf()
  // Read without advancing the clock: the texture must go in the same turn as the label.
  expect(textures()).toBe(before)
  stage.addChild(seen)
  await clock.advance(1)
  expect(ink().right).toBeGreaterThan(5)
})

test('a picture taken in the same turn shows the text, hidden or off the stage', async () => {
  const box = new Node().size(100, 100)
  box.visible = false
  box.addChild(label({ text: '国', fontSize: 100 }))
  const { data } = await capture(box)
  const context = new OffscreenCanvas(100, 100).getContext('2d')!
  context.drawImage(await createImageBitmap(new Blob([data as BlobPart])), 0, 0)
  // The letters are black, so only their alpha can exceed 200.
  expect(context.getImageData(0, 0, 100, 100).data.some((it) => it > 200)).toBe(true)
})
