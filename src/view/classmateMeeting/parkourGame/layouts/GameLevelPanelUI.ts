import { box, button, image, label, pageLayout, view } from '../../../../engine'
import { blueButton, dim, press, yellowButton } from '../../../common/layouts/look'
import type { Emblem } from '../Emblem'

declare module '../../../../engine/display/elements' {
  interface Runtimes {
    'view/classmateMeeting/parkourGame/Emblem': Emblem
  }
}

export class GameLevelPanelUI extends pageLayout(
  'classmateMeeting.parkourGame.GameLevelPanel',
  view({ left: 0, right: 0, top: 0, bottom: 0, visible: false }, [
    image({ ...dim, alpha: 0.7 }),
    box({ var: 'boxExp', anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0, width: 520, height: 472 }, [
      box({ var: 'emblem', runtime: 'view/classmateMeeting/parkourGame/Emblem', x: 65 }),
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
      box({ var: 'boxBtns', centerX: 0, y: 500, width: 520, height: 84 }, [
        box({ var: 'boxBtnBack', width: 230, height: 84 }, [
          button({ var: 'btnBack', ...blueButton, label: '返回房间' }, press),
        ]),
        box({ var: 'boxBtnShare', x: 290, width: 230, height: 84 }, [
          button({ var: 'btnShare', ...yellowButton, label: '炫耀一下' }, press),
        ]),
      ]),
    ]),
  ]),
) {}
