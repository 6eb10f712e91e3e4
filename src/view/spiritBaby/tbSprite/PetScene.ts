import { isOpen, switchPage } from '../../../core'
import { type Node, View } from '../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { offerAgain } from '../../common/offerAgain'
import { closePet } from '../closePet'
import { TASK_BTN_TYPE } from '../constants'
import { goToArena } from '../errand'
import { Global } from '../Global'
import { ExpandHomeConfig, PageConfig } from '../PageConfig'
import type { TaskPanel } from '../requests'
import { SpiritViewUtil } from '../SpiritViewUtil'
import { latestTasks, takePraise } from '../tasks'
import type { MenuMode } from './MenuMode'

const dir = 'spiritBaby/tb_sprite/sound'
/** From this level on the pet lives in its world, and a seedling in the garden. */
export const GROWN = 5

/** What the scenes of the pet share: the menu over them, and what the server tells of its tasks. */
export class PetScene extends View implements IUIPage {
  declare readonly _menu: MenuMode
  declare readonly btnBreak: Node
  pageParam!: ParamRespOpenUI
  /** The pet uses an item, grows or leaves: no other animation may replace the one that the code waits for. */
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

  /** Null when there is nothing to show: the pet isn't here, or the answer is out of date. */
  protected async loadTasks(): Promise<TaskPanel | undefined | null> {
    const panel = await latestTasks()
    if (this.destroyed) return null
    // even an old answer may tell that a batch is done
    if (panel === null) this.tellBatchDone()
    // a page that is closing shows nothing new, and offers to ask again if the next one fails to open
    else if (this.leaving) return undefined
    if (!panel || this.isHome) return panel
    // the next seed was planted on another device
    this.moveOut()
    return null
  }

  /** Leads to the scene where the pet lives from now on. */
  protected async moveOut(): Promise<void> {
    this.busy = true
    // a page that is closing leads nowhere else: its offer is seen only if the next page fails to open
    if (this.leaving || !(await (this.level < GROWN ? this.toGarden() : this.toWorld()))) offerAgain(this, this.moveOut)
  }

  /** Without parameters the garden asks for the pet anew. */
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

  /** Praises a finished batch of tasks. There are two a day. */
  protected tellBatchDone(): void {
    // a finished pet takes its leave instead
    if (Global.spriteInfo.ifFinish) return
    // the praise waits for the next answer, perhaps in the next scene
    if (this.leaving || isOpen(PageConfig.SPIRITTALK)) return
    const { finishMsg, dailyRounds } = takePraise() ?? {}
    if (!finishMsg) return
    if (dailyRounds === 1) this._menu.onplayTime()
    if (dailyRounds === 1 || dailyRounds === 2) mantle.playSound(`${dir}/renwu_${dailyRounds}.mp3`, 1)
    SpiritViewUtil.instance.showTalkAlert({ title: finishMsg, btn_type: TASK_BTN_TYPE.HAODE })
  }
}
