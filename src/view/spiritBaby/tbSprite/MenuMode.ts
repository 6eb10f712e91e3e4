/*
 * Draws what lies over the pet's scenes: its level with a ring of experience, a bubble with the
 * item that the first task needs, the pi_mmo figure, and a countdown to the next tasks. A scene
 * hands over its page parameter and calls updataSpriteInfo once Global holds new data, from which
 * the display is then read. The countdown runs apart from this: onplayTime asks for the time left,
 * and tick redraws it each second until nothing is left.
 */
import { Brio } from '../../../bridge'
import { load, openPage, refreshAssets, TimeLeft, ViewUtil } from '../../../core'
import { classes, clock, stage } from '../../../engine'
import { mantle, type ParamRespOpenUI } from '../../../framework'
import { AdvanceTestManager } from '../advanceTest/AdvanceTestManager'
import { EVENT_PIMMOSHOW, EVENT_QIPAO } from '../constants'
import { Global } from '../Global'
import { showRing } from '../levelRing'
import { PageConfig } from '../PageConfig'
import { getFinishTime } from '../requests'
import { MenuModeUI } from './layouts/MenuModeUI'

declare module '../../../engine/display/elements' {
  interface Runtimes {
    'view/spiritBaby/tbSprite/MenuMode': MenuMode
  }
}

const icons = 'spiritBaby/tb_sprite/public/image/img_d'
/**
 * The highest need with a bubble: showQiPao treats a larger number as no need at all.
 */
const NEEDS = 9

const twoDigits = (number: number) => String(number).padStart(2, '0')

/** Lies over every scene of the pet: its level, what it needs, and where its tasks are. */
export class MenuMode extends MenuModeUI {
  parentPageParam?: ParamRespOpenUI
  /**
   * 0 while there is nothing to ask for, otherwise 1 to NEEDS; it picks the picture and goes out
   * with EVENT_QIPAO.
   */
  private need = 0
  /** The time until the next tasks come. */
  private wait = new TimeLeft(0)

  constructor() {
    super()
    this.on('display', this, this.onDisplay)
    this.on('undisplay', this, mantle.stopAllSound)
    this.box_head.on('click', this, () => openPage(PageConfig.UPGRADE_WAY))
    this.btn_renwu.on('click', this, () => openPage(PageConfig.SPIRIT_BABY_TASK_PANEL))
    this.btn_help.on('click', this, this.onClickHelp)
    this.btn_chengjiu.on('click', this, () => ViewUtil.showAlertView({ desc: '正在建设中，敬请期待' }))
    this.btn_gold.on('click', this, () => ViewUtil.showAlertView({ desc: '敬请期待', onlyOneButton: true }))
    this.img_qipao.on('click', this, this.onClickQIpao)
    this.pi_mmo.on('click', this, this.onClickPiMmo)
  }

  onDisplay(): void {
    this.size(stage.width, stage.height)
    this._cao1.pos(0, stage.height)
    for (const corner of [this.pi_mmo, this._cao2]) corner.pos(stage.width, stage.height)
    Brio.eventBus.on(EVENT_PIMMOSHOW, this, this.onPiMmoShow)
  }

  onPiMmoShow(shown: boolean): void {
    this.pi_mmo.visible = shown
  }

  /** Called after every answer of the server. The tufts of grass are left out where they would hide the world. */
  updataSpriteInfo(grass = true): void {
    this._cao1.visible = grass
    this._cao2.visible = grass
    this.changeSpirit()
    this.showQiPao()
    this.label_gold.text = Global.userAssets.golds ?? 0
    refreshAssets()
  }

  getLevel(): number {
    return Number(Global.spriteInfo.level)
  }

  changeSpirit(): void {
    const { minExperience, maxExperience } = Global.spriteLevel
    this.levelFont.value = this.getLevel()
    // The ring starts anew at each level: with bounds of 100 and 300 and an experience of 150 it
    // shows 50 of 200.
    showRing(this.masks, Global.spriteInfo.experience - minExperience, maxExperience - minExperience)
  }

  showQiPao(): void {
    const [task] = Global.taskInfoList
    const waits = !!task && !task.isFinish && !Global.spriteInfo.ifFinish
    // Needs are numbered one below the task ids: task 8 gives need 7 and the picture img_d7.png,
    // task 1 gives 0 and no bubble.
    const need = waits ? task.taskId - 1 : 0
    this.need = need >= 1 && need <= NEEDS ? need : 0
    this.img_qipao.visible = this.need > 0
    if (this.need) this.img_wupin.skin = `${icons}${this.need}.png`
    this.pi_mmo.play(waits ? 'chuxian_idle' : 'cc_idle', true)
  }

  onClickQIpao(): void {
    Brio.eventBus.event(EVENT_QIPAO, this.need)
  }

  onClickPiMmo(): void {
    const { pi_mmo } = this
    // A tap counts during the resting loop alone. It is ignored while a task waits
    // ('chuxian_idle') and while 'cc_idle3' still plays.
    if (pi_mmo.curAniName !== 'cc_idle') return
    pi_mmo.addStopEvent(this, this.onpiMmoEnd)
    pi_mmo.play('cc_idle3', false)
  }

  /** Another animation may have replaced this one, and its end is reported here, too. */
  onpiMmoEnd(): void {
    if (this.pi_mmo.curAniName === 'cc_idle3') this.pi_mmo.play('cc_idle', true)
  }

  onClickHelp(): Promise<void> {
    return AdvanceTestManager.start(this.parentPageParam!, true)
  }

  /** Counts down to the next batch of tasks. */
  async onplayTime(): Promise<void> {
    // Stops an earlier countdown first, or it could announce the tasks while the new time is still
    // on its way.
    clock.clearAll(this)
    const rest = await load(this, getFinishTime())
    if (!rest) return
    const { finishLeftoverTime } = rest
    if (!finishLeftoverTime) {
      this.tasksAreBack()
      return
    }
    // '00:09:00' gives 0, 9 and 0, so (0 * 60 + 9) * 60 + 0 = 540 seconds; parts that are left out
    // count as 0.
    const [hours = 0, minutes = 0, seconds = 0] = finishLeftoverTime.split(':').map(Number)
    this.wait = new TimeLeft(((hours * 60 + minutes) * 60 + seconds) * 1000)
    this.img_time.visible = true
    clock.loop(1000, this, this.tick)
  }

  private tick(): void {
    // Rounding evens out a timer that fires a little late or early: 299600 ms show as 05:00. Hours
    // stay in the minutes, so 3900 seconds show as 65:00.
    const left = Math.round(this.wait.count() / 1000)
    this.label_time.text = `${twoDigits(Math.floor(left / 60))}:${twoDigits(left % 60)}`
    if (!left) this.tasksAreBack()
  }

  private tasksAreBack(): void {
    clock.clearAll(this)
    this.img_time.visible = false
    this.img_hongdian.visible = true
  }
}

classes.register('view/spiritBaby/tbSprite/MenuMode', MenuMode)
