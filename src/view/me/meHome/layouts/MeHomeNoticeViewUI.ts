/*
 * Lays out the popup that explains the user centre: a ribbon, an introduction and one starred row
 * for each entry of rows. Popup, passed last, brings the spring and the closing, so the layout
 * needs nothing but the right node names.
 */
import { box, image, label, pageLayout, view } from '../../../../engine'
import { closeMark, dim, press, sheet, soft } from '../../../common/layouts/look'
import { home, ribbon, springing } from '../../layouts/parts'
import { Popup } from '../Popup'

/**
 * Headline and text of each row, in the order shown. Rows stand 82 apart, which puts the headlines
 * at y 192, 274, 356 and 438. The sheet ends at 580, so a fifth row, with its text at 558, would
 * need a taller sheet.
 */
const rows = [
  ['编辑头像', '点击头像可以上传宝宝的照片哟'],
  ['已坚持打卡', '每当宝宝完成一节课后，“已坚持打卡”的天数会增加一天哦'],
  ['思维能力值', '宝宝通过练习，“思维能力值”也会有相应的提升哦'],
  ['老师点评', '宝宝完成内容巩固，会得到“老师的点评”记得查看哟'],
] as const

export class MeHomeNoticeViewUI extends pageLayout(
  'me.meHome.MeHomeNoticeView',
  view({}, [
    image({ ...dim, alpha: 0.6 }),
    box({ ...springing, width: 860, height: 580 }, [
      image({ skin: sheet.skin, sizeGrid: sheet.sizeGrid, y: 36, width: 860, height: 544 }),
      image({ skin: `${home}/img_help_role.png`, x: 746, y: 420 }),
      ribbon({ text: '小提示' }, 0),
      label({
        text: '关注宝宝的学习成长，对于孩子的培养尤其重要哦，来看看主要有哪些信息需要注意吧',
        fontSize: 25,
        color: '#e5483a',
        align: 'center',
        wordWrap: true,
        leading: 6,
        width: 600,
        centerX: 0,
        y: 104,
      }),
      // a short line on either side of the introduction
      ...[66, 740].map((x) => label({ text: '___', fontSize: 25, color: '#e5483a', x, y: 112 })),
      ...rows.flatMap(([headline, text], i) => [
        image({ skin: 'common/image/img_star.png', width: 40, height: 40, x: 74, y: 194 + i * 82 }),
        label({ text: headline, fontSize: 27, bold: true, color: '#dd6f22', x: 126, y: 192 + i * 82 }),
        label({ text, fontSize: 22, color: soft, x: 126, y: 230 + i * 82 }),
      ]),
      image({ var: '_bt_close', ...closeMark, y: 18 }, press),
    ]),
  ]),
  Popup,
) {}
