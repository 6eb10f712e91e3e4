const END = '</p>'

/** The paragraphs of HTML as plain text. Other markup stays as it is. */
export const paragraphsOf = (html: string): string[] =>
  html
    .split(END)
    .filter(Boolean)
    .map((paragraph) => paragraph.replace('<p>', '').replaceAll('&nbsp;', ''))

export const hasParagraphs = (text: string): boolean => text.includes(END)
