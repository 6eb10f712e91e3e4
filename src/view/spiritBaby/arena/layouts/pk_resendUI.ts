import { button, image, label, pageLayout, view } from '../../../../engine'
import { badge, blueButton, dim, press, sheet, soft, title, yellowButton } from '../../../common/layouts/look'

/** Made of what every page has: without the network nothing new can be loaded. */
export class pk_resendUI extends pageLayout(
  'spiritBaby.arena.pk_resend',
  view({}, [
    image({ ...dim, alpha: 0.7 }),
    image({ ...sheet, centerY: 0, width: 740, height: 400 }, [
      badge,
      label({ ...title, text: '成绩还没有送出去' }),
      label({ text: '连上网络后再送一次吧！', fontSize: 30, color: soft, centerX: 0, y: 156 }),
      button({ var: 'btnBack', label: '回到地图', ...blueButton, centerX: -145, y: 262 }, press),
      button({ var: 'btnSend', label: '再送一次', ...yellowButton, centerX: 145, y: 262 }, press),
    ]),
  ]),
) {}
