import { storage } from '../../engine'

/** Names under which the course list keeps its level and how far it was scrolled. */
export const LEVEL = 'CourseList-defaultIndex'
export const SCROLL = 'CourseList-scrollBar-value'

/** Whoever comes in next starts the course list afresh. */
export function forgetLastPlace(): void {
  storage.remove(LEVEL)
  storage.remove(SCROLL)
}
