/*
 * Runs the settings page: a tap on a tab's button shows the view with the same index, and the
 * logout button asks before it acts. The wifi tab is shown at once, while the settings are still
 * on their way; their arrival initialises every view. Logging out ends the login on the server,
 * then on the device, and then goes to the login page.
 */
import '../../../components/VxSkeleton'
import {
  anywhere,
  E_TYPE_DATA,
  GlobalDataCenter,
  isRefused,
  LOGIN_RESULT,
  load,
  logged,
  NoticeManager,
  PAGE_CONFIG,
  PROTO,
  send,
  switchPage,
  ViewUtil,
} from '../../../core'
import { type Node, stage, type Touch, tween } from '../../../engine'
import { E_UI_TYPE, type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { MySettingsHomeUI } from './layouts/MySettingsHomeUI'
import type { SettingBox } from './SettingBox'

/** A login that the server no longer takes has ended as well. */
const logOut = () => send(PROTO.LOGOUT).catch((error) => isRefused(error) || Promise.reject(error))

/**
 * In the order of the buttons and of the views, since one index serves all three.
 */
const titles = ['WIFI提醒', '护眼模式', '清除缓存', '关于我们']

/** The parent's settings, one view for each tab, and the way out of the account. */
export class MySettingsHome extends MySettingsHomeUI implements IUIPage {
  setPageData(resp: ParamRespOpenUI): void {
    this._role_show_x = stage.width / 2 - 467
    // Starts small; showAni lets the panel grow to its full size in 200 ms.
    this._box_main.scale(0.8)
    for (const button of this._box_btns.children)
      button.on('click', this, ({ currentTarget }: Touch) => this.onBtnClick(currentTarget))
    this._bt_back.on('click', this, this.leave)
    logged(this.requestSettings())
    this.onBtnClick(this._bt_wifi)
    this.showAni()
    resp.pagePrepared()
  }

  override showAni(): Promise<void> {
    tween.to(this._box_main, { scaleX: 1, scaleY: 1 }, 200)
    return super.showAni()
  }

  private get views(): SettingBox[] {
    return this._box_views.children as SettingBox[]
  }

  private async requestSettings(): Promise<void> {
    const settings = await NoticeManager.instance.getUserSetting().catch(() => null)
    if (this.destroyed) return
    // Without settings the views keep the state of their layout, and the wifi tab comes back to
    // the front.
    if (settings) for (const view of this.views) view.init(settings)
    else this.onBtnClick(this._bt_wifi)
  }

  private onBtnClick(button: Node): void {
    // This button has no view: with its index, 4, the loop below would hide all four.
    if (button === this._bt_loginOut) {
      this.askToLeave()
      return
    }
    const index = this._box_btns.getChildIndex(button)
    this.views.forEach((view, i) => {
      view.visible = i === index
    })
    this._lab_title.text = titles[index]
  }

  // ---- logging out

  private askToLeave(): void {
    ViewUtil.showAlertView({
      desc: '确定要退出登录吗？',
      callPage: PAGE_CONFIG.ME_SETTING_HOME,
      btLeftCallback: this.onLogOutSend,
    })
  }

  /**
   * Handed to the alert unbound, so it must do without "this".
   */
  async onLogOutSend(): Promise<void> {
    const centre = GlobalDataCenter.instance
    // logged out already when the login page couldn't be had before
    if (centre.getData(E_TYPE_DATA.TYPE_LOGIN_DATA, 'loginToken') !== '') {
      // A refused login gives true here, so only other failures, such as a lost connection, end
      // the attempt.
      if (!(await load(anywhere, logOut(), { failed: '退出登录失败，请重试' }))) return
      // Not awaited, so a slow disk doesn't hold up the way to the login page.
      logged(mantle.clearJsonDataToHardDisk({ key: LOGIN_RESULT }))
      await centre.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { loginToken: '' })
    }
    await switchPage({ type: E_UI_TYPE.LAYER_2 }, PAGE_CONFIG.LOGIN)
  }
}
