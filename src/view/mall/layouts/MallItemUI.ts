/*
 * Lays out one goods card of the shop's list, with the name and price inside `box` and the buy
 * button beside it as a sibling. The two are separate targets: in the tests `box` leads to the
 * details and `btnBuy` to the specs.
 */
import { box, image, label, pageLayout, script, view } from '../../../engine'
import { ink, press } from '../../common/layouts/look'
import { glitter } from '../../common/shop/layouts/parts'

const dir = 'pages/mall/image'

/**
 * The button is placed by its middle, so y 292.5 lets it straddle the lower edge of `box` at 299.
 */
export class MallItemUI extends pageLayout(
  'mall.MallItem',
  view({ width: 253, height: 350 }, [
    box({ var: 'box', width: 253, height: 299 }, [
      image({ var: 'bg', skin: `${dir}/item_bg.png`, width: 253, height: 299 }),
      label(
        {
          var: 'txtName',
          fontSize: 30,
          bold: true,
          color: ink,
          align: 'center',
          overflow: 'hidden',
          x: 9,
          y: 172,
          width: 235,
        },
        [script('components/LengthLimitedText', { maxLength: 7 })],
      ),
      label({
        var: 'txtCurrentPrice',
        fontSize: 30,
        bold: true,
        color: '#ffffff',
        stroke: 5,
        strokeColor: '#e5483a',
        align: 'center',
        x: 51,
        y: 212,
        width: 150,
      }),
    ]),
    image({ var: 'imgStatus', pivotX: 61, x: 211, y: 10 }),
    image({ var: 'btnBuy', skin: `${dir}/btn_buy_now.png`, anchorX: 0.5, anchorY: 0.5, centerX: 0, y: 292.5 }, [
      glitter,
      ...press,
    ]),
  ]),
) {}
