/*
 * Lays out the settings page: a panel with four views in the same place, a bar with a button for
 * each and one for logging out, the friend and the way back. The constants and helpers build the
 * pieces that recur, and the class puts them together. Each view names its class as a runtime, and
 * the bare imports load those modules. The classes find their children by the names given here, so
 * a name can't change on one side alone.
 */
import '../MySettingAboutUs'
import '../MySettingClearCache'
import '../MySettingEyeProtect'
import '../MySettingWifi'
import { box, button, htmlText, image, label, pageLayout, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { ink, press, soft } from '../../../common/layouts/look'
import { FriendPage } from '../../FriendPage'
import { bar, barButton, friendBox, ground, home, marksChosen, panel, ribbon } from '../../layouts/parts'

const dir = 'pages/me/mySettings/mySettingHome/image'
/**
 * All four views fill this one area, which is why just one of them may be visible at a time.
 */
const place = { x: 54, y: 74, width: 880, height: 430 } as const
const red = (text: string) => `<font color="#e5483a">${text}</font>`

const middle = { anchorX: 0.5, anchorY: 0.5 } as const
const line = (y: number) => image({ skin: `${dir}/img_dots.png`, x: 0, y })
/**
 * Laid out as closed; SettingSwitch sets the picture once the settings are there. The position is
 * the middle of the picture, and the const type parameter keeps the name as a literal type.
 */
const toggle = <const N extends string>(name: N, x: number, y: number) =>
  image({ name, skin: `${dir}/img_close.png`, ...middle, x, y })

/** A heading with its switch, and what it is good for. */
const explained = (title: string, question: string, answers: string[]) =>
  [
    label({ text: title, fontSize: 36, bold: true, color: ink, x: 0, y: 20 }),
    toggle('btnSwitch', 342, 41),
    label({ text: question, fontSize: 32, bold: true, color: soft, x: 0, y: 114 }),
    htmlText({ text: answers.join('<br>'), fontSize: 31, color: soft, leading: 24, width: 880, x: 0, y: 184 }),
  ] as const

const row = { fontSize: 26, color: ink, x: 0 } as const
/**
 * Right-aligned from 480 with a width of 200, so each size ends at 680, short of the clear button
 * at 730.
 */
const size = { fontSize: 26, color: '#2f86bd', align: 'right', x: 480, width: 200 } as const
/**
 * Its y is 12 less than that of the row's text: 280 beside a text at 292, and 360 beside one at
 * 372.
 */
const clearButton = <const N extends string>(name: N, y: number) =>
  button(
    {
      name,
      skin: `${dir}/btn_clear.png`,
      label: '清除',
      labelSize: 26,
      labelBold: true,
      labelColor: '#ffffff',
      labelPadding: '0,0,6,0',
      x: 730,
      y,
    },
    press,
  )

/**
 * The tick lies on the same point as its frame and starts hidden. Each option has its own child
 * called img, which markDay looks up and shows for the chosen day alone.
 */
const option = (text: string, x: number) =>
  box({ x, width: 290, height: 44 }, [
    image({ skin: `${dir}/img_box.png`, ...middle, x: 14, y: 22 }),
    image({ name: 'img', skin: `${dir}/img_gou.png`, ...middle, x: 14, y: 22, visible: false }),
    label({ text, fontSize: 18, color: ink, x: 34, y: 10 }),
  ])

/**
 * Lines at 60, 136, 266 and 346 part the five sections. The progress bar starts at width 0 and is
 * later measured against its background of 420. The box boxAutoClearLabel may hold nothing but
 * options in their order, because the number that is stored is counted from their places in it.
 */
const cache = [
  label({ text: '使用情况', ...row, y: 10 }),
  image(
    {
      name: 'imgProgressBg',
      skin: `${home}/img_progress_bg.png`,
      sizeGrid: '0,13,0,13',
      width: 420,
      anchorY: 0.5,
      x: 126,
      y: 27,
    },
    [image({ name: 'imgProgress', skin: `${home}/img_progress.png`, sizeGrid: '0,13,0,13', width: 0, centerY: 0 })],
  ),
  label({ text: '已使用', fontSize: 24, color: soft, x: 562, y: 12 }),
  label({ name: 'labAllCache', fontSize: 24, bold: true, color: ink, x: 640, y: 12 }),
  line(60),
  label({ text: '缓存数据超过1G时提醒我清理', ...row, y: 84 }),
  toggle('btnSwitchNotice', 792, 101),
  line(136),
  label({ text: '内容缓存自动清理', ...row, y: 160 }),
  toggle('btnSwitchAutoClear', 792, 177),
  box({ name: 'boxAutoClearLabel', y: 210, width: 880, height: 44 }, [
    option('自动清理一天前的内容缓存数据', 0),
    option('自动清理三天前的内容缓存数据', 295),
    option('自动清理七天前的内容缓存数据', 590),
  ]),
  line(266),
  label({ text: '清除所有绘本缓存', ...row, y: 292 }),
  label({ name: 'labBookCache', ...size, y: 292 }),
  clearButton('btnClearBookCache', 280),
  line(346),
  label({ text: '清除所有内容缓存', ...row, y: 372 }),
  label({ name: 'labCourseCache', ...size, y: 372 }),
  clearButton('btnClearCourseCache', 360),
] as const

/**
 * The hit box makes the link easier to tap than its letters alone: it begins 20 to the left of the
 * label and 14 above it, and for the agreement measures 281 by 67.
 */
const link = (name: string, text: string, y: number, width: number, height: number) =>
  label({ name, text, fontSize: 34, bold: true, color: '#2f6fd0', underline: true, centerX: 0, y }, [
    box({ renderType: 'hit', x: -20, y: -14, width, height }),
  ])

/**
 * MySettingAboutUs looks up agent, aboutUs and version by name; the pictures need none.
 */
const about = [
  link('agent', '用户&隐私协议', 90, 281, 67),
  link('aboutUs', '关于我们', 186, 204, 69),
  label({ name: 'version', text: '版本号:2.3.4', fontSize: 28, color: soft, centerX: 0, y: 290 }),
  image({ skin: `${dir}/img_about_1.png`, x: 20, y: 110 }),
  image({ skin: `${dir}/img_about_2.png`, x: 660, y: 110 }),
] as const

/**
 * The views have to stand in the order of the first four buttons and of the titles in
 * MySettingsHome, which uses one index for all. The logout button comes after them because it has
 * no view. Only the wifi view starts visible, in keeping with the ribbon's first text.
 */
export class MySettingsHomeUI extends pageLayout(
  'me.mySettings.MySettingsHome',
  view({}, [
    box({ var: '_box_container', left: 0, right: 0, top: 0, bottom: 0 }, [ground]),
    box({ var: '_box_main', ...panel }, [
      image({ skin: `${home}/img_panel.png` }),
      ribbon({ var: '_lab_title', text: 'WIFI提醒' }),
      box({ var: '_box_views', ...place }, [
        box(
          { runtime: 'view/me/mySettings/MySettingWifi', width: 880, height: 430 },
          explained('非WIFI环境提醒', '什么是非WIFI环境提醒？', [
            `${red('开启非WIFI环境提醒')}，在您使用APP的过程中，需要使用`,
            '流量下载时，会自动提醒您是否需要下载',
            `${red('若未开启')}，则默认您同意使用流量下载`,
          ]),
        ),
        box(
          { runtime: 'view/me/mySettings/MySettingEyeProtect', width: 880, height: 430, visible: false },
          explained('护眼模式', '什么是护眼模式？', [
            `${red('开启护眼模式，默认学习30分钟，休息5分钟')}，如果可闭起`,
            '眼睛，远眺等都能达到完全休息。',
            `${red('若未开启')}，则不会进入提醒护眼界面`,
          ]),
        ),
        box({ runtime: 'view/me/mySettings/MySettingClearCache', width: 880, height: 430, visible: false }, cache),
        box({ runtime: 'view/me/mySettings/MySettingAboutUs', width: 880, height: 430, visible: false }, about),
      ]),
    ]),
    box({ var: '_box_btns', ...bar, centerX: 130, width: 1030, scaleX: 0.94, scaleY: 0.94 }, [
      barButton('_bt_wifi', `${dir}/img_wifi.png`, -416),
      barButton('_bt_eye', `${dir}/img_hy.png`, -208),
      barButton('_bt_clearCache', `${dir}/img_qchc.png`, 0),
      barButton('_bt_aboutUs', `${dir}/img_gywm.png`, 208),
      barButton('_bt_loginOut', `${dir}/img_tcdl.png`, 416),
      marksChosen,
    ]),
    friendBox('_ske_bromo', 'pages/me/meHome/animation/bromo.sk', 'stand', 0.2),
    image({ var: '_bt_back', ...backPlate }, backFace),
  ]),
  FriendPage,
) {}
