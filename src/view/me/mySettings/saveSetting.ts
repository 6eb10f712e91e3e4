import { NoticeManager, PROTO, type SettingRecord, send, userId } from '../../../core'

/** Stores one setting; the notices follow it once the server has it. */
export async function saveSetting(change: Partial<SettingRecord>): Promise<object> {
  const child = userId()
  const reply = await send(PROTO.ME_SETTINGS_UPDATE_APP_STATE, { ...change })
  if (userId() === child) NoticeManager.instance.updateSettingVo(change)
  return reply
}
