import { clock } from '../common/clock'
import { Image } from './image'
import type { Node } from './node'
import { type Picture, screenScale, sharpen } from './pictures'

const REST = 1000
/** A smaller part of an atlas is not worth drawing all of it again. */
const WORTH = 0.05

/** Pictures that have come to be shown larger than they were drawn are drawn again, a moment later. */
export function keepSharp(root: Node): void {
  clock.loop(REST, root, () => look(root, screenScale.now))
}

const shareOf = ({ frame, source }: Picture) => (frame.width * frame.height) / (source.width * source.height)

function look(node: Node, above: number): void {
  if (!node.visible) return
  const scale = above * Math.max(Math.abs(node.scaleX), Math.abs(node.scaleY))
  if (node instanceof Image && node.source && !node.sizeGrid) {
    const { source, width, height } = node
    const share = shareOf(source)
    // a part of an atlas is stretched when it is plain, a single picture when it covers the stage
    const stretch = share === 1 ? Math.max(width / source.width, height / source.height) : 1
    if (share > WORTH) sharpen(source, scale * stretch)
  }
  for (const child of node.children) look(child, scale)
}
