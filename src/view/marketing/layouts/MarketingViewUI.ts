/*
 * Lays out a dimmed ground, a sliding box and a back button that stays outside the box, so it
 * doesn't move with it. Inside the box a long column of pictures scrolls behind a frame, and a
 * second scrolling panel lies within that column.
 */
import { box, image, pageLayout, panel, view } from '../../../engine'
import { backFace, backPlate } from '../../common/layouts/backButton'
import { dim, press } from '../../common/layouts/look'

const dir = 'pages/marketing/image'

/** Pictures one below the other, without a seam between them. */
const column = (first: number, width: number, height: number, places: readonly number[]) =>
  places.map((y, i) => image({ skin: `${dir}/img_${first + i}.jpg`, width, height, y }))

/**
 * The outer pictures are 896 high but 895 apart, so each overlaps the next by a pixel and the
 * column ends at 3580 + 896 = 4476. The inner panel covers 3631 to 3976, over the last picture.
 */
export class MarketingViewUI extends pageLayout(
  'marketing.MarketingView',
  view({}, [
    image({ var: '_bg', ...dim, alpha: 0.7 }),
    box({ var: '_box_all', width: 1335, height: 750, centerX: 0 }, [
      box({ var: '_box_container', width: 828, height: 614, centerX: 0, centerY: -9 }, [
        panel({ var: '_list', width: 828, height: 614, vScrollBarSkin: '', elasticEnabled: true }, [
          ...column(1, 828, 896, [0, 895, 1790, 2685, 3580]),
          panel({ name: 'panel', x: 73, y: 3631, width: 699, height: 345, vScrollBarSkin: `${dir}/vscroll.png` }, [
            ...column(11, 679, 742, [0, 743, 1485, 2227, 2969, 3711, 4453, 5195, 5937]),
          ]),
        ]),
      ]),
      image({ skin: `${dir}/img_frame.png`, width: 1330, centerX: 0, top: 30, bottom: 20 }),
      image({ var: '_bt_dy', skin: `${dir}/img_dy.png`, anchorX: 0.5, anchorY: 0.5, centerX: 0, y: 683 }, press),
    ]),
    image({ var: '_bt_back', ...backPlate, left: 22, top: 20 }, backFace),
  ]),
) {}
