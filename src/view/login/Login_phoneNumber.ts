import { channelId, EventTrackingManager, MyLogin, PROTO, send } from '../../core'
import type { LoginReply } from '../common/SmsForm'
import { Login_phoneNumberUI } from './layouts/Login_phoneNumberUI'
import type { PhoneForm } from './PhoneForm'

/** Login by phone number. */
export class Login_phoneNumber extends Login_phoneNumberUI {
  protected readonly features = '1'

  override setPageData(...page: Parameters<PhoneForm['setPageData']>): void {
    this.place(this._box)
    this._del.on('click', this, this.onclickDel)
    super.setPageData(...page)
  }

  onclickDel(): void {
    this._input_phoneNumber.text = ''
  }

  protected override requestCode(): Promise<void> {
    EventTrackingManager.recordClickPhoneLoginGetCode()
    return super.requestCode()
  }

  protected login(phone: string, smsCode: string): Promise<LoginReply> {
    const { features } = this
    const nothing = { areaCode: '', features, imgCode: '', password: '' }
    const reqData = { appId: 1, ...nothing, phone, smsCode, userName: '', channelId: channelId() }
    return send(PROTO.LOGIN, reqData)
  }

  protected apply({ protoData, respData }: LoginReply): Promise<void> {
    EventTrackingManager.recordPhoneCodeLoginSuccess(respData)
    return MyLogin.handleLoginData(protoData)
  }
}
