import { box, image, label, pageLayout, view } from '../../../../engine'
import { pictures } from '../../people'

export const loading = `${pictures}/loading`

const words = { fontSize: 24, bold: true, align: 'center', width: 160, centerX: 0 } as const

export class ParkourGameLoadingItemUI extends pageLayout(
  'classmateMeeting.parkourGame.ParkourGameLoadingItem',
  view({ width: 205, height: 310 }, [
    image({ skin: `${loading}/img_head_bg.png` }),
    label({ var: 'txtName', ...words, y: 22 }),
    label({ var: 'txtLv', ...words, fontSize: 20, y: 56 }),
    box({ x: 33, y: 103, width: 138, height: 138 }, [
      image({ var: 'imgHead', x: 12, y: 12, width: 114, height: 114 }),
      image({ var: 'headFg' }),
      image({ var: 'iconOwner', skin: `${loading}/icon_owner.png`, centerX: 0, y: -16, visible: false }),
      image({ var: 'iconClass', skin: `${pictures}/icon_tongban.png`, right: -16, y: -10, visible: false }),
    ]),
    label({
      var: 'txtNum',
      fontSize: 30,
      bold: true,
      color: '#ffffff',
      stroke: 5,
      strokeColor: '#c2570f',
      centerX: 0,
      y: 272,
    }),
  ]),
) {}
