/*
 * Lays out the review popup on the common frame, with a lesson picture and a caption on it.
 * `ReviewPopup` is passed as the base class, so the page built on this layout inherits its
 * behaviour, and `_img` is the picture which that page replaces.
 */
import { image, label, pageLayout, view } from '../../../../engine'
import { captionText, lessonPicture, reviewPopup } from '../../layouts/popup'
import { ReviewPopup } from '../../ReviewPopup'

const folder = 'pages/review/wrongBook/wrongBookReview/image'

export class WrongBookReviewUI extends pageLayout(
  'review.wrongBook.WrongBookReview',
  view(
    {},
    reviewPopup(651, folder, '错题复习', [
      lessonPicture('_img', folder, 0, []),
      image({ skin: `${folder}/img_caption.png`, centerX: 0, y: 286 }, [
        label({ text: '攻克错题，提升思维力', ...captionText, left: 0, right: 0, top: 0, bottom: 0 }),
      ]),
    ]),
  ),
  ReviewPopup,
) {}
