/*
 * Lays out the notice to read before buying, on a sheet over a darkened ground. The HTML text has
 * a fixed width of 782 but no height, so a long one grows downwards inside `_panel`, which shows
 * 360 px of it at a time.
 */
import { box, button, htmlText, image, label, pageLayout, panel, view } from '../../../engine'
import { badge, closeMark, dim, press, sheet, soft, title } from './look'

export class MustReadBeforeBuyPanelUI extends pageLayout(
  'common.MustReadBeforeBuyPanel',
  view({}, [
    image({ var: '_bg', ...dim, alpha: 0.8 }),
    image({ var: '_img_contain', ...sheet, width: 900, height: 550, centerY: 0 }, [
      badge,
      label({ text: '买前必读', ...title }),
      panel({ var: '_panel', width: 782, height: 360, centerX: 0, y: 130, vScrollBarSkin: '' }, [
        box({ var: 'boxDesc', width: 782 }, [
          htmlText({ var: 'txtDesc', width: 782, fontSize: 24, lineHeight: 35, color: soft }),
        ]),
      ]),
      button({ var: '_bt_back', ...closeMark }, press),
    ]),
  ]),
) {}
