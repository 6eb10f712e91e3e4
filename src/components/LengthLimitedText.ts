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
    const { maxLength } = this
    const { text } = label
    if (maxLength < 0 || text.length <= maxLength) return
    const short = `${text.slice(0, maxLength)}...`
    if (short !== text) label.text = short
  }
}
