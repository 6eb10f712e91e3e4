/*
 * Lays out the share card for a new level, with ShareCard passed along for its behaviour. The
 * badge is anchored at its bottom edge: 350 high at scale 0.6 is 210, so it reaches from y 240 to
 * 450.
 */
import { box, image, label, pageLayout } from '../../../../engine'
import { ShareCard } from '../ShareCard'
import { share, shareCard } from './shareCard'

const white = { bold: true, color: '#ffffff', centerX: 0 } as const

export class LevelShareCardUI extends pageLayout(
  'classmateMeeting.parkourGame.LevelShareCard',
  shareCard([
    image({ skin: `${share}/img_panel_title_3.png`, x: 243, y: 42 }, [
      label({ ...white, text: '我在口算酷跑中升级到了', fontSize: 32, y: 23 }),
    ]),
    image({ skin: `${share}/img_rank_bg_2.png`, x: 333, y: 132 }, [
      label({ ...white, var: 'txtShareTitleLv', fontSize: 35, bold: false, y: 4 }),
    ]),
    box({
      var: 'emblem',
      runtime: 'view/classmateMeeting/parkourGame/Emblem',
      anchorY: 1,
      centerX: 0,
      y: 450,
      scaleX: 0.6,
      scaleY: 0.6,
    }),
  ]),
  ShareCard,
) {}
