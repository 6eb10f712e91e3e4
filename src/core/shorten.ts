const segmenter = 'Segmenter' in Intl ? new Intl.Segmenter() : undefined

/** A text's characters as people see them: an emoji may be made of several code points. Older browsers split it. */
export const charactersOf = (text: string): string[] =>
  segmenter ? Array.from(segmenter.segment(text), ({ segment }) => segment) : [...text]

/** Ends a text longer than `most` with three dots, after `kept` text units and the rest of the last character. */
export function shorten(text: string, most: number, kept = most): string {
  if (text.length <= most) return text
  let short = ''
  for (const character of charactersOf(text)) {
    if (short.length >= kept) return `${short}...`
    short += character
  }
  return text
}
