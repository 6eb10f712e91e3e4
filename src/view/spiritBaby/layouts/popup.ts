import { type Element, image, script } from '../../../engine'

export const PUBLIC = 'spiritBaby/tb_sprite/public/image'

/** Dims what lies below and keeps its taps. */
export const dim = {
  skin: 'common/image/img_bg_black.png',
  left: 0,
  right: 0,
  top: 0,
  bottom: 0,
  alpha: 0.7,
} as const

export const pressable = <
  const V extends string,
  const P extends object,
  const C extends readonly Element[] = readonly [],
>(
  name: V,
  skin: string,
  place: P,
  child?: C,
) => image({ var: name, skin, ...place }, [...((child ?? []) as C), script('components/Quibo_ScaleButton')] as const)
