import { Brio } from '../../bridge'
import { mantle } from '../../framework'
import { ViewUtil } from '../pages/ViewUtil'
import { logged } from '../promises'
import { LOCAL_PATH_ABSLUTE } from '../vocabulary'
import type { Course } from './CourseUpdater'

export interface OpenedCourses {
  openData: Course[]
  /** Played along the way, such as sections that a review takes from other lessons. */
  tempData: Course[]
}

/** Fetches lesson packages behind the progress popup and has the shell play them. */
export class CourseManager {
  static readonly instance = new CourseManager()

  /**
   * The lessons open when they are there and `ready` has resolved. Never settles when the user
   * turns back or the download fails: the popup tells of it, and the page can start anew.
   */
  downLoadAndOpenCourse(param: Course[], ready: Promise<unknown> = Promise.resolve()): Promise<OpenedCourses> {
    return logged(
      new Promise((resolve, reject) => {
        ViewUtil.downLoad<Course>({
          type: 'course',
          path: LOCAL_PATH_ABSLUTE.COURSE,
          param: param.flatMap(({ resource }) => resource ?? []),
          mParam: param,
          callback: ({ mParam }) => resolve(ready.then(() => this.open(mParam))),
        }).catch(reject)
      }),
    )
  }

  private open(courses: Course[]): OpenedCourses {
    const openData: Course[] = []
    const tempData: Course[] = []
    for (const course of courses) {
      delete course.resource
      course.url = mantle.formatString('{0}/index.js?course={1}', LOCAL_PATH_ABSLUTE.COURSE, course.courseId)
      const { normalSectionCode, masterSelectSectionCode } = course
      const main = !normalSectionCode || normalSectionCode === masterSelectSectionCode
      ;(main ? openData : tempData).push(course)
    }
    Brio.callNative('course', { type: 'open', param: openData })
    if (tempData.length) Brio.callNative('course', { type: 'temp', param: tempData })
    return { openData, tempData }
  }
}
