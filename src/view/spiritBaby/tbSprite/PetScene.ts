import { Answers, isOpen, load, switchPage, thisUser } from '../../../core'
import { type Node, View } from '../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { offerAgain } from '../../common/offerAgain'
import { closePet } from '../closePet'
import { TASK_BTN_TYPE } from '../constants'
import { goToArena } from '../errand'
import { Global } from '../Global'
import { ExpandHomeConfig, PageConfig } from '../PageConfig'
import { getTaskPanel, type TaskPanel } from '../requests'
import { SpiritViewUtil } from '../SpiritViewUtil'
import type { MenuMode } from './MenuMode'

const dir = 'spiritBaby/tb_sprite/sound'
/** From this level on the pet lives in its world, and a seedling in the garden. */
export const GROWN = 5

/** All scenes ask for the same ones. */
const tasks = new Answers()
/** How many batches they have praised. */
let praises = 0

/** What the scenes of the pet share: the menu over them, and what the server tells of its tasks. */
export class PetScene extends View implements IUIPage {
  declare readonly _menu: MenuMode
  declare readonly btnBreak: Node
  pageParam!: ParamRespOpenUI
  /** An item is used, the pet grows or leaves: another move would take the place of the one waited for. */
  protected busy = false

  setPageData(resp: ParamRespOpenUI, _params?: object): void {
    this.pageParam = resp
    this._menu.parentPageParam = resp
    this.btnBreak.on('click', this, this.onBack)
  }

  get level(): number {
    return Number(Global.spriteInfo.level)
  }

  /** Whether the pet can live here. */
  protected get isHome(): boolean {
    return this.level >= GROWN
  }

  /** Null when there is nothing to show: the pet isn't here, or a later answer has come, or an item was used since. */
  protected async loadTasks(): Promise<TaskPanel | undefined | null> {
    const before = praises
    const answer = load(thisUser(), getTaskPanel())
    const panel = await tasks.latest(answer)
    if (panel) keep(panel)
    else if (panel === null) this.hearLate(await answer, before)
    if (this.destroyed) return null
    if (!panel || this.isHome) return panel
    // the next seed was planted on another device
    this.moveOut()
    return null
  }

  /** The server may tell only once that a batch is done. What was asked before the last praise tells of the same batch. */
  private hearLate(panel: TaskPanel | undefined, before: number): void {
    if (!panel?.finishMsg || before !== praises) return
    Global.batchDone = panel
    if (!this.destroyed) this.tellBatchDone()
  }

  /** An item is used: nobody knows what the pet needs until it has been asked for anew. */
  protected forgetTasks(): void {
    tasks.outdate()
    Global.taskInfoList = []
  }

  /** What the pet needs from now on isn't here. */
  protected async moveOut(): Promise<void> {
    if (this.leaving) return
    this.busy = true
    if (!(await (this.level < GROWN ? this.toGarden() : this.toWorld()))) offerAgain(this, this.moveOut)
  }

  /** Which asks for the pet anew. */
  protected toGarden(): Promise<boolean> {
    return switchPage(this.pageParam, PageConfig.TBONE)
  }

  protected toWorld(): Promise<boolean> {
    return switchPage(this.pageParam, PageConfig.MAINSPRITE)
  }

  onClickpk(): Promise<void> {
    return goToArena()
  }

  onBack(): void {
    closePet()
    switchPage(this.pageParam, ExpandHomeConfig)
  }

  /** The day's tasks come in two batches. */
  protected tellBatchDone(): void {
    const { finishMsg, dailyRounds } = Global.batchDone ?? {}
    // a finished pet takes its leave instead
    if (!finishMsg || Global.spriteInfo.ifFinish) return
    // it is left to the next tasks, perhaps in the next scene
    if (this.deaf || isOpen(PageConfig.SPIRITTALK)) return
    Global.batchDone = undefined
    praises++
    if (dailyRounds === 1) this._menu.onplayTime()
    if (dailyRounds === 1 || dailyRounds === 2) mantle.playSound(`${dir}/renwu_${dailyRounds}.mp3`, 1)
    SpiritViewUtil.instance.showTalkAlert({ title: finishMsg, btn_type: TASK_BTN_TYPE.HAODE })
  }
}

/** Stores what the server tells, also for the scene that comes next when the one that asked has closed. */
function keep(panel: TaskPanel): void {
  Global.hear(panel)
  const { spriteInfo, spriteShowInfo, userAssets } = panel
  const { spriteLevel } = spriteInfo
  const taskInfoList = panel.taskInfoList ?? []
  Object.assign(Global, { spriteTaskPanel: panel, spriteInfo, spriteLevel, spriteShowInfo, taskInfoList, userAssets })
}
