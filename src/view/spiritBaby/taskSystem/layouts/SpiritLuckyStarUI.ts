/*
 * Lays out the lucky star popup: a decorated board with two lines of text, the item in a circle
 * and a button to take it. The item's picture, the button, the backdrop and the ribbon animation
 * have names, through which `SpiritLuckyStar` drives them.
 */
import { box, image, label, pageLayout, view } from '../../../../engine'
import { dim, onFace, pressable } from '../../layouts/popup'

const dir = 'spiritBaby/taskSystem/luckyStar/image'
const line = (text: string, y: number) => label({ text, y, centerX: 0, fontSize: 24, color: '#8a4a24' })

/**
 * One side picture serves both edges, mirrored on the right by `scaleX: -1`. The animation comes
 * last and so is drawn over the rest; with `mouseEnabled` off it lets taps through to the button
 * beneath.
 */
export class SpiritLuckyStarUI extends pageLayout(
  'spiritBaby.taskSystem.SpiritLuckyStar',
  view({}, [
    image({ var: '_bg', ...dim }),
    box({ var: '_box_container', width: 466, height: 330, centerX: 0, centerY: 19, swallow: true }, [
      image({ skin: `${dir}/img_2.png`, centerX: 0, centerY: -40 }),
      image({ skin: `${dir}/img_1.png`, width: 466, height: 330 }),
      image({ skin: `${dir}/img_top.png`, centerX: 0, centerY: -248 }),
      image({ skin: `${dir}/img_title.png`, centerX: 0, centerY: -185 }),
      image({ skin: `${dir}/img_side.png`, centerX: -237, centerY: 15 }),
      image({ skin: `${dir}/img_side.png`, centerX: 237, centerY: 15, scaleX: -1 }),
      line('您被抽为幸运之星', 44),
      line('恭喜您获得以下培养道具 !', 76),
      image({ skin: `${dir}/img_circle.png`, centerX: 0, centerY: 8 }, [
        image({
          var: 'img_wupin',
          skin: 'spiritBaby/taskSystem/public/image/img_d1.png',
          centerX: 0,
          centerY: 0,
          scaleX: 0.9,
          scaleY: 0.9,
        }),
      ]),
      pressable('btn_ok', `${dir}/btn_ok.png`, { width: 200, height: 66, centerX: 0, centerY: 114 }, [
        label({ ...onFace, text: '领取奖励', fontSize: 29, strokeColor: '#3d8a2c' }),
      ]),
      box({
        var: 'ske_piao',
        runtime: 'VxSkeleton',
        url: 'spiritBaby/taskSystem/luckyStar/animation/eff_piaodai.sk',
        centerX: 0,
        centerY: 0,
        mouseEnabled: false,
      }),
    ]),
  ]),
) {}
