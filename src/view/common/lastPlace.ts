import { storage } from '../../engine'

/** Names under which the course list keeps its level, the unit on show, its newest lesson and how far it was scrolled. */
export const LEVEL = 'CourseList-defaultIndex'
export const UNIT = 'CourseList-subjectId'
export const NEWEST = 'CourseList-newest'
export const SCROLL = 'CourseList-scrollBar-value'

/** The next user starts the course list afresh. */
export function forgetLastPlace(): void {
  for (const key of [LEVEL, UNIT, NEWEST, SCROLL]) storage.remove(key)
}
