/*
 * Lays out the reward popup: a dimmed background, the list of rewards and two animations above it,
 * one of them hidden until `SignReward` plays it.
 */
import '../../../components/VxSkeleton'
import { box, image, list, pageLayout, view } from '../../../engine'
import { dim } from '../../common/layouts/look'

const anim = 'pages/sign/animation'

/**
 * The anchors in the middle let `_box_award` grow from its centre when `SignReward` scales it up
 * from 0. Two cards of 235 with a gap of 20 take 490 of the 493.
 */
export class SignRewardUI extends pageLayout(
  'sign.SignReward',
  view({}, [
    image({ var: '_img_bg', ...dim, alpha: 0.5 }),
    box({ var: '_box_award', width: 493, height: 324, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }, [
      list({
        var: '_list_reward',
        itemRender: 'view/sign/SignRewardItem',
        width: 493,
        height: 324,
        repeatX: 2,
        repeatY: 1,
        spaceX: 20,
      }),
    ]),
    box({
      var: '_ske_lihua',
      runtime: 'VxSkeleton',
      url: `${anim}/lihua.sk`,
      width: 100,
      height: 100,
      centerX: 0,
      centerY: 0,
      visible: false,
    }),
    box({
      var: '_ske_piaodai',
      runtime: 'VxSkeleton',
      url: `${anim}/eff_piaodai.sk`,
      curAniName: 'stand',
      centerX: 156,
      y: 471,
    }),
  ]),
) {}
