/*
 * Describes one figure in the room: a skeleton animation with a name plate, two bubbles above its
 * head and an area for taps. The bubbles and the child's own mark start hidden, and the code that
 * uses the figure shows them.
 */
import '../../../components/VxSkeleton'
import { box, image, label, pageLayout, view } from '../../../engine'
import { animations, ownMark, pictures } from '../people'

/**
 * The anchor in the middle lets a bubble grow or shrink around its centre. Both bubbles have
 * nearly the same spot, so they would overlap if shown together.
 */
const bubble = <const V extends string>(name: V, height: number, y: number) =>
  image({ var: name, width: 52, height, anchorX: 0.5, anchorY: 0.5, x: 150, y, visible: false })

const plate = { skin: `${pictures}/bg_9.png`, sizeGrid: '20,24,20,24' } as const
const words = { bold: true, align: 'center', left: 5, right: 5, overflow: 'hidden' } as const

/**
 * The empty box img_role comes last and so lies above the skeleton: taps on the figure go to it,
 * whatever shape the animation has. The root lets other touches through, so neighbours that
 * overlap stay within reach.
 */
export class StudentItemUI extends pageLayout(
  'classmateMeeting.StudentItem',
  view({ width: 300, height: 360, mouseThrough: true }, [
    bubble('img_face', 52, 41),
    bubble('img_status', 55, 42),
    image({ var: 'img_lab', ...plate, width: 139, height: 66, centerX: 0, y: 277 }, [
      label({ ...words, var: 'lab_name', fontSize: 24, height: 28, y: 10, color: '#5AF9FF' }),
      label({ ...words, var: 'lab_lv', fontSize: 18, y: 38, color: '#58F5FC' }),
      image({ var: 'img_me', ...ownMark, right: -9, y: -12, visible: false }),
    ]),
    box({ var: '_box_ske', width: 171, height: 293, anchorX: 0.5, x: 150, y: 70, scaleX: 0.7, scaleY: 0.7 }, [
      box({ var: 'body', runtime: 'VxSkeleton', x: 76.5, y: 276, scaleX: 0.25, scaleY: 0.25, curAniName: 'df_stand1' }),
      box({ var: 'ske_born', runtime: 'VxSkeleton', url: `${animations}/eff_born.sk`, x: 85.5, y: 193 }),
    ]),
    box({ var: 'img_role', x: 75, y: 16, width: 150, height: 324 }),
  ]),
) {}
