import { box, image, label } from '../../../engine'
import { press } from '../../common/layouts/look'
import { ribbon as plate, ribbonText } from '../../common/layouts/ribbon'

/** What the steps of the registration share: a classroom, the guide, and a panel with a title and a button. */

export const dir = 'pages/register/image'
export const anim = 'pages/register/animation'

export const backdrop = image({
  var: '_bg',
  skin: `${dir}/bg.jpg`,
  anchorX: 0.5,
  anchorY: 0.5,
  scaleX: 1.6,
  scaleY: 1.6,
  centerX: 0,
  centerY: 165,
})

export const guide = {
  name: 'ske_person',
  runtime: 'VxSkeleton',
  url: `${anim}/selka.sk`,
  curAniName: 'idle',
  bLoop: true,
  centerX: -432,
  bottom: 18,
} as const
export const guideBox = box({ var: 'ske_person', ...guide })

/** Ends above the tabs that lie under it in the profile. */
export const panel = { skin: `${dir}/img_k1.png`, anchorX: 0.5, centerX: 0, centerY: -42 } as const
export const frame = image({ var: 'box_1', ...panel })
/** The box over the panel in which its parts are placed. */
export const content = { width: 740, height: 500, centerX: 0, centerY: -42 } as const

export const ribbon = (text: string) => image({ ...plate, y: -32 }, [label({ ...ribbonText, text })])

export const sureButton = (caption = 'btn_sure') =>
  image({ var: '_bt_sure', skin: `${dir}/btn1.png`, centerX: 0, centerY: 180 }, [
    image({ skin: `${dir}/${caption}.png`, centerX: 0, centerY: -4 }),
    ...press,
  ])
