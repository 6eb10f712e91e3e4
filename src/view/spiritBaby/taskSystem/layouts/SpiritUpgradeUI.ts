/*
 * Lays out a dimmed backdrop and, near the foot, the hint that a tap anywhere closes the page.
 */
import { image, label, pageLayout, view } from '../../../../engine'
import { dim } from '../../layouts/popup'

export class SpiritUpgradeUI extends pageLayout(
  'spiritBaby.taskSystem.SpiritUpgrade',
  view({}, [
    image({ var: '_bg', ...dim }),
    label({ text: '点击任意处关闭界面', fontSize: 30, color: '#ffffff', centerX: 0, bottom: 77 }),
  ]),
) {}
