/*
 * Lays out one row of the level drop-down: `bg` stays hidden until CourseStepItem's isSelectd
 * shows it, and CourseStepBox writes the text into `label`.
 */
import { image, label, pageLayout, view } from '../../../engine'

export class CourseStepItemUI extends pageLayout(
  'courseList.CourseStepItem',
  view({ width: 170, height: 50 }, [
    image({
      var: 'bg',
      name: 'bg',
      skin: 'pages/courseList/image/img_bg_stepitem.png',
      sizeGrid: '8,11,8,11',
      width: 170,
      height: 50,
      visible: false,
    }),
    label({
      var: 'label',
      name: 'label',
      fontSize: 26,
      bold: true,
      color: '#5b3a1e',
      align: 'center',
      valign: 'middle',
      width: 170,
      height: 49,
    }),
  ]),
) {}
