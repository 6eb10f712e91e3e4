/*
 * Lays out the share card for a race result: title, rank picture and a small podium. ShareCard is
 * passed along for the behaviour, and the two scales multiply, so a figure is drawn at 0.6 times
 * 0.27, about 0.16.
 */
import '../../../../components/VxSkeleton'
import { box, image, pageLayout } from '../../../../engine'
import { ShareCard } from '../ShareCard'
import { podium } from './podium'
import { share, shareCard } from './shareCard'

export class GameSharePanelUI extends pageLayout(
  'classmateMeeting.parkourGame.GameSharePanel',
  shareCard([
    image({ skin: `${share}/img_panel_title.png`, x: 243, y: 42 }),
    image({ skin: `${share}/img_rank_bg.png`, x: 333, y: 132 }, [image({ var: 'imgRank', centerX: 0, y: -16 })]),
    podium({ bottom: 130, scaleX: 0.6, scaleY: 0.6 }, (place) => [
      box({ var: `role${place}`, runtime: 'VxSkeleton', scaleX: 0.27, scaleY: 0.27, x: place % 2 ? 107 : 95, y: 28 }),
    ]),
  ]),
  ShareCard,
) {}
