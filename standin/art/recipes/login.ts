/*
 * Draws the two login screens: the first with its banner, side decorations and three ways to log
 * in, the second with the form for a phone number. Larger pieces are put together by local
 * helpers, the rest come straight from the kit. Each screen has its own folder and its own copy of
 * what both need.
 */
import { friend } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

/** Trees and a balloon that slide in from the side. */
const trees = () => kit.picture(300, 330, kit.tree(112, 322, 310, '#5fbf62') + kit.tree(226, 326, 180, '#74c86e'))
/**
 * The cloud is drawn first, so the balloon floats in front of it.
 */
const balloon = () => kit.picture(260, 210, kit.cloud(0, 10, 150) + kit.emoji('balloon', 130, 70, 124))

/** The sign that drops from the top, hung on two cords. */
const banner = () =>
  kit.picture(
    620,
    210,
    kit.stroke('M150 0v70M470 0v70', 10, '#c98f56') +
      kit.plate(20, 56, 580, 146, 'wood', 40) +
      kit.area(44, 78, 532, 94, '#fff6e2', 28) +
      kit.lettering('快乐学思维', 310, 125, 66, 'orange'),
  )

const form = (title: string) => kit.popup(title, 620, 560, 'sky')

/**
 * The side is cut straight at 50, and the ellipse drawn over it at the same height and width hides
 * that cut and forms the top.
 */
const podium = () =>
  kit.picture(
    400,
    130,
    `<path d="M10 50v36q0 40 190 40t190 -40v-36z" fill="${kit.colours.sun[1]}"/>` +
      `<ellipse cx="200" cy="50" rx="190" ry="44" fill="${kit.colours.sun[0]}" stroke="#fff" stroke-width="6"/>` +
      `<ellipse cx="200" cy="48" rx="140" ry="28" fill="#fff" opacity=".35"/>`,
  )

/**
 * The box and its tick are separate pictures, so the tick can come and go without another box. In
 * the phone folder the titles for login and binding are also pictures of their own, beside a
 * single panel.
 */
export const login: Recipes = {
  'pages/login/login': () => ({
    'bg.jpg': kit.hills(),
    'bg2.jpg': kit.space(),
    'img_side_1.png': trees(),
    'img_side_2.png': balloon(),
    'img_banner.png': banner(),
    'btn_wechat.png': kit.iconButton('speech-balloon', '微信登录', 280, 'leaf', 92),
    'btn_phone.png': kit.iconButton('mobile-phone', '手机登录', 280, 'orange', 92),
    'btn_tourist.png': kit.iconButton('backpack', '游客登录', 280, 'sky', 92),
    'img_agree.png': kit.tickBox(),
    'img_gou.png': kit.tickMark(),
  }),

  'pages/login/login_phone/image': () => ({
    'bg.jpg': kit.room(),
    'img_1.png': form(''),
    'img_rokko.png': friend('rokko', 430),
    'img_zhantai.png': podium(),
    'img_title_login.png': kit.caption('手机号登录', 40, 'orange'),
    'img_title_bind.png': kit.caption('绑定手机号', 40, 'orange'),
    'img_field.png': kit.field(460),
    'img_field_code.png': kit.field(270),
    'btn_del.png': kit.closeButton(40, 'grey'),
    'btn_code.png': kit.plain(176, 72, 'sky'),
    'img_code.png': kit.caption('获取验证码', 26, 'sky'),
    'btn_login.png': kit.button('登录', 300, 'orange'),
    'btn_bind.png': kit.button('绑定', 300, 'orange'),
    'img_agree.png': kit.tickBox(),
    'img_gou.png': kit.tickMark(),
  }),
}
