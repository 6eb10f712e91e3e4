import '../../../../components/VxSkeleton'
import { box, button, image, label, list, pageLayout, script, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { dim, yellowButton } from '../../../common/layouts/look'
import { animations, pictures } from '../../people'
import type { ParkourGameMatchRoleItem } from '../ParkourGameMatchRoleItem'
import { advert } from './advert'

declare module '../../../../engine/display/elements' {
  interface Runtimes {
    'view/classmateMeeting/parkourGame/ParkourGameMatchRoleItem': ParkourGameMatchRoleItem
  }
}

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const
const slot = (x: number) => box({ runtime: 'view/classmateMeeting/parkourGame/ParkourGameMatchRoleItem', x })

/** With room for the frame of the chosen one. */
const row = box({ width: 241, height: 69 }, [
  box({ var: 'box', x: 5, y: 4, width: 231, height: 63 }, [
    image({ var: 'imgSelected', skin: `${pictures}/guan_qia_item_bg_selected.png`, x: -4, y: -4 }),
    image({ skin: `${pictures}/guan_qia_item_bg_1.png` }),
    label({ var: 'labTitle', fontSize: 24, bold: true, color: '#ffffff', centerX: 0, y: 16 }),
  ]),
  image({ var: 'lock', skin: `${pictures}/img_lock.png`, right: 3, top: 18 }),
])

export class ParkourGameMatchPanelUI extends pageLayout(
  'classmateMeeting.parkourGame.ParkourGameMatchPanel',
  view({}, [
    image({ skin: `${pictures}/match_bg.jpg`, ...whole }),
    image({ skin: `${pictures}/title_1.png`, centerX: 0, top: 2 }, [
      label({ var: 'labTitle', fontSize: 38, bold: true, color: '#8B522C', centerX: 0, y: 26 }),
    ]),
    box({ var: 'roleBox', centerX: 130, centerY: 20, width: 1000, height: 440 }, [0, 250, 500, 750].map(slot)),
    image({ skin: `${pictures}/guan_qia_bg_1.png`, left: 16, centerY: 30 }, [
      label({ text: '关卡选择', fontSize: 30, bold: true, color: '#ffffff', centerX: 0, y: 18 }),
      list({ var: 'passList', x: 12, y: 72, width: 242, height: 368, repeatX: 1, vScrollBarSkin: '' }, row),
    ]),
    image({ var: 'btnBack', ...backPlate }, backFace),
    image({ var: 'btnTips', skin: `${pictures}/btnTips.png`, top: 14, right: 30 }, [
      script('components/Quibo_ScaleButton'),
    ]),
    button({ var: 'btnStart', ...yellowButton, label: '开始游戏', width: 260, centerX: 130, bottom: 24 }, [
      script('components/Quibo_ScaleButton'),
    ]),
    advert('boxTipsInner', '想要轻松过关？那就来学习数理思维吧!'),
    box({ var: 'boxUnlock', ...whole, visible: false }, [
      image({ ...dim, alpha: 0.7 }),
      box({ var: 'skLock', runtime: 'VxSkeleton', url: `${animations}/eff_unlock.sk`, scaleX: 0.48, scaleY: 0.48 }),
    ]),
  ]),
) {}
