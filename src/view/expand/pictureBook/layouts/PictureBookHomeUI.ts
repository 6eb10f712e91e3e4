/*
 * Lays out the home page of the picture books: cards in front of a big sun, a bar with the list of
 * categories below, and buttons for achievements and for going back. The box for the cards is
 * empty here and gets its content from code.
 */
import '../../../../components/ScaleButton'
import { box, button, image, list, pageLayout, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { homePictures } from './PictureBookHomeCardUI'

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const
/**
 * The anchor is the right edge, so the plain frame reaches to the left of its x and the mirrored
 * one to the right. Neither gets an x or a width here.
 */
const frame = {
  skin: `${homePictures}/img_bottom.png`,
  sizeGrid: '0,60,0,200',
  anchorX: 1,
  y: -7,
  height: 137,
} as const

/**
 * The order inside _box_circle matters: the cards come after the whole sun and before the half
 * one, so they seem to rise from behind it.
 */
export class PictureBookHomeUI extends pageLayout(
  'expand.pictureBook.PictureBookHome',
  view({}, [
    image({ var: '_img_bg', skin: `${homePictures}/img_bg.jpg`, ...whole }),
    box({ var: '_box_container', ...whole }, [
      box({ width: 960, height: 750, centerX: 0, centerY: -9 }, [
        box({ var: '_box_circle', width: 916, height: 347, centerX: 0, centerY: 32 }, [
          image({ skin: `${homePictures}/img_sun.png`, width: 1077, height: 552, centerX: 0, y: -133 }),
          box({ var: '_box_cards', ...whole }),
          image({ skin: `${homePictures}/img_sun_half.png`, x: 159, y: -132, swallow: true }),
        ]),
      ]),
      box({ left: 0, right: 0, bottom: 0, height: 130 }, [
        image({ var: 'img_kuang1', ...frame }),
        image({ var: 'img_kuang2', ...frame, scaleX: -1 }),
        image({ skin: `${homePictures}/img_zhuanshi1.png`, left: 30, y: 24 }),
        image({ skin: `${homePictures}/img_zhuanshi1.png`, right: 30, y: 24 }),
        image({ skin: `${homePictures}/img_zhuanshi2.png`, width: 136, height: 18, centerX: 0, y: -9 }),
        list({ var: '_list', width: 780, height: 110, centerX: 0, y: 21, repeatY: 1 }),
      ]),
      button({
        var: '_bt_chengjiu',
        runtime: 'ScaleButton',
        skin: `${homePictures}/img_role2.png`,
        right: 10,
        bottom: 48,
      }),
      image({ var: '_bt_back', ...backPlate, left: 22, top: 22 }, backFace),
    ]),
  ]),
) {}
