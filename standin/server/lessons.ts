/*
 * Describes the parts of a lesson and records what a child does in them. The set of study types
 * from studied is the shared state: study and getStudyReport add to it, while findSectionPage and
 * passBarrier derive from it what is done and what is open. Stars go to the child's assets, and
 * recordings have a map of their own.
 */
import { answer, perUser, refuse, type User } from './answers'
import { assets } from './assets'
import { type Lesson, lessonOf, studied } from './courses'

// What a lesson is made of, and what a child does in it.

interface Part {
  enumCode: string
  name: string
  /** Study types that make the part. */
  tasks: readonly number[]
}

/**
 * Indexed by lessonType: ordinary lessons, then reviews. Evaluations have no entry, so their
 * section list is empty.
 */
const parts: readonly (readonly Part[])[] = [
  [
    { enumCode: 'NORMAL_1', name: '思维风暴', tasks: [1] },
    { enumCode: 'NORMAL_2', name: '智勇挑战', tasks: [6, 7, 8] },
    { enumCode: 'NORMAL_3', name: '翻转讲台', tasks: [3] },
    { enumCode: 'NORMAL_4', name: '总结律动', tasks: [4] },
    { enumCode: 'NORMAL_5', name: '学习报告', tasks: [5] },
  ],
  [
    { enumCode: 'REVIEW_1', name: '总结强化', tasks: [11] },
    { enumCode: 'REVIEW_2', name: '对抗挑战', tasks: [12] },
    { enumCode: 'REVIEW_3', name: '思维拓展', tasks: [13] },
  ],
]
/** Reviews have pictures of their own, after those of the ordinary parts. */
const firstIndex = [1, 6]
/**
 * This part stays closed whatever the child has finished.
 */
const NOTHING_YET = 'REVIEW_3'

const levels = ['基础练习', '强化练习', '终极挑战']
/**
 * The study type of the first practice level; the others follow, so levels[i] is type 6 + i.
 */
const FIRST_LEVEL = 6

/** Stars for each thing done, the first time. */
const STARS = 3

/**
 * Call this before studied, which would store an empty set even for an id that has no lesson.
 */
const found = (lessonId: number | string): Lesson => {
  const lesson = lessonOf(lessonId)
  if (!lesson) throw refuse(500404, '课程不存在')
  return lesson
}

function study(user: User, lessonId: number | string, task: number): void {
  const done = studied(user, lessonId)
  // Must run before the add, after which the task would always seem done. Three different tasks
  // bring 9 stars, and repeating one brings none.
  if (!done.has(task)) assets(user).stars += STARS
  done.add(task)
}

const codeOf = ({ eduNumber }: Lesson, enumCode: string) => {
  // NORMAL_3 and NORMAL_4 lead straight to a sound and a video. Other parts get a code such as
  // S1-U2-L3-NORMAL_1, which packageOf can take apart again.
  if (enumCode === 'NORMAL_3') return `/lessons/sound/${eduNumber}-6s.mp3`
  return enumCode === 'NORMAL_4' ? `/lessons/video/${eduNumber}.mp4` : `${eduNumber}-${enumCode}`
}

/** Each part opens when the one before it is done. */
answer<{ lessonId: number }>('/business/v1/front/course/findSectionPage', ({ lessonId }, user) => {
  const lesson = found(lessonId)
  const done = studied(user, lessonId)
  const list = parts[lesson.lessonType] ?? []
  // A part needs all its tasks: with 6 and 7 but not 8, the second part has no star and the third
  // stays closed.
  const isDone = ({ tasks }: Part) => tasks.every((task) => done.has(task))
  // For the first part slice(0, 0) is empty and every holds, so it is open from the start.
  return list.map((part, i) => ({
    sectionName: part.name,
    enumCode: part.enumCode,
    sectionCode: codeOf(lesson, part.enumCode),
    enumIndex: firstIndex[lesson.lessonType]! + i,
    courseVersion: lesson.courseVersion,
    lessonId,
    studyStar: isDone(part) ? 2 : 0,
    isAllow: part.enumCode !== NOTHING_YET && list.slice(0, i).every(isDone),
  }))
})

/** The package of a part. The development shell plays the same few questions for all. */
export function packageOf(resourceCode: string) {
  // Only the start of the code is matched, so any part name may follow. S1-U2-L3-NORMAL_1 gives 1,
  // 2 and 3, and so lesson 1203, the same number that the catalogue uses.
  const [, level, unit, lesson] = /^S(\d+)-U(\d+)-L(\d+)/.exec(resourceCode) ?? []
  const lessonId = Number(level) * 1000 + Number(unit) * 100 + Number(lesson)
  const url = `https://lessons.invalid/video/class/s${level}/${resourceCode}/${resourceCode}_1.zip`
  return {
    listGameCompleteUrl: url,
    listGameUrl: resourceCode,
    lessonId,
    chapterResourcesId: lessonId,
    listLiveChapterConfig: JSON.stringify({ main: { url } }),
    publicLiveChapterConfig: JSON.stringify({ engine: { url: 'https://lessons.invalid/engine_1.zip' } }),
  }
}

answer<{ resourceCode: string }>('/business/v1/front/course/getChapterResources', ({ resourceCode }) => [
  packageOf(resourceCode),
])

answer<{ lessonId: number }>('/business/v1/front/course/passBarrier', ({ lessonId }, user) => {
  const done = studied(user, lessonId)
  // Finishing type 6 opens the second level, and finishing type 7 the third.
  return {
    barrierList: levels.map((name, i) => ({
      name,
      unLock: i === 0 || done.has(FIRST_LEVEL + i - 1) ? 1 : 2,
      studyStar: done.has(FIRST_LEVEL + i) ? 2 : 0,
    })),
  }
})

answer<{ studyType: number; lessonId: number }>(
  '/business/v1/front/study/addStudyLog',
  ({ studyType, lessonId }, user) => study(user, lessonId, studyType),
)

/**
 * Holds the latest recording for each lesson; a new one replaces it.
 */
const recordings = perUser(() => new Map<number, { userAudio: string; duration: number }>())

answer<{ lessonId: number }>('/business/v1/front/course/tryTeacher', ({ lessonId }, user) => {
  const { eduChapterName } = found(lessonId)
  return {
    image: 'lesson/image/classroom.png',
    userStarNum: assets(user).stars,
    audioDesc: `小老师，请你讲一讲：在“${eduChapterName}”里，你是怎么想的？`,
    ...(recordings(user).get(Number(lessonId)) ?? { userAudio: '', duration: 0 }),
  }
})

answer<{ lessonId: number; recordUrl: string; recordTime: number }>(
  '/business/v1/front/study/recordAudio',
  ({ lessonId, recordUrl, recordTime }, user) => {
    // The id is made a number here and in tryTeacher, because a Map treats 1106 and "1106" as
    // different keys.
    recordings(user).set(Number(lessonId), { userAudio: recordUrl, duration: recordTime })
  },
)

answer<{ lessonId: number }>('/business/v1/front/study/getStudyReport', ({ lessonId }, user) => {
  const lessonName = found(lessonId).eduChapterName
  // Fetching the report is itself what completes the fifth part. The type is added directly, not
  // through study, so it brings no stars.
  studied(user, lessonId).add(5)
  // The past figure is 15 lower but not below zero: 12 stars give 0, and 20 give 5.
  const { stars } = assets(user)
  return {
    lessonName,
    totalStudyDays: 6,
    pastRecordsTotalStudyDays: 5,
    operateNum: 48,
    pastRecordsOperateNum: 36,
    starNum: stars,
    pastRecordsStarNum: Math.max(0, stars - 15),
    learningTimeText: '18分20秒',
    pastRecordsLearningTimeText: '21分05秒',
  }
})
