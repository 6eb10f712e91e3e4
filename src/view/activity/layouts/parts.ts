/*
 * Holds the pieces that the activity layouts share: picture paths, a backdrop, a heading, a close
 * button and a reward cell.
 */
import { box, button, image, label } from '../../../engine'
import { closeMark, dim, ink, press } from '../../common/layouts/look'
import { ribbon, ribbonText } from '../../common/layouts/ribbon'

/**
 * Has no slash at its end, so users add one themselves.
 */
export const dir = 'pages/activity/image'
/**
 * The picture a reward cell shows until it is given another.
 */
export const COIN = `${dir}/img_jinbi.png`

/** The dimmed ground and the lights behind the rewards. */
export const party = [
  image({ var: 'img_bg', ...dim, alpha: 0.8 }),
  image({ skin: `${dir}/img_lights.png`, centerX: 0, top: 0 }),
] as const

/**
 * Starts 44 above the top edge of its parent. `const N` keeps the name as a literal type instead
 * of a plain `string`.
 */
export const heading = <const N extends string>(name: N, text: string) =>
  image({ ...ribbon, y: -44 }, [label({ var: name, text, ...ribbonText })])

/**
 * Page code finds it as `btn_close` in each layout that includes it.
 */
export const closeButton = button({ var: 'btn_close', ...closeMark }, press)

/** A reward: its picture "img" in a frame, and a line below. */
export const rewardCell = <const N extends string>(name: N, width: number, height: number) =>
  box({ width: 120, height }, [
    image({ name: 'box_img', skin: `${dir}/img_cell.png`, width: 104, height: 104, centerX: 0 }, [
      image({ var: 'img', name: 'img', skin: COIN, width: 80, height: 80, centerX: 0, centerY: 0 }),
    ]),
    label({
      var: name,
      name,
      fontSize: 20,
      bold: true,
      color: ink,
      align: 'center',
      overflow: 'hidden',
      width,
      centerX: 0,
      y: 107,
    }),
  ])
