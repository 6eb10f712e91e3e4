import type { Node } from '../../engine'

/** Puts what is visible in a row side by side. The row is as wide as that, and drawn smaller where it has no room. */
export function sideBySide(row: Node, room: number): void {
  let width = 0
  for (const child of row.children) {
    if (!child.visible) continue
    child.x = width
    width += child.width
  }
  row.width = width
  row.scale(Math.min(1, room / width))
}
