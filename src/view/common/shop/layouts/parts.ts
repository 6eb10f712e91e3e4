/*
 * Builds the layout pieces from which the shop's pages are put together. The var names are how a
 * page reaches the nodes: ShopPage declares btnBack, boxUser, imgAvatar, txtName and subList as
 * fields and fills or listens to them. The list of plans starts hidden until showPlans has some to
 * show. Its side margins of 70 and its gap of 50 are repeated there as INSET and PLAN_SPACE to
 * centre the row, so change them together.
 */
import { box, image, label, list, script } from '../../../../engine'
import { backFace, backPlate } from '../../layouts/backButton'
import { ink } from '../../layouts/look'

/** What the pages of the shop share. */

const dir = 'pages/pay/image'

export const ground = image({ skin: `${dir}/img_bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 })

export const back = image({ var: 'btnBack', ...backPlate }, backFace)

/**
 * The picture set here stays for visitors and for parents without an avatar of their own.
 */
export const user = box({ var: 'boxUser', x: 216, y: 22, width: 437, height: 92 }, [
  image({ var: 'imgAvatar', skin: 'common/image/img_user_pic.png', x: 5, y: 5, width: 82, height: 82 }),
  image({ skin: `${dir}/img_avatar_frame.png` }),
  label({
    var: 'txtName',
    fontSize: 28,
    bold: true,
    color: ink,
    align: 'center',
    overflow: 'hidden',
    x: 100,
    y: 30,
    width: 250,
  }),
  script('components/SoundButton'),
])

/** Glitters on every button that buys. */
export const glitter = box({
  var: 'ske_buy',
  runtime: 'VxSkeleton',
  url: 'pages/mall/animation/eff_button_buy.sk',
  curAniName: 'stand',
  bLoop: true,
  scaleX: 0.5,
  scaleY: 0.5,
  centerX: 0,
  centerY: 0,
})

/** Cards side by side under their headline. */
export const plans = [
  image({ skin: `${dir}/img_headline.png`, centerX: 0, y: 40 }, [
    label({
      text: 'Zorbit爱思考，全面培养孩子3大能力8大思维（适合3~6岁）',
      fontSize: 28,
      bold: true,
      color: '#c2570f',
      centerX: 0,
      centerY: -3,
    }),
  ]),
  list({
    var: 'subList',
    itemRender: 'view/pay/SubscribeItem',
    left: 70,
    right: 70,
    y: 130,
    height: 380,
    repeatY: 1,
    spaceX: 50,
    hScrollBarSkin: '',
    visible: false,
  }),
] as const
