/*
 * Lays out a row with an icon, a text, three stars and a start button. The button exists twice on
 * one spot, and the breathing copy starts hidden.
 */
import { box, image, label, pageLayout, script, view } from '../../../engine'

const pictures = 'pages/course/image'
/**
 * Held by its centre, so a script that scales a button leaves its middle at 417, 48.
 */
const start = { skin: `${pictures}/btn_start.png`, anchorX: 0.5, anchorY: 0.5, x: 417, y: 48 } as const
/**
 * Set 42 points apart, stars of 36 leave gaps of 6.
 */
const star = { skin: 'common/image/img_star_gray.png', width: 36, height: 36 } as const

export class CardCourseSectionUI extends pageLayout(
  'cards.CardCourseSection',
  view({ width: 500, height: 100 }, [
    image({ skin: `${pictures}/img_row.png`, sizeGrid: '30,30,36,30', width: 500, height: 100 }),
    image({ skin: `${pictures}/img_icon_frame.png`, x: 14, y: 8 }, [
      image({ var: '_img_icon', centerX: 0, centerY: -2 }),
    ]),
    label({ var: '_label_desc', fontSize: 30, bold: true, color: '#5b3a1e', x: 112, y: 14, width: 230 }),
    box({ var: '_box_star', x: 110, y: 50 }, [
      image({ ...star }),
      image({ ...star, x: 42 }),
      image({ ...star, x: 84 }),
    ]),
    image({ var: '_bt_start', ...start }, [script('components/Quibo_ScaleButton')]),
    image({ var: '_bt_start_breath', ...start, visible: false }, [script('components/Ani_breath')]),
  ]),
) {}
