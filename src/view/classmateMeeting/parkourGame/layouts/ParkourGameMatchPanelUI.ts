/*
 * Lays out the page before a race: four places for players, the list of topics at the left, the
 * back, tips and start buttons, an advert, and a box for the unlock effect. That box fills the
 * page, comes last and starts hidden, so once shown it lies over all the rest.
 */
import '../../../../components/VxSkeleton'
import { box, button, image, label, list, pageLayout, script, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { dim, yellowButton } from '../../../common/layouts/look'
import { animations, pictures } from '../../people'
import type { ParkourGameMatchRoleItem } from '../ParkourGameMatchRoleItem'
import { advert } from './advert'

/**
 * Type information only; the import of the role item leaves no code behind.
 */
declare module '../../../../engine/display/elements' {
  interface Runtimes {
    'view/classmateMeeting/parkourGame/ParkourGameMatchRoleItem': ParkourGameMatchRoleItem
  }
}

/**
 * Zero on all four edges stretches an element over its parent.
 */
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const
/**
 * Made for roleBox, where a place finds the others through its parent's children and reads each as
 * a ParkourGameMatchRoleItem, so nothing else should be put among them.
 */
const slot = (x: number) => box({ runtime: 'view/classmateMeeting/parkourGame/ParkourGameMatchRoleItem', x })

/**
 * Template for a list entry. Rows of 63 with gaps of 6 repeat every 69, so the list's height of
 * 360 shows five whole rows and 15 of a sixth.
 */
const row = box({ width: 231, height: 63 }, [
  box({ var: 'box', width: 231, height: 63 }, [
    image({ var: 'imgSelected', skin: `${pictures}/guan_qia_item_bg_selected.png` }),
    image({ skin: `${pictures}/guan_qia_item_bg_1.png` }),
    label({ var: 'labTitle', fontSize: 24, bold: true, color: '#ffffff', centerX: 0, y: 19 }),
  ]),
  image({
    var: 'lock',
    skin: `${pictures}/img_lock.png`,
    scaleX: 0.5,
    scaleY: 0.5,
    pivotX: 43,
    pivotY: 54,
    // beside the topic, which stays readable
    x: 211,
    y: 31,
  }),
])

/**
 * The places step by 273 from 0 to 819 in a box 1091 wide, which leaves 272 for the last one.
 */
export class ParkourGameMatchPanelUI extends pageLayout(
  'classmateMeeting.parkourGame.ParkourGameMatchPanel',
  view({}, [
    image({ skin: `${pictures}/match_bg.jpg`, ...whole }),
    image({ skin: `${pictures}/title_1.png`, centerX: 0, top: 2 }, [
      label({ var: 'labTitle', fontSize: 38, bold: true, color: '#8B522C', centerX: 0, y: 35 }),
    ]),
    box({ var: 'roleBox', centerX: 100, centerY: 20, width: 1091, height: 440 }, [0, 273, 546, 819].map(slot)),
    image({ skin: `${pictures}/guan_qia_bg_1.png`, left: 0, centerY: 0 }, [
      image({ skin: `${pictures}/guan_qia_bg_2.png`, centerX: 0, y: 66 }),
      label({ text: '关卡选择', fontSize: 30, bold: true, color: '#ffffff', centerX: 0, y: 18 }),
      list({ var: 'passList', x: 13, y: 80, width: 232, height: 360, repeatX: 1, spaceY: 6, vScrollBarSkin: '' }, row),
    ]),
    image({ var: 'btnBack', ...backPlate, left: 20, top: 20 }, backFace),
    image({ var: 'btnTips', skin: `${pictures}/btnTips.png`, top: 10, right: 39 }, [
      script('components/Quibo_ScaleButton'),
    ]),
    button({ var: 'btnStart', skin: `${pictures}/btnYellow.png`, width: 211, height: 74, centerX: 0, bottom: 30 }, [
      image({ skin: `${pictures}/img_arrow.png`, x: 22, centerY: -4 }),
      label({
        text: '开始游戏',
        fontSize: 26,
        bold: true,
        color: '#ffffff',
        stroke: 4,
        strokeColor: yellowButton.labelStrokeColor,
        centerX: 12,
        centerY: -4,
      }),
      script('components/Quibo_ScaleButton'),
    ]),
    advert('boxTipsInner', '想要轻松过关？那就来学习数理思维吧!'),
    box({ var: 'boxUnlock', ...whole, visible: false }, [
      image({ ...dim, alpha: 0.7 }),
      box({ var: 'skLock', runtime: 'VxSkeleton', url: `${animations}/eff_unlock.sk`, scaleX: 0.48, scaleY: 0.48 }),
    ]),
  ]),
) {}
