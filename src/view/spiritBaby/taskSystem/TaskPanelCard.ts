import { classes } from '../../../engine'
import type { TaskInfo } from '../Global'
import { SpiritTaskPanelCardUI } from './layouts/SpiritTaskPanelUI'

/** A task of the panel, or the message that a batch of them is done. */
export interface TaskRow extends TaskInfo {
  taskName?: string
  goldCount: number
  /** Numbers parted by commas. */
  experiences: string
  finishCount: number
  progressCount: number
  finishMsg?: string
}

/** A task's name, how far it is and its coins. */
export class SimpleTaskPanelCard extends SpiritTaskPanelCardUI {
  /** The width of the bar when all is done. */
  protected full = 247

  constructor() {
    super()
    this._bt_go.on('click', this, this.onGo)
  }

  protected onGo(): void {
    console.debug('TaskPanelCard-前往')
  }

  setData({ finishCount, progressCount, isFinish, taskName, goldCount }: TaskRow): void {
    const ratio = progressCount ? finishCount / progressCount : Number(isFinish)
    this._lab_progress.text = `${Math.floor(ratio * 100)}%`
    this._img_progress.width = ratio * this.full
    this._img_progress.visible = ratio > 0
    this._lab_title.text = taskName || '无任务名'
    this._lab_gold.text = goldCount
  }
}

export class TaskPanelCard extends SimpleTaskPanelCard {
  /** Set by the panel. */
  go: ((task: TaskRow) => void) | null = null
  protected override full = 231
  private task!: TaskRow

  protected override onGo(): void {
    this.go?.(this.task)
  }

  override setData(row: TaskRow): void {
    this.task = row
    this.box_content.visible = !row.finishMsg
    this.box_time.visible = !!row.finishMsg
    if (row.finishMsg) {
      this.lab_time.text = row.finishMsg
      this.box_time.width = this.lab_time.width + 90
      return
    }
    super.setData(row)
    this._lab_jingyan.text = row.experiences.split(',')[0]
    this._bt_go.disabled = !row.isShow
    this._bt_go.visible = !row.isFinish
    this.btn_finish.visible = row.isFinish
  }
}

classes.register('TaskPanelCard', TaskPanelCard)
