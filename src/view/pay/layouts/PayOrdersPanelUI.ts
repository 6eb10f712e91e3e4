/*
 * Lays out the dialog that pays for an order, put together from the shared parts. AliPay stands in
 * the middle, and WeChat is there but hidden until a page shows it.
 */
import { image, pageLayout, view } from '../../../engine'
import { closeMark, dim, press } from '../../common/layouts/look'
import { buyNow, dashes, dialog, goodsTile, prices, separator, way } from './parts'

export class PayOrdersPanelUI extends pageLayout(
  'pay.PayOrdersPanel',
  view({}, [
    image({ var: '_bg', ...dim, alpha: 0.5 }),
    image(dialog(860, 504), [
      buyNow,
      goodsTile,
      ...prices,
      separator(274, dashes),
      way('btnAliPay', 'alipay', { centerX: 0, y: 326 }),
      way('btnWeChat', 'wechat', { centerX: 130, y: 326, visible: false }),
      image({ var: 'btnBack', ...closeMark }, press),
    ]),
  ]),
) {}
