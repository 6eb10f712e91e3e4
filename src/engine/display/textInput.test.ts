/*
 * Tests how a text field on the stage works together with the browser's own input element, which
 * is there while the user types. Keys, input methods and touches go through the browser, while the
 * engine's time moves on by the clock that the test holds. The stage is shared, so tests that
 * resize the window end by setting it back to 1334 by 750, where one stage point is one page
 * pixel.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { clock } from '../common/clock'
import { Drawing } from './drawing'
import { Node } from './node'
import { stage } from './stage'
import { startStage, tapAt, touch } from './testing'
import { admit, TextInput } from './textInput'

const input = (props: Partial<TextInput>): TextInput =>
  stage.addChild(Object.assign(new TextInput(), { x: 100, y: 100, width: 400, height: 50, fontSize: 30, ...props }))
const field = () => document.querySelector('input')
const touchScreen = () => vi.spyOn(navigator, 'maxTouchPoints', 'get').mockReturnValue(5)

/** What follows a leading 12. */
const shorten = (typed: string) => /^12(.+)/.exec(typed)?.[1]

beforeAll(startStage)
beforeEach(() => stage.destroyChildren())

// Each row gives the typed text, the caret in it, the limits, and the text and caret that remain.
// What is too much goes from before the caret: "abXYcd" with the caret at 4 loses its Y. The
// shortening is tried when the text is too long: "+12 345" becomes "12345", then "345". Where that
// is still too long, as with at most 2, or doesn't apply, as with "67890", the text is cut
// instead.
test.each([
  ['ab1c2', 5, { restrict: '0-9' }, '12', 2],
  ['１３a8', 4, { restrict: '0-9' }, '138', 3],
  ['abXYcd', 4, { most: 5 }, 'abXcd', 3],
  ['abcdef', 6, { most: 5 }, 'abcde', 5],
  ['a]b', 3, { restrict: ']' }, ']', 1],
  ['小明😀', 4, { most: 3 }, '小明', 2],
  ['+12 345', 7, { restrict: '0-9', most: 3, shorten }, '345', 3],
  ['+12345', 3, { restrict: '0-9', most: 3, shorten }, '345', 0],
  ['12345', 5, { most: 5, shorten }, '12345', 5],
  ['12345', 5, { most: 2, shorten }, '12', 2],
  ['67890', 5, { most: 3, shorten }, '678', 3],
])('%s typed up to %d', (typed, at, limits, value, caret) => {
  expect(admit(typed, at, limits)).toEqual({ value, caret })
})

test('a tap opens the field, typing is limited and told, a press elsewhere ends it', async () => {
  const name = input({ text: '一二三四五', maxChars: 4 })
  const heard: string[] = []
  for (const type of ['focus', 'input', 'enter', 'blur'] as const)
    name.on(type, null, () => heard.push(type + name.text))
  tapAt(200, 125)
  await userEvent.keyboard('六')
  expect(name.text).toBe('一二三四五')
  // The text set by code is one over the limit and stays, but takes no more. Two characters have
  // to go before 七 fits as the fourth, and 八 is dropped.
  await userEvent.keyboard('{Backspace}{Backspace}七八')
  expect(name.text).toBe('一二三七')
  tapAt(900, 600)
  expect(heard).toEqual(['focus一二三四五', 'input一二三四', 'input一二三', 'input一二三七', 'blur一二三七'])
  expect(field()).toBeNull()
})

test('typing goes on where it was after a look at another app', async () => {
  const code = input({ restrict: '0-9' })
  tapAt(200, 125)
  await userEvent.keyboard('123')
  // Sent by hand, so the element hears of a blur while the browser still has it focused, and the
  // next keys reach it.
  field()!.dispatchEvent(new FocusEvent('blur'))
  await clock.advance(400)
  await userEvent.keyboard('456')
  expect(code.text).toBe('123456')
})

const compose = (text: string) =>
  cdp().send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length })

/** As on older iPads, whose events don't tell that an input method is at work. */
const hideComposing = () => vi.spyOn(InputEvent.prototype, 'isComposing', 'get').mockReturnValue(undefined as never)

test('an input method counts when it has decided, also where no event tells that it is at work', async () => {
  hideComposing()
  const name = input({ maxChars: 2 })
  name.focus()
  let told = 0
  name.on('input', null, () => told++)
  await compose('nihao')
  // The undecided letters may exceed the limit of 2: they stand in the field, but neither count as
  // text nor are told.
  expect([name.text, told, field()?.value]).toEqual(['', 0, 'nihao'])
  await cdp().send('Input.insertText', { text: '你好' })
  // some engines end it before the last input, and tell its Enter as a plain one
  field()!.dispatchEvent(new InputEvent('input'))
  // The key code 229 marks a key that the input method has taken, so this Enter must not end the
  // typing.
  field()!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', keyCode: 229 }))
  expect([name.text, told, name.focused]).toEqual(['你好', 1, true])
})

test.each([
  ['by its events', () => {}],
  ['by no event', hideComposing],
])('an input method, told %s, that is cut off loses nothing, and nothing is told twice', async (_, prepare) => {
  prepare()
  const name = input({})
  const told: string[] = []
  name.on('input', null, () => told.push(name.text))
  name.focus()
  await compose('xiao')
  // Replaces the undecided "xiao" from code, which is not told: the first text heard is the one
  // after 明. The undecided "ni" is kept by the blur and told once.
  name.text = '小'
  await userEvent.keyboard('明')
  await compose('ni')
  name.blur()
  name.focus()
  await userEvent.keyboard('!')
  expect(told).toEqual(['小明', '小明ni', '小明ni!'])
})

test('the field lies over its node wherever that goes, also on a turned stage', async () => {
  const box = stage.addChild(new Node())
  const name = box.addChild(input({}))
  name.focus()
  // Compares the middle of the field with that of the node, 200 and 25 in its own points, to
  // within half a pixel. The result says whether the field lies wide, which it doesn't on a turned
  // stage.
  const isOver = () => {
    const { left, top, width, height } = field()!.getBoundingClientRect()
    const canvas = stage.canvas.getBoundingClientRect()
    const { x, y } = name.pixi.toGlobal({ x: 200, y: 25 })
    expect(left + width / 2 - canvas.left).toBeCloseTo(x, 0)
    expect(top + height / 2 - canvas.top).toBeCloseTo(y, 0)
    return width > height
  }
  box.pos(50, 60).scale(1.5)
  await clock.advance(20)
  expect(isOver()).toBe(true)
  name.blur()
  await page.viewport(375, 667)
  name.focus()
  expect(isOver()).toBe(false)
  name.blur()
  await page.viewport(1334, 750)
})

test('a window that the user makes lower shows the whole stage, also during typing', async () => {
  const { fit } = stage
  const name = input({})
  name.focus()
  await page.viewport(1334, 375)
  expect([stage.fit, name.focused]).toEqual([fit / 2, true])
  name.blur()
  await page.viewport(1334, 750)
})

test('the stage keeps its size while a phone shows its keyboard', async () => {
  touchScreen()
  const { fit } = stage
  const name = input({})
  name.focus()
  // The same width with less height, on a touch screen and during typing, is what the stage takes
  // for a keyboard. Without the mocked touch points it would refit.
  await page.viewport(1334, 300)
  expect([stage.fit, name.focused]).toEqual([fit, true])
  const top = () => Math.round(stage.canvas.getBoundingClientRect().top)
  await clock.advance(20)
  expect(top()).toBe(0)
  // The field now ends at 650 and the window at 300, so the picture moves up by 350.
  name.y = 600
  await clock.advance(20)
  expect([top(), field()!.getBoundingClientRect().bottom]).toEqual([-350, 300])
  await page.viewport(1334, 750)
  await clock.advance(20)
  expect(top()).toBe(0)
  // a phone has scrolled past the field
  const scrolled = vi.spyOn(window.visualViewport!, 'offsetTop', 'get').mockReturnValue(640)
  // The seen part starts at 640 and the field at 600, so the picture moves down by 40.
  await clock.advance(20)
  expect([top(), field()!.getBoundingClientRect().top]).toEqual([40, 640])
  scrolled.mockRestore()
  // the phone is turned while its keyboard is open, and then the keyboard goes
  await page.viewport(667, 150)
  // The width changed first, so the stage was fitted to the height of 150. The growth to 375
  // counts as no keyboard, and 667 / 1334 gives 0.5.
  await page.viewport(667, 375)
  expect(stage.fit).toBe(0.5)
  name.blur()
  await page.viewport(1334, 300)
  expect(stage.fit).toBeLessThan(fit)
  await page.viewport(1334, 750)
  expect(stage.fit).toBe(fit)
})

test('behind a keyboard a finger hits what it sees, and the field that it opens stays open', async () => {
  touchScreen()
  const [name, phone] = [input({ y: 600 }), input({ y: 500 })]
  const button = stage.addChild(new Node()).pos(800, 480).size(300, 100)
  const heard: string[] = []
  button.on('press', null, () => heard.push(name.text))
  button.on('click', null, () => heard.push('click'))
  const top = () => Math.round(stage.canvas.getBoundingClientRect().top)
  const open = async () => {
    name.focus()
    await page.viewport(1334, 300)
    await clock.advance(20)
  }
  await open()
  await userEvent.keyboard('小明')
  // The button is seen 350 higher than its stage place, and touch() adds the canvas's shift. While
  // the finger is down the picture stays put, so that the release hits the same button.
  await touch('touchStart', [900, 520])
  await clock.advance(50)
  expect([heard, top(), name.focused]).toEqual([['小明'], -350, true])
  await touch('touchEnd')
  await clock.advance(50)
  expect([heard, top(), field()]).toEqual([['小明', 'click'], 0, null])
  await open()
  // a browser plays a mouse after the touch, and then the picture may have moved
  const mouse: unknown[] = []
  window.addEventListener('mousedown', ({ target }) => mouse.push(target), { once: true })
  button.on('click', phone, phone.focus)
  await touch('touchStart', [900, 520])
  await touch('touchEnd')
  // The mouse event comes some time after the touch, so it is waited for. It has to land on the
  // canvas, whose handler keeps it from taking the focus from the field just opened.
  await expect.poll(() => mouse).toEqual([stage.canvas])
  await clock.advance(50)
  // The second field ends at 550, so the picture is 250 up instead of 350.
  expect([name.focused, phone.focused, top()]).toEqual([false, true, -250])
  phone.blur()
  await page.viewport(1334, 750)
})

test.each<[string, (name: TextInput) => void]>([
  [
    'a page opens above it',
    () => stage.addChild(Object.assign(new Drawing(), { isPage: true, width: 1334, height: 750 })),
  ],
  ['it is hidden', (name) => Object.assign(name, { visible: false })],
  ['it leaves the stage', (name) => name.removeSelf()],
  ['it is destroyed', (name) => name.destroy()],
])('typing ends when %s', async (_, happens) => {
  const name = input({})
  name.focus()
  // Shows that the typing lasts by itself, so that its end below comes from what happens to the
  // node.
  await clock.advance(400)
  expect(name.focused).toBe(true)
  happens(name)
  await clock.advance(400)
  expect([name.focused, field()]).toEqual([false, null])
})
