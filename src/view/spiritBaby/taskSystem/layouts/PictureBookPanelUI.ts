import { box, image, label, pageLayout, view } from '../../../../engine'
import { dim, pressable } from '../../layouts/popup'

const dir = 'spiritBaby/taskSystem/pictureBook/image'
const line = (text: string, y: number) => label({ text, y, centerX: 0, fontSize: 28, color: '#8a4a24' })

export class PictureBookPanelUI extends pageLayout(
  'spiritBaby.taskSystem.PictureBookPanel',
  view({}, [
    image({ var: '_bg', ...dim }),
    box({ var: '_box_container', width: 466, height: 330, centerX: 0, centerY: 19, swallow: true }, [
      image({ skin: `${dir}/img_board.png`, width: 466, height: 330 }),
      image({ skin: `${dir}/img_title.png`, centerX: 0, y: -40 }),
      line('完成任务即可获取金币', 96),
      line('金币可购买有趣的绘本', 142),
      pressable('btn_ok', `${dir}/btn_ok.png`, { centerX: 0, y: 222 }),
      pressable('btn_close', 'common/image/bt_close.png', { right: -24, y: -24 }),
    ]),
  ]),
) {}
