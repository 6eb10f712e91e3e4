import { expect, test } from 'vitest'
import { attentionLesson, firstLevel } from './catalogue'

test.each([
  [null, 2],
  ['0', 0],
  ['7', 2],
  ['', 2],
])('the level picked last was %j', (picked, index) => {
  const levels = [{ isDefault: false }, { isDefault: true }, { isDefault: true }]
  expect(firstLevel(levels, picked)).toBe(index)
  expect(firstLevel([{}, {}], null)).toBe(0)
})

test.each([
  [5, 4],
  [4, undefined],
  [0, undefined],
  [8, undefined],
])('with %i of 8 lessons released', (released, newest) => {
  const lessons = Array.from({ length: 8 }, (_, i) => ({ lessonId: i, lessonType: 0, unLock: i < released ? 1 : 2 }))
  expect(attentionLesson(lessons)).toBe(newest)
})
