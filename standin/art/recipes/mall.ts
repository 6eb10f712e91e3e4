/*
 * Draws the pictures for the mall, the payment page and the marketing panel as SVG put together
 * from the kit's shapes. The exported table maps a folder to a function that returns file names
 * with their pictures. That delay matters: the marketing entry reads `pages`, `letters` and
 * `note`, constants set further down, so it must not be called while the module is still loading.
 * Posters and letters become numbered pages, and `border` draws the frame that lies round them.
 * Shapes are joined as strings, so what comes later lies on top.
 */
import { friend } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

/** A sheet with room for white letters on its upper part. */
const headed = () =>
  kit.picture(400, 300, kit.plate(0, 0, 400, 300, 'sky', 44) + kit.area(20, 78, 360, 204, kit.colours.cream[0], 26))

/** On both sides of a heading. */
const adornment = () => {
  const line = (x: number) => kit.area(x, 27, 130, 4, kit.colours.wood[0], 2)
  // Everything is mirrored about x = 300: the left star covers 146 to 182, and 600 - 182 gives 418
  // for the right one. The 236 between the stars stay free for the heading.
  return kit.picture(600, 56, line(0) + line(470) + kit.star(146, 10, 36) + kit.star(418, 10, 36))
}

/** Goes on below the screen. */
const ground = () => kit.picture(400, 300, kit.sheet(400, 400, 'orange').svg)

const details = () => kit.on(kit.plain(400, 300, 'orange', 44), kit.area(22, 26, 356, 244, '#fff', 12))

/**
 * The rim is a larger disc under a smaller one: radii 21 and 17 leave 4 of it showing. Both states
 * have the same measures, so exchanging them moves nothing on the page. The tick's middle is the
 * discs' own, 9 + 26 / 2 = 22.
 */
const ring = (chosen: boolean) =>
  kit.picture(
    44,
    44,
    kit.disc(22, 22, 21, chosen ? kit.colours.leaf[1] : kit.colours.cream[1]) +
      kit.disc(22, 22, 17, chosen ? kit.colours.leaf[0] : '#fff') +
      (chosen ? kit.tick(9, 9, 26, '#fff') : ''),
  )

/** The name stands on the plate beside it. */
const avatarFrame = () =>
  kit.picture(
    376,
    92,
    `<clipPath id="beside"><path d="M46 0H376V92H46A46 46 0 0 0 46 0z"/></clipPath><g clip-path="url(#beside)">${kit.plate(46, 14, 330, 66, 'white', 33)}</g>` +
      kit.frame(92, 92, 'sun', 9, 42).svg,
  )

/** A way to pay; its name stands below. */
const way = (sign: string, colour: kit.Colour) => kit.on(kit.plain(96, 92, colour, 28), sign)

export const mall: Recipes = {
  'pages/mall/image': () => ({
    'img_panel.png': kit.sheet(400, 300, 'orange'),
    'img_ground.png': ground(),
    'img_details.png': details(),
    'img_popup.png': headed(),
    'img_row.png': kit.row(300, 90, 'white'),
    'img_select.png': kit.row(300, 90),
    'img_divider.png': kit.flat(kit.colours.cream[1], 4, 130),
    'img_line.png': kit.flat('#8a6a45', 8, 2),
    'img_grey.png': kit.flat('#eceff3'),
    'img_about.png': adornment(),
    'item_bg.png': kit.on(kit.plain(253, 299, 'white'), kit.emoji('wrapped-gift', 71, 40, 110)),
    'icon_arrow.png': kit.picture(36, 36, kit.chevron(0, 0, 36, 'right', '#b59a76')),
    'icon_selected.png': ring(true),
    'icon_unselected.png': ring(false),
    'btn_edit.png': kit.round('pencil', 'sky', 62),
    'icon_must_read.png': kit.icon('red-exclamation-mark', 40),
    'btn_tab.png': kit.plain(110, 80, 'sun'),
    'btn_buy_now.png': kit.button('立即购买', 180, 'orange', 72),
    'btn_buy_discount.png': kit.button('优惠购买', 180, 'red', 72),
    'btn_spec.png': kit.plain(175, 57, 'cream'),
    'btn_spec_chosen.png': kit.plain(185, 67, 'orange'),
    'btn_step.png': kit.plain(64, 62, 'sun'),
  }),

  'pages/pay/image': () => ({
    'img_bg.jpg': kit.meadow('#ffe3a8', '#fff6e2'),
    'img_avatar_frame.png': avatarFrame(),
    'img_headline.png': kit.plain(900, 74, 'cream'),
    // lies under each plan's own card, and doesn't show round it
    'subscribe_bg.png': kit.picture(235, 353, kit.plate(2, 2, 231, 348, 'sun', 34)),
    'icon_money.png': kit.icon('coin', 36),
    'btn_buy_now.png': kit.button('立即购买', 190, 'orange', 72),
    'btn_buy_discounts.png': kit.button('优惠购买', 190, 'red', 72),
    'img_hot.png': kit.plain(118, 62, 'red', 20),

    'img_buy_now.png': kit.ribbon('立即购买', 380),
    'img_tile.png': kit.plain(240, 196, 'white'),
    'img_rule.png': kit.flat('#d8bf94', 8, 3),
    'btn_alipay.png': way(kit.lettering('支', 48, 42, 56, 'sky'), 'sky'),
    'btn_wechat.png': way(kit.emoji('speech-balloon', 19, 14, 58), 'leaf'),
    'btn_apple.png': way(kit.emoji('red-apple', 19, 12, 58), 'white'),
    'img_alipay.png': kit.caption('支付宝支付', 24),
    'img_wechat.png': kit.caption('微信支付', 24),
    'img_apple.png': kit.caption('苹果支付', 24),
    'img_cover.png': kit.faded(kit.flat('#000'), 0.5),

    'img_field.png': kit.field(560, 66),
    'img_field_code.png': kit.field(326, 66),
  }),

  'pages/marketing/image': () => ({
    ...Object.fromEntries(pages.map((draw, i) => [`img_${i + 1}.jpg`, draw()])),
    ...Object.fromEntries(letters.map((letter, i) => [`img_${i + 11}.jpg`, note(...letter)])),
    'img_frame.png': border(),
    'img_dy.png': kit.button('立即订阅', 300, 'orange', 96),
    'vscroll.png': kit.picture(12, 200, kit.area(0, 0, 12, 200, '#ead7b0', 6)),
    'vscroll$bar.png': kit.picture(12, 60, kit.area(0, 0, 12, 60, '#ff9d4d', 6)),
  }),
}

// ---- what the marketing panel tells

const W = 828
/**
 * Posters are as wide as the opening in `border`, but that 828 is written there a second time:
 * change both together. The opening is only 614 high, so a poster of 896 doesn't show whole at
 * full size.
 */
const H = 896

/**
 * The pale discs come before the title and the parts, so they stay behind them. Parts are bare SVG
 * in the poster's own coordinates.
 */
const poster = (colour: kit.Colour, title: string, ...parts: string[]) =>
  kit.picture(
    W,
    H,
    `<rect width="${W}" height="${H}" fill="${kit.colours[colour][0]}"/>` +
      kit.disc(90, 130, 70, '#fff', 0.2) +
      kit.disc(750, 420, 110, '#fff', 0.2) +
      kit.disc(140, 780, 90, '#fff', 0.2) +
      kit.lettering(title, W / 2, 120, 54, colour) +
      parts.join(''),
  )

/**
 * Stands two in a row on the second poster. Eight fill four rows; a ninth would start at 200 + 4 *
 * 164 = 856 and end at 1000, below the poster's 896.
 */
const abilities = [
  ['magnifying-glass-tilted-left', '观察'],
  ['balance-scale', '判断'],
  ['abacus', '计算'],
  ['puzzle-piece', '动手'],
  ['megaphone', '语言'],
  ['bullseye', '记忆'],
  ['ice', '空间'],
  ['light-bulb', '推理'],
] as const

/**
 * Each becomes a `line`, 212 below the one before: 220, 432, 644. The third ends at 644 + 176 =
 * 820; a fourth would run to 1032, past the lower edge.
 */
const steps = [
  ['clapper-board', '看故事', '跟着小伙伴发现问题'],
  ['video-game', '玩游戏', '动手动脑，自己找答案'],
  ['trophy', '赢奖励', '集星星，养精灵，越学越想学'],
] as const

/**
 * A card across the poster, 64 + 700 + 64 = 828, with its words centred on x = 480 in the space
 * right of the icon. It returns bare SVG and not a picture, so that `poster` can join it in.
 */
const line = (icon: string, title: string, text: string, y: number) =>
  kit.plate(64, y, 700, 176, 'white', 36) +
  kit.emoji(icon, 100, y + 32, 104) +
  kit.lettering(title, 480, y + 58, 42) +
  kit.lettering(text, 480, y + 114, 28, ['#8a6a45', 'none'])

/**
 * The order gives the file names, from img_1.jpg on. Letters start at img_11.jpg, which leaves
 * room for ten posters; an eleventh would share its name with the first letter and be replaced by
 * it, as the letters are spread in later.
 */
const pages = [
  () =>
    poster(
      'sun',
      'Zorbit爱思考',
      kit.lettering('适合3到6岁孩子的数学思维课', W / 2, 200, 38, 'sun'),
      kit.at(friend('rokko', 500), 60, 300),
      kit.at(friend('selka', 460), 420, 340),
    ),
  () =>
    poster(
      'leaf',
      '八大思维，全面培养',
      ...abilities.map(([icon, name], i) => {
        // Even indices go left, odd ones right. For i = 5 that is column 1, row 2: x = 62 + 362 =
        // 424, y = 200 + 328 = 528. Steps of 362 and 164 leave gaps of 20 between cards of 342 by
        // 144.
        const [x, y] = [62 + (i % 2) * 362, 200 + Math.floor(i / 2) * 164]
        return (
          kit.plate(x, y, 342, 144, 'white', 34) +
          kit.emoji(icon, x + 30, y + 26, 84) +
          kit.lettering(name, x + 222, y + 68, 42)
        )
      }),
    ),
  () =>
    poster('orange', '一节课怎么上', ...steps.map(([icon, title, text], i) => line(icon, title, text, 220 + i * 212))),
  () =>
    poster(
      'plum',
      '每天二十分钟',
      line('alarm-clock', '时间刚刚好', '符合孩子的专注时长', 220),
      line('glasses', '保护小眼睛', '学一会儿，休息一会儿', 432),
      line('memo', '爸妈看得见', '学习报告随时查看', 644),
    ),
  () =>
    poster(
      'sun',
      '',
      kit.plate(50, 30, 728, 386, 'white', 30),
      kit.at(friend('dorrik', 400), 70, 450),
      kit.lettering('和小伙伴一起\n开启思维成长之旅', 540, 620, 46, 'sun'),
    ),
]

/**
 * The order must be that of the parameters of `note`, since each letter is spread into its call.
 * The tuple type lets the compiler check this.
 */
type Letter = readonly [who: string, colour: kit.Colour, text: string]

const letters: readonly Letter[] = [
  ['乐乐妈妈', 'sky', '以前一说数学就跑\n现在每天自己打开\n还要教我怎么分类'],
  ['小米爸爸', 'leaf', '二十分钟一节课\n不长不短\n上完正好去户外玩'],
  ['豆豆奶奶', 'orange', '操作很简单\n孩子自己就会\n我在旁边看着都有趣'],
  ['天天妈妈', 'plum', '学习报告写得清楚\n哪里强哪里弱\n一看就明白'],
  ['可可爸爸', 'rose', '闯关的时候特别专心\n输了也不哭\n再来一次就好'],
  ['一一妈妈', 'teal', '睡前听故事\n已经成了我们家\n每天的约定'],
  ['果果爸爸', 'sun', '买菜的时候\n她会自己算\n一共要几个苹果'],
  ['阳阳妈妈', 'sky', '错题本很实用\n周末一起复习\n进步看得见'],
  ['朵朵外婆', 'leaf', '精灵长大了\n她高兴得跳起来\n第二天又早早来学'],
]

/**
 * The five stars are the same for each letter. They are 64 wide and 68 apart, from 170 to 506, so
 * their middle, 338, nearly meets that of the words at 340.
 */
const note = (who: string, colour: kit.Colour, text: string) =>
  kit.picture(
    679,
    742,
    `<rect width="679" height="742" fill="${kit.colours.cream[0]}"/>` +
      kit.plate(40, 40, 599, 660, colour, 40) +
      kit.area(70, 76, 539, 570, '#fff', 28, 0.9) +
      kit.emoji('speech-balloon', 100, 100, 80) +
      kit.lettering(who, 360, 142, 44) +
      kit.lettering(text, 340, 360, 42, ['#8a6a45', 'none']) +
      [0, 1, 2, 3, 4].map((i) => kit.star(170 + i * 68, 540, 64)).join(''),
  )

/** Lies round the column, whose place stays open. */
function border(): kit.Picture {
  // The opening: 251 + 828 + 251 = 1330 centres it across the picture, with 29 left above and 57
  // below.
  const [x, y, w, h] = [251, 29, 828, 614]
  const [face, edge] = kit.colours.orange
  // Runs round the opening with corners of 24, so the straight sides are 48 shorter than w and h:
  // 780 and 566. The swapped differences, such as 48 - w, are the same lengths on the way back.
  const hole = `M${x + 24} ${y}h${w - 48}q24 0 24 24v${h - 48}q0 24 -24 24h${48 - w}q-24 0 -24 -24v${48 - h}q0 -24 24 -24z`
  // Rectangle and opening share one path, and evenodd leaves the inner shape unpainted. The stroke
  // follows both outlines: it adds 8 outside and takes 8 from each side of the opening.
  const ring = (by: number, fill: string) =>
    `<path fill-rule="evenodd" fill="${fill}" d="M${x - by} ${y - by}h${w + by * 2}v${h + by * 2}h${-w - by * 2}z${hole}" stroke="${fill}" stroke-width="16" stroke-linejoin="round"/>`
  // The wider ring must come first, or it would hide the face. With their strokes they reach 26
  // and 20 beyond the opening, so 6 of the edge colour remain visible, and the top lies at 29 - 26
  // = 3, still inside the picture. The stars come last and cover the opening's four corners.
  return kit.picture(
    1330,
    700,
    ring(18, edge) +
      ring(12, face) +
      kit.at(friend('rokko', 420), 0, 270, 0.9) +
      kit.emoji('open-book', 1100, 470, 150) +
      [
        [230, 2],
        [1040, 2],
        [230, 600],
        [1040, 600],
      ]
        .map(([left, top]) => kit.star(left!, top!, 60))
        .join(''),
  )
}
