import { SwitchBox } from './SettingBox'

declare module '../../../engine/display/elements' {
  interface Runtimes {
    'view/me/mySettings/MySettingEyeProtect': MySettingEyeProtect
  }
}

/** A rest for the eyes every half hour. */
export class MySettingEyeProtect extends SwitchBox {
  protected readonly field = 'eyeProtect'
  protected readonly failure = '保存护眼提醒开关数据失败'
}
