import { box, type Element, view } from '../../../../engine'
import { backButton } from '../../layouts/backButton'

/** A scene of the pet, under the way back and the menu that all of them have. */
export const scene = <const C extends readonly Element[]>(back: { x: number; y: number }, child: C) =>
  view({ isPage: true }, [
    ...child,
    backButton('btnBreak', { anchorX: 0.5, anchorY: 0.5, ...back }),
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
