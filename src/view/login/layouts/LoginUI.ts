import { box, image, pageLayout, view } from '../../../engine'
import { press } from '../../common/layouts/look'
import { consentCaption, link, tickBox } from './consent'

const dir = 'pages/login/login'
const anim = 'pages/login/animation'
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const
const trees = image({ skin: `${dir}/img_side_1.png`, y: 262 })
const balloon = image({ skin: `${dir}/img_side_2.png`, x: 24, y: 40 })
const side = { anchorX: 1, width: 300, height: 750 } as const

export class LoginUI extends pageLayout(
  'login.Login',
  view({}, [
    image({ skin: `${dir}/bg2.jpg`, ...whole }),
    image({ var: '_bg', skin: `${dir}/bg.jpg`, ...whole }),
    box({ var: 'box_ske', ...whole }, [
      box({ var: 'ske_zuo', ...side }, [trees, balloon]),
      box({ var: 'ske_you', ...side }, [box({ width: 300, height: 750, anchorX: 1, scaleX: -1 }, [trees, balloon])]),
      image({ var: 'ske_zhong', skin: `${dir}/img_banner.png`, anchorY: 1, centerX: 0 }),
    ]),
    box({ var: '_ske_rokko', runtime: 'VxSkeleton', url: `${anim}/login_rokko.sk` }),
    box({
      var: '_ske_plane',
      runtime: 'VxSkeleton',
      url: `${anim}/login_plane.sk`,
      curAniName: 'fly_out',
    }),
    box({ var: '_ske_num', runtime: 'VxSkeleton', url: `${anim}/login_number.sk` }),
    image({ var: '_bt_wechat', skin: `${dir}/btn_wechat.png`, centerX: -320, bottom: 84 }, press),
    image({ var: '_bt_phone', skin: `${dir}/btn_phone.png`, centerX: 0, bottom: 84 }, press),
    image({ var: '_bt_tourist', skin: `${dir}/btn_tourist.png`, centerX: 320, bottom: 84 }, press),
    box({ var: '_box_agreemenets', centerX: 0, bottom: 22, width: 820, height: 40 }, [
      tickBox(dir, '_img_gou'),
      consentCaption,
      box({ var: 'links', x: 172 }, [
        link('_text_agreement', '《用户&隐私协议》'),
        box({ x: 204 }, [link('_text_child', '《儿童隐私政策》')]),
        box({ x: 396 }, [link('_text_service', '《用户服务协议》')]),
      ]),
    ]),
  ]),
) {}
