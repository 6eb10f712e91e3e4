import { anywhere, CUtils, type LoginRecord, load, PROTO, refusalOr, send, TRY_AGAIN, ViewUtil } from '../../core'
import { clock, type Node, type TextInput, View } from '../../engine'
import type { BrioParamRespData, ParamRespProto } from '../../framework'
import { withoutCountry } from './withoutCountry'

const SHORT = 2000

export type LoginReply = ParamRespProto<Partial<LoginRecord>>

/** A phone number, proved by the code that a message brings. Logins and bindings send it in their own ways. */
export abstract class SmsForm extends View {
  declare readonly _input_phoneNumber: TextInput
  declare readonly _input_code: TextInput
  declare readonly _bt_getCode: Node

  /** Seconds until another code may be asked for. */
  time_str = 60
  startTimeNum = 0
  protected codeLength = 6
  protected smsFailure = '验证码发送失败'
  /** A code is good for one login. When the next page couldn't be had, the next tap goes on from here. */
  private accepted?: { phone: string; smsCode: string; reply: LoginReply }
  private applied?: LoginReply

  /** What the code is for, as the server counts it. */
  protected abstract readonly features: string
  protected abstract login(phone: string, smsCode: string): Promise<LoginReply>
  /** Makes the reply's account the one that is logged in. */
  protected abstract apply(reply: LoginReply): Promise<void>
  /** The seconds left on the button, or its own caption. */
  protected abstract showCountDown(seconds?: number): void
  /** Opens the next page for an account whose profile is complete; `openRegHome` does for a new one. */
  protected abstract onOpenUi(): Promise<void>
  protected abstract openRegHome(): Promise<void>

  constructor() {
    super()
    this._input_phoneNumber.shorten = withoutCountry
  }

  // ---- the code

  onGetCode(): void {
    if (!this.hasNumber()) return
    this.requestCode()
    this.startTime()
  }

  private hasNumber(): boolean {
    const valid = CUtils.isPoneAvailable(this._input_phoneNumber.text)
    if (!valid) ViewUtil.tips({ content: '请输入正确的手机号', showTime: SHORT })
    return valid
  }

  protected async requestCode(more?: object): Promise<void> {
    const reqData = { appId: 1, ...more, features: this.features, phone: this._input_phoneNumber.text }
    const reply = await load(this, send<string | null>(PROTO.SEND_SMS, reqData), { failed: this.smsFailure })
    if (reply) this.onSendSmsData(reply.protoData)
  }

  /** A server that hands the code back spares the typing. */
  onSendSmsData({ data }: BrioParamRespData<string | null>): void {
    ViewUtil.tips({ content: '验证码已发送' })
    if (data) this._input_code.text = data
  }

  startTime(): void {
    this.startTimeNum = Date.now()
    this._bt_getCode.disabled = true
    this.showCountDown(this.time_str)
    clock.loop(1000, this, this.changeLabel)
  }

  /** By the time of day, which goes on while the app is away. */
  changeLabel(): void {
    // the clock may have been set back
    this.startTimeNum = Math.min(this.startTimeNum, Date.now())
    const left = this.time_str - Math.floor((Date.now() - this.startTimeNum) / 1000)
    if (left > 0) {
      this.showCountDown(left)
      return
    }
    clock.clear(this, this.changeLabel)
    this._bt_getCode.disabled = false
    this.showCountDown()
  }

  // ---- the login

  /** For forms that need more than number and code. */
  protected isReady(): boolean {
    return true
  }

  async onLogin(): Promise<void> {
    const { text: phone } = this._input_phoneNumber
    const { text: smsCode } = this._input_code
    if (!this.hasNumber()) return
    if (smsCode.length < this.codeLength) {
      ViewUtil.tips({ content: '请输入正确的验证码', showTime: SHORT })
      return
    }
    if (!this.isReady()) return
    if (this.accepted?.phone !== phone || this.accepted.smsCode !== smsCode) {
      const reply = await load(anywhere, this.login(phone, smsCode), { failed: refusalOr(TRY_AGAIN) })
      if (!reply) return
      this.accepted = { phone, smsCode, reply }
    }
    const { reply } = this.accepted
    if (this.applied !== reply) await this.apply(reply)
    this.applied = reply
    if (this.destroyed) return
    if (reply.respData.isCompleteUser) await this.onOpenUi()
    else await this.openRegHome()
  }
}
