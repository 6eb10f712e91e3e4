/*
 * Turns HTML into runs of plain text, each with a face, and reports the first usable width it
 * meets. One pattern cuts the input into tokens; text takes the face on top of a stack of open
 * tags, an opening tag pushes a changed copy of that face, and a closing tag cuts the stack back.
 * A line break waits as a flag until more output follows, so a closing block at the end adds no
 * empty line.
 */
import type { Face, Run } from './typeset'

interface Open {
  tag: string
  face: Face
}

/**
 * Elements such as `script` go with their content, up to the end of the input if never closed.
 * Quoted values may hold a `>`. A `<` that opens no tag is text, as in "1 < 2".
 */
const tokens =
  /<!--[\s\S]*?-->|<(script|style|head|title|iframe|svg)\b[\s\S]*?(?:<\/\1\s*>|$)|<(\/?)([a-z][a-z0-9]*)((?:"[^"]*"|'[^']*'|[^'">])*)>|<![^>]*>|([^<]+|<)/gi
const blocks = new Set('p div h1 h2 h3 h4 h5 h6 ul ol li table tr section article header footer blockquote'.split(' '))
const lone = new Set(['br', 'hr', 'img', 'input', 'link', 'meta'])
const headings: Record<string, number> = { h1: 2, h2: 1.5, h3: 1.2 }
const entities: Record<string, string> = {
  amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: '\u00a0', ldquo: '“', rdquo: '”', lsquo: '‘', rsquo: '’',
  hellip: '…', mdash: '—', ndash: '–', middot: '·', times: '×', yen: '¥', copy: '©',
} // biome-ignore format: one table

/** Reads a small part of HTML as plain text in several looks. All other markup, scripts, links and pictures fall away. */
export function readMarkup(html: string, base: Face): { runs: Run[]; width?: number } {
  const runs: Run[] = []
  const open: Open[] = [{ tag: '', face: base }]
  let width: number | undefined
  let lineEnds = false
  let blankBefore = true
  const put = (text: string) => {
    const { face } = open.at(-1)!
    runs.push({ text: lineEnds ? `\n${text}` : text, face })
    lineEnds = false
  }

  for (const [, , closes, name, attributes = '', text] of html.matchAll(tokens)) {
    if (text !== undefined) {
      // Decoding comes after the cutting into tokens, so `&lt;b&gt;` stays text and never opens a
      // tag.
      let plain = decode(text.replace(/[ \t\r\n\f]+/g, ' '))
      if (blankBefore || lineEnds) plain = plain.replace(/^ /, '')
      if (!plain) continue
      put(plain)
      blankBefore = plain.endsWith(' ')
      continue
    }
    if (!name) continue
    const tag = name.toLowerCase()
    if (tag === 'br') {
      // A break on a line that has already ended needs a run of its own, or both would merge into
      // one: `<p>一</p><p><br></p><p>二</p>` gives two line breaks.
      if (lineEnds || !runs.length) put('')
      lineEnds = true
    } else if (blocks.has(tag) && runs.length) lineEnds = true
    if (lone.has(tag)) continue
    if (closes) {
      // Also closes whatever was left open inside. A closing tag without a partner changes
      // nothing, and the base at index 0 stays.
      const at = open.findLastIndex((it) => it.tag === tag)
      if (at > 0) open.length = at
      continue
    }
    const { face, width: wide } = look(tag, attributes, open.at(-1)!.face, base)
    width ??= wide
    open.push({ tag, face })
    if (tag === 'li') {
      put('• ')
      blankBefore = true
    }
  }
  return { runs, width }
}

function look(tag: string, attributes: string, outer: Face, base: Face): { face: Face; width?: number } {
  const face = { ...outer }
  const attribute = (name: string) => {
    const found = new RegExp(`(?:^|\\s)${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)'|([^\\s"'>]+))`, 'i').exec(attributes)
    return found ? decode(found[1] ?? found[2] ?? found[3] ?? '') : ''
  }
  const color = (value: string) => {
    if (CSS.supports('color', value)) face.color = value
  }
  if (tag === 'b' || tag === 'strong' || /^h\d$/.test(tag)) face.bold = true
  if (tag === 'u') face.underline = true
  if (tag === 'center') face.align = 'center'
  // Taken from the base, not from the outer face, so headings do not grow by nesting.
  if (headings[tag]) face.size = base.size * headings[tag]
  if (tag === 'font') color(attribute('color'))
  align(face, attribute('align'))

  let width: number | undefined
  for (const rule of attribute('style').split(';')) {
    const [name = '', value = ''] = rule.split(':').map((it) => it.trim().toLowerCase())
    // Relative lengths use the size reached so far: after `font-size:24px`, a `line-height:1.5`
    // gives 36.
    const length = points(value, face.size)
    if (name === 'color') color(value)
    else if (name === 'font-size' && length) face.size = length
    else if (name === 'font-weight') face.bold = value.startsWith('bold') || Number(value) >= 600
    else if (name === 'line-height' && length) face.lineHeight = length
    else if (name === 'width' && length && !value.endsWith('%')) width = length
    else if (name === 'text-align') align(face, value)
    else if (name.startsWith('text-decoration')) face.underline = value.includes('underline')
  }
  return { face, width }
}

function align(face: Face, value: string): void {
  if (value === 'left' || value === 'center' || value === 'right') face.align = value
}

/** A CSS length in points, for a text of the given size. */
function points(value: string, size: number): number | undefined {
  const found = /^(\d*\.?\d+)(px|pt|em|%|)$/.exec(value)
  if (!found) return undefined
  const number = Number(found[1])
  // A bare number below 5 is a multiple of the size, any other is points: at size 20, 1.5 gives 30
  // and 42 stays 42.
  const factor = { px: 1, pt: 4 / 3, em: size, '%': size / 100, '': number < 5 ? size : 1 }[found[2] as 'px']
  return Math.min(number * factor, 2000)
}

const decode = (text: string): string =>
  text.replace(/&(?:#x([0-9a-f]{1,6})|#(\d{1,7})|([a-z]+));/gi, (whole, hex, decimal, name) => {
    if (name) return entities[name.toLowerCase()] ?? whole
    const code = hex ? Number.parseInt(hex, 16) : Number(decimal)
    // `String.fromCodePoint` throws above this limit, so such an entity stays as it was written.
    return code <= 0x10ffff ? String.fromCodePoint(code) : whole
  })
