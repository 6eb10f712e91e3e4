/*
 * Shows the middle of a picture, cut to the proportions of the size that was set. `redraw` chooses
 * the cut and keeps it in `seen`, which `shown` hands out.
 */
import type { Texture } from 'pixi.js'
import { classes } from '../common/registry'
import { part } from './clip'
import { element } from './elements'
import { Image } from './image'
import { cutOnce } from './pictures'

/** A picture that fills its size in proportion; what juts out is cut. */
export class Photo extends Image {
  private seen: Texture | null = null

  protected override get shown(): Texture | null {
    return this.seen
  }

  protected override resized(x = true, y = true): void {
    // Comes first, so that the base class already finds the cut for the new size.
    this.redraw()
    super.resized(x, y)
  }

  protected override redraw(): void {
    const { texture, setWidth, setHeight } = this
    // Without a width or height there is no ratio, and the whole picture stays.
    this.seen = texture && setWidth && setHeight ? middle(texture, setWidth / setHeight) : texture
    super.redraw()
  }
}

/** The largest part with this ratio of width to height. */
const middle = (texture: Texture, ratio: number): Texture =>
  cutOnce(texture, `middle ${ratio}`, () => {
    // A picture of 200 by 100 with ratio 1 gives 100 by 100, starting at x 50.
    const width = Math.min(texture.width, texture.height * ratio)
    const height = width / ratio
    return part(texture, (texture.width - width) / 2, (texture.height - height) / 2, width, height)
  })

declare module './elements' {
  interface Types {
    Photo: Photo
  }
}
classes.register('Photo', Photo)

export const photo = element('Photo')
