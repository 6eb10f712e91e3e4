/*
 * Lays out the card of one plan: its price, the cost per month, a button, a hidden tag for a
 * discount and a place for the wheel. The page fills in the texts through the members and swaps
 * the button for `boxPaying` while a payment is under way.
 */
import { box, image, label, pageLayout, view } from '../../../engine'
import { press, soft } from '../../common/layouts/look'
import { glitter } from '../../common/shop/layouts/parts'
import { waiting } from './parts'

const dir = 'pages/pay/image'
/**
 * Used twice in the same place: the member `bg` lies over a fixed picture of the same size.
 */
const card = { skin: `${dir}/subscribe_bg.png`, width: 235, height: 353 } as const
const white = { bold: true, color: '#ffffff' } as const

/**
 * The `hit` box in `btnBuy` starts 278 above the button, so that a tap on the card above it buys
 * as well.
 */
export class SubscribeItemUI extends pageLayout(
  'pay.SubscribeItem',
  view({ width: 235, height: 362 }, [
    box({ y: 9, width: 235, height: 353 }, [
      image(card),
      image({ var: 'bg', ...card }),
      image({ skin: `${dir}/icon_money.png`, x: 14, y: 184 }),
      label({ var: 'txtCurrentPrice', fontSize: 30, ...white, stroke: 5, strokeColor: '#EF881C', x: 54, y: 184 }),
      box({ var: 'boxMonthCost', width: 160, height: 20, centerX: 0, y: 230 }, [
        label({ var: 'txtMonthCost', fontSize: 18, color: soft, align: 'center', left: 0, right: 0, centerY: 0 }),
      ]),
    ]),
    image({ var: 'btnBuy', skin: `${dir}/btn_buy_now.png`, centerX: 0, bottom: 11 }, [
      box({ renderType: 'hit', x: -20, y: -278, width: 230, height: 358 }),
      glitter,
      ...press,
    ]),
    image({ var: 'imgHot', skin: `${dir}/img_hot.png`, width: 118, height: 62, right: 0, y: 0, visible: false }, [
      label({ var: 'txtDiscounts', fontSize: 28, ...white, y: 10 }),
      label({ var: 'txtZhe', text: '折', fontSize: 20, ...white, y: 17 }),
    ]),
    waiting('boxPaying', { y: 266 }),
  ]),
) {}
