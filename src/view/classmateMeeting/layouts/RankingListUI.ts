/*
 * Describes the ranking panel: a handle at the side, two tabs, a scrolling list and a fixed bar
 * with the child's own rank. Each tab exists twice, open and closed, and a switch of tabs means
 * swapping which of the pictures are visible. At first the class tab is open and the tab for all
 * children closed. The order of the nodes matters, since later ones cover earlier ones and take
 * their touches.
 */
import { box, image, label, list, pageLayout, view } from '../../../engine'
import { press } from '../../common/layouts/look'
import { ownMark, pictures } from '../people'

const bold = { bold: true } as const
/**
 * Name and level share this column right of the picture, which ends at 75 + 54 = 129.
 */
const info = { ...bold, x: 133, width: 96, align: 'center' } as const

/** A child without a picture has the default face. */
const head = <const V extends string>(name: V, x: number, y: number) =>
  image({ skin: 'common/image/img_user_pic.png', width: 54, height: 54, x, y }, [image({ var: name })])

/** Each tab has two pictures: a larger one for the open tab, and one for the closed tab. */
const tab = <const V extends string>(name: string, variable: V, open: boolean, text: string, x: number) =>
  image(
    {
      var: variable,
      name,
      skin: `${pictures}/${name === 'tab_0' ? 'tab_all' : 'tab_class'}.png`,
      sizeGrid: '34,34,30,34',
      ...(open ? { width: 138, height: 87, zOrder: 1 } : { width: 112, height: 77, y: 8 }),
      x,
      visible: open === (name === 'tab_1'),
    },
    [
      label({ text, ...bold, fontSize: 23, color: '#B4650C', centerX: 0, y: open ? 21 : 17 }),
      // the list covers its lower part
      box({ renderType: 'hit', left: 0, right: 0, top: -20, bottom: 0 }),
      ...press,
    ],
  )

/** The cell is larger than the row, since the list cuts off parts that jut out of a cell. */
const row = box({ width: 264, height: 85 }, [
  box({ x: 5, y: 10, width: 252, height: 70 }, [
    image({
      var: 'rank_item_me',
      skin: `${pictures}/rank_item_me.png`,
      sizeGrid: '24,24,24,24',
      left: -5,
      right: -5,
      top: -5,
      bottom: -5,
      visible: false,
    }),
    image({ skin: `${pictures}/rank_item.png`, sizeGrid: '20,20,20,20', left: 0, right: 0, top: 0, bottom: 0 }),
    head('head', 75, 5),
    label({ var: 'lab_username', ...info, fontSize: 24, y: 11, overflow: 'hidden' }),
    label({ var: 'lab_lv', ...info, fontSize: 20, y: 37 }),
    label({ var: 'lab_rank', ...bold, fontSize: 26, color: '#AB5400', x: 17, y: 19, width: 55, align: 'center' }),
    image({ var: 'img_rank', width: 55, height: 56, scaleX: 0.8, scaleY: 0.8, x: 22, y: 10, visible: false }),
    image({
      var: 'img_sameclass',
      skin: `${pictures}/icon_tongban.png`,
      width: 61,
      height: 31,
      right: -7,
      top: -10,
      visible: false,
    }),
    image({ var: 'img_me', ...ownMark, right: 6, top: -10, visible: false }),
  ]),
])

/**
 * The handle reaches from x 232 to 356, but the background drawn after it ends at 306 and swallows
 * touches, so 50 of the handle stay free for taps. Cells are 85 high with a spacing of -10, which
 * gives a step of 75 and a gap of 5 between rows of 70. The child's own bar starts at y 387 and
 * covers the last 50 of the list, which ends at 437. Both class tabs end at the same right edge,
 * 101 + 138 and 127 + 112, so the tab doesn't jump there when it opens. The root has mouseThrough,
 * so touches beside the panel's parts reach what lies behind.
 */
export class RankingListUI extends pageLayout(
  'classmateMeeting.RankingList',
  view({ width: 358, height: 475, mouseThrough: true }, [
    // only the part that juts out takes taps: on the rest a finger scrolls the list
    image({ var: 'box_arrow', x: 232, y: 170, width: 124, height: 154 }, [
      image({ skin: `${pictures}/rank_handle.png`, right: 4, centerY: 0 }),
      image({
        var: 'img_arrow',
        skin: `${pictures}/icon_arrow.png`,
        width: 15,
        height: 22,
        anchorX: 0.5,
        anchorY: 0.5,
        x: 96,
        y: 75,
      }),
      ...press,
    ]),
    image({
      skin: `${pictures}/rank_bg.png`,
      sizeGrid: '40,40,40,40',
      y: 52,
      width: 306,
      height: 413,
      swallow: true,
    }),
    box({ var: 'box_tab', x: 12, y: 1, width: 239, height: 70 }, [
      tab('tab_0', 'tab_all_off', false, '总榜', 0),
      tab('tab_1', 'tab_class_on', true, '班级榜', 101),
      tab('tab_0', 'tab_all_on', true, '总榜', 0),
      tab('tab_1', 'tab_class_off', false, '班级榜', 127),
    ]),
    list(
      {
        var: 'list_rank',
        x: 22,
        y: 57,
        width: 264,
        height: 380,
        repeatX: 1,
        spaceY: -10,
        vScrollBarSkin: '',
        elasticEnabled: true,
      },
      row,
    ),
    image({ skin: `${pictures}/rank_me.png`, sizeGrid: '30,30,30,30', x: 10, y: 387, width: 287, height: 85 }, [
      label({
        var: 'lab_me_rank',
        ...bold,
        fontSize: 28,
        color: '#ffffff',
        x: 8,
        width: 84,
        centerY: -4,
        align: 'center',
      }),
      head('img_me_head', 102, 11),
      label({
        var: 'lab_me_name',
        ...bold,
        fontSize: 26,
        color: '#ffffff',
        x: 165,
        y: 12,
        width: 106,
        overflow: 'hidden',
      }),
      label({ var: 'lab_me_lev', ...bold, fontSize: 22, color: '#ffffff', x: 165, y: 44 }),
      image({ ...ownMark, right: 6, top: -12 }),
    ]),
  ]),
) {}
