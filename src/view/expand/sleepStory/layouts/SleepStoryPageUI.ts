/*
 * Lays out the page on which one story is read out: a figure on the left and, on the right, a
 * panel with title, text, player controls and steps to the stories before and after. The two
 * imports without names run the component modules, which the layout mentions only as `runtime`
 * strings.
 */
import '../../../../components/mySlider'
import '../../../../components/VxSkeleton'
import { box, button, hSlider, image, label, pageLayout, panel, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { press } from '../../../common/layouts/look'

export const playerPictures = 'pages/expand/sleepStory/sleepStoryPage/image'
/**
 * The play button is laid out with this picture; `STOP` is its counterpart for exchanging the skin
 * at run time.
 */
export const START = `${playerPictures}/img_start.png`
export const STOP = `${playerPictures}/img_stop.png`

const small = { fontSize: 18, color: '#cfd6ff', y: 78 } as const
/**
 * Both times fit around the slider: the first ends at 116 + 80 = 196, the slider runs from 202 to
 * 616, and the second begins at 632.
 */
const time = { fontSize: 22, color: '#ffffff', text: '00:00', align: 'center', width: 80, y: 602 } as const
/**
 * At x 20 and x 606 the buttons keep equal margins, since 736 - 606 - 110 = 20.
 */
const step = { y: 14, width: 110, height: 76 } as const
/**
 * Left and right at 0 stretch the label over its button, so that the text is centred whatever its
 * length.
 */
const caption = (text: string) =>
  label({ text, fontSize: 18, bold: true, color: '#ffffff', align: 'center', left: 0, right: 0, y: 52 })

/**
 * The text panel takes no touches, so a finger cannot scroll it. The `hit` box widens the slider's
 * touch area to 16 before its left end, 11 past its right end (441 - 16 - 414) and 33 above it.
 */
export class SleepStoryPageUI extends pageLayout(
  'expand.sleepStory.SleepStoryPage',
  view({}, [
    image({ skin: `${playerPictures}/bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
    image({ skin: `${playerPictures}/img_strip.png`, sizeGrid: '0,0,0,0,1', left: 0, right: 0, bottom: 0 }),
    box({ var: '_ske_role', runtime: 'VxSkeleton', centerX: -300, centerY: 200 }),
    image({ skin: `${playerPictures}/img_panel.png`, right: 18, centerY: 0, width: 736, height: 673 }, [
      label({
        var: 'lable_title',
        fontSize: 30,
        bold: true,
        color: '#ffffff',
        align: 'center',
        overflow: 'hidden',
        width: 440,
        centerX: 0,
        y: 26,
      }),
      label({ var: 'label_type', ...small, x: 200 }),
      label({ var: 'label_date', ...small, x: 400 }),
      button({ var: 'btn_last', ...step, x: 20 }, [
        image({ skin: `${playerPictures}/img_last.png`, centerX: 0 }),
        caption('上一篇'),
        ...press,
      ]),
      button({ var: 'btn_next', ...step, x: 606 }, [
        image({ skin: `${playerPictures}/img_next.png`, centerX: 0 }),
        caption('下一篇'),
        ...press,
      ]),
      panel({ var: 'panle_text', x: 28, y: 118, width: 683, height: 452, vScrollBarSkin: '', mouseEnabled: false }, [
        label({
          var: '_label_storyText',
          font: 'huakang',
          fontSize: 30,
          color: '#ffffff',
          leading: 20,
          wordWrap: true,
          x: 16,
          width: 650,
        }),
      ]),
      button({ var: 'btn_start', skin: START, x: 24, y: 576, width: 84, height: 84 }, press),
      label({ var: 'label_start_time', ...time, x: 116 }),
      hSlider(
        {
          var: '_hslider',
          runtime: 'components/mySlider',
          skin: `${playerPictures}/hslider.png`,
          x: 202,
          y: 606,
          width: 414,
        },
        [box({ renderType: 'hit', x: -16, y: -33, width: 441, height: 102 })],
      ),
      label({ var: 'lable_all_time', ...time, x: 632 }),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
) {}
