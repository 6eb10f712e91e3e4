import { box, button, image, label, pageLayout, view } from '../../../../engine'
import { dim, press } from '../../../common/layouts/look'
import type { Emblem } from '../Emblem'
import { blue, yellow } from './buttons'

declare module '../../../../engine/display/elements' {
  interface Runtimes {
    'view/classmateMeeting/parkourGame/Emblem': Emblem
  }
}

export class GameLevelPanelUI extends pageLayout(
  'classmateMeeting.parkourGame.GameLevelPanel',
  view({ left: 0, right: 0, top: 0, bottom: 0, visible: false }, [
    image({ ...dim, alpha: 0.7 }),
    box({ var: 'boxExp', anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0, width: 476, height: 472 }, [
      box({ var: 'emblem', runtime: 'view/classmateMeeting/parkourGame/Emblem', x: 44 }),
      label({
        var: 'txtAddExp',
        fontSize: 40,
        bold: true,
        color: '#ffffff',
        stroke: 6,
        strokeColor: '#c2570f',
        centerX: 0,
        y: 352,
        visible: false,
      }),
      box({ var: 'boxBtns', centerX: 0, y: 500, width: 477, height: 80 }, [
        box({ var: 'boxBtnBack', width: 202, height: 80 }, [
          button({ var: 'btnBack', ...blue, label: '返回房间' }, press),
        ]),
        box({ var: 'boxBtnShare', x: 275, width: 202, height: 80 }, [
          button({ var: 'btnShare', ...yellow, label: '炫耀一下' }, press),
        ]),
      ]),
    ]),
  ]),
) {}
