/*
 * Builds the study report as one fixed tree of nodes: a background picture that fills the page, a
 * centred box of 1148 by 600 with the results, and a back button beside that box. One helper draws
 * a result, and the page calls it four times with a different caption, unit and pair of names. The
 * labels for the present and the past value hold no text here, only a var name under which they
 * can be filled.
 */
import { box, image, label, pageLayout, view } from '../../../engine'
import { backFace, backPlate } from '../../common/layouts/backButton'
import { ink, press, soft } from '../../common/layouts/look'

const pictures = 'pages/course/study_report/image'
/**
 * Four results fill the box of 1148 evenly: they start at x = 48, 314, 580 and 846, and the last
 * one ends at 846 + 254 = 1100, which leaves 48 on the right as on the left.
 */
const WIDTH = 254

/** One result: what it is, the value now, the value before. */
const figure = <const Now extends string, const History extends string>(
  index: number,
  caption: string,
  unit: string,
  now: Now,
  history: History,
) =>
  image({ skin: `${pictures}/img_figure_${index + 1}.png`, x: 48 + index * (WIDTH + 12), y: 160 }, [
    label({ text: caption, fontSize: 26, bold: true, color: ink, align: 'center', y: 92, width: WIDTH }),
    box({ centerX: 0, y: 165, height: 70, anchorY: 0.5 }, [
      label({ var: now, fontSize: unit ? 56 : 38, bold: true, color: '#dd6f22', valign: 'middle', height: 70 }),
      label({ text: unit, fontSize: 26, color: soft, y: 28 }),
    ]),
    box({ centerX: 0, y: 228, height: 24, anchorY: 0.5 }, [
      label({ text: '历史成绩: ', fontSize: 22, color: soft }),
      label({ var: history, fontSize: 22, color: soft }),
    ]),
  ])

/**
 * Spread into three boxes that differ only in animation and position. The const assertion keeps
 * runtime a literal type; without it the type would widen to string.
 */
const dancer = {
  runtime: 'VxSkeleton',
  url: 'pages/course/study_report/animation/eff_report_red.sk',
  bLoop: true,
} as const

export class Study_ReportUI extends pageLayout(
  'course.Study_Report',
  view({}, [
    image({ skin: `${pictures}/bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
    box({ var: 'ani_box', width: 1148, height: 600, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }, [
      image({ skin: `${pictures}/img_12.png`, centerX: 0, centerY: 0 }),
      box({ ...dancer, curAniName: 'stand', x: 40, y: 96 }),
      box({ ...dancer, curAniName: 'animation', x: 1108, y: 88 }),
      box({ ...dancer, curAniName: 'idle', x: 1080, y: 560 }),
      label({
        var: '_label_lessonName',
        text: '学习报告',
        fontSize: 46,
        bold: true,
        color: ink,
        align: 'center',
        centerX: 0,
        y: 88,
        overflow: 'shrink',
        width: 800,
      }),
      figure(0, '累计训练天数', '天', 'now_study_day', 'history_study_day'),
      figure(1, '操作次数', '次', 'now_operation_num', 'history_operation_num'),
      figure(2, '已获得星星数', '颗', 'now_stars', 'history_stars'),
      figure(3, '训练时长', '', 'now_time', 'history_time'),
      image({ var: 'btn_share', skin: `${pictures}/btn_share.png`, centerX: 0, y: 460 }, press),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
) {}
