import { NoticeManager, PROTO, type SettingRecord, send, thisUser } from '../../../core'

/** Stores one setting; the notices follow it once the server has it. */
export async function saveSetting(change: Partial<SettingRecord>): Promise<object> {
  const user = thisUser()
  const reply = await send(PROTO.ME_SETTINGS_UPDATE_APP_STATE, { ...change })
  if (!user.destroyed) NoticeManager.instance.updateSettingVo(change)
  return reply
}
