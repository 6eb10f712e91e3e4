import { SwitchBox } from './SettingBox'

declare module '../../../engine/display/elements' {
  interface Runtimes {
    'view/me/mySettings/MySettingWifi': MySettingWifi
  }
}

/** Asks before a download over mobile data. */
export class MySettingWifi extends SwitchBox {
  protected readonly field = 'wifiNotification'
  protected readonly failure = '保存wifi提醒开关数据失败'
}
