import { CourseStepItemUI } from './layouts/CourseStepItemUI'

/** One row of the level drop-down. */
export class CourseStepItem extends CourseStepItemUI {
  set isSelectd(on: boolean) {
    this.bg.visible = on
  }
}
