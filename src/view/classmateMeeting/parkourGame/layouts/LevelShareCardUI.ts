import { box, image, label, pageLayout } from '../../../../engine'
import { ShareCard } from '../ShareCard'
import { share, shareCard } from './shareCard'

const white = { bold: true, color: '#ffffff', centerX: 0 } as const

export class LevelShareCardUI extends pageLayout(
  'classmateMeeting.parkourGame.LevelShareCard',
  shareCard([
    image({ skin: `${share}/img_panel_title_3.png`, centerX: 0, y: 42 }, [
      label({ ...white, text: '我在口算酷跑中升级到了', fontSize: 32, y: 22 }),
    ]),
    label({ ...white, var: 'txtShareTitleLv', fontSize: 44, stroke: 6, strokeColor: '#c2570f', y: 140 }),
    box({
      var: 'emblem',
      runtime: 'view/classmateMeeting/parkourGame/Emblem',
      anchorX: 0.5,
      centerX: 0,
      y: 210,
      scaleX: 0.75,
      scaleY: 0.75,
    }),
  ]),
  ShareCard,
) {}
