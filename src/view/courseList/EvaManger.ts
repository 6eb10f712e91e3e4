/*
 * Fetches the resources of a topic evaluation and opens them at once. The lesson supplies both the
 * request and the info record that goes to openCourse with the reply. Nothing is kept on the
 * shared instance between calls.
 */
import {
  anywhere,
  type ChapterResource,
  COURSE_TYPE,
  demand,
  E_TYPE_DATA,
  GlobalDataCenter,
  openCourse,
  PAGE_CONFIG,
  PROTO,
  request,
  STUDY_STATUS,
  STUDY_TYPE,
  TRY_AGAIN,
} from '../../core'
import type { Lesson } from '../cards/lesson'

/** Starts topic evaluations, which have no page of their own before they are played. */
export class EvaManger {
  static readonly instance = new EvaManger()

  /** The result always goes to the course list. Rejects without a value. */
  async enterCourse(param: Lesson, _backFun?: unknown, recoverData?: unknown): Promise<void> {
    const { eduNumber, courseVersion, lessonId, eduChapterName, chapterDescription } = param
    const reqData = { resourceCode: eduNumber, courseVersion }
    const reply = request<ChapterResource[]>(PROTO.SI_WEI_FENG_BAO, reqData)
    const resources = await demand(anywhere, reply, { failed: TRY_AGAIN, missing: '请求数据异常' })
    const [first] = resources
    // An empty reply ends here, before lessonId is written or anything opens.
    if (!first) return Promise.reject()
    // Only the first resource gets the lesson's id; the others go on as they came.
    first.lessonId = lessonId
    const info = {
      status: STUDY_STATUS.STATUS_1,
      courseType: COURSE_TYPE.TYPE_EVA,
      studyType: STUDY_TYPE.TYPE_EVA,
      star: GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_ASSETS, 'stars'),
      currentStar: 0,
      courseName: eduChapterName,
      courseDesc: chapterDescription,
    }
    // One info record serves the whole list of resources.
    openCourse(resources, [info], { callPage: PAGE_CONFIG.COURSE_LIST, callbackName: 'onEvaBackFun', recoverData })
  }
}
