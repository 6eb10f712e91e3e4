/*
 * Covers the app with a rest that ends when its time runs out or when a parent passes the gate.
 * setPageData starts the countdown and an animation that goes on picking its next move at random.
 * Both ways out go through close, and onPageClose then starts the countdown to the next rest.
 */
import '../../../components/VxSkeleton'
import { Brio } from '../../../bridge'
import {
  CUtils,
  closePage,
  closePages,
  EVENT_NAME,
  NoticeManager,
  PAGE_CONFIG,
  type PageParams,
  stretch,
  ViewUtil,
} from '../../../core'
import { clock, stage } from '../../../engine'
import type { IUIPage, ParamRespOpenUI } from '../../../framework'
import { realFormatSecond } from '../../common/realFormatSecond'
import { EyeProtectViewUI } from './layouts/EyeProtectViewUI'

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    EYE_PROTECT: { countDownTime?: number }
  }
}

const SECOND = 1000

/** A rest for the eyes. Only a parent can end it early. */
export class EyeProtectView extends EyeProtectViewUI implements IUIPage {
  /**
   * Time left in milliseconds, lowered by SECOND at each tick.
   */
  private _countDownTime = 0
  private _isOnBackGround = false

  setPageData(resp: ParamRespOpenUI, { countDownTime }: PageParams['EYE_PROTECT']): void {
    this._lab_time.pos(this._lab_time.x * stretch.x, this._lab_time.y * stretch.y)
    // Without a time no countdown runs, and the gate behind _bt_end is the page's own way to end.
    if (countDownTime) this.startCountDown(countDownTime)
    this._bt_end.on('click', this, this.onEnd)
    // a gate that is open below would refuse the one that ends the rest
    closePages(PAGE_CONFIG.PARENT_AUTH)
    this._ske_rk.pos(stage.width / 2, (stage.height * 5) / 6)
    this.playRest()
    resp.pagePrepared()
  }

  /**
   * Runs for either ending, so a rest that a parent cut short is also followed by a new countdown.
   */
  override onPageClose(): void {
    closePages(PAGE_CONFIG.ALERT)
    NoticeManager.instance.getNoticeCountDown().startEyeProtectCountDown()
  }

  private startCountDown(time: number): void {
    this._countDownTime = time
    Brio.eventBus.on(EVENT_NAME.BACK_GROUND, this, this.onBackGround)
    Brio.eventBus.on(EVENT_NAME.FRONT_GROUND, this, this.onFrontGround)
    clock.loop(SECOND, this, this.countDown)
  }

  private onBackGround(): void {
    this._isOnBackGround = true
  }

  private onFrontGround(): void {
    this._isOnBackGround = false
  }

  private countDown(): void {
    // Time spent in the background doesn't count as rest: the tick passes without lowering the
    // time.
    if (this._isOnBackGround) return
    this._countDownTime -= SECOND
    // From 60000 the first tick leaves 59000 and shows 59 seconds. A time that isn't a whole
    // number of seconds ends on the first tick at or below 0: 1500 goes to 500, then to -500.
    const seconds = this._countDownTime / SECOND
    this._lab_time.text = `休息倒计时：${realFormatSecond(seconds)}`
    if (seconds > 0) return
    // A parent may have the gate open when the time runs out; it is closed first, so that it
    // doesn't outlast the rest.
    closePages(PAGE_CONFIG.PARENT_AUTH)
    this.close()
  }

  private onEnd(): void {
    // Only success ends the rest. The countdown isn't paused while the gate is open.
    ViewUtil.showParentAuthView({ success: () => this.close() })
  }

  private close(): void {
    closePage(this)
  }

  /** Swims or rests, at random. */
  private playRest(): void {
    // An odd number makes it swim, an even one rest. The choice is made anew each time a loaded
    // figure ends its move.
    const swims = CUtils.getRandom(0, 9999) % 2 === 1
    const url = `pages/me/mySettings/eyeProtect/animation/rest_rk_${swims ? 'swim' : 'idle'}.sk`
    if (url !== this._ske_rk.url) this._ske_rk.url = url
    const move = swims ? 'Swim' : 'idle'
    this._ske_rk.play(move)
    // the move of a figure that hasn't loaded ends at once: when it comes, it repeats the move
    this._ske_rk.addStopEvent(this, () => (this._ske_rk.getSke() ? this.playRest() : this._ske_rk.play(move, true)))
  }
}
