import type { ParamReqOpenUI } from '../framework'
import { CourseManager, type OpenedCourses } from './CourseManager'
import { type ChapterResource, type CourseInfo, CourseUpdater } from './CourseUpdater'
import { logged } from './promises'
import { expectCourseResult } from './savedData'

/** Which page hears of the lesson's result. The script UI is shut down meanwhile, so all of it is stored. */
export interface CallbackConfig {
  callPage?: ParamReqOpenUI
  /** A method of that page. */
  callbackName?: string
  /** Given back to it. */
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
  if (callPage && callbackName) {
    const { model, page, type } = callPage
    await expectCourseResult({ callPage: { model, page, type }, callbackName, recoverData })
  } else await expectCourseResult()
  return CourseManager.instance.downLoadAndOpenCourse(courses)
}
