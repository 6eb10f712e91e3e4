import { between, chance } from '../../../core/random'

const kinds = ['加法', '减法', '加减综合']
const most = [5, 10, 20]

/** What a race can be run on, easiest first. */
export const topics = most.flatMap((number) => kinds.map((kind) => `${number}以内${kind}`))

export interface Sum {
  /** First number, sign, second number, equals sign, blank. */
  symbols: readonly (string | number)[]
  answer: number
}

export function sumOf(topic: number): Sum {
  const largest = most[Math.floor(topic / kinds.length)]!
  const kind = kinds[topic % kinds.length]
  const minus = kind === '减法' || (kind === '加减综合' && chance(0.5))
  const first = between(0, largest)
  const second = between(0, minus ? first : largest - first)
  return { symbols: [first, minus ? '-' : '+', second, '=', '?'], answer: minus ? first - second : first + second }
}
