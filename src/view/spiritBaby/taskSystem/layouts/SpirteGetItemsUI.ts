/*
 * Lays out the popup for an item just won, with one button to keep it and one to go and use it.
 */
import { box, image, label, pageLayout, script, view } from '../../../../engine'
import { dim, onFace, pressable } from '../../layouts/popup'

const dir = 'spiritBaby/taskSystem/getItems/image'
const word = { ...onFace, fontSize: 32 } as const

/**
 * `img_wupin` has no skin of its own; `SpirteGetItems` sets it from the item's id. The buttons
 * differ in width, so their centres do too: they span -203 to -23 and 3 to 203, which keeps the
 * pair even about the middle.
 */
export class SpirteGetItemsUI extends pageLayout(
  'spiritBaby.taskSystem.SpirteGetItems',
  view({}, [
    image({ var: '_bg', ...dim }),
    box({ var: '_box_container', width: 466, height: 330, centerX: 0, centerY: 22 }, [
      image({ skin: `${dir}/img_board.png`, width: 466, height: 330 }),
      image({ skin: `${dir}/img_header.png`, centerX: 0, centerY: -178 }),
      image({ skin: `${dir}/img_circle.png`, centerX: 0, centerY: -36 }, [
        image({ var: 'img_wupin', centerX: 0, centerY: 0, scaleX: 0.9, scaleY: 0.9 }),
      ]),
      pressable('btn_ok', `${dir}/btn_ok.png`, { width: 180, height: 72, centerX: -113, centerY: 107 }, [
        label({ ...word, text: '确定', strokeColor: '#2f86bd' }),
      ]),
      pressable('btn_use', `${dir}/btn_use.png`, { width: 200, height: 72, centerX: 103, centerY: 107 }, [
        label({ ...word, text: '前往使用', strokeColor: '#3d8a2c' }),
        script('script/BreathingAui', { speed: 1500 }),
      ]),
    ]),
  ]),
) {}
