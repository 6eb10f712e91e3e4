/*
 * Builds the card on which a child shares its result. An opaque stage and a dark cover hide the
 * page; on them lies a frame with a second, smaller stage, the caller's own elements and the two
 * share buttons. The caller's elements come after the small stage and before the buttons, so they
 * are drawn between them.
 */
import { box, button, type Element, image, view } from '../../../../engine'
import { closeMark, dim, press } from '../../../common/layouts/look'
import { pictures } from '../../people'
import { awardStage } from './awardStage'
import { blue, pair, yellow } from './buttons'

export const share = `${pictures}/share`

/**
 * Icon and word of one share button. Their x differ for each channel, since the pictures do; the
 * name has to match the file names of both.
 */
const channel = (name: string, icon: number, word: number) =>
  [
    image({ skin: `${share}/icon_${name}.png`, x: icon, y: 23 }),
    image({ skin: `${share}/img_share_${name}.png`, x: word, y: 23, scaleX: 0.8, scaleY: 0.8 }),
    ...press,
  ] as const

/** A framed picture of the prize-giving, with ways to send it. Nothing of the page shines through: the screen is photographed. */
export const shareCard = <const C extends readonly Element[]>(child: C) =>
  view({ left: 0, right: 0, top: 0, bottom: 0 }, [
    ...awardStage(),
    image({ ...dim, alpha: 0.7 }),
    box({ var: 'container', anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0, width: 943, height: 600 }, [
      image({ skin: `${share}/img_panel_bg.png`, left: 0, right: 0, top: 0, bottom: 0 }),
      image({ skin: `${share}/img_share_text.png`, x: -76, y: -52 }),
      box({ x: 83, y: 83, width: 781, height: 443 }, awardStage(0.5)),
      ...child,
      image({ var: 'btnClose', ...closeMark, right: -6, y: -24 }, press),
      box({ var: 'boxShareBtns', x: 236, y: 506, width: 476, height: 72 }, [
        button({ var: 'btnShareWechat', ...blue, ...pair }, channel('wechat', 20, 55)),
        button({ var: 'btnShareQQ', ...yellow, ...pair, x: 275 }, channel('qq', 30, 56)),
      ]),
    ] as const),
  ])
