/*
 * Lays out the shopping page: a panel of orders and a panel of addresses in the same place, and a
 * bar with a button for either. Both panels start hidden, so the code behind the page has to show
 * the one that is wanted. The form for an address lies in a box over the address panel and has its
 * own mark for closing.
 */
import { box, button, image, label, list, pageLayout, script, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { closeMark, ink, press, yellowButton } from '../../../common/layouts/look'
import { FriendPage } from '../../FriendPage'
import { bar, barButton, friendBox, ground, marksChosen, panel } from '../../layouts/parts'

const dir = 'pages/me/myShopping/myShoppingHome/image'
/** Bears its title over the upper edge. */
const frame = (picture: string) => image({ skin: `${dir}/${picture}.png`, y: -36 })
/**
 * The width shared by both lists: two order cards of 436 with 16 between them make 888, and so
 * does one address card.
 */
const inner = { x: 50, width: 888 } as const

/**
 * The buttons are named type1 to type5 and stand 180 apart. The first starts with the picture
 * ending in `_1`, which agrees with the index 0 and the suffix given to RadioBoxScript below.
 */
const filters = ['全部', '待发货', '待收货', '已完成', '已取消'].map((text, i) =>
  box({ name: `type${i + 1}`, x: i * 180, width: 170, height: 60 }, [
    image({ name: 'img', skin: `${dir}/${i ? 'img_bt' : 'img_bt_1'}.png`, width: 170, height: 60 }),
    label({ text, fontSize: 26, color: ink, centerX: 0, centerY: -2 }),
    ...press,
  ]),
)

/**
 * The detail box comes after the list and fills the whole panel. It swallows taps, so that one
 * beside the fields does not reach an address card behind it.
 */
export class MyShoppingHomeUI extends pageLayout(
  'me.myShopping.MyShoppingHome',
  view({}, [
    box({ var: '_box_container', left: 0, right: 0, top: 0, bottom: 0 }, [ground]),
    box({ var: '_box_orders', ...panel, visible: false }, [
      frame('img_orders'),
      box({ var: '_box_order_option', ...inner, y: 70, visible: false }, [
        ...filters,
        script('view/me/RadioBoxScript', { selectedIdx: 0, imgSelectSkinSuffix: '_1' }),
      ]),
      list({
        var: '_list_orders',
        ...inner,
        y: 74,
        height: 430,
        repeatX: 2,
        spaceX: 16,
        spaceY: 14,
        vScrollBarSkin: '',
        elasticEnabled: true,
      }),
    ]),
    box({ var: '_box_address', ...panel, visible: false }, [
      frame('img_addresses'),
      list({
        var: '_list_address',
        ...inner,
        y: 74,
        height: 340,
        repeatX: 1,
        spaceY: 12,
        vScrollBarSkin: '',
        elasticEnabled: true,
      }),
      box({ var: 'boxAgain', ...inner, y: 74, height: 340 }),
      button({ var: '_bt_addAdress', ...yellowButton, label: '添加地址', centerX: 0, y: 428 }, press),
      box({ var: '_box_addressDetail', width: panel.width, height: panel.height, visible: false, swallow: true }, [
        frame('img_addresses'),
        box({ var: 'form', runtime: 'view/common/AddressForm', x: 54, y: 74 }),
        image({ var: '_bt_closeAddressDetail', ...closeMark }, press),
      ]),
    ]),
    box({ var: '_box_btns', ...bar, centerX: 130, width: 420 }, [
      barButton('_bt_order', `${dir}/img_ddgl.png`, -111),
      barButton('_bt_adress', `${dir}/img_dzgl.png`, 111),
      marksChosen,
    ]),
    friendBox('_ske_bromo', 'pages/me/meHome/animation/bromo.sk', 'stand', 0.2),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
  FriendPage,
) {}
