/*
 * Builds the advert that pages put over themselves, with a dark cover, a card, and buttons to buy
 * or to close. The caller names the card and gives its first line of text; the other names, such
 * as boxTips and btnBuy, are fixed, so a page has room for one advert. It starts hidden, and what
 * the buttons do is up to the page.
 */
import { box, image, label, script } from '../../../../engine'
import { dim } from '../../../common/layouts/look'
import { pictures } from '../../people'

/**
 * Both lines are centred by centerX. The second one also needs align, as it has a line break and
 * its rows differ in length.
 */
const words = { fontSize: 29, bold: true, color: '#BC5638', centerX: 0 } as const
const press = [script('components/Quibo_ScaleButton')] as const

/** Offers the lessons to a child who has lost, or who wants to win more easily. */
export const advert = <const I extends string>(card: I, text: string) =>
  box({ var: 'boxTips', left: 0, right: 0, top: 0, bottom: 0, visible: false }, [
    image({ ...dim, alpha: 0.7 }),
    box({ var: card, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: -20, width: 678, height: 480 }, [
      image({ skin: `${pictures}/bg_tips.png`, y: 86 }),
      image({ skin: `${pictures}/img_tips_title.png`, x: 36 }),
      image(
        { skin: `${pictures}/img_tips_desc_bg.png`, sizeGrid: '30,30,30,30', x: 53, y: 173, width: 572, height: 184 },
        [
          label({ ...words, text, y: 44 }),
          label({
            ...words,
            text: 'Zorbit爱思考支持多种订阅模式,\n 快来看看吧！',
            align: 'center',
            leading: 10,
            y: 95,
          }),
        ],
      ),
      image({ var: 'btnBuy', skin: `${pictures}/btn_buy.png`, centerX: 0, y: 370 }, [
        image({ skin: `${pictures}/txt_buy.png`, centerX: 0, centerY: -4 }),
        ...press,
      ]),
      image({ var: 'btnCloseTips', skin: 'common/image/bt_close.png', x: 621, y: 68 }, press),
    ]),
  ])
