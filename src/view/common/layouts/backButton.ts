import { image, script } from '../../../engine'

/** The yellow way back at the upper left of a page: `image({ var: '_bt_back', ...backPlate }, backFace)`. */
export const backPlate = {
  skin: 'common/image/bt_nomal_yellow.png',
  left: 30,
  top: 26,
  width: 158,
  height: 82,
} as const

export const backFace = [
  image({ skin: 'common/image/img_arrow_left.png', centerX: -40, centerY: -4 }),
  image({ skin: 'common/image/img_back.png', centerX: 17, centerY: -4 }),
  script('components/Quibo_ScaleButton'),
] as const
