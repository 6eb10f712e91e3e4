import { type DestroyOptions, Mesh, MeshGeometry, Texture, type TextureSource } from 'pixi.js'
import { inset } from './pictures'

/** Margins that keep their size when the picture is stretched. */
export interface Grid {
  top: number
  right: number
  bottom: number
  left: number
  /** The middle is repeated instead of stretched. */
  repeat: boolean
}

/** A piece along an axis: where it stands, and where in the picture it comes from. */
interface Piece {
  at: number
  to: number
  from: number
  till: number
}

/** Points of the narrowest middle that is repeated. A narrower one is stretched, which looks the same. */
const LEAST = 4

/** The margins, and the middle once or as often as it fits. */
function pieces(natural: number, [before, after]: readonly number[], size: number, squeeze: number, repeat: boolean) {
  const middle = natural - before! - after!
  const [start, end] = [before! * squeeze, size - after! * squeeze]
  const step = repeat && middle >= LEAST ? middle : end - start
  const found: Piece[] = [{ at: 0, to: start, from: 0, till: before! }]
  for (let at = start; at < end - 0.01; at += step) {
    const part = Math.min(1, (end - at) / step)
    found.push({ at, to: at + part * step, from: before!, till: before! + part * middle })
  }
  found.push({ at: end, to: size, from: natural - after!, till: natural })
  return found
}

/** The part of a piece that lies on the sheet. The sheet has the picture from `first` to `last`, without its empty edges. */
function cut({ at, to, from, till }: Piece, first: number, last: number, source: TextureSource): Piece {
  const scale = till > from ? (to - at) / (till - from) : 0
  const [start, end] = [from, till].map((it) => Math.min(Math.max(it, first), last)) as [number, number]
  const edge = scale > 1 ? inset(source, end - start) : 0
  return {
    at: at + (start - from) * scale,
    to: to - (till - end) * scale,
    from: start === first ? start + edge : start,
    till: end === last ? end - edge : end,
  }
}

/** A picture whose margins keep their size. */
export class NineSlice extends Mesh<MeshGeometry> {
  constructor(
    private readonly whole: Texture,
    private readonly grid: Grid,
  ) {
    const { source, frame } = whole
    super({ texture: new Texture({ source, frame }), geometry: new MeshGeometry({}) })
  }

  fill(width: number, height: number): void {
    const { grid, whole, geometry } = this
    const { frame, trim, source } = whole
    const { top, right, bottom, left, repeat } = grid
    const squeeze = Math.min(1, width / (left + right || 1), height / (top + bottom || 1))
    const along = (natural: number, margins: readonly number[], size: number, first: number, length: number) =>
      pieces(natural, margins, size, squeeze, repeat).map((it) => {
        const piece = cut(it, first, first + length, source)
        return { ...piece, from: (piece.from - first) / (length || 1), till: (piece.till - first) / (length || 1) }
      })
    const columns = along(whole.width, [left, right], width, trim?.x ?? 0, frame.width)
    const rows = along(whole.height, [top, bottom], height, trim?.y ?? 0, frame.height)
    const positions: number[] = []
    const uvs: number[] = []
    const indices: number[] = []
    for (const y of rows) {
      for (const x of columns) {
        const first = positions.length / 2
        positions.push(x.at, y.at, x.to, y.at, x.to, y.to, x.at, y.to)
        uvs.push(x.from, y.from, x.till, y.from, x.till, y.till, x.from, y.till)
        indices.push(first, first + 1, first + 2, first, first + 2, first + 3)
      }
    }
    // a new geometry would be drawn with the places that PixiJS remembers of the old one
    geometry.positions = new Float32Array(positions)
    geometry.uvs = new Float32Array(uvs)
    geometry.indices = new Uint32Array(indices)
  }

  override destroy(options?: DestroyOptions): void {
    const { geometry, texture } = this
    super.destroy(options)
    geometry.destroy(true)
    texture.destroy()
  }
}
