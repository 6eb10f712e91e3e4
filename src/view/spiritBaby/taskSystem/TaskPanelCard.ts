import { classes } from '../../../engine'
import type { TaskInfo } from '../Global'
import { SpiritTaskPanelCardUI } from './layouts/SpiritTaskPanelUI'

/** A task of the panel, or the message that a batch of them is done. */
export interface TaskRow extends TaskInfo {
  taskName?: string
  goldCount: number
  /** With commas. */
  experiences: string
  finishCount: number
  progressCount: number
  finishMsg?: string
}

const FULL = 231

export class TaskPanelCard extends SpiritTaskPanelCardUI {
  /** Set by the panel. */
  go: ((task: TaskRow) => void) | null = null
  private task!: TaskRow

  constructor() {
    super()
    this._bt_go.on('click', this, () => this.go?.(this.task))
  }

  setData(row: TaskRow): void {
    this.task = row
    this.box_content.visible = !row.finishMsg
    this.box_time.visible = !!row.finishMsg
    if (row.finishMsg) {
      this.lab_time.text = row.finishMsg
      this.box_time.width = this.lab_time.width + 90
      return
    }
    const { finishCount, progressCount, isFinish } = row
    const ratio = progressCount ? finishCount / progressCount : Number(isFinish)
    this._lab_progress.text = `${Math.floor(ratio * 100)}%`
    this._img_progress.width = ratio * FULL
    this._img_progress.visible = ratio > 0
    this._lab_title.text = row.taskName || '无任务名'
    this._lab_gold.text = row.goldCount
    this._lab_jingyan.text = row.experiences.split(',')[0]
    this._bt_go.disabled = !row.isShow
    this._bt_go.visible = !isFinish
    this.btn_finish.visible = isFinish
  }
}

classes.register('TaskPanelCard', TaskPanelCard)
