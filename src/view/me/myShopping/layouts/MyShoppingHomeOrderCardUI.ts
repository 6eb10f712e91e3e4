/*
 * Lays out one order card of 436 by 152: the picture on the left, and beside it name, count,
 * specification and the amount paid.
 */
import { box, image, label, pageLayout, script, view } from '../../../../engine'
import { ink, soft } from '../../../common/layouts/look'

const dir = 'pages/me/myShopping/myShoppingHome/image'

/**
 * The name is cut after six characters, so a longer one that starts with S1启蒙课程 ends there with
 * three dots. The specification is clipped at 260 wide instead.
 */
export class MyShoppingHomeOrderCardUI extends pageLayout(
  'me.myShopping.MyShoppingHomeOrderCard',
  view({ width: 436, height: 152 }, [
    image({ skin: `${dir}/img_order.png` }),
    box({ x: 16, y: 14, width: 116, height: 116 }, [
      image({ var: 'imgGoods', skin: `${dir}/img_icon.png`, width: 116, height: 116 }),
      image({ var: 'iconStatus', visible: false }),
    ]),
    label({ var: '_lab_name', fontSize: 27, bold: true, color: ink, x: 150, y: 18 }, [
      script('components/LengthLimitedText', { maxLength: 6 }),
    ]),
    label({ var: 'txtCount', fontSize: 24, color: soft, right: 22, y: 20 }),
    label({ var: 'txtSpecs', fontSize: 21, color: soft, overflow: 'hidden', width: 260, x: 150, y: 58 }),
    label({ text: '实付： ', fontSize: 24, color: soft, x: 150, y: 96 }),
    label({ var: '_lab_price', fontSize: 27, bold: true, color: '#e5483a', x: 220, y: 94 }),
  ]),
) {}
