/*
 * Lays out the page of lessons and questions and the cards of its two lists. The classes of the
 * page and the cards extend these layouts and reach the parts by the names given as `var`. The
 * mark of the chosen entry is described once and used both on the lesson card and on the button
 * for all. The panels and the backgrounds also share their settings, so a change to one of these
 * constants shows in several places.
 */
import { box, button, image, label, list, pageLayout, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { ink, sheet, soft } from '../../../common/layouts/look'
import { ribbon, ribbonText } from '../../../common/layouts/ribbon'

const pictures = 'pages/review/wrongBook/wrongBookCourses/image'

/**
 * The page looks this up by the name `select` and switches it on, so it starts invisible. It has
 * no `var`, because it is found through the card or button that it lies on.
 */
const mark = image({ name: 'select', skin: `${pictures}/img_select.png`, left: 0, right: 0, top: 0, visible: false })

/**
 * Eight of these cards, each 59 high, fill the 472 of the left list exactly.
 */
export class WrongBookCoursesCardLeftUI extends pageLayout(
  'review.wrongBook.WrongBookCoursesCardLeft',
  view({ width: 238, height: 59 }, [
    image({ skin: `${pictures}/img_lesson.png` }),
    mark,
    label({
      var: '_label',
      text: '课程',
      fontSize: 25,
      bold: true,
      color: ink,
      align: 'center',
      valign: 'middle',
      overflow: 'hidden',
      x: 14,
      width: 210,
      height: 54,
    }),
  ]),
) {}

/**
 * One row with a caption and a value. Rows are 48 apart, so row 3 lies at 36 + 3 * 48 = 180. The
 * `const` type parameter keeps the exact name, by which the card's class then reaches the value as
 * a typed field.
 */
const fact = <const N extends string>(line: number, caption: string, value: N) =>
  box({ x: 452, y: 36 + line * 48 }, [
    label({ text: caption, fontSize: 27, color: soft }),
    label({ var: value, fontSize: 27, bold: true, color: ink, x: 142 }),
  ])

/**
 * `_box_top` comes last and covers the whole card, so a tap anywhere on it reaches the handler
 * that the card binds to this box.
 */
export class WrongBookCoursesCardRightUI extends pageLayout(
  'review.wrongBook.WrongBookCoursesCardRight',
  view({ width: 775, height: 257 }, [
    image({ skin: `${pictures}/img_question.png` }),
    image({ skin: `${pictures}/img_number.png`, x: 20, y: 92 }, [
      label({
        var: '_label_xuhao',
        fontSize: 28,
        bold: true,
        color: '#ffffff',
        align: 'center',
        valign: 'middle',
        overflow: 'shrink',
        x: 6,
        width: 52,
        height: 58,
      }),
    ]),
    image({ var: '_img_cover', skin: `${pictures}/img_default_cover.png`, width: 320, height: 180, x: 104, y: 34 }),
    fact(0, '收录日期：', '_label_collect_time'),
    fact(1, '更新日期：', '_lable_update_time'),
    fact(2, '练习次数：', '_label_practiceTime'),
    fact(3, '正确率：', '_label_rightPercent'),
    box({ var: '_box_top', left: 0, right: 0, top: 0, bottom: 0 }),
  ]),
) {}

/**
 * Both panels have the same height and sit 46 below the middle. The left one reaches from -585 to
 * -291 and the right one from -276 to 580, which leaves a gap of 15.
 */
const panel = { height: 616, centerY: 46 } as const
const ground = { skin: sheet.skin, sizeGrid: sheet.sizeGrid, left: 0, right: 0, top: 0, bottom: 0 } as const

/**
 * Background, title and back button lie outside `_box_container`, so they are there from the start
 * while the page scales the container up from 0. The thumb is a child of the track: its `y` counts
 * from the track's top, and it disappears with the track. `_lab_more` lies over the lower end of
 * the list and is shown after a pull of more than 50, when the last card has moved up and out of
 * its way.
 */
export class WrongBookCoursesUI extends pageLayout(
  'review.wrongBook.WrongBookCourses',
  view({}, [
    image({ skin: `${pictures}/img_bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
    image({ ...ribbon, top: 16 }, [
      label({
        var: '_lab_title',
        ...ribbonText,
      }),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
    box({ var: '_box_container', anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }, [
      box({ var: '_box_left', width: 294, centerX: -438, ...panel }, [
        image(ground),
        button(
          {
            var: '_bt_all',
            skin: `${pictures}/img_all.png`,
            label: '全部',
            labelSize: 28,
            labelBold: true,
            labelColor: '#ffffff',
            labelStroke: 4,
            labelStrokeColor: '#c2570f',
            labelPadding: '0,0,8,0',
            centerX: 0,
            y: 32,
          },
          [mark],
        ),
        list({ var: '_list_left', width: 238, height: 472, spaceY: 0, centerX: 0, y: 104, vScrollBarSkin: '' }),
      ]),
      box({ var: '_box_right', width: 856, centerX: 152, ...panel }, [
        image(ground),
        list({ var: '_list_right', width: 775, height: 535, spaceY: 25, x: 28, y: 34, vScrollBarSkin: '' }),
        image(
          {
            var: '_img_progress_bottom',
            skin: 'common/image/img_scroll_track.png',
            width: 10,
            height: 535,
            x: 816,
            y: 34,
            visible: false,
          },
          [
            image({
              var: '_img_progress_top',
              skin: 'common/image/img_scroll_thumb.png',
              sizeGrid: '9,0,9,0',
              height: 200,
              x: -4,
            }),
          ],
        ),
        label({
          var: '_lab_more',
          text: '上拉加载更多',
          fontSize: 24,
          color: soft,
          centerX: 0,
          y: 548,
          visible: false,
        }),
      ]),
    ]),
  ]),
) {}
