import { Rectangle } from 'pixi.js'
import { clock } from '../common/clock'
import type { Capture } from '../common/platform'
import type { Node } from './node'
import { stage } from './stage'

/** Draws a node with all in it at its own size, also a hidden one and one larger than the stage. */
export async function capture(node: Node): Promise<Capture> {
  clock.runLate()
  const { width, height, pixi: container } = node
  const { visible } = container
  // hidden containers come out transparent
  container.visible = true
  let canvas: HTMLCanvasElement
  try {
    const frame = new Rectangle(0, 0, width, height)
    canvas = stage.renderer.extract.canvas({ target: container, frame, resolution: 1 }) as HTMLCanvasElement
  } finally {
    container.visible = visible
  }
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/png'))
  // some phones count canvases until they are emptied
  canvas.width = canvas.height = 0
  if (!blob) throw new Error('The picture could not be written')
  return { data: new Uint8Array(await blob.arrayBuffer()), width, height }
}
