import '../../../../components/VxSkeleton'
import { box, button, image, label, pageLayout, view } from '../../../../engine'
import { blueButton, press, yellowButton } from '../../../common/layouts/look'
import { animations, pictures } from '../../people'
import type { GameResultRole } from '../GameResultRole'
import { podium } from './podium'

declare module '../../../../engine/display/elements' {
  interface Runtimes {
    'view/classmateMeeting/parkourGame/GameResultRole': GameResultRole
  }
}

const words = { fontSize: 24, bold: true, color: '#ffffff', centerX: 0 } as const

export class GameResultPanelUI extends pageLayout(
  'classmateMeeting.parkourGame.GameResultPanel',
  view({}, [
    image({ skin: `${pictures}/result_bg.jpg`, left: 0, right: 0, top: 0, bottom: 0 }),
    image({ skin: `${pictures}/title_1.png`, centerX: 0, top: 2 }, [
      label({ text: '颁奖典礼', fontSize: 38, bold: true, color: '#8B522C', centerX: 0, y: 26 }),
    ]),
    podium({ bottom: 120 }, (place) => [
      ...(place === 1
        ? [image({ var: 'lightForMine', skin: `${pictures}/img_result_first_light.png`, centerX: 0, y: -330 })]
        : []),
      box({ var: `role${place}`, runtime: 'view/classmateMeeting/parkourGame/GameResultRole', x: 100, y: 26 }),
      image({
        var: `imgUnFinished_${place}`,
        skin: `${pictures}/img_un_finished.png`,
        centerX: 0,
        y: 4,
        visible: false,
      }),
    ]),
    box({ centerX: 0, bottom: 22, width: 530, height: 86 }, [
      box({ var: 'boxBtnContinue', width: 230, height: 86 }, [
        button({ var: 'btnContinue', ...blueButton, label: '继续' }, press),
      ]),
      box({ var: 'boxBtnShare', x: 300, width: 230, height: 86 }, [
        button({ var: 'btnShare', ...yellowButton, label: '炫耀一下' }, press),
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
    image({ skin: `${pictures}/img_result_score_panel_bg.png`, right: 14, centerY: -90 }, [
      label({ ...words, var: 'txtSubject', fontSize: 28, y: 20 }),
      label({ ...words, var: 'txtHistoryBestScore', fontSize: 20, y: 76 }),
      label({ ...words, var: 'txtCurrentScore', y: 118, color: '#FFEF71' }),
    ]),
  ]),
) {}
