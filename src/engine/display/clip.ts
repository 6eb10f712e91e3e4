/*
 * Cuts a picture into a grid of textures and shows one of them at a time, by index. The cells come
 * from a cache kept by texture and grid, and each cell is a view on the same source. Playing moves
 * the index on by a clock loop, and every change of the index redraws; a change of the grid also
 * reports a new size.
 */
import { Rectangle, Texture } from 'pixi.js'
import { clock } from '../common/clock'
import { classes } from '../common/registry'
import { element } from './elements'
import { Image } from './image'
import { cutOnce } from './pictures'

/** The equal cells of a picture, row by row. */
export const cells = (texture: Texture, columns: number, rows = 1): readonly Texture[] =>
  cutOnce(texture, `${columns} by ${rows}`, () => {
    const [width, height] = [texture.width / columns, texture.height / rows]
    // With 3 columns and 2 rows, cell 4 is column 1 of row 1.
    return Array.from({ length: columns * rows }, (_, i) =>
      part(texture, (i % columns) * width, Math.floor(i / columns) * height, width, height),
    )
  })

/** Cuts a part out of a picture whose empty edges an atlas may have cut away. */
export function part({ source, frame, trim }: Texture, x: number, y: number, width: number, height: number): Texture {
  const orig = new Rectangle(0, 0, width, height)
  const [offX, offY] = [trim?.x ?? 0, trim?.y ?? 0]
  // x and y count from the corner of the untrimmed picture, so the wanted area is first limited to
  // what the atlas kept. With a trim at 4 and a frame 30 wide, a part from 0 to 20 keeps 4 to 20:
  // 16 points, taken from the left end of the frame and placed 4 points in.
  const left = Math.max(x, offX)
  const top = Math.max(y, offY)
  const right = Math.min(x + width, offX + frame.width)
  const bottom = Math.min(y + height, offY + frame.height)
  // A part that lies wholly in the cut-away edge has no pixels, but keeps its full size through
  // orig.
  if (right <= left || bottom <= top) return new Texture({ source, frame: new Rectangle(frame.x, frame.y, 0, 0), orig })
  const size = [right - left, bottom - top] as const
  return new Texture({
    source,
    frame: new Rectangle(frame.x + left - offX, frame.y + top - offY, ...size),
    orig,
    trim: trim ? new Rectangle(left - x, top - y, ...size) : undefined,
  })
}

/** A picture cut into frames, of which one is shown. Tells "complete" when it has played to its end. */
export class Clip extends Image {
  /** Milliseconds that a frame stands while it plays. */
  interval = 50
  loop = true
  private _clipX = 1
  private _clipY = 1
  private _index = 0
  private playing = false

  /** Frames beside each other. */
  get clipX(): number {
    return this._clipX
  }
  set clipX(value: number) {
    this._clipX = Math.max(1, Number(value))
    this.recut()
  }

  get clipY(): number {
    return this._clipY
  }
  set clipY(value: number) {
    this._clipY = Math.max(1, Number(value))
    this.recut()
  }

  get total(): number {
    return this._clipX * this._clipY
  }

  get index(): number {
    return this._index
  }
  set index(value: number) {
    this._index = Number(value)
    this.redraw()
  }

  get autoPlay(): boolean {
    return this.playing
  }
  set autoPlay(value: boolean) {
    if (value) this.play()
    else this.stop()
  }

  play(): void {
    if (this.destroyed) return
    this.playing = true
    // The interval is read here, so a change while it plays counts from the next call of play.
    clock.loop(this.interval, this, this.next)
  }

  stop(): void {
    this.playing = false
    clock.clear(this, this.next)
  }

  protected override get shown(): Texture | null {
    const { texture } = this
    // An index outside the grid gives null, so no frame is shown.
    return texture && (cells(texture, this._clipX, this._clipY)[this._index] ?? null)
  }

  private next(): void {
    // Of three frames, 2 is followed by (2 + 1) % 3 = 0 in a loop. Without one the last frame
    // stays, and the event comes one interval after that frame appeared.
    if (this._index + 1 < this.total || this.loop) this.index = (this._index + 1) % this.total
    else {
      // Stopped before the event is sent, so that a listener can call play again without being
      // undone.
      this.stop()
      this.event('complete')
    }
  }

  private recut(): void {
    this.redraw()
    // Only a side without a set size follows the size of the new cells.
    this.resized(this.setWidth === null, this.setHeight === null)
  }
}

declare module './elements' {
  interface Types {
    Clip: Clip
  }
}
classes.register('Clip', Clip)

export const clip = element('Clip')
