/*
 * Describes the step that asks for the nickname, with a text field, a row of three pictures and a
 * button to confirm. A name can be typed or taken from a picture; both ways end in `_input_name`,
 * whose text is what counts.
 */
import { box, image, list, pageLayout, textInput, view } from '../../../engine'
import { backFace, backPlate } from '../../common/layouts/backButton'
import { ink } from '../../common/layouts/look'
import { RegisterPage } from '../RegisterPage'
import { backdrop, content, dir, frame, guideBox, ribbon, sureButton } from './parts'

/**
 * Three cells of 160 and two gaps of 16 make the list 512 wide, within the 740 of `content`. `bg`
 * is the frame of a chosen cell and starts hidden; `di` has no skin until an entry gives it one.
 */
export class Register_nameUI extends pageLayout(
  'register.Register_name',
  view({}, [
    backdrop,
    frame,
    box({ ...content }, [
      ribbon('宝贝昵称'),
      image({ skin: `${dir}/img_field.png`, centerX: 0, y: 84 }, [
        textInput({
          var: '_input_name',
          prompt: '请输入宝贝的名字',
          promptColor: '#b59a76',
          maxChars: 8,
          fontSize: 36,
          color: ink,
          align: 'center',
          x: 20,
          width: 420,
          height: 74,
        }),
      ]),
      list(
        { var: 'person_list', repeatX: 3, repeatY: 1, spaceX: 16, hScrollBarSkin: '', centerX: 0, y: 186 },
        box({ width: 160, height: 176 }, [
          image({ name: 'di', centerX: 0, centerY: 0 }),
          image({ name: 'bg', skin: `${dir}/img_k3.png`, centerX: 0, centerY: 0, visible: false }),
        ]),
      ),
      sureButton(),
    ]),
    guideBox,
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
  RegisterPage,
) {}
