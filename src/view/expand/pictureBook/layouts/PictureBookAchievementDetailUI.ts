/*
 * Lays out the detail page of an achievement as an open book: role picture, stars and reading
 * result on the left, a two-column list on the right, read and share buttons at the foot. The
 * constants hold attributes that several elements share. They are spread into the elements, and a
 * key written after a spread overrides it, as the larger font of _lab_percent does.
 */
import { box, image, label, list, pageLayout, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { press, ribbonWords } from '../../../common/layouts/look'

const pictures = 'pages/expand/pictureBook/pictureBookAchievementDetail/image'
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const
/**
 * Both halves use this picture, the right one mirrored. They are centred 295 to either side of the
 * middle and half of 592 is 296, so they overlap by 2 at the spine and leave no gap.
 */
const page = { skin: `${pictures}/img_page.png`, sizeGrid: '60,10,60,60', y: 44, height: 616, width: 592 } as const
const words = { fontSize: 26, bold: true, color: '#8a5a1e' } as const
/**
 * The two result lines, _box_chaoyue and _lab_noRead, share this spot and both start hidden;
 * showing both would print one over the other.
 */
const line = { centerX: -329, y: 586, height: 34, visible: false } as const
const plate = {
  skin: 'common/image/bt_nomal_yellow.png',
  sizeGrid: '31,38,43,39',
  width: 220,
  height: 84,
  bottom: 6,
} as const

/**
 * The container starts at scale 0, so the book stays unseen until code scales it up, while the
 * back button outside it shows at once.
 */
export class PictureBookAchievementDetailUI extends pageLayout(
  'expand.pictureBook.PictureBookAchievementDetail',
  view({}, [
    image({ skin: `${pictures}/img_bg.jpg`, ...whole }),
    box({ var: '_box_container', anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0, scaleX: 0, scaleY: 0 }, [
      box({ left: 0, right: 0, height: 750, centerY: 0 }, [
        image({ ...page, centerX: -295 }),
        image({ ...page, centerX: 295, scaleX: -1 }),
        image({ skin: `${pictures}/img_role.png`, centerX: -329, anchorY: 0.5, y: 312 }),
        box({ var: '_box_star', anchorX: 0.5, centerX: -329, y: 538, height: 29 }),
        box({ var: '_box_chaoyue', ...line }, [
          label({ text: '你成功超越了', ...words, x: 0 }),
          label({
            var: '_lab_percent',
            ...words,
            fontSize: 32,
            color: '#ff7d1a',
            align: 'center',
            x: 160,
            y: -5,
            width: 90,
          }),
          label({ text: '的小朋友', ...words, x: 254 }),
        ]),
        box({ ...line, var: '_lab_noRead' }, [label({ text: '您还没有阅读这个绘本哦', ...words })]),
        list({
          var: '_list_right',
          centerX: 290,
          y: 92,
          width: 400,
          height: 525,
          repeatX: 2,
          spaceX: 20,
          spaceY: 15,
          vScrollBarSkin: '',
          elasticEnabled: true,
        }),
        image({ skin: `${pictures}/img_title.png`, centerX: 0, y: 8 }, [
          label({ var: '_lab_title', ...ribbonWords, fontSize: 27, stroke: 4, width: 300 }),
        ]),
        image({ var: '_bt_read', ...plate, centerX: -140 }, [
          image({ skin: `${pictures}/img_read.png`, centerX: 0, centerY: -4 }),
          ...press,
        ]),
        image({ var: '_bt_share', ...plate, centerX: 140 }, [
          image({ skin: 'common/image/img_share.png', centerX: 0, centerY: -4 }),
          ...press,
        ]),
      ]),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
) {}
