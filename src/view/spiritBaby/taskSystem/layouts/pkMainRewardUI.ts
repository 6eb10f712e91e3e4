import { box, image, label, pageLayout, view } from '../../../../engine'
import { dim, onFace, pressable } from '../../layouts/popup'

const dir = 'spiritBaby/taskSystem/pkMainReward/image'
const line = (text: string, y: number) => label({ text, y, centerX: 0, fontSize: 28, color: '#8a4a24' })

export class pkMainRewardUI extends pageLayout(
  'spiritBaby.taskSystem.pkMainReward',
  view({}, [
    image({ var: '_bg', ...dim }),
    box({ var: '_box_container', width: 466, height: 330, centerX: 0, centerY: 19 }, [
      image({ skin: `${dir}/img_board.png`, width: 466, height: 330 }),
      image({ skin: `${dir}/img_header.png`, centerX: 0, y: -74 }, [
        image({ skin: `${dir}/img_di.png`, x: 96, y: 30 }),
        label({
          var: 'label_mingci',
          text: '5',
          centerX: 0,
          y: 22,
          width: 68,
          height: 58,
          align: 'center',
          valign: 'middle',
          overflow: 'shrink',
          fontSize: 50,
          color: '#ffffff',
          stroke: 6,
          strokeColor: '#c2570f',
        }),
        image({ skin: `${dir}/img_ming.png`, right: 96, y: 30 }),
      ]),
      image({ skin: `${dir}/img_side.png`, x: -66, y: 96 }),
      image({ skin: `${dir}/img_side.png`, x: 532, y: 96, scaleX: -1 }),
      line('根据你的上周竞技场', 50),
      line('排名获得奖励', 86),
      image({ skin: `${dir}/img_jinbi.png`, x: 116, y: 130 }),
      image({ skin: `${dir}/img_x.png`, x: 220, y: 158 }),
      label({
        var: 'label_jinbi',
        text: '100',
        x: 264,
        y: 142,
        fontSize: 58,
        color: '#ffffff',
        stroke: 7,
        strokeColor: '#c2570f',
      }),
      pressable('btn_ok', `${dir}/btn_ok.png`, { width: 170, height: 70, centerX: 0, y: 238 }, [
        label({ ...onFace, text: '确定', fontSize: 31, strokeColor: '#3d8a2c' }),
      ]),
    ]),
  ]),
) {}
