import { answer } from './answers'
import { finishedLessons } from './courses'

/** Nobody is forced. */
answer('/business/v1/ol-user-review-answer-log/constraintReview', () => [])

/** The lessons finished last come first. */
answer('/business/v1/ol-user-review-answer-log/listReview', (_, user) =>
  finishedLessons(user)
    .reverse()
    .map((lesson) => ({ ...lesson, lessonImageUrl: lesson.imageUrl, reviewType: 1 })),
)

const abilities = ['逻辑思维', '观察类比', '判断分析', '动手操作', '空间想象', '专注记忆', '语言表达', '运算综合']

answer('/business/v1/ol-user-review-answer-log/getWrongTopicEightThink', () =>
  abilities.map((name, i) => ({ id: i + 1, name, wrongQuestionNumber: [3, 1, 0, 2][i % 4] })),
)
