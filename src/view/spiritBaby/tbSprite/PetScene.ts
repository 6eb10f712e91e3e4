import { load, switchPage } from '../../../core'
import { type Node, View } from '../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { closePet } from '../closePet'
import { TASK_BTN_TYPE } from '../constants'
import { goToArena } from '../errand'
import { Global } from '../Global'
import { ExpandHomeConfig } from '../PageConfig'
import { getTaskPanel, type TaskPanel } from '../requests'
import { SpiritViewUtil } from '../SpiritViewUtil'
import type { MenuMode } from './MenuMode'

const dir = 'spiritBaby/tb_sprite/sound'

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

  protected loadTasks(): Promise<TaskPanel | undefined> {
    return load(this, getTaskPanel().then(keep))
  }

  onClickpk(): Promise<void> {
    return goToArena()
  }

  onBack(): void {
    closePet()
    switchPage(this.pageParam, ExpandHomeConfig)
  }

  /** The day's tasks come in two batches. */
  protected tellBatchDone({ finishMsg, dailyRounds }: TaskPanel): void {
    if (!finishMsg) return
    if (dailyRounds === 1) this._menu.onplayTime()
    if (dailyRounds === 1 || dailyRounds === 2) mantle.playSound(`${dir}/renwu_${dailyRounds}.mp3`, 1)
    SpiritViewUtil.instance.showTalkAlert({ title: finishMsg, btn_type: TASK_BTN_TYPE.HAODE })
  }
}

/** Stores what the server tells, also for the scene that comes next when the one that asked has closed. */
function keep(panel: TaskPanel): TaskPanel {
  const { spriteInfo, spriteShowInfo, userAssets } = panel
  const { spriteLevel } = spriteInfo
  const taskInfoList = panel.taskInfoList ?? []
  Object.assign(Global, { spriteTaskPanel: panel, spriteInfo, spriteLevel, spriteShowInfo, taskInfoList, userAssets })
  return panel
}
