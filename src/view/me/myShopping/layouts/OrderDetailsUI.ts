/*
 * Lays out the details of an order in a panel that holds two forms, one for lessons and one for
 * goods that come in a parcel. Both are built from the same helpers, so the same value has the
 * same name in either form, and the page can fill them by name without knowing which one it has.
 * Both forms and the delete button start hidden.
 */
import { box, button, image, label, pageLayout, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { ink, press, soft } from '../../../common/layouts/look'
import { ground } from '../../layouts/parts'

const dir = 'pages/me/OrderDetails/image'
/**
 * Where the right column begins in both forms.
 */
const RIGHT = 470

const caption = (text: string, x: number, y: number) => label({ text, fontSize: 26, color: soft, x, y })
/**
 * The name is what the page looks a label up by, so it must match a key of the texts written
 * there. A long value shrinks to its width.
 */
const value = (name: string, x: number, y: number, width: number) =>
  label({ name, fontSize: 26, bold: true, color: ink, overflow: 'shrink', valign: 'middle', x, y, width, height: 32 })
/**
 * The value starts where the caption ends, counted as 26 for each character, the font size. The
 * five characters of 订单编号： at 470 put the number at 600.
 */
const line = (text: string, name: string, x: number, y: number, width = 240) => [
  caption(text, x, y),
  value(name, x + text.length * 26, y, width),
]

const prices = (x: number, y: number) => [
  ...line('价格：', 'orderAmount', x, y),
  ...line('优惠：', 'discountAmount', x, y + 46),
  ...line('实付：', 'paidAmount', x, y + 92),
]

/**
 * With a width of 230 the order number ends at 830, which leaves 20 before the copy button at 850.
 * The time of payment has no button beside it and may be wider.
 */
const number = (y: number) => [
  ...line('订单编号：', 'orderNum', RIGHT, y, 230),
  button(
    {
      name: 'copy_btn',
      skin: `${dir}/btn_copy.png`,
      label: '复制',
      labelSize: 24,
      labelBold: true,
      labelColor: '#ffffff',
      labelPadding: '0,0,5,0',
      x: 850,
      y: y - 8,
    },
    press,
  ),
  ...line('支付时间：', 'payTime', RIGHT, y + 56, 320),
]

const form = { x: 0, y: 96, width: 989, height: 410, visible: false } as const
const picture = { name: 'showIcon', skin: `${dir}/img_icon.png`, width: 150, height: 150 } as const

/**
 * The panel is anchored at its centre, so it grows from the middle when the page opens.
 */
export class OrderDetailsUI extends pageLayout(
  'me.myShopping.OrderDetails',
  view({}, [
    ground,
    box({ var: 'box_con', width: 989, height: 534, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }, [
      image({ skin: `${dir}/img_panel.png` }),
      image({ skin: `${dir}/img_title.png`, centerX: 0, y: -30 }),
      label({ var: 'statusText', text: '已完成', fontSize: 32, bold: true, color: '#dd6f22', centerX: 0, y: 56 }),
      image({ var: 'btn_delete', skin: `${dir}/btn_delete.png`, x: 820, y: 38, visible: false }, press),
      box({ var: '_virtural', ...form }, [
        image({ ...picture, x: 159, y: 26 }),
        label({
          name: 'goodsName',
          fontSize: 26,
          bold: true,
          color: ink,
          align: 'center',
          overflow: 'shrink',
          x: 54,
          y: 184,
          width: 360,
        }),
        ...prices(70, 236),
        ...number(40),
        ...line('生效时间：', 'ordertime', RIGHT, 236, 330),
      ]),
      box({ var: '_entity', ...form }, [
        image({ skin: `${dir}/img_strip.png`, x: 34, y: 0 }, [
          image({ skin: `${dir}/img_place.png`, x: 14, y: 8 }),
          label({
            var: 'addressLine',
            name: 'addressee',
            fontSize: 25,
            color: ink,
            wordWrap: true,
            x: 64,
            y: 12,
            width: 830,
          }),
          label({ name: 'mobile', visible: false }),
          label({ name: 'fullAddress', visible: false }),
        ]),
        image({ ...picture, x: 58, y: 72, width: 120, height: 120 }),
        value('goodsName', 196, 88, 228),
        value('quantity', 196, 134, 228),
        ...line('规格：', 'attribute', 58, 202, 290),
        ...prices(58, 248),
        ...number(92),
      ]),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
) {}
