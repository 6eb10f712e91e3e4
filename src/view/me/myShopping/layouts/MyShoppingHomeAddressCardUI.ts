/*
 * Lays out one address row of 888 by 122, with name and phone on the upper line, the default mark
 * and the address below them, and the pen at the right.
 */
import { image, label, pageLayout, view } from '../../../../engine'
import { ink, press, soft } from '../../../common/layouts/look'

const dir = 'pages/me/myShopping/myShoppingHome/image'

/**
 * The address is held 263 from the right edge, so its width decides where it starts: 597 gives 28,
 * and 515 gives 110, which leaves the mark at 28 its room.
 */
export class MyShoppingHomeAddressCardUI extends pageLayout(
  'me.myShopping.MyShoppingHomeAddressCard',
  view({ width: 888, height: 122 }, [
    image({ skin: `${dir}/img_address.png` }),
    label({ var: '_lab_name', fontSize: 28, bold: true, color: ink, overflow: 'hidden', x: 28, y: 14, width: 200 }),
    label({ var: '_lab_phone', fontSize: 26, color: ink, x: 240, y: 15 }),
    image({ var: '_img_default', skin: `${dir}/img_default.png`, x: 28, y: 56, visible: false }, [
      label({ text: '默认', fontSize: 20, bold: true, color: '#ffffff', centerX: 0, centerY: -2 }),
    ]),
    label({
      var: '_lab_address',
      fontSize: 22,
      color: soft,
      wordWrap: true,
      overflow: 'hidden',
      right: 263,
      y: 56,
      width: 597,
      height: 54,
    }),
    image({ var: '_bt_modify', skin: `${dir}/btn_pen.png`, x: 794, y: 24 }, press),
  ]),
) {}
