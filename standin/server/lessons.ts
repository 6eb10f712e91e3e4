import { answer } from './answers'
import { assets } from './assets'
import { studied } from './courses'

// What a lesson is made of, and what a child does in it.

/** Stars for each part, the first time. */
const STARS = 3

answer<{ studyType: number; lessonId: number | string }>(
  '/business/v1/front/study/addStudyLog',
  ({ studyType, lessonId }, user) => {
    const done = studied(user, lessonId)
    if (!done.has(studyType)) assets(user).stars += STARS
    done.add(studyType)
  },
)
