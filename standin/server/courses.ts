import { answer, perUser, type User } from './answers'
import { dateText } from './time'
import { COVERS, topics } from './topics'

// The catalogue: levels, their units, the lessons of a unit. What a lesson is made of is answered elsewhere.

const SYSTEM = 0
const REVIEW = 1
const EVALUATION = 2

/** Study types that make a lesson, by its kind; it is finished when all of them are. */
const tasks = [[1, 3, 4, 6, 7, 8], [11, 12], [10001]] as const

export const levels = [
  { levelName: 'S1启蒙', units: 6, isDefault: true },
  { levelName: 'S2基础', units: 9, isDefault: false },
  { levelName: 'S3提高', units: 4, isDefault: false },
  { levelName: 'S4拓展', units: 1, isDefault: false },
]

/** The kinds of a unit's lessons, in order. */
const kinds = [SYSTEM, SYSTEM, SYSTEM, REVIEW, EVALUATION, SYSTEM, SYSTEM, SYSTEM, REVIEW, EVALUATION, SYSTEM, SYSTEM]
const courseVersion = 'V1'

const unitsOf = (level: number) =>
  Array.from({ length: levels[level]!.units }, (_, unit) => ({
    subjectId: (level + 1) * 10 + unit + 1,
    subjectName: `第${unit + 1}单元`,
    courseVersion,
  }))

const names = { [REVIEW]: '复习：', [EVALUATION]: '专题测评：' } as Record<number, string>

function lessonsOf(subjectId: number) {
  const [level, unit] = [Math.floor(subjectId / 10), subjectId % 10]
  if (!unit || !(unit <= (levels[level - 1]?.units ?? 0))) return []
  const first = ((level - 1) * 5 + unit - 1) * 8
  return kinds.map((lessonType, i) => {
    // reviews and evaluations are about the lesson before them
    const own = kinds.slice(0, i + 1).filter((kind) => kind === SYSTEM).length - 1
    const { title, icon, text } = topics[(first + own) % topics.length]!
    const name = (names[lessonType] ?? '') + title
    return {
      lessonId: subjectId * 100 + i + 1,
      subjectId,
      courseVersion,
      lessonType,
      eduCnId: subjectId * 100 + i + 1,
      eduNumber: `S${level}-U${unit}-L${i + 1}`,
      eduChapterName: name,
      lessonName: name,
      chapterDescription: `<p>${text}</p><p>适合和爸爸妈妈一起玩，大约二十分钟。</p>`,
      imageUrl: `${COVERS}/${icon}.png`,
    }
  })
}

export type Lesson = ReturnType<typeof lessonsOf>[number]

export const lessonOf = (lessonId: number | string): Lesson | undefined =>
  lessonsOf(Math.floor(Number(lessonId) / 100)).find((lesson) => lesson.lessonId === Number(lessonId))

/** Lessons that every child has behind it: the first unit shows all there is to see. */
const behind = lessonsOf(11).slice(0, 5)

const records = perUser(
  () => new Map(behind.map(({ lessonId, lessonType }) => [lessonId, new Set<number>(tasks[lessonType])])),
)

/** The study types that a child has finished in a lesson. Add to it what is played. */
export function studied(user: User, lessonId: number | string): Set<number> {
  const all = records(user)
  const id = Number(lessonId)
  const done = all.get(id) ?? new Set<number>()
  all.set(id, done)
  return done
}

export const isFinished = (user: User, { lessonId, lessonType }: Lesson): boolean =>
  tasks[lessonType]!.every((task) => studied(user, lessonId).has(task))

/** Lessons, without reviews and evaluations, in the order in which they were begun. */
export const finishedLessons = (user: User): Lesson[] =>
  [...records(user).keys()].flatMap((id) => {
    const lesson = lessonOf(id)
    return lesson?.lessonType === SYSTEM && isFinished(user, lesson) ? [lesson] : []
  })

/** Whether the child has finished a lesson by itself. */
export const hasStudied = (user: User): boolean =>
  finishedLessons(user).some(({ lessonId }) => !behind.some((lesson) => lesson.lessonId === lessonId))

answer('/business/v1/front/course/findLevelPage', () =>
  levels.map(({ levelName, isDefault }, i) => ({ levelId: i + 1, levelName, isDefault, subjectList: unitsOf(i) })),
)

/** One lesson a day opens by itself, and the next one at once when all before it are finished. */
answer<{ subjectId: number }>('/business/v1/front/course/findLessonPage', ({ subjectId }, user) => {
  const lessons = lessonsOf(Number(subjectId))
  const open = Number(subjectId) % 10 === 1 ? 6 : 3
  const next = lessons.findIndex((lesson) => !isFinished(user, lesson))
  return lessons.map((lesson, i) => {
    const released = i < open || next < 0 || i <= next
    return {
      ...lesson,
      studyStatus: isFinished(user, lesson) ? 2 : 1,
      unLock: released ? 1 : 2,
      chapterStatus: 1,
      unlockTime: dateText(released ? 0 : i - open + 1),
    }
  })
})
