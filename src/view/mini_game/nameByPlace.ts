import type { Node } from '../../engine'

/** Answer tables tell an item without a name of its own by its place among its siblings: "sel0", "drag2". */
export const nameByPlace = (item: Node, kind: string): void => {
  item.name ||= `${kind}${item.parent!.getChildIndex(item)}`
}
