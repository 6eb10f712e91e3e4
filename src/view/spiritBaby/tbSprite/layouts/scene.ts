import { box, type Element, view } from '../../../../engine'
import { backButton } from '../../layouts/backButton'

export const wayBack = (x: number, y: number) => backButton('btnBreak', { anchorX: 0.5, anchorY: 0.5, x, y })

/** A scene of the pet, under the menu that all of them have. */
export const scene = <const C extends readonly Element[]>(child: C) =>
  view({ isPage: true }, [
    ...child,
    box({
      var: '_menu',
      runtime: 'view/spiritBaby/tbSprite/MenuMode',
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
      mouseThrough: true,
    }),
  ] as const)
