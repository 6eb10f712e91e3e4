/*
 * Shows five help pictures one below another in a scrolling panel, over a dark ground that lets
 * the page behind shine through.
 */
import { box, image, pageLayout, panel, view } from '../../../../engine'
import { backButton } from '../../layouts/backButton'

const dir = 'spiritBaby/arena/pk_help/image'
/**
 * `y` is set by hand: page 1 is 845 high and page 2 starts at 844, so no gap shows.
 */
const page = (number: number, y: number, size?: { height: number }) =>
  image({ skin: `${dir}/${number}.jpg`, y, width: 925, ...size })

export class pk_main_helpUI extends pageLayout(
  'spiritBaby.arena.pk_main_help',
  view({}, [
    image({ skin: `${dir}/img_hei.png`, left: 0, right: 0, top: 0, bottom: 0, alpha: 0.8 }),
    panel({ var: 'panel', width: 925, centerX: 0, top: 0, bottom: 0 }, [
      box({ var: 'boxBg', width: 925 }, [
        page(1, 0, { height: 845 }),
        page(2, 844),
        page(3, 1721),
        page(4, 2511),
        page(5, 3296),
      ]),
    ]),
    backButton('btnBreak'),
  ]),
) {}
