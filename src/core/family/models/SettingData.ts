import { instances } from '../../instances'
import { BaseVO, kept } from './BaseVO'

const fields = {
  /** The parent hasn't been told yet that an avatar was refused. */
  ifNotify: false,
  /** How often an avatar was uploaded this year. */
  uploadAvatarTimes: 0,
  hasInit: kept<boolean>(),
  autoClear: kept<boolean>(),
  /** Index of the chosen period. */
  autoClearDay: kept<number>(),
  cacheNotification: kept<boolean>(),
  eyeProtect: kept<boolean>(),
  wifiNotification: kept<boolean>(),
  id: kept<number | string>(),
  userId: kept<number | string>(),
}
export type SettingRecord = typeof fields

export class SettingData extends BaseVO<SettingRecord> {
  constructor() {
    super(fields)
    this.record.hasInit = false
  }

  updateModel(): Promise<Partial<SettingRecord>> {
    return instances.noticeManager!.getUserSetting()
  }
}
