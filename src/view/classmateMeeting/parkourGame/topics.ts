import { between, chance, oneOf } from '../../../core/random'

const kinds = ['加法', '减法', '加减综合']
const most = [5, 10, 20]

/** What a race can be run on, easiest first. */
export const topics = most.flatMap((number) => kinds.map((kind) => `${number}以内${kind}`))

/** What has to be found: the result, or one of the numbers before it. */
export enum SubjectLevel {
  EASY = 1,
  HARD,
}

export interface Sum {
  /** First number, sign, second number, equals sign, result; "?" stands for the answer. */
  symbols: readonly (string | number)[]
  answer: number
}

export function sumOf(topic: number, level: SubjectLevel): Sum {
  const largest = most[Math.floor(topic / kinds.length)]!
  const kind = kinds[topic % kinds.length]
  const minus = kind === '减法' || (kind === '加减综合' && chance(0.5))
  const first = between(0, largest)
  const second = between(0, minus ? first : largest - first)
  const symbols = [first, minus ? '-' : '+', second, '=', minus ? first - second : first + second]
  const blank = level === SubjectLevel.EASY ? 4 : oneOf([0, 2])
  const [answer] = symbols.splice(blank, 1, '?')
  return { symbols, answer: Number(answer) }
}
