/** A drawing with the size at which it stands on the screen. */
export interface Picture {
  width: number
  height: number
  svg: string
}

export const picture = (width: number, height: number, svg = ''): Picture => ({
  width: Math.ceil(width),
  height: Math.ceil(height),
  svg,
})

/** More drawing on top of a picture. */
export const on = (base: Picture, ...svg: string[]): Picture => ({ ...base, svg: base.svg + svg.join('') })

/** A picture inside another one, its upper left corner at x and y. */
export const at = ({ svg }: Picture, x: number, y: number, scale = 1): string =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${svg}</g>`

/** Turned by degrees about its middle. */
export const turned = ({ width, height, svg }: Picture, degrees: number): Picture =>
  picture(width, height, `<g transform="rotate(${degrees} ${width / 2} ${height / 2})">${svg}</g>`)

export const mirrored = ({ width, height, svg }: Picture): Picture =>
  picture(width, height, `<g transform="translate(${width} 0) scale(-1 1)">${svg}</g>`)

export const faded = (base: Picture, opacity: number): Picture => ({
  ...base,
  svg: `<g opacity="${opacity}">${base.svg}</g>`,
})

/** Gives a picture another natural size. */
export const sized = (base: Picture, width: number, height = (base.height * width) / base.width): Picture =>
  picture(width, height, `<g transform="scale(${width / base.width} ${height / base.height})">${base.svg}</g>`)

export const document = ({ width, height, svg }: Picture): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${svg}</svg>`
