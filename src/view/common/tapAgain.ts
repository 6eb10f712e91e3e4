import { Label, type Node } from '../../engine'
import { ink } from './layouts/look'

export const TAP_AGAIN = '点一下屏幕再试一次'

const words = {
  text: TAP_AGAIN,
  fontSize: 34,
  bold: true,
  color: '#ffffff',
  stroke: 6,
  strokeColor: ink,
  centerX: 0,
  bottom: 90,
} as const

/** For a page without a button whose next page can't be had: a tap tries again, and the page says so. */
export function tapAgain(page: Node, again: () => unknown): void {
  if (page.destroyed) return
  const offer = page.addChild(Object.assign(new Label(), words))
  page.once('click', page, () => {
    offer.destroy()
    again()
  })
}
