import { box, image, label } from '../../../engine'
import { ink, press, soft } from '../../common/layouts/look'

/** What the dialogs for paying share. */

const dir = 'pages/pay/image'

export const orange = { bold: true, color: '#ff7a2e' } as const

export const goodsTile = image({ skin: `${dir}/img_tile.png`, x: 56, y: 96 }, [
  image({ var: 'subscriptionIcon', x: 14, y: 14, width: 212, height: 119 }),
  label({
    var: 'subscriptionName',
    fontSize: 26,
    bold: true,
    color: ink,
    align: 'center',
    overflow: 'shrink',
    x: 10,
    y: 146,
    width: 220,
  }),
])

export const prices = [
  label({ var: 'txtPrice1', fontSize: 44, ...orange, x: 330, y: 130 }),
  label({ var: 'txtPrice2', fontSize: 28, color: soft, x: 330, y: 206 }, [
    image({ var: 'priceLine', skin: `${dir}/img_rule.png`, height: 2, y: 17 }),
  ]),
] as const

export const separator = (y: number) =>
  box({ centerX: 0, y, width: 560, height: 40 }, [
    image({ skin: `${dir}/img_rule.png`, left: 0, width: 150, centerY: 0 }),
    label({ text: '请选择支付方式', fontSize: 28, color: soft, centerX: 0, centerY: 0 }),
    image({ skin: `${dir}/img_rule.png`, right: 0, width: 150, centerY: 0 }),
  ])

interface Place {
  centerX: number
  y: number
  visible?: boolean
}

/** For the wheel that turns in place of a button while Apple thinks. */
export const waiting = <const N extends string>(name: N, place: { y: number }) =>
  box({ centerX: 0, width: 80, height: 80, ...place }, [
    box({ var: name, width: 160, height: 160, scaleX: 0.5, scaleY: 0.5 }),
  ])

export const way = <const N extends string>(name: N, picture: string, place: Place) =>
  image({ var: name, skin: `${dir}/btn_${picture}.png`, ...place }, press)
