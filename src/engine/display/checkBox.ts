/*
 * Buttons that remember whether they are chosen. A tap goes through tap to choose, which compares,
 * stores the value through the setter and then sends the event; code that sets the value reaches
 * just the setter, so it stays silent. The second class turns the value around on a tap and draws
 * its own switch while it has no texture.
 */
import { Graphics } from 'pixi.js'
import { classes } from '../common/registry'
import { Button } from './button'
import { element } from './elements'

/** A button that stays chosen. Tells "change" when a tap changes it, not when code does. */
export class Radio extends Button {
  private _selected = false

  constructor() {
    super()
    this.on('click', this, this.tap)
  }

  get selected(): boolean {
    return this._selected
  }
  set selected(value: boolean | number) {
    this._selected = !!value
    this.redraw()
  }

  /**
   * While chosen, the last state of the skin wins over what the base class would pick: with a
   * stateNum of 2 that is state 1.
   */
  protected override get state(): number {
    return this._selected ? this.stateNum - 1 : super.state
  }

  protected tap(): void {
    this.choose(true)
  }

  protected choose(selected: boolean): void {
    // A tap on a radio that is already chosen ends here, without a redraw or an event.
    if (selected === this._selected) return
    this.selected = selected
    this.event('change', selected)
  }
}

/** Each tap turns it on or off. Without a skin it is drawn as a switch. */
export class CheckBox extends Radio {
  private readonly lever = new Graphics()

  constructor() {
    super()
    this.draw(this.lever)
  }

  protected override tap(): void {
    this.choose(!this.selected)
  }

  protected override contentWidth(): number {
    return super.contentWidth() || 84
  }

  protected override contentHeight(): number {
    return super.contentHeight() || 46
  }

  protected override fit(): void {
    super.fit()
    if (this.destroyed) return
    const { width, height, selected } = this
    // Cleared before the texture is looked at, so that no switch stays behind a skin that is set
    // later.
    this.lever.clear()
    if (this.texture) return
    const radius = height / 2
    // At 84 by 46 the radius is 23, so the knob stands at 61 when chosen and at 23 when not.
    const knob = selected ? width - radius : radius
    this.lever.roundRect(0, 0, width, height, radius).fill(selected ? '#5fc66b' : '#cfd3da')
    this.lever.circle(knob, radius, radius * 0.82).fill('#ffffff')
  }
}

declare module './elements' {
  interface Types {
    Radio: Radio
    CheckBox: CheckBox
  }
}
classes.register('Radio', Radio)
classes.register('CheckBox', CheckBox)

export const radio = element('Radio')
export const checkBox = element('CheckBox')
