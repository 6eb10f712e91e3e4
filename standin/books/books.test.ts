/*
 * Checks over the quizzes of all books that the size of a number does not give the right answer
 * away.
 */
import { expect, test } from 'vitest'
import { books } from './books'

const digits = '一两三四五六七八九'
const numberIn = (answer: string) => digits.indexOf(answer.replace('第', '')[0]!)

test('always picking the largest number, or the second largest, wins no more quiz questions than chance', () => {
  const counting = books
    .flatMap(({ quiz }) => quiz.map(({ answers }) => answers.map(numberIn)))
    .filter((numbers) => !numbers.includes(-1))
  // Place 0 means that the right answer is the largest: 六 against 三, 四, 五.
  const places = counting.map(([right, ...wrong]) => wrong.filter((number) => number > right!).length)
  const wins = [0, 1, 2].map((place) => places.filter((it) => it === place).length)
  expect(Math.max(...wins)).toBeLessThanOrEqual(counting.length / 3)
})
