/*
 * Lays out the address panel: a dimmed background, a titled box in the middle, and a back button
 * outside that box. The box holds the address list and the address form in the same place, and the
 * form starts hidden.
 */
import { box, button, image, label, list, pageLayout, view } from '../../../engine'
import { backFace, backPlate } from '../../common/layouts/backButton'
import { blueButton, dim, press, yellowButton } from '../../common/layouts/look'
import { ribbon, ribbonText } from '../../common/layouts/ribbon'

/**
 * Stretches list and form over the whole box, so that showing one in place of the other moves
 * nothing.
 */
const mode = { left: 0, right: 0, top: 0, bottom: 0 } as const

/**
 * The middle anchor lets the opening tween grow the box from its centre. Four rows need 4 * 82 + 3
 * * 15 = 373, just over the list's 370.
 */
export class MallAddressPanelUI extends pageLayout(
  'mall.MallAddressPanel',
  view({}, [
    image({ ...dim, alpha: 0.8 }),
    box({ var: '_box_container', width: 1180, height: 534, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }, [
      image({ skin: 'pages/mall/image/img_panel.png', sizeGrid: '60,60,60,60', left: 0, right: 0, top: 0, bottom: 0 }),
      image({ ...ribbon, y: -40 }, [label({ text: '地址详情', ...ribbonText })]),
      box({ var: '_box_addressList', ...mode }, [
        list({
          var: '_list_address',
          itemRender: 'view/mall/AddressListItem',
          x: 51,
          y: 44,
          width: 1078,
          height: 370,
          repeatX: 1,
          spaceY: 15,
          vScrollBarSkin: '',
          elasticEnabled: true,
        }),
        button({ var: '_bt_addAdress', ...blueButton, label: '添加地址', centerX: -150, bottom: 34 }, press),
        button({ var: 'btnConfirm', ...yellowButton, label: '确认', centerX: 150, bottom: 34 }, press),
      ]),
      box({ var: '_box_addressDetail', ...mode, visible: false }, [
        box({ var: 'form', runtime: 'view/common/AddressForm', centerX: 0, y: 64 }),
      ]),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
) {}
