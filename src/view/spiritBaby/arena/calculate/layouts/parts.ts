import { box, type Element, fontClip, image, label, script, view } from '../../../../../engine'
import { pictures as dir } from '../GameMode'

/** What the questions' screens have in common. Places are those of a scene of 2048 by 1536 points. */

export type Place = readonly [x: number, y: number]

export const skin = (name: string): string => `${dir}/${name}.png`
export const whole = { width: 2048, height: 1536, mouseThrough: true } as const
export const centred = { anchorX: 0.5, anchorY: 0.5 } as const
export const WHITE = 'jsdr_zt_shuzibai120'

/** Boards under the title, by the levels' colours. */
const boards = {
  sky: { picture: 'jsdr_kz_floor_timu', x: 396, y: 434, width: 1330, height: 124, ink: '#2f86bd', sound: [455, 494] },
  leaf: { picture: 'jsdr_floor_timu', x: 377, y: 438, width: 1312, height: 115, ink: '#3d8a2c', sound: [440, 493] },
  orange: {
    picture: 'jsdr_cz_floor_timu',
    x: 328,
    y: 420,
    width: 1384,
    height: 135,
    ink: '#c2570f',
    sound: [400, 485],
  },
  plum: { picture: 'jsdr_db_floor_timu', x: 344, y: 422, width: 1348, height: 139, ink: '#7659c2', sound: [416, 489] },
} as const

export type Look = keyof typeof boards

const next = (green: boolean) =>
  image(
    {
      var: 'nextLeveBtn',
      skin: skin(green ? 'gy_btn_green' : 'gy_btn_blue'),
      ...centred,
      x: 1744,
      y: 1189,
      width: 338,
      height: 115,
      sizeGrid: '52,69,59,74',
    },
    [
      label({
        text: '下一题',
        fontSize: 56,
        color: '#ffffff',
        stroke: 6,
        strokeColor: green ? '#3d8a2c' : '#2f86bd',
        centerX: 0,
        centerY: -5,
      }),
      script('components/Quibo_ScaleButton'),
    ],
  )

export function screen(look: Look, child: readonly Element[], green = look === 'leaf'): Element<'View', object> {
  const { picture, x, y, width, height, ink, sound } = boards[look]
  return view({ mouseThrough: true }, [
    box({ var: 'all', ...whole }, [
      ...child,
      image({ skin: skin(picture), x, y, width, height, sizeGrid: '50,60,50,60' }, [
        label({
          var: 'titleLab',
          fontSize: 44,
          color: '#ffffff',
          stroke: 5,
          strokeColor: ink,
          left: 120,
          right: 40,
          centerY: -4,
          align: 'center',
        }),
      ]),
      image({ var: 'soundBtn', skin: skin('jsdr_icon_laba'), ...centred, x: sound[0], y: sound[1] }, [
        script('components/Quibo_ScaleButton'),
      ]),
      next(green),
    ]),
  ])
}

/** A picture with its corners kept, around a centre. */
export const tile = (name: string, [x, y]: Place, width: number, height: number, more: object = {}) =>
  image({ skin: skin(name), ...centred, x, y, width, height, sizeGrid: '46,46,54,46', ...more })

/** A plate on a strip that comes down from behind the title. */
export const hanging = (look: Look, colour: string, [x, y]: Place, width: number) => {
  const { y: top, height } = boards[look]
  const from = top + height / 2
  return [
    tile(`jsdr_floor_${colour}`, [x, y], width, 174),
    image({ skin: skin(`jsdr_floor_${colour}1`), x: x - 24, y: from, width: 48, height: y - 65 - from }),
  ]
}

export const sign = (name: string | undefined, picture: string, [x, y]: Place) =>
  image({ ...(name && { var: name }), skin: skin(picture), ...centred, x, y })

export const number = (name: string, [x, y]: Place, glyphs = WHITE, more: object = {}) =>
  fontClip({ var: name, skin: skin(glyphs), sheet: '0123456789', ...centred, align: 'center', x, y, ...more })

/** Under all cells, and left of the button that ends the question. */
export const digitKeys = box({ runtime: 'VxBaseKeyboard', pattern: 1, camp: -1, docked: true, x: 18, y: 1130 })
/** They come up under the cell that is tapped, beside the button or above it. */
export const signKeys = box({ runtime: 'VxBaseKeyboard', pattern: 2, camp: -1 })

export const DARK_CELL = { face: 'jsdr_floor_shenlv' }

/** A cell for the answer. */
export const cell = (
  [x, y]: Place,
  place: number,
  { face = 'jsdr_kz_floor_tiankong', ...more }: { face?: string; sheet?: string; fontClipSkin?: string } = {},
) =>
  box(
    {
      runtime: 'VxInputImage',
      width: place === 1 ? 142 : 213,
      height: 144,
      x,
      y,
      place,
      camp: -1,
      arrowDirection: 1,
      fontClipSkin: skin(WHITE),
      ...more,
    },
    [image({ skin: skin(face), left: 0, right: 0, top: 0, bottom: 0, sizeGrid: '46,46,54,46' })],
  )

export const signCell = (at: Place) => cell(at, 1, { ...DARK_CELL, sheet: '<>=', fontClipSkin: skin('jsdr_fh') })

export const answers = (cells: readonly Element[]) => box({ var: 'inputBox', runtime: 'InputBox' }, cells)

/** A card to choose; the whole of it takes the tap. */
export const card = (i: number, face: string, glyphs: string, [x, y]: Place) =>
  box({ runtime: 'SelectableObj', width: 195, height: 145, x, y }, [
    image({ var: `an${i}`, skin: skin(face), left: 0, right: 0, top: 0, bottom: 0, sizeGrid: '46,46,54,46' }, [
      number(`ans${i}`, [97, 68], glyphs),
    ]),
  ])

export const choice = (cards: readonly Element[]) => box({ runtime: 'SelectBox', upperLimit: 1 }, cards)
