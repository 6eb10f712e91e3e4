import { readFileSync } from 'node:fs'

let icons: Record<string, { body: string }> | undefined

const all = () =>
  (icons ??= JSON.parse(readFileSync('node_modules/@iconify-json/fluent-emoji-flat/icons.json', 'utf8')).icons!)

export const hasEmoji = (name: string): boolean => Object.hasOwn(all(), name)

/** A flat emoji by its name in the icon set, in a square of the given size. */
export function emoji(name: string, x: number, y: number, size: number): string {
  const icon = all()[name]
  if (!icon) throw new Error(`no emoji "${name}"`)
  // different icons share their inner ids
  return `<g transform="translate(${x} ${y}) scale(${size / 32})">${prefixIds(icon.body, `${name}-`)}</g>`
}

/** Pictures that stand in one document must not take one another's colours. */
export const prefixIds = (svg: string, prefix: string): string =>
  svg.replace(/(\bid="|url\(#|href="#)/g, (start) => start + prefix)
