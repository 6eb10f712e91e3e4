import { blueButton, yellowButton } from '../../../common/layouts/look'
import { pictures } from '../../people'

const size = { width: 202, height: 80, labelSize: 30, labelStroke: 3, labelPadding: '0,0,2,0' } as const

export const blue = { ...blueButton, ...size, skin: `${pictures}/btnBlue.png` } as const
export const yellow = { ...yellowButton, ...size, skin: `${pictures}/btnYellow.png` } as const

/** A pair of them on a card: both reach above and below their row. */
export const pair = { width: 201, y: -4 } as const
