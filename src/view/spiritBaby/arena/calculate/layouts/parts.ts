import { box, type Element, fontClip, image, label, script, view } from '../../../../../engine'
import { pictures as dir } from '../GameMode'

/** What the questions' screens have in common. Places are those of a scene of 2048 by 1536 points. */

export type Place = readonly [x: number, y: number]

export const skin = (name: string): string => `${dir}/${name}.png`
export const whole = { width: 2048, height: 1536, mouseThrough: true } as const
export const centred = { anchorX: 0.5, anchorY: 0.5 } as const
export const WHITE = 'jsdr_zt_shuzibai120'

/** Boards under the title, by the levels' colours, with the speaker and the title on each. */
// biome-ignore format: a table
const boards = {
  sky: { picture: 'jsdr_kz_floor_timu', x: 396, y: 434, width: 1330, height: 124,
    sound: [403, 494], title: { x: 455, y: 457, align: 'center' } },
  leaf: { picture: 'jsdr_floor_timu', x: 377, y: 438, width: 1312, height: 115,
    sound: [379, 493], title: { x: 455, y: 457, align: 'left' } },
  orange: { picture: 'jsdr_cz_floor_timu', x: 328, y: 393, width: 1384, height: 175,
    sound: [408, 473], title: { x: 484, y: 437, align: 'left' } },
  plum: { picture: 'jsdr_db_floor_timu', x: 344, y: 422, width: 1348, height: 139,
    sound: [406, 481], title: { x: 482, y: 445, align: 'center' } },
} as const

/** Margins that keep their size when a plate is stretched: top, right, bottom, left. */
const margins: Record<string, string> = {
  jsdr_kz_floor_timu: '0,90,0,27',
  jsdr_floor_timu: '0,26,0,23',
  jsdr_cz_floor_timu: '0,49,0,148',
  jsdr_db_floor_timu: '',
  jsdr_floor_fense: '35,40,52,37',
  jsdr_floor_lvse: '30,43,58,35',
  jsdr_floor_chengse: '37,40,52,36',
  jsdr_floor_lanse: '32,38,54,41',
  jsdr_kz_floor_tiankong: '19,20,18,18',
  jsdr_floor_shenlv: '19,20,17,17',
  jsdr_kz_floor_lv: '55,51,54,49',
  jsdr_kz_floor_lan: '47,52,58,47',
  jsdr_icon_dian1: '23,26,29,25',
  jsdr_cz_border_di1: '29,37,33,33',
  jsdr_hb_border_di: '28,34,32,24',
  jsdr_kz_border_sanxuanyi3: '27,37,42,32',
  jsdr_bg_shuweiqi1: '10,0,31,0',
}

/** A picture that stretches between its margins. */
const plate = (name: string) => ({ skin: skin(name), sizeGrid: margins[name] ?? '46,46,54,46' })

export type Look = keyof typeof boards

const font = 'HuaKang'

/** The word stands there twice: the white one is the edge of the other. */
const next = (green: boolean, [x, y]: Place) => {
  const word = { text: '下一题', font, fontSize: 50 } as const
  return image(
    {
      var: 'nextLeveBtn',
      skin: skin(green ? 'gy_btn_green' : 'gy_btn_blue'),
      ...centred,
      x,
      y,
      width: 338,
      height: 115,
      sizeGrid: '52,69,59,74',
    },
    [
      label({ ...word, color: '#ffffff', x: 92, y: 28 }),
      label({ ...word, color: green ? '#22670d' : '#2f6b93', x: 91, y: 27 }),
      script('components/Quibo_ScaleButton'),
    ],
  )
}

interface Apart {
  /** What comes down from behind the title's board. */
  behind?: readonly Element[]
  green?: boolean
  button?: Place
}

export function screen(
  look: Look,
  child: readonly Element[],
  { behind = [], green = look === 'leaf', button = [1744, 1189] }: Apart = {},
): Element<'View', object> {
  const { picture, x, y, width, height, sound, title } = boards[look]
  return view({ mouseThrough: true }, [
    box({ var: 'all', ...whole }, [
      ...behind,
      image({ ...plate(picture), x, y, width, height }),
      ...child,
      next(green, button),
      image({ var: 'soundBtn', skin: skin('jsdr_icon_laba'), ...centred, x: sound[0], y: sound[1] }, [
        script('components/Quibo_ScaleButton'),
      ]),
      label({
        var: 'titleLab',
        ...title,
        width: 1186,
        height: 72,
        valign: 'middle',
        wordWrap: true,
        font,
        fontSize: 32,
        color: '#ffffff',
      }),
    ]),
  ])
}

/** A picture with its corners kept, around a centre. */
export const tile = (name: string, [x, y]: Place, width: number, height: number, more: object = {}) =>
  image({ ...plate(name), ...centred, x, y, width, height, ...more })

/** A number on its plate, which hangs on a ribbon from behind the title. */
export type Hung = readonly [x: number, y: number, plate: number, ribbon: number, length: number]

/** A ribbon is the left edge of its picture. */
export const hanging = (colour: string, [x, , plate, ribbon, length]: Hung, width: number) => [
  tile(`jsdr_floor_${colour}`, [x, plate + 87], width, 174),
  image({ skin: skin(`jsdr_floor_${colour}1`), x: x - 9, y: ribbon, width: 48, height: length }),
]

export const sign = (name: string | undefined, picture: string, [x, y]: Place) =>
  image({ ...(name && { var: name }), skin: skin(picture), ...centred, x, y })

export const number = (name: string, [x, y]: Place, glyphs = WHITE, more: object = {}) =>
  fontClip({ var: name, skin: skin(glyphs), sheet: '0123456789', ...centred, align: 'center', x, y, ...more })

/** Under all cells, and left of the button that ends the question. */
export const digitKeys = box({ runtime: 'VxBaseKeyboard', pattern: 1, camp: -1, docked: true, x: 18, y: 1130 })
/** The keys come up under the cell that is tapped, beside the button or above it. */
export const signKeys = box({ runtime: 'VxBaseKeyboard', pattern: 2, camp: -1 })

export const DARK_CELL = { face: 'jsdr_floor_shenlv' }

/** A cell for the answer. */
export const cell = (
  [x, y]: Place,
  place: number,
  { face = 'jsdr_kz_floor_tiankong', ...more }: { face?: string; sheet?: string; fontClipSkin?: string } = {},
) => {
  const width = place === 1 ? 144 : 213
  return box(
    {
      runtime: 'VxInputImage',
      width,
      height: 144,
      x,
      y,
      place,
      camp: -1,
      arrowDirection: 1,
      fontClipSkin: skin(WHITE),
      ...more,
    },
    [image({ ...plate(face), width: width - 2, height: 142 })],
  )
}

export const signCell = (at: Place) => cell(at, 1, { ...DARK_CELL, sheet: '<>=', fontClipSkin: skin('jsdr_fh') })

export const answers = (cells: readonly Element[]) => box({ var: 'inputBox', runtime: 'InputBox' }, cells)

/** A card to choose; the whole of it takes the tap. */
export const card = (i: number, face: string, glyphs: string, [x, y]: Place) =>
  box({ runtime: 'SelectableObj', width: 195, height: 145, x, y }, [
    image({ var: `an${i}`, skin: skin(face), width: 195, height: 141 }, [
      number(`ans${i}`, [98, 67], glyphs, { scaleX: 0.9, scaleY: 0.9 }),
    ]),
  ])

export const choice = (cards: readonly Element[]) => box({ runtime: 'SelectBox', upperLimit: 1 }, cards)
