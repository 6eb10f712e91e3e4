/*
 * Lays out the achievement album: a narrow list down the left edge, two book pages with a grid of
 * cards on each, arrows to turn them and a page number between the arrows. Children are drawn in
 * the order written, so the pages come first, the shadow falls on them, and the cards lie on top.
 */
import { box, image, label, list, pageLayout, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { press, ribbonWords } from '../../../common/layouts/look'
import { albumPictures } from './PictureBookAchievement_card_leftUI'

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const
/**
 * Gives no width and no horizontal place, so both pages depend on other code for these.
 */
const page = { skin: `${albumPictures}/img_page.png`, sizeGrid: '60,10,60,60', y: 66, height: 666 } as const
/**
 * The size is that of two by three cards of 190 by 165: 2 * 190 + 20 = 400 and 3 * 165 + 2 * 15 =
 * 525. Change it together with the card.
 */
const books = { y: 108, width: 400, height: 525, repeatX: 2, repeatY: 3, spaceX: 20, spaceY: 15 } as const
const arrow = { skin: `${albumPictures}/img_arrow.png`, y: 636 } as const

/**
 * The box boxAgain covers exactly the rectangle of _list_card_left and is drawn above it, so what
 * is put there hides the left cards.
 */
export class PictureBookAchievementUI extends pageLayout(
  'expand.pictureBook.PictureBookAchievement',
  view({}, [
    image({ skin: `${albumPictures}/img_bg.jpg`, ...whole }),
    box({ var: '_box_container', ...whole }, [
      box({ left: 0, right: 0, height: 750, centerY: 0 }, [
        list({
          var: '_list_left',
          left: 24,
          y: 120,
          width: 65,
          height: 586,
          repeatX: 1,
          spaceY: 5,
          vScrollBarSkin: '',
        }),
        image({ var: '_img_page_left', ...page }),
        image({ var: '_img_page_right', ...page, scaleX: -1 }),
        image({ skin: `${albumPictures}/img_shadow.png`, centerX: 0, y: 86, height: 606 }),
        image({ skin: `${albumPictures}/img_title.png`, centerX: 0, y: 0 }, [
          label({ text: '成就手册', ...ribbonWords, height: 44, y: 6 }),
          label({
            var: '_lab_reworddCount',
            fontSize: 22,
            color: '#ffffff',
            align: 'center',
            left: 0,
            right: 0,
            y: 50,
          }),
        ]),
        list({ var: '_list_card_left', ...books, left: 156 }),
        list({ var: '_list_card_right', ...books, right: 156 }),
        box({ var: 'boxAgain', left: 156, y: 108, width: 400, height: 525 }),
        image({ var: '_bt_pre', ...arrow, left: 156, scaleX: -1 }, press),
        image({ var: '_bt_next', ...arrow, right: 156 }, press),
        label({
          var: '_lab_page',
          fontSize: 50,
          bold: true,
          color: '#ffffff',
          stroke: 7,
          strokeColor: '#b9750f',
          align: 'center',
          centerX: 0,
          y: 634,
        }),
      ]),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
) {}
