import type { SettingRecord } from '../../../core'
import { type Image, Node } from '../../../engine'
import { SettingSwitch } from './SettingSwitch'

/** One of the views that share the frame of the settings. */
export abstract class SettingBox extends Node {
  abstract init(settings: Partial<SettingRecord>): void
}

/** A setting with its switch and an explanation. */
export abstract class SwitchBox extends SettingBox {
  protected abstract readonly field: 'wifiNotification' | 'eyeProtect'
  protected abstract readonly failure: string
  private switch!: SettingSwitch

  override onEnable(): void {
    this.switch ??= new SettingSwitch(this.getChildByName<Image>('btnSwitch')!, this.field, this.failure)
  }

  init(settings: Partial<SettingRecord>): void {
    this.switch.show(!!settings[this.field])
  }
}
