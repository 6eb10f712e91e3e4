/*
 * Lays out the mascot's speech at the foot of the screen, with either a button or an arrow beside
 * the words.
 */
import { image, label, pageLayout, view } from '../../../../engine'
import { mascot } from '../../layouts/mascot'
import { dim, onFace, pressable } from '../../layouts/popup'

const dir = 'spiritBaby/taskSystem/talk/image'

/**
 * `btn_ok` and `img_jiantou` share one spot, so `SpiritTalk` shows just one of them. The text, 574
 * wide, ends 287 right of the centre, and the button starts at 378 - 85 = 293; a wider label would
 * run into it.
 */
export class SpiritTalkUI extends pageLayout(
  'spiritBaby.taskSystem.SpiritTalk',
  view({}, [
    image({ var: '_bg', ...dim }),
    image({ skin: `${dir}/img_talk.png`, width: 1252, height: 169, centerX: 0, bottom: 34, swallow: true }, [
      label({
        var: '_lable',
        centerX: 0,
        centerY: 0,
        width: 574,
        height: 66,
        align: 'center',
        valign: 'middle',
        wordWrap: true,
        fontSize: 30,
        color: '#8a4a24',
      }),
      pressable('btn_ok', `${dir}/btn_ok.png`, { width: 170, height: 80, centerX: 378, centerY: 0 }, [
        label({ var: 'btn_label', ...onFace, text: '好的', fontSize: 30, strokeColor: '#c2570f' }),
      ]),
      image({ var: 'img_jiantou', skin: `${dir}/img_jiantou.png`, centerX: 378, centerY: 0, visible: false }),
    ]),
    mascot({ right: 0, bottom: 0, swallow: true }),
  ]),
) {}
