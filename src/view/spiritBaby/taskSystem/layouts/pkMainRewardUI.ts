/*
 * Lays out the popup for last week's place in the arena: the place in the header, the coins it
 * earned below and a button to confirm.
 */
import { box, image, label, pageLayout, view } from '../../../../engine'
import { dim, onFace, pressable } from '../../layouts/popup'

const dir = 'spiritBaby/taskSystem/pkMainReward/image'
/**
 * A centred line of the message; only the words and the height differ.
 */
const line = (text: string, y: number) => label({ text, y, centerX: 0, fontSize: 28, color: '#8a4a24' })

/**
 * `label_mingci` stands between two pictures whose centres lie 51 to either side, so a long number
 * shrinks to fit its 68 instead of covering them. `label_jinbi` is placed by its left edge, at
 * 264, and not by its centre: more digits make it grow to the right, away from the multiplication
 * sign centred at 233 + 4 = 237. The right side picture is the left one mirrored.
 */
export class pkMainRewardUI extends pageLayout(
  'spiritBaby.taskSystem.pkMainReward',
  view({}, [
    image({ var: '_bg', ...dim }),
    box({ var: '_box_container', width: 466, height: 330, centerX: 0, centerY: 19 }, [
      image({ skin: `${dir}/img_board.png`, width: 466, height: 330 }),
      image({ skin: `${dir}/img_header.png`, centerX: 0, centerY: -184 }, [
        image({ skin: `${dir}/img_di.png`, centerX: -51, centerY: -1 }),
        label({
          var: 'label_mingci',
          text: '5',
          centerX: 0,
          centerY: -4,
          width: 68,
          height: 58,
          align: 'center',
          valign: 'middle',
          overflow: 'shrink',
          fontSize: 50,
          color: '#ffffff',
          stroke: 6,
          strokeColor: '#b23127',
        }),
        image({ skin: `${dir}/img_ming.png`, centerX: 51, centerY: -1 }),
      ]),
      image({ skin: `${dir}/img_side.png`, centerX: -239, centerY: -9 }),
      image({ skin: `${dir}/img_side.png`, centerX: 239, centerY: -9, scaleX: -1 }),
      line('根据你的上周竞技场', 50),
      line('排名获得奖励', 86),
      image({ skin: `${dir}/img_jinbi.png`, centerX: -71, centerY: 11 }),
      image({ skin: `${dir}/img_x.png`, centerX: 4, centerY: 18 }),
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
      pressable('btn_ok', `${dir}/btn_ok.png`, { width: 170, height: 70, centerX: 0, centerY: 108 }, [
        label({ ...onFace, text: '确定', fontSize: 31, strokeColor: '#3d8a2c' }),
      ]),
    ]),
  ]),
) {}
