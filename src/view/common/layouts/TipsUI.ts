/*
 * Lays out a brief message in the middle of the stage that lets touches pass to the page below.
 */
import { box, image, label, pageLayout, view } from '../../../engine'

/**
 * The container is anchored at its centre, so it scales in place. The frame's scale of 0.8 also
 * applies to the label inside it: letters of 30 appear at 24.
 */
export class TipsUI extends pageLayout(
  'common.Tips',
  view({ mouseEnabled: false, mouseThrough: true }, [
    box({ var: '_box_container', width: 1200, height: 240, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }, [
      image(
        {
          var: '_img_kuang',
          skin: 'common/image/img_bg_19.png',
          sizeGrid: '40,60,50,60',
          scaleX: 0.8,
          scaleY: 0.8,
          anchorX: 0.5,
          anchorY: 0.5,
          centerX: 0,
          centerY: 0,
        },
        [label({ var: 'labelTips', fontSize: 30, bold: true, color: '#ffffff', centerX: 0, centerY: 0 })],
      ),
      image({
        var: 'imgIcon',
        skin: 'common/image/img_icon_10.png',
        scaleX: 0.8,
        scaleY: 0.8,
        anchorY: 1,
        centerX: 0,
        y: 92,
      }),
    ]),
  ]),
) {}
