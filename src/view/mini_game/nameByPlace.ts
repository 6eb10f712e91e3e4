import type { Node } from '../../engine'

/** Answer tables call an unnamed item by its kind and its place among its siblings: "sel0", "drag2". */
export const nameByPlace = (item: Node, kind: string): void => {
  item.name ||= `${kind}${item.parent!.getChildIndex(item)}`
}
