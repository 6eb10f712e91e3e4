import { box, image, label, list, pageLayout, view } from '../../../engine'
import { press } from '../../common/layouts/look'
import { pictures } from '../people'

const bold = { bold: true } as const

/** The usual face shows where there is no other. */
const head = <const V extends string>(name: V, x: number, y: number) =>
  image({ skin: 'common/image/img_user_pic.png', width: 54, height: 54, x, y }, [image({ var: name })])

const tab = <const V extends string>(name: string, variable: V, on: boolean, text: string, x: number) =>
  image(
    {
      var: variable,
      name,
      skin: `${pictures}/${on ? 'tab_on' : 'tab_off'}.png`,
      sizeGrid: '30,30,30,30',
      x,
      y: on ? 0 : 8,
      width: 134,
      height: 74,
      visible: on === (name === 'tab_1'),
    },
    [label({ text, ...bold, fontSize: 26, color: on ? '#AB5400' : '#ffffff', centerX: 0, y: 16 }), ...press],
  )

/** With room around it for what juts out: the list cuts off what leaves its cells. */
const row = box({ width: 278, height: 80 }, [
  box({ x: 8, y: 6, width: 262, height: 74 }, [
    image({
      var: 'rank_item_me',
      skin: `${pictures}/rank_item_me.png`,
      sizeGrid: '24,24,24,24',
      left: -4,
      right: -4,
      top: -4,
      bottom: -4,
      visible: false,
    }),
    image({ skin: `${pictures}/rank_item.png`, sizeGrid: '20,20,20,20', left: 0, right: 0, top: 0, bottom: 0 }),
    head('head', 68, 9),
    label({ var: 'lab_username', ...bold, fontSize: 24, x: 130, y: 9, width: 126, overflow: 'hidden' }),
    label({ var: 'lab_lv', ...bold, fontSize: 20, x: 130, y: 40 }),
    label({ var: 'lab_rank', ...bold, fontSize: 28, color: '#AB5400', x: 6, y: 21, width: 56, align: 'center' }),
    image({ var: 'img_rank', x: 10, y: 13, visible: false }),
    image({ var: 'img_sameclass', skin: `${pictures}/icon_tongban.png`, right: -4, top: -6, visible: false }),
    image({ var: 'img_me', skin: `${pictures}/icon_me.png`, right: 4, top: -6, visible: false }),
  ]),
])

export class RankingListUI extends pageLayout(
  'classmateMeeting.RankingList',
  view({ width: 358, height: 475, mouseThrough: true }, [
    image({ var: 'box_arrow', skin: `${pictures}/rank_handle.png`, x: 286, y: 190 }, [
      image({ var: 'img_arrow', skin: `${pictures}/icon_arrow.png`, anchorX: 0.5, anchorY: 0.5, x: 36, y: 44 }),
      ...press,
    ]),
    box({ var: 'box_tab', x: 16, y: 0, width: 272, height: 80 }, [
      tab('tab_0', 'tab_all_off', false, '总榜', 0),
      tab('tab_1', 'tab_class_off', false, '班级榜', 138),
      tab('tab_0', 'tab_all_on', true, '总榜', 0),
      tab('tab_1', 'tab_class_on', true, '班级榜', 138),
    ]),
    image({
      skin: `${pictures}/rank_bg.png`,
      sizeGrid: '40,40,40,40',
      y: 62,
      width: 306,
      height: 413,
      swallow: true,
    }),
    list({ var: 'list_rank', x: 14, y: 72, width: 278, height: 306, repeatX: 1, vScrollBarSkin: '' }, row),
    image({ skin: `${pictures}/rank_me.png`, sizeGrid: '30,30,30,30', x: 8, y: 386, width: 290, height: 86 }, [
      label({
        var: 'lab_me_rank',
        ...bold,
        fontSize: 26,
        color: '#ffffff',
        x: 6,
        width: 84,
        centerY: -4,
        align: 'center',
      }),
      head('img_me_head', 96, 12),
      label({
        var: 'lab_me_name',
        ...bold,
        fontSize: 26,
        color: '#ffffff',
        x: 160,
        y: 12,
        width: 122,
        overflow: 'hidden',
      }),
      label({ var: 'lab_me_lev', ...bold, fontSize: 22, color: '#ffffff', x: 160, y: 44 }),
    ]),
  ]),
) {}
