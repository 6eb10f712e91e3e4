/*
 * Lays out the shop: a top bar, a hidden tab with two entries, and a large lower box for the
 * content. Plans and goods lie over each other in one panel, with a shared label for an empty
 * shop, and `MallHome` shows what belongs to the chosen tab.
 */
import { box, button, image, label, list, pageLayout, panel, radio, tab, view } from '../../../engine'
import { ink, press, soft, yellowButton } from '../../common/layouts/look'
import { back, ground, plans, user } from '../../common/shop/layouts/parts'
import { ShopPage } from '../../common/shop/ShopPage'

const dir = 'pages/mall/image'
/**
 * Both entries start hidden; `reqGoodsList` shows the goods entry once there is something to sell.
 */
const hiddenTab = {
  skin: `${dir}/btn_tab.png`,
  labelSize: 26,
  labelBold: true,
  labelColor: ink,
  visible: false,
} as const

/**
 * Several values are tied to `MallHome`. Its `COLUMNS` and `SPACE` repeat `repeatX` 3 and `spaceX`
 * 45, and its `BOX_BOTTOM_INIT_TOP` repeats the lower box's top of 130, where the slide ends. The
 * order of the radios matters too, as index 0 is read as courses.
 */
export class MallHomeUI extends pageLayout(
  'mall.MallHome',
  view({}, [
    ground,
    box({ var: 'boxTop', left: 0, right: 0, height: 120 }, [
      back,
      user,
      button(
        {
          var: 'btnMustRead',
          ...yellowButton,
          label: '购买必读',
          labelPadding: '0,0,8,40',
          width: 226,
          height: 76,
          right: 30,
          top: 28,
        },
        [image({ skin: `${dir}/icon_must_read.png`, x: 24, centerY: -4 }), ...press],
      ),
    ]),
    tab({ var: 'tab', x: 30, y: 190, visible: false }, [
      radio({ var: 'item0', ...hiddenTab, label: '课程' }),
      radio({ var: 'item1', ...hiddenTab, label: '商品', y: 91 }),
    ]),
    box({ var: 'boxBottom', left: 139, right: 139, top: 130, bottom: 0 }, [
      image({ skin: `${dir}/img_ground.png`, sizeGrid: '60,60,60,60', left: 0, right: 0, top: 0, bottom: 0 }),
      panel({ var: 'panel', left: 0, right: 0, top: 25, bottom: 0 }, [
        box({ var: 'boxCourse', left: 0, right: 0, top: 0, bottom: 0, visible: false }, plans),
        box({ var: 'boxGoods', left: 0, right: 0, top: 0, bottom: 0 }, [
          list({
            var: 'goodsList',
            itemRender: 'view/mall/MallItem',
            left: 30,
            right: 30,
            top: 50,
            bottom: 0,
            repeatX: 3,
            spaceX: 45,
            spaceY: 35,
            vScrollBarSkin: '',
            elasticEnabled: true,
          }),
        ]),
        label({
          var: 'lab_no_list',
          text: '暂无商品内容',
          fontSize: 40,
          bold: true,
          color: soft,
          centerX: 0,
          y: 120,
          visible: false,
        }),
      ]),
    ]),
  ]),
  ShopPage,
) {}
