/*
 * Lays out a lesson card in drawing order: the cover comes first and the frame over it, then
 * badge, lock, tick and texts. The lock's backing starts at the cover's own corner, 49, 46.
 * Everything but the report button sits in a container held by its centre, so the card can swell
 * about its middle while the button keeps its size and place.
 */
import { box, image, label, pageLayout, photo, script, view } from '../../../engine'

const pictures = 'pages/courseList/image'
/** Placed by its centre. */
const held = { anchorX: 0.5, anchorY: 0.5 } as const
/**
 * Centres a text on the card: 30 points on the left, 417 of width and 30 left over make the
 * container's 477. A colour of a label's own must follow the spread, or this one wins.
 */
const title = { align: 'center', bold: true, color: '#5b3a1e', x: 30, width: 417 } as const

/** The frame has a window over the cover, and room for the title below it. */
export class CardCourseUI extends pageLayout(
  'cards.CardCourse',
  view({ width: 600, height: 600 }, [
    box(
      {
        var: '_box_container',
        name: 'container',
        width: 477,
        height: 459,
        anchorX: 0.5,
        anchorY: 0.5,
        x: 300,
        y: 278,
      },
      [
        photo({ var: '_img', skin: `${pictures}/img_default_cover.png`, x: 49, y: 46, width: 379, height: 262 }),
        image({
          var: '_img_card',
          skin: `${pictures}/card_bg_2.png`,
          sizeGrid: '310,70,60,70',
          width: 477,
          height: 459,
        }),
        image({ var: '_img_top', skin: `${pictures}/img_xitongke.png`, anchorY: 0.5, centerX: 0, y: 16 }),
        image({ var: '_img_lock', skin: `${pictures}/img_lock_bg.png`, x: 49, y: 46, visible: false }, [
          image({ var: '_img_suotou', skin: `${pictures}/img_lock.png`, centerX: 0, centerY: 0 }),
        ]),
        image({ var: '_img_finish', skin: `${pictures}/img_gou.png`, ...held, x: 422, y: 298, visible: false }),
        label({ var: '_lab_unlockTime', fontSize: 22, y: 410, ...title, color: '#a5805a', visible: false }),
        label({ var: '_title', fontSize: 34, overflow: 'shrink', valign: 'middle', y: 369, height: 42, ...title }),
        label({ var: '_title_eva', text: '专题测评', fontSize: 40, y: 338, ...title, color: '#6a4fb8' }),
      ],
    ),
    image({ var: '_bt_report', skin: `${pictures}/img_btn_reprot.png`, centerX: 0, y: 516, visible: false }, [
      script('components/Quibo_ScaleButton'),
    ]),
  ]),
) {}
