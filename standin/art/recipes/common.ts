/*
 * Draws the placeholder pictures shared by many screens: buttons, panels, bars, share icons and
 * the parents' check. The exported table leads from a folder to a function that builds its
 * pictures by file name when called. Because of that delay, the share icons can use helpers that
 * stand further down. Captions are measured first and then placed by their own width and height,
 * while most other pieces have fixed places.
 */
import { face, friend, portrait } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

/**
 * The order counts: the first entry becomes number 1 in the file names of both sets. The constant
 * type keeps the colour names exact, so that they pass as kit colours.
 */
const channels = [
  ['speech-balloon', '微信好友', 'leaf'],
  ['camera', '朋友圈', 'sky'],
  ['bell', 'QQ好友', 'plum'],
  ['graduation-cap', '同学', 'rose'],
] as const

/**
 * Two pictures for a channel, told apart by one underscore or two: img_share_1.png has a round
 * button over its name, img_share__1.png an icon beside it.
 */
const shareIcons = () =>
  channels.flatMap(([icon, name, colour], i): [string, kit.Picture][] => [
    [`img_share_${i + 1}.png`, withCaption(icon, name, colour)],
    [`img_share__${i + 1}.png`, withIcon(icon, name)],
  ])

/** For the round buttons of the share card. */
const withCaption = (icon: string, name: string, colour: kit.Colour): kit.Picture => {
  const words = kit.caption(name, 22)
  // The button takes 18 to 92 of 110, so it is centred. Words 90 wide start at 10 and end 8 above
  // the lower edge whatever their height; words wider than 110 would start outside the picture.
  return kit.picture(
    110,
    114,
    kit.at(kit.round(icon, colour, 74), 18, 0) + kit.at(words, (110 - words.width) / 2, 106 - words.height),
  )
}

/** A caption led by its icon, for buttons whose plate is a picture of its own. */
const withIcon = (icon: string, text: string, size = 28): kit.Picture => {
  const words = kit.caption(text, size, 'sun')
  // The icon is taller than the letters and sets the picture's height. Size 28 gives 39.2, so
  // words 30 high are moved down by 4.6 to sit level with its middle.
  const height = size * 1.4
  return kit.picture(
    height + 6 + words.width,
    height + 8,
    kit.emoji(icon, 0, 0, height) + kit.at(words, height + 6, (height - words.height) / 2),
  )
}

/** Petals running round, one brighter than the next, so that turning shows. */
const spinner = (size: number): kit.Picture => {
  const petals = Array.from({ length: 8 }, (_, i) => {
    // Steps of 45 degrees, clockwise from the top, since sine drives x and the cosine is taken off
    // y.
    const angle = (Math.PI * i) / 4
    const [x, y] = [size / 2 + Math.sin(angle) * size * 0.36, size / 2 - Math.cos(angle) * size * 0.36]
    // At size 64 the petals grow in radius from about 4.5 to 8.1, and their strength from 0.4 to
    // 0.995, just under full. The last reaches about 31 from the centre, so it stays inside the 32
    // there are. The jump from the last petal back to the first is what the eye follows.
    return kit.disc(x, y, size * (0.07 + i * 0.008), i % 2 ? '#ffd75e' : '#ff9d4d', 0.4 + i * 0.085)
  })
  return kit.picture(size, size, petals.join(''))
}

/** Covers half the stage and, low, makes the toast's bar: small corners, one calm colour. */
const curtain = () => kit.picture(64, 48, kit.area(0, 0, 64, 48, '#fff', 8) + kit.area(3, 3, 58, 42, '#3d94cf', 6))

/**
 * A bar's track and its filling are asked for with the same length, 600 here, so that a full bar
 * covers its track. The left arrow is drawn twice, the second time 2 higher, which leaves the
 * first showing as a lower edge.
 */
export const common: Recipes = {
  'common/image': () => ({
    'img_login_bg.png': kit.hills(),
    'img_bg_black.png': kit.flat('#000'),
    'img_load.png': spinner(64),
    'kuang_1.png': curtain(),

    'bt_nomal_yellow.png': kit.plain(158, 82, 'sun'),
    'img_bt_nomal_yellow_1.png': kit.plain(158, 82, 'sun', 14),
    'bt_normal_oringe.png': kit.plain(158, 82, 'orange'),
    'bt_normal_blue.png': kit.plain(158, 82, 'sky'),
    'bt_normal_gray.png': kit.plain(158, 82, 'grey'),
    'bt_close.png': kit.closeButton(),
    'img_cancel.png': kit.button('取消', 130, 'grey', 80),
    'img_back.png': kit.caption('返回', 32, 'sun'),
    'img_share.png': kit.caption('分享', 32, 'sun'),
    'img_arrow_left.png': kit.picture(
      34,
      34,
      kit.chevron(0, 0, 34, 'left', kit.colours.sun[1]) + kit.chevron(0, -2, 34),
    ),
    'arrow_zhiyingdian.png': kit.arrowButton(),
    'btn_back.png': kit.arrowButton(),

    'img_boarder_1.png': kit.sheet(667, 385),
    'img_bg_19.png': kit.plain(400, 120, 'ocean', 40),
    'img_icon_10.png': face('rokko', 150),
    'img_title.png': kit.ribbon('', 340),
    'img_share_bar.png': kit.row(400, 150),
    'img_share_border.png': kit.field(200, 104),
    'img_circle.png': kit.plain(150, 150, 'cream', 75),
    ...Object.fromEntries(shareIcons()),

    'img_star.png': kit.starPicture(60),
    'img_star_gray.png': kit.starPicture(60, false),
    'img_unlock.png': unlock(),
    'img_user_pic.png': portrait('rokko', 100, 'sky'),
    'point_red.png': kit.point(),

    'img_progress_board.png': kit.sheet(900, 470, 'sky'),
    'img_progress_back.png': kit.barTrack(600),
    'img_progress_front.png': kit.barFill(600),
    'img_progress_arrows.png': arrows(),
    'img_scroll_track.png': kit.flat('#ead7b0', 10, 370),
    'img_scroll_thumb.png': kit.picture(18, 76, kit.area(0, 0, 18, 76, '#ff9d4d', 9)),
  }),

  // A name with $bar belongs to the track of the same name without it; the dollar sign is plain
  // text here. The upright pair has the measures of the level one with its sides exchanged.
  comp: () => ({
    'progress.png': kit.barTrack(656),
    'progress$bar.png': kit.barFill(656),
    'hscroll.png': kit.barTrack(200, 12),
    'hscroll$bar.png': kit.barFill(60, 12, 'orange'),
    'vscroll.png': kit.picture(12, 200, kit.area(0, 0, 12, 200, '#ead7b0', 6)),
    'vscroll$bar.png': kit.picture(12, 60, kit.area(0, 0, 12, 60, '#ff9d4d', 6)),
  }),

  'pages/parentAuth/image': () => ({
    'img_bg.png': kit.on(
      kit.popup('家长认证', 860, 560, 'sky'),
      kit.lettering('请家长计算后输入答案', 430, 110, 28, [kit.ink, 'none']),
    ),
    'img_num_bg.png': kit.field(110, 96),
    'img_answer_bg.png': kit.field(80, 96),
    'img_multiply.png': kit.caption('×', 92),
    'img_equal.png': kit.caption('=', 92),
    'btn_key.png': kit.plain(110, 96, 'sun'),
    'btn_delete.png': kit.on(kit.plain(96, 84, 'rose'), kit.chevron(26, 18, 40)),
    'img_role.png': friend('rokko', 420),
  }),
}

/** The lock opens among sparks. */
function unlock(): kit.Picture {
  // The lock comes last, to lie over glow and sparks. At 55 with a size of 150 it is centred on
  // the glow at 130.
  return kit.picture(
    260,
    200,
    kit.disc(130, 100, 92, '#ffe9a8', 0.7) +
      kit.emoji('sparkles', 8, 14, 62) +
      kit.emoji('sparkles', 194, 112, 54) +
      kit.padlock(55, 22, 150),
  )
}

function arrows(): kit.Picture {
  // Chevrons of 40 set 34 apart overlap a little; the sixth ends at 210, inside the 214 of the
  // picture.
  const each = Array.from({ length: 6 }, (_, i) => kit.chevron(i * 34, 0, 40, 'right', i % 2 ? '#ffd75e' : '#ffb877'))
  return kit.picture(214, 40, each.join(''))
}
