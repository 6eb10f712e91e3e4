/*
 * Lays out three levels side by side above a globe, the middle one higher than its neighbours. The
 * levels share their size, picture placement, signs and breathing script, and differ in position,
 * picture and name. The signs carry plain names instead of page variables, as the same set occurs
 * three times on the page. A hidden layer for the finishing animation covers the page, with the
 * back button listed after it so that it stays on top.
 */
import { box, image, label, pageLayout, script, view } from '../../../engine'
import { backFace, backPlate } from '../../common/layouts/backButton'

const pictures = 'pages/course/brave_chanllenge/image'
const moves = 'pages/course/brave_chanllenge/animation'
/**
 * Size of a level before scaling. Its box, its picture and the unlocking animation all use it,
 * which keeps them congruent.
 */
const WIDTH = 220
const HEIGHT = 240

/** What stands on a level's picture: its name, the lock that opens, the lock, the mark of a passed level. */
const signs = (name: string) =>
  [
    image({ skin: `${pictures}/img_button.png`, anchorX: 0.5, anchorY: 0.5, centerX: 0, y: 221, rotation: -4 }, [
      label({
        text: name,
        fontSize: 24,
        bold: true,
        color: '#ffffff',
        stroke: 3,
        strokeColor: '#b9750f',
        centerX: 0,
        centerY: -4,
      }),
    ]),
    box({
      name: 'lock',
      runtime: 'VxSkeleton',
      url: `${moves}/eff_unlock.sk`,
      width: WIDTH,
      height: HEIGHT,
      visible: false,
    }),
    image({ name: 'lockImg', skin: `${pictures}/img_lock.png`, centerX: 0, centerY: -10, visible: false }),
    image({ name: 'gou', skin: `${pictures}/img_gou.png`, right: -8, bottom: 18, visible: false }),
  ] as const

/**
 * Scaled by 1.5, a level takes up 330 by 360. With centres 410 apart, 80 remain free between
 * neighbours.
 */
const level = { width: WIDTH, height: HEIGHT, anchorX: 0.5, anchorY: 0.5, scaleX: 1.5, scaleY: 1.5 } as const
/**
 * The anchor is the middle of the lower edge, placed at 110, 240. The picture thus fills its box
 * exactly, and scaling it leaves its foot where it is.
 */
const grown = { name: 'img', anchorX: 0.5, anchorY: 1, x: WIDTH / 2, y: HEIGHT, width: WIDTH, height: HEIGHT } as const
const breath = script('components/Ani_breath', { scaleMax: 1.1, aniTime: 2500 })

export class Brave_ChanllengeUI extends pageLayout(
  'course.Brave_Chanllenge',
  view({}, [
    image({ skin: `${pictures}/img_bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
    image({ var: '_img_earth', skin: `${pictures}/img_earth.png`, left: 0, right: 0, bottom: 0, height: 431 }),
    box({ var: '_box', left: 0, right: 0, bottom: 0, height: 630 }, [
      box({ var: 'btn_1', ...level, centerX: -410, y: 360 }, [
        image({ var: '_img_1', skin: `${pictures}/img_1.png`, ...grown }, signs('基础练习')),
        breath,
      ]),
      box({ var: 'btn_2', ...level, centerX: 0, y: 270 }, [
        image({ var: '_img_2', skin: `${pictures}/img_2.png`, ...grown }, signs('强化练习')),
        breath,
      ]),
      box({ var: 'btn_3', ...level, centerX: 410, y: 360 }, [
        image({ var: '_img_3', skin: `${pictures}/img_3.png`, ...grown }, signs('终极挑战')),
        breath,
      ]),
    ]),
    // in the sky, above the middle level
    box({ var: 'boxAgain', centerX: 0, top: 0, bottom: 560, width: 230 }),
    box({ var: '_box_finish', left: 0, right: 0, top: 0, bottom: 0, visible: false }, [
      box({
        var: '_ske_finish',
        runtime: 'VxSkeleton',
        url: `${moves}/eff_finish_practice.sk`,
        left: 0,
        right: 0,
        top: 0,
        bottom: 0,
      }),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
) {}
