import { clock } from '../common/clock'
import { onFontLoaded } from './font'
import { type Letters, Sheet } from './lettering'
import { Node } from './node'
import { stage } from './stage'
import { type Line, type Run, type Typeset, typeset } from './typeset'

export type Align = 'left' | 'center' | 'right'
export type Valign = 'top' | 'middle' | 'bottom'
export type Overflow = 'visible' | 'hidden' | 'shrink'

/** How much of the free room lies before the text. */
const before = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 }

/** Points of height that one texture holds. */
const SHEET_HEIGHT = 800
/** Longer texts keep textures only for what is near the stage. */
const MOST_SHEETS = 3

/** Text that shrinks further can't be read. */
const SMALLEST = 0.4
const smaller =
  (part: number) =>
  ({ text, face }: Run): Run => ({ text, face: { ...face, size: face.size * part } })

/** Whatever shows text. Its natural size is known in the same turn in which the text is set. */
export abstract class TextNode extends Node {
  protected _valign: Valign = 'top'
  protected _wordWrap = false
  protected _overflow: Overflow = 'visible'
  private sheets: Sheet[] = []
  private laid: Typeset | null = null
  private _align: Align = 'left'
  private _leading = 0
  private _scrollY = 0

  get align(): Align {
    return this._align
  }
  set align(value: Align) {
    this._align = value
    this.later()
  }

  get valign(): Valign {
    return this._valign
  }
  set valign(value: Valign) {
    this._valign = value
    this.later()
  }

  /** Extra room between two lines. */
  get leading(): number {
    return this._leading
  }
  set leading(value: number) {
    this._leading = Number(value) || 0
    this.changed()
  }

  /** Breaks lines at the set width. */
  get wordWrap(): boolean {
    return this._wordWrap
  }
  set wordWrap(value: boolean) {
    this._wordWrap = value
    this.changed()
  }

  /** What a text does that is too large for the set width and height: "hidden" cuts it there, "shrink" makes it smaller. */
  get overflow(): Overflow {
    return this._overflow
  }
  set overflow(value: Overflow) {
    this._overflow = value
    this.changed()
  }

  /** How far a text that is cut at its height is pushed up. */
  get scrollY(): number {
    return Math.min(this._scrollY, this.maxScrollY)
  }
  set scrollY(value: number) {
    this._scrollY = Math.max(0, Math.min(value, this.maxScrollY))
    this.later()
  }

  get maxScrollY(): number {
    return Math.max(0, this.textHeight - this.height)
  }

  /** The text's own size, whatever size is set. */
  get textWidth(): number {
    return this.typeset.width
  }

  get textHeight(): number {
    return this.typeset.height
  }

  /** The lines as they are broken. */
  get lines(): string[] {
    return this.typeset.lines.map(({ pieces }) => pieces.map(({ text }) => text).join(''))
  }

  override leaveStage(): void {
    super.leaveStage()
    for (const sheet of this.sheets) sheet.drop()
  }

  protected abstract runs(): Run[]

  /** The width at which lines break. */
  protected room(): number | undefined {
    return (this._wordWrap && this.setWidth) || undefined
  }

  /** After every change of what is shown or how. */
  protected changed(): void {
    this.laid = null
    this.later()
    const [x, y] = [this.setWidth === null, this.setHeight === null]
    if (x || y) super.resized(x, y)
  }

  protected override contentWidth(): number {
    return this.textWidth
  }

  protected override contentHeight(): number {
    return this.textHeight
  }

  protected override resized(x = true, y = true): void {
    this.later()
    const breaks = x && this._wordWrap
    if (breaks || this._overflow === 'shrink') this.laid = null
    super.resized(x, y || (breaks && this.setHeight === null))
  }

  private get typeset(): Typeset {
    if (!this.laid) {
      const runs = this.runs()
      this.laid = typeset(runs, this.room(), this._leading)
      if (this._overflow === 'shrink') {
        for (let part = 0.95; part > SMALLEST && this.exceeds(this.laid); part -= 0.05)
          this.laid = typeset(runs.map(smaller(part)), this.room(), this._leading)
      }
      onFontLoaded(() => !this.destroyed && this.changed())
    }
    return this.laid
  }

  private exceeds({ width, height }: Typeset): boolean {
    return width > (this.setWidth ?? width) || height > (this.setHeight ?? height)
  }

  /** Draws anew before the next frame. */
  protected later(): void {
    if (!this.destroyed) clock.callLater(this, this.compose)
  }

  private compose(): void {
    if (this.destroyed) return
    const { lines } = this.typeset
    const groups: Line[][] = []
    let end = 0
    for (const line of lines) {
      if (!line.pieces.length) continue
      if (!groups.length || line.top + line.height > end) {
        groups.push([])
        end = line.top + SHEET_HEIGHT
      }
      groups.at(-1)!.push(line)
    }
    while (this.sheets.length > groups.length) {
      const sheet = this.sheets.pop()!
      this.undraw(sheet)
      sheet.destroy()
    }
    groups.forEach((group, i) => {
      if (!this.sheets[i]) {
        this.sheets[i] = new Sheet()
        this.draw(this.sheets[i])
      }
      this.fill(this.sheets[i], group)
    })
    if (groups.length > MOST_SHEETS) {
      this.thin()
      clock.frameLoop(1, this, this.thin)
    } else clock.clear(this, this.thin)
  }

  private fill(sheet: Sheet, lines: Line[]): void {
    const { width, height, textHeight } = this
    const cut = this._overflow === 'hidden'
    const shift = (free: number, side: Align | Valign) => (cut ? Math.max(0, free) : free) * before[side]
    const down = shift(height - textHeight, this._valign) - (cut ? this.scrollY : 0)
    const letters: Letters[] = []
    let [left, right, outline, overhang] = [Number.POSITIVE_INFINITY, 0, 0, 0]
    for (const line of lines) {
      const x = shift(width - line.width, line.pieces[0]!.face.align ?? this._align)
      left = Math.min(left, x)
      right = Math.max(right, x + line.width)
      for (const piece of line.pieces) {
        letters.push({ ...piece, x: x + piece.x, y: down + line.top + line.base })
        outline = Math.max(outline, piece.face.stroke ?? 0)
        overhang = Math.max(overhang, piece.face.size * 0.15)
      }
    }
    const margin = outline + overhang
    const last = lines.at(-1)!
    let [x, y] = [left - margin, down + lines[0]!.top - margin]
    let [x2, y2] = [right + margin, down + last.top + last.height + margin]
    if (cut) {
      x = Math.max(x, -outline)
      y = Math.max(y, -outline)
      x2 = Math.min(x2, width + outline)
      y2 = Math.min(y2, height + outline)
    }
    // whole points keep the letters as sharp as they are painted
    x = Math.floor(x)
    y = Math.floor(y)
    sheet.show(letters, { x, y, width: Math.max(1, x2 - x), height: Math.max(1, y2 - y) })
  }

  private thin(): void {
    for (const sheet of this.sheets) {
      const { minY, maxY } = sheet.bounds
      const ends = [this.toStage(0, sheet.y + minY).y, this.toStage(0, sheet.y + maxY).y]
      const near = Math.max(...ends) > -stage.height / 2 && Math.min(...ends) < stage.height * 1.5
      if (near === sheet.visible) continue
      if (!near) sheet.drop()
      sheet.visible = near
    }
  }
}
