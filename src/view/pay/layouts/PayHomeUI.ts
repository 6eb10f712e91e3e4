/*
 * Lays out the page that sells plans: a bar of 120 with the way back and the user, and below it a
 * framed panel with the plans. `ShopPage` brings the behaviour.
 */
import { box, image, pageLayout, panel, view } from '../../../engine'
import { back, ground, plans, user } from '../../common/shop/layouts/parts'
import { ShopPage } from '../../common/shop/ShopPage'

export class PayHomeUI extends pageLayout(
  'pay.PayHome',
  view({}, [
    ground,
    box({ var: 'boxTop', left: 0, right: 0, height: 120 }, [back, user]),
    panel({ var: 'panel', left: 109, right: 109, y: 130, height: 600 }, [
      image({ skin: 'common/image/img_boarder_1.png', sizeGrid: '60,60,60,60', left: 0, right: 0, top: 0, bottom: 0 }),
      ...plans,
    ]),
  ]),
  ShopPage,
) {}
