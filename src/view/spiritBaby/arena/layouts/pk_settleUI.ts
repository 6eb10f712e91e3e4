/*
 * Lays out the result page of an arena game: a dimmed ground and, centred on it, a board with
 * score, count, time, a hint and a confirm button. Nothing here reacts to taps. The `var` names
 * are the handles through which the extending page class, `pk_settle`, fills texts and listens to
 * the button.
 */
import { box, image, label, pageLayout, view } from '../../../../engine'
import { dim, onFace, pressable } from '../../layouts/popup'

const dir = 'spiritBaby/arena/pk_settle/image'
const brown = '#8a4a24'

/**
 * `labFen` and `imgAgain` share the score plate, so `pk_settle` shows just one of them. With a
 * score of 0 the text 999分 is never overwritten; the label is hidden instead.
 */
export class pk_settleUI extends pageLayout(
  'spiritBaby.arena.pk_settle',
  view({}, [
    image(dim),
    box({ var: 'all', runtime: 'win_runTime', width: 829, height: 775, centerX: 0, centerY: 0 }, [
      image({ skin: `${dir}/img_board.png`, centerX: 0, centerY: 22 }),
      image({ skin: `${dir}/img_top.png`, centerX: 0, centerY: -308 }),
      image({ skin: `${dir}/img_title.png`, centerX: 0, centerY: -225 }),
      image({ skin: `${dir}/img_score.png`, centerX: 0, centerY: -61 }, [
        label({
          var: 'labFen',
          text: '999分',
          left: 0,
          right: 0,
          top: 0,
          bottom: 0,
          align: 'center',
          valign: 'middle',
          fontSize: 96,
          color: '#ffffff',
          stroke: 8,
          strokeColor: '#c2570f',
        }),
        image({ var: 'imgAgain', skin: `${dir}/img_again.png`, centerX: 0, centerY: 0, visible: false }),
      ]),
      label({ var: 'labCount', text: '通过:', x: 130, y: 446, fontSize: 38, color: brown }),
      label({ var: 'labTime', text: '用时:', right: 130, y: 446, align: 'right', fontSize: 38, color: brown }),
      label({
        var: 'tips',
        text: '丰厚奖励将在本周末按排名进行发放',
        centerX: 0,
        y: 516,
        fontSize: 28,
        color: '#a5805a',
      }),
      pressable('btnGet', `${dir}/btn_ok.png`, { width: 250, height: 100, centerX: 0, centerY: 253 }, [
        label({ ...onFace, text: '确定', fontSize: 44, stroke: 6, strokeColor: '#c2570f' }),
      ]),
    ]),
  ]),
) {}
