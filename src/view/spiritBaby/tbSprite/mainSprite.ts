import { played } from '../../../components/played'
import { closePages, demand, switchPage, TRY_AGAIN } from '../../../core'
import { stage } from '../../../engine'
import { mantle, type ParamRespOpenUI } from '../../../framework'
import { offerAgain } from '../../common/offerAgain'
import { AdvanceTestManager } from '../advanceTest/AdvanceTestManager'
import { TASK_BTN_TYPE } from '../constants'
import { Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { getTaskPanel } from '../requests'
import { SpiritViewUtil } from '../SpiritViewUtil'
import { mainSpriteUI } from './layouts/mainSpriteUI'

/** The grown pet's world, three screens wide: the pet flies where the child drags it. */
export class mainSprite extends mainSpriteUI {
  private chanPanleValue = -1

  override setPageData(resp: ParamRespOpenUI, params?: object): void {
    super.setPageData(resp, params)
    this.changResolution()
    this.setPanel()
    this.btn_clean.on('click', this, this.openCleanMode)
    this.btn_eat.on('click', this, this.openEatMode)
    this.btn_game.on('click', this, this.onClickpk)
    this.on_getTaskPanel()
    resp.pagePrepared()
  }

  override onPageFold(): void {
    mantle.stopAllSound()
    mantle.stopMusic()
  }

  /** A higher stage shows the world larger. */
  changResolution(): void {
    const { panel } = this
    const scale = stage.height / panel.height
    panel.right = null
    panel.width = stage.width / scale
    panel.scale(scale)
  }

  setPanel(): void {
    const bar = this.panel.hScrollBar
    bar.elasticDistance = 0
    bar.elasticBackTime = 1
    bar.rollRatio = 0.5
    bar.changeHandler = (value) => this.onChangPanel(value)
    bar.on('end', this, this.SpriteStop)
    // the mascot stands before the world, which is dragged there, too
    this._menu.pi_mmo.on('press', this, () => this.panel.event('press'))
  }

  async on_getTaskPanel(): Promise<void> {
    const panel = await this.loadTasks()
    if (panel === null || offerAgain(this, this.on_getTaskPanel, panel)) return
    this.tellBatchDone()
    this._menu.updataSpriteInfo(false)
    this.updateStatus()
  }

  updateStatus(): void {
    if (!Global.spriteInfo.ifFinish) {
      this.rest()
      return
    }
    this.ske_jingling.play('manji_idle', true)
    // there is room for one talk, and the farewell is the only way on
    closePages(PageConfig.SPIRITTALK)
    mantle.playSound('spiritBaby/tb_sprite/sound/gotojinghuaxingqiu.mp3', 1)
    const talk = SpiritViewUtil.instance.showTalkAlert({
      title: '精灵要飞去思维星球净化星球了',
      callback: this.on_openSJ,
      callPage: PageConfig.MAINSPRITE,
      btn_type: TASK_BTN_TYPE.HAODE,
    })
    // without the talk there is no way on from here
    talk.catch(() => offerAgain(this, this.on_getTaskPanel))
  }

  /** The finished pet flies off, and the child goes to plant the next seed, or to earn it. */
  async on_openSJ(): Promise<void> {
    this.busy = true
    await played(this.ske_jingling, 'manji_likai')
    try {
      if (this.leaving) return
      // the next seed may have been won, or planted, on another device
      const { spriteInfo, userAssets } = await demand(this, getTaskPanel(), { failed: TRY_AGAIN })
      if (spriteInfo.ifFinish && !userAssets.spriteSeedCount) await AdvanceTestManager.start(PageConfig.MAINSPRITE)
      else await this.toGarden()
    } finally {
      // this page is still here if the next one failed to open
      this.busy = false
      if (!this.destroyed) this.rest()
      offerAgain(this, this.on_getTaskPanel)
    }
  }

  private rest(): void {
    this.ske_jingling.play(this.level < 8 ? `${this.level}ji_idle` : 'manji_idle', true)
  }

  onChangPanel(value: number): void {
    const before = this.chanPanleValue
    this.chanPanleValue = value
    if (before === -1 || value === before || this.busy) return
    const pet = this.ske_jingling
    if (!String(pet.curAniName).includes('fly')) pet.play(`fly_${this.level}j`, true)
    const size = Math.abs(pet.scaleY)
    pet.scaleX = before > value ? -size : size
  }

  SpriteStop(): void {
    if (!this.busy && String(this.ske_jingling.curAniName).includes('fly')) this.rest()
  }

  openCleanMode(): void {
    switchPage(PageConfig.MAINSPRITE, PageConfig.CLEAN)
  }

  openEatMode(): void {
    switchPage(PageConfig.MAINSPRITE, PageConfig.EATMODE)
  }
}
