/*
 * Ties one picture to one boolean setting: a tap sends the opposite value, and the picture changes
 * once that is saved.
 */
import { load, type SettingRecord } from '../../../core'
import type { Image } from '../../../engine'
import { saveSetting } from './saveSetting'

/**
 * The keys whose values are booleans, so a number such as autoClearDay can't be given to a switch.
 */
type Field = { [K in keyof SettingRecord]: SettingRecord[K] extends boolean ? K : never }[keyof SettingRecord]

/** A switch for one setting. It shows what the server has stored, not what was tapped. */
export class SettingSwitch {
  private on = false

  constructor(
    private readonly button: Image,
    private readonly field: Field,
    private readonly failure: string,
    private readonly shown?: (on: boolean) => void,
  ) {
    button.on('click', this, this.flip)
  }

  show(on: boolean): void {
    this.on = on
    this.button.skin = `pages/me/mySettings/mySettingHome/image/${on ? 'img_open' : 'img_close'}.png`
    this.shown?.(on)
  }

  private async flip(): Promise<void> {
    this.on = !this.on
    const { on } = this
    // A failed save turns the state back, so the next tap sends the same value again.
    if (await load(this.button, saveSetting({ [this.field]: on }), { failed: this.failure })) this.show(on)
    else this.on = !on
  }
}
