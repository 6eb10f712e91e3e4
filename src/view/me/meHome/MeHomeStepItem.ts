import { MeHomeStepItemUI } from './layouts/MeHomeStepItemUI'

/** One level of the user centre's drop-down. */
export class MeHomeStepItem extends MeHomeStepItemUI {
  set isSelectd(on: boolean) {
    this.bg.skin = `pages/me/meHome/image/${on ? 'img_combo_1' : 'img_combo'}.png`
  }
}
