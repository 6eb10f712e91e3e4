/*
 * Describes the class room page as a tree of nodes in two layers. Behind lies a room wider than
 * the screen in a panel that scrolls sideways; in front is a fixed layer with the class name, news
 * ticker, faces, race button, ranking and close button. Nodes with a var become typed fields,
 * through which the page class reaches them, so renaming one here breaks its users.
 */
import { box, htmlText, image, label, pageLayout, panel, script, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { pictures } from '../../people'
import type { RankingList } from '../../RankingList'

/**
 * Ties the runtime name to its class, so that the field ranking_list has the type RankingList. The
 * import is for types only and loads nothing.
 */
declare module '../../../../engine/display/elements' {
  interface Runtimes {
    'view/classmateMeeting/RankingList': RankingList
  }
}

const title = { fontSize: 30, bold: true, color: '#AB5400', centerY: 0 } as const

/**
 * The const type parameters keep the three names as literal types; as plain strings they would not
 * give the page typed fields. The second line starts at y 42, just below the 42 high panel, where
 * the ticker expects the waiting line.
 */
const line = <const B extends string, const T extends string, const G extends string>(
  boxName: B,
  textName: T,
  good: G,
  y: number,
) =>
  box({ var: boxName, width: 730, height: 42, y }, [
    htmlText({ var: textName, width: 650, height: 42, fontSize: 24, color: '#ffffff' }),
    image({ var: good, skin: `${pictures}/icon_good.png`, x: 670, width: 40, height: 42 }, [
      label({
        text: '',
        fontSize: 18,
        bold: true,
        color: '#FF8416',
        stroke: 2,
        strokeColor: '#ffffff',
        x: 19,
        bottom: 0,
      }),
    ]),
  ])

/**
 * Several numbers depend on each other. The two pictures of 1334 make up the width of 2668, and
 * box_position leaves 328 free on either side. Faces stand 72 apart, the last ending at 504 + 42 =
 * 546, the width of list_face; their touch areas are 72 wide, so they meet without gaps. The
 * ranking starts at -285 with a width of 360, so 75 stay in view. The full-size box_container has
 * mouseThrough, or it would keep touches from the room behind it.
 */
export class ClassmateMeetingHomePanelUI extends pageLayout(
  'classmateMeeting.ClassmateMeetingHomePanel',
  view({}, [
    panel({ var: 'panel_bg', left: 0, right: 0, top: 0, bottom: 0, hScrollBarSkin: '' }, [
      box({ var: 'box_all_role', width: 2668, top: 0, bottom: 0 }, [
        image({ skin: `${pictures}/bg_0_01.jpg`, width: 1334, top: 0, bottom: 0 }),
        image({ skin: `${pictures}/bg_0_02.jpg`, x: 1334, width: 1334, top: 0, bottom: 0 }),
        box({ var: 'box_position', x: 328, width: 2012, height: 360, bottom: 105, mouseThrough: true }),
      ]),
    ]),
    box({ var: 'box_container', left: 0, right: 0, top: 2, bottom: 0, mouseThrough: true }, [
      image({ skin: `${pictures}/bg_7.png`, centerX: 0, y: 17, width: 516, height: 96 }, [
        box({ var: 'box_classname', height: 45, centerX: 0, y: 19, visible: false }, [
          label({ var: 'className', ...title }),
          label({ var: 'lab_online_c', ...title, anchorX: 0.5, anchorY: 0.5 }),
          label({ var: 'lab_total', ...title, text: '/30)' }),
        ]),
      ]),
      image({ skin: 'common/image/img_bg_black.png', alpha: 0.2, centerX: 0, y: 118, width: 850, height: 42 }),
      box({ centerX: 0, y: 118, width: 850, height: 42 }, [
        image({ var: 'img_laba', skin: `${pictures}/icon_laba.png`, x: 40, centerY: 0, width: 30, height: 27 }),
        panel({ var: 'panel_lab_flow', x: 90, width: 730, height: 42 }, [
          line('box_interflow_0', 'lab_interflow_0', 'good_0', 0),
          line('box_interflow_1', 'lab_interflow_1', 'good_1', 42),
        ]),
      ]),
      image({ skin: `${pictures}/bg_1.png`, centerX: 0, bottom: 0, width: 875, height: 99 }, [
        box(
          { var: 'list_face', width: 546, height: 42, centerX: 0, y: 35 },
          Array.from({ length: 8 }, (_, i) =>
            image({ x: i * 72, width: 42, height: 42 }, [
              box({ renderType: 'hit', x: -15, y: -24, width: 72, height: 90 }),
              script('components/Quibo_ScaleButton'),
            ]),
          ),
        ),
      ]),
      image(
        { var: 'img_start', skin: `${pictures}/img_kousuankupao.png`, width: 179, height: 145, right: 14, bottom: 17 },
        [script('components/Quibo_ScaleButton'), script('components/Ani_breath')],
      ),
      box({ var: 'box_ranking', x: -285, width: 360, height: 475, centerY: 0, mouseThrough: true }, [
        box({ var: 'ranking_list', runtime: 'view/classmateMeeting/RankingList' }),
      ]),
      image({ var: 'btn_close', ...backPlate, left: 22, top: 20 }, backFace),
    ]),
  ]),
) {}
