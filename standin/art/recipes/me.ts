/*
 * Draws the pictures for the pages about the child, its settings, its purchases and its orders.
 * Each entry of the exported table is a function that returns file names with pictures, so a
 * folder is drawn only when its function is called. `captions` makes two files from one word, the
 * plain name and the name with `_1`; its result is spread in among single pictures, where a later
 * key of the same name would win. The radar follows one list of abilities: an entry's place sets
 * the number in its file names and its direction in the net.
 */
import { friend } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

/** What a chosen button says, and what the others say: the same word on another ground. */
const captions = (words: Record<string, string>): Record<string, kit.Picture> =>
  Object.fromEntries(
    Object.entries(words).flatMap(([name, text]) => [
      [`${name}.png`, kit.caption(text, 32, 'sky')],
      [`${name}_1.png`, kit.caption(text, 32, 'sun')],
    ]),
  )

/** The abilities of the radar, clockwise from the top: icon and colour. */
const abilities = [
  ['magnifying-glass-tilted-left', 'sky'],
  ['balance-scale', 'leaf'],
  ['puzzle-piece', 'orange'],
  ['ice', 'teal'],
  ['bullseye', 'red'],
  ['megaphone', 'plum'],
  ['abacus', 'sun'],
  ['light-bulb', 'rose'],
] as const

/**
 * The ground of the radar: three discs, three rings on them and a line for each ability, all round
 * the middle at 130, 130.
 */
const net = () => {
  // The rings of 44 and 86 run along the rims of the discs with those radii. The outer one, 127
  // with half its stroke of 3, ends at 128.5 and so stays on the disc of 129.
  const ring = (r: number) =>
    `<circle cx="130" cy="130" r="${r}" fill="none" stroke="#fff" stroke-width="3" opacity=".9"/>`
  // Only the number of abilities counts here; icons and colours are used in the file list below.
  const lines = abilities.map((_, i) => {
    // Steps of 45 degrees, which close the circle for eight entries only. A list of another length
    // needs another divisor.
    const angle = (i * Math.PI) / 4
    // Sine goes to x and minus cosine to y, because y grows downwards: index 0 points straight up
    // and the rest follow clockwise. Index 1 gives 130 + 89.1 = 219.1 and 130 - 89.1 = 40.9. A
    // length of 126 ends the line within the outer ring.
    return `M130 130L${(130 + Math.sin(angle) * 126).toFixed(1)} ${(130 - Math.cos(angle) * 126).toFixed(1)}`
  })
  // The discs go from large to small, since a larger one drawn later would cover the others. Rings
  // and lines come after them for the same reason.
  const whole = kit.picture(
    260,
    260,
    kit.disc(130, 130, 129, '#cfeefc') +
      kit.disc(130, 130, 86, '#b5e4f9') +
      kit.disc(130, 130, 44, '#9bd9f5') +
      [44, 86, 127].map(ring).join('') +
      kit.stroke(lines.join(''), 2, '#ffffff'),
  )
  // Drawn at 260 and handed out at 208, a factor of 0.8, so the coordinates above aren't those of
  // the finished file.
  return kit.sized(whole, 208)
}

/** A bar of the radar, which the page stretches to its length. */
const spoke = (colour: kit.Colour) =>
  kit.picture(
    11,
    12,
    kit.area(0, -3, 11, 18, kit.colours[colour][1], 0) + kit.area(2, -3, 7, 18, kit.colours[colour][0], 0),
  )

/**
 * The crown takes x from 14 to 44; the rest of the plate is left free.
 */
const subscribe = () => kit.on(kit.plain(262, 54, 'rust', 27), kit.emoji('crown', 14, 8, 30))

/** What was bought, and when. */
const orderCard = () =>
  kit.on(kit.sheet(989, 534, 'sky'), kit.at(kit.field(400, 390), 34, 106), kit.at(kit.field(510, 390), 446, 106))

/** A switch, on or off. */
const lever = (on: boolean) =>
  kit.picture(
    104,
    54,
    kit.area(0, 0, 104, 54, on ? kit.colours.leaf[1] : kit.colours.grey[1], 27) +
      kit.area(3, 3, 98, 45, on ? kit.colours.leaf[0] : kit.colours.grey[0], 24) +
      kit.disc(on ? 77 : 27, 26, 20, '#fff'),
  )

/**
 * File names are keys here, so two entries of one name in a folder leave just the later one. The
 * numbered names img_1 to img_8 belong to the radar's bars, img_ability_1 to img_ability_8 to
 * their icons. In img_dots.png the dashes have no length: only their round caps show, as dots 4
 * wide and 12 apart, and without those caps the line would be empty.
 */
export const me: Recipes = {
  'pages/me/meHome/image': () => ({
    'img_bg.jpg': kit.meadow('#a8e2ff', '#e3f7ff'),
    'img_bt_blue.png': kit.plain(198, 88, 'sky'),
    'img_bt_yellow.png': kit.plain(198, 88, 'sun'),
    ...captions({ img_info: '宝贝信息', img_shop: '我的购物', img_settings: '设置', img_service: '联系客服' }),
    'img_card.png': kit.plain(200, 120, 'white', 30),
    'img_level.png': kit.plain(330, 70, 'sky'),
    'img_arrow.png': kit.picture(30, 30, kit.chevron(0, 0, 30, 'down')),
    'img_combo.png': kit.plain(120, 48, 'sky', 18),
    'img_combo_1.png': kit.plain(120, 48, 'orange', 18),
    'img_panel.png': kit.sheet(989, 550, 'sky'),
    'img_line.png': kit.flat('#cfeefc', 8, 2),
    'img_boarder_5.png': kit.plain(90, 70, 'white', 14),
    'img_face_frame.png': kit.plain(140, 144, 'sun', 34),
    'img_subscribe.png': subscribe(),
    'img_progress_bg.png': kit.barTrack(224, 26),
    'img_progress.png': kit.barFill(224, 26),
    'btn_help.png': kit.on(kit.plain(56, 56, 'orange'), kit.lettering('?', 28, 24, 34, 'orange')),
    'img_net.png': net(),
    ...Object.fromEntries(
      abilities.flatMap(([icon, colour], i) => [
        [`img_ability_${i + 1}.png`, kit.icon(icon, 54)],
        [`img_${i + 1}.png`, spoke(colour)],
      ]),
    ),

    'img_face_panel.png': kit.popup('宝贝头像', 720, 520, 'sky'),
    'img_face_area.png': kit.on(kit.card(190, 190, 'sun'), kit.emoji('camera-with-flash', 45, 38, 100)),
    'img_face_role.png': friend('dorrik', 230),
    'img_face_notice.png': kit.field(570, 92),
    'img_pick.png': kit.caption('选择照片', 32, 'sun'),
    'img_help_role.png': friend('dorrik', 150),
  }),

  'pages/me/myInfo/image': () =>
    captions({ img_zheng: '学员证', img_sex: '性别修改', img_nick: '昵称修改', img_birth: '生日修改' }),

  'pages/me/mySettings/mySettingHome/image': () => ({
    ...captions({
      img_wifi: 'WIFI提醒',
      img_hy: '护眼模式',
      img_qchc: '清除缓存',
      img_gywm: '关于我们',
      img_tcdl: '退出登录',
    }),
    'img_open.png': lever(true),
    'img_close.png': lever(false),
    'img_dots.png': kit.picture(
      880,
      4,
      `<path d="M2 2H878" stroke="${kit.colours.cream[1]}" stroke-width="4" stroke-dasharray="0 12" stroke-linecap="round"/>`,
    ),
    'img_box.png': kit.tickBox(28),
    'img_gou.png': kit.tickMark(28),
    'btn_clear.png': kit.plain(130, 56, 'orange'),
    'img_about_1.png': friend('dorrik', 240),
    'img_about_2.png': friend('selka', 240),
  }),

  'pages/me/mySettings/eyeProtect/image': () => ({
    'img_bg.jpg': kit.sea(),
    'img_boarder.png': kit.faded(kit.flat('#2f86bd', 32, 120), 0.55),
  }),

  'pages/me/myShopping/myShoppingHome/image': () => ({
    ...captions({ img_ddgl: '订单管理', img_dzgl: '地址管理' }),
    'img_orders.png': kit.popup('我的订单', 989, 586, 'sky'),
    'img_addresses.png': kit.popup('收货地址', 989, 586, 'sky'),
    'img_order.png': kit.row(436, 152),
    'img_icon.png': kit.tile('wrapped-gift', 'sun', 116),
    'img_address.png': kit.row(888, 122),
    'img_default.png': kit.plain(72, 36, 'orange'),
    'btn_pen.png': kit.round('pencil', 'sky', 72),
    'img_bt.png': kit.plain(170, 60, 'cream'),
    'img_bt_1.png': kit.plain(170, 60, 'sun'),
  }),

  'pages/me/OrderDetails/image': () => ({
    'img_panel.png': orderCard(),
    'img_title.png': kit.ribbon('订单详情', 360),
    'img_icon.png': kit.tile('wrapped-gift', 'sun', 150),
    'img_strip.png': kit.field(922, 56),
    'img_place.png': kit.icon('round-pushpin', 40),
    'btn_copy.png': kit.plain(88, 50, 'ocean'),
    'btn_delete.png': kit.iconButton('wastebasket', '删除', 130, 'rose', 60),
  }),
}
