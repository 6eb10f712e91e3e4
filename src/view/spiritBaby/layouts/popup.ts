/*
 * Gives popups their shared picture folder, cover, word style and button builder.
 */
import { type Element, image, script } from '../../../engine'
import { dim as cover } from '../../common/layouts/look'

export const PUBLIC = 'spiritBaby/tb_sprite/public/image'

/**
 * The alpha comes after the spread, so it replaces one that the common cover may bring.
 */
export const dim = { ...cover, alpha: 0.7 } as const

/** White words on a button's face, which ends above its lower edge. */
export const onFace = {
  left: 0,
  right: 0,
  top: 0,
  bottom: 8,
  align: 'center',
  valign: 'middle',
  color: '#ffffff',
  stroke: 4,
} as const

/**
 * The place is spread last and can override var or skin; without children the button holds just
 * its script.
 */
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
