/*
 * Lays out the washing scene: a background, a looping animation at half size, the pet, and a tray
 * with three care items. The two pet figures use the same skeleton files as the feeding scene. The
 * item ids run 14, 15, 13 from left to right, so the position on the tray says nothing about the
 * id.
 */
import { box, image, pageLayout, script } from '../../../../engine'
import { CareScene } from '../CareScene'
import { itemButton } from './itemButton'
import { scene, wayBack } from './scene'

const dir = 'spiritBaby/tb_sprite/clear'
/**
 * Handed to itemButton as more, so the script follows the picture and the count.
 */
const pulse = [script('script/BreathingAui', { onPlay: false })] as const

/**
 * The box of 1 by 1 serves as the origin of the pet: upRect is measured from it and reaches from
 * -375.5 to 3.5 in y.
 */
export class cleanModeUI extends pageLayout(
  'spiritBaby.tbSprite.cleanMode',
  scene([
    image({ var: 'bg', skin: `${dir}/qj_day_bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
    box({
      runtime: 'VxSkeleton',
      url: `${dir}/animation/tumbo_qingjie.sk`,
      curAniName: 'idle_day',
      bLoop: true,
      scaleX: 0.5,
      scaleY: 0.5,
      centerX: 0,
      bottom: 0,
    }),
    box({ width: 1, height: 1, centerX: 16, centerY: 126 }, [
      box({
        var: 'ske_shengji',
        runtime: 'VxSkeleton',
        url: 'spiritBaby/tb_sprite/eat/animation/tumbo_shengji02.sk',
        visible: false,
      }),
      box({
        var: 'ske_jingling',
        runtime: 'VxSkeleton',
        url: 'spiritBaby/tb_sprite/eat/animation/tumbo_chi.sk',
        curAniName: '5_idle2',
        bLoop: true,
      }),
      box({ var: 'upRect', x: -133, y: -375.5, width: 282, height: 379 }),
    ]),
    image({ skin: 'spiritBaby/tb_sprite/public/image/img_tray.png', width: 468, height: 150, centerX: 0, bottom: 20 }, [
      box({ var: 'box_fruit', width: 362, height: 94, centerX: 0, centerY: -15 }, [
        itemButton('btn_muyulu', 14, `${dir}/img_1.png`, 47, pulse),
        itemButton('btn_xitoushui', 15, `${dir}/img_2.png`, 181, pulse),
        itemButton('btn_shuaya', 13, `${dir}/img_3.png`, 315, pulse),
      ]),
    ]),
    wayBack(54, 62),
  ]),
  CareScene,
) {}
