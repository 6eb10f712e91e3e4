/*
 * Lays out the address form as five framed rows of 66 px each, captions on the left and inputs on
 * the right, with the two buttons below. `AddressForm` extends this class and reaches the inputs
 * through their `var` names, so a renamed `var` breaks the form. The three combos share row 2 and
 * stand for the levels province, city and district.
 */
import { box, button, checkBox, comboBox, image, label, pageLayout, textInput, view } from '../../../../engine'
import { blueButton, ink, press, soft, yellowButton } from '../../layouts/look'

const WIDTH = 880
/**
 * From the top of one row to the next: a frame takes 60 of it, which leaves a gap of 6.
 */
const ROW = 66

/**
 * Frame first, then text, so that the caption lies over its frame. The `const` parameter keeps a
 * `var` such as '_lab_default' as a literal type instead of widening it to string.
 */
const caption = <const P extends { var?: string; text: string }>(props: P, row: number) =>
  [
    image({
      skin: 'common/image/img_share_border.png',
      sizeGrid: '30,30,30,30',
      y: row * ROW,
      width: WIDTH,
      height: 60,
    }),
    label({ ...props, fontSize: 26, bold: true, color: soft, x: 28, y: row * ROW + 13 }),
  ] as const
const typed = (row: number) =>
  ({ fontSize: 26, color: ink, promptColor: '#b59a76', x: 180, y: row * ROW + 4, width: 670, height: 50 }) as const
/**
 * With x at 180, 405 and 630 the boxes leave 15 px between them and end at 840, inside the width
 * of 880.
 */
const area = (x: number) =>
  ({ x, y: 2 * ROW + 6, width: 210, height: 48, labelSize: 24, labelColor: ink, visibleNum: 5 }) as const

export class AddressFormUI extends pageLayout(
  'common.AddressForm',
  view({ width: WIDTH, height: 430 }, [
    ...['收货人', '手机号码', '所在地', '详细地址'].flatMap((text, row) => caption({ text }, row)),
    ...caption({ var: '_lab_default', text: '设置为默认收货地址' }, 4),
    textInput({ var: '_input_name', prompt: '请输入收货人姓名', maxChars: 8, ...typed(0) }),
    // a number partly hidden by stars must keep them when the parent only touches the field
    textInput({
      var: '_input_phone',
      prompt: '请输入手机号码',
      maxChars: 11,
      restrict: '0-9*',
      type: 'tel',
      ...typed(1),
    }),
    comboBox({ var: '_combo_province', ...area(180) }),
    comboBox({ var: '_combo_city', ...area(405) }),
    comboBox({ var: '_combo_district', ...area(630) }),
    textInput({ var: '_input_address', prompt: '请填写详细收货地址', maxChars: 50, ...typed(3) }),
    checkBox({ var: '_checkbox', x: 766, y: 4 * ROW + 7 }),
    box({ y: 5 * ROW + 10, width: WIDTH, height: 84 }, [
      button({ var: '_bt_delect_address', ...blueButton, label: '删除', centerX: -150 }, press),
      button({ var: '_bt_saveAddress', ...yellowButton, label: '保存', centerX: 150 }, press),
    ]),
  ]),
) {}
