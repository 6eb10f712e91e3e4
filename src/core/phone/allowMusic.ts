import { Brio } from '../../bridge'
import { mantle } from '../../framework'
import { E_TYPE_DATA, GlobalDataCenter } from '../family/GlobalDataCenter'
import { logged } from '../promises'
import { EVENT_NAME } from '../vocabulary'

/** The opening is over: pages may play their music, and those that wait for it begin. */
export function allowMusic(): void {
  const key = EVENT_NAME.OPENNING_VIDEO_END
  logged(GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_STATUS, { openningVideoEnd: true }))
  logged(mantle.saveJsonDataToRam({ key, value: { value: true } }))
  Brio.eventBus.event(key)
}
