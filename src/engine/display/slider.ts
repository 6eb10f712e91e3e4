import { classes } from '../common/registry'
import { element } from './elements'
import { Image } from './image'
import { Node } from './node'
import { pointer } from './pointer'
import { partOf } from './scrollBar'

/** A number between two ends, chosen with a handle on a track. Tells "change", by finger and by code alike. */
export class Slider extends Node {
  /** One handler of its own, beside any number of listeners. */
  changeHandler: ((value: number) => void) | null = null
  /** A press on the track brings the handle there. */
  trackEnabled = true
  readonly track = new Image()
  readonly handle = new Image()

  protected vertical = false
  private _value = 0
  private _min = 0
  private _max = 100
  private _tick = 1
  private _skin = ''
  /** From the handle's edge to the finger that holds it. */
  private offset: number | null = null

  constructor() {
    super()
    this.addChildren(this.track, this.handle)
    this.handle.on('press', this, this.holdHandle)
    this.on('press', this, this.press)
  }

  get value(): number {
    return this._value
  }
  set value(wanted: number) {
    const { _min: min, _max: max, _tick: tick } = this
    // the upper end can be reached also where it is no whole step
    const steps = tick > 0 && wanted < max
    const whole = steps ? min + Math.round((Number(wanted) - min) / tick) * tick : Number(wanted)
    const value = Math.max(min, Math.min(max, whole || 0))
    if (value === this._value) return
    this._value = value
    this.place()
    this.changeHandler?.(value)
    this.event('change', value)
  }

  get min(): number {
    return this._min
  }
  set min(value: number) {
    this._min = value
    this.refit()
  }

  get max(): number {
    return this._max
  }
  set max(value: number) {
    this._max = value
    this.refit()
  }

  /** The least step; 0 for any value. */
  get tick(): number {
    return this._tick
  }
  set tick(value: number) {
    this._tick = value
    this.refit()
  }

  /** The picture of the track. That of the handle is the file "...$bar" beside it. */
  get skin(): string {
    return this._skin
  }
  set skin(skin: string | null) {
    this._skin = skin ?? ''
    this.track.skin = skin
    this.handle.skin = skin && partOf(skin, 'bar')
  }

  /** From now on the handle follows the finger, until it is released. */
  protected holdHandle(): void {
    this.offset = this.finger() - this.handle[this.vertical ? 'y' : 'x']
    pointer.on('move', this, this.drag)
    pointer.on('release', this, this.release)
  }

  /** The track was pressed. */
  protected pressTrack(): void {
    this.moveTo(this.finger() - this.handleSize / 2)
  }

  protected override resized(x = true, y = true): void {
    super.resized(x, y)
    this.place()
  }

  protected override contentChanged(): void {
    super.contentChanged()
    this.place()
  }

  private refit(): void {
    const { value } = this
    this.value = value
    this.place()
  }

  private press(): void {
    if (this.offset === null && this.trackEnabled) this.pressTrack()
  }

  private drag(): void {
    this.moveTo(this.finger() - this.offset!)
  }

  private release(): void {
    this.offset = null
    pointer.offAllCaller(this)
  }

  private finger(): number {
    return this.fromStage(pointer.x, pointer.y)[this.vertical ? 'y' : 'x']
  }

  private get handleSize(): number {
    return this.vertical ? this.handle.height : this.handle.width
  }

  private get room(): number {
    return Math.max(1, (this.vertical ? this.height : this.width) - this.handleSize)
  }

  private moveTo(at: number): void {
    this.value = this._min + (at / this.room) * (this._max - this._min)
  }

  /** The handle stands where the value is, in the middle of the track's breadth. */
  private place(): void {
    const { track, handle, vertical } = this
    const range = this._max - this._min
    const at = range > 0 ? (this.room * (this._value - this._min)) / range : 0
    if (vertical) {
      track.height = this.setHeight
      handle.pos((track.width - handle.width) / 2, at)
    } else {
      track.width = this.setWidth
      handle.pos(at, (track.height - handle.height) / 2)
    }
  }
}

export class VSlider extends Slider {
  protected override vertical = true
}

declare module './elements' {
  interface Types {
    HSlider: Slider
    VSlider: VSlider
  }
}
classes.register('HSlider', Slider)
classes.register('VSlider', VSlider)
export const hSlider = element('HSlider')
export const vSlider = element('VSlider')
