import { Brio } from '../../bridge'
import { clock } from '../../engine'
import { PayBindPhone } from './PayBindPhone'

/** `PayBindPhone` as the child of a page that shows it over itself. No page does yet. */
export class BindPhone extends PayBindPhone {
  caller?: object
  callback?: () => void

  constructor() {
    super()
    this._bg.alpha = 0.5
  }

  override onEnable(): void {
    this.listen()
  }

  override onDisable(): void {
    for (const button of [this._bt_back, this._bt_getCode, this._bt_login]) button.offAllCaller(this)
    Brio.eventBus.offAllCaller(this)
    clock.clear(this, this.changeLabel)
  }

  protected override async leave(): Promise<void> {
    this.removeSelf()
  }

  protected override resume(): boolean {
    if (!this.caller || !this.callback) return false
    this.callback.call(this.caller)
    return true
  }
}
