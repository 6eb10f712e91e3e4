/*
 * Lays out a notice of two lines about coins and books, with a button to buy and a cross that
 * sticks out 24 past the top right corner.
 */
import { label, pageLayout } from '../../../../engine'
import { pressable } from '../../layouts/popup'
import { answer, notice } from '../../layouts/question'

const word = label({
  text: '购买绘本',
  centerX: 0,
  centerY: -4,
  fontSize: 48,
  color: '#ffffff',
  stroke: 6,
  strokeColor: '#c2570f',
})

export class PictureBookPanelUI extends pageLayout(
  'spiritBaby.taskSystem.PictureBookPanel',
  notice(
    ['完成任务即可获取金币', '金币可购买有趣的绘本'],
    [
      answer('btn_ok', 'img_btn', word, 233),
      pressable('btn_close', 'common/image/bt_close.png', { right: -24, y: -24 }),
    ],
  ),
) {}
