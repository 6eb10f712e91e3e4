/*
 * Binds a phone number to a visitor's account, then goes on with whatever asked for it. The page
 * runs in one of two modes, fixed when it is built: either the visitor types the SMS code, or the
 * server's reply supplies it and the login follows by itself. After the login the page closes
 * first, and then the waiting callback runs, or the course list opens when there is none.
 */
import { Brio } from '../../bridge'
import { closePage, logged, MyLogin, PAGE_CONFIG, PROTO, Switch, send, switchPage } from '../../core'
import { type BrioParamRespData, E_UI_TYPE, type IUIPage, type ParamRespOpenUI } from '../../framework'
import { callBack, type PageCallback } from '../common/pageCallback'
import type { LoginReply } from '../common/SmsForm'
import { PayBindPhoneUI } from './layouts/PayBindPhoneUI'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    PAY_BIND_PHONE: BindParam
  }
}

interface BindParam extends PageCallback {
  noBtnBack?: boolean
}

/** Gives a visitor an account with a phone number. */
export class PayBindPhone extends PayBindPhoneUI implements IUIPage {
  protected readonly features = '8'
  /**
   * Stays empty until setPageData runs, so resume can read it at any time and then finds no
   * callback.
   */
  private param: BindParam = {}
  /** The server's reply brings the code, and the visitor types none. */
  private readonly codeless = Switch.SWITCH_PROHIBIT_SMS_CODE

  constructor() {
    super()
    if (!this.codeless) return
    this._box_sms.visible = false
    this.codeLength = 0
    this.smsFailure = '登录失败'
  }

  setPageData(resp: ParamRespOpenUI, param: BindParam): void {
    resp.pagePrepared()
    this.param = param
    this._bt_back.visible = !param.noBtnBack
    this.listen()
  }

  protected listen(): void {
    this._bt_back.on('click', this, this.onBack)
    this._bt_getCode.on('click', this, this.onGetCode)
    // Without typed codes, this button only asks for the code; onSendSmsData starts the login when
    // the reply arrives.
    this._bt_login.on('click', this, () => (this.codeless ? this.onGetCode() : logged(this.onLogin())))
    // also after a restart in the middle of the registration
    Brio.eventBus.on('REGISTER_END_START', this, this.onBack)
  }

  onBack(): void {
    this.leave()
  }

  protected leave(): Promise<unknown> {
    return closePage(this)
  }

  protected showCountDown(seconds?: number): void {
    this._bt_getCode.label = seconds ? `${seconds}s` : '获取验证码'
  }

  override onSendSmsData(envelope: BrioParamRespData<string | null>): void {
    if (!this.codeless) super.onSendSmsData(envelope)
    else if (envelope.data) {
      // The code goes into the field as if the visitor had typed it, and the login starts at once.
      // A reply without data starts none.
      this._input_code.text = envelope.data
      logged(this.onLogin())
    }
  }

  protected login(phone: string, smsCode: string): Promise<LoginReply> {
    const reqData = { appId: 1, features: this.features, areaCode: '86', phone, smsCode, reLogin: true }
    return send(PROTO.PHONE_BIND, reqData)
  }

  protected apply({ protoData }: LoginReply): Promise<void> {
    return MyLogin.handleLoginData(protoData)
  }

  protected async onOpenUi(): Promise<void> {
    await this.leave()
    // Here resume has already run the callback if there was one, so the course list never opens on
    // top of a purchase that goes on.
    if (!this.resume()) await switchPage({ type: E_UI_TYPE.LAYER_1 }, PAGE_CONFIG.COURSE_LIST)
  }

  /** Goes on with the purchase that has asked for the phone number. False when there is none. */
  protected resume(): boolean {
    const { callPage, callback } = this.param
    if (callPage) callBack(this.param, undefined)
    else callback?.()
    // The answer depends on the callback alone: a page without a callback counts as nothing to
    // resume, and the course list opens.
    return !!callback
  }

  /** Over the pages that asked for the binding. */
  protected async openRegHome(): Promise<void> {
    await switchPage({ type: E_UI_TYPE.LAYER_1 }, { ...PAGE_CONFIG.REGISTER_HOME, type: E_UI_TYPE.LAYER_2 })
  }
}
