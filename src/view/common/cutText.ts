const LENGTH = 2000

/** Cuts a long text at line breaks, a good 2,000 characters a piece. Nothing is lost: a piece begins with its break. */
export function cutText(text: string): string[] {
  const pieces: string[] = []
  for (let at = 0; at < text.length; ) {
    const lineEnd = text.indexOf('\n', at + LENGTH)
    const end = lineEnd < 0 ? at + LENGTH : lineEnd
    pieces.push(text.slice(at, end))
    at = end
  }
  return pieces
}
