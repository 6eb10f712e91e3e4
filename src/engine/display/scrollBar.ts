import type { FederatedWheelEvent } from 'pixi.js'
import { clock } from '../common/clock'
import { classes } from '../common/registry'
import { ease, tween } from '../common/tween'
import { element } from './elements'
import { Image } from './image'
import { Node } from './node'
import { pointer, type Touch } from './pointer'
import { stage } from './stage'

/** How far a finger wanders during a tap, in pixels of the page: it is no smaller on a phone. */
const SLOP = 10
/** Points a frame: slower content lies still to the eye. */
const CREEP = 2
/** Frames that tell how fast a finger was when it let go. */
const TRAIL = 5
/** Points a frame: events that were held up must not hurl the content away. */
const MOST_SPEED = 100
const SHORTEST_THUMB = 30

/** The bars under the finger that may still start to scroll, the innermost first. */
let waiting: ScrollBar[] = []

/** The picture that belongs to another one: "bar.png" and "bar$thumb.png". */
export const partOf = (skin: string, part: string) => skin.replace(/(?=\.\w+$|$)/, () => `$${part}`)

const between = (least: number, most: number, value: number) => Math.max(least, Math.min(most, value))

/**
 * A place between two ends, moved by finger, wheel, code or tween, with glide and bounce.
 * Tells "start", every "change" (beyond the ends too while it is pulled) and, at rest again, "end".
 */
export class ScrollBar extends Node {
  /** One handler of its own, beside any number of listeners. */
  changeHandler: ((value: number) => void) | null = null
  /** How far it can be pulled past its ends, in points. */
  elasticDistance = 0
  /** Milliseconds of the way back. */
  elasticBackTime = 200
  /** The part of the speed that is left after each frame, once the finger has let go. */
  rollRatio = 0.95
  wheelEnabled = true
  /** Set by the panel that shows the content: runs before any listener hears of a change. */
  place: (() => void) | null = null
  /** Tells how far the content can be scrolled. */
  reach: (() => number) | null = null

  protected vertical = true
  private now = 0
  private _min = 0
  private _max: number | null = null
  private _target: Node | null = null
  private _skin: string | null = null
  private readonly track = new Image()
  private readonly thumb = new Image()

  private started = false
  private held = false
  private last = 0
  private trail: { frame: number; at: number }[] = []
  private speed = 0
  private bounceStart = { time: 0, over: 0 }
  private telling = false
  private again = false

  constructor() {
    super()
    this.addChildren(this.track, this.thumb)
    this.track.on('press', this, this.pressTrack)
    this.thumb.on('press', this, this.pressTrack)
    this.track.visible = this.thumb.visible = false
  }

  // ---- the value

  get value(): number {
    return this.now
  }
  set value(value: number) {
    const moving = this.moving
    this.halt()
    this.put(this.inside(Number(value) || 0))
    if (moving) this.settle()
  }

  get min(): number {
    return this._min
  }
  set min(value: number) {
    this._min = value
    this.refit()
  }

  /** Follows the content until it is set; null gives it back to the content. */
  get max(): number {
    return Math.max(this._min, this._max ?? this.reach?.() ?? 0)
  }
  set max(value: number | null) {
    this._max = value
    this.refit()
  }

  get movable(): boolean {
    return this.max > this._min
  }

  /** The node on which a finger scrolls. */
  get target(): Node | null {
    return this._target
  }
  set target(node: Node | null) {
    this.bind(false)
    this._target = node
    this.bind(true)
  }

  /** Null: only code scrolls. Empty: fingers, too, but no bar is seen. Else the track's picture; the thumb's is "...$bar". */
  get skin(): string | null {
    return this._skin
  }
  set skin(skin: string | null) {
    this.bind(false)
    this._skin = skin
    this.bind(true)
    this.track.skin = skin
    this.thumb.skin = skin && partOf(skin, 'bar')
    this.showThumb()
  }

  /** After every change of the ends or the view. */
  refit(): void {
    if (this.now !== this._min && !this.held && !this.moving) this.put(this.inside(this.now))
    this.showThumb()
  }

  /** Lets the finger go and stands still. */
  stop(): void {
    this.letGo()
    this.held = false
    this.halt()
    this.put(this.inside(this.now))
    this.settle()
  }

  override leaveStage(): void {
    if (this.onStage) this.stop()
    super.leaveStage()
  }

  override destroy(withChildren = true): void {
    if (this.destroyed) return
    this.letGo()
    this.target = null
    super.destroy(withChildren)
  }

  protected override resized(x = true, y = true): void {
    super.resized(x, y)
    this.showThumb()
  }

  private inside(value: number): number {
    return between(this._min, this.max, value)
  }

  private put(value: number): void {
    if (value === this.now || this.destroyed) return
    this.now = value
    this.place?.()
    this.showThumb()
    this.tell()
  }

  /** A listener may set the value back: all hear of it in the next round, so that the newest is also the last they hear. */
  private tell(): void {
    this.again = true
    if (this.telling) return
    this.telling = true
    try {
      for (let round = 0; this.again && round < 10; round++) {
        this.again = false
        this.changeHandler?.(this.now)
        this.event('change', this.now)
      }
    } finally {
      this.telling = false
    }
  }

  // ---- the finger

  private bind(on: boolean): void {
    const { _target: target } = this
    if (!target || target.destroyed || this._skin === null) return
    if (on) {
      target.on('press', this, this.press)
      target.pixi.on('wheel', this.wheel, this)
    } else {
      target.off('press', this, this.press)
      target.pixi.off('wheel', this.wheel, this)
    }
  }

  private finger(node: Node): number {
    return node.fromStage(pointer.x, pointer.y)[this.vertical ? 'y' : 'x']
  }

  private press(): void {
    // a hand laid on gliding content holds it and taps nothing
    if (this.runs) pointer.scrolled = true
    this.halt()
    this.last = this.finger(this._target!)
    this.trail = []
    waiting.push(this)
    pointer.on('move', this, this.drag)
    pointer.on('release', this, this.release)
  }

  private letGo(): void {
    waiting = waiting.filter((other) => other !== this)
    pointer.offAllCaller(this)
  }

  private drag(): void {
    const at = this.finger(this._target!)
    if (!this.held && !this.begin(at)) return
    const value = this.pull(this.now, this.last - at)
    this.last = at
    this.trail = [...this.trail.filter(recent), { frame: clock.frame, at }]
    this.put(value)
  }

  /** Only one bar follows the finger: one that scrolls in its direction, and of these the innermost that can move. */
  private begin(at: number): boolean {
    const way = Math.abs(at - this.last)
    if (way * stage.fit < SLOP) return false
    const better = (other: ScrollBar) =>
      other.movable &&
      (other.vertical === this.vertical
        ? !this.movable
        : !this.movable || Math.abs(other.finger(other._target!) - other.last) > way)
    if (waiting.some((other) => other !== this && better(other))) return false
    for (const other of waiting) if (other !== this) other.release()
    waiting = []
    tween.clear(this)
    this.held = true
    if (this.movable) pointer.scrolled = true
    this.tellStart()
    return this.held
  }

  /** Past an end the content follows at half the finger's pace. */
  private pull(from: number, way: number): number {
    const { elasticDistance } = this
    if (!this.movable || !elasticDistance) return this.inside(from + way)
    const end = this.inside(from)
    const wanted = end + (from - end) * 2 + way
    const newEnd = this.inside(wanted)
    return newEnd + between(-elasticDistance, elasticDistance, (wanted - newEnd) / 2)
  }

  private release(): void {
    this.letGo()
    if (this.held) {
      this.held = false
      const first = this.trail.find(recent)
      const frames = first ? clock.frame - first.frame : 0
      this.speed = frames ? between(-MOST_SPEED, MOST_SPEED, (first!.at - this.last) / frames) : 0
      if (Math.abs(this.speed) >= 1 && this.inside(this.now) === this.now) {
        clock.frameLoop(1, this, this.glide)
        return
      }
    }
    this.settle()
  }

  private wheel(event: FederatedWheelEvent): void {
    if (!this.wheelEnabled || !this.movable || this.held) return
    const way = this.vertical ? event.deltaY : event.deltaX || event.deltaY
    const value = this.inside(this.now + way)
    if (value === this.now) return
    event.stopPropagation()
    this.halt()
    this.tellStart()
    this.put(value)
    this.settle()
  }

  // ---- by itself

  private get moving(): boolean {
    return clock.has(this, this.glide) || clock.has(this, this.bounce)
  }

  /** Whether it moves visibly. The way back from beyond an end counts to its last frame. */
  private get runs(): boolean {
    return this.moving && (Math.abs(this.speed) >= CREEP || this.inside(this.now) !== this.now)
  }

  private halt(): void {
    clock.clear(this, this.glide)
    clock.clear(this, this.bounce)
  }

  private glide(): void {
    const wanted = this.now + this.speed
    const end = this.inside(wanted)
    this.speed *= wanted === end ? this.rollRatio : this.rollRatio / 2
    this.put(end + between(-this.elasticDistance, this.elasticDistance, wanted - end))
    const still = Math.abs(this.speed) < 0.5 || (wanted !== end && !this.elasticDistance)
    if (!still || !clock.has(this, this.glide)) return
    this.halt()
    this.settle()
  }

  /** Back inside the ends if need be, and then at rest. */
  private settle(): void {
    const end = this.inside(this.now)
    if (end !== this.now) {
      this.bounceStart = { time: clock.now, over: this.now - end }
      clock.frameLoop(1, this, this.bounce)
    } else if (this.started) {
      this.started = false
      this.event('end', end)
    }
  }

  private bounce(): void {
    const { time, over } = this.bounceStart
    const end = this.inside(this.now)
    const part = Math.min(1, (clock.now - time) / this.elasticBackTime)
    // the content may have grown under it meanwhile: then it stays where it is
    const there = part >= 1 || end === this.now
    this.put(there ? end : end + over * (1 - ease.quadOut(part)))
    if (!there || !clock.has(this, this.bounce)) return
    this.halt()
    this.settle()
  }

  private tellStart(): void {
    if (this.started) return
    this.started = true
    this.event('start')
  }

  // ---- what is seen

  private get viewed(): number {
    return (this.vertical ? this._target?.height : this._target?.width) ?? 0
  }

  private showThumb(): void {
    const { track, thumb, vertical } = this
    track.visible = thumb.visible = !!this._skin && this.movable
    if (!thumb.visible) return
    const length = vertical ? this.height : this.width
    const range = this.max - this._min
    const size = Math.min(length, Math.max(SHORTEST_THUMB, (length * this.viewed) / (this.viewed + range)))
    const at = ((length - size) * (this.inside(this.now) - this._min)) / range
    if (vertical) {
      track.height = length
      thumb.height = size
      thumb.y = at
    } else {
      track.width = length
      thumb.width = size
      thumb.x = at
    }
  }

  private pressTrack(touch: Touch): void {
    // else the content below would follow too
    touch.stopPropagation()
    pointer.on('move', this, this.followTrack)
    pointer.on('release', this, this.release)
    this.tellStart()
    this.followTrack()
  }

  private followTrack(): void {
    const length = this.vertical ? this.height : this.width
    const size = this.vertical ? this.thumb.height : this.thumb.width
    const part = (this.finger(this) - size / 2) / Math.max(1, length - size)
    this.value = this._min + part * (this.max - this._min)
  }
}

export class HScrollBar extends ScrollBar {
  protected override vertical = false
}

const recent = ({ frame }: { frame: number }) => clock.frame - frame <= TRAIL

declare module './elements' {
  interface Types {
    VScrollBar: ScrollBar
    HScrollBar: HScrollBar
  }
}
classes.register('VScrollBar', ScrollBar)
classes.register('HScrollBar', HScrollBar)
export const vScrollBar = element('VScrollBar')
export const hScrollBar = element('HScrollBar')
