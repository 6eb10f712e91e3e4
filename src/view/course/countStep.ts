import { Brio } from '../../bridge'
import { EVENT_NAME, PROTO, refreshAssets, request, STUDY_STATUS, type STUDY_TYPE } from '../../core'
import { deliver } from '../common/deliver'

/** The child has finished a step that the app itself has played: the next step, or the next lesson, may be open now. */
export async function countStep(studyType: STUDY_TYPE, lessonId: number | string): Promise<void> {
  const step = { studyType, status: STUDY_STATUS.STATUS_2, chapterId: lessonId, lessonId }
  await deliver(() => request(PROTO.ADD_STUDY_LOG, step))
  refreshAssets()
  Brio.eventBus.event(EVENT_NAME.FRESH_COURSELIST)
  Brio.eventBus.event(EVENT_NAME.FRESH_COURSE)
}
