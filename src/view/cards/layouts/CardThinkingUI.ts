import { box, image, label, pageLayout, view } from '../../../engine'

const pictures = 'pages/homePage/image'

/** A friend on its base says what its ability is good for. */
export class CardThinkingUI extends pageLayout(
  'cards.CardThinking',
  view({ width: 650, height: 735 }, [
    image({ var: '_img_dizuo', skin: `${pictures}/img_dizuo_blue.png`, x: 30, y: 540 }, [
      image({ skin: `${pictures}/img_light.png`, centerX: 0, y: 112, zOrder: -1 }),
      image({ var: '_img_title', centerX: 0, centerY: 30 }),
    ]),
    box({ var: '_ske', name: 'ske', runtime: 'VxSkeleton', curAniName: 'stand', bLoop: true, x: 250, y: 606 }),
    image({ var: '_img_board', name: 'boxDesc', skin: `${pictures}/img_board_1.png`, x: 312, y: 118 }, [
      image({ var: '_img_little_role', x: -22, y: -40 }),
      label({
        var: '_label_desc',
        fontSize: 19,
        bold: true,
        color: '#ffffff',
        wordWrap: true,
        lineHeight: 26,
        x: 30,
        y: 44,
        width: 270,
      }),
    ]),
  ]),
) {}
