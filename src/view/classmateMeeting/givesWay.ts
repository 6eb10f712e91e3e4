import { backTo, PAGE_CONFIG } from '../../core'
import type { Node } from '../../engine'
import type { ParamCloseUI } from '../../framework'
import { offerAgain } from '../common/offerAgain'
import { ClassmateMeetingUserDataManager } from './ClassmateMeetingUserDataManager'

/** Only the classroom loads the class, so after a restart a page of the race makes way for it. */
export function givesWay(view: Node, page: ParamCloseUI): boolean {
  if (ClassmateMeetingUserDataManager.myData) return false
  const enter = async () => {
    if (!(await backTo(page, PAGE_CONFIG.CLASSMATE_MEETING_HOME_PANEL))) offerAgain(view, enter)
  }
  enter()
  return true
}
