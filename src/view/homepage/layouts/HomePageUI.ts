/*
 * Lays out the home page on top of `MainPage`: a wide background, the row of friends over it, and
 * the menu and buttons last, so that they lie above the row.
 */
import { box, image, list, pageLayout, view } from '../../../engine'
import { MainPage } from '../../common/mainPage/MainPage'
import { activityButton, sideBar, sideMenu, signButton, userButton } from '../../common/mainPage/mainMenuUI'

const pictures = 'pages/homePage/image'
/**
 * The three pieces share this width, so they join at x 1095 and 2190.
 */
const part = { width: 1095, top: 0, bottom: 0 } as const

/**
 * Handed to the side menu as an extra child; the page starts its animation by the name `_ske_sub`.
 */
const effect = box({
  var: '_ske_sub',
  runtime: 'VxSkeleton',
  url: 'pages/homePage/animation/eff_button_sub.sk',
  centerX: 0,
  centerY: 0,
})

export class HomePageUI extends pageLayout(
  'homepage.HomePage',
  view({}, [
    box({ var: '_box_bg', width: 2672, top: 0, bottom: 0 }, [
      image({ skin: `${pictures}/img_bg_1.jpg`, ...part }),
      image({ skin: `${pictures}/img_bg_2.jpg`, ...part, x: 1095 }),
      image({ skin: `${pictures}/img_bg_3.jpg`, ...part, x: 2190 }),
    ]),
    list({ var: '_list', left: 0, right: 0, bottom: 0, height: 735, repeatY: 1 }, box({ width: 650, height: 700 })),
    userButton(pictures),
    sideBar('_box_zhuanghi', pictures),
    sideMenu(pictures, [effect]),
    signButton(pictures),
    activityButton(pictures),
  ]),
  MainPage,
) {}
