import { box, fontClip, image, label, pageLayout, view } from '../../../../../engine'
import { backButton } from '../../../layouts/backButton'
import { pictures as dir } from '../GameMode'

const DIGITS = '0123456789'
const plate = { skin: `${dir}/sudu_pic_time1.png`, width: 250, height: 66 } as const

const counter = <const V extends string>(name: V, icon: string, caption: string, x: number) =>
  image({ ...plate, x }, [
    image({ skin: `${dir}/${icon}.png`, x: 12, centerY: -2 }),
    image({ skin: `${dir}/${caption}.png`, x: 60, centerY: -2 }),
    fontClip({
      var: name,
      skin: `${dir}/sudu_pic_time_10.png`,
      sheet: `${DIGITS}/`,
      value: '0/15',
      align: 'center',
      x: 134,
      width: 104,
      centerY: -2,
    }),
  ])

const time = <const V extends string>(name: V, x: number) =>
  fontClip({ var: name, skin: `${dir}/sudu_pic_time_09.png`, sheet: DIGITS, value: '00', x, centerY: -2 })

/** What lies under the questions: the level's background, the way out, the clock and the counts. */
export class calculateUI extends pageLayout(
  'spiritBaby.arena.calculate_game.calculate',
  view({}, [
    image({ var: 'bg', anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0, width: 2048, height: 1536 }),
    backButton('closeBtn'),
    box({ var: 'itemBox', top: 32, right: 30, width: 790, height: 66 }, [
      counter('schedule', 'hjb_jsdr_icon_qb', 'hjb_jsdr_words_wcd', 0),
      counter('percents', 'hjb_jsdr_icon_g', 'hjb_jsdr_words_zql', 270),
      image({ ...plate, x: 540 }, [
        image({ skin: `${dir}/sudu_pic_lingdang.png`, x: 16, centerY: -2 }),
        time('minFc', 84),
        label({ text: ':', fontSize: 40, color: '#5b3a1e', x: 148, centerY: -4 }),
        time('secFc', 160),
      ]),
    ]),
  ]),
) {}
