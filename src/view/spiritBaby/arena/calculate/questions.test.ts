/*
 * Plays a thousand rounds of each mode and holds what is shown against the ranges in its table
 * row. A single odd draw is forgiven where it comes from a fallback, so two kinds of check work
 * together: wrong numbers fail at once, while fallbacks are counted and have to stay under
 * `SELDOM`. The results are also collected, because a level that repeats a few sums would pass the
 * range checks.
 */
import { beforeEach, expect, test } from 'vitest'
import type { ChoiceMode, JudgingMode } from './choosing'
import { ask, cardsOn, type ShownSum, startQuestions, sumsOn, value } from './fixture'
import { otherCount } from './questions'
import type { ComparingMode } from './typing'

const DRAWS = 1000
/** At most so many questions had no fitting draw: their second number is 1, or two results are alike. */
const SELDOM = 0.15 * DRAWS

type Span = readonly [least: number, most: number]
/**
 * A null span contains nothing, so in a mode without sums each sum shown counts as outside.
 */
const within = (span: Span | null, number: number) => !!span && number >= span[0] && number <= span[1]
/**
 * Both ends count: [2, 9] is 8 wide. A null span is 0 wide, and so asks for no results at the end.
 */
const width = (span: Span | null) => (span ? span[1] - span[0] + 1 : 0)

beforeEach(startQuestions)

// biome-ignore format: a table
test.each<[mode: string, numbers: Span, sums: Span | null, differences: Span | null, cards?: Span]>([
  ['2_1', [1, 9], [2, 9], [1, 8]],
  ['2_3', [1, 9], [2, 10], [0, 8]],
  ['2_4', [1, 9], [2, 10], [1, 8], [1, 10]],
  ['3_1', [1, 19], [2, 20], [1, 18]],
  ['3_2', [1, 19], [11, 20], [1, 9]],
  ['3_3', [1, 19], [11, 20], [0, 9], [0, 21]],
  ['4_1', [1, 9], [10, 18], null],
  ['4_2', [1, 9], [10, 18], null],
  ['4_3', [1, 9], [10, 18], null, [0, 20]],
  ['5_1', [1, 19], null, [0, 9]],
  ['5_2', [0, 19], null, [1, 10]],
  ['5_3', [1, 19], null, [1, 9], [0, 20]],
  ['7_1', [0, 99], [1, 99], [0, 98]],
  ['7_2', [1, 99], [2, 100], [0, 98]],
  ['7_3', [0, 99], [2, 99], [0, 99], [0, 99]],
  ['8_1', [0, 89], [19, 98], null],
  ['8_2', [0, 89], [19, 98], null, [1, 99]],
  ['9_1', [0, 98], null, [1, 90]],
  ['9_2', [0, 98], null, [1, 90], [1, 99]],
])('%s asks all that its level knows and no more, and one card is right', async (mode, numbers, sums, differences, cards) => {
  const question = await ask<ChoiceMode>(`gameMode${mode}`)
  const results = { sums: new Set<number>(), differences: new Set<number>() }
  const unfair: unknown[] = []
  let leftOver = 0
  const isFair = ({ left, minus, right, result }: ShownSum) => {
    results[minus ? 'differences' : 'sums'].add(result)
    // borrowing is learned on level 5
    const borrows = mode < '5' && minus && left % 10 < right % 10
    // Numbers out of range or a borrowing are unfair outright. A mere wrong result gets another
    // look below: it passes if the second number is 1, the usual fallback.
    if (!within(numbers, left) || !within(numbers, right) || borrows) return false
    if (within(minus ? differences : sums, result)) return true
    leftOver++
    return right === 1
  }
  for (let i = 0; i < DRAWS; i++) {
    question.initGame()
    const shown = sumsOn(question)
    unfair.push(...shown.filter((sum) => !isFair(sum)))
    const answers = shown.map(({ result }) => result)
    // Three sums are there to be joined with their results, so two equal results leave the pairs
    // unclear. That may happen when the redraws run out, and counts as a fallback.
    if (shown.length === 3 && new Set(answers).size < 3) leftOver++
    if (!cards) continue
    const offered = cardsOn(question).map(value)
    const right = offered.filter((card) => card === answers[0])
    // The right result is on exactly one card, the cards show at least four different numbers, and
    // each lies within the span of the level.
    if (right.length !== 1 || new Set(offered).size < 4 || !offered.every((card) => within(cards, card)))
      unfair.push({ ...shown[0], offered })
  }
  expect(unfair.slice(0, 3).map((sum) => JSON.stringify(sum))).toEqual([])
  expect(leftOver).toBeLessThan(SELDOM)
  // Half of the possible results have to turn up: for [2, 9] that is 4 of 8.
  expect(results.sums.size).toBeGreaterThanOrEqual(width(sums) / 2)
  expect(results.differences.size).toBeGreaterThanOrEqual(width(differences) / 2)
})

test.each([
  ['1_3', 9],
  ['6_1', 100],
  ['6_3', 99],
])('%s compares numbers up to %i, and all signs come', async (mode, most) => {
  const question = await ask<ComparingMode & JudgingMode>(`gameMode${mode}`)
  const signs = new Set<string | number>()
  for (let i = 0; i < DRAWS; i++) {
    question.initGame()
    const { fc1, fc2, fc3, fc4, eqa } = question
    const first = [fc1, fc2].map(value)
    const second = fc3 ? [fc3, fc4].map(value) : []
    expect([...first, ...second].filter((number) => !within([1, most], number))).toEqual([])
    // The second pair shares no number with the first. Modes with one pair have an empty `second`
    // and pass.
    expect(second.filter((number) => first.includes(number))).toEqual([])
    if (eqa) signs.add(eqa.value)
    else for (const [left, right] of [first, second]) signs.add(Math.sign(left! - right!))
  }
  expect(signs.size).toBe(3)
})

test('a second group of food is never as large as the first', () => {
  for (let count = 1; count <= 10; count++) {
    // A drawn number equal to `count` would stand twice in the sorted list, and one that is missed
    // would leave a gap, so one comparison finds both.
    const others = new Set(Array.from({ length: DRAWS }, () => otherCount(count)))
    expect([...others, count].sort((a, b) => a - b)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10])
  }
})
