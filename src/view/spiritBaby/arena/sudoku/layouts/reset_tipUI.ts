/*
 * Lays out the question whether the board shall be reset: a mask, and above it a framed box with
 * the text and two buttons. One helper builds both buttons and keeps the name it is given as a
 * literal type, so that the page class knows btnNo and btnYes as fields.
 */
import { box, image, label, pageLayout, script, view } from '../../../../../engine'
import { centred, whole } from '../boards/parts'
import { art } from '../constants'

const dir = `${art}/config_share`

/** The word stands there twice: the lighter one is the edge of the other. */
const answer = <const V extends string>(
  name: V,
  plate: string,
  text: string,
  color: string,
  x: number,
  y: number,
  width: number,
) => {
  // Shared, so that the two labels differ in colour and height only. The coloured one comes second
  // and sits two pixels higher (-5 against -3), which leaves a white rim below it.
  const word = { text, fontSize: 50, bold: true, centerX: 0 } as const
  return image({ var: name, skin: `${dir}/${plate}.png`, ...centred, x, y, width, height: 115 }, [
    label({ ...word, color: '#ffffff', centerY: -3 }),
    label({ ...word, color, centerY: -5 }),
    script('components/Quibo_ScaleButton'),
  ])
}

export class reset_tipUI extends pageLayout(
  'spiritBaby.arena.sudoku_game.reset_tip',
  view({}, [
    image({ skin: `${dir}/img_mask.png`, ...whole }),
    box({ runtime: 'win_runTime', width: 961, height: 510, centerX: 0, centerY: 0 }, [
      image({ skin: `${dir}/tanchuangkuang.png`, sizeGrid: '60,60,60,60', width: 944, height: 487, centerX: 0 }),
      label({
        ...{ text: '确定重置么?', fontSize: 58, centerX: 0, y: 147 },
        ...{ color: '#ffffff', stroke: 10, strokeColor: '#f2701d' },
      }),
      answer('btnNo', 'gy_btn_blue', '取消', '#1d5f8c', 281, 338, 339),
      answer('btnYes', 'gy_btn_yellow2', '确定', '#8a4a24', 677, 339, 341),
    ]),
  ]),
) {}
