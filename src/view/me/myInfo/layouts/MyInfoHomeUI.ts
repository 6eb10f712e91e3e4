/*
 * Lays out the profile: a box for the current view, the bar with its four tabs, the friend and the
 * way back. MyInfoHome fills _box_views and uses the four buttons as keys to the views.
 */
import { box, image, pageLayout, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { FriendPage } from '../../FriendPage'
import { bar, barButton, friendBox, ground, marksChosen } from '../../layouts/parts'

const dir = 'pages/me/myInfo/image'

/**
 * The views' box fills the page and comes before the bar, the friend and _bt_back, so these stay
 * above whatever view is put into it.
 */
export class MyInfoHomeUI extends pageLayout(
  'me.myInfo.MyInfoHome',
  view({}, [
    ground,
    box({ var: '_box_views', left: 0, right: 0, top: 0, bottom: 0 }),
    box({ var: '_box_btns', ...bar, width: 882 }, [
      barButton('_bt_certificate', `${dir}/img_zheng.png`, -324, false),
      barButton('_bt_sex', `${dir}/img_sex.png`, -108, false),
      barButton('_bt_name', `${dir}/img_nick.png`, 108, false),
      barButton('_bt_birthday', `${dir}/img_birth.png`, 324, false),
      marksChosen,
    ]),
    friendBox('_ske_selka', 'pages/register/animation/selka.sk', 'idle', 0.9),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
  FriendPage,
) {}
