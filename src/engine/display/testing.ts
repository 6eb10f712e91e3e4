import { CanvasSource, Texture } from 'pixi.js'
import { cdp, userEvent } from 'vitest/browser'
import { clock } from '../common/clock'
import { loader } from '../common/loader'
import type { Node } from './node'
import { Script } from './script'
import { stage } from './stage'
import type { TextInput } from './textInput'

/** The stage at its design size, with the clock in the test's hand. Drawn once, since nothing undrawn takes a touch. */
export async function startStage(): Promise<void> {
  clock.hold()
  if (!stage.renderer) await stage.start(1334, 750)
  await clock.advance(16)
}

/** Real pointer events on the canvas, for tests; places are stage points. The first finger on the glass is the primary one. */
export function finger(type: 'down' | 'move' | 'up', x: number, y: number, isPrimary = true): void {
  const { left, top } = stage.canvas.getBoundingClientRect()
  const at = { clientX: left + x * stage.fit, clientY: top + y * stage.fit }
  const more = { bubbles: true, isPrimary, pointerId: isPrimary ? 1 : 2, pointerType: 'touch', button: 0 }
  stage.canvas.dispatchEvent(new PointerEvent(`pointer${type}`, { ...at, ...more }))
}

export function tapAt(x: number, y: number): void {
  finger('down', x, y)
  finger('up', x, y)
}

type Place = readonly [x: number, y: number]

/** The middle of a node, or a place beside it. */
export function middle(node: Node, dx = 0, dy = 0): Place {
  const { x, y } = node.toStage(node.width / 2, node.height / 2)
  return [x + dx, y + dy]
}

/** Where a second child taps: beside the stage, so that it hits nothing. */
const BESIDE: Place = [-300, -300]

/** Where one of many taps at the same place falls: a child's taps scatter. */
export const scattered = ([x, y]: Place, tap: number): Place => [x + [0, 62, -62][tap % 3]!, y]

/** Impatient taps at one place, five a second: for ten seconds, unless told otherwise. A second child taps in between. */
export async function tapOn(place: Place, taps = 50): Promise<void> {
  for (let i = 0; i < taps; i++) {
    for (const at of [scattered(place, i), BESIDE]) {
      tapAt(...at)
      await clock.advance(100)
    }
  }
}

/** The tap went nowhere, and so will the next, unless the finger pauses. */
export class Astray extends Error {}

/** Taps the middle of a node as a child does, once or several times in a row. Throws, and says why, if it would hear nothing. */
export function tap(node: Node, times = 1): void {
  const inVain = `no tap reaches ${nameOf(node)}: `
  const why = obstacle(node)
  if (why) throw new Error(inVain + why)
  let isHeard = false
  // a stage that has lost its last listener tells PixiJS's events no more
  stage.pixi.eventMode = 'static'
  stage.pixi.once('pointerdowncapture', () => {
    isHeard = true
  })
  // the second tap falls there also when the node has gone
  const place = middle(node)
  for (let i = 0; i < times; i++) tapAt(...place)
  if (!isHeard) throw new Astray(`${inVain}taken for the second tap of a double tap, let half a second pass`)
}

/** Taps a field and types, in place of what stands there. */
export function write(field: TextInput, text: string): Promise<void> {
  tap(field)
  document.querySelector<HTMLInputElement>('input, textarea')!.select()
  return userEvent.keyboard(text || '{Backspace}')
}

/** What keeps a finger from a node. */
function obstacle(node: Node): string | undefined {
  if (!node.onStage) return 'not on the stage'
  for (let at: Node | null = node; at; at = at.parent) {
    const which = at === node ? '' : `, like all of ${nameOf(at)}`
    if (!at.visible) return `hidden${which}`
    if (at.deaf) return `deaf${which}`
    if (!at.scaleX || !at.scaleY) return `no size yet${which}`
  }
  if (!node.hitArea && !(node.width && node.height)) return 'no size'
  const { x, y } = node.toStage(node.width / 2, node.height / 2)
  if (!stage.containsLocal({ x, y })) return 'beside the stage'
  const over = stage.nodeOver(node) ?? stage
  // a list hears the taps of its cells
  if (over === node.parent && over.hasListener('click')) return undefined
  if (!node.holds(over)) {
    if (!over.holds(node)) return `covered by ${nameOf(over)}`
    return node.listens ? `outside of what ${nameOf(over)} shows` : 'hears nothing'
  }
  for (let at: Node | null = over; at && at !== stage; at = at.parent) {
    // a button that only swells and clicks leads nowhere yet
    const isOther = (caller: unknown) => caller !== at && !(caller instanceof Script && caller.owner === at)
    if (at.hasListener('click') || at.hasListener('press', isOther) || at.hasListener('release', isOther))
      return undefined
  }
  return 'hears nothing'
}

/** The page and its field for the node, such as "Login.enter"; else the node's class and name. */
function nameOf(node: Node): string {
  for (let at = node.parent; at; at = at.parent) {
    const field = Object.entries(at).find(([, value]) => value === node)
    if (field) return `${at.constructor.name}.${field[0]}`
  }
  return `${node.constructor.name} ${node.name}`.trim()
}

export type Finger = readonly [x: number, y: number, id?: number]

/** Real fingers: all that lie on the glass, by stage points. */
export async function touch(
  type: 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel',
  ...fingers: Finger[]
): Promise<void> {
  // vite covers all tests with the error of a broken one
  window.parent.document.querySelector('vite-error-overlay')?.remove()
  const frame = window.frameElement!.getBoundingClientRect()
  const canvas = stage.canvas.getBoundingClientRect()
  const scale = frame.width / window.innerWidth
  const touchPoints = fingers.map(([x, y, id], i) => ({
    id: id ?? i,
    x: frame.left + (canvas.left + (stage.turned ? canvas.width - y * stage.fit : x * stage.fit)) * scale,
    y: frame.top + (canvas.top + (stage.turned ? x : y) * stage.fit) * scale,
  }))
  await cdp().send('Input.dispatchTouchEvent', { type, touchPoints })
}

/** Draws the finger evenly from one place to another, a step a frame, and leaves it there. */
export async function draw([x, y]: Place, [toX, toY]: Place, steps = 10): Promise<void> {
  finger('down', x, y)
  for (let i = 1; i <= steps; i++) {
    await clock.advance(16)
    finger('move', x + ((toX - x) * i) / steps, y + ((toY - y) * i) / steps)
  }
}

/** Draws, rests and lets go, so that nothing glides on. */
export async function drag(from: Place, to: Place): Promise<void> {
  await draw(from, to)
  await clock.advance(200)
  finger('up', ...to)
}

/** A ".sk" file with an empty sheet, as if it had been loaded. */
export function putSkeleton(path: string, content: unknown, side = 64): void {
  loader.put(`${path}.sk`, new TextEncoder().encode(JSON.stringify(content)).buffer, 'bytes')
  const resource = document.createElement('canvas')
  resource.width = resource.height = side
  loader.put(`${path}.png`, new Texture({ source: new CanvasSource({ resource }) }), 'image')
}
