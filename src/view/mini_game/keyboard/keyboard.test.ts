/*
 * Drives cells, keyboards and keys together through simulated taps and reads back texts, glow,
 * visibility and positions. `lay` builds a page into the shared `page` and `input`; a tap on a
 * cell then calls the board, and `press` taps keys on whichever board is the last child of the
 * stage. Tests therefore have to call `lay` first and tap a cell before pressing keys.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { box, build, loader, type Node, stage } from '../../../engine'
import { finger, startStage, tap, tapAt } from '../../../engine/display/testing'
import type { InputBox } from './InputBox'
import type { VxBaseKeyboard } from './VxBaseKeyboard'
import type { VxKey } from './VxKey'
import { VxKeyboardEvent } from './VxKeyboardEvent'
import './InputBox'
import './VxBaseKeyboard'
import './VxInputImage'
import './VxKey'
import './layouts/keyBoards'

/**
 * Cells are anchored in their middle, so x and y are also the point to tap.
 */
const cell = (x: number, place: number) =>
  box({ runtime: 'VxInputImage', x, y: 400, width: 213, height: 144, place, camp: '-1', arrowDirection: '1' })

let page: Node
let input: InputBox
/**
 * The visible board is a child of the stage, while its `VxBaseKeyboard` stays in the page. With
 * two pages laid, this finds the board of the later one.
 */
const board = () => stage.children.at(-1)!
const keys = () => board().getChildByName('VxBaseKeyboardKeysBox')!.children

/** Two cells with a keyboard; the page takes taps, as pages do. */
function lay(pattern: number, place = 2, camp = -1, more: object = {}): void {
  page = build(
    box({ width: 1334, height: 750 }, [
      box({ runtime: 'InputBox' }, [cell(400, place), cell(700, place)]),
      box({ runtime: 'VxBaseKeyboard', pattern, camp, ...more }),
    ]),
  )
  input = page.getChildAt(0)
  stage.addChild(page)
}
const press = (...outputs: string[]) => {
  // The comparison is strict, so this finds digits only where the layout gives them as strings, as
  // pattern 1 does.
  for (const output of outputs) tap((keys() as VxKey[]).find((key) => key.output === output)!)
}
/** What a child reads in the cells. */
const texts = () =>
  [0, 1].map((i) => {
    // Glyphs that are off the stage yield a phrase no test expects, so a text nobody can see
    // cannot pass.
    const { fontClip } = input.getFontImage(i)
    return fontClip?.onStage ? fontClip.value : 'nothing is shown'
  })
const glowing = () => [0, 1].filter((i) => input.getFontImage(i).glow)

beforeAll(async () => {
  await startStage()
  loader.basePath = '/'
  // a key is as large as its picture
  await loader.load('spiritBaby/key_board/blue/btn1.png', { kind: 'image' })
  await loader.load('spiritBaby/key_board/blue/ruber3.png', { kind: 'image' })
})
// Destroyed cells unsubscribe from the shared dispatcher, so none of them hears the next test's
// keys.
beforeEach(() => stage.destroyChildren())

test('keys write into the tapped cell alone, and a tap elsewhere puts the keyboard away', () => {
  lay(1)
  input.rightItemNames = '12,5'
  expect(board().visible).toBe(false)
  tapAt(700, 400)
  // The board is centred below the cell: it is 668 * 1.5 = 1002 wide, so x is 700 - 501 = 199, and
  // y is 400 plus half the cell's height, 72.
  expect([board().visible, board().x, board().y]).toEqual([true, 199, 472])
  press('5')
  tapAt(400, 400)
  press('1', '2', '3')
  // The '3' is dropped because both places are taken.
  expect([texts(), input.getAnwser(), glowing()]).toEqual([['12', '5'], true, [0]])
  tapAt(1200, 100)
  expect([board().visible, glowing()]).toEqual([false, []])
  // Sent past the hidden keyboard, the event can still reach subscribed cells; they ignore it
  // because they are no longer selected.
  VxKeyboardEvent.instance.event(VxKeyboardEvent.KEY_CLICK, ['del'])
  expect(texts()).toEqual(['12', '5'])
  tapAt(400, 400)
  expect(board().visible).toBe(true)
  // the end of a game
  VxKeyboardEvent.instance.event(VxKeyboardEvent.HIDE_KEYBOARDS)
  expect(board().visible).toBe(false)
})

test.each([
  { place: 2, keys: ['1', '2', '3', 'del'], text: '1' },
  { place: 2, keys: ['1', 'del', '4'], text: '4' },
  { place: 2, keys: ['0', '5'], text: '05' },
  { place: 1, keys: ['3', '5'], text: '5' },
  { place: 1, keys: ['5', 'del'], text: ' ' },
])('$place places, keys $keys', ({ place, keys, text }) => {
  lay(1, place)
  input.rightItemNames = '5'
  tapAt(400, 400)
  press(...keys)
  expect(texts()[0]).toBe(text)
})

// Answers count by cell, so the swapped pair is wrong, and '05' does not pass for '5'.
test.each([
  [['12', '5'], true],
  [['5', '12'], false],
  [['12', ''], false],
  [['', '5'], false],
  [['1', '5'], false],
  [['12', '05'], false],
])('12 and 5 written as %s are right: %s', (answers, right) => {
  lay(1)
  input.rightItemNames = '12,5'
  for (const [i, x] of [400, 700].entries()) {
    tapAt(x, 400)
    // Spreading presses one key per character, and none for an empty answer.
    press(...answers[i]!)
  }
  expect(input.getAnwser()).toBe(right)
})

test('a keyboard near the edge stays on the screen, one of another camp hides', () => {
  lay(1)
  input.y = 300
  tapAt(400, 700)
  // Centred on 400 the board would start at 400 - 501 = -101, so it is held at 0. Below the cell
  // it would start at 772, so its lower edge is held at 750.
  expect([board().x, board().y + 74 * 1.5]).toEqual([0, 750])
  input.x = 500
  tapAt(1200, 700)
  // The cell is now at 1200, where a centred board would reach 1701; its right edge is held at
  // 1334.
  expect(board().x + 668 * 1.5).toBe(1334)
  stage.destroyChildren()
  // The cells keep camp '-1', so a keyboard of camp 7 does not answer them.
  lay(2, 1, 7)
  tapAt(400, 400)
  expect(board().visible).toBe(false)
})

test('a docked keyboard serves every cell from its own place', () => {
  lay(1, 2, -1, { docked: true, x: 20, y: 500 })
  for (const x of [400, 700]) {
    tapAt(x, 400)
    expect([board().visible, board().x, board().y]).toEqual([true, 20, 500])
  }
  press('5')
  // The key goes to the cell tapped last, although the board never moved.
  expect(texts()).toEqual(['', '5'])
})

// Points are in the units of the keys box, before scaling. There '3' is centred at x 215 and '4'
// at 274, so the border between them is 244.5, with 243 and 247 on either side.
test.each([
  { where: 'between 3 and 4, nearer to 3', from: [243, 35], text: '3' },
  { where: 'between 3 and 4, nearer to 4', from: [247, 35], text: '4' },
  { where: 'just below 7', from: [451, 69], text: '7' },
  { where: 'just above 7', from: [451, 6], text: '7' },
  { where: 'below the frame', from: [451, 90], text: '7' },
  { where: "on the frame's upper edge, near another cell", from: [451, 2], text: '' },
  { where: "on the frame's right edge, near another button", from: [658, 35], text: '' },
  { where: 'from 3 off the keyboard', from: [215, 50], to: [215, 120], text: '' },
  { where: 'from between 3 and 4 onto 4', from: [243, 35], to: [262, 40], text: '4' },
  { where: 'from 3 to just below it', from: [215, 50], to: [217, 70], text: '3' },
])('a finger $where types "$text", the keyboard stays, and nothing below hears it', ({ from, to = from, text }) => {
  lay(1, 2, -1, { docked: true, x: 20, y: 500 })
  tapAt(400, 400)
  const below = vi.fn()
  page.on('click', null, below)
  // The parent of the keys converts the points, which takes in the board's place and its scale of
  // 1.5.
  const [down, up] = [from, to].map(([x, y]) => keys()[0]!.parent!.toStage(x!, y!))
  finger('down', down!.x, down!.y)
  finger('move', up!.x, up!.y)
  finger('up', up!.x, up!.y)
  expect([texts()[0], board().visible, below.mock.calls.length]).toEqual([text, true, 0])
})

test('a keyboard or cell that goes leaves the others alone; a closed page takes its keyboard along', () => {
  lay(2, 1)
  const first = page
  tapAt(700, 400)
  lay(2, 1)
  tapAt(700, 400)
  // Both pages use the same camp and the same dispatcher, so removing one keyboard and its
  // selected cell must leave the other page's subscriptions alone.
  first.getChildAt(1).destroy()
  first.getChildAt<InputBox>(0).getFontImage(1).destroy()
  press('<')
  expect(texts()).toEqual(['', '<'])
  page.destroy()
  // The first page's board went with its keyboard above, and the second one's goes with its page.
  expect(stage.children).toEqual([first])
})

test('a keyboard that does not exist throws an error', () => {
  const keyboard = build(box({ runtime: 'VxBaseKeyboard', pattern: 9 })) as VxBaseKeyboard
  // Only patterns 1 to 7 are registered. Building the node succeeds; the error comes when it is
  // added to the stage.
  expect(() => stage.addChild(keyboard)).toThrow('键盘样式9不存在')
})
