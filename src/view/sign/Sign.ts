import { Brio } from '../../bridge'
import { played } from '../../components/played'
import { VxSkeleton } from '../../components/VxSkeleton'
import {
  agrees,
  closePage,
  E_TYPE_DATA,
  EVENT_NAME,
  GlobalDataCenter,
  inTime,
  isCovered,
  load,
  logged,
  MySign,
  PAGE_CONFIG,
  PROTO,
  refreshAssets,
  request,
  type SignDay,
  send,
  stretch,
} from '../../core'
import { clock, ease, type Image, type Node, stage, storage, tween } from '../../engine'
import { E_PARAM_PASS_TYPE, type IUIPage, type ParamRespOpenUI } from '../../framework'
import { offerAgain } from '../common/offerAgain'
import { dir } from './awards'
import { SignUI } from './layouts/SignUI'
import { arrivalOf, calculateDuration, isPassed, pathArray, pointsBefore, type Segment } from './road'
import { openReward, type SignMapRewardItem } from './SignMapRewardItem'

const STATIONS = pathArray.length
/** How long the child waits for a figure that may never come to its end. */
const PATIENCE = 5000

/** The sign-in as a walk over a map: a station a day, each with its rewards. */
export class Sign extends SignUI implements IUIPage {
  /** The station where the walker is, 0 at the start. */
  lastLoc = 0
  /** The station of today. */
  curLoc = 0
  signShine: number[] = [0]
  signData: SignDay[] = []

  constructor() {
    super()
    const scale = stretch.y
    this._box_state.scale(scale)
    this._box_state.width = stage.width / scale
    this._box_state.y = stage.height / 2
  }

  setPageData(resp: ParamRespOpenUI): void {
    this._btn_close.on('click', this, this.closeSelf)
    this.ske_rokko.play('stand', true)
    // a day may have been signed right before the app was shut down; at the login the days may not have come
    const known = GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_USER_DATA, 'signData')
    if (resp.paramsPassType === E_PARAM_PASS_TYPE.RECOVER || !known) this.askForDays()
    else this.init()
    resp.pagePrepared()
    Brio.eventBus.on('sign_refrash', this, this.init, [true])
  }

  private async askForDays(): Promise<void> {
    await MySign.setSignDate()
    if (this.destroyed) return
    this.init()
    offerAgain(this.boxAgain, this.askForDays, this.signData[0], this)
  }

  // ---- the map as it stands

  private init(reload = false): void {
    const { signShine, signCurDay, signData } = GlobalDataCenter.instance.getData(E_TYPE_DATA.TYPE_USER_DATA) ?? {}
    this.signShine = signShine?.length ? signShine : [0]
    this.curLoc = signCurDay ?? 0
    this.signData = signData ?? []
    this.lastLoc = this.signShine.at(-1)!
    this.lightTarget()
    this.initReward()
    this.lightUpPointAllByLastLoc()
    if (reload) return
    const walks = storage.get('isSignFinish') !== 'true' && this.curLoc >= 1 && this.curLoc <= this.signData.length
    if (walks && this.curLoc <= STATIONS) this.prepareFly()
    else this.setUnitPow()
  }

  private maskOf(day: number): Node {
    return this._box_targets.getChildAt(day - 1).getChildAt(1)
  }

  private rewardOf(day: number): SignMapRewardItem {
    return this.boxReward.getChildAt(day - 1)
  }

  private lightTarget(): void {
    for (const [i, { ifAward }] of this.signData.slice(0, STATIONS).entries()) if (ifAward) this.maskOf(i + 1).alpha = 0
  }

  private initReward(): void {
    for (let day = 1; day <= STATIONS; day++) this.rewardOf(day).setData(day)
  }

  private lightUp(point: number): void {
    this.box_point.getChildAt<Image>(point).skin = `${dir}/point_yellow.png`
  }

  private lightUpPointAllByLastLoc(): void {
    for (let i = 0; i < pointsBefore(this.lastLoc + 1); i++) this.lightUp(i)
  }

  private setUnitPow(): void {
    this.ske_rokko.play('stand', true)
    this.initReward()
    const station = Math.min(this.lastLoc, STATIONS)
    const [x, y] = station ? arrivalOf(station) : [385, 556]
    this.unit.pos(x, y)
    this._panel.hScrollBar.value = station ? this.viewOf(station) : 0
  }

  /** The scroll offset that shows a station a little left of the middle. */
  private viewOf(day: number): number {
    return arrivalOf(day)[0] - stage.width / 2 + 300
  }

  // ---- the walk

  private prepareFly(): void {
    const arrow = this.box_jiantou.getChildAt(this.curLoc - 1)
    arrow.visible = true
    this.shareAni(arrow)
    this.allow(false)
    clock.once(2500, this, () => this.fly(0))
    this.getSingSing()
  }

  /** Up and down for as long as the page is open. */
  private shareAni(arrow: Node): void {
    const { y } = arrow
    tween.to(arrow, { y: y - 50 }, 800, ease.bounceOut, () =>
      tween.to(arrow, { y }, 800, ease.bounceOut, () => this.shareAni(arrow)),
    )
  }

  /** The child can't leave or look round while the walker is on its way. */
  private allow(on: boolean): void {
    this._btn_close.visible = on
    this._panel.mouseEnabled = on
    this.boxReward.visible = on
  }

  private async getSingSing(): Promise<void> {
    const signed = await load(this, send(PROTO.SING_SING, { day: this.curLoc }), { failed: '请求接口有误' })
    if (!signed && !this.destroyed) this.setUnitPow()
  }

  /** Walks one segment of the way to the next station, and all that follow. */
  private fly(index: number): void {
    const day = this.lastLoc + 1
    const line = pathArray[day - 1]?.[index]
    const { unit } = this
    clock.clear(this, this.flyLightPoint)
    if (this.lastLoc < this.curLoc && this.curLoc !== 1)
      tween.to(this._panel.hScrollBar, { value: this.viewOf(day) }, 500)
    if (!line) {
      this.flyEnd()
      return
    }
    this.ske_rokko.play('walk', true, false)
    unit.pos(...line.from)
    unit.scaleX = line.mirrored ? -1 : 1
    const [x, y] = line.to
    tween.to(unit, { x, y }, calculateDuration(line), ease.linear, () => this.fly(index + 1))
    clock.loop(10, this, this.flyLightPoint, [line, pointsBefore(day, index)])
  }

  private flyLightPoint(line: Segment, before: number): void {
    for (const [i, point] of line.points.entries()) if (isPassed(line, point, this.unit.x)) this.lightUp(before + i)
  }

  private flyEnd(): void {
    this.lastLoc++
    if (this.lastLoc < this.curLoc) {
      clock.frameOnce(50, this, () => this.fly(0))
      return
    }
    this.ske_rokko.play('stand', true)
    for (const arrow of this.box_jiantou.children) arrow.visible = false
    logged(this.singAward())
  }

  // ---- the reward

  private async singAward(): Promise<void> {
    const words = { failed: '接口请求失败，无法领取奖励', empty: '领取奖励失败' }
    MySign.outdateDays()
    const won = await agrees(request(PROTO.SING_AWARD), words)
    if (won) refreshAssets()
    if (this.destroyed) return
    if (!won) {
      this.allow(true)
      // it may have been given, and only the answer lost
      if (await MySign.setSignDate()) refreshAssets()
      if (!this.destroyed) this.init(true)
      return
    }
    tween.to(this.maskOf(this.curLoc), { alpha: 0 }, 1000, ease.linear, () => this.celebrate())
    Brio.eventBus.event(EVENT_NAME.SIGN)
  }

  private async celebrate(): Promise<void> {
    const ribbon = new VxSkeleton()
    ribbon.url = 'pages/sign/animation/eff_piaodai.sk'
    this._box_targets.getChildAt(this.curLoc - 1).addChild(ribbon.pos(191, 168).scale(0.5))
    await inTime(PATIENCE, played(ribbon, 'stand'))
    if (this.destroyed) return
    this.allow(true)
    // a fresh stamp invites a tap, and what that opens would take the celebration's place
    this.boxReward.mouseEnabled = false
    await inTime(PATIENCE, this.stamp())
    if (this.destroyed) return
    this.boxReward.mouseEnabled = true
    // a child that has gone on to another page finds the reward here
    if (isCovered(PAGE_CONFIG.SIGN)) this.init(true)
    else openReward({ index: this.curLoc, playAni: true, AUTO: true })
  }

  private async stamp(): Promise<void> {
    await MySign.setSignDate()
    if (!this.destroyed) await new Promise<void>((end) => this.rewardOf(this.curLoc).playAni(end))
  }

  private closeSelf(): void {
    closePage(this)
  }
}
