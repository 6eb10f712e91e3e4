import { box, type Element, fontClip, image, label, layoutClass, script, shape, view } from '../../../../../engine'

/** What all boards have in common. Places are those of a scene of 2048 by 1536 points. */

export type Place = readonly [x: number, y: number]
export type Area = readonly [x: number, y: number, width: number, height: number]
type Line = readonly number[]

export const nine = '123456789'

const DIRECTORY = 'spiritBaby/arena/sudoku_game'
export const file = (name: string) => `${DIRECTORY}/${name}.png`

export const centred = { anchorX: 0.5, anchorY: 0.5 } as const
const middle = { centerX: 0, centerY: 0 } as const
export const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const

/** Places written one after the other: "637,642 840,642". */
export const at = (places: string): Place[] =>
  places.split(' ').map((it) => {
    const [x = 0, y = 0] = it.split(',').map(Number)
    return [x, y]
  })

/** Places row by row. Where a grid is not quite straight, each row has its own list. */
export const grid = (columns: Line | readonly Line[], rows: readonly (number | Line)[]): Place[] =>
  rows.flatMap((y, row) => {
    const own = columns[row]
    const line = typeof own === 'object' ? own : (columns as Line)
    return line.map((x, column): Place => [x, typeof y === 'number' ? y : y[column]!])
  })

/** Boxes of two rows, two to a row, counted from 1. */
const boxOf = (cell: number, n: number): number => 2 * Math.floor(cell / n / 2) + Math.floor((cell % n) / (n / 2)) + 1

/** One of the two pictures for each cell, so that neighbouring boxes differ. */
export const chequered = (n: number, one: string, other: string) => (cell: number) =>
  [1, 4, 5].includes(boxOf(cell, n)) ? one : other

/** A picture by its upper left corner; with a size, mostly also with the margins that do not stretch. */
export const piece = (name: string, x: number, y: number, width?: number, height?: number, sizeGrid?: string) =>
  image({
    skin: file(name),
    x,
    y,
    ...(width && { width }),
    ...(height && { height }),
    ...(sizeGrid && { sizeGrid }),
  })

/** The element with more properties, or others. */
export const but = (element: Element, more: object): Element => ({
  ...element,
  props: { ...(element.props as object), ...more },
})

/** One picture at many places. */
export const spread = (name: string | ((i: number) => string), places: readonly Place[], more?: object): Element[] =>
  places.map(([x, y], i) => but(piece(typeof name === 'string' ? name : name(i), x, y), more ?? {}))

/** Like `signs`, but placed by their middles, from the middle of what they stand in. */
export const centredSigns = (name: string, sheet: string, places: readonly Place[], more?: object): Element[] =>
  signs(name, sheet, places).map((it, i) =>
    but(it, { x: 0, y: 0, centerX: places[i]![0], centerY: places[i]![1], ...more }),
  )

/** For pictures whose own size does not fit. */
export const square = (size?: number) => (size ? { width: size, height: size } : undefined)

/** Signs of a strip, the first at the first place. */
export const signs = (name: string, sheet: string, places: readonly Place[], more?: object): Element[] =>
  places.map(([x, y], i) => fontClip({ skin: file(name), sheet, value: sheet[i], x, y, ...more }))

/** Lines between the boxes of a grid. */
export interface Lines {
  length: number
  thickness?: number
  across: string
  down: string
}

export const separators = (name: string, { length, thickness, across, down }: Lines): Element[] => {
  const size = { width: length, ...(thickness && { height: thickness }) }
  return [...spread(name, at(across), size), ...spread(name, at(down), { ...size, rotation: 90 })]
}

export interface Clip {
  skin: string
  sheet: string
  /** Centred where it has no place of its own. */
  x?: number
  y?: number
  width?: number
  height?: number
  scale?: number
}

const clip = ({ skin, scale = 1, ...more }: Clip, value: string, other?: object) =>
  fontClip({
    skin: file(skin),
    value,
    align: 'center',
    scaleX: scale,
    scaleY: scale,
    ...(more.x === undefined && middle),
    ...more,
    ...other,
  })

export interface Cells {
  places: readonly Place[]
  size: readonly [width: number, height: number]
  scale?: number
  digit: Clip
  /** Set where every box has to hold all digits. */
  boxes?: boolean
}

const cells = ({ places, size: [width, height], scale = 1, digit, boxes }: Cells) =>
  places.map(([x, y], i) =>
    box(
      {
        runtime: 'DropObj',
        x,
        y,
        width,
        height,
        scaleX: scale,
        scaleY: scale,
        visible: false,
        cusAttribute: 0,
        ...(boxes && { cusAttribute1: String(boxOf(i, Math.sqrt(places.length))) }),
      },
      [clip(digit, '1')],
    ),
  )

export interface Tiles {
  /** One for each digit, from 1. */
  homes: readonly Place[]
  size: readonly [width: number, height: number]
  /** Where each digit has its own: sizes, and the upper left corners of the signs. */
  sizes?: readonly Place[]
  corners?: readonly Place[]
  scale?: number
  digit: Clip
  /** Shown on the grid only: `value`, or each tile's own digit. `off` from the tile's middle, by digit or one place for all. */
  highlight?: Clip & { value?: string; off?: readonly Place[] }
  /** Where a press takes the tile, if not everywhere on it. */
  hit?: Area
}

/** Two of each digit, on one spot. */
const tiles = ({ homes, size, sizes, corners, scale = 1, digit, highlight, hit }: Tiles) => {
  const { off = [[0, 0]], ...rim } = highlight ?? {}
  return [...homes, ...homes].map(([x, y], i) => {
    const value = (i % homes.length) + 1
    const [centerX, centerY] = off[value - 1] ?? off[0]!
    const [width, height] = sizes?.[value - 1] ?? size
    const corner = corners?.[value - 1]
    return box(
      {
        runtime: 'DragObj',
        x,
        y,
        width,
        height,
        scaleX: scale,
        scaleY: scale,
        group: 5,
        cusAttribute: value,
        canSelect: true,
        soundPath: `${DIRECTORY}/bgsound/catch.wav`,
      },
      [
        clip(corner ? { ...digit, x: corner[0], y: corner[1] } : digit, String(value)),
        ...(highlight ? [clip(rim as Clip, String(value), { name: 'bg', centerX, centerY })] : []),
        ...(hit ? [shape({ renderType: 'hit', x: hit[0], y: hit[1], width: hit[2], height: hit[3] })] : []),
      ],
    )
  })
}

export interface Pieces {
  cells: Cells
  tiles: Tiles
}

/** A board's own background, in place of the game's. */
export const background = (name: string) => image({ var: 'background', skin: `${DIRECTORY}/${name}.jpg`, ...whole })

/** Registers the screen of a board: what lies behind, and on it the cells and the tiles. */
export const board = (name: string, behind: readonly Element[], pieces: Pieces): void => {
  layoutClass(
    `${DIRECTORY.replaceAll('/', '.')}.sudo_${name}_ipad`,
    view({ width: 2048, height: 1536, centerX: 0, centerY: 0, mouseThrough: true }, [
      ...behind,
      box({ var: 'viewDrag', runtime: 'DragViewBox', ...whole }, [
        box({ var: 'boxDrop', name: 'dropbox', ...whole, mouseThrough: true }, cells(pieces.cells)),
        box({ var: 'boxDrag', name: 'dragbox', ...whole, mouseThrough: true }, tiles(pieces.tiles)),
      ]),
    ]),
  )
}

export const title = (text: string, x: number, y: number, more?: object) =>
  label({
    text,
    font: 'HuaKang',
    fontSize: 60,
    color: '#ffffff',
    stroke: 3,
    strokeColor: '#c2570f',
    ...centred,
    x,
    y,
    ...more,
  })

type Button = readonly [x: number, y: number, skin?: string, scale?: number]

const button = (name: string, [x, y, skin = '', scale = 1]: Button, usual: string) =>
  image({ var: name, name, skin: file(skin || usual), ...centred, x, y, scaleX: scale, scaleY: scale }, [
    script('components/Quibo_ScaleButton'),
  ])

/** To confirm, to clear the board, to take the last tile back. */
export const buttons = (over: Button, reset: Button, undo: Button) => [
  button('btnOver', over, 'config_share/sd1_button_01'),
  button('btnReset', reset, 'config_share/sd1_button_02'),
  button('btnChe', undo, 'config_share/back1'),
]
