import { type Node, stage } from '../../../engine'

/** The rows of a game's scene that every screen shows. */
const SEEN_HEIGHT = 1152

/** Fills the stage with a scene and leaves what a wide one shows beside it to the background. Gives the scale. */
export function fitScene(scene: Node): number {
  const { width, height } = stage
  const scale = Math.max(height / scene.height, Math.min(width / scene.width, height / SEEN_HEIGHT))
  scene.scale(scale)
  scene.pos((width - scene.width * scale) / 2, (height - scene.height * scale) / 2)
  return scale
}
