/*
 * Lays out a book card of the album: the cover, a frame over its edges, then the reward and title
 * drawn on top. It shares AchievementCard with the narrow tab.
 */
import { image, label, pageLayout, view } from '../../../../engine'
import { AchievementCard } from '../AchievementCard'
import { albumPictures } from './PictureBookAchievement_card_leftUI'

export const DEFAULT_CARD = `${albumPictures}/img_card_defaultCover.png`

const line = {
  fontSize: 18,
  bold: true,
  color: '#ffffff',
  overflow: 'hidden',
  width: 160,
  height: 26,
  centerX: 0,
} as const

/**
 * The reward's width of 146 must follow the spread, which sets 160. Centred in 190 it ends at 168,
 * just inside the cover's right edge at 173.5.
 */
export class PictureBookAchievement_card_rightUI extends pageLayout(
  'expand.pictureBook.PictureBookAchievement_card_right',
  view({ width: 190, height: 165 }, [
    image({ var: '_img_cover', skin: DEFAULT_CARD, width: 157, height: 111, centerX: 0, y: 12 }),
    image({ skin: `${albumPictures}/img_card_kuang.png`, centerX: 0, centerY: 0 }),
    label({ var: '_label_title', ...line, stroke: 4, strokeColor: '#2f6f9a', align: 'center', y: 131 }),
    label({ var: '_lab_reward', ...line, stroke: 5, strokeColor: '#b9750f', align: 'right', width: 146, y: 96 }),
  ]),
  AchievementCard,
) {}
