/*
 * Lays out the reader: an open book of two pages, a strip below with the sound button and the
 * text, and a finger animation that starts hidden. The frame is drawn after book and strip to
 * cover their edges, and the finger after the frame so that it stays in view.
 */
import '../../../../components/ScaleButton'
import '../../../../components/VxSkeleton'
import { box, button, image, label, pageLayout, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'

export const readerPictures = 'pages/expand/pictureBook/pictureBookPage/image'
/**
 * The sound button starts with this picture; it and the next are exported so that other code can
 * swap them.
 */
export const PLAY_SOUND = `${readerPictures}/img_playsound.png`
export const PAUSE_SOUND = `${readerPictures}/img_pausesound.png`

/**
 * Half of the book's 1274, so it serves both as the width of a page and as the x at which the
 * right page starts.
 */
const SPINE = 637
const half = { width: SPINE, height: 528 } as const

/**
 * Two pictures lie on the right half, _img3 over _img2, so the upper one hides the lower until it
 * is moved or hidden. The second strip is mirrored about its left edge: placed at 2 * 637 = 1274,
 * it reaches back to 637 and fills the right half.
 */
export class PictureBookPageUI extends pageLayout(
  'expand.pictureBook.PictureBookPage',
  view({}, [
    image({ skin: `${readerPictures}/im_bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
    box({ width: 1334, height: 750, centerX: 0, centerY: 0 }, [
      box({ var: '_box_book', width: 1274, height: 528, centerX: 0, y: 44 }, [
        image({ var: '_img1', ...half }),
        image({ var: '_img2', ...half, x: SPINE }),
        image({ var: '_img3', ...half, x: SPINE }),
      ]),
      box({ width: 1274, height: 131, centerX: 0, y: 598 }, [
        image({ skin: `${readerPictures}/img_strip.png`, width: SPINE, height: 131 }),
        image({ skin: `${readerPictures}/img_strip.png`, width: SPINE, height: 131, x: 2 * SPINE, scaleX: -1 }),
        button({ var: '_bt_playSound', runtime: 'ScaleButton', skin: PLAY_SOUND, width: 71, height: 71, x: 84, y: 62 }),
        label({
          var: '_lab_word',
          fontSize: 25,
          bold: true,
          color: '#6b3f14',
          leading: 5,
          wordWrap: true,
          valign: 'middle',
          overflow: 'shrink',
          x: 160,
          y: 12,
          width: 951,
          height: 102,
        }),
      ]),
      // round the book and the strip
      image({ skin: `${readerPictures}/img_frame.png`, centerX: 0, centerY: 0 }),
      box({
        var: '_ske_finger',
        runtime: 'VxSkeleton',
        url: 'pages/expand/pictureBook/pictureBookPage/animation/eff_finger.sk',
        curAniName: 'stand',
        bLoop: true,
        visible: false,
        x: 1190,
        y: 470,
      }),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
) {}
