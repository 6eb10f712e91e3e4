import { Sprite, type Texture } from 'pixi.js'
import { classes } from '../common/registry'
import { cells } from './clip'
import { element } from './elements'
import { Image } from './image'
import type { Align } from './textNode'

const before = { left: 0, center: 0.5, right: 1 }

/** Writes with the glyphs of a picture: equal cells in one row, in the order of the characters of its sheet. */
export class FontClip extends Image {
  private glyphs: Sprite[] = []
  private _sheet = ''
  private _value = ''
  private _spaceX = 0
  private _align: Align = 'left'

  get sheet(): string {
    return this._sheet
  }
  set sheet(value: string | number) {
    this._sheet = String(value ?? '')
    this.rewrite()
  }

  /** Reads back exactly as it was written. Characters that the sheet lacks leave gaps. */
  get value(): string {
    return this._value
  }
  set value(value: string | number | null | undefined) {
    this._value = String(value ?? '')
    this.rewrite()
  }

  /** Room between two glyphs; they overlap below 0. */
  get spaceX(): number {
    return this._spaceX
  }
  set spaceX(value: number) {
    this._spaceX = Number(value) || 0
    this.rewrite()
  }

  /** Where the glyphs stand in a set width, also when they are wider. */
  get align(): Align {
    return this._align
  }
  set align(value: Align) {
    this._align = value
    this.fit()
  }

  override destroy(withChildren = true): void {
    super.destroy(withChildren)
    this.glyphs = []
  }

  private get pitch(): number {
    return (this.texture?.width ?? 0) / (this._sheet.length || 1) + this._spaceX
  }

  protected override contentWidth(): number {
    return this._value && this.texture ? Math.max(0, this._value.length * this.pitch - this._spaceX) : 0
  }

  protected override redraw(): void {
    const { texture, _sheet: sheet, _value: value } = this
    const all: readonly Texture[] = texture && sheet ? cells(texture, sheet.length) : []
    const shown = value.split('').map((character) => all[sheet.indexOf(character)])
    while (this.glyphs.length > shown.length) {
      const glyph = this.glyphs.pop()!
      this.undraw(glyph)
      glyph.destroy()
    }
    shown.forEach((it, i) => {
      if (!this.glyphs[i]) {
        this.glyphs[i] = new Sprite()
        this.draw(this.glyphs[i])
      }
      if (it) this.glyphs[i].texture = it
      this.glyphs[i].visible = !!it
    })
    this.fit()
  }

  protected override fit(): void {
    const start = (this.width - this.contentWidth()) * before[this._align]
    this.glyphs.forEach((glyph, i) => {
      glyph.x = start + i * this.pitch
    })
  }

  private rewrite(): void {
    if (this.destroyed) return
    this.redraw()
    if (this.setWidth === null || this.setHeight === null) this.resized(this.setWidth === null, this.setHeight === null)
  }
}

declare module './elements' {
  interface Types {
    FontClip: FontClip
  }
}
classes.register('FontClip', FontClip)

export const fontClip = element('FontClip')
