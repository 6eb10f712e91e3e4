import { box, image, label, pageLayout, view } from '../../../engine'

const pictures = 'pages/homePage/image'

/** A friend on its base says what its ability is good for. */
export class CardThinkingUI extends pageLayout(
  'cards.CardThinking',
  view({ width: 650, height: 735 }, [
    image({ var: '_img_dizuo', skin: `${pictures}/img_dizuo_blue.png`, x: 206, y: 554 }, [
      image({ skin: `${pictures}/img_light.png`, centerX: 0, y: 126 }),
      image({ var: '_img_title', centerX: 0, centerY: 0 }),
    ]),
    box({ var: '_ske', name: 'ske', runtime: 'VxSkeleton', curAniName: 'stand', bLoop: true, x: 426, y: 586 }),
    image({ var: '_img_board', name: 'boxDesc', skin: `${pictures}/img_board_1.png`, x: 8, y: 150 }, [
      image({ var: '_img_little_role', x: -4, y: -56 }),
      label({
        var: '_label_desc',
        fontSize: 19,
        bold: true,
        color: '#ffffff',
        wordWrap: true,
        lineHeight: 26,
        valign: 'middle',
        x: 30,
        y: 34,
        width: 270,
        height: 134,
      }),
    ]),
  ]),
) {}
