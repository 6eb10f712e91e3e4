/*
 * Lays out a book card of the home page, with cover, title, status and a mark in the corner, and
 * owns the picture folder and default cover for its neighbours.
 */
import { image, label, pageLayout, view } from '../../../../engine'

export const homePictures = 'pages/expand/pictureBook/pictureBookHome/image'
export const DEFAULT_COVER = `${homePictures}/img_card_defaultCover.png`

const middle = { anchorX: 0.5, anchorY: 0.5 } as const
const line = { bold: true, align: 'center', valign: 'middle', overflow: 'hidden', centerX: 0 } as const

/**
 * The pivot is the middle of the bottom edge (110 of 220, 304 of 304), so a card is placed, scaled
 * and turned about its foot. The negative margins let the selection glow reach beyond the card.
 * The cover's middle is 14 + 198 / 2 = 113, the height at which its border is anchored.
 */
export class PictureBookHomeCardUI extends pageLayout(
  'expand.pictureBook.PictureBookHomeCard',
  view({ width: 220, height: 304, pivotX: 110, pivotY: 304 }, [
    image({ skin: `${homePictures}/img_card_shadow.png`, ...middle, x: 110, y: 306 }),
    image({ var: '_img_bg', skin: `${homePictures}/img_card.png`, left: 0, right: 0, top: 0, bottom: 0 }),
    image({
      var: '_img_select',
      skin: `${homePictures}/img_card_select.png`,
      left: -10,
      right: -12,
      top: -10,
      bottom: -14,
      visible: false,
    }),
    image({ var: '_img_cover', skin: DEFAULT_COVER, width: 192, height: 198, centerX: 0, y: 14 }),
    image({ skin: `${homePictures}/img_card_boarder.png`, ...middle, x: 110, y: 113 }),
    label({
      var: '_lab_title',
      ...line,
      fontSize: 15,
      color: '#ffffff',
      wordWrap: true,
      width: 172,
      height: 29,
      y: 212,
    }),
    label({ var: '_lab_cardStatus', ...line, fontSize: 15, color: '#8a5a1e', width: 126, height: 26, y: 246 }),
    image({ var: '_img_readStatus', ...middle, x: 17, y: 17 }),
  ]),
) {}
