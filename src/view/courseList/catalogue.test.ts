/*
 * Checks the choices that the course list makes from plain data: which level to begin with, which
 * lesson to scroll to and where the row starts. Each table row is one case, called with literal
 * values, so no page or server is needed.
 */
import { expect, test } from 'vitest'
import { attentionLesson, firstLevel, rowStart } from './catalogue'

/**
 * The id is a number here, but '1' in the rows below: findUnit compares both as strings.
 */
const subjectList = [{ subjectId: 1, courseVersion: 'V1' }]
const [full, proposed] = [{ subjectList }, { subjectList, isDefault: true }]
test.each([
  ['none', null, [full, proposed, proposed], 2],
  ['the first', '0', [full, proposed, proposed], 0],
  ['one that has gone', '7', [full, proposed, proposed], 2],
  ['nothing', '', [full, full], 0],
  ['one without units', '1', [full, {}, proposed], 2],
  ['none, and the proposed one has no units', null, [{}, full, { isDefault: true, subjectList: null }], 1],
  ['none, and no level has units', null, [{}, {}], 0],
  ['the second, and another one has the unit that was left, too', '1', [full, { ...full }, proposed], 1, '1'],
  ['none, and the unit that was left is in another than the proposed one', null, [full, proposed], 1, '1'],
])('the level picked last was %s', (_, picked, levels, index, left: string | null = null) => {
  // Rows without a fifth entry get null for `left`. With nothing picked, the last proposed level
  // that has units wins, hence 2 and not 1 in the first row.
  expect(firstLevel(levels, picked, left)).toBe(index)
})

test.each([
  [5, 4],
  [4, undefined],
  [0, undefined],
  [8, undefined],
])('with %i of 8 lessons released', (released, newest) => {
  // With 5 released, the first locked index is 5, so the newest is 4, just enough to scroll. With
  // all 8, findIndex gives -1 and the result is undefined.
  const lessons = Array.from({ length: 8 }, (_, i) => ({ lessonId: i, lessonType: 0, unLock: i < released ? 1 : 2 }))
  expect(attentionLesson(lessons)).toBe(newest)
})

test.each([
  ['the unit that was left', 1, 6, { scroll: 900, goal: undefined }],
  ['that unit, when a lesson has opened meanwhile', 1, 7, { scroll: 900, goal: 7 }],
  ['that unit, when all lessons have', 1, undefined, { scroll: 900, goal: undefined }],
  ['another unit', 2, 6, { scroll: 0, goal: 6 }],
  ['another unit without a newest lesson', 2, undefined, { scroll: 0, goal: undefined }],
])('the row of %s', (_, subjectId, newest, expected) => {
  const left = { unit: '1', newest: '6', scroll: '900' }
  expect(rowStart({ subjectId, courseVersion: 'V1' }, newest, left)).toEqual(expected)
})
