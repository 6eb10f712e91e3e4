/*
 * Shows the child's stored data on the registration's last step and lets the parent bind WeChat.
 * The constructor shrinks the main box, setPageData wires the label and the copy button, and init
 * fills in the record and grows the box to full size. Binding asks the phone for a code, hands it
 * to the server and stores the account once the server has answered.
 */
import {
  askPhone,
  E_TYPE_DATA,
  GlobalDataCenter,
  load,
  logged,
  PROTO,
  request,
  Switch,
  type UserRecord,
  ViewUtil,
} from '../../../core'
import { tween } from '../../../engine'
import { Register_end } from '../../register/Register_end'
import { copyText } from '../copyText'
import { intoProfile } from './intoProfile'

interface Authorisation {
  type: string
  /** 0 agreed. */
  code: number
  accessCode: string
  appTypeCode: string
}

const centre = GlobalDataCenter.instance

/** The child's certificate, where the parent binds a WeChat account. */
export class MyInfoCertificate extends Register_end {
  constructor() {
    super()
    this._box_main.scale(0.8)
  }

  override setPageData(): void {
    this.label_wechatBind.on('click', this, this.onBindWechat)
    this.label_wechatBind.color = '#2f6fd0'
    this._bt_copy.visible = true
    this._bt_copy.on('click', this, () => copyText(this.lable_userId.text))
    intoProfile(this, this.ske_person)
  }

  init({
    userName,
    mobile,
    birthday,
    sex = 0,
    userCode,
    unionId,
    wechatName,
    userAvatarUrl,
  }: Partial<UserRecord>): void {
    this.lable_name.text = userName
    this.label_mobile.text = mobile
    this.lable_bir.text = birthday
    this.lable_userId.text = userCode
    // The unionId decides whether an account is bound: an id with an empty name shows 已绑定, and
    // without an id a stored name is ignored.
    this.label_wechatBind.text = unionId ? wechatName || '已绑定' : '未绑定'
    this.showSex(sex)
    if (userAvatarUrl) {
      this._img_user.skin = userAvatarUrl
      // Has to follow showSex, which would otherwise show a drawn figure along with the picture.
      this._nan.visible = this._nv.visible = false
    }
    tween.to(this._box_main, { scaleX: 1, scaleY: 1 }, 200)
  }

  private async onBindWechat(): Promise<void> {
    if (Switch.SWITCH_PROHIBIT_SHARE) return
    const { type, code, accessCode, appTypeCode } = await askPhone<Authorisation>('wechat', { type: 'bind' })
    // another child may be logged in by now
    if (type !== 'bind' || this.destroyed) return
    if (code === 0) await this.requestWechatBind({ accessCode, appTypeCode })
    else ViewUtil.tips({ content: '微信授权失败' })
  }

  private async requestWechatBind(reqData: object): Promise<void> {
    const binding = request<{ unionid: string; nickname: string }>(PROTO.WECHAT_BIND, reqData)
    // A failed request shows its tip and gives no result, so nothing is stored and the label keeps
    // its text.
    const bound = await load(this, binding, { failed: '微信绑定失败', missing: null })
    if (!bound) return
    ViewUtil.tips({ content: '微信绑定成功' })
    // The server's unionid and nickname are renamed to the fields that the user record has and
    // init reads.
    const { unionid: unionId, nickname: wechatName } = bound
    logged(centre.setData(E_TYPE_DATA.TYPE_USER_DATA, { unionId, wechatName }))
    this.label_wechatBind.text = wechatName
  }
}
