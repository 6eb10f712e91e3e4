/*
 * Lays out the details of one finished order on a dimmed ground: address, goods with prices, and
 * the order number with a button to copy it. Page code can reach by name the order number, the
 * copy, delete and back buttons.
 */
import { box, button, image, label, pageLayout, view } from '../../../engine'
import { backFace, backPlate } from '../../common/layouts/backButton'
import { blueButton, dim, ink, press, soft } from '../../common/layouts/look'
import { ribbon, ribbonText } from '../../common/layouts/ribbon'

const dir = 'pages/mall/image'
/**
 * The ground of the three rows, which add their own y and height.
 */
const row = { skin: `${dir}/img_row.png`, sizeGrid: '30,30,30,30', width: 1000, centerX: 0 } as const
/**
 * A plain text at a place within its row; it gets no `var`, so page code has no name for it.
 */
const line = (text: string, x: number, y: number) => label({ text, fontSize: 28, color: ink, x, y })

/**
 * `btn_del` starts hidden and takes up no room, since each part here has a fixed place.
 */
export class ShopOrderDetailsUI extends pageLayout(
  'mall.ShopOrderDetails',
  view({}, [
    image({ ...dim, alpha: 0.8 }),
    box({ width: 1100, height: 620, centerX: 0, centerY: 30 }, [
      image({ skin: `${dir}/img_panel.png`, sizeGrid: '60,60,60,60', left: 0, right: 0, top: 0, bottom: 0 }),
      image({ ...ribbon, y: -30 }, [label({ text: '订单详情', ...ribbonText })]),
      label({ text: '已完成', fontSize: 34, bold: true, color: '#dd6f22', centerX: 0, y: 68 }),
      button({ var: 'btn_del', ...blueButton, label: '删除', right: 50, y: 50, visible: false }),
      image({ ...row, y: 124, height: 76 }, [line('小星妈妈  13800000000  浙江 杭州 西湖 文三路 90 号', 34, 18)]),
      image({ ...row, y: 214, height: 180 }, [
        image({ skin: `${dir}/item_bg.png`, x: 30, y: 16, width: 120, height: 142 }),
        line('数学绘本套装', 190, 28),
        line('规格：全十二册', 190, 72),
        line('价格：168元', 190, 116),
        line('优惠：0元', 560, 72),
        line('实付：168元', 560, 116),
      ]),
      image({ ...row, y: 408, height: 130 }, [
        line('订单编号：', 34, 22),
        label({ var: 'lab_orderCode', text: '20210608100001', fontSize: 28, color: soft, x: 180, y: 22 }),
        line('支付时间：2021-06-08 10:00:00', 34, 70),
        button(
          { var: '_btn_copy', ...blueButton, label: '复制', labelSize: 26, width: 130, height: 64, right: 34, y: 28 },
          press,
        ),
      ]),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
) {}
