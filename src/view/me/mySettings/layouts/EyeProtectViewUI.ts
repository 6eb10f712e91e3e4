/*
 * Lays out the rest for the eyes: a picture over the whole screen, advice at the bottom, the
 * countdown, a button to end the rest and a swimming figure.
 */
import { box, button, image, label, pageLayout, view } from '../../../../engine'
import { press, yellowButton } from '../../../common/layouts/look'

const dir = 'pages/me/mySettings/eyeProtect'
/**
 * Both labels lie on the picture and share these white, outlined letters.
 */
const letters = { bold: true, color: '#ffffff', stroke: 6, strokeColor: '#2f86bd' } as const

/**
 * The text of _lab_time is just the beginning of what it comes to show, such as 休息倒计时：04:59. The
 * figure's runtime is a plain string that no import here backs.
 */
export class EyeProtectViewUI extends pageLayout(
  'me.mySettings.EyeProtectView',
  view({}, [
    box({ var: '_box_container', left: 0, right: 0, top: 0, bottom: 0 }, [
      image({ skin: `${dir}/image/img_bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
      image({ skin: `${dir}/image/img_boarder.png`, left: 0, right: 0, bottom: 0 }),
      label({ text: '宝宝注意保护眼睛哟，让我们一起休息一下吧', fontSize: 50, ...letters, left: 36, bottom: 30 }),
      label({
        var: '_lab_time',
        text: '休息倒计时：',
        fontSize: 30,
        ...letters,
        anchorX: 0.5,
        anchorY: 0.5,
        x: 605,
        y: 55,
      }),
      button({ var: '_bt_end', ...yellowButton, label: '结束休息', right: 36, bottom: 18 }, press),
      box({
        var: '_ske_rk',
        runtime: 'VxSkeleton',
        url: `${dir}/animation/rest_rk_swim.sk`,
        curAniName: 'Swim',
        scaleX: 0.58,
        scaleY: 0.58,
      }),
    ]),
  ]),
) {}
