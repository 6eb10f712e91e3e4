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

/** Numbers of questions for the tasks, by all scenes: the last one asked, and the one whose answer is kept. */
let asked = 0
let kept = 0

/** What the scenes of the pet share: the menu over them, and what the server tells of its tasks. */
export class PetScene extends View implements IUIPage {
  declare readonly _menu: MenuMode
  declare readonly btnBreak: Node
  pageParam!: ParamRespOpenUI
  /** An item is used, the pet grows or leaves: another move would take the place of the one waited for. */
  protected busy = false
  private question = 0

  setPageData(resp: ParamRespOpenUI, _params?: object): void {
    this.pageParam = resp
    this._menu.parentPageParam = resp
    this.btnBreak.on('click', this, this.onBack)
  }

  get level(): number {
    return Number(Global.spriteInfo.level)
  }

  /** Null when this scene has asked again meanwhile: an earlier answer that comes last doesn't know what was done since. */
  protected async loadTasks(): Promise<TaskPanel | undefined | null> {
    const question = ++asked
    this.question = question
    const answer = getTaskPanel().then((panel) => {
      if (question === this.question && question > kept) {
        kept = question
        keep(panel)
      }
      return panel
    })
    const panel = await load(this, answer)
    return question === this.question ? panel : null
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
function keep(panel: TaskPanel): void {
  const { spriteInfo, spriteShowInfo, userAssets } = panel
  const { spriteLevel } = spriteInfo
  const taskInfoList = panel.taskInfoList ?? []
  Object.assign(Global, { spriteTaskPanel: panel, spriteInfo, spriteLevel, spriteShowInfo, taskInfoList, userAssets })
}
