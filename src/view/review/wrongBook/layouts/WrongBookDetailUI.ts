/*
 * Lays out the detail page and the tall card that scrolls in it. The card has three parts, one
 * below the other: the child's answer, the right answer and the expert's words, each with a
 * caption on the left. `caption()` and `picture()` build the repeated pieces, and the page's class
 * fills them through their `var` names. The bare import is there for its effect, since the buttons
 * name `ScaleButton` just as a text.
 */
import '../../../../components/ScaleButton'
import { box, button, image, label, list, pageLayout, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { blueButton, ink, sheet, yellowButton } from '../../../common/layouts/look'
import { ribbon, ribbonText } from '../../../common/layouts/ribbon'

const pictures = 'pages/review/wrongBook/wrongBookDetail/image'

/**
 * The icon and the text move together, so `y` sets the top of the whole caption.
 */
const caption = (text: string, icon: string, y: number) =>
  box({ x: 34, y }, [
    image({ skin: `${pictures}/${icon}.png` }),
    label({ text, fontSize: 32, bold: true, color: ink, x: 66, height: 54, valign: 'middle' }),
  ])

/**
 * The frame is a child of the picture and starts 12 outside it at the left and the top, so it
 * follows the picture. The name is kept as an exact type, so that `_img_wrong` and `_img_anwser`
 * become fields of the card.
 */
const picture = <const N extends string>(name: N, y: number) =>
  image({ var: name, skin: `${pictures}/img_default_picture.png`, width: 900, height: 507, x: 300, y }, [
    image({ skin: `${pictures}/img_frame.png`, x: -12, y: -12 }),
  ])

/**
 * The parts begin 620 apart, at 56, 676 and 1296, which leaves 113 between a picture of 507 and
 * the next part. The text wraps within 900 and is hidden beyond a height of 471, so the card keeps
 * its 1950 whatever the length of the analysis.
 */
export class WrongBookDetailCardUI extends pageLayout(
  'review.wrongBook.WrongBookDetailCard',
  view({ width: 1252, height: 1950 }, [
    image({ skin: `${pictures}/img_sheet.png`, sizeGrid: '30,30,30,30', left: 0, right: 0, top: 0, bottom: 0 }),
    caption('错误题目：', 'img_wrong', 56),
    picture('_img_wrong', 56),
    caption('正确答案：', 'img_right', 676),
    picture('_img_anwser', 676),
    caption('专家解析：', 'img_expert', 1296),
    label({
      var: '_lab_desc',
      fontSize: 27,
      color: ink,
      wordWrap: true,
      leading: 5,
      overflow: 'hidden',
      x: 300,
      y: 1306,
      width: 900,
      height: 471,
    }),
  ]),
) {}

/**
 * Shared by the three buttons below the list. The list's box ends 114 above the bottom to leave
 * them room.
 */
const atFoot = { runtime: 'ScaleButton', bottom: 16 } as const

/**
 * `_bt_back` is outside `_box_container` and does not grow with it when the page opens. The label
 * of `_bt_video` begins with spaces to make room for the icon on its left side.
 */
export class WrongBookDetailUI extends pageLayout(
  'review.wrongBook.WrongBookDetail',
  view({}, [
    image({ skin: `${pictures}/img_bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
    box({ var: '_box_container', anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }, [
      image({ ...ribbon, top: 16 }, [
        label({
          text: '错题详情',
          ...ribbonText,
        }),
      ]),
      box({ var: '_box_list', width: 1304, centerX: 0, top: 116, bottom: 114 }, [
        image({ skin: sheet.skin, sizeGrid: sheet.sizeGrid, left: 0, right: 0, top: 0, bottom: 0 }),
        list({ var: '_list', width: 1252, centerX: 0, top: 34, bottom: 44, vScrollBarSkin: '' }),
      ]),
      button({ var: '_bt_pre', ...atFoot, ...blueButton, label: '上一题', centerX: -140 }),
      button({ var: '_bt_next', ...atFoot, ...yellowButton, label: '下一题', centerX: 140 }),
      button({ var: '_bt_video', ...atFoot, ...blueButton, label: '     视频解析', width: 262, right: 30 }, [
        image({ skin: `${pictures}/img_video.png`, x: 26, y: 16 }),
      ]),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
) {}
