/*
 * Lays out one row of the level list, 330 wide like the _box_stepList that holds it.
 * MeHomeStepItem swaps the skin of bg to light the row, and setSelectItem finds a row by the text
 * of label.
 */
import { image, label, pageLayout, view } from '../../../../engine'
import { home } from '../../layouts/parts'

export class MeHomeStepItemUI extends pageLayout(
  'me.meHome.MeHomeStepItem',
  view({ width: 330, height: 66 }, [
    image({
      var: 'bg',
      skin: `${home}/img_combo.png`,
      sizeGrid: '20,20,20,20',
      left: 15,
      right: 15,
      top: 10,
      bottom: 10,
    }),
    label({
      var: 'label',
      fontSize: 22,
      bold: true,
      color: '#ffffff',
      stroke: 4,
      strokeColor: '#2f86bd',
      centerX: 0,
      centerY: -1,
    }),
    image({ skin: `${home}/img_line.png`, left: 24, right: 24, bottom: 0 }),
  ]),
) {}
