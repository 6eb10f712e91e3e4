import { type ParamReqOpenUI, Refusal } from '../../framework'
import { isOpen } from '../pages/isOpen'
import { PAGE_CONFIG } from '../pages/PageConfig'
import { logged } from '../promises'
import { CourseManager, type OpenedCourses } from './CourseManager'
import { type ChapterResource, type CourseInfo, CourseUpdater } from './CourseUpdater'
import { expectCourseResult } from './courseResult'

/** Which page hears of the lesson's result. The script UI is shut down meanwhile, so all of it is stored. */
export interface CallbackConfig {
  callPage?: ParamReqOpenUI
  /** A method of that page. */
  callbackName?: string
  /** What that method gets. */
  recoverData?: unknown
}

const updater = new CourseUpdater()

/** Downloads and plays lessons; `courseInfo` adds what the caller knows, in the same order. */
export const openCourse = (
  courseOrigin: readonly ChapterResource[],
  courseInfo: readonly CourseInfo[] = [],
  callbackConfig: CallbackConfig = {},
): Promise<OpenedCourses> => logged(open(courseOrigin, courseInfo, callbackConfig))

async function open(
  courseOrigin: readonly ChapterResource[],
  courseInfo: readonly CourseInfo[],
  { callPage, callbackName, recoverData }: CallbackConfig,
): Promise<OpenedCourses> {
  const courses = updater.getCourseConfig(courseOrigin).map((course, i) => ({ ...course, ...courseInfo[i] }))
  // refused before `expectCourseResult` forgets the page that waits for the result of the lesson under way
  if (isOpen(PAGE_CONFIG.PROGRESS_VIEW)) throw new Refusal('还有课程在下载')
  const caller = callPage && callbackName ? { callPage: identity(callPage), callbackName, recoverData } : undefined
  const noted = expectCourseResult(caller)
  return CourseManager.instance.downLoadAndOpenCourse(courses, noted)
}

const identity = ({ model, page, type }: ParamReqOpenUI) => ({ model, page, type })
