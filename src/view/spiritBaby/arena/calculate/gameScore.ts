import { ScoreFormula } from '../ScoreFormula'

/** The rule has a formula for each span of seconds. A rule that can't be read gives 0. */
export function gameScore(config: string, seconds: number, right: number): number {
  try {
    const rule = JSON.parse(config)
    const formulas: string[] = JSON.parse(rule.eval)
    const spans: string[] = JSON.parse(rule.scope)
    const index = spans.findLastIndex((span) => {
      const [from, to] = span.split('-').map(Number) as [number, number]
      return from <= seconds && seconds <= to
    })
    return new ScoreFormula(formulas[Math.max(0, index)]!, { Smax: Number(rule.Smax), N: right }).result()
  } catch (error) {
    console.warn('no score from the rule', config, error)
    return 0
  }
}
