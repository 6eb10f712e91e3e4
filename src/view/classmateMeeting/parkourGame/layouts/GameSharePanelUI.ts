import '../../../../components/VxSkeleton'
import { box, image, pageLayout } from '../../../../engine'
import { ShareCard } from '../ShareCard'
import { podium } from './podium'
import { share, shareCard } from './shareCard'

export class GameSharePanelUI extends pageLayout(
  'classmateMeeting.parkourGame.GameSharePanel',
  shareCard([
    image({ skin: `${share}/img_panel_title.png`, centerX: 0, y: 42 }),
    podium({ anchorY: 1, anchorX: 0.5, centerX: 0, y: 500, scaleX: 0.6, scaleY: 0.6 }, (place) => [
      box({ var: `role${place}`, runtime: 'VxSkeleton', scaleX: 0.27, scaleY: 0.27, x: 100, y: 26 }),
    ]),
    image({ var: 'imgRank', centerX: 0, y: 132 }),
  ]),
  ShareCard,
) {}
