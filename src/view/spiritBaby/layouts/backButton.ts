import { image, script } from '../../../engine'

const dir = 'spiritBaby/tb_sprite/public/image'

/** The round button at the top left that leads back. */
export const backButton = <const V extends string>(name: V, place: object = { left: 25, top: 22 }) =>
  image({ var: name, skin: `${dir}/img_btndi.png`, ...place }, [
    image({ skin: `${dir}/img_fanhui.png`, centerX: 0, centerY: -4 }),
    script('components/Quibo_ScaleButton'),
  ])
