/*
 * Puts buttons and pages on one shared stage, lays fingers on them through the helpers touch,
 * finger and tap, and compares what the nodes have heard with what is expected. The stage is
 * started once and emptied before each test, while the listeners made by button write into the
 * shared list heard, whose order counts. A call of touch tells the places of the fingers then on
 * the glass, and "touchEnd" without places lifts them. Many tests turn on clock.advance: a tap
 * soon after another at the same place may be ignored, and counts again after a pause of 600 ms.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { clock } from '../common/clock'
import { Button } from './button'
import { Node } from './node'
import { pointer } from './pointer'
import { stage } from './stage'
import { type Finger, finger, startStage, tap, touch } from './testing'

beforeAll(startStage)
let heard: string[]
beforeEach(async () => {
  stage.destroyChildren()
  // else the first tap would count as a double tap with the last test's
  await clock.advance(600)
  // Listeners reach the list through the variable, so this comes last: whatever the old nodes
  // still tell while they are destroyed or the clock runs on is dropped.
  heard = []
})

/** 100 by 100, and all that it hears. */
function button(x: number, name = ''): Node {
  // With x = 100 the node reaches from 100 to 200 both ways, so [150, 150] is its middle. The name
  // is joined to the type as it is, so "piece " has to bring its own space to give "piece press".
  const node = stage.addChild(new Button()).pos(x, 100).size(100, 100)
  for (const type of ['press', 'release', 'click', 'leave'] as const) node.on(type, null, () => heard.push(name + type))
  return node
}

test.each<[string, Finger[], string[]]>([
  ['stays', [[150, 150]], ['press', 'release', 'click', 'leave']],
  [
    'slides off',
    [
      [150, 150],
      [300, 300],
    ],
    ['press', 'leave'],
  ],
  [
    'slides off and comes back',
    [
      [150, 150],
      [300, 300],
      [160, 150],
    ],
    ['press', 'leave', 'release', 'click', 'leave'],
  ],
  [
    'leaves the screen',
    [
      [150, 150],
      [-50, -50],
    ],
    ['press', 'leave'],
  ],
])('a finger that %s', async (_, [first, ...others], expected) => {
  button(100)
  await touch('touchStart', first!)
  // A finger that slides off and returns to 160 gets its release and click without a second press,
  // and "leave" is heard twice.
  for (const place of others) await touch('touchMove', place)
  await touch('touchEnd')
  expect(heard).toEqual(expected)
})

test('one finger counts at a time, and the next one when all are gone', async () => {
  const piece = button(100, 'piece ')
  button(500, 'other ')
  piece.on('press', piece, piece.startDrag)
  await touch('touchStart', [150, 150])
  // The first finger is listed again because it still lies there. No time has passed since it
  // came, so the second one is not heard.
  await touch('touchStart', [150, 150], [550, 150])
  await touch('touchMove', [250, 250], [600, 300])
  // The first finger went from 150 to 250 both ways, which takes the piece from 100 to 200.
  // Rounding evens out fractions from converting places.
  expect([piece.x, piece.y].map(Math.round)).toEqual([200, 200])
  await touch('touchEnd')
  expect(heard).toEqual(['piece press', 'piece release', 'piece click', 'piece leave'])
  await touch('touchStart', [550, 150])
  await touch('touchEnd')
  expect(heard.slice(4)).toEqual(['other press', 'other release', 'other click', 'other leave'])
})

/**
 * The third number tells fingers apart across calls: [170, 150, 7] is still the palm, moved by 20.
 */
const palm = [150, 150, 7] as const
const tip = [550, 150, 8] as const

test('a palm that rests on the glass gives way to a finger, and is heard no more', async () => {
  button(100, 'palm ')
  button(500, 'tip ')
  await touch('touchStart', palm)
  // This rest makes the difference to the test of two fingers above, where the second one comes at
  // once and goes unheard.
  await clock.advance(1100)
  await touch('touchStart', palm, tip)
  await touch('touchMove', [170, 150, 7], tip)
  // the palm goes first
  await touch('touchEnd')
  // The palm gets its "leave" when the other finger takes over, but neither release nor click,
  // though it stays on the button.
  expect(heard).toEqual(['palm press', 'palm leave', 'tip press', 'tip release', 'tip click', 'tip leave'])
})

test('a dragged piece stays with its finger, also when that rests and another one comes', async () => {
  const piece = button(100)
  piece.on('press', piece, piece.startDrag)
  await touch('touchStart', palm)
  // Longer than the rest after which a palm gives way, so it is the drag alone that keeps the
  // finger here.
  await clock.advance(2000)
  await touch('touchStart', palm, tip)
  await touch('touchMove', [350, 250, 7], tip)
  expect(piece.dragging).toBe(true)
  expect([piece.x, piece.y].map(Math.round)).toEqual([300, 200])
  await touch('touchEnd')
  expect(piece.dragging).toBe(false)
})

test('a palm on a piece that has gone gives way to a finger', async () => {
  const piece = button(100)
  piece.on('press', piece, piece.startDrag)
  button(500, 'tip ')
  await touch('touchStart', palm)
  // The drag has begun, but without its piece on the stage it no longer holds the palm's place
  // against a new finger.
  piece.removeSelf()
  await clock.advance(2000)
  await touch('touchStart', palm, tip)
  await touch('touchEnd')
  expect(heard).toContain('tip click')
})

test('a finger whose end was never told does not block the next one', async () => {
  const piece = button(100, 'piece ')
  piece.on('press', piece, piece.startDrag)
  button(500, 'tip ')
  await touch('touchStart', palm)
  // Capturing at the window stops the event before it gets to listeners further in. It happens
  // once, so the end of the second touch comes through.
  window.addEventListener('pointerup', (event) => event.stopImmediatePropagation(), { capture: true, once: true })
  await touch('touchEnd')
  // Proves that the end was really missed; otherwise the last check would show nothing.
  expect(piece.dragging).toBe(true)
  await touch('touchStart', tip)
  await touch('touchEnd')
  expect([piece.dragging, heard.includes('tip click')]).toEqual([false, true])
})

test.each<['touchEnd' | 'touchCancel', Finger]>([
  ['touchEnd', [-80, 900]],
  ['touchCancel', [400, 400]],
])('a drag ends with the finger, wherever it goes: %s', async (end, place) => {
  const piece = button(100)
  piece.on('press', piece, piece.startDrag)
  piece.on('dragend', null, () => heard.push('dragend'))
  await touch('touchStart', [150, 150])
  await touch('touchMove', place)
  await touch(end)
  // The filtered list also proves that "dragend" is told exactly once.
  expect([piece.dragging, pointer.down, heard.filter((it) => it === 'dragend')]).toEqual([false, false, ['dragend']])
})

test('what opens under a finger that is still down hears no tap of it', async () => {
  const first = button(100, 'first ')
  first.on('press', null, () => {
    // The press itself swaps the buttons, so the finger goes up over one that it never pressed.
    first.destroy()
    button(100, 'second ')
  })
  await touch('touchStart', [150, 150])
  await touch('touchEnd')
  expect(heard.filter((it) => it.endsWith('click'))).toEqual([])
})

test('all listeners of a tap hear it, also when the first one closes the page', async () => {
  const screen = stage.addChild(new Node())
  const close = screen.addChild(button(100))
  close.on('click', null, () => screen.destroy())
  close.on('click', null, () => heard.push('second'))
  await touch('touchStart', [150, 150])
  await touch('touchEnd')
  // No "leave" follows the click here, since the button went with its screen.
  expect(heard).toEqual(['press', 'release', 'click', 'second'])
})

test('taps that go on at one place reach no page that has come up or lay below, until they pause', async () => {
  // The page added later lies on top, and both have buttons at the same places. Clicks travel from
  // a button to its page, where the listeners below show or hide the upper page.
  const [below, above] = ['below ', 'above '].map((name) => {
    const page = stage.addChild(Object.assign(new Node(), { isPage: true }).size(1334, 750))
    for (const x of [100, 500]) page.addChild(button(x, name))
    return page
  })
  above!.on('click', null, () => {
    above!.visible = false
  })
  below!.on('click', null, () => {
    above!.visible = true
  })
  const clicks = async (x: number) => {
    heard = []
    await touch('touchStart', [x, 150])
    await touch('touchEnd')
    return heard.filter((it) => it.endsWith('click')).join()
  }
  for (const page of ['above', 'below']) {
    expect(await clicks(150)).toBe(`${page} click`)
    // a hand that taps on slides by some points
    for (let tap = 1; tap <= 10; tap++) {
      // The gaps take turns at 200 and 450 ms, and x goes 160, 170, 150 and so on. Each ignored
      // tap must put off the moment at which taps count again, as all ten together last far longer
      // than 600 ms.
      await clock.advance(tap % 2 ? 200 : 450)
      expect(await clicks(150 + (tap % 3) * 10)).toBe('')
    }
    // its end is heard, and what a mouse does after it
    stage.pixi.once('wheel', () => heard.push('wheel'))
    stage.canvas.dispatchEvent(new WheelEvent('wheel'))
    expect(heard.slice(-2).map((it) => it.split(' ').at(-1))).toEqual(['leave', 'wheel'])
    // The pause after which a tap at the old place counts, here for the page that has come up.
    await clock.advance(600)
  }
  // a quick finger elsewhere means what it sees
  expect([await clicks(150), await clicks(550)]).toEqual(['above click', 'below click'])
})

test('the second tap of a double tap that closes a dialog hits nothing below, also beside the button that has opened it', async () => {
  const [below, dialog] = ['below ', 'dialog '].map((name) => {
    const page = stage.addChild(Object.assign(new Node(), { isPage: true }).size(1334, 750))
    page.on('click', null, () => heard.push(name))
    return page
  })
  dialog!.visible = false
  below!.on('click', null, () => {
    dialog!.visible = true
  })
  dialog!.on('click', null, () => {
    dialog!.visible = false
  })
  // No time passes between these taps. The one at 315 is 165 away from the first and closes the
  // dialog; the one at 205 is only 55 away from the first and must hit nothing.
  for (const x of [150, 315, 205]) {
    await touch('touchStart', [x, 150])
    await touch('touchEnd')
  }
  expect(heard).toEqual(['below ', 'dialog '])
})

test('changed content hears no finger that taps on there, but one that comes from elsewhere', async () => {
  const box = stage.addChild(new Node()).size(1334, 750)
  for (const [name, x] of [
    ['here', 100],
    ['there', 500],
  ] as const)
    box.addChild(new Button().pos(x, 100).size(100, 100)).on('click', null, () => heard.push(name))
  const tapOn = async (x: number, times: number) => {
    for (; times; times--) {
      await touch('touchStart', [x, 150])
      await touch('touchEnd')
      await clock.advance(200)
    }
  }
  await tapOn(150, 1)
  // The box is no page and nothing is shown or hidden, so this call alone makes the next six taps
  // go unheard.
  box.ignoreOldTaps()
  await tapOn(150, 6)
  expect(heard).toEqual(['here'])
  await tapOn(550, 1)
  expect(heard).toEqual(['here', 'there'])
  box.ignoreOldTaps()
  await tapOn(550, 6)
  // With the 200 ms that tapOn waits after its last tap, this makes a pause of 600.
  await clock.advance(400)
  await tapOn(550, 1)
  expect(heard).toEqual(['here', 'there', 'there'])
})

/** After so many milliseconds the first finger on the glass, or a second one, does something at x. */
type Step = [ms: number, what: 'down' | 'up', x: number, second?: boolean]
const taps = (...at: [ms: number, x: number, second?: boolean][]) =>
  at.flatMap(([ms, x, second]): Step[] => [
    [ms, 'down', x, second],
    [0, 'up', x, second],
  ])

test.each<[string, opened: number, Step[]]>([
  [
    'one taps on while the other lies on the glass',
    2,
    [
      ...taps([0, 200]),
      [0, 'down', 900],
      ...taps([200, 200, true], [200, 200, true], [200, 200, true]),
      [0, 'up', 900],
      ...taps([200, 200]),
    ],
  ],
  [
    'one presses long while the other taps',
    1,
    [[0, 'down', 200], ...taps([600, 900, true]), [50, 'up', 200], ...taps([200, 200], [100, 900])],
  ],
  [
    'side by side, and each slides by some points',
    2,
    taps([0, 300], [100, 485], [100, 315], [100, 490], [100, 300], [100, 480], [100, 330], [100, 490], [100, 315]),
  ],
])('two fingers tap on, and open no page that they have not seen: %s', async (_, opened, steps) => {
  // Every click lays one more page over the whole stage, so the length of heard tells how many
  // pages were clicked.
  const open = () => {
    const page = stage.addChild(Object.assign(new Node(), { isPage: true }).size(1334, 750))
    page.on('click', null, () => heard.push('click')).on('click', null, open)
  }
  open()
  for (const [ms, what, x, second] of steps) {
    if (ms) await clock.advance(ms)
    finger(what, x, 250, !second)
  }
  expect(heard).toHaveLength(opened)
})

test.each<[string, hold: number, gap: number, toX: number, expected: string[]]>([
  ['presses long and taps on does not reach it', 300, 250, 200, ['first']],
  ['taps on and slides by some millimetres does not reach it', 100, 250, 280, ['first']],
  ['drags at once reaches it from the second drag on', 150, 200, 400, ['first', 'second', 'second']],
])('a page comes up: a finger that %s', async (_, hold, gap, toX, expected) => {
  const pageWith = (name: string, next?: () => void) => {
    const page = stage.addChild(Object.assign(new Node(), { isPage: true }).size(1334, 750))
    const it = page.addChild(new Button()).pos(100, 100).size(800, 600)
    it.on('click', null, () => heard.push(name)).on('click', null, () => next?.())
  }
  pageWith('first', () => pageWith('second'))
  for (let times = 0; times < 4; times++) {
    await touch('touchStart', [200, 250])
    await clock.advance(hold)
    // The first touch is a plain tap that brings up the second page. In the last case the next
    // touch, the first drag, is still ignored, and the two after it are heard.
    if (times) await touch('touchMove', [toX, 250])
    await touch('touchEnd')
    await clock.advance(gap)
  }
  expect(heard).toEqual(expected)
})

test('a finger that taps on at a page that hears nothing yet closes it later, and hits nothing below', async () => {
  const [, above] = ['below', 'above'].map((name) => {
    const page = stage.addChild(Object.assign(new Node(), { isPage: true }).size(1334, 750))
    return page.on('click', null, () => {
      heard.push(name)
      page.visible = false
    })
  })
  // The first tap comes while the upper page is deaf, and must not fall through to the lower one.
  above!.mouseEnabled = false
  for (let times = 0; times < 5; times++) {
    await touch('touchStart', [150, 150])
    await touch('touchEnd')
    await clock.advance(200)
    above!.mouseEnabled = true
  }
  expect(heard).toEqual(['above'])
})

test('a finger that misses a button by a hair hits it with the next tap, whichever page lies in the gaps', async () => {
  const pageIn = (parent: Node) => parent.addChild(Object.assign(new Node(), { isPage: true, mouseThrough: true }))
  const frame = stage.addChild(Object.assign(new Node(), { isPage: true }).size(1334, 750))
  pageIn(stage).addChild(button(100, 'question '))
  pageIn(frame).addChild(button(500, 'offer '))
  for (const x of [100, 500]) {
    // At x = 100 the tap at 95 misses and falls through to the frame, and the one at 105 hits.
    // They follow without a pause, yet the second must count.
    for (const place of [x - 5, x + 5]) {
      await touch('touchStart', [place, 150])
      await touch('touchEnd')
    }
  }
  expect(heard.filter((it) => it.endsWith('click'))).toEqual(['question click', 'offer click'])
})

test('a finger on a stage that has yet to be drawn does nothing', async () => {
  button(100)
  const drawn = vi.spyOn(stage.renderer, 'lastObjectRendered', 'get').mockReturnValue(undefined as never)
  await touch('touchStart', [150, 150])
  await touch('touchEnd')
  expect(heard).toEqual([])
  drawn.mockRestore()
})

test('a listener that fails stops neither the tap nor the listeners further out', async () => {
  const node = button(100)
  node.on('press', null, () => {
    throw new Error('expected here')
  })
  const onStage = () => heard.push('stage')
  // Emptying the stage removes its children, not its own listeners, so this one has to be taken
  // off again.
  stage.on('click', null, onStage)
  const errors: string[] = []
  const catcher = (event: ErrorEvent) => {
    event.preventDefault()
    errors.push(event.message)
  }
  window.addEventListener('error', catcher)
  await touch('touchStart', [150, 150])
  await touch('touchEnd')
  window.removeEventListener('error', catcher)
  stage.off('click', null, onStage)
  // The click travels on to the stage before the button hears "leave".
  expect([heard, errors.length]).toEqual([['press', 'release', 'click', 'stage', 'leave'], 1])
})

test('a node switched off under the finger hears no tap', async () => {
  const node = button(100)
  node.on('press', null, () => {
    node.mouseEnabled = false
  })
  await touch('touchStart', [150, 150])
  await touch('touchEnd')
  expect(heard).not.toContain('click')
})

/** The stage follows the window a little later. */
async function resize(width: number, height: number): Promise<void> {
  // Listens before the window changes, so that "fit" can't be missed.
  const fitted = new Promise<void>((resolve) => stage.once('fit', null, resolve))
  await page.viewport(width, height)
  await fitted
}

test.each<[string, number, number, Finger, Finger]>([
  ['narrower', 900, 750, [150, 150], [1250, 150]],
  ['upright, with the stage turned', 750, 1334, [150, 150], [1250, 150]],
])('fingers find their places in a window that is %s', async (_, width, height, here, there) => {
  button(100, 'here ')
  button(1200, 'there ')
  await resize(width, height)
  for (const place of [here, there]) {
    await touch('touchStart', place)
    await touch('touchEnd')
  }
  // The other tests count on this size, so it is restored before anything can fail.
  await resize(1334, 750)
  expect(heard.filter((it) => it.endsWith('click'))).toEqual(['here click', 'there click'])
})

test.each<[why: string, change: (button: Node) => void]>([
  ['not on the stage', (it) => it.removeSelf()],
  ['hidden', (it) => Object.assign(it, { visible: false })],
  ['deaf, like all of', () => Object.assign(stage, { mouseEnabled: false })],
  ['deaf, like all of', () => Object.assign(stage, { leaving: true })],
  ['no size yet', (it) => it.scale(0)],
  ['no size', (it) => it.size(0, 100)],
  ['beside the stage', (it) => it.pos(-80, 100)],
  ['covered by Button', () => button(120)],
  ['outside of what', (it) => Object.assign(it.parent!, { clips: true }).size(100, 100)],
  ['hears nothing', (it) => it.offAll()],
])('a test taps no button that is %s', (why, change) => {
  const box = stage.addChild(new Node())
  // The box gives the button a parent that can clip it: cut to 100 by 100, it ends where the
  // button begins.
  const it = box.addChild(button(100))
  change(it)
  expect(() => tap(it)).toThrow(`no tap reaches`)
  expect(() => tap(it)).toThrow(why)
  expect(heard).toEqual([])
  // The stage outlives the test and would stay deaf for the next ones.
  Object.assign(stage, { mouseEnabled: true, leaving: false })
})

test('a test taps nothing that has just come up under the finger', async () => {
  // The buttons lie 10 points apart, near enough for the second tap to be taken for a repeat of
  // the first.
  const pages = [100, 110].map((x) => {
    const page = stage.addChild(new Node()).size(stage.width, stage.height)
    page.isPage = true
    return page.addChild(button(x, String(x)))
  })
  pages[1]!.parent!.visible = false
  tap(pages[0]!)
  pages[1]!.parent!.visible = true
  expect(() => tap(pages[1]!)).toThrow('taken for the second tap')
  await clock.advance(600)
  tap(pages[1]!)
  expect(heard.filter((what) => what.endsWith('click'))).toEqual(['100click', '110click'])
})
