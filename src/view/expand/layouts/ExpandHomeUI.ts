/*
 * Lays out a panorama that scrolls sideways: five background pieces side by side in one strip
 * inside a panel, with two arrows and a back button outside the panel, so that they stay put while
 * the strip moves. The three wide scenes each hold a title and a skeleton animation. The names
 * given as var are the handles by which code reaches the parts. The skeletons are named only by
 * the string in runtime, so the bare import is what loads their module here.
 */
import '../../../components/VxSkeleton'
import { box, image, pageLayout, panel, view } from '../../../engine'
import { backFace, backPlate } from '../../common/layouts/backButton'

const pictures = 'pages/expand/expandHome/image'
const figures = 'pages/expand/expandHome/animation'
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const
const high = { top: 0, bottom: 0 } as const
/**
 * Each scene starts where the one before it ends: 214 + 1335 = 1549, 1549 + 1335 = 2884. The
 * narrow end pieces overlap their neighbours by 1, and the last one ends at 4218 + 213 = 4431, the
 * strip's width. A change of this width moves all of these.
 */
const scene = { ...high, width: 1335 } as const
/**
 * The tap areas are children of the strip, not of the scenes, so their x counts from the strip's
 * start: 570 to 1247 lies within the first scene. They come after the backgrounds and so lie above
 * them.
 */
const door = { top: 10, bottom: 10, width: 677 } as const

const title = (picture: string, x: number) =>
  image({ skin: `${pictures}/img_k.png`, x }, [image({ skin: `${pictures}/${picture}`, centerX: 0, centerY: 18 })])

export class ExpandHomeUI extends pageLayout(
  'expand.ExpandHome',
  view({}, [
    panel({ var: '_panel', ...whole, hScrollBarSkin: '' }, [
      box({ x: -2, width: 4431, ...high }, [
        image({ skin: `${pictures}/bg0.jpg`, ...high, x: -3, width: 218 }),
        image({ skin: `${pictures}/bg1.jpg`, ...scene, x: 214 }, [
          title('img_3.png', 545),
          box({
            var: '_ske_tz_bm',
            runtime: 'VxSkeleton',
            url: `${figures}/tz_bm.sk`,
            curAniName: 'stand2',
            scaleX: 0.7,
            scaleY: 0.7,
            x: 739,
          }),
        ]),
        image({ skin: `${pictures}/bg2.jpg`, ...scene, x: 1549 }, [
          title('img_1.png', 527),
          box({
            var: '_ske_tz_rk',
            runtime: 'VxSkeleton',
            url: `${figures}/tz_rk.sk`,
            curAniName: 'stand1',
            scaleX: 0.24,
            scaleY: 0.24,
            x: 667.5,
          }),
        ]),
        image({ skin: `${pictures}/bg3.jpg`, ...scene, x: 2884 }, [
          title('img_2.png', 509),
          box({
            var: '_ske_td_yoni',
            runtime: 'VxSkeleton',
            url: `${figures}/tz_yoni.sk`,
            curAniName: 'stand1',
            scaleX: 0.7,
            scaleY: 0.7,
            x: 839,
          }),
          image({ var: '_img_guizi', skin: `${pictures}/guizi.png`, right: 437, bottom: 0, width: 470, height: 186 }),
        ]),
        image({ skin: `${pictures}/bg4.jpg`, ...high, x: 4218, width: 213 }),
        box({ var: 'btn_sleepStory', ...door, x: 570 }),
        box({ var: 'btn_swcj', ...door, x: 1878 }),
        box({ var: 'btn_pictureBook', ...door, x: 3191 }),
      ]),
    ]),
    image({ var: 'jiantou_zuo', skin: `${pictures}/img_jian1.png`, left: 16, centerY: 0 }),
    image({ var: 'jiantou_you', skin: `${pictures}/img_jian2.png`, right: 16, centerY: 0 }),
    image({ var: '_bt_back', ...backPlate, left: 42, top: 24 }, backFace),
  ]),
) {}
