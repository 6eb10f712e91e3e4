import { box, image, label, script } from '../../../engine'
import { ribbon as plate, ribbonText } from '../../common/layouts/ribbon'

/** What the pages of the user centre share: ground, buttons along the lower edge, and a friend beside them. */

export const home = 'pages/me/meHome/image'

export const ground = image({ skin: `${home}/img_bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 })

export const bar = { height: 118, bottom: 0, centerX: 0 } as const

/** A button whose caption stands in a picture; there is a second one for the chosen button. */
export const barButton = <const N extends string>(name: N, picture: string, centerX: number, click = true) =>
  image({ var: name, skin: `${home}/img_bt_blue.png`, centerX, centerY: 0 }, [
    image({ name: 'img', skin: picture, centerX: 0, centerY: -4 }),
    script('components/Quibo_ScaleButton', { playSound: click }),
  ])

/** Marks the tapped button; the page does the rest. */
export const marksChosen = script('view/me/RadioBoxScript', {
  selectedIdx: 0,
  btSkin: `${home}/img_bt_blue.png`,
  btSelectSkin: `${home}/img_bt_yellow.png`,
  imgSelectSkinSuffix: '_1',
})

/** The friend waits beside the stage until the page lets it in. */
export const friendBox = <const N extends string>(name: N, url: string, curAniName: string, scale: number) =>
  box({ var: '_box_role', x: -230, bottom: 18 }, [
    box({ var: name, runtime: 'VxSkeleton', url, curAniName, bLoop: true, scaleX: scale, scaleY: scale }),
  ])

/** The part of a popup that springs up. */
export const springing = {
  var: '_box_container',
  anchorX: 0.5,
  anchorY: 0.5,
  centerX: 0,
  centerY: 10,
  scaleX: 0,
  scaleY: 0,
} as const

/** The framed area of settings and shopping, beside the friend. */
export const panel = {
  width: 989,
  height: 550,
  anchorX: 0.5,
  anchorY: 0.5,
  centerX: 130,
  centerY: -26,
} as const

export const ribbon = <const P extends { var?: string; text: string }>(props: P, y = -24) =>
  image({ ...plate, y }, [label({ ...ribbonText, ...props })])
