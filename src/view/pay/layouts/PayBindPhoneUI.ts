/*
 * Builds the dialog in which a phone number is bound to the account, and joins that layout to the
 * behaviour of `SmsForm`. The nodes with a `var` become members, by which a page reads the number
 * and the code and reacts to the buttons. The class is abstract: a subclass has to finish it.
 */
import { box, button, image, label, pageLayout, textInput, view } from '../../../engine'
import { backFace, backPlate } from '../../common/layouts/backButton'
import { blueButton, dim, ink, press, soft, yellowButton } from '../../common/layouts/look'
import { ribbon, ribbonText } from '../../common/layouts/ribbon'
import { SmsForm } from '../../common/SmsForm'
import { dialog, HEAD } from './parts'

const dir = 'pages/pay/image'
/**
 * Shared by the number and the code, which take digits only. It is spread before `width`, so each
 * field sets its own: 500 and 260.
 */
const typed = {
  fontSize: 30,
  color: ink,
  promptColor: '#b59a76',
  restrict: '0-9',
  type: 'tel',
  x: 30,
  y: 5,
  height: 54,
} as const

/**
 * The code field and its button share a row 560 wide. The button keeps to the right edge and
 * starts at 344, clear of the input, which ends at 290.
 */
export abstract class PayBindPhoneUI extends pageLayout(
  'pay.PayBindPhone',
  view({}, [
    image({ var: '_bg', ...dim, alpha: 0.8 }),
    image(dialog(764, 454), [
      image({ ...ribbon, y: HEAD }, [label({ text: '绑定手机号', ...ribbonText })]),
      label({
        text: '亲爱的用户您好，为保证您的账户财产安全，请立即绑定手机号！',
        fontSize: 25,
        color: soft,
        align: 'center',
        centerX: 0,
        y: 80,
      }),
      image({ skin: `${dir}/img_field.png`, centerX: 0, y: 138 }, [
        textInput({ var: '_input_phoneNumber', prompt: '请输入手机号', maxChars: 11, ...typed, width: 500 }),
      ]),
      box({ var: '_box_sms', centerX: 0, y: 226, width: 560, height: 70 }, [
        image({ skin: `${dir}/img_field_code.png` }, [
          textInput({ var: '_input_code', prompt: '请输入验证码', maxChars: 6, ...typed, width: 260 }),
        ]),
        button(
          {
            var: '_bt_getCode',
            ...blueButton,
            label: '获取验证码',
            labelSize: 28,
            width: 216,
            height: 72,
            right: 0,
            y: -2,
          },
          press,
        ),
      ]),
      button({ var: '_bt_login', ...yellowButton, label: '确定', centerX: 0, y: 324 }, press),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
  SmsForm,
) {}
