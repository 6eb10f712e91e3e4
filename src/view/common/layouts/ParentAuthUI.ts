/*
 * Lays out the parent gate: two factors, two places for the digits of their product, a key to
 * delete and ten number keys. The keys are built from their digits and handed to `_box_option` as
 * children, so that a child's index is its digit. `passGate` in the fixture relies on this when it
 * taps the answer.
 */
import { box, button, image, label, pageLayout, script, view } from '../../../engine'
import { dim, ink } from './look'

const folder = 'pages/parentAuth/image'
/**
 * The whole sum hangs on this height: factors, signs, answer places and the delete key are offset
 * from it and move together.
 */
const ROW = 104

/**
 * Shared by factors and answers, so that all numbers of the sum look alike.
 */
const digit = { text: '99', fontSize: 64, bold: true, color: ink, centerX: 0, centerY: 0 } as const

/** "1" to "5" above, "6" to "0" below; the order of the children is that of the digits. */
const keys = Array.from({ length: 10 }, (_, value) => {
  // Moves 0 behind 9: the digit 1 gets place 0 at (60, 50), 6 gets place 5 at (60, 162), and 0
  // gets place 9 at (604, 162).
  const place = (value + 9) % 10
  return button({
    runtime: 'ScaleButton',
    skin: `${folder}/btn_key.png`,
    label: String(value),
    labelSize: 52,
    labelBold: true,
    labelColor: '#ffffff',
    labelStroke: 6,
    labelStrokeColor: '#b9750f',
    labelPadding: '0,0,10,0',
    x: 60 + (place % 5) * 136,
    y: 50 + Math.floor(place / 5) * 112,
  })
})

export class ParentAuthUI extends pageLayout(
  'common.ParentAuth',
  view({}, [
    image({ ...dim, alpha: 0.6 }),
    image({ skin: `${folder}/img_bg.png`, centerX: 120, centerY: -10 }, [
      image({ skin: `${folder}/img_role.png`, x: -292, y: 132 }),
      image({ skin: `${folder}/img_num_bg.png`, x: 72, y: ROW + 42 }, [label({ var: '_num1', ...digit })]),
      image({ skin: `${folder}/img_multiply.png`, x: 190, y: ROW + 32 }),
      image({ skin: `${folder}/img_num_bg.png`, x: 272, y: ROW + 42 }, [label({ var: '_num2', ...digit })]),
      image({ skin: `${folder}/img_equal.png`, x: 392, y: ROW + 32 }),
      image({ var: 'imgAnswerBg1', skin: `${folder}/img_answer_bg.png`, x: 490, y: ROW + 42 }, [
        label({ var: 'labAnswer1', ...digit }),
      ]),
      image({ var: 'imgAnswerBg2', skin: `${folder}/img_answer_bg.png`, x: 582, y: ROW + 42 }, [
        label({ var: 'labAnswer2', ...digit }),
      ]),
      button({ var: '_bt_delete', skin: `${folder}/btn_delete.png`, x: 688, y: ROW + 48 }, [
        script('components/Quibo_ScaleButton'),
      ]),
      box({ var: '_box_option', width: 664, height: 212, centerX: 0, y: 282 }, keys),
      button({ var: '_bt_close', runtime: 'ScaleButton', skin: 'common/image/bt_close.png', x: 842, y: 50 }),
    ]),
  ]),
) {}
