/*
 * Builds the two chapter screens of the advance test from one builder and two sets of data. The
 * map function turns a Map into a view: the world with places, figures, pet and arrow at the
 * bottom, a dark cover over it, and the title bar on top. The scripts named in the tree bring it
 * to life: map_item on the places, map_ani on the figures and MapScript on the page as a whole.
 */
import { box, image, label, pageLayout, script, shape, view } from '../../../../engine'
import { dim } from '../../../common/layouts/look'
import { pressable } from '../../layouts/popup'
import { AdvanceTestMap } from '../AdvanceTestMap'

const images = 'spiritBaby/advanceTest/image'
const shared = `${images}/map_public`
const animations = 'spiritBaby/advanceTest/animation'
/**
 * Size of the layer in which places and figures are laid out. The picture behind it is 2508 wide,
 * so 230 remain on either side: 230 + 2048 + 230.
 */
const area = { width: 2048, height: 1536 } as const
const centred = { anchorX: 0.5, anchorY: 0.5 } as const
const effect = { width: 100, height: 100, scaleX: 1.4, scaleY: 1.4 } as const
/** World and title bar are drawn for a larger screen. */
const small = { scaleX: 0.67, scaleY: 0.67 } as const

type Place = readonly [x: number, y: number]

interface Figure {
  /** The name of its file. */
  is: string
  /**
   * In points of the 2048 by 1536 area, not of the screen; the middle of the box goes there.
   */
  at: Place
  scale: number
  /**
   * Handed to map_ani; with false a tap on the figure does nothing.
   */
  isClick: boolean
}

interface Map {
  /**
   * Picks the two background halves and the order in which pet, arrow and next button are stacked.
   */
  number: 1 | 2
  /** Until the server's name is there. */
  title: string
  /**
   * The order is the order of play. map_item finds its neighbour by child index, and indexes 2, 5,
   * 8 and 11 become boxes, so twelve places make eight lessons and four rewards.
   */
  path: readonly Place[]
  figures: readonly Figure[]
  /** Left of the first place. */
  start: { skin: string; at: Place }
  next: { skin: string; at: Place }
  house?: Place
}

/**
 * Starts with the empty picture. map_item finds a heart by its name, so the order of drawing is
 * free.
 */
const heart = (name: string, x: number, y: number, size: number) =>
  image({ name, skin: `${shared}/img_heart2.png`, ...centred, x, y, scaleX: size, scaleY: size })

/** Every third place holds a box. */
const slot = ([x, y]: Place, i: number) =>
  image({ skin: `${shared}/img_unlock_1.png`, ...centred, width: 137, height: 144, x, y }, [
    heart('heart1', 26, 138, 0.8),
    heart('heart3', 111, 138, 0.8),
    heart('heart2', 68, 133, 1),
    script('view/spiritBaby/advanceTest/map_item', { isBox: i % 3 === 2 }),
    box({ name: 'vx', runtime: 'VxSkeleton', ...centred, ...effect, x: 68, y: 66, bLoop: true }),
  ])

/** A figure stands in the middle of its box, and is touched on its body. */
const body = shape({ renderType: 'hit', x: -20, y: -90, width: 140, height: 140 })

/**
 * The file name comes from the figure: duck loads duck.sk from the animation folder. map_ani
 * starts the idle loop.
 */
const figure = ({ is, at: [x, y], scale, isClick }: Figure) =>
  box(
    {
      runtime: 'VxSkeleton',
      url: `${animations}/${is}.sk`,
      ...centred,
      width: 100,
      height: 100,
      x,
      y,
      scaleX: scale,
      scaleY: scale,
    },
    [body, script('view/spiritBaby/advanceTest/map_ani', { isClick })],
  )

/**
 * Takes no taps, so it can stand on a place without blocking it.
 */
const pet = box({
  var: 'spiritSk',
  runtime: 'VxSkeleton',
  url: `${animations}/jingling.sk`,
  width: 100,
  height: 100,
  scaleX: 0.25,
  scaleY: 0.25,
  x: 142,
  y: 727,
  bLoop: true,
  mouseEnabled: false,
})

const arrow = image({
  var: 'guideImg',
  skin: `${shared}/img_arrowlow.png`,
  anchorX: 0.5,
  anchorY: 1,
  mouseEnabled: false,
})

/**
 * Later children lie over earlier ones, so the order of the tree matters. The boxes for places and
 * figures cover the same area and let taps through where they are empty; otherwise the upper one
 * would keep taps from the places. seedVXBg starts at -230 to cover the whole world, and seedVX
 * waits at -1000, left of the picture. In previewBg, alpha 0 follows the spread of dim and so wins
 * over a value from there.
 */
const map = ({ number, title, path, figures, start, next, house }: Map) => {
  const nextMap = image({
    var: 'btnNextMap',
    skin: `${shared}/${next.skin}.png`,
    ...centred,
    x: next.at[0],
    y: next.at[1],
  })
  return view({ isPage: true }, [
    box({ var: 'container', left: 0, right: 0, top: 0, bottom: 0 }, [
      box({ width: 2508, height: 1536, ...small, centerX: 0, centerY: 0 }, [
        image({ skin: `${images}/map${number}_0.jpg`, width: 1254 }),
        image({ skin: `${images}/map${number}_1.jpg`, x: 1254, width: 1254 }),
        box({ var: 'all', ...area, x: 230 }, [
          box({ var: 'itemBox', ...area, mouseThrough: true }, path.map(slot)),
          box({ var: 'aniBox', ...area, mouseThrough: true }, figures.map(figure)),
          image({ skin: `${shared}/${start.skin}.png`, ...centred, x: start.at[0], y: start.at[1] }),
          ...(house ? [image({ skin: `${shared}/img_jhouse.png`, ...centred, x: house[0], y: house[1] })] : []),
          ...(number === 1 ? [pet, nextMap, arrow] : [arrow, pet, nextMap]),
          image({ var: 'seedVXBg', skin: `${shared}/heidi.png`, x: -230, width: 2508, height: 1536, visible: false }),
          box({ var: 'seedVX', runtime: 'VxSkeleton', ...centred, ...effect, x: -1000 }),
        ] as const),
      ]),
      image({ var: 'previewBg', ...dim, alpha: 0, visible: false }),
      box({ left: 0, right: 0, top: 0, bottom: 0, ...small, mouseThrough: true }, [
        image({ skin: `${shared}/img_panel_top.png`, left: 0, right: 0, top: 0 }),
        image({ skin: `${shared}/img_title_bg.png`, centerX: 0, top: 0 }, [
          label({
            var: 'txtMapName',
            text: title,
            fontSize: 54,
            color: '#ffffff',
            stroke: 7,
            strokeColor: '#c2570f',
            centerX: 0,
            centerY: 0,
          }),
        ]),
        pressable('btnBack', `${shared}/btnback.png`, { left: 37, top: 33 }),
        pressable('btnVideo', `${shared}/img_aniBtnshang.png`, { right: 37, top: 33 }),
      ]),
    ]),
    script('view/spiritBaby/advanceTest/MapScript'),
  ])
}

/**
 * The path runs right, down, right, up and right again; its boxes stand at [527, 951], [949,
 * 1142], [1379, 944] and [1755, 752].
 */
export class AdvanceTestMap1UI extends pageLayout(
  'spiritBaby.advanceTest.AdvanceTestMap1',
  map({
    number: 1,
    title: '第一章',
    // biome-ignore format: a path
    path: [
      [347, 752], [527, 752], [527, 951],
      [527, 1142], [738, 1142], [949, 1142],
      [1161, 1142], [1379, 1142], [1379, 944],
      [1379, 752], [1567, 752], [1755, 752],
    ],
    figures: [
      { is: 'duck', at: [330, 1010], scale: 1, isClick: true },
      { is: 'rabbit', at: [860, 960], scale: 1, isClick: true },
      { is: 'hedgehog', at: [1600, 990], scale: 1, isClick: true },
      { is: 'turtle', at: [1810, 1130], scale: 1, isClick: true },
      { is: 'butterfly', at: [660, 900], scale: 0.6, isClick: false },
      { is: 'butterfly', at: [1490, 500], scale: 0.8, isClick: false },
      { is: 'bird', at: [400, 480], scale: 0.9, isClick: false },
    ],
    start: { skin: 'img_origin', at: [170, 790] },
    house: [950, 680],
    next: { skin: 'bt_next', at: [1925, 740] },
  }),
  AdvanceTestMap,
) {}

export class AdvanceTestMap2UI extends pageLayout(
  'spiritBaby.advanceTest.AdvanceTestMap2',
  map({
    number: 2,
    title: '第2关',
    // biome-ignore format: a path
    path: [
      [355, 644], [530, 644], [711, 644],
      [711, 824], [711, 1006], [711, 1186],
      [890, 1186], [1069, 1186], [1069, 1024],
      [1069, 866], [1069, 706], [1269, 706],
    ],
    figures: [
      { is: 'tropical-fish', at: [400, 980], scale: 1.1, isClick: true },
      { is: 'octopus', at: [1500, 980], scale: 1.3, isClick: true },
      { is: 'crab', at: [1330, 1080], scale: 0.9, isClick: true },
      { is: 'spiral-shell', at: [890, 880], scale: 0.7, isClick: false },
    ],
    start: { skin: 'img_origin_1', at: [170, 650] },
    next: { skin: 'bt_next_2', at: [1440, 690] },
  }),
  AdvanceTestMap,
) {}
