/*
 * Lays out the sheet that offers three ways to share a story, over a dim ground that starts out
 * invisible.
 */
import { button, image, label, pageLayout, view } from '../../../../engine'
import { closeMark, dim, press, sheet, title, yellowButton } from '../../../common/layouts/look'
import { storyPictures } from './SleepStoryHomeUI'

/**
 * At x 117, 327 and 537 the buttons stand 52 apart, with 117 free on either side of the 812 wide
 * sheet. Values after the spread win, as the smaller `labelSize` of the longest label does.
 */
const channel = { ...yellowButton, width: 158, height: 82, labelSize: 26, y: 346 } as const

export class SleepStoryShareUI extends pageLayout(
  'expand.sleepStory.SleepStoryShare',
  view({}, [
    image({ var: '_img_bg', ...dim, alpha: 0.1, visible: false }),
    image({ ...sheet, width: 812, height: 513, centerY: -18.5 }, [
      label({ ...title, text: '把故事分享给朋友' }),
      image({ skin: `${storyPictures}/share_bg.png`, width: 450, height: 200, centerX: 0, y: 112 }),
      button({ var: '_share_wx', ...channel, label: '微信分享', x: 117 }, press),
      button({ var: '_share_qq', ...channel, label: 'QQ分享', x: 327 }, press),
      button({ var: '_share_pyj', ...channel, label: '朋友圈分享', labelSize: 24, x: 537 }, press),
      button({ var: '_bt_back', ...closeMark }, press),
    ]),
  ]),
) {}
