import { type Ground, lettering, textWidth } from './lettering'
import { type Picture, picture } from './picture'

/** A row of equal cells, one for each sign: what a clip shows one at a time. */
export function strip(
  signs: string,
  cellWidth: number,
  cellHeight: number,
  ground?: Ground,
  size = cellHeight * 0.8,
): Picture {
  const all = [...signs]
  const widest = Math.max(...all.map((sign) => textWidth(sign, size)))
  const letters = Math.min(size, (size * cellWidth * 0.86) / widest)
  const drawn = all.map((sign, i) => lettering(sign, (i + 0.5) * cellWidth, cellHeight / 2, letters, ground))
  return picture(cellWidth * all.length, cellHeight, drawn.join(''))
}

/** Pictures of one size side by side, for clips that show figures. */
export const frames = (pictures: readonly Picture[]): Picture => {
  const { width, height } = pictures[0]!
  const cells = pictures.map(({ svg }, i) => `<g transform="translate(${i * width} 0)">${svg}</g>`)
  return picture(width * pictures.length, height, cells.join(''))
}
