import {
  type ChapterResource,
  COURSE_TYPE,
  type CourseInfo,
  E_TYPE_DATA,
  GlobalDataCenter,
  REVIEW_TYPE,
  STUDY_STATUS,
  STUDY_TYPE,
} from '../../core'

interface Lesson {
  lessonId: number | string
  eduChapterName: string
  lessonDesc: string
  lessonImageUrl?: string
  chapterResourcesList: ChapterResource[]
}

export interface ReviewedLesson extends Lesson {
  /** The section that the player opens. */
  masterSelectSectionCode: string
}

export interface WrongQuestion extends Lesson {
  /** Its place in the lesson. */
  questionIndex: number
}

/** A part of a lesson to be played again, and what the player is to know of it. */
export interface Section {
  resource: ChapterResource
  info: CourseInfo
}

const infoOf = ({ lessonId, eduChapterName, lessonDesc }: Lesson): CourseInfo => ({
  status: STUDY_STATUS.STATUS_2,
  courseType: COURSE_TYPE.TYPE_1,
  studyType: STUDY_TYPE.TYPE_2,
  lessonId,
  star: GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_ASSETS, 'stars'),
  currentStar: 0,
  courseName: eduChapterName,
  courseDesc: lessonDesc,
})

export const lessonSections = (lessons: readonly ReviewedLesson[]): Section[] =>
  lessons.flatMap((lesson) => {
    const { masterSelectSectionCode } = lesson
    return lesson.chapterResourcesList.map((resource) => {
      const reviewType = resource.normalSectionCode === masterSelectSectionCode ? REVIEW_TYPE.TYPE_1 : null
      return { resource, info: { ...infoOf(lesson), reviewType, masterSelectSectionCode } }
    })
  })

/** Questions of one lesson are played together. */
export function questionSections(questions: readonly WrongQuestion[]): Section[] {
  const places = new Map<Lesson['lessonId'], number[]>()
  const lessons = questions.filter(({ lessonId, questionIndex }) => {
    const known = places.get(lessonId)
    if (known) known.push(questionIndex)
    else places.set(lessonId, [questionIndex])
    return !known
  })
  // the player opens a section with a code only when `masterSelectSectionCode` names it
  const nothingOpens = lessons.every((lesson) => lesson.chapterResourcesList.every((it) => it.normalSectionCode))
  return lessons.flatMap((lesson) => {
    const { lessonId, chapterResourcesList: resources } = lesson
    const info: CourseInfo = {
      ...infoOf(lesson),
      reviewType: REVIEW_TYPE.TYPE_2,
      questionIndex: places.get(lessonId),
      ...(nothingOpens && { masterSelectSectionCode: resources[0]?.normalSectionCode }),
    }
    return resources.map((resource) => ({ resource, info }))
  })
}
