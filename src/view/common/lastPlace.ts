import { storage } from '../../engine'

/** Names under which the course list keeps its level, the unit on show and how far that was scrolled. */
export const LEVEL = 'CourseList-defaultIndex'
export const UNIT = 'CourseList-subjectId'
export const SCROLL = 'CourseList-scrollBar-value'

/** Whoever comes in next starts the course list afresh. */
export function forgetLastPlace(): void {
  storage.remove(LEVEL)
  storage.remove(UNIT)
  storage.remove(SCROLL)
}
