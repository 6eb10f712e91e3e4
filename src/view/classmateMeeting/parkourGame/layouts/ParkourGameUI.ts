/*
 * Lays out the race page in layers, from back to front: the scenery, the track with its four
 * lanes, the panels for actions and numbers, and then the overlays for the start, the end, the
 * advert and the pause. Lanes, lines and runners lie in one box, boxMap, so moving it keeps them
 * in step. The overlays start hidden and fill the page, each with a dark cover beneath its
 * content.
 */
import '../../../../components/VxSkeleton'
import { box, button, image, label, pageLayout, view } from '../../../../engine'
import { badge, closeMark, dim, ink, orangeButton, press, sheet, yellowButton } from '../../../common/layouts/look'
import { animations, pictures } from '../../people'
import type { GameActionPanel } from '../GameActionPanel'
import type { SubjectPanel } from '../SubjectPanel'
import { BLOCK, END_BLOCK, START_BLOCK } from '../track'
import { advert } from './advert'

/**
 * Ties the runtime names to their classes, so that actionPanel and subject have the panels' own
 * members on the page. The keys must be the very strings given as runtime in the layout below. The
 * imports are types only and load neither class.
 */
declare module '../../../../engine/display/elements' {
  interface Runtimes {
    'view/classmateMeeting/parkourGame/GameActionPanel': GameActionPanel
    'view/classmateMeeting/parkourGame/SubjectPanel': SubjectPanel
  }
}

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const
/**
 * One description is used in the boxes for start, end and pause, so a change of its darkness shows
 * in all three. It must come first in its box, or it would lie over the content.
 */
const cover = image({ ...dim, alpha: 0.7 })
const centred = { anchorX: 0.5, anchorY: 0.5, centerX: 0 } as const
const words = { bold: true, color: ink, align: 'center', centerX: 0 } as const
/**
 * Both buttons of the pause share this. With their middles at -130 and 130 and a width of 197, a
 * gap of 63 is left between them.
 */
const choice = { anchorX: 0.5, anchorY: 0.5, y: 309, width: 197 } as const

/**
 * Each lane begins 110 below the one before and 36 or 37 further right, which makes the track
 * slant. The paths and the boxes of the runners both take their places from this list, so a runner
 * and its blocks share an origin. The order counts as well: lineAt starts from the first entry.
 */
const lanes = [
  { x: -140, y: 133 },
  { x: -103, y: 243 },
  { x: -66, y: 353 },
  { x: -30, y: 463 },
] as const

/** Lines lie across all lanes. */
const lineAt = (block: number) => ({ x: lanes[0].x + (block - 1) * BLOCK.x, y: (block - 1) * BLOCK.y + lanes[0].y / 2 })

export class ParkourGameUI extends pageLayout(
  'classmateMeeting.parkourGame.ParkourGame',
  view({}, [
    box(
      { var: 'boxMapBg' },
      [1, 2, 1, 2].map((number) => image({ skin: `${pictures}/game_bg_${number}.jpg` })),
    ),
    box({ height: 750, centerY: 70 }, [
      box({ var: 'boxMap' }, [
        box({ var: 'boxPath1', ...lanes[0] }),
        box({ var: 'boxPath2', ...lanes[1] }),
        box({ var: 'boxPath3', ...lanes[2] }),
        box({ var: 'boxPath4', ...lanes[3] }),
        image({ var: 'startLine', skin: `${pictures}/startLine.png`, ...lineAt(START_BLOCK), visible: false }),
        image({ var: 'endLine', skin: `${pictures}/endLine.png`, ...lineAt(END_BLOCK - 7) }),
        box(
          { var: 'boxRoles' },
          lanes.map((lane) => box(lane)),
        ),
      ]),
    ]),
    box({ var: 'actionPanel', runtime: 'view/classmateMeeting/parkourGame/GameActionPanel', ...whole }),
    box({ var: 'subject', runtime: 'view/classmateMeeting/parkourGame/SubjectPanel', centerX: 0, bottom: 0 }),
    box({ var: 'boxReady', ...whole, visible: false }, [cover, image({ var: 'imgReady', ...centred, centerY: 0 })]),
    image({ var: 'btnPause', skin: `${pictures}/btnPause.png`, top: 20, left: 20 }, press),
    image({ var: 'imgEndNum', ...centred, centerY: -100, visible: false, mouseEnabled: false }),
    box({ var: 'boxEnd', ...whole, visible: false }, [
      cover,
      box({ width: 119, height: 20, centerX: 0, centerY: 0 }, [
        box({ var: 'skResult', runtime: 'VxSkeleton', url: `${animations}/eff_fight_finish.sk`, x: 59 }),
        image({ var: 'imgContinue', centerX: 0, y: 200, visible: false }),
      ]),
    ]),
    advert('boxTipsInner', '想要轻松过关？那就来学运算思维吧!'),
    box({ var: 'boxPause', ...whole, visible: false }, [
      cover,
      image({ ...sheet, centerY: 0, width: 667, height: 385 }, [
        badge,
        label({ ...words, text: '温馨提示', fontSize: 36, width: 333, centerY: -102 }),
        label({ ...words, text: '比赛正在进行，确定要退出吗？', fontSize: 24, width: 435, centerY: 0 }),
        button(
          { var: 'btnLevel', ...yellowButton, ...choice, sizeGrid: '34,34,42,35', label: '退出', centerX: -130 },
          press,
        ),
        button({ var: 'btnContinue', ...orangeButton, ...choice, label: '继续比赛', centerX: 130 }, press),
        image({ var: 'btnCloseBoxPause', skin: closeMark.skin, anchorX: 0.5, anchorY: 0.5, x: 645, y: 23 }, press),
      ]),
    ]),
  ]),
) {}
