/*
 * Lays out the award ceremony: the stage and title, a podium with a role and an unfinished stamp
 * for each place, two buttons, and the score board at the right. Children are listed from back to
 * front, so the finish effect lies over the stage and buttons but not over the score board, which
 * follows it.
 */
import '../../../../components/VxSkeleton'
import { box, button, image, label, pageLayout, view } from '../../../../engine'
import { press } from '../../../common/layouts/look'
import { animations, pictures } from '../../people'
import type { GameResultRole } from '../GameResultRole'
import { awardStage } from './awardStage'
import { blue, yellow } from './buttons'
import { podium } from './podium'

/**
 * Maps the runtime name used for the roles to its class, for the type checker only.
 */
declare module '../../../../engine/display/elements' {
  interface Runtimes {
    'view/classmateMeeting/parkourGame/GameResultRole': GameResultRole
  }
}

/**
 * Spread first, so that a label's own settings win: the current score replaces the white with its
 * own colour.
 */
const words = { fontSize: 24, bold: true, color: '#ffffff', centerX: 0 } as const

/**
 * Where the unfinished stamp lies, by place: it is looked up with the same number that names
 * imgUnFinished_1 to imgUnFinished_4.
 */
const stamps = { 1: { x: 12, y: 12 }, 2: { x: 6, y: 12 }, 3: { x: 36, y: 11 }, 4: { x: 3, y: 11 } } as const

/**
 * The light is added for place 1 alone and comes before the role, so it shines from behind.
 */
export class GameResultPanelUI extends pageLayout(
  'classmateMeeting.parkourGame.GameResultPanel',
  view({}, [
    ...awardStage(),
    image({ skin: `${pictures}/title_1.png`, centerX: 0, top: 22 }, [
      label({ text: '颁奖典礼', fontSize: 38, bold: true, color: '#8B522C', centerX: 0, y: 32 }),
    ]),
    podium({ bottom: 120 }, (place) => [
      ...(place === 1 ? [image({ var: 'lightForMine', skin: `${pictures}/img_result_first_light.png`, y: -124 })] : []),
      box({
        var: `role${place}`,
        runtime: 'view/classmateMeeting/parkourGame/GameResultRole',
        x: place % 2 ? -21 : -31,
        y: 36,
      }),
      image({
        var: `imgUnFinished_${place}`,
        skin: `${pictures}/img_un_finished.png`,
        ...stamps[place],
        visible: false,
      }),
    ]),
    box({ var: 'boxBtns', centerX: 0, bottom: 28, width: 502, height: 86 }, [
      box({ var: 'boxBtnContinue', width: 202, height: 86 }, [
        button({ var: 'btnContinue', ...blue, y: 3, label: '继续' }, press),
      ]),
      box({ var: 'boxBtnShare', x: 300, width: 202, height: 86 }, [
        button({ var: 'btnShare', ...yellow, y: 3, label: '炫耀一下' }, press),
      ]),
    ]),
    box({
      var: 'finishSK',
      runtime: 'VxSkeleton',
      url: `${animations}/eff_game_finish.sk`,
      centerX: 0,
      centerY: 0,
      mouseEnabled: false,
    }),
    image({ skin: `${pictures}/img_result_score_panel_bg.png`, right: 0, centerY: -76 }, [
      image({ skin: `${pictures}/img_result_subject_title_bg.png`, x: 41, y: 8 }, [
        label({ ...words, var: 'txtSubject', y: 15 }),
      ]),
      label({ ...words, var: 'txtHistoryBestScore', y: 79 }),
      image({ skin: `${pictures}/img_result_current_score_bg.png`, x: 22, y: 124 }, [
        label({ ...words, var: 'txtCurrentScore', y: 40, color: '#E8821A' }),
      ]),
    ]),
  ]),
) {}
