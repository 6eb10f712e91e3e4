import { isOpen, ViewUtil } from '../../../core'
import { oneOf } from '../../../core/random'
import { ease, tween } from '../../../engine'
import { type IUIPage, mantle } from '../../../framework'
import { PROTO_SPIRITBABY } from '../ConfigNet_SpiritBaby'
import { TAKL_TYPE, TASK_BTN_TYPE, TASK_UI_TYPE } from '../constants'
import { PageConfig } from '../PageConfig'
import { ask } from '../requests'
import { SpiritViewUtil } from '../SpiritViewUtil'
import { SpiritTaskPanelUI } from './layouts/SpiritTaskPanelUI'
import type { TaskPanelCard, TaskRow } from './TaskPanelCard'
import './TaskPanelCard'

const FOOD = 5
const WASHING = 8
const ROWS = 3

/** The day's tasks, and the way to each. */
export class SpiritTaskPanel extends SpiritTaskPanelUI implements IUIPage {
  constructor() {
    super()
    this._box_container.scale(0)
  }

  setPageData(): void {
    this._bt_close.on('click', this, this.close)
    this._list.renderHandler = (cell: TaskPanelCard, index) => {
      cell.go = (task) => this.go(task)
      cell.setData(this._list.array[index] as TaskRow)
    }
    this.requestData().catch((error) => {
      console.error(error)
      this.give('请求任务数据失败')
    })
  }

  async requestData(): Promise<void> {
    const data = await ask<{ taskInfoList?: TaskRow[]; finishMsg?: string } | undefined>(PROTO_SPIRITBABY.TAST_PANEL, {
      isTest: true,
      taskId: 0,
    })
    if (this.destroyed) return
    if (!data) {
      this.give('请求任务数据，数据异常')
    } else if (!data.taskInfoList?.length) {
      this.give('没有任务数据')
    } else {
      const rows = this.backArrDate(data.taskInfoList, data.finishMsg)
      this._list.array = rows
      this._list.scrollBar.visible = rows.length > ROWS
      this._img_bg.visible = true
      tween.to(this._box_container, { scaleX: 1, scaleY: 1 }, 300, ease.backOut)
    }
  }

  backArrDate(tasks: TaskRow[], finishMsg?: string): TaskRow[] {
    const rows = tasks.filter(({ isFinish, isShow }) => isFinish || isShow)
    return finishMsg ? [{ finishMsg } as TaskRow, ...rows] : rows
  }

  private go({ taskId, equipments }: TaskRow): void {
    if (taskId >= FOOD) this.show(taskId >= WASHING ? 'CLEAN' : 'EATMODE')
    mantle.stopAllSound()
    mantle.playSound(`spiritBaby/tb_sprite/sound/use_${taskId}.mp3`, 1)
    SpiritViewUtil.instance
      .showTalkAlert({
        title: TAKL_TYPE[taskId],
        id: Number(oneOf(equipments.split(','))),
        btn_type: TASK_BTN_TYPE.SANJIAO,
        type: TASK_UI_TYPE.LUNCKYSTART,
      })
      .catch(console.error)
    this.close()
  }

  /** The scene in which the task is done takes the place of the others. */
  private show(scene: 'CLEAN' | 'EATMODE'): void {
    const page = PageConfig[scene]
    const other = PageConfig[scene === 'CLEAN' ? 'EATMODE' : 'CLEAN']
    for (const open of [PageConfig.MAINSPRITE, other].filter(isOpen)) mantle.closeUI(open).catch(console.error)
    if (isOpen(page)) return
    page.playTrans = true
    mantle.openUI(page).catch(console.error)
  }

  private give(content: string): void {
    ViewUtil.tips({ content })
    this.close()
  }

  private close(): void {
    mantle.closeSelfUI(this).catch(console.error)
  }
}
