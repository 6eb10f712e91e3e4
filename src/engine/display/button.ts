import type { Texture } from 'pixi.js'
import { classes } from '../common/registry'
import { cells } from './clip'
import { element } from './elements'
import { Image } from './image'
import { Label } from './label'

/** A picture with a text in its middle. Without a picture it takes taps over its size. */
export class Button extends Image {
  private text: Label | null = null
  protected padding: [top: number, right: number, bottom: number, left: number] = [0, 0, 0, 0]
  private _stateNum = 1
  private pressed = false

  constructor() {
    super()
    // a target also without a listener, so that a box round several buttons learns which one was hit
    this.swallow = true
  }

  /** How many looks the skin holds, one below the other: the last one is for the pressed button. */
  get stateNum(): number {
    return this._stateNum
  }
  set stateNum(value: number) {
    this._stateNum = Math.max(1, Number(value))
    if (this._stateNum > 1) {
      this.on('press', this, this.press, [true])
      this.on('release', this, this.press, [false])
      this.on('leave', this, this.press, [false])
    }
    this.redraw()
    this.resized(this.setWidth === null, this.setHeight === null)
  }

  get label(): string {
    return this.text?.text ?? ''
  }
  set label(value: string | number | null | undefined) {
    if (this.text || (value ?? '') !== '') this.caption.text = value
  }

  get labelSize(): number {
    return this.caption.fontSize
  }
  set labelSize(value: number) {
    this.caption.fontSize = value
  }

  get labelBold(): boolean {
    return this.caption.bold
  }
  set labelBold(value: boolean) {
    this.caption.bold = value
  }

  get labelColor(): string {
    return this.caption.color
  }
  set labelColor(value: string) {
    this.caption.color = value
  }

  get labelStroke(): number {
    return this.caption.stroke
  }
  set labelStroke(value: number) {
    this.caption.stroke = value
  }

  get labelStrokeColor(): string {
    return this.caption.strokeColor
  }
  set labelStrokeColor(value: string) {
    this.caption.strokeColor = value
  }

  get labelAlign(): Label['align'] {
    return this.caption.align
  }
  set labelAlign(value: Label['align']) {
    this.caption.align = value
  }

  /** "top,right,bottom,left": the room round the text. */
  get labelPadding(): string {
    return this.padding.join()
  }
  set labelPadding(value: string) {
    const [top = 0, right = 0, bottom = 0, left = 0] = String(value).split(',').map(Number)
    this.padding = [top, right, bottom, left]
    this.fit()
  }

  /** The text's node, for properties that a button has no name for. It is no child and never the target of a touch. */
  get caption(): Label {
    if (!this.text) {
      this.text = new Label()
      this.text.align = 'center'
      this.text.valign = 'middle'
      this.draw(this.text.pixi)
      this.fit()
    }
    return this.text
  }

  override leaveStage(): void {
    super.leaveStage()
    this.text?.leaveStage()
  }

  override destroy(withChildren = true): void {
    if (this.destroyed) return
    this.text?.destroy()
    super.destroy(withChildren)
  }

  /** Which look of the skin is shown, from 0. */
  protected get state(): number {
    return this.pressed ? this._stateNum - 1 : 0
  }

  protected override get shown(): Texture | null {
    const { texture, _stateNum: count } = this
    return texture && count > 1 ? cells(texture, 1, count)[this.state]! : texture
  }

  protected override redraw(): void {
    super.redraw()
    if (!this.text) return
    this.undraw(this.text.pixi)
    this.draw(this.text.pixi)
  }

  protected override fit(): void {
    super.fit()
    const [top, right, bottom, left] = this.padding
    this.text?.pos(left, top).size(this.width - left - right, this.height - top - bottom)
  }

  private press(pressed: boolean): void {
    this.pressed = pressed
    this.redraw()
  }
}

declare module './elements' {
  interface Types {
    Button: Button
  }
}
classes.register('Button', Button)

export const button = element('Button')
