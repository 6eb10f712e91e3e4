/*
 * Lays out a one-line notice at the top edge that lets touches pass.
 */
import { image, label, pageLayout, view } from '../../../engine'

/**
 * With anchorY 1 and y 0 the plate, 50 high, hangs just above the page; at y 50 it is in full
 * view.
 */
export class ToastUI extends pageLayout(
  'common.Toast',
  view({ mouseEnabled: false, mouseThrough: true }, [
    image(
      {
        var: '_kuang',
        skin: 'common/image/kuang_1.png',
        sizeGrid: '16,16,16,16',
        height: 50,
        anchorX: 0.5,
        anchorY: 1,
        centerX: 0,
        y: 0,
        alpha: 0.6,
      },
      [
        label({
          var: '_label',
          fontSize: 30,
          bold: true,
          color: '#ffffff',
          stroke: 4,
          strokeColor: '#1d5482',
          centerX: 0,
          centerY: 0,
        }),
      ],
    ),
  ]),
) {}
