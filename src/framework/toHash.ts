/**
 * Folds a value into one signed 32-bit number: each step takes the hash times 9 plus the next
 * number, and `| 0` wraps what overflows. Constants mark the kinds of value, so null, [] and {}
 * give different results.
 */
const mix = (hash: number, n: number): number => ((hash << 3) + hash + n) | 0

const mixText = (hash: number, text: string): number => {
  let mixed = mix(hash, 19920214)
  for (let i = 0; i < text.length; i++) mixed = mix(mixed, text.charCodeAt(i))
  return mixed
}

const mixValue = (hash: number, value: unknown): number => {
  if (value === null) return mix(hash, 2019)
  if (Array.isArray(value)) return value.reduce(mixValue, mix(hash, 19870331))
  switch (typeof value) {
    case 'object': {
      const fields = value as Record<string, unknown>
      // Sorting makes the order of insertion irrelevant. For {a: 1} the name 'a' is mixed in
      // first, then 1.
      const names = Object.keys(fields).sort()
      return names.reduce((mixed, name) => mixValue(mixText(mixed, name), fields[name]), mix(hash, 20141024))
    }
    case 'number':
      return mix(hash, value)
    case 'boolean':
      return mix(hash, value ? 519 : 113)
    case 'string':
      return mixText(hash, value)
    case 'undefined':
      return mix(hash, 7)
    default:
      return mix(hash, 15)
  }
}

/** A number for what a value holds: equal for equal contents, whatever the order of the fields. */
export const toHash = (value: unknown): number => mixValue(0, value)
