/*
 * Lays out one runner on the podium with two name plates, a wide one for the first place and a
 * narrow one for the others. Both start hidden, so the code that fills the view has to show the
 * right one. The anchor at the bottom edge lets the view stand on its y.
 */
import '../../../../components/VxSkeleton'
import { box, image, label, pageLayout, view } from '../../../../engine'
import { pictures } from '../../people'

const white = { bold: true, color: '#ffffff', align: 'center', overflow: 'shrink' } as const

/**
 * The grid of the 300 wide plate keeps 119 and 111 at the ends and stretches the 70 between; on
 * the narrow plate 28 are left.
 */
export class GameResultRoleUI extends pageLayout(
  'classmateMeeting.parkourGame.GameResultRole',
  view({ width: 274, height: 376, anchorY: 1 }, [
    image(
      {
        var: 'nameBgFirst',
        skin: `${pictures}/result_head_bg_1.png`,
        sizeGrid: '0,111,0,119',
        width: 300,
        centerX: 0,
        visible: false,
      },
      [
        image({ skin: `${pictures}/img_circle_1.png`, x: 50, y: 8 }, [
          image({ var: 'headFirst', x: 6, y: 4, width: 58, height: 58 }),
        ]),
        label({ ...white, var: 'txtNameFirst', fontSize: 30, x: 116, y: 14 }),
        label({ ...white, var: 'txtLevelFirst', fontSize: 22, x: 116, y: 47 }),
      ],
    ),
    image(
      {
        var: 'nameBgOthers',
        skin: `${pictures}/result_head_bg_2.png`,
        sizeGrid: '0,49,0,73',
        width: 150,
        centerX: 0,
        y: 16,
        visible: false,
      },
      [
        image({ var: 'headOthers', x: 3, y: 3, width: 56, height: 56 }),
        label({ ...white, var: 'txtNameOther', fontSize: 18, x: 60, y: 16 }),
        label({ ...white, var: 'txtLevelOther', fontSize: 16, x: 60, y: 39 }),
      ],
    ),
    box({ var: 'body', runtime: 'VxSkeleton', scaleX: 0.27, scaleY: 0.27, x: 128, y: 367 }),
  ]),
) {}
