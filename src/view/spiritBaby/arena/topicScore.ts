/*
 * Turns a rule in JSON and an answer time into whole points, rounded down. The formula is used
 * from Tmin to Tmax, both included; outside them the fixed limits count.
 */
import { ScoreFormula } from './ScoreFormula'

/** What a right answer after so many seconds brings. A rule that can't be read gives 0. */
export function topicScore(config: string, time: number): number {
  try {
    const { S1, ...rule } = JSON.parse(config)
    const [Smax, Smin, Tmax, Tmin] = [rule.Smax, rule.Smin, rule.Tmax, rule.Tmin].map(numberOf) as [
      number,
      number,
      number,
      number,
    ]
    if (time < Tmin) return Math.floor(Smax)
    if (time > Tmax) return Math.floor(Smin)
    return Math.floor(new ScoreFormula(String(S1), { Smax, Smin, Tmax, Tmin, Time: time }).result())
  } catch (error) {
    console.error('no score from the rule', config, error)
    return 0
  }
}

function numberOf(value: unknown): number {
  // Text such as "20" is read as 20. Blank text stays text and throws, as Number would make it 0.
  const number = typeof value === 'string' && value.trim() ? Number(value) : value
  if (typeof number !== 'number' || !Number.isFinite(number)) throw new Error(`${value} is no number`)
  return number
}
