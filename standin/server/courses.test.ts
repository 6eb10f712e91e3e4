import { expect, test } from 'vitest'

test('a lesson is finished once all of it was played, and the next one opens', async () => {
  const Authorization = `login-${crypto.randomUUID()}`
  const ask = async (path: string, data: object) => {
    const init = { method: 'POST', headers: { Authorization }, body: JSON.stringify(data) }
    return (await (await fetch(`/business/v1/front/${path}`, init)).json()).data
  }
  const unit = async () => {
    const lessons: { studyStatus: number; unLock: number }[] = await ask('course/findLessonPage', { subjectId: 11 })
    return lessons.map(({ studyStatus, unLock }) => (unLock === 1 ? studyStatus : 0)).join('')
  }
  expect(await unit()).toBe('222221000000')
  for (const studyType of [1, 3, 4, 6, 7]) await ask('study/addStudyLog', { studyType, lessonId: 1106 })
  expect(await unit()).toBe('222221000000')
  await ask('study/addStudyLog', { studyType: 8, lessonId: 1106 })
  expect(await unit()).toBe('222222100000')
})
