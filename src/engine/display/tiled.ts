import { type DestroyOptions, Mesh, MeshGeometry, type Texture } from 'pixi.js'

/** Margins that keep their size when the picture is stretched. */
export interface Grid {
  top: number
  right: number
  bottom: number
  left: number
  /** The middle is repeated instead of stretched. */
  repeat: boolean
}

/** Finer ones are stretched: nobody sees the difference. */
const LEAST = 4

/** Where each piece along an axis stands, and where in the picture it comes from: the margins, and the middle as often as it fits. */
function pieces(natural: number, before: number, after: number, size: number) {
  const middle = natural - before - after
  const squeeze = Math.min(1, size / (before + after || 1))
  const [start, end] = [before * squeeze, size - after * squeeze]
  const step = middle < LEAST ? end - start : middle
  const found = [{ at: 0, to: start, from: 0, till: before }]
  for (let at = start; at < end - 0.01; at += step) {
    const part = Math.min(1, (end - at) / step)
    found.push({ at, to: at + part * step, from: before, till: before + part * middle })
  }
  found.push({ at: end, to: size, from: natural - after, till: natural })
  return found
}

/** A nine-slice picture whose middle parts are repeated. */
export class Tiled extends Mesh<MeshGeometry> {
  constructor(
    texture: Texture,
    private readonly grid: Grid,
  ) {
    super({ texture, geometry: new MeshGeometry({}) })
  }

  fill(width: number, height: number): void {
    const { grid, texture, geometry } = this
    const positions: number[] = []
    const uvs: number[] = []
    const indices: number[] = []
    for (const y of pieces(texture.height, grid.top, grid.bottom, height)) {
      for (const x of pieces(texture.width, grid.left, grid.right, width)) {
        const first = positions.length / 2
        positions.push(x.at, y.at, x.to, y.at, x.to, y.to, x.at, y.to)
        const [left, right] = [x.from / texture.width, x.till / texture.width]
        const [top, bottom] = [y.from / texture.height, y.till / texture.height]
        uvs.push(left, top, right, top, right, bottom, left, bottom)
        indices.push(first, first + 1, first + 2, first, first + 2, first + 3)
      }
    }
    // a new geometry would be drawn with the places that PixiJS remembers of the old one
    geometry.positions = new Float32Array(positions)
    geometry.uvs = new Float32Array(uvs)
    geometry.indices = new Uint32Array(indices)
  }

  override destroy(options?: DestroyOptions): void {
    const { geometry } = this
    super.destroy(options)
    geometry.destroy(true)
  }
}
