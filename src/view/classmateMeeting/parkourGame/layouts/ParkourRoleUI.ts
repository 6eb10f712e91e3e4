/*
 * Lays out one runner with its shadow, a plate for rank and name above the head, and the signs
 * that may appear there. Everything is placed around the origin, mostly at negative y, so whoever
 * places the runner only sets where it stands.
 */
import '../../../../components/VxSkeleton'
import { box, image, label, pageLayout, view } from '../../../../engine'
import { animations, pictures } from '../../people'

/**
 * Shared by body and bodyEnd, so that both figures have the same size and place and one can take
 * over from the other without a jump. Only body is visible at first.
 */
const figure = { runtime: 'VxSkeleton', scaleX: 0.18, scaleY: 0.18, y: -7 } as const

/** The figure's feet are at the origin. */
export class ParkourRoleUI extends pageLayout(
  'classmateMeeting.parkourGame.ParkourRole',
  view({ mouseEnabled: false }, [
    image({ skin: `${pictures}/img_role_name_bg.png`, x: -86, y: -217 }, [
      label({
        var: 'txtRankAndName',
        fontSize: 22,
        bold: true,
        color: '#FFEF71',
        align: 'center',
        overflow: 'shrink',
        width: 160,
        height: 28,
        x: 6,
        y: 5,
      }),
      image({ var: 'iconClass', skin: `${pictures}/icon_tongban.png`, x: 150, visible: false }),
    ]),
    image({ skin: `${pictures}/img_shadow.png`, anchorX: 0.5, y: -18 }),
    box({ var: 'body', ...figure, curAniName: 'stand' }),
    box({ var: 'bodyEnd', ...figure, visible: false }),
    image({ var: 'crown', skin: `${pictures}/img_crown.png`, anchorX: 0.5, anchorY: 1, y: -212, visible: false }),
    image({
      var: 'tanHao',
      skin: `${pictures}/img_tan_hao.png`,
      anchorX: 0.5,
      anchorY: 1,
      x: -1,
      y: -217,
      visible: false,
    }),
    box({ var: 'skRight', runtime: 'VxSkeleton', url: `${animations}/eff_answer_right.sk`, y: -297 }),
  ]),
) {}
