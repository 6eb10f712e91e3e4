/*
 * Lays out the popup for rewards not yet claimed: the shared backdrop, then a sheet with a grid of
 * reward cells, a confirm button and a close button.
 */
import { button, image, label, list, pageLayout, view } from '../../../engine'
import { ink, press, sheet, yellowButton } from '../../common/layouts/look'
import { RewardPopup } from '../RewardPopup'
import { closeButton, heading, party, rewardCell } from './parts'

/**
 * Takes only the skin and its grid from `sheet`, as the panel has a size and place of its own.
 * Four cells of 120 and three gaps of 10 fill the list's width of 510.
 */
export class ActivityRewardUI extends pageLayout(
  'activity.ActivityReward',
  view({}, [
    ...party,
    image({ skin: sheet.skin, sizeGrid: sheet.sizeGrid, width: 865, height: 477, centerX: 0, top: 155 }, [
      heading('lab_title', '活动奖励'),
      label({ text: '小朋友，你还有以下奖励未领取哦！', fontSize: 26, bold: true, color: ink, centerX: 0, y: 50 }),
      list(
        {
          var: 'list_reward',
          width: 510,
          height: 280,
          repeatX: 4,
          spaceX: 10,
          centerX: 0,
          y: 88,
          vScrollBarSkin: '',
          elasticEnabled: true,
        },
        rewardCell('lab_name', 118, 140),
      ),
      button({ var: 'btn_reward', ...yellowButton, height: 76, label: '确定', centerX: 0, y: 370 }, press),
      closeButton,
    ]),
  ]),
  RewardPopup,
) {}
