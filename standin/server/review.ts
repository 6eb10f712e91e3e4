import { answer } from './answers'
import { finishedLessons, type Lesson } from './courses'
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

/** Nobody is forced. */
answer('/business/v1/ol-user-review-answer-log/constraintReview', () => [])

/** The lessons finished last come first. */
answer<{ reviewType: number }>('/business/v1/ol-user-review-answer-log/listReview', ({ reviewType }, user) =>
  reviewType === 1
    ? finishedLessons(user)
        .reverse()
        .map((lesson) => ({ ...reviewOf(lesson), reviewType }))
    : questionsToReview().map(({ lesson, questionIndex }) => ({ ...reviewOf(lesson), questionIndex, reviewType })),
)

/** Which reviews were put off. */
answer('/business/v1/front/user-event-log/recordEventLog', () => {})
