/*
 * A tappable answer cell whose text lives in a `FontClip` child, created the first time the cell
 * is enabled. A tap has the parent box clear its selection, marks this cell, subscribes it to key
 * events on the shared `VxKeyboardEvent.instance` and announces it there with its stage position.
 * Key events then arrive in `type`, which edits the text only while the cell is selected, so a
 * subscription may outlast the selection.
 */
import { classes, FontClip, Image, type Touch } from '../../../engine'
import { nameByPlace } from '../nameByPlace'
import type { InputBox } from './InputBox'
import { VxKeyboardEvent } from './VxKeyboardEvent'

declare module '../../../engine/display/elements' {
  interface Runtimes {
    VxInputImage: VxInputImage
  }
}

const { KEY_CLICK, KEYBOARD_SHOW, INPUT_LATER } = VxKeyboardEvent

/** What is left of a text that was deleted: it shows nothing, and is no answer. */
const BLANK = ' '

/** A cell of an `InputBox`: a tap calls the keyboard, whose keys then write here. */
export class VxInputImage extends Image {
  /** How many characters fit in. */
  place = 1
  /** The glyphs, in the order of the sheet. */
  fontClipSkin = ''
  fontScaleX = 1
  fontScaleY = 1
  spaceX = 0
  /** Keyboards of the same camp serve this cell. */
  camp?: string | number
  arrowDirection?: string | number
  filterColor = '#ffff00'
  fontClip: FontClip | null = null
  private _sheet = '0123456789'
  private _filterBlur = 5
  private selected = false

  constructor() {
    super()
    this.anchorX = 0.5
    this.anchorY = 0.5
    this.size(120, 120)
    this.on('click', this, this.call)
  }

  get sheet(): string {
    return this._sheet
  }
  /**
   * An empty value keeps the sheet set before.
   */
  set sheet(value: string) {
    this._sheet = value || this._sheet
  }

  get filterBlur(): number {
    return this._filterBlur
  }
  /**
   * Running the selection setter again rebuilds a glow that is already showing with the new blur.
   */
  set filterBlur(value: number) {
    this._filterBlur = value
    if (this.selected) this.isSelected = true
  }

  get isSelected(): boolean {
    return this.selected
  }
  set isSelected(value: boolean) {
    this.selected = value
    this.glow = value ? { color: this.filterColor, blur: this._filterBlur } : null
  }

  get fontClipValue(): string {
    return this.fontClip?.value ?? ''
  }
  /**
   * A value written before `onEnable` has created the glyphs is dropped.
   */
  set fontClipValue(value: string | number) {
    if (this.fontClip) this.fontClip.value = value
  }

  override onEnable(): void {
    nameByPlace(this, 'input')
    // Enabling again keeps the existing child, and with it the text already typed.
    if (this.fontClip) return
    this.fontClip = Object.assign(new FontClip(), {
      name: 'fontClip',
      anchorX: 0.5,
      anchorY: 0.5,
      centerX: 0,
      centerY: 0,
      align: 'center',
      skin: this.fontClipSkin,
      sheet: this.sheet,
      scaleX: this.fontScaleX,
      scaleY: this.fontScaleY,
      spaceX: this.spaceX,
    })
    this.addChild(this.fontClip)
  }

  override destroy(withChildren = true): void {
    // The dispatcher outlives the cell and would otherwise go on calling it.
    VxKeyboardEvent.instance.offAllCaller(this)
    super.destroy(withChildren)
  }

  private call(touch: Touch): void {
    // a tap that reaches the stage puts the keyboard away
    touch.stopPropagation()
    const box = this.parent as InputBox
    // Clearing comes first, since afterwards it would take this cell's selection away too.
    box.clearSel()
    this.isSelected = true
    VxKeyboardEvent.instance.on(KEY_CLICK, this, this.type)
    VxKeyboardEvent.instance.event(KEYBOARD_SHOW, [this, box.toStage(this.x, this.y)])
  }

  private type(key: string | number): void {
    if (!this.selected) return
    // The blank counts as empty, so '4' typed after a deletion gives '4' and not ' 4'.
    const text = this.fontClipValue === BLANK ? '' : this.fontClipValue
    const command = key === 'del' || key === 'clear'
    // With one place a key overwrites: '3' and then '5' leaves '5'.
    if (this.place === 1) {
      this.fontClipValue = command ? BLANK : key
      return
    }
    if (!command && text.length >= this.place) return
    // `del` turns '12' into '1' and '1' into the blank.
    if (!command) this.fontClipValue = text + key
    else if (key === 'clear') this.fontClipValue = BLANK
    else this.fontClipValue = text && (text.slice(0, -1) || BLANK)
    VxKeyboardEvent.instance.event(INPUT_LATER)
  }
}

classes.register('VxInputImage', VxInputImage)
