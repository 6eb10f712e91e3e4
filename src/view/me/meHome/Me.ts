/*
 * Shows a child's progress by level and guards the way to a new avatar. Opening the page draws
 * what is stored, then asks the server for the home data and for the user's records side by side.
 * Stored records reach the page twice: the data centre calls update for name and picture, while
 * copyModels keeps the fields that decide about avatars. Choosing a level asks for that level's
 * rates alone, and a tap on the avatar first renews the records. Answers that arrive after the
 * choice or the profile has changed are dropped.
 */
import '../../../components/VxSkeleton'
import { Brio, mask } from '../../../bridge'
import {
  Answers,
  type Asking,
  AutoOpenPage,
  closePage,
  E_TYPE_DATA,
  EVENT_NAME,
  GlobalDataCenter,
  isOpen,
  load,
  logged,
  NoticeManager,
  openPage,
  PAGE_CONFIG,
  type PageEntry,
  PROTO,
  request,
  type SettingRecord,
  send,
  stretch,
  type UserRecord,
  userId,
  ViewUtil,
} from '../../../core'
import { stage, tween } from '../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { openCustomerService } from '../../common/customerService'
import { drawRadar } from '../../common/drawRadar'
import { offerAgain } from '../../common/offerAgain'
import { MeUI } from './layouts/MeUI'
import type { Level } from './MeHomeStepBox'

/**
 * The rate may be missing or come as a string; showRates turns it into a number before it is
 * drawn.
 */
interface Ability {
  id: number | string
  studyCoreTargetRate?: number | string
}

interface Rates {
  studyScheduleRate: number
  studySchedule: string
  studyCoreTargetRateInfoList?: Ability[]
}

interface Home {
  nickName: string
  subscriptionInfo: string
  reviewSummary?: string | null
  studyTimeLong: string
  userHeadImageUrl?: string
  studyScheduleCoreTargetRateInfo?: Rates
  levelBaseInfoVoList?: Level[]
}

/**
 * Only these two states change what the page does. With a different status, or none, just the
 * number of uploads decides.
 */
enum Review {
  WAITING = 0,
  REFUSED = 2,
}

const GREETING = 'pages/me/meHome/sound/sound_me_home.mp3'
const SLIDE = 400
const FOLD = 100
const USED_UP = '您的上传次数用完了，请明年再来更新宝宝头像哟。'

const centre = GlobalDataCenter.instance

/** The user centre: what the parent sees of the child's studies, and the way to profile, orders and settings. */
export class Me extends MeUI implements IUIPage {
  private readonly _defaultIndex = 0
  private readonly maxAvatarTimes = 2
  /**
   * The level whose rates are wanted now. Requests compare against this object to find out whether
   * their answer is still of use.
   */
  private level?: Level
  /**
   * This and the next two are copies of stored records, taken by copyModels. They are as old as
   * its last call, so renew them before deciding anything about an upload.
   */
  private ifNotify = false
  private uploadAvatarTimes = 0
  private userAvatarStatus?: Review
  private readonly users = new Answers()

  setPageData(resp: ParamRespOpenUI): void {
    this._box_combo.y *= stretch.y
    // Half the stage less 467: on a stage 1334 wide the friend stops at 200.
    this._role_show_x = stage.width / 2 - 467
    this._box_centent.x = stage.width + this._box_centent.width / 2
    // Has to come before faceStatusModify, which reads these copies and doesn't wait for the
    // server.
    this.copyModels()
    this.bindEvent()
    logged(this.requestHomeData())
    Brio.eventBus.on(EVENT_NAME.FREHS_ME_HOME, this, this.onProfileChanged)
    Brio.eventBus.on(EVENT_NAME.FRESH_COURSELIST, this, this.renewSubscription)
    centre.regObserver(this, [E_TYPE_DATA.TYPE_USER_DATA, E_TYPE_DATA.TYPE_USER_SETTING])
    // Not awaited: the page appears with stored data, and the server's answer reaches it later
    // through update.
    this.updateQuiboData()
    this.faceStatusModify()
    this.showAni()
    tween.to(this._box_centent, { x: stage.width / 2 + 123 }, SLIDE)
    resp.pagePrepared()
    mantle.playSound(GREETING)
  }

  override onPageFold(): void {
    mantle.stopAllSound()
  }

  override onPageClose(): void {
    // it would speak over the next visit's greeting
    mantle.stopSound(GREETING)
    // Undoes the registration made in setPageData, so that a closed page is no longer an observer.
    centre.rmObserver(this)
  }

  private bindEvent(): void {
    this._bt_back.on('click', this, this.goBack)
    this._bt_info.on('click', this, this.goTo, [PAGE_CONFIG.ME_INFO_HOME])
    this._bt_shop.on('click', this, this.goTo, [PAGE_CONFIG.ME_SHOPPING_HOME])
    this._bt_settings.on('click', this, this.goTo, [PAGE_CONFIG.ME_SETTING_HOME])
    this._bt_service.on('click', this, this.askService)
    this._box_combo.on('click', this, this.onStepBoxClick)
    this._img_user.on('click', this, this.onModifyFace)
    this._img_subscribe.on('click', this, this.goToShop)
    this._bt_notice.on('click', this, () => openPage(PAGE_CONFIG.ME_HOME_NOTICE_VIEW))
  }

  private async goBack(): Promise<void> {
    // The page that is to open by itself must wait until this one has closed.
    await closePage(this)
    AutoOpenPage.AutoOpen()
  }

  private async goTo(page: PageEntry): Promise<void> {
    mantle.stopAllSound()
    this.hideAni()
    // The friend returns only if the page really isn't there. An opening that reports no success
    // while the page is open leaves the friend away.
    if (!(await openPage(page)) && !isOpen(page)) this.showAni()
  }

  /** A parent who has come from the shop goes back to it. */
  private goToShop(): void {
    if (isOpen(PAGE_CONFIG.MALL_HOME)) closePage(this)
    else openPage(PAGE_CONFIG.MALL_HOME)
  }

  private async askService(): Promise<void> {
    mantle.stopAllSound()
    await openCustomerService()
  }

  // ---- the child's studies

  private async requestHomeData(): Promise<void> {
    // An answer without data becomes an empty value here, so it takes the same path as a failed
    // request and can be asked for again.
    const filled = send<Home>(PROTO.ME_HOME).then((reply) => reply.respData && reply)
    const home = await load(this, filled, { failed: '请求年级数据失败' })
    // Without data the radar becomes the place to tap for another try, and the fields below stay
    // as they are.
    if (offerAgain(this._img_radar, this.requestHomeData, home, this)) return
    const { respData: data, protoData } = home
    this._lab_userName.text = data.nickName
    this._lab_dingyue.text = data.subscriptionInfo
    // With no comment yet, the text from the layout stays and tells how to get one.
    if (data.reviewSummary) this._lab_eva.text = data.reviewSummary
    this._lab_study_time.text = data.studyTimeLong
    if (data.userHeadImageUrl) this._img_user.skin = data.userHeadImageUrl
    if (data.studyScheduleCoreTargetRateInfo) this.showRates(data.studyScheduleCoreTargetRateInfo)
    const levels = data.levelBaseInfoVoList
    // An empty list and a missing one are told apart: the first means there are no levels, the
    // second is a malformed answer and is logged with its masked content.
    if (levels?.length) this.initStepBox(levels)
    else if (levels) ViewUtil.tips({ content: '没有年级数据' })
    else {
      mantle.getLogger().error(`Me - 请求课程列表数据有误，protoData：${JSON.stringify(mask(protoData))}`)
      ViewUtil.tips({ content: '请求年级数据异常' })
    }
  }

  /** Asked for quietly: the shop lies over this page. */
  private async renewSubscription(): Promise<void> {
    const home = await load(this, request<Home>(PROTO.ME_HOME, {}, { loading: false }))
    // Just the subscription is written. The same reply carries the first level's rates, which
    // would overwrite those of a level chosen since.
    if (home) this._lab_dingyue.text = home.subscriptionInfo
  }

  private showRates({ studyScheduleRate, studySchedule, studyCoreTargetRateInfoList }: Rates): void {
    // A share of the ground's width: 224 × 0.25 = 56.
    this._img_progress.width = this._img_progress_bg.width * studyScheduleRate
    this._lab_course_left.text = studySchedule
    const abilities = studyCoreTargetRateInfoList ?? []
    drawRadar(
      this,
      abilities.map(({ id, studyCoreTargetRate }) => ({ id, rate: Number(studyCoreTargetRate) || 0 })),
    )
  }

  // ---- the levels

  private initStepBox(levels: Level[]): void {
    const list = this._box_stepList
    list.value = levels
    list.itemClickHandler = (level) => this.choose(level)
    list.bg('pages/me/meHome/image/img_boarder_5.png', '27,15,27,15', { left: 0, right: 0, top: 0, bottom: -12 })
    // The caller has checked that the list isn't empty. This level's rates came with the home
    // data, so no request is needed.
    this.level = levels[this._defaultIndex]!
    this._label_step.text = this.level.levelName
    list.setSelectItem(this.level.levelName)
  }

  private onStepBoxClick(): void {
    // Anything but exactly 0 counts as open, so a tap while the list is still unfolding at 0.4
    // folds it again.
    const folded = this._box_stepList.scaleY === 0
    this._img_arrow.scaleY = folded ? -1 : 1
    tween.to(this._box_stepList, { scaleY: folded ? 1 : 0 }, FOLD)
  }

  private choose(level: Level): void {
    if (level.levelName === this._label_step.text) return
    this._label_step.text = level.levelName
    // Set before the request, which takes its level from this field; a retry from the radar does
    // the same.
    this.level = level
    this.requestCurrStepData()
  }

  private async requestCurrStepData(): Promise<void> {
    // Remembered across the wait, to be compared with the field once the answer is in.
    const level = this.level!
    const { eduCateSid } = level
    const sent = send<Rates | null>(PROTO.ME_USER_RADAR_DATA + eduCateSid, { eduCateSid })
    sent.catch(() => mantle.getLogger().error('Me - 请求思维(雷达)数据失败'))
    const reply = await load(this, sent, { failed: '请求思维数据失败' })
    // a late answer, or the last level's abilities, would stand under another level's name
    if (level !== this.level) return
    // Hides the last level's figures when there are none for this one, and brings them back when a
    // retry succeeds.
    for (const part of [this._box_point, this._img_progress, this._lab_course_left]) part.visible = !!reply?.respData
    if (!offerAgain(this._img_radar, this.requestCurrStepData, reply, this) && reply.respData)
      this.showRates(reply.respData)
  }

  // ---- the account

  update(_type: E_TYPE_DATA, { userName, userAvatarUrl }: Partial<UserRecord & SettingRecord>): void {
    // An empty name or address leaves what is shown, so a record that holds only one of them
    // doesn't blank the other.
    if (userName) this._lab_userName.text = userName
    if (userAvatarUrl) this._img_user.skin = userAvatarUrl
  }

  private copyModels(): void {
    const { ifNotify = false, uploadAvatarTimes = 0 } = centre.getData(E_TYPE_DATA.TYPE_USER_SETTING) ?? {}
    const { userAvatarStatus } = centre.getData(E_TYPE_DATA.TYPE_USER_DATA) ?? {}
    // A missing status is written too, as undefined, so an old "waiting" doesn't survive a record
    // without one.
    Object.assign(this, { ifNotify, uploadAvatarTimes, userAvatarStatus })
  }

  private onProfileChanged(): void {
    // Discards answers still under way before asking again. They may hold the profile from before
    // the change, even if the new request fails.
    this.users.outdate()
    this.updateQuiboData({ loading: false })
  }

  /** Tells whether all came. A request that fails has told the parent already. */
  async updateQuiboData(asking?: Asking): Promise<boolean> {
    const sent = send<UserRecord | null>(PROTO.ME_USER_INFO + userId(), {}, asking)
    // Empty when the request failed or a change has outdated it; in both cases nothing is stored.
    const user = await this.users.latest(load(this, sent, { failed: '请求用户信息失败' }))
    if (!user) return false
    // the server may leave out the status of an avatar that doesn't wait for its review
    await centre.setData(E_TYPE_DATA.TYPE_USER_DATA, { userAvatarStatus: undefined, ...user.respData })
    try {
      await NoticeManager.instance.getUserSetting(asking)
    } catch {
      return false
    }
    // Comes last, when both records are in: the decision about an avatar needs the status from one
    // and the number of uploads from the other.
    this.copyModels()
    return true
  }

  // ---- the avatar

  private get used(): boolean {
    return this.uploadAvatarTimes >= this.maxAvatarTimes
  }

  private faceStatusModify(): void {
    // The flag stays set until the parent confirms, so a notice that was never answered can appear
    // at the next visit.
    if (this.userAvatarStatus !== Review.REFUSED || !this.ifNotify) return
    // One upload out of two leaves one chance. With none left, the text about the used-up chances
    // is shown instead.
    const left = this.maxAvatarTimes - this.uploadAvatarTimes
    const refused = `您的头像因违反《用户使用协议》，请您仔细审核头像再上传哟，您今年仅剩${left}次机会。`
    this.tell(this.used ? USED_UP : refused, this.submitData)
  }

  private tell(desc: string, btLeftCallback?: () => void): void {
    const callPage = PAGE_CONFIG.ME
    ViewUtil.showAlertView({ desc, onlyOneButton: true, btLeftLabel: '确定', btLeftCallback, callPage })
  }

  submitData(): void {
    // The flag lives in three places: this page's copy, the stored record and the server. The
    // server is told without a cover, so the parent isn't held up.
    this.ifNotify = false
    logged(centre.setData(E_TYPE_DATA.TYPE_USER_SETTING, { ifNotify: false }))
    logged(send(PROTO.ME_SETTINGS_UPDATE_APP_STATE, { ifNotify: false }, { loading: false }))
  }

  private async onModifyFace(): Promise<void> {
    // Stops if the records couldn't be renewed, rather than decide on old ones, or if the page has
    // gone during the wait.
    if (!(await this.updateQuiboData()) || this.destroyed) return
    const waiting = this.userAvatarStatus === Review.WAITING
    // A picture under review takes precedence over the limit: two uploads with status 0 tell the
    // parent to wait, not that the chances are used up.
    if (this.used && !waiting) this.tell(USED_UP)
    else if (this.uploadAvatarTimes !== 0 && waiting) this.tell('请等待上一次的审核结果。')
    else openPage(PAGE_CONFIG.ME_HOME_MODIFY_FACE)
  }
}
