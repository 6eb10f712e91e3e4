/*
 * Lays out a popup with a picture, a box for labels, a close mark and one button.
 */
import { box, button, image, pageLayout, view } from '../../../engine'
import { closeMark, dim, press, sheet, yellowButton } from './look'

/**
 * The label box spans 264 to 292 and the button starts at 314, so labels more than 50 high would
 * run into it.
 */
export class UnlockAlertViewUI extends pageLayout(
  'common.UnlockAlertView',
  view({}, [
    image({ ...dim, alpha: 0.7 }),
    box({ var: '_box_container', width: 792, height: 445, centerX: 0, centerY: 0 }, [
      image({ ...sheet, width: 792, height: 445, centerY: 0 }),
      image({ var: '_img', skin: 'common/image/img_unlock.png', anchorY: 0.5, centerX: 0, y: 148 }),
      box({ var: '_box_labels', height: 28, centerX: 0, y: 264 }),
      button({ var: '_bt_close', ...closeMark }, press),
      button({ var: '_bt_ok', ...yellowButton, label: '确定', labelSize: 28, width: 210, centerX: 0, y: 314 }, press),
    ]),
  ]),
) {}
