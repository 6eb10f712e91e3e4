import { answer, type User } from './answers'
import { finishedLessons, type Lesson, studied } from './courses'
import { EVENT, events } from './events'
import { packageOf } from './lessons'
import { questionsToReview } from './wrongBook'

const PLAYED = 'NORMAL_1'

/** A lesson with its parts; the first is played again. */
const reviewOf = (lesson: Lesson) => ({
  lessonId: lesson.lessonId,
  eduChapterName: lesson.eduChapterName,
  lessonDesc: '温故而知新，我们再来练一练。',
  lessonImageUrl: lesson.imageUrl,
  masterSelectSectionCode: PLAYED,
  chapterResourcesList: [PLAYED, 'NORMAL_2'].map((code) => ({
    ...packageOf(`${lesson.eduNumber}-${code}`),
    normalSectionCode: code,
  })),
})

const REVIEWED = 2
/** Lessons that every child has finished from the start. */
const BEHIND = 3

/** Finished lessons that the child has to play again after the next login, unless a parent puts it off. */
const demanded = (user: User): Lesson[] =>
  finishedLessons(user)
    .slice(BEHIND)
    .filter(({ lessonId }) => !studied(user, lessonId).has(REVIEWED))

answer('/business/v1/ol-user-review-answer-log/constraintReview', (_, user) =>
  events(user).has(EVENT.REVIEW_PUT_OFF)
    ? []
    : demanded(user).map((lesson) => ({ ...reviewOf(lesson), reviewType: 1 })),
)

/** The lessons finished last come first. */
answer<{ reviewType: number }>('/business/v1/ol-user-review-answer-log/listReview', ({ reviewType }, user) =>
  reviewType === 1
    ? finishedLessons(user)
        .reverse()
        .map((lesson) => ({ ...reviewOf(lesson), reviewType }))
    : questionsToReview().map(({ lesson, questionIndex }) => ({ ...reviewOf(lesson), questionIndex, reviewType })),
)
