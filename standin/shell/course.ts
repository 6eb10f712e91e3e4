import { storage } from '../../src/engine/common/storage'
import { startApp } from './app'
import { type Course, playLesson } from './lesson'
import { remember } from './localData'
import { answer, next, tell } from './messages'
import { pause } from './pause'
import { post } from './requests'
import { openScreen } from './screen'

interface Opened extends Course {
  lessonId: number | string
  chapterId: number | string
}

const EVALUATION = 10001

/** The app makes room for the lesson, and comes back with its pages when the lesson is over. */
answer<{ type: 'open' | 'temp'; param: Opened[] }>('course', async ({ type, param }) => {
  const [first] = param
  if (type !== 'open' || !first) return
  const screen = openScreen('lesson')
  await pause(300)
  const closed = next('action_shutdown_h5_ui')
  tell('action_shutdown_h5_ui', { returnToMain: 0 })
  const [result] = await Promise.all([playLesson(screen, first), closed])
  if (result) {
    // in the form in which the app stores lasting data
    storage.set('courseResult', JSON.stringify({ isJson: true, value: result }))
    for (const { studyType, lessonId, chapterId } of param)
      await post('/business/v1/front/study/addStudyLog', { studyType, lessonId, chapterId, status: 2 })
    // the course list opens it at once
    if (first.studyType === EVALUATION)
      remember(
        'evaluationReport',
        await post('/business/v1/front/study/getEvaluationReport', { evaluationId: first.lessonId }),
      )
  }
  startApp()
  await next('action_page_prepared')
  screen.remove()
})
