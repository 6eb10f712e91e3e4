import latinUrl from '@fontsource/fredoka/files/fredoka-latin-400-normal.woff2?url'
import fontUrl from '@fontsource/zcool-kuaile/files/zcool-kuaile-chinese-simplified-400-normal.woff2?url'

/** Every font name of the layouts is drawn in this one. */
export const FAMILY = '"ZCOOL KuaiLe", sans-serif'

const context = document.createElement('canvas').getContext('2d')!
/** Widths of single characters, by font: most texts are made of the same few. */
const letters = new Map<string, Map<string, number>>()
/** Called when the font comes, for texts that were measured before it. */
const early = new Set<() => void>()
let loading: Promise<void> | undefined
let settled = false

/** Resolves also when the font cannot be had: the texts then stand in the browser's own. */
export function loadFont(): Promise<void> {
  loading ??= load()
  return loading
}

async function load(): Promise<void> {
  const faces = [
    new FontFace('ZCOOL KuaiLe', `url(${fontUrl})`),
    // in the Chinese one a zero looks like an empty box, and so does a C
    new FontFace('ZCOOL KuaiLe', `url(${latinUrl})`, { unicodeRange: 'U+30-39, U+41-5A, U+61-7A' }),
  ]
  await Promise.all(faces.map((face) => face.load().catch(console.error)))
  // where both have a sign, the one added last draws it
  for (const face of faces) if (face.status === 'loaded') document.fonts.add(face)
  settled = true
  letters.clear()
  const again = [...early]
  early.clear()
  for (const measure of again) measure()
}

/** Runs once when the font comes; never when it is there already. */
export function onFontLoaded(measure: () => void): void {
  if (!settled) early.add(measure)
}

/** The width of a text in a CSS font. */
export function measure(text: string, font: string): number {
  let known = letters.get(font)
  if (!known) {
    known = new Map()
    letters.set(font, known)
  }
  const width = known.get(text)
  if (width !== undefined) return width
  if (context.font !== font) context.font = font
  const measured = context.measureText(text).width
  if (text.length === 1) known.set(text, measured)
  return measured
}
