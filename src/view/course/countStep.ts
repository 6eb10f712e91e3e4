import { PROTO, request, STUDY_STATUS, type STUDY_TYPE } from '../../core'
import { deliver } from '../common/deliver'

/** The child is through with a step of the lesson that the app itself has played. */
export const countStep = (studyType: STUDY_TYPE, lessonId: number | string): Promise<unknown> =>
  deliver(() =>
    request(PROTO.ADD_STUDY_LOG, { studyType, status: STUDY_STATUS.STATUS_2, chapterId: lessonId, lessonId }),
  )
