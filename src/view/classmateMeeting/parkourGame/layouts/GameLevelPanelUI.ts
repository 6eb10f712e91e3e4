/*
 * Lays out the level panel, hidden at first: a dimmed screen, the badge, a line for the experience
 * gained, which is hidden as well, and the two buttons for going back and sharing.
 */
import { box, button, image, label, pageLayout, view } from '../../../../engine'
import { dim, press } from '../../../common/layouts/look'
import type { Emblem } from '../Emblem'
import { blue, pair, yellow } from './buttons'

/**
 * Ties the runtime name to its class for the type checker; the import is type only and loads
 * nothing.
 */
declare module '../../../../engine/display/elements' {
  interface Runtimes {
    'view/classmateMeeting/parkourGame/Emblem': Emblem
  }
}

/**
 * The button row starts at y 500, below the 472 high box that holds it.
 */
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
        stroke: 3,
        strokeColor: '#c2570f',
        align: 'center',
        width: 300,
        x: 91,
        y: 352,
        visible: false,
      }),
      box({ var: 'boxBtns', y: 500, width: 476, height: 72 }, [
        box({ var: 'boxBtnBack', width: 201, height: 72 }, [
          button({ var: 'btnBack', ...blue, ...pair, label: '返回房间' }, press),
        ]),
        box({ var: 'boxBtnShare', x: 275, width: 201, height: 72 }, [
          button({ var: 'btnShare', ...yellow, ...pair, label: '炫耀一下' }, press),
        ]),
      ]),
    ]),
  ]),
) {}
