/*
 * Lays out a level badge of 390 by 350: progress picture, head, level plate and an effect, which
 * comes last and so lies over the rest.
 */
import '../../../../components/VxSkeleton'
import { box, image, label, pageLayout, view } from '../../../../engine'
import { animations, pictures } from '../../people'

/**
 * Half the width of 236 is 118, which is where the level text has its centre.
 */
const plate = { skin: `${pictures}/img_share_level_txt_bg.png`, width: 236, height: 81 } as const

export class EmblemUI extends pageLayout(
  'classmateMeeting.parkourGame.Emblem',
  view({ width: 390, height: 350 }, [
    image({ skin: `${pictures}/img_share_level_panel_bg.png` }),
    image({ var: 'progress', skin: `${pictures}/img_share_level_progress.png`, x: 74, y: 54, width: 243, height: 243 }),
    image({ var: 'head', x: 93, y: 72, width: 204, height: 204 }),
    image({ var: 'boxLv', ...plate, anchorX: 0.5, x: 195, y: 259 }, [
      label({
        var: 'txtLv',
        fontSize: 40,
        bold: true,
        color: '#ffffff',
        anchorX: 0.5,
        anchorY: 0.5,
        x: 118,
        y: 34,
      }),
    ]),
    box({ var: 'sk', runtime: 'VxSkeleton', url: `${animations}/eff_level_update.sk`, x: 194, y: 175 }),
  ]),
) {}
