import { PAGE_CONFIG, switchPage } from '../../core'
import type { Node } from '../../engine'
import type { ParamCloseUI } from '../../framework'
import { offerAgain } from '../common/offerAgain'
import { ClassmateMeetingUserDataManager } from './ClassmateMeetingUserDataManager'

/** Only the classroom loads the class, so after a restart a page of the race makes way for it. */
export function givesWay(view: Node, page: ParamCloseUI): boolean {
  if (ClassmateMeetingUserDataManager.myData) return false
  const enter = async () => {
    const data = { from: PAGE_CONFIG.HOME_PAGE }
    const entered = await switchPage(page, PAGE_CONFIG.CLASSMATE_MEETING_HOME_PANEL, { data })
    if (!entered) offerAgain(view, enter)
  }
  enter()
  return true
}
