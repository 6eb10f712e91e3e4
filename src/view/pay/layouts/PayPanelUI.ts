import { box, image, label, pageLayout, view } from '../../../engine'
import { closeMark, dim, press } from '../../common/layouts/look'
import { goodsTile, orange, prices, separator, waiting, way } from './parts'

const dir = 'pages/pay/image'

/** The buttons are named after the view that they stand in. */
const ways = <const V extends 'Discount' | 'Simple'>(name: V, y: number) =>
  [
    way(`btnAliPay${name}`, 'alipay', { centerX: -130, y }),
    way(`btnApplePay${name}`, 'apple', { centerX: 0, y }),
    way(`btnWeChat${name}`, 'wechat', { centerX: 130, y }),
    waiting(`boxPaying${name}`, { y: y + 30 }),
  ] as const

const dialog = { centerX: 0, centerY: 0, visible: false } as const
const close = { ...closeMark, right: 0, y: 18 } as const

export class PayPanelUI extends pageLayout(
  'pay.PayPanel',
  view({}, [
    image({ var: '_bg', ...dim, alpha: 0.5 }),
    box({ var: '_box_container', left: 0, right: 0, top: 0, bottom: 0, anchorX: 0.5, anchorY: 0.5 }, [
      image({ var: 'boxDiscount', skin: `${dir}/img_dialog.png`, ...dialog }, [
        goodsTile,
        ...prices,
        separator(310),
        ...ways('Discount', 362),
        image({ var: 'btnCloseDiscount', ...close }, press),
      ]),
      image({ var: 'boxSimple', skin: `${dir}/img_dialog_simple.png`, ...dialog }, [
        label({ var: 'txtMoney', fontSize: 42, ...orange, align: 'center', centerX: 0, y: 116 }),
        separator(196),
        ...ways('Simple', 250),
        image({ var: 'btnCloseSimple', ...close }, press),
      ]),
      image({ var: 'loadingBox', ...dim, skin: `${dir}/img_cover.png`, visible: false }, [
        image({
          var: 'loadingIcon',
          skin: 'common/image/img_load.png',
          anchorX: 0.5,
          anchorY: 0.5,
          centerX: 0,
          centerY: 0,
          width: 110,
          height: 110,
        }),
      ]),
    ]),
  ]),
) {}
