/*
 * Building blocks for the layouts of the review popups: the framed lesson picture, the look of its
 * caption and the popup around them. The buttons name 'ScaleButton' merely as a string, so the
 * bare import is what loads that module.
 */
import '../../../components/ScaleButton'
import { box, button, type Element, image, label, photo } from '../../../engine'
import { dim, ink, sheet, yellowButton } from '../../common/layouts/look'
import { ribbon, ribbonText } from '../../common/layouts/ribbon'

/**
 * Captions take the same width as the picture. One placed at y 202 starts 17 below its lower edge,
 * as the picture is 185 high.
 */
const [WIDTH, HEIGHT] = [325, 185]

/** A lesson's picture in its frame, with room for a line below. */
export const lessonPicture = <const N extends string, const C extends readonly Element[]>(
  name: N,
  folder: string,
  centerX: number,
  child: C,
) =>
  photo({ var: name, skin: `${folder}/img_default.png`, width: WIDTH, height: HEIGHT, centerX, y: 84 }, [
    ...child,
    image({ skin: `${folder}/img_frame.png`, centerX: 0, centerY: 0 }),
  ])

export const captionPlate = { width: WIDTH, centerX: 0 } as const
export const captionText = { fontSize: 28, bold: true, color: ink, align: 'center', valign: 'middle' } as const

/**
 * Positions on the right follow from `width`: at 851 the close button stands at x 837 and the
 * start button at 425.5. `child` comes after the background and the title, and before the figure
 * and the buttons.
 */
export const reviewPopup = <const C extends readonly Element[]>(
  width: number,
  folder: string,
  title: string,
  child: C,
) =>
  [
    image({ ...dim, alpha: 0.6 }),
    box({ var: '_box_container', width, height: 482, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }, [
      image({ skin: sheet.skin, sizeGrid: sheet.sizeGrid, left: 0, right: 0, top: 0, bottom: 0 }),
      image({ ...ribbon, y: -42 }, [
        label({
          text: title,
          ...ribbonText,
        }),
      ]),
      ...child,
      image({ skin: `${folder}/img_role.png`, x: -110, bottom: -24 }),
      button({ var: '_bt_close', runtime: 'ScaleButton', skin: 'common/image/bt_close.png', x: width - 14, y: 18 }),
      button({ var: '_bt_start', runtime: 'ScaleButton', ...yellowButton, label: '开始', x: width / 2, y: 412 }),
    ]),
  ] as const
