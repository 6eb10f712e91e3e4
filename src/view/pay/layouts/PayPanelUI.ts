/*
 * Lays out the payment panel in two variants, one with goods and both prices, one with just the
 * sum, and a loading cover. Both variants take their buttons from `ways`, which adds the name of
 * the variant, so that `btnAliPayDiscount` and `btnAliPaySimple` can live as members of one class.
 */
import { box, image, label, pageLayout, view } from '../../../engine'
import { closeMark, dim, press } from '../../common/layouts/look'
import { ribbon, ribbonText } from '../../common/layouts/ribbon'
import { buyNow, dialog, goodsTile, HEAD, orange, prices, separator, waiting, way } from './parts'

const dir = 'pages/pay/image'

/** The buttons are named after the view that they stand in. */
const ways = <const V extends 'Discount' | 'Simple'>(name: V, y: number) =>
  [
    way(`btnAliPay${name}`, 'alipay', { centerX: -130, y }),
    way(`btnApplePay${name}`, 'apple', { centerX: 0, y }),
    way(`btnWeChat${name}`, 'wechat', { centerX: 130, y }),
    waiting(`boxPaying${name}`, { y: y + 30 }),
  ] as const

/**
 * The two variants and the cover all start hidden, so nothing but the dimmed ground shows until
 * the page picks a variant. The cover is the last child and so lies over either variant. The ways
 * to pay stand 130 apart, at -130, 0 and 130, and a page that hides some of them has to place the
 * rest itself.
 */
export class PayPanelUI extends pageLayout(
  'pay.PayPanel',
  view({}, [
    image({ var: '_bg', ...dim, alpha: 0.5 }),
    box({ var: '_box_container', left: 0, right: 0, top: 0, bottom: 0, anchorX: 0.5, anchorY: 0.5 }, [
      image({ var: 'boxDiscount', ...dialog(860, 504), visible: false }, [
        buyNow,
        goodsTile,
        ...prices,
        separator(274),
        ...ways('Discount', 326),
        image({ var: 'btnCloseDiscount', ...closeMark }, press),
      ]),
      image({ var: 'boxSimple', ...dialog(720, 394), visible: false }, [
        image({ ...ribbon, y: HEAD }, [label({ text: '支付选择', ...ribbonText })]),
        label({ var: 'txtMoney', fontSize: 42, ...orange, align: 'center', centerX: 0, y: 80 }),
        separator(160),
        ...ways('Simple', 214),
        image({ var: 'btnCloseSimple', ...closeMark }, press),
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
