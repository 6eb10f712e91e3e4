/*
 * Turns the expert's text into lines to be put into a label, with a default wording when there is
 * none.
 */
import { DEFAUT_WORD } from '../../../core'
import { hasParagraphs, paragraphsOf } from '../../common/paragraphs'

/** An expert's words as plain lines. */
export function analysisText(text?: string): string {
  if (!text) return DEFAUT_WORD.COURSE_NAME
  if (!hasParagraphs(text)) return text
  // Empty paragraphs are dropped, so they leave no blank lines.
  const lines = paragraphsOf(text).filter(Boolean)
  return lines.map((line) => `${line}\n`).join('')
}
