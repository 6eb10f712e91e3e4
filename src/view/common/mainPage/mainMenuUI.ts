/*
 * Builds the pieces of layout that the main pages put together: the user's button, the strip, the
 * side menu with its branch, and the sign-in and campaign buttons. Every builder takes the folder
 * of the page's pictures. The vars are the names under which MainPage declares its nodes, so a
 * rename has to be made in both places. The strip's box gets its var from the caller, and MainPage
 * reaches it as the parent of _img_celan instead.
 */
import { box, button, image, label, script } from '../../../engine'

// The parts that both main pages are built with. Each page has the pictures in a folder of its own.

const plate = { skin: 'common/image/bt_nomal_yellow.png', sizeGrid: '31,38,43,39' } as const
const press = script('components/Quibo_ScaleButton')
/**
 * Four of these at y 0, 135, 270 and 405 leave gaps of 12 and end at 528, the height of the menu.
 */
const round = { ...plate, width: 123, height: 123 } as const
/**
 * These take their press effect from the runtime, not from the script that the round ones carry as
 * a child. The x of 54 is half the branch's width of 108.
 */
const small = { ...plate, runtime: 'ScaleButton', width: 108, height: 111, x: 54 } as const

const middle = (skin: string) => image({ skin, centerX: 0, centerY: -4 })

/** Anchored at its centre: the page slides it to half its width. */
export const userButton = (pictures: string) =>
  image({ var: '_bt_user', skin: `${pictures}/img_user.png`, anchorX: 0.5, anchorY: 0.5, x: 145, y: 64 }, [
    image({ var: '_img_user', skin: 'common/image/img_user_pic.png', width: 66, height: 66, x: 9, y: 5 }),
    label({
      var: '_label_font',
      text: '立即登录',
      fontSize: 25,
      bold: true,
      color: '#5b3a1e',
      align: 'center',
      valign: 'middle',
      overflow: 'shrink',
      x: 82,
      width: 170,
      height: 76,
    }),
    press,
  ])

/** The strip behind the side menu. */
export const sideBar = <const N extends string>(name: N, pictures: string) =>
  box({ var: name, top: 0, bottom: 0 }, [
    image({ var: '_img_celan', skin: `${pictures}/img_celan.png`, width: 79, top: 0, bottom: 0 }),
  ])

/** The two kinds of review, beside the button that unfolds them. */
const branch = (pictures: string) =>
  box({ var: '_box_rightDown_branch', x: -120, y: 62, width: 108, height: 270, visible: false }, [
    box({ name: 'review', width: 108, height: 270, visible: false }, [
      button({ var: '_bt_reviewCourse', ...small, y: 74 }, [middle(`${pictures}/img_font_kcfx.png`)]),
      button({ var: '_bt_wrongBook', ...small, y: 194 }, [middle(`${pictures}/img_font_ctb.png`)]),
    ]),
  ])

/** `effect` is drawn on the shop's button. */
export const sideMenu = <const E extends ReturnType<typeof box>[]>(pictures: string, effect: E) =>
  box({ var: '_box_rightDown', mouseThrough: true, width: 130, height: 528, centerY: 0 }, [
    image({ var: '_bt_expand', ...round }, [middle(`${pictures}/img_font_tz.png`), press]),
    image({ var: '_bt_review', name: 'review', ...round, y: 135 }, [middle(`${pictures}/img_font_fx.png`), press]),
    image({ var: '_bt_classmate', ...round, y: 270 }, [middle(`${pictures}/img_font_txh.png`), press]),
    image({ var: '_bt_shop', ...round, y: 405 }, [middle(`${pictures}/img_font_shop.png`), ...effect, press]),
    branch(pictures),
  ])

/**
 * Has no x and starts hidden: MainPage shows the button and sets its x when there is something to
 * offer, and counts on the anchor at the centre.
 */
const top = { ...plate, width: 126, height: 82, anchorX: 0.5, anchorY: 0.5, y: 58, visible: false } as const

export const signButton = (pictures: string) =>
  image({ var: '_btn_sign', ...top }, [middle(`${pictures}/img_font_sign.png`), press])

/**
 * The red point stays hidden until MainPage has read its stored flag.
 */
export const activityButton = (pictures: string) =>
  image({ var: '_btn_activity', ...top }, [
    middle(`${pictures}/img_font_activity.png`),
    image({
      var: 'img_red_point',
      skin: 'common/image/point_red.png',
      width: 20,
      height: 20,
      x: 10,
      y: -4,
      visible: false,
    }),
    press,
  ])
