/*
 * Lays out the loading screen: four title pictures, a row of four player tiles, an empty box below
 * them, and a tip at the bottom.
 */
import { box, image, label, pageLayout, view } from '../../../../engine'
import type { ParkourGameLoadingItem } from '../ParkourGameLoadingItem'
import { loading } from './ParkourGameLoadingItemUI'

/**
 * For the type checker only: it links the runtime name of the tiles to their class.
 */
declare module '../../../../engine/display/elements' {
  interface Runtimes {
    'view/classmateMeeting/parkourGame/ParkourGameLoadingItem': ParkourGameLoadingItem
  }
}

/**
 * The tiles step by 243, which is their width of 205 and a gap of 38; the last ends at 729 + 205 =
 * 934, the width of the row.
 */
const tile = (x: number) => box({ runtime: 'view/classmateMeeting/parkourGame/ParkourGameLoadingItem', x })

/**
 * The title pictures step by 122.4, rounded to 0, 122, 245 and 367 so that each starts at a whole
 * number.
 */
export class ParkourGameLoadingPanelUI extends pageLayout(
  'classmateMeeting.parkourGame.ParkourGameLoadingPanel',
  view({}, [
    image({ skin: `${loading}/img_loading_bg.png`, left: 0, right: 0, top: 0, bottom: 0 }),
    box(
      { centerX: 0, top: 0, width: 490, height: 144 },
      ['kou', 'suan', 'ku', 'pao'].map((word, i) =>
        image({ skin: `${loading}/img_${word}.png`, x: Math.round(i * 122.4) }),
      ),
    ),
    box({ var: 'boxRole', centerX: 0, centerY: -40, width: 934, height: 304 }, [0, 243, 486, 729].map(tile)),
    box({ var: 'boxAgain', centerX: 0, centerY: 158, width: 230, height: 84 }),
    image(
      { skin: `${loading}/img_tips_bg.png`, sizeGrid: '50,50,50,50', width: 889, height: 150, centerX: 0, bottom: 22 },
      [
        image({ skin: `${loading}/img_tips_icon.png`, x: -36, y: 35 }),
        label({
          var: 'txtTips',
          fontSize: 34,
          bold: true,
          color: '#B67200',
          leading: 7,
          wordWrap: true,
          valign: 'middle',
          width: 720,
          x: 111,
          top: 15,
          bottom: 15,
        }),
      ],
    ),
  ]),
) {}
