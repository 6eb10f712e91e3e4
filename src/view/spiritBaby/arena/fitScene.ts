import { Image, type Node, stage } from '../../../engine'

/** Makes a scene as wide as the stage, as long as so many of its middle rows stay in sight. Returns the scale. */
export function fitScene(scene: Node, rows: number): number {
  const { width, height } = stage
  const scale = Math.max(height / scene.height, Math.min(width / scene.width, height / rows))
  scene.scale(scale)
  scene.pos((width - scene.width * scale) / 2, (height - scene.height * scale) / 2)
  return scale
}

/** Beside a scene that is narrower than the stage its background goes on, mirrored at both edges. */
export function goOnBeside(ground: Image): void {
  const sides = [0, 1].map((i) => ground.addChildAt(Object.assign(new Image(), { scaleX: -1 }), i))
  const follow = () => {
    const { source, width, height } = ground
    for (const [i, side] of sides.entries()) Object.assign(side, { source, width, height, x: 2 * i * width })
  }
  ground.on('loaded', ground, follow)
  follow()
}
