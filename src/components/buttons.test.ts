/*
 * Drives buttons and the scripts put on nodes with simulated fingers, then reads scale, skin, text
 * and sound calls back from them. `place` sets a node with its script on the emptied stage, and
 * the tests move time on with `clock.advance`, so a swelling can be checked halfway. Sounds go to
 * a spy on `mantle.playSound`, which keeps them quiet and counts them.
 */
import { beforeAll, beforeEach, expect, type MockInstance, test, vi } from 'vitest'
import { Button, clock, Image, Label, Node, type Script, stage } from '../engine'
import { finger, startStage, tap } from '../engine/display/testing'
import { mantle } from '../framework'
import { Ani_breath } from './Ani_breath'
import { LengthLimitedText } from './LengthLimitedText'
import { Quibo_ScaleButton } from './Quibo_ScaleButton'
import { RadioBoxScript } from './RadioBoxScript'
import { ScaleButton } from './ScaleButton'
import { SoundButton } from './SoundButton'

let click: MockInstance<typeof mantle.playSound>

beforeAll(startStage)
beforeEach(() => {
  stage.destroyChildren()
  click = vi.spyOn(mantle, 'playSound').mockImplementation(() => {})
})

/** On the stage from 100 to 200 both ways. */
async function place<T extends Node>(node: T, script?: Script): Promise<T> {
  // The square covers 100 to 200, so a finger at 150, 150 hits its middle. The clock then moves on
  // by about one frame before the test touches the node.
  node.size(100, 100).pos(100, 100)
  if (script) node.addScript(script)
  stage.addChild(node)
  await clock.advance(16)
  return node
}

/**
 * Where the node's own origin lies on the stage, scale and pivot included. Rounding removes the
 * fractions that scaling leaves.
 */
const corner = (node: Node) => {
  const { x, y } = node.toStage()
  return [Math.round(x), Math.round(y)]
}

// The press button is moved to 150, 150, yet its corner is expected at 100, 100: its position is
// that of its centre.
test.each([
  ['a button with the press script', () => place(new Button(), new Quibo_ScaleButton())],
  ['a press button', async () => (await place(new ScaleButton())).pos(150, 150)],
])('%s swells about its centre under the finger and comes back', async (_, make) => {
  const button = await make()
  expect(corner(button)).toEqual([100, 100])
  // A press ends either by lifting the finger or by sliding off to 600. At a scale of 1.1 the half
  // width grows from 50 to 55, so the corner moves from 100 to 95.
  for (const [end, x] of [
    ['up', 150],
    ['move', 600],
  ] as const) {
    finger('down', 150, 150)
    await clock.advance(50)
    expect(button.scaleX).toBeCloseTo(1.1)
    expect(corner(button)).toEqual([95, 95])
    finger('move', 155, 150)
    finger(end, x, 150)
    await clock.advance(50)
    expect([button.scaleX, button.scaleY]).toEqual([1, 1])
    // Ends the press that slid off. After a normal `up` it is a second one, which must change
    // nothing.
    finger('up', x, 150)
  }
  // over before it has begun to swell
  finger('down', 150, 150)
  finger('up', 150, 150)
  await clock.advance(100)
  expect(button.scaleX).toBe(1)
  // One click for each of the three presses: two from the loop and the short one.
  expect(click.mock.calls).toEqual(Array(3).fill(['common/sound/sound_btnClick.mp3']))
})

test.each([
  ['Quibo_ScaleButton', Quibo_ScaleButton],
  ['SoundButton', SoundButton],
])('%s can be silent', async (_, Made) => {
  const script = new Made()
  await place(new Button(), script)
  finger('down', 150, 150)
  expect(click).toHaveBeenCalledTimes(1)
  finger('up', 150, 150)
  // Switched on the same script after a press that did sound, so the flag has to be read at each
  // press.
  script.playSound = false
  finger('down', 150, 150)
  finger('up', 150, 150)
  expect(click).toHaveBeenCalledTimes(1)
})

// A fifth more than 0.8 is 0.96, so the breath is relative to the owner's own scale.
test('a breathing owner swells by a fifth and back, also after it was away', async () => {
  const owner = await place(new Node().scale(0.8), new Ani_breath())
  const extremes = async () => {
    const seen: number[] = []
    for (let i = 0; i < 80; i++) {
      await clock.advance(16)
      seen.push(owner.scaleX)
    }
    // Frames seldom meet the exact peak, hence rounding to steps of 0.02: 0.955 still counts as
    // 0.96.
    return [Math.min(...seen), Math.max(...seen)].map((it) => Math.round(it * 50) / 50)
  }
  expect(await extremes()).toEqual([0.8, 0.96])
  // The owner leaves wherever its breath happens to be. If that size became the new base on its
  // return, the extremes would shift.
  await clock.advance(300)
  owner.removeSelf()
  stage.addChild(owner)
  expect(await extremes()).toEqual([0.8, 0.96])
})

// Characters made of several code units are not torn apart. The family is five code points after
// three others, past seven already, yet it stays whole and what follows becomes dots.
test.each([
  ['一二三四五六七八九', '一二三四五六七...'],
  ['一二三四五六七', '一二三四五六七'],
  ['一二三四五六😀八', '一二三四五六😀...'],
  ['一二三👨‍👩‍👧五', '一二三👨‍👩‍👧...'],
  ['一二三四五六😀', '一二三四五六😀'],
])('a text of at most seven: %s', async (text, shown) => {
  const label = await place(new Label(), Object.assign(new LengthLimitedText(), { maxLength: 7 }))
  label.text = text
  expect(label.text).toBe(shown)
})

test('of a row of buttons one looks chosen', async () => {
  const row = new Node()
  for (const [i, name] of ['a', 'b'].entries()) {
    const icon = Object.assign(new Image(), { name: 'img', skin: `test/${name}.png` })
    // `addChild` returns the child, so the icon lands in the button and not in the row.
    row.addChild(new Button().size(50, 100).pos(i * 50, 0)).addChild(icon)
  }
  const look = () => row.children.map((it) => [(it as Button).skin, it.getChildByName<Image>('img')!.skin].join(' '))
  const skins = { btSkin: 'test/off.png', btSelectSkin: 'test/on.png', imgSelectSkinSuffix: '_1' }
  await place(row, Object.assign(new RadioBoxScript(), skins, { selectedIdx: 0 }))
  expect(look()).toEqual(['test/on.png test/a_1.png', 'test/off.png test/b.png'])
  // Choosing the second must also give the first its plain skins back; the suffix stands before
  // the extension, as in `a_1.png`.
  tap(row.children[1]!)
  expect(look()).toEqual(['test/off.png test/a.png', 'test/on.png test/b_1.png'])
})
