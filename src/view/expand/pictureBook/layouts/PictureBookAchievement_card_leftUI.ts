/*
 * Lays out a narrow upright tab, with a stretched background and one label, on top of
 * AchievementCard, and owns the picture folder that the other album layouts import.
 */
import { image, label, pageLayout, view } from '../../../../engine'
import { AchievementCard } from '../AchievementCard'

export const albumPictures = 'pages/expand/pictureBook/pictureBookAchievement/image'

/**
 * The label is 32 wide and its font 24, so a line holds one Chinese character and the wrapped text
 * runs downwards.
 */
export class PictureBookAchievement_card_leftUI extends pageLayout(
  'expand.pictureBook.PictureBookAchievement_card_left',
  view({ width: 65, height: 142 }, [
    image({
      var: '_img_bg',
      skin: `${albumPictures}/img_card_bg.png`,
      sizeGrid: '24,10,24,24',
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
    }),
    label({
      var: '_label',
      fontSize: 24,
      color: '#9D5F38',
      bold: true,
      align: 'center',
      valign: 'middle',
      wordWrap: true,
      overflow: 'shrink',
      width: 32,
      x: 18,
      y: 8,
      height: 124,
    }),
  ]),
  AchievementCard,
) {}
