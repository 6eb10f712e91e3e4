import '../../../../components/VxSkeleton'
import { box, image, label, pageLayout, view } from '../../../../engine'
import { animations, pictures } from '../../people'

const figure = { runtime: 'VxSkeleton', scaleX: 0.18, scaleY: 0.18 } as const

/** Stands on its origin. */
export class ParkourRoleUI extends pageLayout(
  'classmateMeeting.parkourGame.ParkourRole',
  view({ mouseEnabled: false }, [
    image({ skin: `${pictures}/img_shadow.png`, anchorX: 0.5, anchorY: 0.5, y: -4 }),
    box({ var: 'body', ...figure, curAniName: 'stand', y: -4 }),
    box({ var: 'bodyEnd', ...figure, y: -4, visible: false }),
    image({ skin: `${pictures}/img_role_name_bg.png`, anchorX: 0.5, y: -214 }, [
      label({
        var: 'txtRankAndName',
        fontSize: 22,
        bold: true,
        color: '#FFEF71',
        align: 'center',
        width: 160,
        centerX: 0,
        y: 5,
      }),
      image({ var: 'iconClass', skin: `${pictures}/icon_tongban.png`, right: -30, y: -8, visible: false }),
    ]),
    image({ var: 'crown', skin: `${pictures}/img_crown.png`, anchorX: 0.5, anchorY: 1, y: -212, visible: false }),
    image({ var: 'tanHao', skin: `${pictures}/img_tan_hao.png`, anchorX: 0.5, anchorY: 1, y: -216, visible: false }),
    box({ var: 'skRight', runtime: 'VxSkeleton', url: `${animations}/eff_answer_right.sk`, y: -290 }),
  ]),
) {}
