import { PROTO, refreshAssets, request, STUDY_STATUS, type STUDY_TYPE } from '../../core'
import { deliver } from '../common/deliver'

/** The child is through with a step of the lesson that the app itself has played. */
export async function countStep(studyType: STUDY_TYPE, lessonId: number | string): Promise<void> {
  const step = { studyType, status: STUDY_STATUS.STATUS_2, chapterId: lessonId, lessonId }
  await deliver(() => request(PROTO.ADD_STUDY_LOG, step))
  refreshAssets()
}
