import { image, script } from '../../../engine'

/** The look that the popups of all features share. */
export const ink = '#5b3a1e'
export const soft = '#8a6a45'

/** Covers the stage under a popup and keeps taps from the pages below. */
export const dim = {
  skin: 'common/image/img_bg_black.png',
  left: 0,
  right: 0,
  top: 0,
  bottom: 0,
  swallow: true,
} as const

/** The popup itself; it grows and falls about its middle. */
export const sheet = {
  skin: 'common/image/img_boarder_1.png',
  sizeGrid: '60,60,60,60',
  anchorX: 0.5,
  anchorY: 0.5,
  centerX: 0,
} as const
/** Looks over the upper edge of a sheet. */
export const badge = image({ skin: 'common/image/img_icon_10.png', anchorY: 1, centerX: 0, y: 38 })
export const title = {
  fontSize: 40,
  bold: true,
  color: ink,
  align: 'center',
  width: 560,
  centerX: 0,
  y: 54,
} as const
export const closeMark = { skin: 'common/image/bt_close.png', right: -18, y: -18 } as const

/** Swells and clicks under the finger. */
export const press = [script('components/Quibo_ScaleButton')] as const

/** White letters that stand out on a coloured plate. */
const letters = { labelSize: 32, labelBold: true, labelColor: '#ffffff', labelStroke: 4 } as const

export const yellowButton = {
  skin: 'common/image/bt_nomal_yellow.png',
  sizeGrid: '31,38,43,39',
  width: 230,
  height: 84,
  ...letters,
  labelStrokeColor: '#b9750f',
  labelPadding: '0,0,8,0',
} as const

export const blueButton = {
  ...yellowButton,
  skin: 'common/image/bt_normal_blue.png',
  labelStrokeColor: '#2f86bd',
} as const

export const orangeButton = {
  ...yellowButton,
  skin: 'common/image/bt_normal_oringe.png',
  labelStrokeColor: '#b4481c',
} as const

/** A title on an orange ribbon, cut when it is too long. */
export const ribbonWords = {
  fontSize: 32,
  bold: true,
  color: '#ffffff',
  stroke: 5,
  strokeColor: '#c2570f',
  align: 'center',
  valign: 'middle',
  overflow: 'hidden',
  height: 60,
  centerX: 0,
  y: 8,
} as const
