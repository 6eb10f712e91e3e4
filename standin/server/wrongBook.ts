/*
 * Serves a made-up book of wrong questions, derived from the counts in `abilities` alone, so it is
 * the same for all users. `lessonsIn` turns an ability's counts into lessons, and `questionsIn`
 * turns a lesson into numbered questions. The routes sum them, list them by page or look up their
 * details by answer id.
 */
import { answer } from './answers'
import { type Lesson, lessonOf } from './courses'
import { questionOf } from './questions'
import { dateText } from './time'

/** Each ability with how many wrong questions its lessons have. */
const abilities: [name: string, counts: number[]][] = [
  ['逻辑推理', [6, 2, 64, 1, 3, 5, 2, 4, 1, 3, 2, 1]],
  ['观察类比', [4, 1, 2]],
  ['空间想象', []],
  ['专注记忆', [3, 50, 2]],
  ['判断分析', [1]],
  ['动手操作', [2, 3, 1, 4, 2, 1, 5, 2, 3]],
  ['语言表达', [2, 2]],
  ['综合运算', [8, 22, 5, 1]],
]

/**
 * Indexed by the place of a count, so it needs at least as many units as the longest list of
 * counts, which has 12.
 */
const units = [11, 12, 13, 14, 15, 16, 22, 23, 24, 25, 26, 27]
/** Places of a unit's lessons that are neither review nor evaluation. */
const places = [1, 2, 3, 6, 7, 8, 11, 12]

interface WrongLesson {
  lesson: Lesson
  count: number
}

/**
 * A lesson's number is unit * 100 + place. For ability 1, the first count gives unit 11 and
 * `places[1]`, so 1102; the fifth gives unit 15 and `places[2]`, so 1503. An unknown ability gives
 * an empty list.
 */
const lessonsIn = (abilityId: number | string): WrongLesson[] =>
  (abilities[Number(abilityId) - 1]?.[1] ?? []).map((count, i) => ({
    // subjects come back after four units
    lesson: lessonOf(units[i]! * 100 + places[(Number(abilityId) + Math.floor(i / 4)) % places.length]!)!,
    count,
  }))

/**
 * The last three digits of an answer id are the question's index, so ids stay distinct up to 1000
 * questions a lesson. `questionOf` gets by on this id alone.
 */
const questionsIn = ({ lesson, count }: WrongLesson) =>
  Array.from({ length: count }, (_, i) => ({ lesson, questionIndex: i, answerId: lesson.lessonId * 1000 + i }))

/**
 * The first two lessons of ability 1, with 6 + 2 = 8 questions.
 */
export const questionsToReview = () => lessonsIn(1).slice(0, 2).flatMap(questionsIn)

answer('/business/v1/ol-user-review-answer-log/getWrongTopicEightThink', () =>
  abilities.map(([name, counts], i) => ({
    id: i + 1,
    name,
    wrongQuestionNumber: counts.reduce((sum, count) => sum + count, 0),
  })),
)

answer<{ id: string }>('/business/v1/ol-user-review-answer-log/pageWrongQuestionTitleType', ({ id }) =>
  lessonsIn(id).map(({ lesson }) => ({ eduCnId: lesson.lessonId, lessonName: lesson.lessonName })),
)

/** The wrong questions of a lesson; without one, those of all. */
answer<{ eduCnId: number | null; coreTargetId: string; limit: number; page: number }>(
  '/business/v1/ol-user-review-answer-log/pageWrongTopicShow',
  ({ eduCnId, coreTargetId, limit, page }) =>
    lessonsIn(coreTargetId)
      .filter(({ lesson }) => !eduCnId || lesson.lessonId === eduCnId)
      .flatMap(questionsIn)
      .slice((page - 1) * limit, page * limit)
      .map(({ answerId, questionIndex: i }) => ({
        answerId,
        answerImgUrl: questionOf(answerId).answerImgUrl,
        createTime: dateText(-20 - i).slice(0, 10),
        updateTime: dateText(-(i % 15)).slice(0, 10),
        practiceCount: 1 + (i % 4),
        trueP: `${[0, 50, 33, 25][i % 4]}%`,
      })),
)

answer<{ answerLogIds: number[] }>(
  '/business/v1/ol-user-review-answer-log/getWrongTopicDetailByIds',
  ({ answerLogIds }) =>
    answerLogIds.map((id) => {
      // Taken out of the rest because this answer carries it under another name.
      const { analysis, ...question } = questionOf(id)
      return { ...question, specialistAnalysisText: analysis }
    }),
)
