import { image, pageLayout, view } from '../../../engine'
import { closeMark, dim, press } from '../../common/layouts/look'
import { goodsTile, prices, separator, way } from './parts'

export class PayOrdersPanelUI extends pageLayout(
  'pay.PayOrdersPanel',
  view({}, [
    image({ var: '_bg', ...dim, alpha: 0.5 }),
    image({ skin: 'pages/pay/image/img_dialog.png', centerX: 0, centerY: 0 }, [
      goodsTile,
      ...prices,
      separator(310),
      way('btnAliPay', 'alipay', { centerX: 0, y: 362 }),
      way('btnWeChat', 'wechat', { centerX: 130, y: 362, visible: false }),
      image({ var: 'btnBack', ...closeMark, right: 0, y: 18 }, press),
    ]),
  ]),
) {}
