/*
 * Lays out a popup over the dim layer: a frame with a title, one content picture and the button
 * btn_close. It doesn't go through scene and so has no pet menu.
 */
import { image, pageLayout, view } from '../../../../engine'
import { dim, PUBLIC, pressable } from '../../layouts/popup'

/**
 * sizeGrid keeps 60 pixels at each edge of the frame unstretched while its middle grows to 922 by
 * 532.
 */
export class upgradeWayUI extends pageLayout(
  'spiritBaby.tbSprite.upgradeWay',
  view({}, [
    image(dim),
    image(
      { skin: `${PUBLIC}/upgradeWay_bg.png`, sizeGrid: '60,60,60,60', width: 922, height: 532, centerX: 0, centerY: 0 },
      [
        image({ skin: `${PUBLIC}/upgradeWay_bg_1.png`, width: 795, height: 428, centerX: 0, y: 52 }, [
          image({ skin: `${PUBLIC}/upgradeWay_content.jpg`, x: 16, y: 26 }),
        ]),
        image({ skin: `${PUBLIC}/upgradeWay_title.png`, x: 305, y: -54, width: 312, height: 126 }),
        pressable('btn_close', `${PUBLIC}/btn_x.png`, { right: -10, y: 16 }, [
          image({ skin: `${PUBLIC}/img_x.png`, centerX: 0, centerY: -4 }),
        ]),
      ],
    ),
  ]),
) {}
