import { button, image, label, pageLayout, view } from '../../../engine'
import { badge, blueButton, dim, press, sheet, soft, title, yellowButton } from './look'

/** Made of what every page has: without the network nothing new can be loaded. */
export class ResendUI extends pageLayout(
  'common.Resend',
  view({}, [
    image({ ...dim, alpha: 0.7 }),
    image({ var: 'imgBox', ...sheet, centerY: 0, width: 740, height: 400 }, [
      badge,
      label({ ...title, text: '记录还没有保存好' }),
      label({ var: 'txtDesc', text: '请检查网络，再存一次吧！', fontSize: 30, color: soft, centerX: 0, y: 156 }),
      button({ var: 'btnLeave', label: '不存了', ...blueButton, centerX: -145, y: 262 }, press),
      button({ var: 'btnSend', label: '再存一次', ...yellowButton, centerX: 145, y: 262 }, press),
    ]),
  ]),
) {}
