/*
 * Lays out the description page of a picture book: the cover in a frame on the left, and title,
 * facts, a scrolling description and the start button on the right. The first import brings in no
 * names, because the layout refers to ScaleButton only by the string in runtime; nothing else here
 * would show that the module is needed.
 */
import '../../../../components/ScaleButton'
import { box, button, image, label, pageLayout, panel, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { ink, ribbonWords, soft } from '../../../common/layouts/look'

const pictures = 'pages/expand/pictureBook/pictureBookDesc/image'

/** One line, cut when it is too long. */
const fact = {
  fontSize: 22,
  color: ink,
  align: 'center',
  valign: 'middle',
  overflow: 'hidden',
  height: 36,
  y: 106,
} as const

/**
 * The container starts at scale 0 and has to be scaled up before the book shows; the back button
 * stands outside it. Cover and frame must move together: the cover's middle is 60.5 + 516 / 2 =
 * 318.5 and 49 + 610 / 2 = 354, which is where the frame is anchored. The progress bar starts at
 * 487, the right edge of the panel (102 + 385), so widening the panel would push it under the bar.
 * The bar's inner picture gets no height or y here, since these depend on how far the text is
 * scrolled.
 */
export class PictureBookDescUI extends pageLayout(
  'expand.pictureBook.PictureBookDesc',
  view({}, [
    image({ skin: `${pictures}/img_bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
    box(
      {
        var: '_box_container',
        width: 1334,
        height: 750,
        anchorX: 0.5,
        anchorY: 0.5,
        centerX: 0,
        centerY: 0,
        scaleX: 0,
        scaleY: 0,
      },
      [
        image({ skin: `${pictures}/img_bg1.png`, width: 1259, height: 720, centerX: 0, centerY: 0 }, [
          image({
            var: '_img',
            skin: `${pictures}/img_card_defaultCover.png`,
            x: 60.5,
            y: 49,
            width: 516,
            height: 610,
          }),
          image({ skin: `${pictures}/img_kuang.png`, anchorX: 0.5, anchorY: 0.5, x: 318.5, y: 354 }),
          box({ var: '_box_right', x: 638, y: 49, width: 621, height: 637 }, [
            label({ var: '_lab_title', ...ribbonWords, fontSize: 27, stroke: 4, width: 308, centerX: -18 }),
            label({ var: '_lab_subCategoryName', ...fact, x: 89, width: 147 }),
            label({ var: '_lab_age', ...fact, x: 285, width: 114 }),
            label({ var: '_lab_readTime', ...fact, x: 453, width: 76 }),
            label({
              var: '_lab_knowledge',
              fontSize: 22,
              color: soft,
              leading: 6,
              wordWrap: true,
              overflow: 'hidden',
              x: 112,
              y: 206,
              width: 437,
              height: 63,
            }),
            panel({ var: '_panel', x: 102, y: 318.5, width: 385, height: 212, elasticEnabled: true }, [
              label({
                var: '_lab_desc',
                fontSize: 22,
                color: ink,
                leading: 8,
                wordWrap: true,
                left: 10,
                right: 10,
                y: 20,
              }),
            ]),
            image(
              {
                var: '_img_progress_bg',
                skin: `${pictures}/img_progress_bg.png`,
                x: 487,
                y: 319,
                width: 24,
                height: 199,
              },
              [
                image({
                  var: '_img_progress',
                  skin: `${pictures}/img_progress.png`,
                  sizeGrid: '10,0,10,0',
                  centerX: 0,
                }),
              ],
            ),
            button(
              {
                var: '_bt_start',
                runtime: 'ScaleButton',
                skin: `${pictures}/img_start.png`,
                width: 349,
                height: 64,
                centerX: -18,
                bottom: 20,
              },
              [image({ skin: `${pictures}/img_read.png`, centerX: 0, centerY: -4 })],
            ),
          ]),
        ]),
      ],
    ),
    image({ var: '_bt_back', ...backPlate, top: 22 }, backFace),
  ]),
) {}
