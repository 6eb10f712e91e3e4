/*
 * Describes the node tree of the activity home page: a background, a container 1334 by 750 with
 * the list of days, the task panel and the reward panel, and two buttons kept at the screen's
 * edges. The constants before the class are shared styles and two cell templates, which the tree
 * spreads or hands to its lists. Nodes with a `var` are the ones page code can reach by name to
 * fill, show or hide. The bare import binds nothing and only runs its module, which the
 * `ske_jingling` box names by string as its `runtime`.
 */
import '../../../components/VxSkeleton'
import { box, button, image, label, list, pageLayout, script, view } from '../../../engine'
import { ink, press, yellowButton } from '../../common/layouts/look'
import { ribbonText } from '../../common/layouts/ribbon'
import { dir } from './parts'

/**
 * Holds all four edges to those of the parent, so a node with it follows the parent's size.
 */
const full = { left: 0, right: 0, top: 0, bottom: 0 } as const
/**
 * Both panels use this, which keeps their buttons at the same height. `stillButton` spreads it
 * too, so a change of place here also moves the gray twin, and the pair stays exactly in one spot.
 */
const goButton = { ...yellowButton, centerX: 0, y: 288 } as const
/** Takes the place of `goButton` for a task that can't be done now, and takes no taps. */
const stillButton = {
  ...goButton,
  skin: 'common/image/bt_normal_gray.png',
  labelStrokeColor: '#7a8390',
  mouseEnabled: false,
  visible: false,
} as const
/**
 * For text that lies straight on the background picture, where the white edge keeps it readable.
 */
const outlined = { bold: true, color: ink, stroke: 4, strokeColor: '#ffffff' } as const
/**
 * The children of the two yellow buttons. The gray twins get none of these, so they neither
 * breathe nor answer a press.
 */
const inviting = [...press, script('components/Ani_breath')] as const

/**
 * The size and `y` stand after the spread, so they win over what `ribbonText` may set.
 */
const heading = { ...ribbonText, fontSize: 28, y: 9 } as const

/**
 * Cell of `list_btns`. Three cells of 75 with two gaps of 20 make 265, just the height of that
 * list, so three days show without scrolling. The red point is centred at 105 + 91 = 196 across
 * and 37.5 - 23.5 = 14 down, which is 14 from both the right and the top edge.
 */
const day = box({ width: 210, height: 75 }, [
  image({ var: 'img_skin', skin: `${dir}/btn_1.png`, width: 210, height: 75 }),
  label({ var: 'lab_day', fontSize: 30, bold: true, color: '#B84F36', align: 'center', width: 210, y: 17 }),
  image({ var: 'img_red_point', skin: 'common/image/point_red.png', centerX: 91, centerY: -23.5, visible: false }),
])

/**
 * Cell of `list_reward`, whose width of 360 holds three of them side by side. `img_hasSend` stands
 * last so that it is drawn over the reward picture, and it stays hidden until page code shows it.
 */
const reward = box({ width: 120, height: 120 }, [
  image({ skin: `${dir}/img_cell.png`, width: 112, height: 112, x: 4, y: 4 }),
  image({ var: 'img_reward', centerX: 0, centerY: 0 }),
  image({ var: 'img_hasSend', skin: `${dir}/hasSend.png`, centerX: 0, centerY: 0, visible: false }),
])

/**
 * Later children are drawn over earlier ones, so each yellow button covers its gray twin, whose
 * name ends in `_`. Code that shows the gray one must hide the yellow one as well. `btn_rules` and
 * `btn_close` stand outside `box_container`, since their distances are measured from the edges of
 * `box_state`.
 */
export class ActivityHomeUI extends pageLayout(
  'activity.ActivityHome',
  view({}, [
    box({ var: 'box_state', ...full, anchorX: 0.5, anchorY: 0.5 }, [
      image({ skin: `${dir}/bg.jpg`, ...full }),
      box({ var: 'box_container', width: 1334, height: 750, anchorX: 0.5, anchorY: 0.5, centerX: 0 }, [
        image({ skin: `${dir}/img_title.png`, centerX: 0, y: 14 }, [
          label({
            var: 'lab_title',
            ...ribbonText,
            fontSize: 40,
            align: 'center',
            width: 370,
            overflow: 'hidden',
            y: 13,
          }),
        ]),
        label({ var: 'lab_time', ...outlined, fontSize: 22, x: 980, y: 96, rotation: 4 }),
        label({
          var: 'lab_remark',
          text: '小朋友，想跟我一起玩吗？',
          ...outlined,
          fontSize: 24,
          centerX: 0,
          y: 108,
        }),
        list(
          { var: 'list_btns', width: 210, height: 265, spaceY: 20, repeatX: 1, vScrollBarSkin: '', x: 48, y: 178 },
          day,
        ),
        button({ var: 'btn_more', skin: `${dir}/btn_more.png`, x: 128, y: 450 }, press),
        image({ var: 'img_super_reward', skin: `${dir}/super_2.png`, anchorX: 0.5, anchorY: 0.5, x: 153, y: 604 }),
        image({ var: 'box_course', skin: `${dir}/img_task.png`, x: 296, y: 154 }, [
          label({ var: 'lab_course', text: '学习课程', ...heading }),
          box({ var: 'box_taskIcon', width: 300, height: 200, centerX: 0, y: 76 }, [
            image({ var: 'taskIcon', centerX: 0, centerY: 0 }),
          ]),
          button({ var: 'btn_course_', ...stillButton, label: '前往' }),
          button({ var: 'btn_course', ...goButton, label: '前往' }, inviting),
        ]),
        image({ var: 'box_reward', skin: `${dir}/img_reward.png`, x: 684, y: 154 }, [
          label({ var: 'lab_reward', text: '活动奖励', ...heading }),
          box({ var: 'box_rewardIcon', width: 360, height: 120, centerX: 0, y: 116 }, [
            list({ var: 'list_reward', width: 360, height: 120, repeatY: 1, centerX: 0, hScrollBarSkin: '' }, reward),
          ]),
          button({ var: 'btn_reward_', ...stillButton, label: '领取' }),
          button({ var: 'btn_reward', ...goButton, label: '领取' }, inviting),
          image({
            var: 'img_red_point',
            skin: 'common/image/point_red.png',
            centerX: 106,
            anchorY: 0.5,
            y: 296,
            visible: false,
          }),
        ]),
        box({
          var: 'ske_jingling',
          runtime: 'VxSkeleton',
          url: 'pages/activity/animation/active_talk.sk',
          curAniName: 'idle',
          scaleX: 0.4,
          scaleY: 0.4,
          x: 1200,
          y: 722,
        }),
        label({
          var: 'lab_taskContent',
          fontSize: 24,
          bold: true,
          color: ink,
          wordWrap: true,
          align: 'center',
          valign: 'middle',
          width: 500,
          height: 80,
          x: 566,
          y: 594,
        }),
      ]),
      button(
        {
          var: 'btn_rules',
          skin: `${dir}/btn_rules.png`,
          left: 18,
          top: 16,
        },
        [
          image({ skin: `${dir}/icon_rules.png`, x: 16, y: 7 }),
          label({
            var: 'lab_rules',
            text: '活动规则',
            ...ribbonText,
            fontSize: 25,
            strokeColor: '#2f86bd',
            centerX: 20,
            y: 15,
          }),
          ...press,
        ],
      ),
      button({ var: 'btn_close', skin: 'common/image/bt_close.png', right: 20, top: 16 }, press),
    ]),
  ]),
) {}
