/*
 * Lays out the two faces of the first page, one above the other: the opening pictures with a
 * progress bar, shown from the start, and the offer of a new app, hidden until the page asks for
 * it. The page switches between them and moves bars, buttons and text through the names given as
 * `var`.
 */
import { box, image, label, pageLayout, script, view } from '../../../engine'

const dir = 'pages/launch/image'
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const
/**
 * Background and earth play from the same skeleton file and differ in the animation they begin
 * with.
 */
const start = { runtime: 'VxSkeleton', url: 'pages/launch/animation/app_qidong.sk', centerX: 0, centerY: 0 } as const
const press = [script('components/Quibo_ScaleButton')]

/**
 * The class body stays empty because the parts reach the page through their `var` names, so
 * renaming one here breaks the page. The bars start at width 0 and are widened by the page up to
 * 601 and 723, so the 601 of the bar's back must agree with the page's constant. The hint and the
 * app's progress bar lie at nearly the same height (380 and 384) and take turns. The text is 712
 * by 204 in a box of 760 by 240, a margin of 24 and 18 on either side; longer text is cut off and
 * scrolled.
 */
export class LaunchUI extends pageLayout(
  'launch.Launch',
  view({}, [
    box({ var: '_box_module_update', ...whole }, [
      image({ skin: `${dir}/img_launch_bg.jpg`, ...whole }),
      box({ var: '_ske_bg', ...start, curAniName: 'bg', scaleX: 0.9, scaleY: 0.9 }),
      box({ var: '_ske_earth', ...start, curAniName: 'idle1', scaleX: 0.8, scaleY: 0.8 }),
      image({ skin: `${dir}/img_progress_back.png`, width: 601, centerX: 0, bottom: 40 }, [
        image({
          var: 'module_progress_bar',
          skin: `${dir}/img_progress_front.png`,
          sizeGrid: '0,15,0,15',
          width: 0,
        }),
        box({ var: 'module_progress_adron' }, [
          box({
            runtime: 'VxSkeleton',
            url: 'pages/launch/animation/quibo_s_rokko.sk',
            curAniName: 'stand',
            bLoop: true,
            y: 4,
          }),
        ]),
      ]),
    ]),
    box({ var: '_box_app_update', ...whole, visible: false }, [
      image({ skin: `${dir}/img_app_update_bg.jpg`, ...whole }),
      image({ skin: `${dir}/img_update_panel.png`, centerX: 0, centerY: 20 }, [
        image({ skin: `${dir}/img_update_title.png`, centerX: 0, y: -40 }),
        image({ skin: `${dir}/img_update_role.png`, x: -150, y: 270 }),
        label({ text: '更新内容展示：', fontSize: 30, bold: true, color: '#5b3a1e', x: 90, y: 66 }),
        box({ var: '_box_desc', x: 70, y: 116, width: 760, height: 240 }, [
          image({ skin: `${dir}/img_update_desc.png` }),
          label({
            var: '_lab_desc',
            fontSize: 26,
            leading: 10,
            color: '#8a6a45',
            wordWrap: true,
            overflow: 'hidden',
            x: 24,
            y: 18,
            width: 712,
            height: 204,
          }),
        ]),
        box({ var: '_img_app_update_tips', centerX: 0, y: 380 }, [
          label({ text: '下载需要消耗流量：112MB，建议使用wifi下载', fontSize: 24, color: '#8a6a45' }),
        ]),
        image({ var: '_progress_app_update', skin: `${dir}/img_update_back.png`, centerX: 0, y: 384, visible: false }, [
          image({ var: 'progress_bar', skin: `${dir}/img_update_front.png`, sizeGrid: '0,15,0,15', width: 0 }),
          image({ var: 'progress_adorn', skin: `${dir}/img_update_adorn.png`, anchorX: 0.5, y: -16 }),
        ]),
        image({ var: '_btn_un_update', skin: `${dir}/btn_un_update.png`, x: 190, y: 434 }, press),
        image({ var: '_btn_update', skin: `${dir}/btn_update.png`, x: 470, y: 434 }, press),
      ]),
    ]),
  ]),
) {}
