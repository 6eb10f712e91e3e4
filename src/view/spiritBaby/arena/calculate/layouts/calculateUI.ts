import { box, fontClip, image, pageLayout, script, view } from '../../../../../engine'
import { pictures as dir } from '../GameMode'
import { centred } from './parts'

const DIGITS = '0123456789'
/** The scale of a scene of 2048 by 1536 points on the stage. */
const SCENE = 1334 / 2048
const scaled = (by: number) => ({ scaleX: by, scaleY: by })

/** The words end where the count begins, however long they are. */
const counter = <const V extends string>(name: V, icon: string, caption: string, x: number) =>
  box({ x, width: 530, height: 106 }, [
    image({ skin: `${dir}/${icon}.png`, centerY: 0 }),
    image({ skin: `${dir}/${caption}.png`, right: 260, centerY: 0 }),
    fontClip({
      var: name,
      skin: `${dir}/sudu_pic_time_10.png`,
      sheet: `${DIGITS}/`,
      value: '0/15',
      spaceX: -15,
      x: 273,
      centerY: 0,
    }),
  ])

const time = <const V extends string>(name: V, x: number) =>
  fontClip({ var: name, skin: `${dir}/sudu_pic_time_09.png`, sheet: DIGITS, value: '00', x, centerY: -4 })

/** What lies under the questions: the level's background, the way out, the clock and the counts. */
export class calculateUI extends pageLayout(
  'spiritBaby.arena.calculate_game.calculate',
  view({}, [
    box({ var: 'all', width: 2048, height: 1536 }, [
      image({ var: 'bg', ...centred, x: 1024, y: 768, scaleX: 2, scaleY: 2 }),
    ]),
    image({ var: 'closeBtn', skin: `${dir}/menu_btn_back.png`, left: 16 * SCENE, top: 47 * SCENE, ...scaled(SCENE) }, [
      script('components/Quibo_ScaleButton'),
    ]),
    box({ var: 'itemBox', top: 60 * SCENE, right: 0, width: 1552, height: 106, ...scaled(0.7 * SCENE) }, [
      counter('schedule', 'hjb_jsdr_icon_qb', 'hjb_jsdr_words_wcd', 0),
      counter('percents', 'hjb_jsdr_icon_g', 'hjb_jsdr_words_zql', 535),
      image({ skin: `${dir}/sudu_pic_time1.png`, x: 1075 }, [
        image({ skin: `${dir}/sudu_pic_lingdang.png`, x: 28, centerY: -4 }),
        time('minFc', 140),
        time('secFc', 286),
      ]),
    ]),
  ]),
) {}
