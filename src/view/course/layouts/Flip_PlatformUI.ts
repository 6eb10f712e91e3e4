/*
 * Splits the page into the task on the left, with picture, text and stars, and the recorder on the
 * right. The two halves have no width here: the page class must set both before they fit together.
 * Controls that exclude each other share one place, and the class switches their visibility. A
 * layer over the whole page, hidden at first, shows the final animation and takes the tap that
 * closes the page.
 */
import { box, image, label, pageLayout, script, view } from '../../../engine'
import { backFace, backPlate } from '../../common/layouts/backButton'
import { dim, ink } from '../../common/layouts/look'

const pictures = 'pages/course/filp_platform/image'
const moves = 'pages/course/filp_platform/animation'
const press = script('components/Quibo_ScaleButton')
/**
 * Stretches a node over its parent by all four edges, so it follows when the parent's width is set
 * later.
 */
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const
/**
 * Shared by the box for recording and the box for handing in. They lie on the same spot, so one
 * has to be hidden while the other shows.
 */
const middle = { left: 0, right: 0, height: 260, centerY: 60 } as const
/**
 * One skeleton for two uses: a looping wave while the microphone runs, and the wave beside the
 * play button, which the class restarts for each second.
 */
const voice = { runtime: 'VxSkeleton', url: `${moves}/eff_luyin.sk`, width: 120, height: 60 } as const

/**
 * On a stage of 1334 by 750 the class makes the left box 750 wide and the right one 584. The
 * picture and its frame become about 835 wide and reach under the right panel, which therefore has
 * to come later in the list.
 */
export class Flip_PlatformUI extends pageLayout(
  'course.Flip_Platform',
  view({}, [
    image({ skin: `${pictures}/img_ground.png`, ...whole }),
    box({ var: '_box_left', left: 0, top: 0, bottom: 0 }, [
      image({ var: 'img_bg' }),
      image({ var: 'bg_bg', skin: `${pictures}/img_frame.png`, sizeGrid: '60,60,60,60' }),
      image({ skin: `${pictures}/img_badge.png`, right: 36, top: 30 }, [
        label({
          var: 'label_start',
          fontSize: 32,
          bold: true,
          color: '#ffffff',
          stroke: 4,
          strokeColor: '#b9750f',
          align: 'center',
          x: 66,
          y: 14,
          width: 88,
        }),
      ]),
      label({
        var: 'label_title',
        fontSize: 32,
        bold: true,
        color: '#ffffff',
        stroke: 6,
        strokeColor: ink,
        wordWrap: true,
        leading: 10,
        valign: 'bottom',
        left: 50,
        right: 180,
        bottom: 50,
        height: 150,
      }),
      image({ var: 'btn_play_m', skin: `${pictures}/btn_play.png`, right: 44, bottom: 50 }, [press]),
    ]),
    box({ var: '_box_right', right: 0, top: 0, bottom: 0 }, [
      image({ skin: `${pictures}/img_panel.png`, sizeGrid: '60,60,60,60', ...whole }),
      image({ var: 'btn_play_sound', skin: `${pictures}/img_listen.png`, centerX: 0, centerY: -190 }, [
        box({ var: 'play_luyin', ...voice, curAniName: 'luyin_stop', x: 74, centerY: -4 }),
        label({ var: 'lable_miao', fontSize: 30, bold: true, color: ink, x: 198, centerY: -4, visible: false }),
      ]),
      box({ var: 'box_record', ...middle }, [
        box({ var: 'ske_luyin', ...voice, curAniName: 'luyin_music', bLoop: true, centerX: 0, y: 0, visible: false }),
        image({ var: 'btn_record', skin: `${pictures}/btn_record.png`, centerX: 0, y: 80 }, [press]),
        image({ var: 'btn_stop', skin: `${pictures}/btn_stop.png`, centerX: 0, y: 80, visible: false }),
      ]),
      box({ var: 'box_upload', ...middle, visible: false }, [
        image({ var: 'btn_reset', skin: `${pictures}/btn_reset.png`, centerX: -70, y: 100 }, [press]),
        image({ var: 'btn_dui', skin: `${pictures}/btn_dui.png`, centerX: 70, y: 100 }, [press]),
      ]),
    ]),
    image({ var: '_bt_back', ...backPlate }, backFace),
    box({ var: 'click_box', ...whole, visible: false }, [
      image({ var: '_bg', ...dim, alpha: 0.5 }),
      box({ var: 'end_box', width: 800, height: 500, centerX: 0, centerY: 0 }, [
        box({ var: 'ske_end', runtime: 'VxSkeleton', url: `${moves}/eff_finish.sk`, width: 800, height: 500 }),
      ]),
    ]),
  ]),
) {}
