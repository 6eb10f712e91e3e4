import { classes } from '../common/registry'
import { element } from './elements'
import { Image } from './image'
import { partOf } from './scrollBar'

/** A picture that fills with another one, from 0 to 1. Both keep their margins by the same grid. */
export class ProgressBar extends Image {
  changeHandler: ((value: number) => void) | null = null
  readonly bar = this.addChild(new Image())
  private _value = 0

  get value(): number {
    return this._value
  }
  set value(wanted: number) {
    const value = Math.max(0, Math.min(1, Number(wanted) || 0))
    if (value === this._value) return
    this._value = value
    this.fill()
    this.changeHandler?.(value)
    this.event('change', value)
  }

  /** The picture of the ground. That of the filling is the file "...$bar" beside it, unless `barSkin` is set afterwards. */
  override get skin(): string {
    return super.skin
  }
  override set skin(skin: string | null) {
    super.skin = skin
    this.barSkin = skin && partOf(skin, 'bar')
  }

  get barSkin(): string {
    return this.bar.skin
  }
  set barSkin(skin: string | null) {
    this.bar.skin = skin
  }

  override get sizeGrid(): string {
    return super.sizeGrid
  }
  override set sizeGrid(text: string) {
    super.sizeGrid = text
    this.bar.sizeGrid = text
  }

  protected override resized(x = true, y = true): void {
    super.resized(x, y)
    this.fill()
  }

  private fill(): void {
    this.bar.visible = this._value > 0
    this.bar.size(this.width * this._value, this.height)
  }
}

declare module './elements' {
  interface Types {
    ProgressBar: ProgressBar
  }
}
classes.register('ProgressBar', ProgressBar)
export const progressBar = element('ProgressBar')
