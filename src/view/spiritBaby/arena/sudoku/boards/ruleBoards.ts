import { box, type Element, fontClip, image } from '../../../../../engine'
import { board, file, type Place, title } from './parts'

/** Boards whose cells have a ground of their own: for signs between the cells, for odd and even, for cages. */

const ten = '1234567890'

export interface Setting {
  n: number
  /** Background, decoration, title and buttons. */
  behind: readonly Element[]
  /** Middles of the cells. */
  cells: readonly Place[]
  /** Set where it differs from `measures`. */
  cellSize?: readonly [width: number, height: number]
  groundSize?: readonly [width: number, height: number]
  homes: readonly Place[]
  tileScale?: number
}

/** What the number of cells in a row decides. */
const measures = {
  3: { cell: 190, scale: 1, digit: 1, ground: 190 },
  4: { cell: 114, scale: 1.2, digit: 0.8, ground: 116 },
  5: { cell: 114, scale: 1, digit: 0.8, ground: 116 },
  6: { cell: 93, scale: 1, digit: 1, ground: 93 },
}
const measure = (n: number) => measures[n as keyof typeof measures]

const area = { x: 507, y: 495, width: 638, height: 640 } as const

const play = (name: string, over: readonly Element[], boxes: boolean, setting: Setting) => {
  const { n, behind, cells, homes, tileScale } = setting
  const { cell, scale, digit } = measure(n)
  board(name, [...behind, ...over], {
    cells: {
      places: cells,
      size: setting.cellSize ?? [cell, cell],
      scale,
      digit: { skin: 'config_share/sd_pic_33_44_55_66', sheet: ten, scale: digit },
      boxes,
    },
    tiles: {
      homes,
      size: [106, 104],
      scale: tileScale,
      digit: { skin: 'config_share/sd_pic_33_44_55_66xz', sheet: ten, scale: digit },
    },
  })
}

/** Odd-even sudoku puts its own name there. */
export const inequalityTitle = (x: number, y: number, width: number, strokeColor: string) =>
  title('不等号数独', x, y, { var: 'labMu', width, height: 50, align: 'center', fontSize: 50, strokeColor })

/** Odd-even sudoku gives the grounds other pictures. */
export const inequalityBoard = (round: number, setting: Setting, skin: string, grounds: readonly Place[]) => {
  const { n } = setting
  const { ground, scale } = measure(n)
  const [width, height] = setting.groundSize ?? [ground, ground]
  const one = { name: 'bgSsa', skin: file(skin), width, height, scaleX: scale, scaleY: scale }
  play(
    `inequality_${n}_${round}`,
    [
      box(
        { var: 'bgBox', ...area },
        grounds.map(([x, y]) => image({ ...one, x, y })),
      ),
      box({ var: 'boxAreaImg' }),
    ],
    n === 4,
    setting,
  )
}

interface Cages {
  places: readonly Place[]
  /** Until a puzzle gives each cage its colour. */
  skin?: string
  sums: string
  sumAt: Place
}

export const killerBoard = (round: number, setting: Setting, { places, skin, sums, sumAt: [left, top] }: Cages) => {
  const { n } = setting
  const { ground: size, scale } = measure(n)
  const colour = { name: 'bgSsa', skin: skin && file(skin), width: size, height: size, centerX: 0, centerY: 0 }
  const sum = { name: 'fontson', skin: file(sums), sheet: ten, value: '1', x: left, y: top }
  play(
    `killer_${n}_${round}`,
    [
      box(
        { var: 'boxAreaImg', ...area },
        places.map(([x, y]) =>
          box({ x, y, width: size, height: size, scaleX: scale, scaleY: scale }, [image(colour), fontClip(sum)]),
        ),
      ),
    ],
    n === 6,
    setting,
  )
}
