import { readFileSync } from 'node:fs'
import opentype, { type Font, type Path } from 'opentype.js'
import { type Colour, colours, ink } from './colours'

const load = (file: string): Font => {
  const { buffer, byteOffset, byteLength } = readFileSync(`node_modules/@fontsource/${file}`)
  return opentype.parse(buffer.slice(byteOffset, byteOffset + byteLength))
}
let faces: { chinese: Font; latin: Font } | undefined

/** A line's pieces, each with its face: in the usual one a zero looks like an empty box, and so does a C. */
function pieces(line: string): { text: string; font: Font }[] {
  faces ??= {
    chinese: load('zcool-kuaile/files/zcool-kuaile-chinese-simplified-400-normal.woff'),
    latin: load('fredoka/files/fredoka-latin-400-normal.woff'),
  }
  const { chinese, latin } = faces
  return (line.match(/\w+|\W+/g) ?? []).map((text) => ({ text, font: /\w/.test(text) ? latin : chinese }))
}

const lineWidth = (line: string, size: number): number =>
  pieces(line).reduce((width, { text, font }) => width + font.getAdvanceWidth(text, size), 0)

/** The colour that the letters stand on, or their own colour and outline. */
export type Ground = Colour | readonly [fill: string, outline: string]

const LINE_HEIGHT = 1.25

export const textWidth = (text: string, size: number): number =>
  Math.max(...text.split('\n').map((line) => lineWidth(line, size)))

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
  const strange = [...text].find((letter) => letter !== '\n' && !pieces(letter)[0]!.font.charToGlyphIndex(letter))
  if (strange) throw new Error(`the typeface has no "${strange}"`)
  const lines = text.split('\n')
  const path = lines
    .map((line, row) => {
      const baseline = y + size * (0.36 + LINE_HEIGHT * (row - (lines.length - 1) / 2))
      let left = x - lineWidth(line, size) / 2
      return pieces(line)
        .map(({ text, font }) => {
          const path = outlineOf(font.getPath(text, left, baseline, size))
          left += font.getAdvanceWidth(text, size)
          return path
        })
        .join('')
    })
    .join('')
  const rim = outline === 'none' ? '' : ` stroke="${outline}" stroke-width="${(size / 7).toFixed(1)}"`
  return `<path d="${path}" fill="${fill}"${rim} stroke-linejoin="round" paint-order="stroke"/>`
}
