import '../../components/VxSkeleton'
import { Brio } from '../../bridge'
import {
  Agreements,
  channelId,
  codeOf,
  E_TYPE_DATA,
  EVENT_NAME,
  EventTrackingManager,
  GlobalDataCenter,
  type LoginRecord,
  load,
  logged,
  MyLogin,
  openCovered,
  openPage,
  PAGE_CONFIG,
  PROTO,
  Switch,
  saveLogin,
  send,
  stretch,
  switchPage,
  ViewUtil,
} from '../../core'
import { type Label, Timeline, tween } from '../../engine'
import { E_UI_TYPE, type IUIPage, mantle, type ParamRespOpenUI } from '../../framework'
import { forgetLastPlace } from '../common/lastPlace'
import { toggleConsent } from './consent'
import { LoginUI } from './layouts/LoginUI'
import { WechatApi, type WechatResult } from './WechatApi'

const TIME = 500
const BOUND_DEVICE = 500108

/** Where a parent chooses how to log in: by WeChat, by phone number, or just as a visitor. */
export class Login extends LoginUI implements IUIPage {
  private readonly timeLine = new Timeline()

  setPageData(resp: ParamRespOpenUI): void {
    const { x, y } = stretch
    this.ske_zuo.scale(x, y)
    this.ske_you.scale(x, y)
    this._ske_num.pos(410 * x, 550 * y)
    this._ske_rokko.pos(667 * x, 552 * y)
    this._ske_plane.pos(945 * x, 482 * y)
    this.timelineFun()
    this.startAui()
    this.bindEvent()
    this.startMusic()
    this._ske_rokko.play('stand', true)
    this._ske_num.play('stand', true)
    logged(this.hideFromReview())
    logged(mantle.forgetStates())
    resp.pagePrepared()
  }

  override onPageClose(): void {
    this.timeLine.stop()
    mantle.stopMusic()
  }

  private bindEvent(): void {
    this._bt_phone.on('click', this, this.onClick)
    this._bt_tourist.on('click', this, this.onOpenTourist)
    this._bt_wechat.on('click', this, this.onWeChatLogin)
    this._img_agree.on('click', this, () => toggleConsent(this._img_gou, this._lab_agree, this.links))
    const show = (link: Label, title: string, content: string) =>
      link.on('click', this, this.onShowAgreements, [title, content])
    show(this._text_agreement, '用户隐私协议', Agreements.agreement_privacy)
    show(this._text_child, '儿童隐私政策', Agreements.agreement_child)
    show(this._text_service, '用户服务协议', Agreements.agreement_service)
  }

  private startMusic(): void {
    if (GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_STATUS, 'openningVideoEnd')) this.onOpenningVideoEnd()
    else Brio.eventBus.once(EVENT_NAME.OPENNING_VIDEO_END, this, this.onOpenningVideoEnd)
  }

  onOpenningVideoEnd(): void {
    mantle.playMusic('pages/login/sound/music.mp3')
  }

  /** A failed check for updates has reset the switch, but not its stored copy. */
  private async hideFromReview(): Promise<void> {
    await Switch.restoreReview()
    if (!Switch.SWITCH_IOS_APP_STORE_REVIEW || this.destroyed) return
    this._bt_wechat.visible = false
    this._bt_phone.centerX = -160
    this._bt_tourist.centerX = 160
  }

  onShowAgreements(title: string, content: string): void {
    openPage(PAGE_CONFIG.USER_AREEMENTS, { title, content })
  }

  // ---- how things come and go

  startAui(): void {
    const { ske_zuo: left, ske_you: right, ske_zhong: banner, width } = this
    const shown = left.width * left.scaleX
    this._bg.alpha = 1
    banner.y = 0
    left.x = 0
    right.x = width + shown
    tween.to(left, { x: shown }, TIME)
    tween.to(right, { x: width }, TIME)
    this.timeLine.play()
  }

  /** The banner drops in and bounces once. */
  timelineFun(): void {
    const { ske_zhong: banner } = this
    const { height } = banner
    this.timeLine
      .to(banner, { y: height }, 240)
      .to(banner, { y: height - 20 }, 120)
      .to(banner, { y: height }, 120)
  }

  outAui(done: () => void): void {
    tween.to(this.ske_zhong, { y: -this.ske_zhong.height / 2 }, TIME)
    tween.to(this._bg, { alpha: 0 }, TIME, undefined, done)
  }

  /** The course list starts afresh for this login. The page takes no more taps, unless it comes back. */
  beforeRokkoFlyout(done: () => void): void {
    this.mouseEnabled = false
    forgetLastPlace()
    this._ske_rokko.play('fly_up')
    this._ske_rokko.addStopEvent(this, () => {
      this._ske_plane.play('fly_out')
      done()
    })
  }

  /** `enter` gives whether another page is there now. If not, the login page comes back. */
  private leave(enter: () => Promise<boolean>): void {
    this.beforeRokkoFlyout(async () => {
      const left = await logged(enter()).catch(() => false)
      if (!left && !this.destroyed) this.comeBack()
    })
  }

  private readonly comeBack = (): void => {
    this.mouseEnabled = true
    this.startAui()
    this._ske_rokko.play('stand', true)
    this._ske_plane.curAniName = 'fly_out'
  }

  // ---- phone number

  onClick(): void {
    this.leave(async () => {
      await new Promise<void>((done) => this.outAui(done))
      EventTrackingManager.recordClickPhoneLogin()
      return openCovered(PAGE_CONFIG.LOGIN_PHONE, { callBack: this.comeBack })
    })
  }

  private hasConsent(): boolean {
    if (!this._img_gou.visible) ViewUtil.tips({ content: '请先勾选,并阅读用户隐私协议' })
    return this._img_gou.visible
  }

  // ---- visitor

  onOpenTourist(): void {
    if (!this.hasConsent()) return
    EventTrackingManager.recordClickVisitorLogin()
    if (Switch.SWITCH_IOS_APP_STORE_REVIEW) {
      this.enterAsTourist()
      return
    }
    ViewUtil.showAlertView({
      title: '游客模式',
      desc: '游客模式下的学习数据会在删除APP、更换设备后清空，为保障您的权益，建议您使用其他登录方式进入！',
      descAlign: 'left',
      btLeftLabel: '返回',
      btRightlabel: '继续',
      btRightCallback: () => this.enterAsTourist(),
      callPage: PAGE_CONFIG.LOGIN,
    })
  }

  private enterAsTourist(): void {
    EventTrackingManager.recordClickVisitorLoginContinue()
    this.leave(() => this.loginAsTourist())
  }

  private async loginAsTourist(): Promise<boolean> {
    const reply = await load(this, MyLogin.requestTourist(), {
      failed: (error) => (codeOf(error) === BOUND_DEVICE ? '该设备已被绑定哦!' : '登录失败，请重试！'),
    })
    if (!reply) return false
    EventTrackingManager.recordVisitorLoginSuccess(reply.respData)
    await MyLogin.handleLoginData(reply.protoData, false, { keep: false })
    logged(saveLogin())
    if (this.destroyed) return false
    await new Promise<void>((done) => this.outAui(done))
    return switchPage({ type: E_UI_TYPE.LAYER_1 }, PAGE_CONFIG.HOME_PAGE)
  }

  // ---- WeChat

  async onWeChatLogin(): Promise<void> {
    if (!this.hasConsent()) return
    EventTrackingManager.clickWeChatLogin()
    const result = await WechatApi.getInstance().login()
    if (result && !this.destroyed) this.leave(() => this.loginWithWeChat(result))
  }

  private async loginWithWeChat(result: WechatResult): Promise<boolean> {
    const { accessCode, code } = result
    const agreed = code === 0
    const refused = code === 1 ? '用户拒绝授权,微信登录失败' : '微信登录失败'
    const sent = send<Partial<LoginRecord>>(PROTO.LOGIN_WECHAT, {
      accessCode,
      appId: 1,
      appTypeCode: '3',
      channelId: channelId(),
    })
    const reply = await load(this, sent, { failed: agreed ? undefined : refused })
    if (this.destroyed) return false
    if (reply || agreed) EventTrackingManager.recordWeChatAuthorizeSuccess()
    if (!reply) return agreed && this.isBingPhone(result)
    await MyLogin.handleLoginData(reply.protoData)
    EventTrackingManager.recordWeChatLoginSuccess(reply.respData)
    return !this.destroyed && switchPage({ type: E_UI_TYPE.LAYER_1 }, PAGE_CONFIG.COURSE_LIST)
  }

  /** The server knows the WeChat account only together with a phone number. */
  isBingPhone(result: WechatResult): Promise<boolean> {
    return openPage(PAGE_CONFIG.LOGIN_BINDPHONE, { result, callBack: this.comeBack })
  }
}
