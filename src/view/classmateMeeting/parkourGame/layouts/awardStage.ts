/*
 * Gives the elements of a backdrop that fills its parent. The right decoration is the left one
 * mirrored by a negative scaleX; scale changes the decorations, not the background.
 */
import { image } from '../../../../engine'
import { pictures } from '../../people'

const padding = { skin: `${pictures}/result_padding.png`, bottom: 0 } as const

/** Where prizes are given, decorated in its lower corners. */
export const awardStage = (scale = 1) =>
  [
    image({ skin: `${pictures}/result_bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
    image({ ...padding, left: 0, scaleX: scale, scaleY: scale }),
    image({ ...padding, right: 0, scaleX: -scale, scaleY: scale }),
  ] as const
