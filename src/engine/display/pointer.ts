import type { Container, FederatedPointerEvent } from 'pixi.js'
import { clock } from '../common/clock'
import { EventBus } from '../common/events'
import type { Node } from './node'
import { goesOn, REST, taps } from './taps'

/** Links a PixiJS container to the node that it draws. */
export const owner = Symbol('the node that a container draws')
export type Drawn = Container & { [owner]?: Node }

/** Milliseconds that a child needs at least to see something new and touch it. */
export const GLANCE = 300

/** Points within which a finger has stayed where it was: a child's tap slides by some millimetres. */
const STILL = 100

/** The touch events of nodes, with the events of PixiJS behind them. */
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
  /** A drag that scrolls is no tap: set by the scroll bar, until the next press. */
  scrolled = false
  /** The piece that follows the finger. */
  holds: Node | null = null
  pressed = taps.latest

  /** Whether an event is of the finger that counts, or of a mouse, which hovers beside the fingers. */
  counts({ pointerId, pointerType }: Pick<PointerEvent, 'pointerId' | 'pointerType'>): boolean {
    return pointerId === this.id || pointerType === 'mouse'
  }

  /** How far the finger is from where it was pressed. */
  get way(): number {
    return Math.hypot(this.x - this.pressed.x, this.y - this.pressed.y)
  }

  press(): void {
    this.down = true
    this.scrolled = false
    this.holds = null
    this.pressed = taps.latest
    this.event('press')
  }

  move(): void {
    this.event('move')
  }

  release(): void {
    this.down = false
    if (this.way >= STILL) taps.forget(this.pressed)
    this.event('release')
  }

  /** Whether the finger can mean something that came at that time: not while it goes on with taps begun before. */
  hasSeen(came: number): boolean {
    return this.pressed.since > came || (!this.down && !goesOn(this.pressed))
  }

  /** Whether the finger only rests on the glass, like a thumb or a palm: small children hold tablets so. */
  get rests(): boolean {
    return !this.holds?.onStage && clock.local - this.pressed.time >= REST && this.way < STILL
  }
}

export const pointer = new Pointer()
