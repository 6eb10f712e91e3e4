/*
 * Lays out the page that confirms an order: address, goods with spec and prices, coupons and a
 * message to the seller, one row under the other, then the button that submits. The address row is
 * itself a button that leads to the addresses, and its text says that there is none until the page
 * puts one in.
 */
import { box, button, image, label, pageLayout, textInput, view } from '../../../engine'
import { backFace, backPlate } from '../../common/layouts/backButton'
import { dim, ink, press, soft, yellowButton } from '../../common/layouts/look'
import { ribbon, ribbonText } from '../../common/layouts/ribbon'

const dir = 'pages/mall/image'
/**
 * What the rows share. Each adds its own y and height, and the next begins 10 lower: 68 + 82 + 10
 * = 160, then 160 + 193 + 10 = 363.
 */
const row = { skin: `${dir}/img_row.png`, sizeGrid: '30,30,30,30', width: 1192, centerX: 0 } as const
/**
 * The heading at the left of a row, centred on the row's height whatever that is.
 */
const caption = (text: string) => label({ text, fontSize: 30, bold: true, color: soft, x: 34, centerY: -3 })

/**
 * `txtMsg` takes at most 50 characters, the number its prompt names, so change both together. The
 * submit button's own width, height and label size must come after `...yellowButton`, or the
 * shared values would win.
 */
export class ShopConfirmOrderUI extends pageLayout(
  'mall.ShopConfirmOrder',
  view({}, [
    image({ ...dim, alpha: 0.8 }),
    box({ var: '_box_bg', width: 1300, height: 700, centerX: 0 }, [
      image({ skin: `${dir}/img_panel.png`, sizeGrid: '60,60,60,60', left: 0, right: 0, top: 24, bottom: 16 }),
      image({ ...ribbon, y: -24 }, [label({ text: '确认订单', ...ribbonText })]),
      image({ var: '_box_select_specs', ...row, y: 68, height: 82 }, [
        label({
          var: '_label_adr',
          text: '未添加地址',
          fontSize: 30,
          color: soft,
          align: 'center',
          width: 1000,
          centerX: 0,
          centerY: -3,
        }),
        image({ skin: `${dir}/icon_arrow.png`, right: 34, centerY: -3 }),
        ...press,
      ]),
      image({ var: '_box_specs', ...row, y: 160, height: 193 }, [
        image({ var: 'showIcon', x: 30, y: 22, width: 250, height: 140 }),
        label({
          var: 'txtGoodsName',
          fontSize: 32,
          bold: true,
          color: ink,
          overflow: 'shrink',
          x: 304,
          y: 40,
          width: 320,
        }),
        label({ text: '已选：', fontSize: 28, color: soft, x: 304, y: 102 }),
        label({ var: 'txtSpecsName', fontSize: 28, color: ink, overflow: 'shrink', x: 388, y: 102, width: 236 }),
        image({ skin: `${dir}/img_divider.png`, x: 650, y: 26, height: 132 }),
        label({ var: 'txtPrice', fontSize: 32, color: ink, x: 700, y: 40 }),
        label({ var: 'txtTotalPrice', fontSize: 36, bold: true, color: '#e5483a', x: 700, y: 98 }),
      ]),
      image({ ...row, y: 363, height: 82 }, [
        caption('优惠券'),
        label({ text: '暂无可用', fontSize: 30, color: soft, right: 40, centerY: -3 }),
      ]),
      image({ ...row, y: 455, height: 82 }, [
        caption('买家留言'),
        textInput({
          var: 'txtMsg',
          prompt: '请输入留言（50字以内）',
          promptColor: '#b59a76',
          maxChars: 50,
          fontSize: 30,
          color: ink,
          x: 220,
          y: 8,
          width: 916,
          height: 60,
        }),
      ]),
      button(
        {
          var: '_btn_result',
          ...yellowButton,
          width: 265,
          height: 91,
          labelSize: 42,
          label: '提交订单',
          centerX: 0,
          bottom: 63,
        },
        press,
      ),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
) {}
