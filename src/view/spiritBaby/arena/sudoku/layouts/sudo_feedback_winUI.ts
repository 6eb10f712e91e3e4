/*
 * Lays out the verdict on a board: a dimmed ground, and in the middle a light with a picture over
 * it. The picture has no skin here, since it differs for a right and a wrong board.
 */
import { box, image, pageLayout, view } from '../../../../../engine'
import { dim } from '../../../layouts/popup'
import { art } from '../constants'

const dir = `${art}/config_share`
const centred = { anchorX: 0.5, anchorY: 0.5 } as const

export class sudo_feedback_winUI extends pageLayout(
  'spiritBaby.arena.sudoku_game.sudo_feedback_win',
  view({}, [
    image({ var: 'bg', ...dim }),
    box({ var: 'board', runtime: 'win_runTime', ...centred, centerX: 0, centerY: 0, width: 751, height: 630 }, [
      image({ var: 'light', skin: `${dir}/img_light.png`, ...centred, x: 375, y: 300, scaleX: 1.5, scaleY: 1.5 }),
      image({ var: 'pic', ...centred, x: 375, y: 300, scaleX: 1.1, scaleY: 1.1 }),
    ]),
  ]),
) {}
