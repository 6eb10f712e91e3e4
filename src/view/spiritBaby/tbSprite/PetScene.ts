import { View } from '../../../engine'
import { type IUIPage, mantle, type ParamRespOpenUI } from '../../../framework'
import { TASK_BTN_TYPE } from '../constants'
import { Global } from '../Global'
import { getTaskPanel, type TaskPanel } from '../requests'
import { SpiritViewUtil } from '../SpiritViewUtil'
import type { MenuMode } from './MenuMode'

const dir = 'spiritBaby/tb_sprite/sound'

/** What the scenes of the pet share: the menu over them, and what the server tells of its tasks. */
export class PetScene extends View implements IUIPage {
  declare readonly _menu: MenuMode
  pageParam!: ParamRespOpenUI

  setPageData(resp: ParamRespOpenUI, _params?: object): void {
    this.pageParam = resp
    this._menu.parentPageParam = resp
  }

  onPageFold(): void {}
  onPageUnfold(): void {}

  get level(): number {
    return Number(Global.spriteInfo.level)
  }

  /** Nothing when the page has closed meanwhile; what came is kept all the same. */
  protected async loadTasks(): Promise<TaskPanel | undefined> {
    const panel = await getTaskPanel()
    const { spriteInfo, spriteShowInfo, taskInfoList, userAssets } = panel
    Object.assign(Global, {
      spriteTaskPanel: panel,
      spriteInfo,
      spriteLevel: spriteInfo.spriteLevel,
      spriteShowInfo,
      taskInfoList,
      userAssets,
    })
    return this.destroyed ? undefined : panel
  }

  /** The day's tasks come in two batches. */
  protected tellBatchDone({ finishMsg, dailyRounds }: TaskPanel): void {
    if (!finishMsg) return
    if (dailyRounds === 1) this._menu.onplayTime().catch(console.error)
    if (dailyRounds === 1 || dailyRounds === 2) mantle.playSound(`${dir}/renwu_${dailyRounds}.mp3`, 1)
    SpiritViewUtil.instance.showTalkAlert({ title: finishMsg, btn_type: TASK_BTN_TYPE.HAODE }).catch(console.error)
  }
}
