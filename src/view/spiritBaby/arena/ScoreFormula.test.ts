/*
 * Checks that the formula keeps the usual order of arithmetic and throws on text it can't work
 * out.
 */
import { expect, test } from 'vitest'
import { ScoreFormula } from './ScoreFormula'

/**
 * With these the first rule gives 100 - 60 * 25 / 50 = 70.
 */
const values = { Smax: 100, Smin: 40, Tmax: 60, Tmin: 10, Time: 35 }

test.each([
  ['Smax-(Smax-Smin)*(Time-Tmin)/(Tmax-Tmin)', 70],
  [' 2 + 3 * 4 - 10 / 4 ', 11.5],
  ['10 - 4 - 3', 3],
  ['-(1.5 + -2) * +2', 1],
])('%s', (formula, result) => {
  expect(new ScoreFormula(formula, values).result()).toBeCloseTo(result)
})

test.each(['', '2 +', '(1', '1)', '1 2', 'smax', 'toString', 'Time; alert(1)', 'Time.x', '1 / 0', '"1"'])(
  'no rule: %s',
  (formula) => {
    expect(() => new ScoreFormula(formula, values).result()).toThrow()
  },
)
