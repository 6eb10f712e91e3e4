import { shorten } from '../core/shorten'
import { type Label, Script } from '../engine'

/** Cuts the owner's text and ends it with three dots. */
export class LengthLimitedText extends Script {
  /** Below 0: no limit. */
  maxLength = -1

  override onEnable(): void {
    this.owner.on('change', this, this.cut)
    this.cut()
  }

  override onDisable(): void {
    this.owner.off('change', this, this.cut)
  }

  private cut(): void {
    const label = this.owner as Label
    if (this.maxLength >= 0) label.text = shorten(label.text, this.maxLength)
  }
}
