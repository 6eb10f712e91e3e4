import { type Container, NineSliceSprite, Rectangle, Sprite, Texture, TilingSprite } from 'pixi.js'
import { loader } from '../common/loader'
import { Node } from './node'
import { holdTexture, releaseTexture } from './pictures'

/** Margins that keep their size when the picture is stretched. */
interface Grid {
  top: number
  right: number
  bottom: number
  left: number
  /** The middle is repeated instead of stretched. */
  repeat: boolean
}

export function readGrid(text: string): Grid | null {
  const [top = 0, right = 0, bottom = 0, left = 0, repeat = 0] = String(text).split(',').map(Number)
  return [top, right, bottom, left].some((it) => !(it >= 0)) ? null : { top, right, bottom, left, repeat: !!repeat }
}

/** A picture by path: the newest path wins, an empty one clears, a failed one leaves the place empty. */
export class Image extends Node {
  protected texture: Texture | null = null
  private part: Sprite | NineSliceSprite | null = null
  private tiles: TilingSprite[] = []
  private _skin = ''
  private _sizeGrid = ''
  private grid: Grid | null = null

  /** Reads back at once as it was written, whether or not it has loaded. */
  get skin(): string {
    return this._skin
  }
  set skin(path: string | null) {
    const skin = path ?? ''
    if (skin === this._skin) return
    this._skin = skin
    this.source = (skin && this.ready(skin)) || null
    if (!skin) return
    this.fetch(skin).then((texture) => {
      if (this._skin === skin && !this.destroyed) this.source = texture
    }, console.error)
  }

  /** The picture, when it can be had at once. */
  protected ready(skin: string): Texture | null {
    const texture = loader.get(skin)
    return texture instanceof Texture ? texture : null
  }

  protected fetch(skin: string): Promise<Texture | null> {
    return loader.load<Texture>(skin, { kind: 'image' })
  }

  /** What is drawn now. Tells "loaded" when there is something. */
  get source(): Texture | null {
    return this.texture
  }
  set source(texture: Texture | null) {
    if (texture === this.texture || this.destroyed) return
    if (texture) holdTexture(texture)
    const old = this.texture
    this.texture = texture
    this.redraw()
    if (old) releaseTexture(old)
    this.resized(this.setWidth === null, this.setHeight === null)
    if (texture) this.event('loaded')
  }

  /** "top,right,bottom,left", with a fifth value 1 to repeat the middle. */
  get sizeGrid(): string {
    return this._sizeGrid
  }
  set sizeGrid(text: string) {
    this._sizeGrid = text
    this.grid = text ? readGrid(text) : null
    this.redraw()
  }

  override destroy(withChildren = true): void {
    if (this.destroyed) return
    const { texture } = this
    this.dropTiles()
    super.destroy(withChildren)
    this.part = null
    this.texture = null
    this._skin = ''
    if (texture) releaseTexture(texture)
  }

  /** What is drawn: the whole picture here, a part of it in what cuts it up. */
  protected get shown(): Texture | null {
    return this.texture
  }

  protected override contentWidth(): number {
    return this.shown?.width ?? 0
  }

  protected override contentHeight(): number {
    return this.shown?.height ?? 0
  }

  protected override resized(x = true, y = true): void {
    this.fit()
    super.resized(x, y)
  }

  protected override maskShape(): Container {
    if (!this.part) {
      this.part = new Sprite(Texture.EMPTY)
      this.draw(this.part)
    }
    return this.part
  }

  protected redraw(): void {
    const { shown: texture, grid } = this
    this.dropTiles()
    if (texture && grid?.repeat) {
      this.dropPart()
      this.tiles = Array.from({ length: 9 }, () => new TilingSprite({ texture: Texture.EMPTY }))
      for (const tile of this.tiles) this.draw(tile)
    } else if (texture && grid) {
      this.dropPart()
      const { left, right, top, bottom } = grid
      this.part = new NineSliceSprite({
        texture,
        leftWidth: left,
        rightWidth: right,
        topHeight: top,
        bottomHeight: bottom,
      })
      this.draw(this.part)
    } else if (texture) {
      if (!(this.part instanceof Sprite)) {
        this.dropPart()
        this.part = new Sprite(texture)
        this.draw(this.part)
      } else this.part.texture = texture
    } else if (this.part instanceof Sprite) this.part.texture = Texture.EMPTY
    else this.dropPart()
    this.fit()
  }

  private dropTiles(): void {
    for (const tile of this.tiles) {
      this.undraw(tile)
      if (tile.texture !== Texture.EMPTY) tile.texture.destroy()
      tile.destroy()
    }
    this.tiles = []
  }

  private dropPart(): void {
    if (!this.part) return
    this.undraw(this.part)
    this.part.destroy()
    this.part = null
  }

  protected fit(): void {
    const { shown: texture, part } = this
    if (!texture) return
    if (this.tiles.length) this.fitTiles(texture, this.grid!)
    else part?.setSize(this.width, this.height)
  }

  private fitTiles(texture: Texture, { left, right, top, bottom }: Grid): void {
    const cut = (size: number, before: number, after: number) => [0, before, Math.max(before, size - after), size]
    const fromX = cut(texture.width, left, right)
    const fromY = cut(texture.height, top, bottom)
    const toX = cut(this.width, left, right)
    const toY = cut(this.height, top, bottom)
    this.tiles.forEach((tile, i) => {
      const [column, row] = [i % 3, Math.floor(i / 3)]
      const at = (list: number[], index: number) => list[index]!
      const size = [at(fromX, column + 1) - at(fromX, column), at(fromY, row + 1) - at(fromY, row)] as const
      tile.visible = size[0] > 0 && size[1] > 0
      if (!tile.visible) return
      const { x, y } = texture.frame
      if (tile.texture !== Texture.EMPTY) tile.texture.destroy()
      const frame = new Rectangle(x + at(fromX, column), y + at(fromY, row), ...size)
      tile.texture = new Texture({ source: texture.source, frame })
      tile.position.set(at(toX, column), at(toY, row))
      tile.setSize(Math.max(0, at(toX, column + 1) - at(toX, column)), Math.max(0, at(toY, row + 1) - at(toY, row)))
    })
  }
}
