/*
 * Lays out the user centre: a block of four cards, a bar of buttons, the friend and the drop-down
 * of levels. The parts are built as constants and put together in MeUI, with FriendPage as the
 * base. The radar's names and bars both derive from spokes, so a bar and its ability's name keep
 * the same direction. The bare import loads the class that the runtime string of _box_stepList
 * names.
 */
import '../MeHomeStepBox'
import { box, button, image, label, pageLayout, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { ink, press, soft } from '../../../common/layouts/look'
import { FriendPage } from '../../FriendPage'
import { bar, barButton, friendBox, ground, home } from '../../layouts/parts'

/**
 * Skin, size and place of a card. In the block of 980 by 510 the left column is 460 wide, and its
 * cards take y 0 to 184, 194 to 326 and 336 to 510. The radar starts at x 470, so the gaps are 10
 * both ways.
 */
const plate = (width: number, height: number, x: number, y: number) =>
  ({ skin: `${home}/img_card.png`, sizeGrid: '30,30,36,30', width, height, x, y }) as const
const words = { fontSize: 26, color: soft } as const
const value = { fontSize: 26, bold: true, color: ink } as const

/** Clockwise from straight up; the names tell the abilities' numbers. */
const spokes = [
  ['_0', '观察类比能力'],
  ['_2', '判断分析能力'],
  ['_6', '动手操作能力'],
  ['_11', '空间想象能力'],
  ['_10', '专注记忆能力'],
  ['_8', '语言表达能力'],
  ['_4', '综合运算能力'],
  ['_12', '逻辑思维能力'],
] as const

/** The radar's middle in its card, and how far from it an ability's name stands. */
const [MIDDLE_X, MIDDLE_Y] = [255, 278]
const [FAR_X, FAR_Y] = [174, 168]
/** How far from the middle the bars begin, so that eight have room beside each other. */
const GAP = 14

/**
 * Unit vector of spoke i, in steps of 45 degrees. As y grows downwards, the cosine is negated: i =
 * 0 gives (0, -1), straight up, and i = 2 gives (1, 0), to the right.
 */
const place = (i: number) => {
  const angle = (i * Math.PI) / 4
  return [Math.sin(angle), -Math.cos(angle)] as const
}

const abilityNames = spokes.flatMap(([, name], i) => {
  const [x, y] = place(i)
  // names at the corners stand further out, clear of the round net
  const out = i % 2 ? 1.14 : 1
  // The 65 is half the label's width of 130 and centres the name on its spoke. For i = 2 this
  // gives x = 255 + 174 - 65 = 364 and y = 278 - 41 = 237.
  const at = { x: MIDDLE_X + x * FAR_X * out - 65, y: MIDDLE_Y + y * FAR_Y * out - 41 }
  return [
    image({ skin: `${home}/img_ability_${i + 1}.png`, x: at.x + 38, y: at.y }),
    label({ text: name, fontSize: 21, color: ink, align: 'center', width: 130, x: at.x, y: at.y + 56 }),
  ]
})

/**
 * A bar is anchored at the middle of its bottom edge and turned with its spoke, so a greater
 * height makes it grow outwards. The one at i = 2 starts at (14, 0) and is turned by 90 degrees to
 * point right.
 */
const bars = spokes.map(([name], i) => {
  const [x, y] = place(i)
  return image({
    name,
    skin: `${home}/img_${i + 1}.png`,
    sizeGrid: '0,0,1,0',
    height: 9,
    anchorX: 0.5,
    anchorY: 1,
    x: x * GAP,
    y: y * GAP,
    rotation: i * 45,
  })
})

const profile = image(plate(460, 184, 0, 0), [
  image({ skin: `${home}/img_face_frame.png`, x: 22, y: 20 }),
  image({ var: '_img_user', skin: 'common/image/img_user_pic.png', width: 120, height: 120, x: 32, y: 30 }, press),
  label({ text: '昵称：', ...words, fontSize: 24, x: 172, y: 37 }),
  label({ var: '_lab_userName', ...value, fontSize: 25, x: 240, y: 36, width: 206, overflow: 'hidden' }),
  image({ var: '_img_subscribe', skin: `${home}/img_subscribe.png`, x: 174, y: 92 }, [
    label({
      var: '_lab_dingyue',
      fontSize: 20,
      bold: true,
      color: '#ffffff',
      x: 52,
      centerY: -3,
      width: 196,
      overflow: 'hidden',
    }),
    ...press,
  ]),
])

/**
 * _img_progress starts at width 0 on a ground 224 wide, so no progress shows until a width is set.
 */
const study = image(plate(460, 132, 0, 194), [
  label({ text: '已坚持：', ...words, x: 28, y: 20 }),
  label({ var: '_lab_study_time', ...value, x: 132, y: 20 }),
  label({ text: '内容进度：', ...words, x: 28, y: 68 }),
  image({ var: '_img_progress_bg', skin: `${home}/img_progress_bg.png`, width: 224, anchorY: 0.5, x: 150, y: 85 }, [
    image({ var: '_img_progress', skin: `${home}/img_progress.png`, sizeGrid: '0,13,0,13', width: 0, centerY: 0 }),
  ]),
  label({ var: '_lab_course_left', fontSize: 20, bold: true, color: ink, x: 382, y: 72 }),
])

const teacher = image(plate(460, 174, 0, 336), [
  label({ var: '_lab_tech', text: '老师点评：', ...words, x: 28, y: 16 }),
  label({
    var: '_lab_eva',
    text: '宝宝完成内容巩固，会得到老师的点评，快去看看吧',
    fontSize: 23,
    color: ink,
    wordWrap: true,
    leading: 4,
    overflow: 'shrink',
    x: 28,
    y: 54,
    width: 404,
    height: 100,
  }),
])

/**
 * _box_leida_in has its origin at the radar's middle, which is why the bars' places are relative
 * to it. _box_ability and _box_point hold children with the same names from spokes, so a name must
 * be looked up within one of the two.
 */
const radar = image({ var: '_img_radar', ...plate(510, 510, 470, 0) }, [
  box({ cached: true, width: 510, height: 510 }, [
    label({ text: '八大思维能力培养', fontSize: 30, bold: true, color: ink, centerX: 0, y: 18 }),
    image({ skin: `${home}/img_net.png`, x: MIDDLE_X - 104, y: MIDDLE_Y - 104 }),
    ...abilityNames,
  ]),
  box({ var: '_box_leida_in', x: MIDDLE_X, y: MIDDLE_Y }, [
    box(
      { var: '_box_ability' },
      spokes.map(([name]) => box({ name })),
    ),
    box({ var: '_box_point' }, bars),
  ]),
  button({ var: '_bt_notice', runtime: 'ScaleButton', skin: `${home}/btn_help.png`, x: 438, y: 10 }),
])

/**
 * The list hangs at y 72, just below this box of height 70, and starts folded by scaleY 0.
 */
const combo = box({ var: '_box_combo', centerX: 0, y: 18, width: 330, height: 70 }, [
  image({ skin: `${home}/img_level.png` }),
  label({
    var: '_label_step',
    text: 's1',
    fontSize: 30,
    bold: true,
    color: '#ffffff',
    stroke: 5,
    strokeColor: '#2f86bd',
    align: 'center',
    overflow: 'hidden',
    x: 50,
    width: 230,
    centerY: -4,
  }),
  image({ var: '_img_arrow', skin: `${home}/img_arrow.png`, anchorX: 0.5, anchorY: 0.5, x: 290, y: 31 }),
  box({ var: '_box_stepList', runtime: 'view/me/meHome/MeHomeStepBox', y: 72, width: 330, height: 66, scaleY: 0 }),
])

/**
 * Later children lie above earlier ones: combo comes after the cards, so its unfolded list covers
 * them.
 */
export class MeUI extends pageLayout(
  'me.meHome.Me',
  view({}, [
    ground,
    box({ var: '_box_centent', width: 980, height: 510, anchorX: 0.5, x: 790, centerY: -14 }, [
      profile,
      study,
      teacher,
      radar,
    ]),
    box({ var: '_box_btns', ...bar, centerX: 123, width: 882 }, [
      barButton('_bt_info', `${home}/img_info.png`, -324),
      barButton('_bt_shop', `${home}/img_shop.png`, -108),
      barButton('_bt_settings', `${home}/img_settings.png`, 108),
      barButton('_bt_service', `${home}/img_service.png`, 324),
    ]),
    friendBox('_ske_dorrik', 'pages/me/meHome/animation/dorrik.sk', 'stand', 0.22),
    combo,
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
  FriendPage,
) {}
