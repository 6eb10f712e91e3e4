/** What a lesson is, as `lessonType` says. */
export enum LESSON_TYPE {
  SYSTEM = 0,
  REVIEW = 1,
  EVALUATION = 2,
}

/** One lesson of a unit, as the server sends it. */
export interface Lesson {
  lessonId: number | string
  lessonType: LESSON_TYPE
  subjectId?: number | string
  courseVersion?: string
  eduCnId?: number | string
  /** Also the resource code of an evaluation. */
  eduNumber?: string
  eduChapterName?: string
  lessonName?: string
  /** Paragraphs of HTML. */
  chapterDescription?: string
  imageUrl?: string
  /** 2: finished. */
  studyStatus?: number
  /** 1: released. */
  unLock?: number
  /** 1: open. */
  chapterStatus?: number
  /** Date, blank, time. */
  unlockTime?: string
  /** The course list's mark on the lesson that is next. */
  breath?: boolean
}

export const isUnlocked = ({ unLock, chapterStatus }: Lesson): boolean => unLock === 1 && chapterStatus === 1
