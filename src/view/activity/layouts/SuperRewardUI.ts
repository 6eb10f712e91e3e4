/*
 * Lays out the popup that presents a task's reward: the shared backdrop, a sheet with a row of
 * reward cells and a claim button, and above them a layer with two empty boxes that page code can
 * reach by name.
 */
import { box, button, image, label, list, pageLayout, view } from '../../../engine'
import { ink, press, sheet, yellowButton } from '../../common/layouts/look'
import { RewardPopup } from '../RewardPopup'
import { closeButton, heading, party, rewardCell } from './parts'

/**
 * Shared by the sheet and `box_start`, so that both keep the same size.
 */
const [WIDTH, HEIGHT] = [581, 360]
/**
 * Puts the anchor at the centre, so `x` and `y` place the middle of a node and scaling leaves that
 * middle where it is.
 */
const middle = { anchorX: 0.5, anchorY: 0.5 } as const

/**
 * `_box_container` is the sheet and `box_container` the layer drawn over it, so mind the
 * underscore. `mouseThrough` lets taps on the layer's bare parts reach the buttons below.
 * `box_start` has its centre at 667, half of 1334, and at the sheet's own `y` of 330, so it covers
 * the sheet when the page is 750 high.
 */
export class SuperRewardUI extends pageLayout(
  'activity.SuperReward',
  view({}, [
    ...party,
    image(
      {
        var: '_box_container',
        skin: sheet.skin,
        sizeGrid: sheet.sizeGrid,
        width: WIDTH,
        height: HEIGHT,
        ...middle,
        centerX: 0,
        y: 330,
      },
      [
        heading('label_title', '任务奖励'),
        label({
          var: 'lab_reward_tip',
          text: '恭喜您获得以下奖励！',
          fontSize: 26,
          bold: true,
          color: ink,
          align: 'center',
          width: 500,
          centerX: 0,
          y: 56,
        }),
        list(
          {
            var: 'list_reward',
            width: 360,
            height: 150,
            repeatY: 1,
            ...middle,
            centerX: 0,
            y: 185,
            hScrollBarSkin: '',
          },
          rewardCell('txt', 110, 150),
        ),
        button(
          {
            var: 'btn_ok',
            ...yellowButton,
            width: 176,
            height: 70,
            labelSize: 28,
            label: '立即领取',
            centerX: 0,
            bottom: 20,
          },
          press,
        ),
        closeButton,
      ],
    ),
    box({ var: 'box_container', width: 1334, height: 750, centerX: 0, centerY: 0, mouseThrough: true }, [
      box({ var: 'box_start', width: WIDTH, height: HEIGHT, ...middle, x: 667, y: 330 }),
      box({ var: 'box_ske', width: 106, height: 122, ...middle, x: 1180, y: 622 }),
    ]),
  ]),
  RewardPopup,
) {}
