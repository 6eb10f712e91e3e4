/*
 * Describes the welcome step as it is before its entrance: the panel is folded to no width, the
 * box with the text and the button is hidden, and the guide stands far to the right. Code has to
 * bring all three into place before the button can be tapped.
 */
import { box, image, label, pageLayout, view } from '../../../engine'
import { ink, soft } from '../../common/layouts/look'
import { RegisterPage } from '../RegisterPage'
import { backdrop, content, dir, guide, panel, ribbon, sureButton } from './parts'

const line = (text: string, y: number) => label({ text, fontSize: 34, color: soft, centerX: 0, y })

/**
 * `centerX` follows the spread of `guide`, so 1475 replaces the -432 at which the guide ends up.
 */
export class Register_homeUI extends pageLayout(
  'register.Register_home',
  view({}, [
    backdrop,
    image({ var: 'box_1', ...panel, scaleX: 0 }),
    box({ var: 'box_2', ...content, visible: false }, [
      ribbon('完善信息'),
      label({ text: '欢迎来到Zorbit爱思考', fontSize: 44, bold: true, color: ink, centerX: 0, y: 88 }),
      image({ skin: `${dir}/img_divider.png`, centerX: 0, y: 160 }),
      line('我是Selka，很高兴为您服务', 194),
      line('请跟随我一起完善宝贝资料吧!', 252),
      image({ skin: `${dir}/img_divider.png`, centerX: 0, y: 318 }),
      sureButton('lable_1'),
    ]),
    box({ var: 'ske_person', ...guide, centerX: 1475 }),
  ]),
  RegisterPage,
) {}
