/*
 * Builds the drop-down of levels and keeps the chosen row lit. createRow makes the rows; a choice
 * comes from setSelectItem with a level's name or from a click, and both go through select.
 */
import type { Touch } from '../../../engine'
import { StepBox, type StepRow } from '../../common/StepBox'
import { MeHomeStepItem } from './MeHomeStepItem'

declare module '../../../engine/display/elements' {
  interface Runtimes {
    'view/me/meHome/MeHomeStepBox': MeHomeStepBox
  }
}

export interface Level {
  levelName: string
  eduCateSid: number | string
}

/** The levels whose abilities can be shown; the chosen one keeps its look. */
export class MeHomeStepBox extends StepBox<Level> {
  /**
   * Null until a level is chosen. mark compares rows with it, so the chosen row stays lit when its
   * mark is taken off.
   */
  private current: StepRow | null = null

  protected createRow({ levelName }: Level): MeHomeStepItem {
    const row = new MeHomeStepItem()
    row.label.text = levelName
    return row
  }

  setSelectItem(text: string): void {
    for (const row of this.rows.children as StepRow[]) if (row.label.text === text) this.select(row)
  }

  private select(row: StepRow): void {
    this.current = row
    row.isSelectd = true
  }

  protected override mark(row: StepRow, on: boolean): void {
    row.isSelectd = on || row === this.current
  }

  /**
   * Every row is unlit before select, or the previous choice would stay lit beside the new one.
   */
  protected override onItemClick(touch: Touch, row: StepRow, level: Level): void {
    for (const other of this.rows.children as StepRow[]) other.isSelectd = false
    this.select(row)
    super.onItemClick(touch, row, level)
  }
}
