import '../../../../components/VxSkeleton'
import { box, image, label, pageLayout, view } from '../../../../engine'
import { pictures } from '../../people'

const white = { bold: true, color: '#ffffff' } as const

/** Stands on its origin. */
export class GameResultRoleUI extends pageLayout(
  'classmateMeeting.parkourGame.GameResultRole',
  view({}, [
    box({ var: 'body', runtime: 'VxSkeleton', scaleX: 0.27, scaleY: 0.27 }),
    image(
      {
        var: 'nameBgFirst',
        skin: `${pictures}/result_head_bg_1.png`,
        sizeGrid: '0,60,0,110',
        anchorX: 0.5,
        width: 260,
        y: -384,
        visible: false,
      },
      [
        image({ var: 'headFirst', x: 40, y: 5, width: 58, height: 58 }),
        label({ ...white, var: 'txtNameFirst', fontSize: 30, x: 116, y: 4 }),
        label({ ...white, var: 'txtLevelFirst', fontSize: 22, x: 116, y: 38 }),
      ],
    ),
    image(
      {
        var: 'nameBgOthers',
        skin: `${pictures}/result_head_bg_2.png`,
        sizeGrid: '0,30,0,70',
        anchorX: 0.5,
        width: 150,
        y: -290,
        visible: false,
      },
      [
        image({ var: 'headOthers', x: 4, y: 1, width: 54, height: 54 }),
        label({ ...white, var: 'txtNameOther', fontSize: 18, x: 64, y: 6 }),
        label({ ...white, var: 'txtLevelOther', fontSize: 16, x: 64, y: 28 }),
      ],
    ),
  ]),
) {}
