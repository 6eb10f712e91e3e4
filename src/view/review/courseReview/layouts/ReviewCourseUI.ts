/*
 * Describes the popup for lessons to be repeated: the common review frame around two lesson
 * pictures, each with a caption. `ReviewPopup` is the base class and brings the behaviour of the
 * buttons.
 */
import { box, image, label, pageLayout, view } from '../../../../engine'
import { captionPlate, captionText, lessonPicture, reviewPopup } from '../../layouts/popup'
import { ReviewPopup } from '../../ReviewPopup'

const folder = 'pages/review/courseReview/reviewCourse/image'

const lesson = <const N extends string>(name: N, text: string, centerX: number) =>
  lessonPicture(name, folder, centerX, [
    image({ skin: `${folder}/img_caption.png`, ...captionPlate, y: 202 }),
    label({ name: 'lab', text, ...captionText, ...captionPlate, overflow: 'shrink', y: 202, height: 52 }),
  ])

/**
 * The centres are 350 apart and a picture is 325 wide, so 25 stays free between the two.
 */
export class ReviewCourseUI extends pageLayout(
  'review.courseReview.ReviewCourse',
  view(
    {},
    reviewPopup(851, folder, '专项巩固', [
      box({ var: '_box_course', left: 0, right: 0, top: 0, bottom: 0 }, [
        lesson('_img1', '课程1', -175),
        lesson('_img2', '课程2', 175),
      ]),
    ]),
  ),
  ReviewPopup,
) {}
