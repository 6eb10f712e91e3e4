import type { Image } from '../../engine'

/** Shows a picture at this height, as wide as that makes it. An empty path clears the place. */
export function fitPicture(image: Image, skin: string, height: number): void {
  image.offAll('loaded').on('loaded', image, () => {
    const { width, height: own } = image.source!
    image.size((height * width) / own, height)
  })
  image.skin = skin
}
