/*
 * Holds the pieces from which phone number pages are put together: the backdrop with its figure,
 * the form's panel, the number and code fields, the consent row and the buttons. Some pieces are
 * finished elements, others are bare props or functions, so that a page adds its own children,
 * picture or tick name.
 */
import { box, image, label, textInput } from '../../../engine'
import { backFace, backPlate } from '../../common/layouts/backButton'
import { press } from '../../common/layouts/look'
import { consentCaption, link, tickBox } from './consent'

/** What the pages for a phone number share. Figure, stand and panel have design places; the pages move them. */

const dir = 'pages/login/login_phone/image'
const ink = '#5b3a1e'
/**
 * Spread last into both inputs, so these values win over the same keys written before them.
 */
const typed = {
  fontSize: 30,
  color: ink,
  promptColor: '#b59a76',
  align: 'center',
  restrict: '0-9',
  height: 66,
} as const

/** Where the figure stands on its stand, whatever the stage's shape. */
const feet = { x: 290, y: 622 } as const

/**
 * The order is the drawing order: stand over background, figure over stand. Both take the point
 * `feet`, the figure by its bottom edge, so moving that point moves them together.
 */
export const scene = [
  image({ skin: `${dir}/bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
  image({ var: '_zhantai', skin: `${dir}/img_zhantai.png`, anchorX: 0.5, anchorY: 0.4, ...feet }),
  image({ var: '_person', skin: `${dir}/img_rokko.png`, anchorX: 0.5, anchorY: 1, ...feet }),
] as const

export const form = { skin: `${dir}/img_1.png`, x: 590, y: 120 } as const

export const title = (picture: string) => image({ skin: `${dir}/${picture}.png`, centerX: 0, y: 8 })

export const numberInput = textInput({
  var: '_input_phoneNumber',
  prompt: '请输入手机号码',
  maxChars: 11,
  x: 50,
  width: 360,
  ...typed,
})
export const numberField = { skin: `${dir}/img_field.png`, centerX: 0, y: 122 } as const

/**
 * The hit area reaches 15 beyond the picture's left and top edges, to make a small button easy to
 * tap.
 */
export const clearButton = image({ var: '_del', skin: `${dir}/btn_del.png`, x: 408, y: 15 }, [
  image({ renderType: 'hit', x: -15, y: -15, width: 70, height: 70 }),
  ...press,
])

export const smsRow = { x: 80, y: 216, width: 460, height: 72 } as const
/**
 * `_getCodeImg` and `_getCodelabel` lie on the same spot of the button and the label starts
 * hidden, so a page that shows one has to hide the other.
 */
export const smsStep = [
  image({ skin: `${dir}/img_field_code.png` }, [
    textInput({ var: '_input_code', prompt: '请输入验证码', maxChars: 6, x: 10, width: 250, ...typed }),
  ]),
  image({ var: '_bt_getCode', skin: `${dir}/btn_code.png`, x: 284 }, [
    image({ var: '_getCodeImg', skin: `${dir}/img_code.png`, centerX: 0, centerY: -4 }),
    label({
      var: '_getCodelabel',
      text: '60s',
      fontSize: 30,
      bold: true,
      color: ink,
      centerX: 0,
      centerY: -4,
      visible: false,
    }),
    ...press,
  ]),
] as const

export const consent = <const T extends string>(tick: T) =>
  box({ x: 96, y: 322, width: 440, height: 40 }, [
    tickBox(dir, tick),
    consentCaption,
    box({ var: 'links', x: 172 }, [link('_text_agreement', '《用户&隐私协议》')]),
  ])

export const sendButton = (picture: string) =>
  image({ var: '_bt_login', skin: `${dir}/${picture}.png`, centerX: 0, y: 404 }, press)

export const backButton = image({ var: '_bt_back', ...backPlate }, backFace)
