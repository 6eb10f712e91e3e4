/*
 * Fills the about tab with the version that the native side reports, and answers taps on its two
 * links: one brings up a notice, the other opens the privacy agreement.
 */
import { Brio } from '../../../bridge'
import { Agreements, openPage, PAGE_CONFIG, ViewUtil } from '../../../core'
import type { Label } from '../../../engine'
import { SettingBox } from './SettingBox'

declare module '../../../engine/display/elements' {
  interface Runtimes {
    'view/me/mySettings/MySettingAboutUs': MySettingAboutUs
  }
}

/** Agreement and version. */
export class MySettingAboutUs extends SettingBox {
  override onEnable(): void {
    this.getChildByName<Label>('version')!.text = `版本号：${Brio.nativeInfo.version}`
    this.getChildByName('aboutUs')!.on('click', this, this.onAboutUs)
    this.getChildByName('agent')!.on('click', this, this.onAgreement)
  }

  /**
   * The base class demands it and the home page calls it for each view; nothing on this tab
   * depends on a setting.
   */
  init(): void {}

  private onAboutUs(): void {
    ViewUtil.showAlertView({ desc: '正在建设中，敬请期待！' })
  }

  private onAgreement(): void {
    openPage(PAGE_CONFIG.USER_AREEMENTS, { title: '用户隐私协议', content: Agreements.agreement_privacy })
  }
}
