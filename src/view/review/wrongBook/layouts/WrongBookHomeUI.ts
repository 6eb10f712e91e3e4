/*
 * Lays out the shelf with two rows of four category buttons, the review button below them and the
 * flying figure at its side. Names, numbers and pictures given here are the starting state: the
 * page's class puts the real categories into the same buttons, matched by their order. The bare
 * imports are there for their effect, since the layout refers to `ScaleButton` and `VxSkeleton`
 * just by text.
 */
import '../../../../components/ScaleButton'
import '../../../../components/VxSkeleton'
import { box, button, image, label, pageLayout, script, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { ink } from '../../../common/layouts/look'

const folder = 'pages/review/wrongBook/wrongBookHome'
const pictures = `${folder}/image`

/**
 * Row by row, this is the order in which categories are put into the buttons. The texts are
 * replaced by the names that the page receives.
 */
const names = [
  ['逻辑推理', '观察类比', '空间想象', '专注记忆'],
  ['判断分析', '动手操作', '语言表达', '综合运算'],
]

/**
 * Row 1, column 2 gives picture 1 * 4 + 2 + 1 = 7 at x 700 and y 300. The page's class relies on
 * the children: the name must stay at index 1, right after the ribbon, and the number must keep
 * the name `lab`.
 */
const category = (name: string, row: number, column: number) =>
  button(
    {
      runtime: 'ScaleButton',
      skin: `${pictures}/btn_${row * 4 + column + 1}.png`,
      width: 188,
      height: 137,
      x: 140 + column * 280,
      y: 102 + row * 198,
    },
    [
      image({ skin: `${pictures}/img_ribbon.png`, x: 9, y: 90 }),
      label({
        text: name,
        fontSize: 27,
        bold: true,
        color: ink,
        align: 'center',
        valign: 'middle',
        overflow: 'shrink',
        x: 14,
        y: 90,
        width: 160,
        height: 38,
      }),
      image({ skin: `${pictures}/img_count.png`, x: 148, y: -16 }),
      label({
        name: 'lab',
        text: '20',
        fontSize: 24,
        bold: true,
        color: '#ffffff',
        align: 'center',
        valign: 'middle',
        overflow: 'shrink',
        x: 154,
        y: -16,
        width: 42,
        height: 48,
      }),
    ],
  )

/**
 * `_box_car` is anchored in its middle, so the page can move and scale it around that point. It
 * holds the figure as well as the buttons, and all of them fly and grow together. `_box_container`
 * must hold nothing but the category buttons, followed by `_bt_review`, because the page goes
 * through its children by index. The background is anchored in the middle too, so that it grows
 * evenly to all sides.
 */
export class WrongBookHomeUI extends pageLayout(
  'review.wrongBook.WrongBookHome',
  view({}, [
    image({
      var: '_img_bg',
      skin: `${pictures}/img_bg.jpg`,
      anchorX: 0.5,
      anchorY: 0.5,
      centerX: 0,
      centerY: 0,
    }),
    box(
      {
        var: '_box_car',
        width: 1344,
        height: 750,
        anchorX: 0.5,
        anchorY: 0.5,
        scaleX: 0.66,
        scaleY: 0.66,
        bottom: 50,
      },
      [
        image({ skin: `${pictures}/img_shadow.png`, centerX: 0, y: 726 }),
        image({ skin: `${pictures}/img_shelf.png` }),
        image({ skin: `${pictures}/img_title.png`, centerX: 0, y: 34 }),
        box({ var: '_box_container', width: 1120, height: 584, x: 112, y: 130 }, [
          ...names.flatMap((row, i) => row.map((name, column) => category(name, i, column))),
          button(
            {
              var: '_bt_review',
              skin: `${pictures}/btn_review.png`,
              width: 250,
              height: 95,
              anchorX: 0.5,
              anchorY: 0.5,
              centerX: 0,
              y: 474,
            },
            [image({ skin: `${pictures}/img_review.png`, centerX: 0, centerY: -5 }), script('components/Ani_breath')],
          ),
        ]),
        box({
          var: '_ske_fly',
          runtime: 'VxSkeleton',
          url: `${folder}/animation/fuxi_bm.sk`,
          curAniName: 'fly1',
          x: 1150,
          y: 704,
        }),
      ],
    ),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
) {}
