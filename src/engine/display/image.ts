import { type Container, Sprite, Texture } from 'pixi.js'
import { clock } from '../common/clock'
import { connection } from '../common/http'
import { loader } from '../common/loader'
import { type Grid, NineSlice } from './nineSlice'
import { Node } from './node'
import { holdTexture, inner, releaseTexture } from './pictures'

export function readGrid(text: string): Grid | null {
  const [top = 0, right = 0, bottom = 0, left = 0, repeat = 0] = String(text).split(',').map(Number)
  return [top, right, bottom, left].some((it) => !(it >= 0)) ? null : { top, right, bottom, left, repeat: !!repeat }
}

/**
 * A picture by path: the newest path wins, an empty one clears.
 * A failed one leaves the place empty until the connection is back.
 */
export class Image extends Node {
  protected texture: Texture | null = null
  private part: Sprite | NineSlice | null = null
  private stretched = false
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
    connection.off('back', this, this.askAgain)
    this.source = (skin && this.ready(skin)) || null
    if (!skin) return
    this.fetch(skin)?.then((texture) => {
      if (this._skin !== skin || this.destroyed) return
      this.source = texture
      if (!texture) this.missed(skin)
    }, console.error)
  }

  protected missed(skin: string): void {
    connection.once('back', this, this.askAgain, [skin])
  }
  private askAgain(skin: string): void {
    this._skin = ''
    this.skin = skin
  }

  /** The picture, when it can be had at once. */
  protected ready(skin: string): Texture | null {
    const texture = loader.get(skin)
    return texture instanceof Texture ? texture : null
  }

  /** Null when the picture is there already. */
  protected fetch(skin: string): Promise<Texture | null> | null {
    return this.texture ? null : loader.load<Texture>(skin, { kind: 'image' })
  }

  /** The picture that is shown now. Tells "loaded" when a new one comes. */
  get source(): Texture | null {
    return this.texture
  }
  set source(texture: Texture | null) {
    if (texture === this.texture || this.destroyed) return
    if (texture) holdTexture(texture)
    const old = this.texture
    this.texture = texture
    this.redraw()
    // else PixiJS goes on asking for the old sheet, which may be freed from now on
    const group = this.pixi.parentRenderGroup
    if (group && old?.source !== texture?.source) group.structureDidChange = true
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
    super.destroy(withChildren)
    this.part = null
    this.texture = null
    this._skin = ''
    if (texture) releaseTexture(texture)
  }

  /** The part of the picture that is drawn: all of it, unless a subclass cuts it up. */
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
    if (texture && grid) {
      this.dropPart()
      this.part = new NineSlice(texture, grid)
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

  private dropPart(): void {
    if (!this.part) return
    this.undraw(this.part)
    this.part.destroy()
    this.part = null
    this.stretched = false
  }

  private slice(): void {
    if (this.part instanceof NineSlice) this.part.fill(this.width, this.height)
  }

  protected fit(): void {
    const { shown, part, width, height } = this
    if (!shown || !part) return
    if (part instanceof NineSlice) {
      // only once, however many more properties are set in this turn
      clock.callLater(this, this.slice)
      return
    }
    // most pictures are drawn in their own size, and many are built at once
    const stretched = width !== shown.width || height !== shown.height
    if (stretched || this.stretched) {
      part.texture = inner(shown, width > shown.width, height > shown.height)
      part.setSize(width, height)
    }
    this.stretched = stretched
  }
}
