import { box, image, pageLayout, view } from '../../../engine'
import { PhoneForm } from '../PhoneForm'
import { backButton, consent, form, numberField, numberInput, scene, sendButton, smsRow, smsStep, title } from './phone'

export abstract class Login_BindPhoneUI extends pageLayout(
  'login.Login_BindPhone',
  view({}, [
    ...scene,
    image(form, [
      title('img_title_bind'),
      image(numberField, [numberInput]),
      box({ var: '_box_yanzhengma', ...smsRow }, smsStep),
      consent('_img_goui'),
      sendButton('btn_bind'),
    ]),
    backButton,
  ]),
  PhoneForm,
) {}
