import type { Container, FederatedPointerEvent } from 'pixi.js'
import { clock } from '../common/clock'
import { EventBus } from '../common/events'
import type { Node } from './node'

/** Links a PixiJS container to the node that it draws. */
export const owner = Symbol('the node that a container draws')
export type Drawn = Container & { [owner]?: Node }

/** Milliseconds between the two taps of a double tap, at most. */
export const DOUBLE_TAP = 500

/** Milliseconds before which nobody has seen what has just come, and touched it. */
export const GLANCE = 300

/** Points within which a finger has stayed where it was. */
export const NEAR = 60

/** Milliseconds after which a finger that does nothing only rests on the glass. */
const REST = 1000

/** What a node tells of a finger, by the event of PixiJS behind it. */
export const touchEvents = {
  press: 'pointerdown',
  release: 'pointerup',
  move: 'pointermove',
  enter: 'pointerenter',
  leave: 'pointerleave',
  click: 'pointertap',
} as const
export type TouchType = keyof typeof touchEvents

export const isTouchType = (type: string): type is TouchType => type in touchEvents

/** What listeners get. The target is the innermost node that listens, never a label in it. */
export class Touch {
  constructor(
    readonly type: TouchType,
    readonly currentTarget: Node,
    private readonly source: FederatedPointerEvent,
  ) {}

  get target(): Node {
    for (let at: Drawn | null = this.source.target as Drawn; at; at = at.parent as Drawn | null) {
      if (at[owner]) return at[owner]
    }
    return this.currentTarget
  }

  get stageX(): number {
    return pointer.x
  }

  get stageY(): number {
    return pointer.y
  }

  /** Keeps the event from the nodes further out. */
  stopPropagation(): void {
    this.source.stopPropagation()
  }
}

/** The one finger that counts, in stage points. Tells "press", "move" and "release" wherever they happen. */
class Pointer extends EventBus {
  /** The browser's number of the finger. */
  id = -1
  x = 0
  y = 0
  down = false
  /** A drag that scrolls is no tap: set by whoever scrolls, until the next press. */
  scrolled = false
  /** The piece that follows the finger. */
  holds: Node | null = null
  private pressed = { x: 0, y: 0, time: Number.NEGATIVE_INFINITY }
  /** The number of a series: taps that follow one another at one place. They all mean what the first one has seen. */
  series = 0

  /** A mouse hovers beside the fingers. */
  counts({ pointerId, pointerType }: Pick<PointerEvent, 'pointerId' | 'pointerType'>): boolean {
    return pointerId === this.id || pointerType === 'mouse'
  }

  press(): void {
    this.down = true
    this.scrolled = false
    this.holds = null
    if (!this.tapsOn || !this.isNear) this.series++
    this.pressed = { x: this.x, y: this.y, time: clock.local }
    this.event('press')
  }

  move(): void {
    this.event('move')
  }

  release(): void {
    this.down = false
    // small children press long; and who draws doesn't tap on
    this.pressed.time = this.isNear ? clock.local : Number.NEGATIVE_INFINITY
    this.event('release')
  }

  /** Whether the series may still go on. */
  get tapsOn(): boolean {
    return clock.local - this.pressed.time < DOUBLE_TAP
  }

  /** A thumb or a palm, as small children hold tablets. */
  get rests(): boolean {
    return !this.holds?.onStage && clock.local - this.pressed.time >= REST && this.isNear
  }

  private get isNear(): boolean {
    return Math.hypot(this.x - this.pressed.x, this.y - this.pressed.y) < NEAR
  }
}

export const pointer = new Pointer()
