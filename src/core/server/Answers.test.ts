/*
 * Checks which answers `Answers` lets through when they arrive in or out of order, with promises
 * that the tests resolve by hand.
 */
import { expect, test } from 'vitest'
import { Answers } from './Answers'

/** Two questions on their way, each to be answered by hand. */
function twoAsked() {
  const answers = new Answers()
  const ask = () => {
    let come!: (data?: string) => void
    // The executor runs at once, so `come` is set before `ask` returns it.
    const answer = answers.latest(new Promise<string | undefined>((resolve) => (come = resolve)))
    return { come, answer }
  }
  return { answers, first: ask(), second: ask(), ask }
}

// The later answer moves `current` to 2, so question 1 gives null. An answer of undefined moves it
// just the same.
test.each([
  ['new', 'old'],
  ['new', undefined],
  [undefined, 'old'],
])('once the later answer has come (%s), the earlier one (%s) is out of date', async (later, earlier) => {
  const { first, second } = twoAsked()
  second.come(later)
  expect(await second.answer).toBe(later)
  first.come(earlier)
  expect(await first.answer).toBeNull()
})

test('answers that come in their order are all given', async () => {
  const { first, second } = twoAsked()
  first.come('old')
  expect(await first.answer).toBe('old')
  second.come('new')
  expect(await second.answer).toBe('new')
})

test('what was asked before a change is out of date, what is asked after it is not', async () => {
  const { answers, first, second, ask } = twoAsked()
  // Two questions are asked, so `current` becomes 3: questions 1 and 2 fall below it, the third
  // doesn't.
  answers.outdate()
  const third = ask()
  for (const { come } of [first, second, third]) come('told')
  expect(await Promise.all([first.answer, second.answer, third.answer])).toEqual([null, null, 'told'])
})
