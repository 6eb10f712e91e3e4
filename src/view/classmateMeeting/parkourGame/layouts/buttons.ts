import { blueButton, yellowButton } from '../../../common/layouts/look'
import { pictures } from '../../people'

const size = { width: 202, height: 80, labelSize: 30, labelStroke: 3, labelPadding: '0,0,2,0' } as const

export const blue = { ...blueButton, ...size, skin: `${pictures}/btnBlue.png` } as const
export const yellow = { ...yellowButton, ...size, skin: `${pictures}/btnYellow.png` } as const

/** A row of two buttons on a card, which reach above and below it. */
export const pair = { width: 201, y: -4 } as const
