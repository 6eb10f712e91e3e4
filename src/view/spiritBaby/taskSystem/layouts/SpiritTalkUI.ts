import { image, label, pageLayout, view } from '../../../../engine'
import { mascot } from '../../layouts/mascot'
import { dim, pressable } from '../../layouts/popup'

const dir = 'spiritBaby/taskSystem/talk/image'

export class SpiritTalkUI extends pageLayout(
  'spiritBaby.taskSystem.SpiritTalk',
  view({}, [
    image({ var: '_bg', ...dim }),
    image({ skin: `${dir}/img_talk.png`, width: 1252, height: 169, centerX: 0, bottom: 34, swallow: true }, [
      label({
        var: '_lable',
        x: 190,
        y: 24,
        width: 680,
        height: 112,
        align: 'center',
        valign: 'middle',
        wordWrap: true,
        leading: 8,
        fontSize: 30,
        color: '#8a4a24',
      }),
      pressable('btn_ok', `${dir}/btn_ok.png`, { x: 910, y: 40 }, [
        label({
          var: 'btn_label',
          text: '好的',
          left: 0,
          right: 0,
          top: 0,
          bottom: 8,
          align: 'center',
          valign: 'middle',
          fontSize: 30,
          color: '#ffffff',
          stroke: 4,
          strokeColor: '#c2570f',
        }),
      ]),
      image({ var: 'img_jiantou', skin: `${dir}/img_jiantou.png`, x: 965, y: 50, visible: false }),
    ]),
    mascot({ right: 0, bottom: 0, swallow: true }),
  ]),
) {}
