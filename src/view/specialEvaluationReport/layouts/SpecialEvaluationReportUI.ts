/*
 * Describes the evaluation report page as a tree of boxes, images, labels and lists, with small
 * builders for the parts that repeat. Each `var` names an element that the page class reaches as a
 * member, while `name` is looked up among a cell's children. Sizes here and numbers in the page
 * class belong together: the page sets the section positions and the heights of its lists, frames
 * and panels when a report arrives, so several heights given here are only starting values.
 */
import { box, type Element, image, label, list, pageLayout, panel, view } from '../../../engine'
import { backFace, backPlate } from '../../common/layouts/backButton'
import { ink, press, sheet, soft } from '../../common/layouts/look'

const pictures = 'pages/specialEvaluationReport/image'
const WIDTH = 900
/**
 * Tied to all four edges, an element follows its parent's size, so the grounds grow when the page
 * changes a section's height. `wide` follows the width alone and leaves the height to be set.
 */
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const
const wide = { left: 0, right: 0 } as const
const centred = { align: 'center', valign: 'middle' } as const

/**
 * The `const` type parameters keep the literal names and the exact children in the type, without
 * which the `var` names would widen to plain strings. Children are placed from the section's own
 * corner, below the title at y 22.
 */
const section = <const N extends string, const C extends readonly Element[]>(
  name: N,
  height: number,
  title: string,
  child: C,
) =>
  box({ var: name, ...wide, height }, [
    image({ skin: `${pictures}/img_section.png`, sizeGrid: '30,30,30,30', ...whole }),
    label({ text: title, fontSize: 30, bold: true, color: '#c2570f', x: 34, y: 22 }),
    ...child,
  ])

/** Numbers large, units small, side by side in the middle of the cell. */
const value = [
  label({ var: 'minute', fontSize: 42, bold: true, color: '#dd6f22', visible: false }),
  label({ var: 'fen', fontSize: 22, color: soft, y: 20, visible: false }),
  label({ var: 'second', fontSize: 42, bold: true, color: '#dd6f22', visible: false }),
  label({ var: 'miao', fontSize: 22, color: soft, y: 20, visible: false }),
] as const

/**
 * Four cells of 225 fill the list's width of 900. The number and unit labels start hidden; the
 * page shows those that have text and then arranges them in `group`, which stays centred.
 */
const summaryCell = box({ width: 225, height: 190 }, [
  image({ var: 'icon', anchorY: 0.5, centerX: 0, y: 28 }),
  label({ name: 'name', fontSize: 24, color: ink, centerX: 0, y: 62 }),
  box({ var: 'box_time', ...wide, height: 54, y: 94 }, [box({ var: 'group', centerX: 0 }, value)]),
  label({
    var: 'history',
    fontSize: 20,
    color: soft,
    ...centred,
    overflow: 'shrink',
    x: 6,
    y: 154,
    width: 213,
    height: 28,
  }),
])

/**
 * Stands one unit before the border between two cells: 224, 449 and 674 against 225, 450 and 675.
 */
const divider = (x: number) => image({ skin: `${pictures}/img_divider.png`, x, y: 86 })

/**
 * Seven cells of 112 make the list's width of 784. The height of 75 and the list's `spaceY` of 30
 * return in the page's `showAnswers` and must change together with it.
 */
const answerCell = box({ width: 112, height: 75 }, [
  image({ var: 'icon_answer', centerX: 0, y: 0, width: 44, height: 44 }, press),
  label({ var: 'lab_questionIndex', fontSize: 22, color: ink, align: 'center', x: 26, y: 44, width: 60 }, press),
])

const key = (text: string, icon: string, x: number) =>
  box({ x, y: 76 }, [
    image({ skin: `${pictures}/${icon}.png`, width: 30, height: 30 }),
    label({ text, fontSize: 24, color: ink, x: 38, height: 30, valign: 'middle' }),
  ])

/**
 * `place` counts from 0 but the pictures from 1. The tiles start at 34, 316 and 598, and the last
 * label ends at 598 + 268 = 866, leaving the same 34 on the right as on the left.
 */
const tile = <const N extends string>(place: number, name: N, caption: string) =>
  image({ skin: `${pictures}/img_tile_${place + 1}.png`, x: 34 + place * 282, y: 78 }, [
    label({ var: name, fontSize: 44, bold: true, color: '#dd6f22', ...centred, y: 84, width: 268, height: 56 }),
    label({ text: caption, fontSize: 24, color: ink, ...centred, y: 142, width: 268, height: 34 }),
  ])

const TABLE = 832
/**
 * The left edges of three columns and the right edge of the last, which gives widths of 230, 301
 * and 301.
 */
const columns = [0, 230, 531, TABLE] as const
/**
 * Reads the next edge as well, so 2 is the highest place allowed. Headings and entries both use it
 * and therefore stay in line.
 */
const column = (place: 0 | 1 | 2) => ({ x: columns[place], width: columns[place + 1]! - columns[place] }) as const

const heading = (place: 0 | 1 | 2, text: string) =>
  label({ text, fontSize: 25, bold: true, color: '#ffffff', ...centred, ...column(place), height: 62 })
const entry = <const N extends string>(place: 0 | 1 | 2, name: N) =>
  label({ var: name, fontSize: 26, color: ink, ...centred, ...column(place), height: 68 })

/**
 * The page counts 68 for each row when it sets the list's height. `box_th` straddles the border
 * between the two rates, from 511 to 551, and its unnamed image must stay the first child, because
 * the page fetches it by index 0.
 */
const lessonRow = box({ width: TABLE, height: 68 }, [
  image({ var: 'img_bg', width: TABLE, height: 68 }),
  entry(0, 'lab_lessonIndex'),
  entry(1, 'lab_trueP'),
  entry(2, 'lab_averageTrueP'),
  box({ var: 'box_th', x: columns[2] - 20, y: 14, width: 40, height: 40 }, [image({ centerX: 0, centerY: 0 })]),
])

/**
 * The first five sections have no y, as the page's `stack` places them in this order. `box_6`
 * hangs at the bottom instead. The list of lessons starts at 64, the height of the heading image
 * above it.
 */
const content = [
  box({ var: 'box_1', ...wide, height: 260 }, [
    image({ skin: `${pictures}/img_section.png`, sizeGrid: '30,30,30,30', ...whole }),
    label({
      var: 'lab_course_name',
      fontSize: 26,
      bold: true,
      color: ink,
      overflow: 'shrink',
      valign: 'middle',
      x: 34,
      y: 20,
      width: 550,
      height: 30,
    }),
    label({ var: 'lab_time', fontSize: 24, color: soft, right: 34, y: 22 }),
    list({ var: 'list_box1', repeatX: 4, repeatY: 1, width: WIDTH, height: 190, y: 66 }, summaryCell),
    divider(224),
    divider(449),
    divider(674),
  ]),
  section('box_2', 400, '答题情况', [
    key('正确', 'icon_right', 34),
    key('错误', 'icon_wrong', 154),
    image(
      {
        var: 'box_2_list_',
        skin: `${pictures}/img_field.png`,
        sizeGrid: '24,24,24,24',
        x: 34,
        y: 125,
        width: TABLE,
        height: 160,
      },
      [list({ var: 'list_title', repeatX: 7, spaceY: 30, x: 24, width: 784, height: 110 }, answerCell)],
    ),
    label({ text: '点击题目可查看解析', fontSize: 24, color: soft, centerX: 0, bottom: 40 }),
  ]),
  section('box_3', 425, '本节建议', [
    label({
      var: 'lab_learningTip',
      fontSize: 27,
      color: ink,
      wordWrap: true,
      leading: 12,
      overflow: 'shrink',
      x: 34,
      y: 80,
      width: TABLE,
      height: 315,
    }),
  ]),
  section('box_4', 306, '本专题表现', [
    tile(0, 'lab_studySum', '学习课程（节）'),
    tile(1, 'lab_starSum', '获得星星（颗）'),
    tile(2, 'lab_timeSum', '学习时长（小时）'),
  ]),
  section('box_5', 300, '本专题表现', [
    box({ var: 'box_table', x: 34, y: 70, width: TABLE }, [
      image({ var: 'box_htable', skin: `${pictures}/img_heading.png`, width: TABLE, height: 64 }, [
        heading(0, '讲次'),
        heading(1, '宝贝练习正确率'),
        heading(2, '本级别平均正确率'),
      ]),
      list({ var: 'list_table', repeatX: 1, width: TABLE, y: 64 }, lessonRow),
    ]),
  ]),
  box({ var: 'box_6', ...wide, height: 144, bottom: 0 }, [
    image({ var: 'btn_share', skin: `${pictures}/btn_share.png`, centerX: 0, centerY: 8 }, [
      image({ skin: 'common/image/img_share.png', centerX: 0, centerY: -4 }),
      ...press,
    ]),
  ]),
] as const

/**
 * Turns the tree into the base class of the page. `box_scene` is what gets captured for sharing,
 * and `bg.jpg` lies outside it, so `img_ground` inside it is shown just for the picture.
 * `box_main` starts at 126, where the title box ends; its 600 is replaced as soon as the sections
 * are stacked.
 */
export class SpecialEvaluationReportUI extends pageLayout(
  'specialEvaluationReport.SpecialEvaluationReport',
  view({}, [
    image({ skin: `${pictures}/bg.jpg`, ...whole }),
    image({ skin: `${pictures}/img_role.png`, right: 0, bottom: 0 }),
    panel({ var: 'panel_scene', width: 1000, centerX: 0, top: 0, bottom: 0 }, [
      box({ var: 'box_scene', width: 1000 }, [
        image({ var: 'img_ground', skin: `${pictures}/img_ground.png`, ...whole, visible: false }),
        box({ var: 'box_title', ...wide, height: 126 }, [
          image({ skin: `${pictures}/img_title.png`, centerX: 0, y: 26 }, [
            label({
              var: 'lab_title',
              fontSize: 38,
              bold: true,
              color: '#ffffff',
              stroke: 4,
              strokeColor: '#c2570f',
              ...centred,
              overflow: 'shrink',
              x: 60,
              width: 480,
              height: 78,
            }),
          ]),
        ]),
        box({ var: 'box_main', ...wide, y: 126, height: 600 }, [
          image({ skin: sheet.skin, sizeGrid: sheet.sizeGrid, ...whole }),
          box({ var: '_panel', width: WIDTH, centerX: 0, y: 96 }, [box({ var: 'box_content', ...whole }, content)]),
          image({ var: 'img_leida', skin: `${pictures}/img_leida.png`, right: 40, y: 8 }, press),
        ]),
      ]),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
) {}
