/*
 * Checks controls by what they draw and by the events they send. Small pictures of coloured cells
 * are put into the loader under a name, which then serves as a skin. A line of the stage is read
 * back as a string of letters, so that an expected string shows colour and place at once. The
 * stage is emptied before each test, while the pictures stay for all of them.
 */
import { CanvasSource, Rectangle, Texture } from 'pixi.js'
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../common/clock'
import { loader } from '../common/loader'
import { Button } from './button'
import { CheckBox } from './checkBox'
import { Clip } from './clip'
import { FontClip } from './digits'
import { Node } from './node'
import { Photo } from './photo'
import type { Touch } from './pointer'
import { stage } from './stage'
import { startStage, tapAt } from './testing'

/** A picture of cells, each 10 by 10 and of one colour. */
function picture(path: string, rows: string[][]): void {
  const resource = document.createElement('canvas')
  resource.width = rows[0]!.length * 10
  resource.height = rows.length * 10
  const context = resource.getContext('2d')!
  rows.forEach((row, y) => {
    row.forEach((color, x) => {
      context.fillStyle = color
      context.fillRect(x * 10, y * 10, 10, 10)
    })
  })
  loader.put(path, new Texture({ source: new CanvasSource({ resource }) }), 'image')
}

/** What is drawn along a line of the stage, one letter for every ten points. */
function colors(y: number, length: number): string {
  const frame = new Rectangle(0, y, length * 10, 1)
  const { pixels } = stage.renderer.extract.pixels({ target: stage.pixi, frame, resolution: 1 })
  let found = ''
  // Reads the middle of each ten points, away from the borders between cells. The frame is one
  // point high, so the pixel at x starts at byte x * 4.
  for (let x = 5; x < length * 10; x += 10) {
    const [r = 0, g = 0, b = 0] = pixels.slice(x * 4, x * 4 + 3)
    // The CSS colour green has a green value of just 128, hence the lower limit. Where nothing is
    // drawn, a blank is noted.
    found += r > 200 ? 'r' : g > 100 ? 'g' : b > 200 ? 'b' : ' '
  }
  return found
}

beforeAll(async () => {
  await startStage()
  picture('strip', [['red', 'green', 'blue']])
  picture('states', [['red'], ['green']])
})
beforeEach(() => stage.destroyChildren())

// The strip is 30 by 10 and has to cover the field. For 20 by 20 it doubles to 60 by 20, and the
// middle 20 are green; for 60 by 10 it doubles as well and loses 5 above and below.
test.each([
  ['cut at the sides', 20, 20, 'gg        '],
  ['cut above and below', 60, 10, 'rrggbb    '],
])('a photo keeps its proportions: %s', (_, width, height, seen) => {
  stage.addChild(Object.assign(new Photo(), { skin: 'strip', width, height }))
  expect(colors(5, 10)).toBe(seen)
})

// Each glyph is 10 wide. Three of them in a width of 70 start at (70 - 30) / 2 = 20; in a width of
// 10 they start at -10, which x = 20 moves to 10. A spaceX of -10 puts both glyphs on one spot,
// where the later one covers the first.
test.each<[string, Partial<FontClip>, string]>([
  ['a number', { value: 21 as unknown as string }, 'bg        '],
  ['what the sheet lacks leaves a gap', { value: '1 x3' }, 'g         '],
  ['centred in its field', { value: '012', width: 70, align: 'center' }, '  rgb     '],
  ['centred though wider', { value: '012', width: 10, align: 'center', x: 20 }, ' rgb      '],
  ['with room between', { value: '012', spaceX: 10 }, 'r g b     '],
  ['overlapping', { value: '02', spaceX: -10 }, 'b         '],
  ['centred by its parent', { value: '01', centerX: 0 }, '    rg    '],
])('digits: %s', (_, props, expected) => {
  const row = stage.addChild(new Node())
  row.width = 100
  const digits = row.addChild(Object.assign(new FontClip(), { skin: 'strip', sheet: '012', ...props }))
  expect(colors(5, 10)).toBe(expected)
  // The text reads back whole, also with characters that the sheet lacks.
  expect(digits.value).toBe(String(props.value))
})

test('digits follow a new value, sheet and skin, and stay centred', () => {
  const digits: FontClip = new FontClip()
  // Sheet and value are set as numbers and before any skin, so the glyphs have to appear once the
  // skin comes.
  Object.assign(digits, { sheet: 210, centerX: 0, value: 2 })
  stage.addChild(Object.assign(new Node(), { width: 100 })).addChild(digits)
  digits.skin = 'strip'
  digits.value = '2000'
  // In the sheet 210 the digit 2 is the red cell and 0 the blue one. Four glyphs take 40 of 100
  // points and so start at 30; the sheet 012 swaps the two colours and moves nothing.
  expect(colors(5, 10)).toBe('   rbbb   ')
  digits.sheet = '012'
  expect(colors(5, 10)).toBe('   brrr   ')
})

test('a clip shows one frame and plays on', async () => {
  const clip = stage.addChild(Object.assign(new Clip(), { clipX: 3, interval: 100, skin: 'strip', index: 1 }))
  expect([clip.width, colors(5, 2)]).toEqual([10, 'g '])
  clip.loop = false
  let ended = 0
  clip.on('complete', null, () => ended++)
  clip.play()
  // One interval of 100 has passed: the clip went from frame 1 to 2, its last, and has not ended
  // yet.
  await clock.advance(110)
  expect([colors(5, 2), ended]).toEqual(['b ', 0])
  await clock.advance(1000)
  // The last frame stays, and the event came once although ten more intervals went by.
  expect([clip.index, ended]).toEqual([2, 1])
})

test('a box learns which button was hit, never its text; a disabled one lets the tap through', () => {
  const heard: string[] = []
  const named = (name: string, x: number) =>
    Object.assign(new Button(), { name, x, label: '一二三', labelSize: 50, width: 100, height: 100 })
  const [one, two] = [named('one', 0), named('two', 100)]
  const box = stage.addChild(new Node())
  box.addChildren(one, two)
  box.name = 'box'
  box.on('click', null, ({ target }: Touch) => heard.push(target.name))
  two.disabled = true
  // This point lies on the text of the first button, yet the target has to be the button.
  tapAt(50, 50)
  tapAt(150, 50)
  expect(heard).toEqual(['one', 'box'])
  // The node that draws the label is not counted among the children.
  expect([one.label, one.numChildren]).toEqual(['一二三', 0])
})

test('a check box changes by taps, and tells only those', () => {
  const check = stage.addChild(Object.assign(new CheckBox(), { skin: 'states', stateNum: 2 }))
  const heard: boolean[] = []
  check.on('change', null, (on: boolean) => heard.push(on))
  // Set by code, and as a number: it reads back as true, shows the second state and is missing
  // from what was heard.
  check.selected = 1
  expect([check.selected, check.height, colors(5, 1)]).toEqual([true, 10, 'g'])
  tapAt(5, 5)
  expect([check.selected, colors(5, 1)]).toEqual([false, 'r'])
  tapAt(5, 5)
  expect(heard).toEqual([false, true])
})
