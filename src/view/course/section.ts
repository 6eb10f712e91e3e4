import type { COURSE_CODE } from '../../core'

/** One part of a lesson. */
export interface Section {
  sectionName: string
  enumCode: (typeof COURSE_CODE)[keyof typeof COURSE_CODE]
  /** The code of its resources; for a video, the address. */
  sectionCode: string
  /** Its place in the lesson. */
  enumIndex: number
  courseVersion: string
  lessonId: number | string
  /** 2: done. */
  studyStar: number
  isAllow: boolean
  // what the lesson page adds
  courseName: string
  courseDesc: string
  /** This section comes next. */
  notice: boolean
  eduCnId: number | string
  lessonName: string
  lessonType: number
  lessonLevel: string
}

/** A section shows all three stars, or none. */
export const starsOf = (studyStar: number): number => (studyStar >= 2 ? 3 : 0)
