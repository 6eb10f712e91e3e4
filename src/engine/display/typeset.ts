import { FAMILY, measure } from './font'

/** How a piece of text looks. */
export interface Face {
  size: number
  color: string
  bold?: boolean
  underline?: boolean
  /** Width of the outline that shows round the letters. */
  stroke?: number
  strokeColor?: string
  lineHeight?: number
  /** Aligns the line that begins with this text, whatever the other lines do. */
  align?: 'left' | 'center' | 'right'
}

export interface Run {
  text: string
  face: Face
}

export interface Piece extends Run {
  x: number
  width: number
}

export interface Line {
  pieces: Piece[]
  width: number
  top: number
  height: number
  /** From the top of the line to the foot of the letters. */
  base: number
}

export interface Typeset {
  lines: Line[]
  width: number
  height: number
}

export const LINE_HEIGHT = 1.15
/** The middle of the letters above their foot, in parts of the font size. */
const MIDDLE = 0.36

const opening = '（《〈【「『“‘(\\[{￥¥'
const closing = '，。、；：！？）》〉】」』”’…％,.;:!?)\\]}%～~'
/** What stays together: a blank, a Latin word or number, or one character, each with the marks that belong to it. */
const chunks = new RegExp(
  `\\s|[${opening}]*(?:[A-Za-z0-9\u00c0-\u024f]+(?:[.,:/'’_-][A-Za-z0-9\u00c0-\u024f]+)*|\\S)[${closing}]*`,
  'gu',
)

export const cssFont = ({ size }: Face): string => `${size}px ${FAMILY}`

/** Breaks texts into lines; Chinese breaks between any two characters, never before a closing mark. */
export function typeset(runs: readonly Run[], room = Number.POSITIVE_INFINITY, leading = 0): Typeset {
  const lines: Line[] = []
  let line!: Line
  let above = 0
  let below = 0
  let full = false
  const begin = (face: Face) => {
    line = { pieces: [], width: 0, top: 0, height: 0, base: 0 }
    lines.push(line)
    above = below = 0
    full = false
    stand(face)
  }
  const stand = ({ size, lineHeight = Math.round(size * LINE_HEIGHT) }: Face) => {
    above = Math.max(above, lineHeight / 2 + size * MIDDLE)
    below = Math.max(below, lineHeight / 2 - size * MIDDLE)
    line.base = above
    line.height = above + below
  }
  const put = (text: string, face: Face, width: number) => {
    const last = line.pieces.at(-1)
    if (last?.face === face) {
      last.text += text
      last.width += width
    } else line.pieces.push({ text, face, x: line.width, width })
    line.width += width
  }
  const fits = (width: number) => line.width + width <= room + 0.01

  for (const { text, face } of runs) {
    const font = cssFont(face)
    text.split(/\r\n?|\n/).forEach((paragraph, i) => {
      if (i > 0 || !line) begin(face)
      else stand(face)
      const whole = room === Number.POSITIVE_INFINITY || paragraph.length < 2
      for (const chunk of whole ? [paragraph] : (paragraph.match(chunks) ?? [])) {
        const width = measure(chunk, font)
        if (!full && fits(width)) {
          if (chunk) put(chunk, face, width)
        } else if (!chunk.trim()) {
          // blanks vanish where a line ends
          full = true
        } else {
          if (line.width) begin(face)
          if (fits(width)) put(chunk, face, width)
          else {
            for (const letter of chunk) {
              const wide = measure(letter, font)
              if (line.width && !fits(wide)) begin(face)
              put(letter, face, wide)
            }
          }
        }
      }
    })
  }

  let width = 0
  let height = 0
  for (const it of lines) {
    it.top = height
    height += it.height + leading
    width = Math.max(width, it.width)
  }
  return { lines, width: Math.ceil(Math.max(0, width - 0.01)), height: Math.max(0, height - leading) }
}
