/*
 * Places a course's picture and description on the left and a list of four rows on a board to the
 * right, below a heading between two arrows. The contents sit in one box of 1334 by 750, so they
 * can move together, while background and back button stay outside it.
 */
import { box, image, label, list, pageLayout, panel, photo, view } from '../../../engine'
import { backFace, backPlate } from '../../common/layouts/backButton'
import { ink, soft } from '../../common/layouts/look'

const pictures = 'pages/course/image'

/**
 * The right arrow is the left one mirrored: with scaleX -1 it extends leftwards from x 640, the
 * box's right edge. The photo comes before its frame, which starts 14 further out and so overlaps
 * its border. In the list, three gaps of 3 leave 541 of the 550 for four rows, about 135 each.
 */
export class CourseUI extends pageLayout(
  'course.Course',
  view({}, [
    image({ var: '_bg', skin: `${pictures}/bg.png`, left: 0, right: 0, top: 0, bottom: 0 }),
    box({ var: '_box_contain', width: 1334, height: 750, anchorY: 1, centerX: 0, centerY: 0 }, [
      // wide enough for all screens, and deep enough to slide in with a swing
      image({ skin: `${pictures}/img_strip.png`, left: -300, right: -300, bottom: -240 }),
      image({ skin: `${pictures}/img_paper.png`, x: 72, y: 122 }, [
        photo({ var: '_img_course', x: 42, y: 44, width: 476, height: 276 }),
        image({ skin: `${pictures}/img_frame.png`, x: 28, y: 30 }),
        panel({ var: '_panel', x: 69, y: 364, width: 423, height: 112 }, [
          label({ var: '_label_desc', fontSize: 24, color: soft, wordWrap: true, leading: 8, width: 423 }),
        ]),
      ]),
      image({ var: '_img_board', skin: `${pictures}/img_board.png`, x: 702, y: 106 }, [
        list({ var: '_list', x: 26, y: 28, width: 501, height: 550, repeatX: 1, repeatY: 4, spaceY: 3 }),
      ]),
      box({ centerX: 0, y: 30, width: 640, height: 60 }, [
        image({ skin: `${pictures}/img_arrows.png`, x: 0, y: 12 }),
        label({
          var: '_label_lessonName',
          text: '课程名称',
          fontSize: 42,
          bold: true,
          color: ink,
          align: 'center',
          valign: 'middle',
          overflow: 'shrink',
          centerX: 0,
          width: 440,
          height: 50,
        }),
        image({ skin: `${pictures}/img_arrows.png`, x: 640, y: 12, scaleX: -1 }),
      ]),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
) {}
