/*
 * Shows one white title, centred, 80 below the top edge.
 */
import { label, pageLayout, view } from '../../../engine'

export class OpeningShowUI extends pageLayout(
  'openingShow.OpeningShow',
  view({}, [label({ text: '开场动画', fontSize: 60, color: '#ffffff', centerX: 0, top: 80 })]),
) {}
