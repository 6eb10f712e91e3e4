/*
 * Lays out the quiz after a book: a picture with the question on top and a row of answer buttons
 * at its foot, a sound button, and a hidden layer in which a card is won. The two animation parts
 * of that layer share their settings and place, with the card between them.
 */
import '../../../../components/ScaleButton'
import '../../../../components/VxSkeleton'
import { box, button, image, label, pageLayout, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { dim, ribbonWords } from '../../../common/layouts/look'

export const quizPictures = 'pages/expand/pictureBook/pictureBookPlay/image'
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const
/**
 * Where both lights stand. Its x is half of the reward box's 499, and the card takes the same x
 * but a y of its own.
 */
const CARD = { x: 249.5, y: 91 } as const

const light = {
  runtime: 'VxSkeleton',
  url: 'pages/expand/pictureBook/pictureBookPlay/animation/eff_answer.sk',
} as const

/**
 * A function and not a shared object, so that a call makes a fresh button. The buttons get no x
 * and no var here: other code has to space them out and reach them through _box_button.
 */
const option = () =>
  button({
    runtime: 'ScaleButton',
    skin: 'common/image/img_bt_nomal_yellow_1.png',
    sizeGrid: '20,20,30,20',
    width: 179,
    height: 61,
    y: 30.5,
    labelSize: 30,
    labelBold: true,
    labelColor: '#ffffff',
    labelStroke: 4,
    labelStrokeColor: '#b9750f',
    labelPadding: '0,0,6,0',
  })

/**
 * Four buttons are enough because optionsOf in question.ts returns at most the right answer and
 * three wrong ones. With fewer answers some buttons are left over. In the reward layer one light
 * is drawn behind the card and one in front of it. The card starts at scale 0, so opening the
 * layer alone does not show it. The back button comes last and stays above the dimmed layer.
 */
export class PictureBookPlayUI extends pageLayout(
  'expand.pictureBook.PictureBookPlay',
  view({}, [
    image({ skin: `${quizPictures}/img_bg.jpg`, ...whole }),
    image(
      {
        var: '_img',
        skin: `${quizPictures}/img_card_defaultCover.png`,
        width: 1060,
        height: 603,
        centerX: 0,
        centerY: 47,
      },
      [
        image({ skin: `${quizPictures}/img_frame.png`, centerX: 0, centerY: 0 }),
        image({ skin: `${quizPictures}/img_question.png`, width: 760, height: 76, centerX: 0, y: 14 }, [
          label({
            var: '_lab_question',
            fontSize: 25,
            bold: true,
            color: '#5b3a1e',
            wordWrap: true,
            valign: 'middle',
            overflow: 'hidden',
            x: 90,
            y: 6,
            width: 637,
            height: 64,
          }),
        ]),
        box({ var: '_box_bottom', left: 0, right: 0, bottom: 20, height: 61 }, [
          box({ var: '_box_button', height: 61, centerX: 0 }, [option(), option(), option(), option()]),
        ]),
      ],
    ),
    image({ skin: `${quizPictures}/img_title.png`, centerX: 0, y: 12 }, [
      label({ var: '_lab_title', text: '玩一玩', ...ribbonWords, fontSize: 40 }),
    ]),
    button(
      {
        var: '_bt_playSound',
        runtime: 'ScaleButton',
        skin: 'common/image/bt_nomal_yellow.png',
        sizeGrid: '31,38,43,39',
        width: 100,
        height: 82,
        centerX: -230,
        y: 54,
      },
      [image({ skin: `${quizPictures}/img_laba.png`, centerX: 0, centerY: -4 })],
    ),
    box({ var: '_box_package', ...whole, visible: false }, [
      image({ ...dim, alpha: 0.5 }),
      box({ var: '_box_reword', width: 499, height: 380, centerX: 0, centerY: 0 }, [
        box({ var: '_ske_after', ...light, ...CARD }),
        image(
          {
            var: '_img_card',
            width: 206,
            height: 140,
            anchorX: 0.5,
            anchorY: 0.5,
            x: CARD.x,
            y: 250,
            scaleX: 0,
            scaleY: 0,
          },
          [
            image({ skin: `${quizPictures}/13.png`, anchorX: 0.5, anchorY: 0.5, x: 188, y: -7 }),
            image({ var: '_img_num', anchorY: 0.5, x: 208, y: -7 }),
          ],
        ),
        box({ var: '_ske_front', ...light, ...CARD }),
      ]),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
) {}
