/*
 * Describes the last step of the registration: a certificate with six captions and their value
 * fields, the user's picture, a copy button, the guide and an animation in the centre. The
 * captions are fixed text, while the value labels start empty and are filled through their `var`
 * names. `caption` and `value` both count rows from 0, so the same number puts a field on the line
 * of its caption.
 */
import { box, image, label, pageLayout, view } from '../../../engine'
import { ink, press, soft } from '../../common/layouts/look'
import { RegisterPage } from '../RegisterPage'
import { anim, backdrop, dir, guide } from './parts'

/**
 * Row 0 lies at y 104 and row 5 at 104 + 5 * 54 = 374. A value is 32 high, which leaves 22 before
 * the next one.
 */
const ROW = 54
const caption = (text: string, row: number) => label({ text, fontSize: 28, color: soft, x: 62, y: 104 + row * ROW })
/** A line of the certificate. It ends before the stamp, which comes down in the middle. */
const value = (row: number) =>
  ({
    fontSize: 26,
    bold: true,
    color: ink,
    x: 146,
    y: 104 + row * ROW,
    width: 156,
    height: 32,
    valign: 'middle',
    overflow: 'shrink',
  }) as const

/**
 * One spot for both figures and the user's picture. The figures start hidden, so that one of them
 * can be shown.
 */
const photo = { centerX: 204, centerY: -42 } as const

/**
 * The root starts hidden and has to be shown by code. In row 5 `overflow` comes after the spread,
 * so it replaces the 'shrink' of `value`.
 */
export class Register_endUI extends pageLayout(
  'register.Register_end',
  view({ visible: false }, [
    backdrop,
    image(
      { var: '_box_main', skin: `${dir}/img_zhengjian.png`, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: -42 },
      [
        image({ var: '_nan', skin: `${dir}/img_nan_1.png`, ...photo, visible: false }),
        image({ var: '_nv', skin: `${dir}/img_nv_1.png`, ...photo, visible: false }),
        image({ var: '_img_user', ...photo, width: 180, height: 180 }),
        caption('姓名：', 0),
        caption('学号：', 1),
        caption('性别：', 2),
        caption('手机：', 3),
        caption('生日：', 4),
        caption('微信：', 5),
        label({ var: 'lable_name', ...value(0) }),
        label({ var: 'lable_userId', ...value(1) }),
        label({ var: 'lable_sex', ...value(2) }),
        label({ var: 'label_mobile', ...value(3) }),
        label({ var: 'lable_bir', ...value(4) }),
        label({ var: 'label_wechatBind', ...value(5), overflow: 'hidden' }),
        image({ var: '_bt_copy', skin: `${dir}/btn_copy.png`, x: 320, y: 150, visible: false }, [
          label({ text: '复制', fontSize: 24, bold: true, color: '#ffffff', centerX: 0, centerY: -2 }),
          ...press,
        ]),
      ],
    ),
    // the ears stay clear of the captions
    box({ var: 'ske_person', ...guide, centerX: guide.centerX - 16 }),
    box({ var: 'boxAgain', centerX: 0, bottom: 36, width: 230, height: 84 }),
    box({
      var: '_ske_gai_new',
      runtime: 'VxSkeleton',
      url: `${anim}/gaizhang.sk`,
      centerX: 0,
      centerY: 0,
    }),
  ]),
  RegisterPage,
) {}
