import type { Container, FederatedPointerEvent, PointData } from 'pixi.js'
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

/** Taps that follow one another at one place. They all mean what the first one has seen. */
interface Series {
  /** Later ones have higher numbers. */
  number: number
  /** Where and when it was tapped last. */
  x: number
  y: number
  time: number
  /** The page that it has hit, and those that it has seen over it. */
  pages?: Drawn[]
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
  /** The last press, and the series that it belongs to. */
  private pressed = { x: 0, y: 0, time: Number.NEGATIVE_INFINITY }
  series: Series = { ...this.pressed, number: 0 }
  /** Two hands tap on at two places: all series that may still go on, the last tapped first. */
  open: readonly Series[] = []
  /** How many series have begun. Whoever shows something new keeps it for `hasSeen`. */
  begun = 0

  /** A mouse hovers beside the fingers. */
  counts({ pointerId, pointerType }: Pick<PointerEvent, 'pointerId' | 'pointerType'>): boolean {
    return pointerId === this.id || pointerType === 'mouse'
  }

  /** Of any finger, before its press: one that doesn't count now may go on when it does. */
  tap({ x, y }: PointData): void {
    const tapped = { x, y, time: clock.local }
    const open = this.open.filter(goesOn)
    const series = open.find((it) => isNear(it, tapped)) ?? { number: ++this.begun, ...tapped }
    Object.assign(series, tapped)
    this.open = [series, ...open.filter((it) => it !== series)]
  }

  press(): void {
    this.down = true
    this.scrolled = false
    this.holds = null
    this.pressed = { x: this.x, y: this.y, time: clock.local }
    this.series = this.open[0]!
    this.event('press')
  }

  move(): void {
    this.event('move')
  }

  release(): void {
    this.down = false
    // small children press long; and who draws doesn't tap on
    this.series.time = isNear(this.pressed, this) ? clock.local : Number.NEGATIVE_INFINITY
    this.event('release')
  }

  /** Whether the finger means what had come when so many series had begun: not while it taps on since before. */
  hasSeen(begun: number): boolean {
    return this.series.number > begun || (!this.down && !goesOn(this.series))
  }

  /** A thumb or a palm, as small children hold tablets. */
  get rests(): boolean {
    return !this.holds?.onStage && clock.local - this.pressed.time >= REST && isNear(this.pressed, this)
  }
}

const isNear = (a: PointData, b: PointData): boolean => Math.hypot(a.x - b.x, a.y - b.y) < NEAR
const goesOn = ({ time }: Series): boolean => clock.local - time < DOUBLE_TAP

export const pointer = new Pointer()
