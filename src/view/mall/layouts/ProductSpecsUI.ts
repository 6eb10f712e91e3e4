/*
 * Lays out the popup in which a parent picks a spec and a quantity. Six spec buttons are made once
 * when the module loads and go hidden into `_box_class`; the page shows as many as the goods have
 * and marks one as chosen. The quantity row, the confirm button and the close mark stand below or
 * around them.
 */
import { box, button, image, label, pageLayout, view } from '../../../engine'
import { closeMark, dim, ink, press, soft, yellowButton } from '../../common/layouts/look'

const dir = 'pages/mall/image'
/**
 * Shared by the minus and plus buttons, which add only their name, sign and x and so stay level.
 */
const stepper = {
  skin: `${dir}/btn_step.png`,
  labelSize: 44,
  labelBold: true,
  labelColor: '#ffffff',
  labelPadding: '0,0,8,0',
  y: 12,
} as const

/** The first specs of a long list stand in the second row. */
const places = [
  [440, 80],
  [240, 80],
  [40, 80],
  [40, 13],
  [240, 13],
  [440, 13],
] as const
/** The chosen one looks larger. */
const specs = places.map(([x, y]) =>
  button({ width: 175, height: 57, x, y, visible: false }, [
    image({ skin: `${dir}/btn_spec.png`, width: 175, height: 57 }),
    image({ skin: `${dir}/btn_spec_chosen.png`, x: -5, y: -5, width: 185, height: 67, visible: false }),
    label({ fontSize: 26, bold: true, centerX: 0, centerY: -2 }),
    ...press,
  ]),
)

/**
 * The spec buttons have no `var`, so they are found by their order, and so are their children: 0
 * is the plain face, 1 the chosen face, 2 the label. The second row ends at 80 + 57 = 137, below
 * the 87 of `_box_2`, so more than three specs need a taller popup. The quantity row hangs from
 * the bottom and moves down with it.
 */
export class ProductSpecsUI extends pageLayout(
  'mall.ProductSpecs',
  view({}, [
    image({ var: '_bg', ...dim, alpha: 0.5 }),
    box({ var: '_box_content', width: 920, height: 584, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }, [
      image({ skin: `${dir}/img_popup.png`, sizeGrid: '112,60,60,60', left: 0, right: 0, top: 0, bottom: 0 }),
      label({
        var: '_label_product_name',
        fontSize: 34,
        bold: true,
        color: '#ffffff',
        stroke: 5,
        strokeColor: '#2f86bd',
        align: 'center',
        overflow: 'shrink',
        width: 640,
        centerX: 0,
        y: 20,
      }),
      image({ var: '_img_product', x: 70, y: 100, width: 251.5, height: 141.5 }),
      image({ skin: `${dir}/img_divider.png`, x: 346, y: 106, height: 130 }),
      label({ var: '_label_price', fontSize: 40, bold: true, color: '#e5483a', x: 372, y: 112 }),
      label({ var: '_label_sel', fontSize: 40, color: ink, overflow: 'shrink', x: 372, y: 178, width: 490 }),
      image(
        {
          var: '_box_2',
          skin: `${dir}/img_row.png`,
          sizeGrid: '30,30,30,30',
          width: 804,
          height: 87,
          centerX: 0,
          y: 272,
        },
        [
          label({ text: '分类', fontSize: 30, bold: true, color: soft, x: 34, y: 22 }),
          box({ var: '_box_class', x: 150, width: 640 }, specs),
        ],
      ),
      image({ skin: `${dir}/img_row.png`, sizeGrid: '30,30,30,30', width: 804, height: 88, centerX: 0, bottom: 105 }, [
        label({ text: '购买数量', fontSize: 30, bold: true, color: soft, x: 34, y: 22 }),
        button({ var: '_btn_reduce', ...stepper, label: '-', x: 520 }, press),
        label({
          var: '_label_num',
          text: '1',
          fontSize: 34,
          bold: true,
          color: ink,
          align: 'center',
          x: 600,
          y: 20,
          width: 80,
        }),
        button({ var: '_btn_plus', ...stepper, label: '+', x: 700 }, press),
      ]),
      button({ var: '_btn_result', ...yellowButton, label: '确定', height: 72, centerX: 0, bottom: 21 }, press),
      button({ var: '_btn_back', ...closeMark }, press),
    ]),
  ]),
) {}
