/*
 * Draws placeholder pictures for the classroom, its ranking and the race, and hands them out as
 * recipes: a folder path leads to a function that returns pictures by file name. The small helpers
 * above the table return either a whole kit picture or a bare piece of SVG, which kit.picture,
 * kit.on or kit.at then sets into a larger one. A folder's pictures are built when its function is
 * called, except for the race's ground, which is built once on loading because two files share it.
 * Sizes are fixed in pixels, so pieces that lie over one another must keep their measures in step.
 */
import { face, friend } from '../friends'
import * as kit from '../kit'
import type { Recipes } from '.'

/**
 * Stem of the four folder keys below; the subfolders are built from it, so a change here moves
 * them all.
 */
const dir = 'pages/classmateMeeting/image'

/**
 * A word on a plate that grows with it. A text 51.3 wide at size 26 gives 52 + 22 = 74 by 40,
 * which leaves about 11 free on either side. Callers can't set the width, so a longer word needs
 * room where the mark is placed.
 */
const mark = (text: string, colour: kit.Colour, size = 26): kit.Picture => {
  const [w, h] = [Math.ceil(kit.textWidth(text, size)) + 22, size + 14]
  return kit.picture(w, h, kit.plate(0, 0, w, h, colour) + kit.lettering(text, w / 2, h / 2 - 2, size, colour))
}

/**
 * The keys become file names and the values are icon names for kit.icon, so a key may change only
 * together with whoever loads that file.
 */
const faces = {
  EmojiCool: 'smiling-face-with-sunglasses',
  EmojiCry: 'loudly-crying-face',
  EmojiDisappointed: 'disappointed-face',
  EmojiKiss: 'face-blowing-a-kiss',
  EmojiLaughCry: 'face-with-tears-of-joy',
  EmojiShocked: 'hushed-face',
  EmojiSilly: 'zany-face',
  EmojiSmile: 'grinning-face-with-smiling-eyes',
}

/** A thought bubble that shows what a classmate is doing. */
const thought = (icon: string): kit.Picture =>
  kit.picture(52, 55, kit.disc(26, 27.5, 26, '#fff') + kit.emoji(icon, 9, 10.5, 34))

/** A plate without an edge to stand on: name and level fill it. */
const namePlate = (colour: kit.Colour): kit.Picture =>
  kit.picture(139, 66, kit.area(0, 0, 139, 66, '#fff', 20) + kit.area(4, 4, 131, 58, kit.colours[colour][0], 16))

/** A tab over the ranking's frame. Its lowest part is empty, so that the frame shows there. */
const flap = (colour: kit.Colour): kit.Picture => {
  const [face] = kit.colours[colour]
  // The path stays open at its foot: the fill closes it by itself, but the white stroke draws no
  // line there. It ends at 64 of 87, which leaves 23 rows empty. Sides at 3 and 135 keep the
  // stroke, 2.5 to either side of the path, inside the width of 138.
  const shape = 'M3 64V35a32 32 0 0 1 32 -32h68a32 32 0 0 1 32 32V64'
  return kit.picture(138, 87, `<path d="${shape}" fill="${face}" stroke="#fff" stroke-width="5"/>`)
}

/** A large classroom, in two halves. */
const room = () => {
  // Twice the 1334 of one half. Both halves are cut from separate calls, so the drawing must come
  // out the same each time, or the board and the flag across the seam would not meet.
  const [W, H] = [2668, 750]
  // Flags hang 100 apart and are 60 wide. The last starts at 2620 and ends at 2680, a little past
  // the right edge, so the row doesn't stop short of it.
  const flags = Array.from({ length: 27 }, (_, i) => {
    const colour = ['#ff9d4d', '#8fd8ff', '#ffd75e', '#8edb6b', '#ffb3c0'][i % 5]
    return `<path d="M${i * 100 + 20} 0h60l-30 46z" fill="${colour}"/>`
  }).join('')
  // Later pieces cover earlier ones, so the wall comes first and the words last but for the things
  // beside the board. The board runs from 1020 to 1648 with its middle at 1334, right on the seam.
  // The things are 130 wide and stand clear of it: the nearest end at 950 and begin at 1760.
  return kit.on(
    kit.room(W, H),
    kit.stroke(`M0 4H${W}`, 6, '#dba66c'),
    flags,
    kit.area(1020, 150, 628, 240, '#a86f3a', 20),
    kit.area(1034, 164, 600, 212, '#3f7f6b', 12),
    // above the thought bubbles of the classmates in front of it
    kit.lettering('我们的班级', 1334, 198, 56, ['#e8fff4', 'none']),
    ...['books', 'potted-plant', 'backpack', 'trophy', 'abacus', 'artist-palette'].map((thing, i) =>
      kit.emoji(thing, [620, 820, 1760, 1920, 2130, 2380][i]!, 330, 130),
    ),
  )
}

/** Its ground is dark, for the bright words on it. */
const raceTrack = (top = 450) => {
  const { defs, fill } = kit.shade('#4a63b8', '#27386f')
  // Each y is the height of the line at its middle, as the curve runs from y + 14 towards y - 14
  // and back. The gaps grow from 58 to 76 to 94, which makes the lower lanes look nearer. The ends
  // lie 20 outside the picture, so that they don't show.
  const lines = [28, 86, 162, 256].map((y) => kit.stroke(`M-20 ${y + 14}Q667 ${y - 14} 1354 ${y + 14}`, 5, '#8fa4e8'))
  // The group is moved down by top, so hills and lanes keep their own measures wherever the track
  // begins. Its depth is what remains of 750: 300 for a top of 450, 340 for 410. The lowest lane
  // line reaches 270, so a top above 480 would push it out of the picture. The hills come before
  // the track, which hides their flat foot.
  return kit.on(
    kit.plainGround(1334, 750, '#8fd8ff', '#eafbff'),
    `<defs>${defs}</defs><g transform="translate(0 ${top})">`,
    '<path d="M0 -30Q200 -100 420 -50T900 -66T1334 -40V70H0z" fill="#a4e386"/>',
    `<path d="M0 0Q667 -32 1334 0V${750 - top}H0z" fill="${fill}"/>`,
    ...lines,
    '</g>',
  )
}

/** Seen from above, a sign fits on it; blocks overlap their neighbours. */
const block = (top: string, side: string): kit.Picture =>
  kit.picture(
    78,
    84,
    `<path d="M2 9L49 2L76 61L29 68z" fill="${top}" stroke="#fff" stroke-width="3" stroke-linejoin="round"/>` +
      `<path d="M29 68L76 61V75L29 82z" fill="${side}"/><path d="M2 9L29 68V82L2 23z" fill="${side}" opacity=".8"/>`,
  )

/** Chequered, across all lanes. */
const line = (text: string, colour: kit.Colour): kit.Picture =>
  kit.picture(
    190,
    470,
    `<path d="M2 75L49 68L186 458L139 465z" fill="#fff" opacity=".75"/>` +
      Array.from(
        { length: 10 },
        (_, i) =>
          `<path d="M${(i % 2 ? 25 : 2) + i * 13.7} ${(i % 2 ? 71.5 : 75) + i * 39}l23.500 -3.500l13.700 39l-23.500 3.500z" fill="#5b3a1e" opacity=".75"/>`,
      ).join('') +
      kit.at(mark(text, colour, 34), 0, 0),
  )

/** Pale, since sums float before it. The second picture mirrors the first, so that each goes on in the other. */
const ground = kit.on(kit.hills(889, 500), kit.area(0, 0, 889, 500, '#fff', 0, 0.35))

/**
 * The picture takes its size from the text, so the numbers of one set may differ in width.
 */
const number = (text: string, colour: kit.Colour, size = 300) => kit.caption(text, size, colour)

/** A ring round the middle of its picture. */
const gauge = (w: number, h: number, colour: string): kit.Picture =>
  kit.picture(w, h, `<circle cx="${w / 2}" cy="${h / 2}" r="56" fill="none" stroke="${colour}" stroke-width="12"/>`)

/** A ring that is open at its foot. */
const ring = (colour: string): string => {
  // A point on the circle of radius 108 round 121.5, 121.5. Since y grows downwards, degrees run
  // clockwise from the right: 124 gives 61.1 211.0, low on the left, and 56 gives 181.9 211.0, its
  // mirror on the right.
  const at = (degrees: number) => {
    const angle = (degrees * Math.PI) / 180
    return `${(121.5 + 108 * Math.cos(angle)).toFixed(1)} ${(121.5 + 108 * Math.sin(angle)).toFixed(1)}`
  }
  // Runs clockwise over the top from 124 to 56 degrees, 292 in all, and leaves 68 open. The first
  // flag asks for the long way round; without it a short, shallow arc would join the two ends.
  // Half the stroke adds 11 to the radius, so the ring fits a square of 243 with 2.5 to spare.
  return `<path d="M${at(124)}A108 108 0 1 1 ${at(56)}" fill="none" stroke="${colour}" stroke-width="22" stroke-linecap="round"/>`
}

/**
 * The plate is 40 taller than its picture, so its rounded foot is cut off and the step seems to
 * stand on the ground. A height of 173 draws a plate of 213.
 */
const step = (colour: kit.Colour, height: number, width = 200): kit.Picture =>
  kit.picture(width, height, kit.plate(0, 0, width, height + 40, colour, 26))

/**
 * The upper 28 rows stay empty. The letter sits at 78, a little above the plate's middle at 84.
 */
const letter = (text: string, colour: kit.Colour): kit.Picture =>
  kit.picture(120, 144, kit.plate(4, 28, 112, 112, colour, 34) + kit.lettering(text, 60, 78, 78, colour))

/**
 * Open in the middle, so that a head shows through. The stroke reaches 66 from the centre at 69,
 * which leaves 3 to the edge.
 */
const headFrame = (colour: string): kit.Picture =>
  kit.picture(138, 138, `<circle cx="69" cy="69" r="61" fill="none" stroke="${colour}" stroke-width="10"/>`)

/**
 * File names within a folder must differ: where lists are spread in, a later equal name would
 * silently replace the earlier picture.
 */
export const classmates: Recipes = {
  // Several pictures are cut or left open on purpose. A plate that starts at -40 or ends below its
  // picture loses that edge, and the score panel drops the last 40 of its 323 for the same reason.
  // Pairs must match: both gauges use one radius although their pictures differ in size, and the
  // level's ring is drawn by the same function for its panel and its progress, so that one can
  // cover the other. The panel's shift of 74 and 54 brings the ring's middle to 195.5, 175.5,
  // within half a pixel of its discs.
  [dir]: () => ({
    // the room
    'bg_0_01.jpg': kit.part(room(), 0, 1334),
    'bg_0_02.jpg': kit.part(room(), 1334, 1334),
    'bg_7.png': kit.plain(516, 96, 'cream', 44),
    // it comes out of the screen's edge
    'bg_1.png': kit.picture(875, 99, kit.plate(0, 14, 875, 110, 'cream', 40)),
    'bg_8.png': namePlate('rust'),
    'bg_9.png': namePlate('night'),
    'icon_me.png': kit.badge('我', 30, 'orange'),
    'icon_tongban.png': kit.picture(
      61,
      31,
      kit.plate(0, 0, 61, 27, 'leaf') + kit.lettering('同班', 30.5, 12, 17, 'leaf'),
    ),
    'icon_laba.png': kit.picture(30, 27, kit.emoji('loudspeaker', 1, -1, 28)),
    'icon_good.png': kit.picture(40, 42, kit.emoji('thumbs-up', 0, 4, 28)),
    'img_kousuankupao.png': kit.picture(
      179,
      145,
      kit.plate(6, 4, 168, 116, 'orange', 40) +
        kit.emoji('person-running', 48, 4, 84) +
        kit.at(mark('口算酷跑', 'sun', 30), 12, 96),
    ),
    'status_daiji.png': thought('zzz'),
    'status_xuexi.png': thought('open-book'),
    'status_youxi.png': thought('video-game'),
    ...Object.fromEntries(Object.entries(faces).map(([name, emoji]) => [`${name}.png`, kit.icon(emoji, 54)])),

    // the ranking
    'tab_all.png': flap('sun'),
    'tab_class.png': flap('cream'),
    'rank_bg.png': kit.picture(
      120,
      120,
      kit.plate(0, 0, 120, 120, 'orange', 34) + kit.area(12, 12, 96, 92, '#fff6e2', 26),
    ),
    'rank_me.png': kit.plain(100, 86, 'orange', 28),
    'rank_item.png': kit.plain(100, 74, 'white', 20),
    'rank_item_me.png': kit.picture(108, 82, kit.area(0, 0, 108, 82, '#ffd75e', 24)),
    'rank_handle.png': kit.plain(66, 90, 'orange', 26),
    'icon_arrow.png': kit.picture(15, 22, kit.stroke('M11 4L4 11L11 18', 5)),
    ...Object.fromEntries(
      ['1st', '2nd', '3rd'].map((place, i) => [
        `rank_${i + 1}.png`,
        kit.sized(kit.icon(`${place}-place-medal`), 55, 56),
      ]),
    ),

    // the welcome
    'welcome_bg.png': kit.sheet(240, 240, 'orange'),
    'welcome_title.png': kit.ribbon('欢迎加入', 426, 'rose', 126),
    'welcome_classname_bg.png': kit.picture(500, 173, kit.plate(10, 8, 480, 142, 'ocean', 50)),
    // its word has a pale outline
    'btn_0.png': kit.plain(212, 79, 'rust', 40),

    // before the race
    'match_bg.jpg': raceTrack(),
    'title_1.png': kit.picture(440, 95, kit.plate(0, 12, 440, 83, 'cream')),
    'guan_qia_bg_1.png': kit.picture(266, 460, kit.plate(-40, 0, 306, 460, 'berry', 40)),
    'guan_qia_bg_2.png': kit.picture(242, 378, kit.area(0, 0, 242, 378, '#fff6e2', 26)),
    'guan_qia_item_bg_1.png': kit.picture(231, 63, kit.plate(5, 5, 221, 53, 'ocean', 26)),
    'guan_qia_item_bg_selected.png': kit.picture(231, 63, kit.area(0, 0, 231, 63, '#ffb347', 31)),
    'img_lock.png': kit.picture(86, 108, kit.padlock(1, 8, 84)),
    'img_arrow.png': kit.picture(26, 30, kit.chevron(-2, 0, 30, 'right')),
    'btnTips.png': kit.round('light-bulb', 'sun', 90),
    'img_ready_bg_no.png': kit.plain(164, 60, 'night', 30),
    'img_ready_bg_yes.png': kit.plain(164, 60, 'forest', 30),
    'icon_x.png': kit.closeButton(40),
    'img_owner.png': kit.picture(
      136,
      46,
      kit.plate(0, 0, 136, 46, 'orange') + kit.lettering('房主', 68, 20, 28, 'orange'),
    ),
    'icon_add.png': kit.picture(120, 120, kit.plate(0, 0, 120, 120, 'sky') + kit.stroke('M60 30V82M34 56H86', 16)),
    'match_member_bg_2.png': kit.picture(
      170,
      46,
      kit.plate(58, 0, 112, 46, 'orange') + kit.emoji('handshake', 68, 5, 32),
    ),
    'img_dianzi.png': kit.picture(
      180,
      54,
      '<ellipse cx="90" cy="27" rx="90" ry="27" fill="#fff" opacity=".3"/><ellipse cx="90" cy="25" rx="72" ry="19" fill="#fff" opacity=".45"/>',
    ),
    'icon_role_boy.png': face('boy', 204),
    'icon_role_girl.png': face('girl', 204),

    // the advert
    'bg_tips.png': kit.sheet(678, 404, 'rose'),
    'img_tips_title.png': kit.ribbon('赢得更轻松', 606, 'orange', 120),
    'img_tips_desc_bg.png': kit.picture(100, 100, kit.area(0, 0, 100, 100, '#ffe9c7', 28)),
    'btn_buy.png': kit.plain(260, 88, 'orange', 44),
    'txt_buy.png': kit.caption('去看看', 38, 'orange'),

    // the race
    'block_1.png': block('#8fd8ff', '#4fb3ea'),
    'block_2.png': block('#5d4aa8', '#3f3180'),
    'startLine.png': line('起点', 'leaf'),
    'endLine.png': line('终点', 'red'),
    'game_bg_1.jpg': ground,
    'game_bg_2.jpg': kit.mirrored(ground),
    'btnPause.png': kit.playButton(true, 'sun', 90),
    ...Object.fromEntries(['1', '2', '3'].map((text) => [`count_num_${text}.png`, number(text, 'orange')])),
    'count_num_go.png': number('GO!', 'leaf', 260),
    'icon_right.png': kit.picture(64, 64, kit.plate(0, 0, 64, 64, 'leaf') + kit.tick(12, 10, 40, '#fff')),
    'img_result_win_continue.png': kit.caption('点击屏幕继续', 44, 'orange'),
    'img_result_lose_continue.png': kit.caption('点击屏幕继续', 44, 'sky'),
    'game_progress_bg.png': kit.plain(100, 34, 'cream', 17),
    'quiz_flag.png': kit.icon('chequered-flag', 50),
    'img_head_cursor.png': kit.picture(
      54,
      66,
      '<path d="M27 65L15 48H39z" fill="#fff"/><circle cx="27" cy="26" r="26" fill="#fff"/>',
    ),
    'img_name_bg_1.png': kit.picture(216, 60, kit.plate(0, 6, 216, 54, 'ocean', 26)),
    'img_name_bg_2.png': kit.picture(216, 60, kit.plate(0, 6, 216, 54, 'rust', 26)),
    'img_role_name_bg.png': kit.picture(172, 36, kit.area(0, 0, 172, 36, '#5b3a1e', 18, 0.75)),
    'img_shadow.png': kit.picture(90, 22, '<ellipse cx="45" cy="11" rx="45" ry="11" fill="#000" opacity=".2"/>'),
    'img_crown.png': kit.icon('crown', 56),
    'img_tan_hao.png': kit.icon('exclamation-question-mark', 44),
    'number_bg.png': kit.plain(140, 121, 'wood', 50),
    'btn_number.png': kit.plain(98, 100, 'cream', 34),
    'btn_answer.png': kit.round('light-bulb', 'orange', 121),
    'img_answer_progress_bg.png': gauge(128, 135, '#ead7b0'),
    'img_answer_progress.png': gauge(134, 131, '#56ab3f'),

    // the prize-giving
    'result_bg.jpg': kit.stage(),
    'result_padding.png': kit.picture(
      234,
      190,
      kit.emoji('wrapped-gift', 8, 68, 120) + kit.emoji('party-popper', 126, 100, 88) + kit.emoji('balloon', 92, 4, 84),
    ),
    'btnBlue.png': kit.plain(202, 80, 'sky', 40),
    'btnYellow.png': kit.plain(202, 80, 'sun', 40),
    'rank_step_1.png': step('sun', 173),
    'rank_step_2.png': step('sky', 153),
    'rank_step_3.png': step('orange', 126, 218),
    'rank_step_4.png': step('leaf', 113),
    ...Object.fromEntries(
      (['sun', 'sky', 'orange', 'leaf'] as const).map((colour, i) => [
        `result_step_num_${i + 1}.png`,
        kit.picture([160, 74, 50, 86][i]!, 76, kit.lettering(String(i + 1), [80, 37, 25, 43][i]!, 36, 68, colour)),
      ]),
    ),
    'img_un_finished.png': kit.picture(
      164,
      40,
      kit.plate(0, 0, 164, 40, 'grey') + kit.lettering('未完成', 82, 18, 24, 'grey'),
    ),
    'img_result_first_light.png': kit.picture(
      214,
      154,
      '<linearGradient id="up" x2="0" y2="1"><stop stop-color="#fffbe0" stop-opacity="0"/><stop offset="1" stop-color="#fffbe0"/></linearGradient><path d="M36 0H178L192 138Q107 158 22 138z" fill="url(#up)"/>',
    ),
    // narrower than its picture, to keep clear of its neighbours
    'result_head_bg_1.png': kit.picture(300, 86, kit.plate(48, 0, 204, 86, 'rust')),
    'img_circle_1.png': kit.picture(70, 66, kit.disc(35, 33, 31, '#fff')),
    'result_head_bg_2.png': kit.picture(150, 74, kit.plate(2, 0, 146, 74, 'ocean')),
    // it comes out of the screen's edge
    'img_result_score_panel_bg.png': kit.part(kit.plain(323, 226, 'berry', 36), 0, 283),
    'img_result_subject_title_bg.png': kit.plain(201, 56, 'rust', 28),
    'img_result_current_score_bg.png': kit.picture(
      239,
      90,
      kit.plate(0, 24, 239, 66, 'cream') + kit.emoji('stopwatch', 97, 0, 45),
    ),
    'img_share_level_panel_bg.png': kit.picture(
      390,
      350,
      kit.disc(195, 176, 166, '#fff') +
        kit.disc(195, 176, 158, '#ffd75e') +
        `<g transform="translate(74 54)">${ring('#e8a92c')}</g>`,
    ),
    'img_share_level_progress.png': kit.picture(243, 243, ring('#56ab3f')),
    'img_share_level_txt_bg.png': kit.plain(236, 81, 'rust', 40),
  }),

  // Index and file name differ by one: 0 to 2 give 1.png to 3.png in red, 3 to 9 give 4.png to
  // 10.png in orange.
  [`${dir}/endNum`]: () =>
    Object.fromEntries(
      Array.from({ length: 10 }, (_, i) => [`${i + 1}.png`, number(String(i + 1), i < 3 ? 'red' : 'orange', 200)]),
    ),

  // The track starts 40 higher here than in the match picture. The four letters share one size, so
  // they line up in a row, and so do the two head frames, which can be exchanged for one another.
  [`${dir}/loading`]: () => ({
    'img_loading_bg.png': raceTrack(410),
    'img_kou.png': letter('口', 'orange'),
    'img_suan.png': letter('算', 'sky'),
    'img_ku.png': letter('酷', 'leaf'),
    'img_pao.png': letter('跑', 'rose'),
    'img_tips_bg.png': kit.plain(140, 140, 'cream', 50),
    'img_tips_icon.png': kit.round('light-bulb', 'sun', 84),
    'img_head_bg.png': kit.plain(205, 272, 'orange', 40),
    'img_name_bg.png': kit.picture(187, 74, kit.area(0, 0, 187, 74, '#fff6e2', 28)),
    'img_tab.png': kit.picture(44, 44, kit.stroke('M8 30L30 8', 14, '#ff7d6e')),
    'img_head_fg_body.png': headFrame('#4fb3ea'),
    'img_head_fg_girl.png': headFrame('#ffb3c0'),
    'icon_owner.png': mark('房主', 'red', 24),
  }),

  // Both panel titles are asked for with 457 and 84, and both rank grounds with 277 and 52, so
  // either of a pair fits the same place. The order of the four words sets the numbers in their
  // file names.
  [`${dir}/share`]: () => ({
    'img_panel_bg.png': kit.sheet(943, 600, 'orange'),
    'img_share_text.png': kit.picture(230, 210, kit.at(friend('pimmo', 150), 58, 56)),
    'icon_wechat.png': kit.icon('speech-balloon', 30),
    'icon_qq.png': kit.picture(28, 28, kit.disc(14, 14, 14, '#fff') + kit.emoji('bell', 5, 5, 18)),
    'img_share_wechat.png': kit.picture(150, 39, kit.lettering('微信好友', 75, 19, 35, 'sky')),
    'img_share_qq.png': kit.picture(140, 39, kit.lettering('QQ好友', 70, 19, 35, 'sun')),
    'img_panel_title.png': kit.ribbon('口算酷跑颁奖典礼', 457, 'rose', 84),
    'img_panel_title_3.png': kit.plain(457, 84, 'rust', 40),
    'img_rank_bg.png': kit.plain(277, 52, 'plum', 26),
    'img_rank_bg_2.png': kit.plain(277, 52, 'berry', 26),
    ...Object.fromEntries(
      ['第一名', '第二名', '第三名', '第四名'].map((text, i) => [
        `img_rank_${i + 1}.png`,
        kit.picture(200, 84, kit.lettering(text, 100, 39, 40, 'orange')),
      ]),
    ),
  }),
}
