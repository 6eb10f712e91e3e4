import type { Touch } from '../../engine'
import { StepBox, type StepRow } from '../common/StepBox'
import { CourseStepItem } from './CourseStepItem'

declare module '../../engine/display/elements' {
  interface Runtimes {
    'view/courseList/CourseStepBox': CourseStepBox
  }
}

/** The levels of the course list. */
export class CourseStepBox extends StepBox<string> {
  protected createRow(text: string): CourseStepItem {
    const row = new CourseStepItem()
    row.label.text = text
    return row
  }

  protected override onItemClick(touch: Touch, row: StepRow, text: string): void {
    // else the button around the box would fold it
    touch.stopPropagation()
    super.onItemClick(touch, row, text)
  }
}
