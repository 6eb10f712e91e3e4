/*
 * Describes the course list page as a tree of boxes, images and lists, from which pageLayout makes
 * a base class on top of MainPage. Each `var` names a part that the page's code reaches as a
 * field, as SubjectBar does with the unit numbers. The two bare imports belong to the parts that
 * name a `runtime`.
 */
import '../../../components/VxSkeleton'
import '../CourseStepBox'
import { box, fontClip, image, label, list, pageLayout, view } from '../../../engine'
import { MainPage } from '../../common/mainPage/MainPage'
import { activityButton, sideBar, sideMenu, signButton, userButton } from '../../common/mainPage/mainMenuUI'

const pictures = 'pages/courseList/image'
/**
 * SubjectBar has the same width in a constant of its own, for the bar and the marker. Change both
 * together, or the marker drifts away from the numbers.
 */
const NUMBER = 67
/**
 * Also the limit of units on show: SubjectBar cuts a level's units to the number of children in
 * the bar.
 */
const NUMBERS = 9

/**
 * Builds one row of numbers, called once for the plain and once for the bright sheet. Both rows
 * must keep the same order and places, since SubjectBar uses one index for both: index 2 shows '3'
 * at x 134 in each.
 */
const numbers = (sheet: string, visible: boolean) =>
  Array.from({ length: NUMBERS }, (_, i) =>
    fontClip({
      skin: `${pictures}/${sheet}`,
      sheet: '0123456789',
      value: String(i + 1),
      align: 'center',
      x: i * NUMBER,
      width: NUMBER,
      height: 55,
      visible,
    }),
  )

/**
 * Shared by `_list` and `boxAgain`, so that both cover the same area.
 */
const row = { left: 0, right: 0, top: 96, height: 600 } as const
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const

/**
 * `_box_subject_up` takes no touches, which leaves them to `_box_subject`, where SubjectBar
 * listens. Its numbers start hidden, and SubjectBar shows the one that is marked. `_box_stepList`
 * starts folded, with scaleY 0.
 */
export class CourseListUI extends pageLayout(
  'courseList.CourseList',
  view({}, [
    image({ var: '_bg', skin: `${pictures}/img_bg.jpg`, width: 1650, height: 750 }, [
      box({ var: '_ske_box' }, [
        box({
          var: '_ske_bg',
          runtime: 'VxSkeleton',
          url: 'pages/courseList/animation/eff_course_bg.sk',
          curAniName: 'stand',
          bLoop: true,
          width: 1650,
          height: 750,
        }),
      ]),
    ]),
    list({ var: '_list', ...row, repeatY: 1 }, box({ width: 600, height: 600 })),
    box({ var: 'boxAgain', ...row }),
    userButton(pictures),
    box({ var: '_box_subject_all', x: 500, height: 63, visible: false }, [
      image({
        var: '_img_subject_bg',
        skin: `${pictures}/img_subject_bg.png`,
        sizeGrid: '0,33,0,25',
        anchorY: 0.5,
        x: -22,
        y: 31,
      }),
      image({
        var: '_img_subject_select',
        skin: `${pictures}/img_subject_front.png`,
        width: 109,
        height: 63,
        anchorX: 0.5,
        anchorY: 0.5,
        y: 29,
        visible: false,
      }),
      box({ var: '_box_subject', height: 55 }, numbers('img_number_1.png', true)),
      box({ var: '_box_subject_up', mouseEnabled: false, height: 55 }, numbers('img_number_2.png', false)),
    ]),
    sideBar('_box_celan', pictures),
    sideMenu(pictures, []),
    box({ var: '_mask', ...whole, visible: false }),
    box({ var: '_box_combo', x: 292, width: 175, height: 72, visible: false }, [
      image({ skin: 'common/image/bt_nomal_yellow.png', sizeGrid: '31,38,43,39', width: 175, height: 72 }, [
        box({
          var: '_box_stepList',
          runtime: 'view/courseList/CourseStepBox',
          x: 0.5,
          y: 76,
          width: 174,
          height: 50,
          scaleY: 0,
        }),
      ]),
      box({ var: '_stepBox', width: 175, height: 64 }, [
        label({
          var: '_label_step',
          text: 's1',
          fontSize: 28,
          bold: true,
          color: '#5b3a1e',
          align: 'center',
          valign: 'middle',
          x: 12,
          width: 122,
          height: 64,
        }),
        image({ skin: `${pictures}/img_arrow_down.png`, x: 134, y: 22 }),
      ]),
    ]),
    signButton(pictures),
    activityButton(pictures),
  ]),
  MainPage,
) {}
