import { box, image, pageLayout, view } from '../../../engine'
import { PhoneForm } from '../PhoneForm'
import {
  backButton,
  clearButton,
  consent,
  form,
  numberField,
  numberInput,
  scene,
  sendButton,
  smsRow,
  smsStep,
  title,
} from './phone'

export abstract class Login_phoneNumberUI extends pageLayout(
  'login.Login_phoneNumber',
  view({}, [
    ...scene,
    image({ var: '_box', ...form }, [
      title('img_title_login'),
      image(numberField, [numberInput, clearButton]),
      box({ var: '_box_sms', ...smsRow }, smsStep),
      consent('_img_goui'),
      sendButton('btn_login'),
    ]),
    backButton,
  ]),
  PhoneForm,
) {}
