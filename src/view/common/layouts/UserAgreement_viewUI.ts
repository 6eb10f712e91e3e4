/*
 * Lays out a sheet with a title, a panel for the long text, a scroll indicator beside it and a
 * close mark.
 */
import { box, button, image, label, pageLayout, panel, view } from '../../../engine'
import { badge, closeMark, dim, press, sheet, title } from './look'

/**
 * The thumb is 76 high in a box of 370, so its y has room to run from 0 to 294.
 */
export class UserAgreement_viewUI extends pageLayout(
  'common.UserAgreement_view',
  view({}, [
    image({ var: '_bg', ...dim, alpha: 0.8 }),
    image({ var: '_img_contain', ...sheet, width: 900, height: 550, centerY: 0 }, [
      badge,
      label({ var: '_lab_title', text: '用户&隐私协议', ...title }),
      panel({ var: '_panel', width: 761, height: 360, x: 58, y: 130 }),
      box({ var: '_box_progress', width: 18, height: 370, x: 834, y: 125 }, [
        image({ skin: 'common/image/img_scroll_track.png', x: 4 }),
        image({ var: '_img_progress', skin: 'common/image/img_scroll_thumb.png', height: 76 }),
      ]),
      button({ var: '_bt_back', ...closeMark }, press),
    ]),
  ]),
) {}
