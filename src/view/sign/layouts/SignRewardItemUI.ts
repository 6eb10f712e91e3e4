/*
 * Lays out one reward: an animation behind its picture, the name in a narrow panel, and a button
 * that stays hidden until `SignRewardItem.setData` finds something to go to.
 */
import '../../../components/VxSkeleton'
import { box, button, image, label, pageLayout, panel, view } from '../../../engine'
import { press, yellowButton } from '../../common/layouts/look'

/**
 * `_box_label` is 235 - 40 - 40 = 155 wide. A name of 200 leaves 45 hidden, so `placeName` glides
 * it to x -45 in 1800 ms.
 */
export class SignRewardItemUI extends pageLayout(
  'sign.SignRewardItem',
  view({ width: 235, height: 320 }, [
    box({ width: 235, height: 280, y: -20 }, [
      box({
        var: '_ske_bg',
        runtime: 'VxSkeleton',
        url: 'pages/sign/animation/eff_xuanzhuan.sk',
        curAniName: 'stand',
        x: 118,
        y: 140,
      }),
      image({ var: '_img', centerX: 0, y: 65 }),
      panel({ var: '_box_label', left: 40, right: 40, height: 38, y: 171 }, [
        label({ var: '_label', fontSize: 18, bold: true, color: '#ffffff', stroke: 2, strokeColor: '#C78550', y: 4 }),
      ]),
    ]),
    button(
      {
        var: '_btn',
        ...yellowButton,
        label: '前往查看',
        labelSize: 22,
        width: 166,
        height: 74,
        centerX: 0,
        bottom: -5,
        visible: false,
      },
      press,
    ),
  ]),
) {}
