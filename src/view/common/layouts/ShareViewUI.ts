/*
 * Lays out the share popup as two alternative panels, a sheet in the middle and a bar across the
 * full width, and beside them a sleep story picture of 1334 by 2045. All three start hidden, so
 * the page's code has to choose what to show. The panels repeat the names boxDesc, boxBtns and
 * close, so a lookup by name has to start inside one panel.
 */
import { box, button, image, label, pageLayout, view } from '../../../engine'
import { dim, sheet } from './look'
import { ribbon, ribbonText } from './ribbon'

const story = 'pages/expand/sleepStory/sleepStoryHome/image'
/**
 * Both panels spread this and add a place of their own: centred at y 322 on the sheet, at x 40 and
 * y 18 on the bar.
 */
const noticeLine = { name: 'boxDesc', height: 28 } as const
/**
 * The 1200 lies centred in a picture of 1334, which leaves 67 free at each side; a longer text
 * shrinks to that width.
 */
const line = { align: 'center', overflow: 'shrink', centerX: 0, width: 1200 } as const

/**
 * In the story picture the cover ends at 660 + 400 = 1060, above the lower image that starts at
 * 1101, and the name follows at 1180.
 */
export class ShareViewUI extends pageLayout(
  'common.ShareView',
  view({}, [
    image({ ...dim, alpha: 0.7 }),
    box({ var: '_box_container', left: 0, right: 0, top: 0, bottom: 0 }, [
      image({ name: 'box1', ...sheet, width: 761, height: 562, centerY: 0, visible: false }, [
        image({ ...ribbon, y: -30 }, [label({ text: '分享', ...ribbonText })]),
        image({ var: '_img', skin: 'common/image/img_unlock.png', anchorY: 0.5, centerX: 0, y: 187 }),
        image({ var: 'imgSleepStory', skin: `${story}/share_bg.png`, width: 500, height: 222, centerX: 0, y: 76 }, [
          image({ var: 'imgSleepCover', width: 170, height: 170, x: 26, centerY: 0 }),
        ]),
        box({ ...noticeLine, centerX: 0, y: 322 }),
        box({ name: 'boxBtns', height: 150, centerX: 0, y: 370 }),
        button({ name: 'close', runtime: 'ScaleButton', skin: 'common/image/bt_close.png', x: 743, y: 18 }),
      ]),
      box({ name: 'box2', left: 0, right: 0, height: 160, visible: false }, [
        image({ skin: 'common/image/img_share_bar.png', sizeGrid: '40,40,40,40', left: -20, right: -20, height: 200 }),
        box({ ...noticeLine, x: 40, y: 18 }),
        image(
          {
            var: '_img_boarder',
            name: 'boarder',
            skin: 'common/image/img_share_border.png',
            sizeGrid: '30,30,30,30',
            height: 104,
            centerX: 0,
            y: 48,
          },
          [
            box({ name: 'boxBtns', height: 80, x: 30, y: 12 }),
            button({ name: 'close', runtime: 'ScaleButton', skin: 'common/image/img_cancel.png', centerY: 0 }),
          ],
        ),
      ]),
    ]),
    box({ var: 'boxSleepSrotyRealShare', width: 1334, height: 2045, visible: false }, [
      image({ var: 'storyTop' }),
      image({ var: 'storyBottom', y: 1101 }),
      label({ var: 'sleepStoryRealShareName', ...line, fontSize: 60, bold: true, color: '#ffffff', y: 1180 }),
      label({ var: 'sleepStoryRealShareCategory', ...line, fontSize: 40, color: '#ffe9a8', y: 1270 }),
      image({ var: 'sleepStoryRealShareCover', width: 400, height: 400, centerX: 0, y: 660 }),
    ]),
  ]),
) {}
