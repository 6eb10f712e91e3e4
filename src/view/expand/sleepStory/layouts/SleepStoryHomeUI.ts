/*
 * Lays out the story home page as a tree of nodes, in which later siblings are drawn over earlier
 * ones. Nodes with a `var` can be reached as fields of the page, while the parts of a card bear
 * only a `name`, because the card is repeated for many cells. Pictures and texts that differ by
 * story are left out here and have to be filled in for each cell.
 */
import { box, image, label, list, pageLayout, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'

/**
 * The share sheet takes its picture from this folder too.
 */
export const storyPictures = 'pages/expand/sleepStory/sleepStoryHome/image'
/**
 * With both anchors at 0.5, x and y give the centre of the picture, not its top left corner.
 */
const around = (name: string, x: number, y: number) =>
  image({ skin: `${storyPictures}/${name}.png`, anchorX: 0.5, anchorY: 0.5, x, y })
/**
 * The second eye stands 70 to the right in a box 114 wide, which leaves 44 for it.
 */
const eye = { skin: `${storyPictures}/img_yj.png` } as const

/**
 * The frame comes after the cover and so lies over its edges; the lock comes last, above
 * everything. The title begins at y 215 and the cover ends at 12 + 220 = 232, so the two overlap
 * by 17.
 */
const card = box({ width: 267, height: 300 }, [
  box({ width: 267, height: 300 }, [
    image({ name: 'm_img', x: 19, y: 12, width: 220, height: 220 }),
    image({ skin: `${storyPictures}/img_hezi.png` }),
    image({ name: 'm_xiaodi', x: 48, y: 254 }),
    label({
      name: 'm_type',
      fontSize: 20,
      bold: true,
      color: '#ffffff',
      align: 'center',
      valign: 'middle',
      x: 48,
      y: 255,
      width: 150,
      height: 30,
    }),
    image({ name: 'm_read', skin: `${storyPictures}/img_isRead.png`, x: 6 }),
    label({
      name: 'm_title',
      fontSize: 25,
      bold: true,
      color: '#ffffff',
      align: 'center',
      valign: 'middle',
      overflow: 'hidden',
      x: 14.5,
      y: 215,
      width: 227,
      height: 34,
    }),
    image({ name: 'm_lock', skin: `${storyPictures}/lock.png`, x: 82, y: 62, scaleX: 0.8, scaleY: 0.8 }),
  ]),
])

/**
 * Four tabs with three gaps of 10 take 4 × 182 + 30 = 758, about the 757 of their list.
 */
const tab = box({ width: 182, height: 54 }, [
  image({ skin: `${storyPictures}/img_k3.png` }),
  label({ fontSize: 30, bold: true, align: 'center', valign: 'middle', width: 182, height: 50 }),
])

/**
 * `box_move` and `box_book` get no vertical place here; with `anchorY` 0.5 the y they are given
 * later is that of their middle.
 */
export class SleepStoryHomeUI extends pageLayout(
  'expand.sleepStory.SleepStoryHome',
  view({}, [
    image({ skin: `${storyPictures}/bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
    image({ skin: `${storyPictures}/ckk.png`, centerX: -9, centerY: -195 }, [
      around('img_h1', 68, 48),
      around('img_h2', 607, 53),
      around('img_h3', 114, 134),
      around('img_h4', 562, 140),
      around('img_t1', 181, 69),
      around('img_t2', 285, 45),
      around('img_t3', 389, 45),
      around('img_t4', 493, 69),
      box({ var: 'box_yan', width: 114, height: 48, anchorX: 0.5, anchorY: 0.5, x: 332, y: 165 }, [
        image(eye),
        image({ ...eye, x: 70 }),
      ]),
    ]),
    box({ var: 'box_move', left: 0, right: 0, height: 70, anchorY: 0.5 }, [
      image({ var: 'img_move', skin: `${storyPictures}/img_move.png`, sizeGrid: '0,0,0,0,1' }),
    ]),
    image({ var: '_bt_back', ...backPlate, left: 42, top: 24 }, backFace),
    box({ var: 'box_book', left: 0, right: 0, height: 300, anchorY: 0.5 }, [
      list({ var: 'list_book', left: 0, right: 0, height: 300, repeatY: 1, hScrollBarSkin: '' }, card),
    ]),
    box({ width: 977, height: 183, centerX: 0, bottom: -14 }, [
      image({ skin: `${storyPictures}/img_1.png` }),
      list({ var: 'tab_list', x: 112, y: 36, width: 757, height: 54, repeatY: 1, spaceX: 10, hScrollBarSkin: '' }, tab),
    ]),
  ]),
) {}
