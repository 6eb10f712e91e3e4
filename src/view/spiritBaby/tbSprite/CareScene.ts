import { Brio } from '../../../bridge'
import { played } from '../../../components/played'
import type { VxSkeleton } from '../../../components/VxSkeleton'
import { Answers, load } from '../../../core'
import type { FontClip, Node } from '../../../engine'
import { mantle, type ParamRespOpenUI } from '../../../framework'
import { offerAgain } from '../../common/offerAgain'
import { EVENT_QIPAO, TAKL_TYPE, TASK_BTN_TYPE, TASK_UI_TYPE, UPDATEDAOJU } from '../constants'
import { Global, type TaskInfo } from '../Global'
import { getUserEquipment, useEquipment } from '../requests'
import { SpiritViewUtil } from '../SpiritViewUtil'
import { dropPraise, forgetTasks } from '../tasks'
import { GROWN, PetScene } from './PetScene'

const dir = 'spiritBaby/tb_sprite/sound'
const LAST = 8

/** -1 when the item serves the task that is open now, else the task's id, or -2 without such a task. */
export function getDangQianRenWu(tasks: readonly TaskInfo[], item: string): number {
  const task = tasks.find(({ isShow }) => isShow)
  if (!task) return -2
  return task.equipments.split(',').includes(item) ? -1 : task.taskId
}

/** The pet is cared for with items: each use is a chain of animations, then the server counts it. */
export class CareScene extends PetScene {
  declare readonly ske_shengji: VxSkeleton

  /** The level's upper bound as last told; another one means that the pet has grown. */
  private _MaxJINGYAN = 0
  /** The pet has grown, and its animation hasn't ended. */
  private grown = false
  private readonly counts = new Answers()

  override setPageData(resp: ParamRespOpenUI, params?: object): void {
    super.setPageData(resp, params)
    Brio.eventBus.on(EVENT_QIPAO, this, this.btnQipao)
    Brio.eventBus.on(UPDATEDAOJU, this, this.on_getUserEquipment)
    for (const button of this.items) button.on('click', this, this.onClickItem, [button])
  }

  // ---- what each scene adds

  /** The buttons; each has its item's id as its name. */
  get items(): Node[] {
    return []
  }
  /** The name of a missing item, and the voice that tells of it. */
  protected missing(item: string): { word: string; voice: string } {
    return { word: item, voice: item }
  }
  /** Plays all from the tap on an item to the end of the pet's reaction. */
  protected async act(_item: string, _button: Node): Promise<void> {}
  /** The garden names its items by number, the other scenes by text. */
  protected itemId(item: string): number | string {
    return item
  }
  protected stopPulse(_button: Node): void {}
  protected updateStatus(): void {}
  /** Clears the scene for the animation of the growing pet. */
  protected makeWay(): void {}
  protected btnQipao(_kind: number): void {}

  // ---- tasks and items

  async on_getTaskPanel(): Promise<void> {
    // once the item has been used, the tasks are asked for anyway
    if (this.busy) return
    const panel = await this.loadTasks()
    if (panel === null || offerAgain(this, this.refresh, panel)) return
    const { maxExperience } = Global.spriteLevel
    const grows = this._MaxJINGYAN !== 0 && this._MaxJINGYAN !== maxExperience
    this._MaxJINGYAN = maxExperience
    if (grows) {
      this.grown = true
      dropPraise(panel)
    } else this.tellBatchDone()
    // an item is being used: the tasks that are asked for after it show the rest
    if (this.busy) return
    this._menu.updataSpriteInfo()
    if (this.grown) await this.upLeavel()
    // a finished pet takes its leave in its world
    else if (Global.spriteInfo.ifFinish) await this.moveOut()
    else this.updateStatus()
  }

  private async upLeavel(): Promise<void> {
    const { level, ske_shengji } = this
    const { ske_level } = this._menu
    this.busy = true
    ske_shengji.visible = true
    this.makeWay()
    ske_level.play(`level${level}`, false)
    await played(ske_shengji, level === LAST ? 'manji_bianshen' : `shengji_0${level - 1}`)
    ske_level.visible = true
    // while this page is closing the pet goes on here: the next page may fail to open
    if (!this.leaving && (level === GROWN || level === LAST)) return this.moveOut()
    this.busy = false
    this.grown = false
    ske_shengji.visible = false
    this.tellBatchDone()
    this.updateStatus()
  }

  /** Praise that comes while the pet grows is told afterwards, perhaps in the next scene. */
  protected override tellBatchDone(): void {
    if (!this.grown) super.tellBatchDone()
  }

  async on_getUserEquipment(): Promise<void> {
    const items = await this.counts.latest(load(this, getUserEquipment()))
    if (!items) return
    Global.userEuipment = items
    for (const button of this.items) {
      const owned = items.find(({ equipmentId }) => equipmentId === Number(button.name))
      countOf(button).value = `x${owned?.counts ?? 0}`
    }
  }

  protected refresh(): void {
    this.on_getTaskPanel()
    this.on_getUserEquipment()
  }

  protected async onClickItem(button: Node): Promise<void> {
    if (this.busy) return
    const item = button.name
    this.stopPulse(button)
    const task = getDangQianRenWu(Global.taskInfoList, item)
    if (task === -2) {
      await this.on_getTaskPanel()
    } else if (task !== -1) {
      this.talk(`use_${task}`, { title: TAKL_TYPE[task], btn_type: TASK_BTN_TYPE.SANJIAO })
    } else if (countOf(button).value === 'x0') {
      const { word, voice } = this.missing(item)
      this.talk(`finsh_${voice}`, {
        title: `您还没有${word},完成竞技场挑战即可获取`,
        type: TASK_UI_TYPE.JINGJICHANG,
        id: Number(item),
        btn_type: TASK_BTN_TYPE.TIAOZHAN,
      })
    } else {
      await this.use(button)
    }
  }

  /** Starts the voice from its beginning. A page that is closing says nothing more. */
  protected speak(url: string): void {
    if (this.leaving) return
    mantle.stopSound(url)
    mantle.playSound(url, 1)
  }

  private talk(voice: string, param: Parameters<SpiritViewUtil['showTalkAlert']>[0]): void {
    mantle.stopAllSound()
    mantle.playSound(`${dir}/${voice}.mp3`, 1)
    SpiritViewUtil.instance.showTalkAlert(param)
  }

  private async use(button: Node): Promise<void> {
    this.busy = true
    mantle.stopAllSound()
    await this.act(button.name, button)
    const { pi_mmo, _lipao } = this._menu
    _lipao.visible = true
    _lipao.play('stand', false)
    await played(pi_mmo, 'chuxian_task')
    _lipao.visible = false
    await this.on_useEquipment(button.name)
  }

  /** An item that the server refuses must not leave old counts on the screen. */
  async on_useEquipment(item: string): Promise<void> {
    forgetTasks()
    this.counts.outdate()
    try {
      await useEquipment({ counts: 1, equipmentId: this.itemId(item), spriteId: Global.spriteInfo.spriteId })
    } catch (error) {
      console.error('道具不足', error)
    }
    if (this.destroyed) return
    this.busy = false
    // without tasks so far, the level that the last scene knew tells whether the pet has grown
    this._MaxJINGYAN ||= Global.spriteLevel.maxExperience
    this.refresh()
  }
}

const countOf = (button: Node) => button.getChildByName('n_num') as FontClip
