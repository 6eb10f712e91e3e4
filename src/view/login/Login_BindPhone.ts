import { channelId, EventTrackingManager, MyLogin, type PageParams, PROTO, send } from '../../core'
import type { BrioParamRespData, ParamRespOpenUI } from '../../framework'
import type { LoginReply } from '../common/SmsForm'
import { Login_BindPhoneUI } from './layouts/Login_BindPhoneUI'
import type { WechatResult } from './WechatApi'

declare module '../../core/pages/PageConfig' {
  interface PageParams {
    LOGIN_BINDPHONE: { result?: WechatResult; callBack?: () => void }
  }
}

/** Ties a phone number to a WeChat account that the server doesn't know yet. */
export class Login_BindPhone extends Login_BindPhoneUI {
  protected readonly features = '6'
  private result?: WechatResult

  override setPageData(resp: ParamRespOpenUI, params: PageParams['LOGIN_BINDPHONE']): void {
    this.result = params.result
    super.setPageData(resp, params)
  }

  override onSendSmsData(envelope: BrioParamRespData<string | null>): void {
    EventTrackingManager.recordClickBindPhoneGetCode()
    super.onSendSmsData(envelope)
  }

  protected login(phone: string, smsCode: string): Promise<LoginReply> {
    EventTrackingManager.recordClickBindPhoneBind()
    const account = { accessCode: this.result?.accessCode, appId: 1, appTypeCode: '3' }
    const reqData = { ...account, features: this.features, phone, smsCode, channelId: channelId() }
    return send(PROTO.LOGIN_WECHAT, reqData)
  }

  protected async apply({ protoData, respData }: LoginReply): Promise<void> {
    await MyLogin.handleLoginData(protoData)
    EventTrackingManager.recordWeChatLoginSuccess(respData)
  }
}
