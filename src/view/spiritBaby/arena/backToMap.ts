import { Brio } from '../../../bridge'
import { closePages, ViewUtil } from '../../../core'
import { E_UI_TYPE } from '../../../framework'
import { EVENT_WATCH_UPDATE_LIST } from '../constants'

export const NOT_READY = '题目还没有准备好，请稍后再来哦！'

/** Ends a game with all that lies over it; the map below shows what has changed. */
export function backToMap(why?: string): void {
  closePages({ type: E_UI_TYPE.TIPS })
  Brio.eventBus.event(EVENT_WATCH_UPDATE_LIST)
  if (why) ViewUtil.toast({ content: why })
}
