/*
 * Lays out a figure on its base with a speech board beside it. Base and skeleton share x 426, and
 * the skeleton's origin lies 54 points above the base's centre; it is drawn after the base and so
 * stands in front. The title and the small portrait have no picture here and stay blank until one
 * is set.
 */
import { box, image, label, pageLayout, view } from '../../../engine'

const pictures = 'pages/homePage/image'
/** Placed by its centre. */
const held = { anchorX: 0.5, anchorY: 0.5 } as const

/** A friend on its base says what its ability is good for. */
export class CardThinkingUI extends pageLayout(
  'cards.CardThinking',
  view({ width: 650, height: 735 }, [
    image({ var: '_img_dizuo', skin: `${pictures}/img_dizuo_blue.png`, ...held, x: 426, y: 640 }, [
      image({ skin: `${pictures}/img_light.png`, centerX: 0, bottom: -14 }),
      image({ var: '_img_title', centerX: 0, centerY: 0 }),
    ]),
    box({ var: '_ske', name: 'ske', runtime: 'VxSkeleton', curAniName: 'stand', bLoop: true, x: 426, y: 586 }),
    image({ var: '_img_board', name: 'boxDesc', skin: `${pictures}/img_board_1.png`, ...held, x: 173, y: 255 }, [
      image({ var: '_img_little_role', ...held, x: 38, y: -14 }),
      label({
        var: '_label_desc',
        fontSize: 19,
        bold: true,
        color: '#ffffff',
        wordWrap: true,
        lineHeight: 26,
        valign: 'middle',
        centerX: 0,
        centerY: -4,
        width: 270,
        height: 134,
      }),
    ]),
  ]),
) {}
