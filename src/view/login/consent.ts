import type { Label, Node } from '../../engine'

/** Flips the tick beside the agreements, whose names follow the changed caption. */
export function toggleConsent(tick: Node, caption: Label, links: Node): void {
  tick.visible = !tick.visible
  caption.text = tick.visible ? '我已阅读并认可' : '点击即同意'
  links.x = caption.x + caption.width + 6
}
