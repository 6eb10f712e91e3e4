import { Agreements, CUtils, type LoginRecord, logged, PAGE_CONFIG, PROTO, ViewUtil } from '../../core'
import { clock, type Image, type Label, type Node, type TextInput, View } from '../../engine'
import {
  type BrioParamRespData,
  type CSDKError,
  E_UI_TYPE,
  type IUIPage,
  mantle,
  type ParamRespOpenUI,
  type ParamRespProto,
} from '../../framework'
import { toggleConsent } from './consent'

const SHORT = 2000
const CODE_LENGTH = 6

export type LoginReply = ParamRespProto<Partial<LoginRecord>>

/** A phone number, proved by the code that a message brings. Login and binding send it in their own ways. */
export class PhoneForm extends View implements IUIPage {
  declare readonly _zhantai: Image
  declare readonly _person: Image
  declare readonly _input_phoneNumber: TextInput
  declare readonly _input_code: TextInput
  declare readonly _bt_getCode: Node
  declare readonly _getCodeImg: Image
  declare readonly _getCodelabel: Label
  declare readonly _img_agree: Image
  declare readonly _img_goui: Image
  declare readonly _lab_agree: Label
  declare readonly links: Node
  declare readonly _text_agreement: Label
  declare readonly _bt_login: Node
  declare readonly _bt_back: Node

  /** Seconds until another code may be asked for. */
  time_str = 60
  startTimeNum = 0
  private callBack?: () => void

  /** What the code is for, as the server counts it. */
  declare protected readonly features: string
  declare protected readonly login: (phone: string, smsCode: string) => Promise<LoginReply>
  /** Makes the reply's account the one that is logged in. */
  declare protected readonly apply: (reply: LoginReply) => Promise<void>

  setPageData(resp: ParamRespOpenUI): void {
    this.callBack = (resp.params as { callBack?: () => void } | undefined)?.callBack
    this.place(this._zhantai, this._person)
    this._bt_getCode.on('click', this, this.onGetCode)
    this._bt_login.on('click', this, () => logged(this.onLogin()))
    this._bt_back.on('click', this, this.onBack)
    this._text_agreement.on('click', this, this.onShowAgreements)
    this._img_agree.on('click', this, () => toggleConsent(this._img_goui, this._lab_agree, this.links))
    resp.pagePrepared()
  }

  onPageFold(): void {}
  onPageUnfold(): void {}

  onPageClose(): void {
    clock.clear(this, this.changeLabel)
  }

  /** Design places, stretched to the page. */
  protected place(...nodes: Node[]): void {
    for (const node of nodes) node.pos((node.x * this.width) / 1334, (node.y * this.height) / 750)
  }

  onShowAgreements(): void {
    const page = PAGE_CONFIG.USER_AREEMENTS!
    page.params = { title: '用户隐私协议', content: Agreements.agreement_privacy }
    mantle.openUI(page).catch(console.error)
  }

  onBack(): void {
    this.callBack?.()
    mantle.closeSelfUI(this).catch(console.error)
  }

  // ---- the code

  onGetCode(): void {
    if (!this.hasNumber()) return
    this.requestCode().catch(console.error)
    this.startTime()
  }

  private hasNumber(): boolean {
    const valid = CUtils.isPoneAvailable(this._input_phoneNumber.text)
    if (!valid) ViewUtil.tips({ content: '请输入正确的手机号', showTime: SHORT })
    return valid
  }

  protected async requestCode(): Promise<void> {
    const reqData = { appId: 1, areaCode: 86, features: this.features, phone: this._input_phoneNumber.text }
    let reply: ParamRespProto<string | null>
    try {
      reply = await mantle.reqProto({ proto: PROTO.SEND_SMS, reqData })
    } catch {
      ViewUtil.tips({ content: '验证码发送失败' })
      return
    }
    this.onSendSmsData(reply.protoData)
  }

  /** A server that hands the code back spares the typing. */
  onSendSmsData({ data }: BrioParamRespData<string | null>): void {
    ViewUtil.tips({ content: '验证码已发送' })
    if (data) this._input_code.text = data
  }

  startTime(): void {
    this.startTimeNum = Date.now()
    this.showCountDown(true)
    clock.loop(1000, this, this.changeLabel)
  }

  /** By the time of day, which goes on while the app is away. */
  changeLabel(): void {
    const left = this.time_str - Math.floor((Date.now() - this.startTimeNum) / 1000)
    this._getCodelabel.text = `${left}s`
    if (left > 0) return
    clock.clear(this, this.changeLabel)
    this.showCountDown(false)
  }

  private showCountDown(on: boolean): void {
    this._bt_getCode.disabled = on
    this._getCodeImg.visible = !on
    this._getCodelabel.visible = on
    this._getCodelabel.text = `${this.time_str}s`
  }

  // ---- the login

  async onLogin(): Promise<void> {
    const { text: smsCode } = this._input_code
    if (!this.hasNumber()) return
    if (smsCode.length < CODE_LENGTH) {
      ViewUtil.tips({ content: '请输入正确的验证码', showTime: SHORT })
      return
    }
    if (!this._img_goui.visible) {
      ViewUtil.tips({ content: '请先勾选,并阅读用户隐私协议' })
      return
    }
    let reply: LoginReply
    try {
      reply = await this.login(this._input_phoneNumber.text, smsCode)
    } catch (error) {
      const content = (error as CSDKError<BrioParamRespData>).data?.message
      if (content) ViewUtil.tips({ content })
      return
    }
    await this.apply(reply)
    if (this.destroyed) return
    if (reply.respData.isCompleteUser) await this.onOpenUi()
    else await this.openRegHome()
  }

  async openRegHome(): Promise<void> {
    await mantle.closeUI({ type: E_UI_TYPE.LAYER_1 })
    await mantle.openUI(PAGE_CONFIG.REGISTER_HOME!)
  }

  onOpenUi(): Promise<void> {
    return mantle.switchUI({ type: E_UI_TYPE.LAYER_1 }, PAGE_CONFIG.COURSE_LIST!)
  }
}
