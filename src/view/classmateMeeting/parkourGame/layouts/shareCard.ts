import { box, button, type Element, image, view } from '../../../../engine'
import { blueButton, closeMark, dim, press, yellowButton } from '../../../common/layouts/look'
import { pictures } from '../../people'

export const share = `${pictures}/share`

/** Known by its picture to children who don't read yet. */
const channel = (name: string) => [image({ skin: `${share}/icon_${name}.png`, x: 22, centerY: -4 }), ...press] as const
const words = { labelPadding: '0,0,8,50' } as const

/** A framed picture of the prize-giving, with ways to send it. */
export const shareCard = <const C extends readonly Element[]>(child: C) =>
  view({ left: 0, right: 0, top: 0, bottom: 0 }, [
    image({ ...dim, alpha: 0.7 }),
    box({ var: 'container', anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0, width: 943, height: 600 }, [
      image({ skin: `${share}/img_panel_bg.png`, left: 0, right: 0, top: 0, bottom: 0 }),
      image({ skin: `${pictures}/result_bg.jpg`, x: 83, y: 83, width: 781, height: 443 }),
      image({ skin: `${share}/img_share_text.png`, x: -40, y: -30 }),
      ...child,
      image({ var: 'btnClose', ...closeMark }, press),
      box({ var: 'boxShareBtns', centerX: 0, bottom: 8, width: 520, height: 84 }, [
        button({ var: 'btnShareWechat', ...blueButton, ...words, label: '微信好友' }, channel('wechat')),
        button({ var: 'btnShareQQ', ...yellowButton, ...words, label: 'QQ好友', x: 290 }, channel('qq')),
      ]),
    ] as const),
  ])
