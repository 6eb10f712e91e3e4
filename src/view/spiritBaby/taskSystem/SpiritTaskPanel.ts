/*
 * Fetches the tasks, lists them as cards and sends the child to the scene where the chosen one is
 * done. The container stays at scale 0 until there are rows to show, so a failed or empty answer
 * closes the panel before its box is seen. Each card gets its `go` callback from the panel; once
 * the right scene is up, the mascot's talk takes over and the panel closes.
 */
import { closePage, closePages, isOpen, load, switchPage, ViewUtil } from '../../../core'
import { oneOf } from '../../../core/random'
import { ease, tween } from '../../../engine'
import { E_UI_TYPE, type IUIPage, mantle } from '../../../framework'
import { PROTO_SPIRITBABY } from '../ConfigNet_SpiritBaby'
import { TAKL_TYPE, TASK_BTN_TYPE, TASK_UI_TYPE } from '../constants'
import { PageConfig } from '../PageConfig'
import { askPet } from '../requests'
import { SpiritViewUtil } from '../SpiritViewUtil'
import { SpiritTaskPanelUI } from './layouts/SpiritTaskPanelUI'
import type { TaskPanelCard, TaskRow } from './TaskPanelCard'
import './TaskPanelCard'

const FOOD = 5
/**
 * Tasks 5 to 7 are done in `EATMODE`, those from 8 on in `CLEAN`; below `FOOD` the scene stays as
 * it is.
 */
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
    // Set before the list gets its rows, as drawing a cell needs it. Cells may be reused for other
    // rows, so both the callback and the data are set on each draw.
    this._list.renderHandler = (cell: TaskPanelCard, index) => {
      cell.go = (task) => this.go(task)
      cell.setData(this._list.array[index] as TaskRow)
    }
    this.requestData()
  }

  async requestData(): Promise<void> {
    const reply = askPet<{ taskInfoList?: TaskRow[]; finishMsg?: string }>(PROTO_SPIRITBABY.TAST_PANEL, {
      isTest: true,
      taskId: 0,
    })
    const data = await load(this, reply, { failed: '请求任务数据失败', empty: '请求任务数据，数据异常' })
    // Without data the panel just closes, the messages for that having been handed to `load`; an
    // empty list gets its own tip first.
    if (!data?.taskInfoList?.length) {
      if (data) ViewUtil.tips({ content: '没有任务数据' })
      this.close()
      return
    }
    const rows = this.backArrDate(data.taskInfoList, data.finishMsg)
    this._list.array = rows
    // Three cards of 133 with two gaps of 10 take 419, which fits the list's height of 420, so
    // only a fourth needs the bar.
    this._list.scrollBar.visible = rows.length > ROWS
    this._img_bg.visible = true
    tween.to(this._box_container, { scaleX: 1, scaleY: 1 }, 300, ease.backOut)
  }

  backArrDate(tasks: TaskRow[], finishMsg?: string): TaskRow[] {
    const rows = tasks.filter(({ isFinish, isShow }) => isFinish || isShow)
    // The praise becomes a row of its own at the top. It holds nothing but `finishMsg`, so a card
    // must check for that before it reads the other fields.
    return finishMsg ? [{ finishMsg } as TaskRow, ...rows] : rows
  }

  private async go({ taskId, equipments }: TaskRow): Promise<void> {
    // If the scene can't be opened, the panel stays and the child can try again.
    if (taskId >= FOOD && !(await this.show(taskId >= WASHING ? 'CLEAN' : 'EATMODE'))) return
    mantle.stopAllSound()
    mantle.playSound(`spiritBaby/tb_sprite/sound/use_${taskId}.mp3`, 1)
    SpiritViewUtil.instance.showTalkAlert({
      title: TAKL_TYPE[taskId],
      id: Number(oneOf(equipments.split(','))),
      btn_type: TASK_BTN_TYPE.SANJIAO,
      type: TASK_UI_TYPE.LUNCKYSTART,
    })
    this.close()
  }

  /** The scene in which the task is done takes the place of the others. */
  private async show(scene: 'CLEAN' | 'EATMODE'): Promise<boolean> {
    const page = PageConfig[scene]
    if (!isOpen(page)) return switchPage({ type: E_UI_TYPE.LAYER_2 }, page)
    // The scene is already there, so it is enough to close the pages that may lie over it.
    closePages(PageConfig.MAINSPRITE, PageConfig[scene === 'CLEAN' ? 'EATMODE' : 'CLEAN'])
    return true
  }

  private close(): void {
    closePage(this)
  }
}
