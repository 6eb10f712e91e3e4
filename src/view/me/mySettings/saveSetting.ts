import { NoticeManager, PROTO, type SettingRecord } from '../../../core'
import { mantle } from '../../../framework'

/** Stores one setting; the notices follow it once the server has it. */
export async function saveSetting(change: Partial<SettingRecord>): Promise<void> {
  await mantle.reqProto({ proto: PROTO.ME_SETTINGS_UPDATE_APP_STATE, reqData: { ...change } })
  NoticeManager.instance.updateSettingVo(change)
}
