import { classes } from '../common/registry'
import { element } from './elements'
import { TextNode } from './textNode'
import type { Face, Run } from './typeset'

/** A text in one look. Tells "change" when the text changes. */
export class Label extends TextNode {
  private _text = ''
  private _font = ''
  protected face: Face = { size: 20, color: '#000000' }
  private telling = false

  constructor(text?: string | number) {
    super()
    if (text === undefined) return
    this._text = String(text)
    this.later()
  }

  get text(): string {
    return this._text
  }
  set text(value: string | number | null | undefined) {
    const text = String(value ?? '')
    if (text === this._text) return
    this._text = text
    this.changed()
    // a listener that shortens the text is not told of that
    if (this.telling) return
    this.telling = true
    try {
      this.event('change')
    } finally {
      this.telling = false
    }
  }

  /** Any name: all are drawn in the app's own font. */
  get font(): string {
    return this._font
  }
  set font(value: string) {
    this._font = value
  }

  get fontSize(): number {
    return this.face.size
  }
  set fontSize(value: number) {
    this.look({ size: Number(value) })
  }

  get bold(): boolean {
    return !!this.face.bold
  }
  set bold(value: boolean) {
    this.look({ bold: value })
  }

  get underline(): boolean {
    return !!this.face.underline
  }
  set underline(value: boolean) {
    this.look({ underline: value })
  }

  get color(): string {
    return this.face.color
  }
  set color(value: string) {
    this.look({ color: value })
  }

  /** Width of the outline. */
  get stroke(): number {
    return this.face.stroke ?? 0
  }
  set stroke(value: number) {
    this.look({ stroke: Number(value) })
  }

  get strokeColor(): string {
    return this.face.strokeColor ?? '#000000'
  }
  set strokeColor(value: string) {
    this.look({ strokeColor: value })
  }

  /** The distance from line to line; 0 leaves it to the font size. */
  get lineHeight(): number {
    return this.face.lineHeight ?? 0
  }
  set lineHeight(value: number) {
    this.look({ lineHeight: Number(value) || undefined })
  }

  protected override runs(): Run[] {
    return this._text ? [{ text: this._text, face: this.face }] : []
  }

  private look(change: Partial<Face>): void {
    this.face = { ...this.face, ...change }
    this.changed()
  }
}

declare module './elements' {
  interface Types {
    Label: Label
    Text: Label
  }
}
classes.register('Label', Label)
classes.register('Text', Label)

export const label = element('Label')
export const text = element('Text')
