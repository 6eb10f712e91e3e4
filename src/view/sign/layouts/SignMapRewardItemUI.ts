/*
 * Lays out a station's card: title, two reward pictures side by side, a status mark and the stamp
 * animation, which `SignMapRewardItem` fills by their `var` names.
 */
import '../../../components/VxSkeleton'
import { box, image, label, pageLayout, view } from '../../../engine'
import { press } from '../../common/layouts/look'
import { dir } from '../awards'

/**
 * Both pictures start with the coin skin. Being 61 wide at x 32 and 73, they overlap by 20.
 */
const award = { skin: `${dir}/jinbi.png`, width: 61, height: 62, centerY: 22 } as const

export class SignMapRewardItemUI extends pageLayout(
  'sign.SignMapRewardItem',
  view({ width: 164, height: 160 }, [
    image({ skin: `${dir}/img_map_reward.png` }),
    label({ var: 'title', fontSize: 18, bold: true, color: '#009DFF', align: 'center', width: 100, x: 32, y: 13 }),
    image({ var: 'award_1', ...award, x: 32 }),
    image({ var: 'award_2', ...award, x: 73 }),
    image({ var: 'iconStatus', x: 21, y: 57, visible: false }),
    box({
      var: '_ske_gaizhang',
      runtime: 'VxSkeleton',
      url: 'pages/sign/animation/gaizhang.sk',
      curAniName: 'gaizhang',
      width: 100,
      height: 100,
      x: -419,
      y: 270,
    }),
    ...press,
  ]),
) {}
