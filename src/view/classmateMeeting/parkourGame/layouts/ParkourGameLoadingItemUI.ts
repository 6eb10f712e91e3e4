/*
 * Lays out one player's tile on the loading screen: name and level above, the head in its frame,
 * and a line of text at the bottom. The owner and class marks start hidden.
 */
import { box, image, label, pageLayout, view } from '../../../../engine'
import { pictures } from '../../people'

/**
 * Shared with the loading panel, which takes its pictures from the same folder.
 */
export const loading = `${pictures}/loading`

/**
 * Long words shrink to the width that each label sets for itself.
 */
const words = { fontSize: 22, bold: true, align: 'center', overflow: 'shrink', height: 28 } as const

export class ParkourGameLoadingItemUI extends pageLayout(
  'classmateMeeting.parkourGame.ParkourGameLoadingItem',
  view({ width: 205, height: 304 }, [
    image({ skin: `${loading}/img_head_bg.png` }),
    image({ skin: `${loading}/img_name_bg.png`, x: 9, y: 17 }, [
      label({ var: 'txtName', ...words, x: 13, y: 10, width: 160 }),
      label({ var: 'txtLv', ...words, x: 33, y: 35, width: 120 }),
    ]),
    box({ x: 33, y: 103, width: 138, height: 138 }, [
      image({ var: 'imgHead', x: 12, y: 12, width: 114, height: 114 }),
      image({ var: 'headFg' }),
      image({ var: 'iconOwner', skin: `${loading}/icon_owner.png`, x: 59, visible: false }),
      image({ var: 'iconClass', skin: `${pictures}/icon_tongban.png`, x: 77, visible: false }),
    ]),
    image({ skin: `${loading}/img_tab.png` }),
    label({
      var: 'txtNum',
      fontSize: 30,
      bold: true,
      color: '#ffffff',
      align: 'center',
      width: 143,
      centerX: 0,
      y: 274,
    }),
  ]),
) {}
