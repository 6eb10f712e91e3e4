/*
 * Lays out the frame around the boards of a level: an empty box for the map, the clock with its
 * three hearts, and two round buttons in a box of their own. The ground of the clock and the line
 * in it have no skin here; scenes.ts lists such pictures for each theme.
 */
import { box, image, label, pageLayout, script, view } from '../../../../../engine'
import { art } from '../constants'

const dir = `${art}/config_share`
/** The boards are made for this size; the page fits them to the stage. */
const canvas = { width: 2048, height: 1536, mouseThrough: true } as const
/**
 * A fixed width with centred text keeps a label in its place while its digits change.
 */
const digits = { width: 78, align: 'center' } as const
const centred = { anchorX: 0.5, anchorY: 0.5 } as const

/**
 * The order of the hearts counts: after one lost life, the last child is the one that no longer
 * shows the light picture.
 */
const heart = (x: number) => image({ skin: `${dir}/heart_light.png`, x })
/**
 * x and y name the middle, as the anchor does: 110 wide at x 88 reaches from 33 to 143.
 */
const round = <const V extends string>(name: V, skin: string, x: number, y: number, width: number, height: number) =>
  image({ var: name, skin: `${dir}/${skin}.png`, ...centred, x, y, width, height }, [
    script('components/Quibo_ScaleButton'),
  ])

export class soduku_controlUI extends pageLayout(
  'spiritBaby.arena.sudoku_game.soduku_control',
  view({}, [
    box({ var: 'map', ...canvas }),
    box({ var: 'boxS', ...canvas }, [
      box({ var: 'boxTime', anchorX: 1, width: 587, height: 123 }, [
        image({ var: 'imgChangeBg', x: 2, y: 7, width: 584, height: 111, sizeGrid: '40,60,40,60' }),
        image({ skin: `${dir}/shudu_pic4_time.png`, x: 46, y: 23 }),
        label({ var: 'labMin', ...digits }),
        label({ var: 'labColon', text: ':' }),
        label({ var: 'labSecond', ...digits }),
        label({ var: 'labMaoTwo', text: ':', x: 174, y: 39, fontSize: 40 }),
        label({ var: 'labHours', ...digits, x: 106, y: 42, fontSize: 40 }),
        image({ var: 'imgShu', ...centred, x: 331, y: 63 }),
        box({ var: 'ImgXinAdd', ...centred, x: 460, y: 62, width: 216, height: 70 }, [heart(5), heart(78), heart(151)]),
      ]),
    ]),
    box({ var: 'boxX', width: 202, height: 233, mouseThrough: true }, [
      round('btnAllBack', 'back', 88, 109, 110, 110),
      round('btnPlaySound', 'sound', 90, 251, 108, 109),
    ]),
  ]),
) {}
