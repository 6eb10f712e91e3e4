/*
 * Lays out the details of one product: a scrolling panel between a ribbon above and a buy button
 * below, with a back button over all. Inside the panel stand the picture, the prices, the row that
 * leads to the specs and the pictures about the goods. The page code fills the members that have a
 * `var`, and the buy button lies outside the panel so that it keeps its place while the rest
 * scrolls.
 */
import { box, button, image, label, pageLayout, panel, view } from '../../../engine'
import { backFace, backPlate } from '../../common/layouts/backButton'
import { ink, press, soft, yellowButton } from '../../common/layouts/look'
import { ribbon, ribbonText } from '../../common/layouts/ribbon'
import { glitter } from '../../common/shop/layouts/parts'

const dir = 'pages/mall/image'

/**
 * The panel is 750 - 114 - 120 = 516 high and its content 835, so it scrolls even before pictures
 * arrive. `boxRecommend` has no height here, and `box_container` must grow by the height of the
 * pictures or they could not be scrolled to. The old price has no x, and its line has width 0,
 * because both depend on how long the price texts turn out; the old price stays hidden until it is
 * wanted.
 */
export class ProductDetailsUI extends pageLayout(
  'mall.ProductDetails',
  view({}, [
    image({ var: '_box_bg', skin: `${dir}/img_grey.png`, left: 0, right: 0, top: 0, bottom: 0 }),
    box({ var: 'box', left: 0, right: 0, height: 750 }, [
      image({ skin: `${dir}/img_details.png`, sizeGrid: '60,60,60,60', width: 1244, centerX: 0, top: 88, bottom: 90 }),
      image({ ...ribbon, y: 28 }, [label({ text: '详情', ...ribbonText })]),
      panel(
        { var: '_panel', width: 1200, centerX: 0, top: 114, bottom: 120, vScrollBarSkin: '', elasticEnabled: true },
        [
          box({ var: 'box_container', width: 1200, height: 835 }, [
            box({ x: 11, width: 1178, height: 395 }, [image({ var: 'imgGoods', centerX: 0 })]),
            box({ x: 0, y: 390, width: 1200, height: 100 }, [
              label({
                var: '_label_produce_name',
                fontSize: 40,
                bold: true,
                color: ink,
                align: 'right',
                overflow: 'hidden',
                x: 58,
                y: 26,
                width: 500,
              }),
              label({ var: '_label_produce_price', fontSize: 40, bold: true, color: '#e5483a', x: 583, y: 26 }),
              label({ var: '_label_produce_price_old', fontSize: 25, color: soft, y: 40, visible: false }, [
                image({ var: 'priceLine', skin: `${dir}/img_line.png`, height: 2, width: 0, y: 15 }),
              ]),
            ]),
            image(
              {
                var: '_box_select_specs',
                skin: `${dir}/img_select.png`,
                sizeGrid: '30,30,30,30',
                x: 10,
                y: 498,
                width: 1180,
                height: 100,
              },
              [
                label({ text: '选择', fontSize: 32, bold: true, color: soft, x: 40, centerY: -3 }),
                label({
                  var: '_label_specs',
                  text: '未选择',
                  fontSize: 32,
                  bold: true,
                  color: ink,
                  x: 140,
                  centerY: -3,
                }),
                image({ skin: `${dir}/icon_arrow.png`, right: 36, centerY: -3 }),
                ...press,
              ],
            ),
            box({ var: '_box_produce', x: 9, y: 608, width: 1182, height: 214 }, [
              image({ skin: `${dir}/img_about.png`, centerX: 0, y: 26 }),
              label({ text: '商品介绍', fontSize: 36, bold: true, color: ink, centerX: 0, y: 32 }),
              label({
                var: '_not_procude',
                text: '暂无商品介绍',
                fontSize: 30,
                color: soft,
                centerX: 0,
                y: 120,
                visible: false,
              }),
              box({ var: 'boxRecommend', left: 140, right: 140, y: 100 }),
            ]),
          ]),
        ],
      ),
      button({ var: '_btn_buy', ...yellowButton, label: '立即购买', centerX: 0, bottom: 30 }, [glitter, ...press]),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
) {}
