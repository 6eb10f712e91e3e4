/*
 * Checks over HTTP how study logs finish a lesson and open the next, and that unknown lesson ids
 * are refused. Each test uses a random login, so it starts from a new child's state.
 */
import { expect, test } from 'vitest'

/** Asks as a new child, and returns the whole answer. */
const child = () => {
  const Authorization = `login-${crypto.randomUUID()}`
  return async (path: string, data: object) => {
    const init = { method: 'POST', headers: { Authorization }, body: JSON.stringify(data) }
    return (await fetch(`/business/v1/${path}`, init)).json()
  }
}

test('a lesson is finished once all of it was played, and the next one opens', async () => {
  const envelope = child()
  const ask = async (path: string, data: object) => (await envelope(`front/${path}`, data)).data
  const unit = async () => {
    const lessons: { studyStatus: number; unLock: number }[] = await ask('course/findLessonPage', { subjectId: 11 })
    // One digit a lesson: 0 closed, 1 open, 2 finished.
    return lessons.map(({ studyStatus, unLock }) => (unLock === 1 ? studyStatus : 0)).join('')
  }
  expect(await unit()).toBe('222221000000')
  for (const studyType of [1, 3, 4, 6, 7]) await ask('study/addStudyLog', { studyType, lessonId: 1106 })
  expect(await unit()).toBe('222221000000')
  // Type 8 is the last of the six that lesson 1106 needs, so 1107 becomes the first unfinished one
  // and opens.
  await ask('study/addStudyLog', { studyType: 8, lessonId: 1106 })
  expect(await unit()).toBe('222222100000')
})

test('a lesson that does not exist is refused, and leaves nothing behind', async () => {
  const ask = child()
  // 1 has no unit, 1113 is past the twelfth lesson, 1701 past the sixth unit, and 5101 past the
  // fourth level.
  for (const lessonId of [1, 1113, 1701, 5101])
    expect(await ask('front/study/getStudyReport', { lessonId })).toMatchObject({ code: 500404 })
  expect(await ask('front/course/findLessonPage', { subjectId: 17 })).toMatchObject({ code: 200, data: [] })
  expect(await ask('ol-user-review-answer-log/listReview', { reviewType: 1 })).toMatchObject({ code: 200 })
})
