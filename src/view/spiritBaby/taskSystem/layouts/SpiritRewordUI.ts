/*
 * Lays out the reward popup, with a title, a notice, a row of rewards and one button.
 */
import { box, image, label, pageLayout, view } from '../../../../engine'
import { dim, onFace, pressable } from '../../layouts/popup'

const dir = 'spiritBaby/taskSystem/taskReword/image'

/**
 * The anchors of 0.5 make the box grow from its middle when `SpiritReword` scales it.
 * `_box_reword` has no width here: the code sets it from the number of rewards, and `centerX` then
 * keeps the row in the middle.
 */
export class SpiritRewordUI extends pageLayout(
  'spiritBaby.taskSystem.SpiritReword',
  view({}, [
    image(dim),
    box({ var: '_box_container', width: 557, height: 384, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: -39 }, [
      image({ skin: `${dir}/img_board.png`, width: 557, height: 384 }),
      image({ skin: `${dir}/img_title.png`, width: 212, centerX: 0, centerY: -184 }, [
        label({
          var: '_lab_title',
          ...onFace,
          text: '任务奖励',
          fontSize: 25,
          bold: true,
          strokeColor: '#b23127',
        }),
      ]),
      box({ var: '_box_labels', centerX: 0, y: 76, height: 20 }),
      box({ var: '_box_reword', centerX: 0, y: 126, height: 120 }),
      pressable('_bt_ok', `${dir}/btn_ok.png`, { width: 160, height: 78, centerX: 0, centerY: 119 }, [
        label({ var: '_lab_ok', ...onFace, text: '领取奖励', fontSize: 28, strokeColor: '#3d8a2c' }),
      ]),
    ]),
  ]),
) {}
