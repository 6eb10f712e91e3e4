import type { Node } from '../../engine'

/** Puts a row's visible children side by side. The row gets their width, and is drawn smaller to fit into `room`. */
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
