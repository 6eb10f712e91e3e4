/*
 * Lays out the task panel and the card that it repeats for each row. A card has two faces in the
 * same place, `box_content` for a task and `box_time` for a message, and the code shows one at a
 * time. The panel's list finds its card class by name.
 */
import { box, image, label, list, pageLayout, script, view } from '../../../../engine'
import { dim, onFace, pressable } from '../../layouts/popup'

const dir = 'spiritBaby/taskSystem/taskPanel/image'
const word = { ...onFace, fontSize: 29 } as const
/**
 * For the numbers under the two icons. Being 90 wide and centred, the one at x 408 has its middle
 * at 453, right below the icon at 396.5 + 56.
 */
const small = { fontSize: 24, color: '#8a4a24', width: 90, align: 'center' } as const

/**
 * The full bar is 231 wide and starts at 8, which leaves 8 free at the right of the 247 frame;
 * `full` in `TaskPanelCard` must match this width. `sizeGrid` keeps 10 at each end of the bar
 * unstretched. In `box_time` the text starts at 90, past the clock, hence the 90 that `setData`
 * adds to the text's width: a text of 200 makes a box of 290, which is then centred.
 */
export class SpiritTaskPanelCardUI extends pageLayout(
  'spiritBaby.taskSystem.SpiritTaskPanelCard',
  view({ width: 793, height: 133 }, [
    image({ skin: `${dir}/img_card.png`, width: 793, height: 133 }),
    box({ var: 'box_content', width: 793, height: 133 }, [
      image({ var: '_img_icon', skin: `${dir}/img_icon.png`, x: 12, y: 6, width: 120, height: 120 }),
      label({ var: '_lab_title', x: 146, y: 24, width: 196, overflow: 'shrink', fontSize: 30, color: '#5b3a1e' }),
      label({ var: '_lab_progress', x: 350, y: 28, fontSize: 24, color: '#56ab3f' }),
      image({ skin: `${dir}/img_frame.png`, x: 146, y: 72, width: 247, height: 36 }, [
        image({
          var: '_img_progress',
          skin: `${dir}/img_progress.png`,
          sizeGrid: '0,10,0,10',
          x: 8,
          y: 7,
          width: 231,
          height: 21,
        }),
      ]),
      image({ skin: `${dir}/img_jingyan.png`, centerX: 56, centerY: -15 }),
      label({ var: '_lab_jingyan', ...small, x: 408, y: 86 }),
      image({ skin: `${dir}/img_gold.png`, centerX: 148, centerY: -15 }),
      label({ var: '_lab_gold', ...small, x: 500, y: 86 }),
      pressable('_bt_go', `${dir}/btn_go.png`, { centerX: 290, centerY: 0 }, [
        label({ ...word, text: '前往', right: 32, strokeColor: '#c2570f' }),
        image({ skin: `${dir}/img_arrow.png`, centerX: 44, centerY: -4 }),
        script('script/BreathingAui'),
      ]),
      image({ var: 'btn_finish', skin: `${dir}/btn_finish.png`, centerX: 290, centerY: 0 }, [
        label({ ...word, text: '已完成', strokeColor: '#7a8390' }),
      ]),
    ]),
    box({ var: 'box_time', centerX: 0, centerY: 0, height: 70, visible: false }, [
      image({ skin: `${dir}/img_clock.png`, width: 86, height: 70 }),
      label({ var: 'lab_time', x: 90, height: 70, valign: 'middle', fontSize: 30, bold: true, color: '#5b3a1e' }),
    ]),
  ]),
) {}

/**
 * `_img_bg` stays hidden until the tasks have arrived. `itemRender` must be the name under which
 * `TaskPanelCard.ts` registers its class, and that file has to be loaded before the list is drawn.
 * The box is anchored in its middle, from where it grows.
 */
export class SpiritTaskPanelUI extends pageLayout(
  'spiritBaby.taskSystem.SpiritTaskPanel',
  view({}, [
    image({ var: '_img_bg', ...dim, visible: false }),
    box({ var: '_box_container', width: 956, height: 532, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }, [
      image({ skin: `${dir}/img_board.png`, width: 956, height: 532 }),
      image({ skin: `${dir}/img_title.png`, centerX: 0, centerY: -270 }),
      image({ skin: `${dir}/img_sheet.png`, width: 830, height: 440, centerX: 0, centerY: 0 }),
      list({
        var: '_list',
        centerX: 0,
        centerY: 0,
        width: 793,
        height: 420,
        spaceY: 10,
        itemRender: 'TaskPanelCard',
        vScrollBarSkin: 'comp/vscroll.png',
        elasticEnabled: true,
      }),
      pressable('_bt_close', 'common/image/bt_close.png', { right: -18, y: -18 }),
    ]),
  ]),
) {}
