/*
 * Describes the step that asks whether the child is a boy or a girl: two cards with an animated
 * figure, a button to confirm, the guide and a way back. The cards are built alike and differ in
 * picture, side and animation, so code can treat them the same way and find the frame in each by
 * its name.
 */
import { box, image, pageLayout, view } from '../../../engine'
import { backFace, backPlate } from '../../common/layouts/backButton'
import { press } from '../../common/layouts/look'
import { RegisterPage } from '../RegisterPage'
import { anim, backdrop, content, dir, guide, panel, ribbon, sureButton } from './parts'

/**
 * Spread after `url` in both cards. It must not hold a `url` itself, or both would show the same
 * figure.
 */
const child = {
  runtime: 'VxSkeleton',
  curAniName: 'idle',
  bLoop: true,
  scaleX: 0.5,
  scaleY: 0.5,
  centerX: 0,
  bottom: 22,
} as const
/**
 * One description placed in both cards. Each card still gets a node of its own, so one frame can
 * be shown while the other stays hidden.
 */
const chosen = image({ name: 'bg', skin: `${dir}/img_active_bg.png`, centerX: 0, centerY: 0, visible: false })

export class Register_sexUI extends pageLayout(
  'register.Register_sex',
  view({}, [
    backdrop,
    box({ var: '_box_select', ...content }, [
      image({ var: 'box_1', skin: panel.skin }),
      ribbon('宝贝性别'),
      image({ var: 'btn_nan', skin: `${dir}/img_boy_bg.png`, centerX: -134, centerY: -26 }, [
        chosen,
        box({ var: '_ske_boy', url: `${anim}/boy.sk`, ...child }),
        ...press,
      ]),
      image({ var: 'btn_nv', skin: `${dir}/img_girl_bg.png`, centerX: 134, centerY: -26 }, [
        chosen,
        box({ var: '_ske_girl', url: `${anim}/girl.sk`, ...child }),
        ...press,
      ]),
      sureButton(),
    ]),
    box({ var: '_ske_person', ...guide }),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
  RegisterPage,
) {}
