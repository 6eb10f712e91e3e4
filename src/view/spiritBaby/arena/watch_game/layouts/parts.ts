import { box, type Element, image, label, script, shape, view } from '../../../../../engine'

/** What the observation games' screens have in common. Places are those of a scene of 2048 by 1536 points. */

export const MAIN = 'spiritBaby/arena/watch_game/main/image'
export const ANIMATION = 'spiritBaby/arena/watch_game/page/animation'
export const folder = (game: number) => `spiritBaby/arena/watch_game/page/game${game}/image`

/** Pictures of a game by their names. */
export const files = (game: number, rows: readonly (readonly string[])[], before = ''): string[][] =>
  rows.map((row) => row.map((name) => `${folder(game)}/${before}${name}.png`))

export const figures = (...names: string[]): string[] => names.map((name) => `${ANIMATION}/${name}.sk`)

export const centred = { anchorX: 0.5, anchorY: 0.5 } as const
export const whole = { width: 2048, height: 1536 } as const

/** The game's own things under the frame that all games share; what lies `above` the scene is measured in points of the stage. */
export const scene = <const C extends readonly Element[], const A extends readonly Element[] = readonly []>(
  background: string,
  child: C,
  above?: A,
) =>
  view({ isPage: true }, [
    box({ var: 'all', ...whole, mouseThrough: true }, [
      image({ var: 'bg', skin: background, left: 0, right: 0, top: 0, bottom: 0 }),
      ...child,
    ] as const),
    ...((above ?? []) as A),
    box({ var: '_ui', runtime: 'view/spiritBaby/arena/watch_game/game_main', ...whole }),
  ] as const)

/** The three looks of the confirm button. */
const judgeLooks = {
  small: {
    plate: { sizeGrid: '33,37,45,38', ...centred, width: 230, height: 101, scaleX: 0.8, scaleY: 0.8 },
    word: { color: '#7a3508' },
  },
  middle: {
    plate: { sizeGrid: '33,37,45,38', anchorX: 0.8, anchorY: 0.8, width: 278, height: 125 },
    word: { color: '#7a3508' },
  },
  large: {
    plate: { sizeGrid: '31,36,48,41', ...centred, width: 304, height: 139, scaleX: 0.8, scaleY: 0.8 },
    word: { color: '#ffffff', bold: true },
  },
} as const

export const judgeButton = (look: keyof typeof judgeLooks, x: number, y: number) => {
  const { plate, word } = judgeLooks[look]
  const { width, height } = judgeLooks.large.plate
  return image({ var: 'btnJudge', skin: `${MAIN}/img_btndi.png`, ...plate, x, y }, [
    label({ text: '确认', font: 'HuaKang', fontSize: 60, ...word, ...centred, centerX: 0, centerY: 0 }),
    // each takes taps as far out as the large one, but not at its left, where pieces and places may lie
    shape({ renderType: 'hit', y: (plate.height - height) / 2, width: (plate.width + width) / 2, height }),
    script('components/Quibo_ScaleButton'),
    script('script/BreathingAui'),
  ])
}

/** A hand that taps. */
export const tappingHand = (x: number, y: number, scale = 1.5) =>
  box({ x, y, scaleX: scale, scaleY: scale, mouseEnabled: false }, [
    box({
      var: 'guideFinger',
      runtime: 'VxSkeleton',
      ...centred,
      width: 100,
      height: 100,
      url: `${ANIMATION}/click.sk`,
      curAniName: 'click',
      bLoop: true,
      visible: false,
    }),
  ])

/** A hand that drags; its fingertip is what travels. */
export const draggingHand = (x: number, y: number) =>
  box(
    {
      var: 'guideFinger',
      runtime: 'guideFingerRuntime',
      x,
      y,
      width: 173,
      height: 173,
      pivotX: 46,
      pivotY: 34,
      scaleX: 1.25,
      scaleY: 1.25,
      visible: false,
      mouseEnabled: false,
    },
    [image({ skin: `${MAIN}/jsqje_pic_shouzhi.png`, x: 28, y: 29, width: 70, height: 67, scaleX: 1.5, scaleY: 1.5 })],
  )

export const figure = (url: string, x: number, y: number, scale: number, mirrored = false) =>
  box({
    runtime: 'VxSkeleton',
    url,
    curAniName: 'daiji',
    x,
    y,
    width: 100,
    height: 100,
    scaleX: mirrored ? -scale : scale,
    scaleY: scale,
  })

/** A choice shows its second picture while it is picked. */
export const choice = <const C extends readonly Element[] = readonly []>(
  x: number,
  y: number,
  scale = 0.8,
  more?: C,
  mark?: string,
) =>
  box({ runtime: 'SelectableObj', ...centred, x, y, width: 283, height: 216, scaleX: scale, scaleY: scale }, [
    image({ name: 'bg', ...centred, x: 135, y: 108 }),
    image({ name: 'fg', skin: mark, ...centred, x: 135, y: 108 }),
    ...((more ?? []) as C),
  ] as const)

/** Where a piece belongs; it takes what is dropped in its rectangle. */
export const place = (
  x: number,
  y: number,
  w = 200,
  h = 200,
  hit?: readonly [x: number, y: number, w: number, h: number],
  scale = 1,
) => {
  const [hitX, hitY, width, height] = hit ?? [0, 0, w, h]
  return box({ runtime: 'DropObj', ...centred, x, y, width: w, height: h, scaleX: scale, scaleY: scale, group: -1 }, [
    shape({ renderType: 'hit', x: hitX, y: hitY, width, height }),
  ])
}

export const boxOf = <const V extends string, const C extends readonly Element[]>(name: V, child: C) =>
  box({ var: name, ...whole, mouseThrough: true }, child)

/** The figure that reacts to the verdict. */
export const player = (url: string, x: number, y: number, mirrored = false) =>
  boxOf('topicAniBox', [figure(url, x, y, 1.6, mirrored)])

/** The board on which the cards of games 3, 4 and 6 lie. */
export const cardBoard = (game: number, scale: number) =>
  image({
    skin: `${folder(game)}/gc3_pic_borad_zz.png`,
    anchorX: 0.5,
    anchorY: 1,
    centerX: 0,
    bottom: 0,
    scaleX: scale,
    scaleY: scale,
  })

/** By topic: the figure that walks by in games 3 and 4. */
export const walkers = figures('guxs_ce_03', 'wib_ce_03', 'jovs_ce', 'tob_ce_03')

/** A figure behind the board thinks of one of three cards. */
export const cardsScene = scene(`${folder(3)}/gc2_pic_bj.png`, [
  player(walkers[0]!, 1062, 1289, true),
  image({ var: 'cloud', skin: `${folder(3)}/gc2_pic_board_yun03.png`, x: 423, y: 361, scaleX: 1.4, scaleY: 1.4 }, [
    image({ skin: `${folder(3)}/gc2_pic_board_yun033.png`, x: 179, y: 219, scaleX: 0.8, scaleY: 0.8 }),
    image({ var: 'item', ...centred, x: 163, y: 108, scaleX: 0.65, scaleY: 0.6 }),
  ]),
  cardBoard(3, 1.7),
  box({ var: 'selectBox', runtime: 'SelectBox', x: 599, y: 1005, width: 906, height: 242, upperLimit: 1 }, [
    choice(131, 144, 0.8, [tappingHand(133, 105)]),
    choice(440, 144),
    choice(769, 144),
  ]),
  judgeButton('large', 1739, 1170),
])

/** By topic: the figure that jumps in games 6 and 7. The last file holds a smaller drawing. */
export const jumpers = {
  topicAniUrl: figures('gux_f', 'wibf', 'jovf', 'tobtob'),
  topicAniScale: [1.6, 1.6, 1.6, 3.5],
}
