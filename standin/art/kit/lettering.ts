import { readFileSync } from 'node:fs'
import opentype, { type Font, type Path } from 'opentype.js'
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

/** The library's own writer turns numbers as small as 1e-15 into "NaN". */
const outlineOf = ({ commands }: Path): string =>
  commands
    .map((command) => {
      const numbers = 'x' in command ? [command.x, command.y] : []
      if ('x1' in command) numbers.unshift(command.x1, command.y1)
      if ('x2' in command) numbers.splice(2, 0, command.x2, command.y2)
      return command.type + numbers.map((it) => +it.toFixed(1)).join(' ')
    })
    .join('')

/** Words turned into shapes, centred on x and y. Several lines are parted by "\n". */
export function lettering(text: string, x: number, y: number, size: number, ground: Ground = [ink, '#fff']): string {
  const [fill, outline] = typeof ground === 'string' ? ['#fff', colours[ground][2]] : ground
  const strange = [...text].find((letter) => letter !== '\n' && !face().charToGlyphIndex(letter))
  if (strange) throw new Error(`the typeface has no "${strange}"`)
  const lines = text.split('\n')
  const path = lines
    .map((line, row) => {
      const baseline = y + size * (0.36 + LINE_HEIGHT * (row - (lines.length - 1) / 2))
      return outlineOf(face().getPath(line, x - textWidth(line, size) / 2, baseline, size))
    })
    .join('')
  const rim = outline === 'none' ? '' : ` stroke="${outline}" stroke-width="${(size / 7).toFixed(1)}"`
  return `<path d="${path}" fill="${fill}"${rim} stroke-linejoin="round" paint-order="stroke"/>`
}
