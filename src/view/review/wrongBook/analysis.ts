import { DEFAUT_WORD } from '../../../core'

const END = '</p>'

/** An expert's words as plain lines. */
export function analysisText(text?: string): string {
  if (!text) return DEFAUT_WORD.COURSE_NAME
  if (!text.includes(END)) return text
  return text
    .split(END)
    .map((paragraph) => paragraph.replace('<p>', '').replaceAll('&nbsp;', ''))
    .filter(Boolean)
    .map((line) => `${line}\n`)
    .join('')
}
