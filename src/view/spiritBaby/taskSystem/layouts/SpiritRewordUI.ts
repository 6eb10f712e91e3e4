import { box, image, label, pageLayout, view } from '../../../../engine'
import { dim, pressable } from '../../layouts/popup'

const dir = 'spiritBaby/taskSystem/taskReword/image'
const letters = { align: 'center', valign: 'middle', color: '#ffffff', stroke: 4, strokeColor: '#c2570f' } as const

export class SpiritRewordUI extends pageLayout(
  'spiritBaby.taskSystem.SpiritReword',
  view({}, [
    image(dim),
    box({ var: '_box_container', width: 557, height: 384, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: -39 }, [
      image({ skin: `${dir}/img_board.png`, width: 557, height: 384 }),
      image({ skin: `${dir}/img_title.png`, centerX: 0, y: -24 }, [
        label({
          var: '_lab_title',
          ...letters,
          text: '任务奖励',
          left: 0,
          right: 0,
          top: 0,
          bottom: 10,
          fontSize: 25,
          bold: true,
        }),
      ]),
      box({ var: '_box_labels', centerX: 0, y: 76, height: 20 }),
      box({ var: '_box_reword', centerX: 0, y: 126, height: 120 }),
      pressable('_bt_ok', `${dir}/btn_ok.png`, { centerX: 0, y: 272 }, [
        label({ var: '_lab_ok', ...letters, text: '领取奖励', left: 0, right: 0, top: 0, bottom: 8, fontSize: 28 }),
      ]),
    ]),
  ]),
) {}
