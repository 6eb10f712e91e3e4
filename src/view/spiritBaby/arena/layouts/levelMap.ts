/*
 * Holds the parts from which a map of levels is put together; a page places them among its own
 * elements. What can occur several times or with other texts is a function, while the strip and
 * the back button are ready-made. The parts of a station have just a `name`, which repeats from
 * station to station, so they have to be looked up within their own station.
 */
import { box, type Element, image, label } from '../../../../engine'
import { backButton } from '../../layouts/backButton'

export const MAP_ART = 'spiritBaby/arena/sudoku_game/select/image'

export type Place = readonly [x: number, y: number]

const white = { color: '#ffffff', bold: true } as const
/**
 * Puts the anchor in the middle, so that `x` and `y` give the centre of a station or button.
 */
const centred = { anchorX: 0.5, anchorY: 0.5 } as const
const heart = (x: number) => image({ skin: `${MAP_ART}/img_xinxin.png`, x })

/** A level on the way: its number, or a padlock; hearts and score below. */
export const station = ([x, y]: Place, number: number, colour = '') =>
  image({ skin: `${MAP_ART}/img_d_l${colour}.png`, ...centred, x, y }, [
    image({ skin: `${MAP_ART}/img_${number}${colour}.png`, centerX: 0, centerY: -8 }),
    image({ name: 'scoreBoard', skin: `${MAP_ART}/img_xiaodi.png`, centerX: 0, bottom: -42 }, [
      label({ name: 'score', text: '得分:100', ...white, fontSize: 20, centerX: 0, centerY: 0 }),
    ]),
    box({ name: 'xin', centerX: 0, bottom: -12, width: 86, height: 30 }, [heart(0), heart(28), heart(56)]),
    image({ name: 'lock', skin: `${MAP_ART}/img_lock.png`, right: -12, top: -14, visible: false }),
  ])

/** The pet on its way, in the middle of a station. */
export const walker = <const V extends string>(name: V) =>
  box({ var: name, name: 'box_jingling', width: 2, height: 2, scaleX: 0.5, scaleY: 0.5, mouseEnabled: false }, [
    box({
      name: 'ske_jingling',
      runtime: 'VxSkeleton',
      url: 'spiritBaby/tb_sprite/eat/animation/tumbo_shengji02.sk',
      curAniName: '7ji_idle',
      bLoop: true,
    }),
  ])

/**
 * With a child below it the text moves up from -8 to -20. `C` keeps the exact type of the child,
 * so that it isn't lost in the layout around it.
 */
export const mapTitle = <const C extends readonly Element[] = readonly []>(text: string, child?: C) =>
  image({ skin: `${MAP_ART}/img_ban.png`, centerX: 0, top: 0 }, [
    label({ text, ...white, fontSize: 50, centerX: 0, centerY: child ? -20 : -8 }),
    ...((child ?? []) as C),
  ] as const)

export const topStrip = image({ skin: `${MAP_ART}/img_10.png`, left: 0, right: 0, top: 0 })
export const mapBack = backButton('btnBreak', { ...centred, x: 56, y: 67 })
