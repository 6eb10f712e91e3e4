import { readFileSync } from 'node:fs'
import opentype, { type Font } from 'opentype.js'
import { type Colour, colours, ink } from './colours'

let font: Font | undefined

function face(): Font {
  if (!font) {
    const file = readFileSync(
      'node_modules/@fontsource/zcool-kuaile/files/zcool-kuaile-chinese-simplified-400-normal.woff',
    )
    font = opentype.parse(file.buffer.slice(file.byteOffset, file.byteOffset + file.byteLength))
  }
  return font
}

/** The colour that the letters stand on, or their own colour and outline. */
export type Ground = Colour | readonly [fill: string, outline: string]

const LINE_HEIGHT = 1.25

export const textWidth = (text: string, size: number): number =>
  Math.max(...text.split('\n').map((line) => face().getAdvanceWidth(line, size)))

export const textHeight = (text: string, size: number): number => size * LINE_HEIGHT * text.split('\n').length

/** Words turned into shapes, centred on x and y. Several lines are parted by "\n". */
export function lettering(text: string, x: number, y: number, size: number, ground: Ground = [ink, '#fff']): string {
  const [fill, outline] = typeof ground === 'string' ? ['#fff', colours[ground][1]] : ground
  const strange = [...text].find((letter) => letter !== '\n' && !face().charToGlyphIndex(letter))
  if (strange) throw new Error(`the typeface has no "${strange}"`)
  const lines = text.split('\n')
  const path = lines
    .map((line, row) => {
      const baseline = y + size * (0.36 + LINE_HEIGHT * (row - (lines.length - 1) / 2))
      return face()
        .getPath(line, x - textWidth(line, size) / 2, baseline, size)
        .toPathData(1)
    })
    .join('')
  const rim = outline === 'none' ? '' : ` stroke="${outline}" stroke-width="${(size / 7).toFixed(1)}"`
  return `<path d="${path}" fill="${fill}"${rim} stroke-linejoin="round" paint-order="stroke"/>`
}
