import { Brio } from '../../../bridge'
import { played } from '../../../components/played'
import { isOpen, load, logged, TRY_AGAIN } from '../../../core'
import { clock, type Node } from '../../../engine'
import { mantle, type ParamRespOpenUI } from '../../../framework'
import { offerAgain } from '../../common/offerAgain'
import { AdvanceTestManager } from '../advanceTest/AdvanceTestManager'
import { BreathingAui } from '../BreathingAui'
import { EVENT_PIMMOSHOW, TASK_BTN_TYPE, TASKID_TYPE } from '../constants'
import { type EnterReply, Global } from '../Global'
import { PageConfig } from '../PageConfig'
import { activationSpriteSeed, enterSprite, finishNewUserTask } from '../requests'
import { SpiritViewUtil } from '../SpiritViewUtil'
import { tbOneUI } from './layouts/tbOneUI'
import { GROWN } from './PetScene'

const dir = 'spiritBaby/tb_sprite'
/** Time for the child to read about the first seed before the next talk. */
const FIRST_TALK_MS = 3000

declare module '../../../core/pages/PageConfig' {
  interface PageParams {
    /** The pet, when the child has just entered; else the garden asks for it. */
    TBONE: EnterReply
  }
}

/** What is done with each item, and what the item is called. */
const PEIYANG_ANI: Record<string, readonly [move: string, word: string]> = {
  1: ['jiaoshui', '浇水道具'],
  2: ['shachong', '杀虫道具'],
  3: ['shifei', '施肥道具'],
}

/** What the seedling says and shows while it needs something. */
const needs: Record<number, readonly [sound: string, sign: string]> = {
  [TASKID_TYPE.SHAOSHUI]: ['sound_water', 'biaoxian02'],
  [TASKID_TYPE.SHACHONG]: ['sound_chong', 'biaoxian03'],
  [TASKID_TYPE.SHIFEI]: ['sound_fei', 'biaoxian04'],
}

/** The garden: a seed is planted here and grows level by level. */
export class tbOne extends tbOneUI {
  private onetime = false
  /** The mascot speaks, and the plant has yet to say what it needs. */
  private isSilent = false

  override setPageData(resp: ParamRespOpenUI, params?: object): void {
    super.setPageData(resp, params)
    this.btn_pk.on('click', this, this.onClickpk)
    this.upRect.on('click', this, this.onSpriteRectClick, ['1'])
    this.downRect.on('click', this, this.onSpriteRectClick, ['2'])
    Brio.eventBus.on(EVENT_PIMMOSHOW, this, this.onPiMmoShow)
    mantle.playMusic(`${dir}/sound/01_elfmap_day_bgm.mp3`, 0)
    this.enter(params).finally(() => resp.pagePrepared())
  }

  /** A pet that has outgrown the garden shows that here, before it moves. */
  protected override get isHome(): boolean {
    return true
  }

  override onPageClose(): void {
    mantle.stopMusic()
  }

  /** From the arena or after a restart the pet is asked for anew. */
  private async enter(params?: object): Promise<void> {
    if (!params || params !== Global.spriteDto) {
      const reply = await load(this, enterSprite(), { failed: TRY_AGAIN })
      if (offerAgain(this, this.enter, reply)) return
      Global.enter(reply)
    }
    this.onDisPlay()
    this.weatherType()
  }

  onDisPlay(): void {
    const { spriteInfo, userAssets, spriteDto } = Global
    const callPage = PageConfig.TBONE
    if (spriteInfo?.ifFinish) {
      this.showPet(false)
      const seed = userAssets.spriteSeedCount > 0
      mantle.playSound(`${dir}/sound/get_${seed ? 1 : 2}.mp3`, 1)
      const talk = SpiritViewUtil.instance.showTalkAlert(
        seed
          ? {
              title: '您已获得精灵种子，现在开始培养精灵吧！',
              btn_type: TASK_BTN_TYPE.SANJIAO,
              callback: this.playBoZhongAui,
              callPage,
            }
          : {
              title: '您还没有精灵，完成升阶考验即可获得精灵种子！',
              btn_type: TASK_BTN_TYPE.TIAOZHAN,
              callback: this.on_openSJ,
              callPage,
            },
      )
      // without the talk there is no way on from here
      talk.catch(() => offerAgain(this, this.enter))
    } else if (spriteDto?.ifNewUserTask) {
      this.showPet(false)
      logged(this.playStartVideo())
    } else {
      this.showPet(true)
      this.refresh()
    }
  }

  /** An even last digit of the server's time is rain. */
  weatherType(): void {
    const rain = /[02468]$/.test(Global.spriteDto?.nowTime ?? '')
    this.rainSke.visible = rain
    this.tqIcon.skin = `${dir}/10/jl10_tq_${rain ? 'yu' : 'qing'}.png`
  }

  private showPet(shown: boolean): void {
    for (const part of [this.tqImg, this.map, this.imgBox, this._menu]) part.visible = shown
  }

  // ---- a new seed

  /** A new child's first seed. */
  async playStartVideo(): Promise<void> {
    await this.plant()
    await this.orAnew(finishNewUserTask())
    if (this.destroyed) return
    mantle.playSound(`${dir}/sound/get_1.mp3`, 1)
    this.onetime = true
    SpiritViewUtil.instance.showTalkAlert({
      title: '您已获得精灵种子，现在开始培养精灵吧！',
      btn_type: TASK_BTN_TYPE.SANJIAO,
    })
    await this.activationSprite({})
  }

  /** The next seed. */
  async playBoZhongAui(): Promise<void> {
    await this.plant()
    await this.activationSprite({ isFirstSpeed: false, newUserTask: false })
  }

  private async plant(): Promise<void> {
    const { map, rainSke, ske_use, bxSke, _ske_biaoqing } = this
    this.mouseEnabled = false
    map.visible = true
    for (const other of [rainSke, ske_use, bxSke]) other.visible = false
    _ske_biaoqing.visible = true
    await played(_ske_biaoqing, 'bozhong4')
    _ske_biaoqing.visible = false
    this.mouseEnabled = true
    rainSke.visible = true
    ske_use.visible = true
  }

  async activationSprite(record: object): Promise<void> {
    await this.orAnew(activationSpriteSeed(record))
    if (this.destroyed) return
    this.refresh()
    this.bxSke.visible = true
    this.showPet(true)
  }

  /** Without a pet there is nothing else to do here: after a failure the page offers to begin anew. */
  private orAnew(step: Promise<unknown>): Promise<unknown> {
    return step.catch((error) => {
      offerAgain(this, this.enter)
      throw error
    })
  }

  // ---- care

  override get items(): Node[] {
    return this.imgBox.children
  }

  protected override itemId(item: string): number {
    return Number(item)
  }

  protected override missing(item: string): { word: string; voice: string } {
    return { word: PEIYANG_ANI[item]![1], voice: item }
  }

  protected override stopPulse(button: Node): void {
    button.getScript(BreathingAui)?.stopAui()
  }

  protected override btnQipao(kind: number): void {
    this.imgBox.getChildByName(String(kind))?.getScript(BreathingAui)?.onClickPlay()
  }

  protected override tellBatchDone(): void {
    // a seed is being planted
    if (!this.mouseEnabled) return
    if (!this.onetime) {
      super.tellBatchDone()
      return
    }
    this.onetime = false
    clock.once(FIRST_TALK_MS, this, () => super.tellBatchDone())
  }

  protected override async act(item: string): Promise<void> {
    this.bxSke.visible = false
    this.ske_use.visible = true
    this._ske_biaoqing.visible = false
    await played(this.ske_use, `${PEIYANG_ANI[item]![0]}${this.level}`)
  }

  private get need(): (typeof needs)[number] | undefined {
    return needs[Global.taskInfoList[0]?.taskId ?? 0]
  }

  protected override updateStatus(): void {
    const { ske_use, bxSke, _ske_biaoqing, ske_shengji, level } = this
    // the pet's world couldn't be opened, and the child has come back from the map
    if (level >= GROWN) {
      bxSke.visible = false
      ske_shengji.visible = true
      ske_shengji.play('shengji_04', false)
      this.moveOut()
      return
    }
    const [task] = Global.taskInfoList
    const needy = !!task && !task.isFinish
    const need = needy ? this.need : undefined
    _ske_biaoqing.visible = !needy
    ske_use.visible = needy
    bxSke.visible = !!need
    if (need) {
      this.sayNeed()
      bxSke.play(need[1], true)
    }
    if (needy) ske_use.play(`idle_sad${level}`, true)
    else _ske_biaoqing.play(`daiji01_${level}`, false)
  }

  /** The plant keeps silent while the mascot speaks. */
  private sayNeed(): void {
    this.isSilent = isOpen(PageConfig.SPIRITTALK)
    if (this.need && !this.isSilent) this.speak(`${dir}/tbOne/sound/${this.need[0]}.mp3`)
  }

  private onPiMmoShow(): void {
    if (this.isSilent && this.bxSke.visible) this.sayNeed()
  }

  protected override makeWay(): void {
    for (const other of [this.ske_use, this._ske_biaoqing, this.bxSke]) other.visible = false
    this._menu.ske_level.visible = true
  }

  onSpriteRectClick(area: string): void {
    const { need } = this
    if (this.ske_use.visible && need) {
      const sad = String(this.ske_use.curAniName).includes('idle_sad')
      this.speak(`${dir}/tbOne/sound/${need[0]}${sad ? '' : '_now'}.mp3`)
      if (sad) this.ske_use.play(`idle_sad${this.level}`, true)
    }
    if (this._ske_biaoqing.visible) this.play(area)
  }

  /** The content seedling plays along. */
  private async play(area: string): Promise<void> {
    const rects = [this.upRect, this.downRect]
    for (const rect of rects) rect.mouseEnabled = false
    mantle.playSound(`${dir}/tbOne/animation/gegege.mp3`, 1)
    await played(this._ske_biaoqing, `jiaohu0${area}_${Global.spriteLevel.level}`)
    for (const rect of rects) rect.mouseEnabled = true
    this._ske_biaoqing.play(`daiji01_${this.level}`, false)
  }

  // ---- ways out

  on_openSJ(): Promise<void> {
    return AdvanceTestManager.start(PageConfig.TBONE).finally(() => offerAgain(this, this.enter))
  }
}
