import { clock } from '../common/clock'
import { classes } from '../common/registry'
import { element } from './elements'
import { FAMILY } from './font'
import { Label } from './label'
import { pointer } from './pointer'
import { stage } from './stage'
import { LINE_HEIGHT, type Run } from './typeset'

type Field = HTMLInputElement | HTMLTextAreaElement

/**
 * A text that the user writes. While it has the focus, the browser's own field lies over it, for the sake of input methods
 * and phone keyboards. Tells "focus", "input", "enter" and "blur".
 */
export class TextInput extends Label {
  /** Limits what is typed, not what code sets; 0 for no limit. */
  maxChars = 0
  editable = true
  /** Says what to keep of a text that is too long, where a form knows better than to cut it. */
  shorten?: (typed: string) => string | undefined
  private field: Field | null = null
  /** An input method is at work. */
  private composing = false
  private _prompt = ''
  private _promptColor = '#a9a9a9'
  private _restrict = ''
  private _type = 'text'

  constructor() {
    super()
    this._overflow = 'hidden'
    this._valign = 'middle'
    this.on('click', this, this.focus)
  }

  /** Stands in the empty field. */
  get prompt(): string {
    return this._prompt
  }
  set prompt(value: string) {
    this._prompt = value
    this.changed()
  }

  get promptColor(): string {
    return this._promptColor
  }
  set promptColor(value: string) {
    this._promptColor = value
    this.changed()
  }

  /** The characters that may be typed, such as "0-9"; all when empty. */
  get restrict(): string {
    return this._restrict
  }
  set restrict(value: string) {
    this._restrict = value
  }

  /** "password" hides what is written, "tel" asks for the phone's number keys. */
  get type(): string {
    return this._type
  }
  set type(value: string) {
    this._type = value
    this.changed()
  }

  get focused(): boolean {
    return this.field !== null
  }

  focus(): void {
    if (this.field || !this.editable || !this.onStage) return
    const field = this.createField()
    this.field = field
    this.dress(field)
    field.value = this.text
    this.composing = false
    field.addEventListener('compositionstart', () => {
      this.composing = true
    })
    field.addEventListener('compositionend', () => {
      this.composing = false
      this.accept()
    })
    field.addEventListener('input', (event) => {
      // an input method has not decided yet, which older iPads don't tell with the event
      if ((event as InputEvent).isComposing ?? this.composing) super.changed()
      else this.accept()
    })
    // while another app is in front the field stays the active one, and gets what is typed afterwards
    field.addEventListener('blur', () => document.activeElement !== field && this.blur())
    field.addEventListener('keydown', (event) => {
      event.stopPropagation()
      // an input method takes the key for itself, and some tell it by this code alone
      if ((event as KeyboardEvent).key === 'Enter' && (event as KeyboardEvent).keyCode !== 229) this.enterKey()
    })
    this.layOver()
    stage.canvas.after(field)
    field.focus({ preventScroll: true })
    stage.typing = field
    clock.frameLoop(1, this, this.layOver)
    pointer.on('press', this, this.pressedElsewhere)
    this.changed()
    this.event('focus')
  }

  blur(): void {
    const { field } = this
    if (!field) return
    this.accept()
    this.field = null
    field.remove()
    if (stage.typing === field) stage.typing = null
    clock.clear(this, this.layOver)
    pointer.off('press', this, this.pressedElsewhere)
    pointer.off('release', this, this.blur)
    this.changed()
    this.event('blur')
  }

  override leaveStage(): void {
    this.blur()
    super.leaveStage()
  }

  protected createField(): Field {
    const field = document.createElement('input')
    field.type = this._type
    return field
  }

  protected enterKey(): void {
    this.event('enter')
    this.blur()
  }

  protected override changed(): void {
    if (this.field && this.field.value !== this.text) {
      this.field.value = this.text
      // this cuts an input method off, and no event tells it
      this.composing = false
    }
    super.changed()
  }

  protected override runs(): Run[] {
    const { field, text } = this
    if (!(field?.value ?? text)) return [{ text: this._prompt, face: { ...this.face, color: this._promptColor } }]
    if (field) return []
    return this._type === 'password' ? [{ text: '•'.repeat(text.length), face: this.face }] : super.runs()
  }

  protected override contentWidth(): number {
    return Math.max(200, super.contentWidth())
  }

  protected override contentHeight(): number {
    return Math.max(Math.round(this.fontSize * LINE_HEIGHT), super.contentHeight())
  }

  /** The tapped node finds the new text. The field closes on release, else the keyboard would begin to go under the finger. */
  private pressedElsewhere(): void {
    pointer.once('release', this, this.blur)
    this.accept()
  }

  private accept(): void {
    const { field } = this
    if (!field) return
    const { value, caret } = admit(field.value, field.selectionStart ?? field.value.length, {
      restrict: this._restrict,
      // a text that code has set may be longer, and stays
      most: this.maxChars && Math.max(this.maxChars, this.text.length),
      shorten: this.shorten,
    })
    if (value !== field.value) {
      field.value = value
      field.setSelectionRange(caret, caret)
    }
    if (value === this.text) return
    this.text = value
    this.event('input')
  }

  private dress(field: Field): void {
    const { fontSize, leading } = this
    const lineHeight = this.lineHeight || Math.round(fontSize * LINE_HEIGHT)
    field.autocomplete = 'off'
    field.spellcheck = false
    field.inputMode = this._restrict === '0-9' ? 'numeric' : ''
    Object.assign(field.style, {
      position: 'absolute',
      transformOrigin: '0 0',
      boxSizing: 'border-box',
      margin: 0,
      padding: 0,
      border: 0,
      outline: 0,
      background: 'none',
      resize: 'none',
      userSelect: 'text',
      color: this.color,
      textAlign: this.align,
      font: `${this.bold ? 'bold ' : ''}${fontSize}px/${lineHeight + leading}px ${FAMILY}`,
    })
  }

  /** Keeps the field over the node, and ends the typing when something else covers it. */
  private layOver(): void {
    const { field } = this
    if (!field) return
    if (clock.frame % 10 === 0 && !this.holds(stage.nodeOver(this))) {
      this.blur()
      return
    }
    const { a, b, c, d, tx, ty } = this.pixi.getGlobalTransform()
    const { left, top } = stage.canvas.style
    Object.assign(field.style, {
      left,
      top,
      width: `${this.width}px`,
      height: `${this.height}px`,
      transform: `matrix(${[a, b, c, d, tx, ty]})`,
      opacity: this.pixi.getGlobalAlpha(false),
    })
  }
}

/** Digits as Chinese keyboards may write them count, too. */
const narrow = (text: string): string => text.replace(/[０-９]/g, (digit) => digit.normalize('NFKC'))

/** Takes out characters that may not be typed. If there are too many, those before the caret go, as they were written last. */
export function admit(
  typed: string,
  at: number,
  { restrict = '', most = 0, shorten }: { restrict?: string; most?: number; shorten?: TextInput['shorten'] },
): { value: string; caret: number } {
  const allowed = (text: string) =>
    restrict ? narrow(text).replace(new RegExp(`[^${restrict.replace(/[\]\\]/g, '\\$&')}]`, 'g'), '') : text
  const before = allowed(typed.slice(0, at))
  const after = allowed(typed.slice(at))
  const excess = most ? Math.max(0, before.length + after.length - most) : 0
  const shorter = excess ? shorten?.(before + after) : undefined
  if (shorter && shorter.length <= most) return { value: shorter, caret: Math.max(0, shorter.length - after.length) }
  // half an emoji goes, too
  const kept = before.slice(0, Math.max(0, before.length - excess)).replace(/[\uD800-\uDBFF]$/, '')
  return { value: (kept + after).slice(0, most || undefined), caret: kept.length }
}

/** Several lines, in which the enter key begins a new one. */
export class TextArea extends TextInput {
  constructor() {
    super()
    this._wordWrap = true
    this._valign = 'top'
  }

  protected override createField(): Field {
    return document.createElement('textarea')
  }

  protected override enterKey(): void {}
}

declare module './elements' {
  interface Types {
    TextInput: TextInput
    TextArea: TextArea
  }
}
classes.register('TextInput', TextInput)
classes.register('TextArea', TextArea)

export const textInput = element('TextInput')
export const textArea = element('TextArea')
