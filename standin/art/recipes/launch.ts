/*
 * Draws the launch screen and the panel for an app update, each with its background and progress
 * bar, and the update's two buttons.
 */
import { friend } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

/**
 * A fill is as wide as its track, 601 for the launch and 723 for the update, so change both
 * together.
 */
export const launch: Recipes = {
  'pages/launch/image': () => ({
    'img_launch_bg.jpg': kit.space(),
    'img_app_update_bg.jpg': kit.hills(),
    'img_progress_back.png': kit.barTrack(601),
    'img_progress_front.png': kit.barFill(601, 30, 'sun'),

    'img_update_panel.png': kit.sheet(900, 560, 'sky'),
    'img_update_title.png': kit.ribbon('版本更新', 380),
    'img_update_role.png': friend('rokko', 330),
    'img_update_desc.png': kit.picture(760, 240, kit.area(0, 0, 760, 240, '#fff', 24)),
    'img_update_back.png': kit.barTrack(723),
    'img_update_front.png': kit.barFill(723),
    'img_update_adorn.png': kit.icon('rocket', 60),
    'btn_un_update.png': kit.button('暂不更新', 240, 'sky'),
    'btn_update.png': kit.button('立即更新', 240, 'orange'),
  }),
}
