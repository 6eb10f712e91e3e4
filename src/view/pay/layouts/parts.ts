/*
 * Gives the payment dialogs their common pieces, so that they look alike and name their members
 * alike. The constants go into a layout as they are, while the functions take a name or a place,
 * because one dialog can need the same piece several times. Where a place is spread last, it wins
 * over the defaults.
 */
import { box, type Element, image, label, shape } from '../../../engine'
import { ink, press, sheet, soft } from '../../common/layouts/look'

/** What the dialogs for paying share. */

const dir = 'pages/pay/image'

/**
 * Centred on the page, with the skin and grid of the common sheet; the caller gives the size.
 */
export const dialog = (width: number, height: number) =>
  ({ skin: sheet.skin, sizeGrid: sheet.sizeGrid, width, height, centerX: 0, centerY: 0 }) as const
/** Where a title lies over the upper edge of a dialog. */
export const HEAD = -36
export const buyNow = image({ skin: `${dir}/img_buy_now.png`, centerX: 0, y: HEAD })

export const orange = { bold: true, color: '#ff7a2e' } as const

export const goodsTile = image({ skin: `${dir}/img_tile.png`, x: 56, y: 60 }, [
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

/**
 * `priceLine` has no width here. The page must set it to fit the text of `txtPrice2`.
 */
export const prices = [
  label({ var: 'txtPrice1', fontSize: 44, ...orange, x: 330, y: 94 }),
  label({ var: 'txtPrice2', fontSize: 28, color: soft, x: 330, y: 170 }, [
    image({ var: 'priceLine', skin: `${dir}/img_rule.png`, height: 2, y: 17 }),
  ]),
] as const

const rule = (side: object): Element => image({ skin: `${dir}/img_rule.png`, width: 150, centerY: 0, ...side })
export const dashes = (side: object): Element =>
  label({ text: '- - - - - -', fontSize: 28, color: soft, centerY: 0, ...side })

/**
 * `line` is called once for each side, so another drawing such as `dashes` can take the place of
 * `rule`.
 */
export const separator = (y: number, line = rule) =>
  box({ centerX: 0, y, width: 560, height: 40 }, [
    line({ left: 0 }),
    label({ text: '请选择支付方式', fontSize: 28, color: soft, centerX: 0, centerY: 0 }),
    line({ right: 0 }),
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

/**
 * The area for taps is wider than the picture by 27 on both sides, 96 + 54 = 150, and its height
 * of 132 takes in the caption at 98.
 */
export const way = <const N extends string>(name: N, picture: string, place: Place) =>
  image({ var: name, skin: `${dir}/btn_${picture}.png`, width: 96, height: 92, ...place }, [
    image({ skin: `${dir}/img_${picture}.png`, centerX: 0, y: 98 }),
    shape({ renderType: 'hit', x: -27, width: 150, height: 132 }),
    ...press,
  ])
