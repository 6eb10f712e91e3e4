/*
 * Lays out one player's place before a race: a stand, a figure, a name, and buttons to add a
 * player or send one away. It starts out empty: the figure, the ready badge and the marks for
 * owner and relation are hidden, while the plus button shows. Nothing here ties these parts
 * together, so the code that fills or clears a place must switch them all.
 */
import '../../../../components/VxSkeleton'
import { box, image, label, pageLayout, script, view } from '../../../../engine'
import { pictures } from '../../people'

const words = { fontSize: 26, bold: true, color: '#ffffff' } as const
const press = [script('components/Quibo_ScaleButton')] as const

/**
 * btnKit sits inside boxReady, so a player can be sent away only while that badge is visible.
 */
export class ParkourGameMatchRoleItemUI extends pageLayout(
  'classmateMeeting.parkourGame.ParkourGameMatchRoleItem',
  view({ width: 272, height: 440 }, [
    box({ var: 'boxReady', width: 164, height: 60, x: 54, visible: false }, [
      image({ var: 'imgReady', skin: `${pictures}/img_ready_bg_no.png` }),
      label({ ...words, var: 'txtReady', x: 28, y: 14 }),
      image({ var: 'btnKit', skin: `${pictures}/icon_x.png`, x: 113, y: 10 }, press),
    ]),
    image({ var: 'imgOwner', skin: `${pictures}/img_owner.png`, x: 68, visible: false }),
    image({ skin: `${pictures}/img_dianzi.png`, anchorX: 0.5, anchorY: 0.5, x: 136, y: 361 }),
    box({ var: 'body', runtime: 'VxSkeleton', scaleX: 0.24, scaleY: 0.24, x: 130, y: 365, visible: false }),
    image({ var: 'btnAdd', skin: `${pictures}/icon_add.png`, anchorX: 0.5, anchorY: 0.5, centerX: 0, y: 175 }, press),
    image({ var: 'imgRelation', skin: `${pictures}/match_member_bg_2.png`, x: 102, y: 305, visible: false }, [
      label({
        ...words,
        fontSize: 20,
        stroke: 3,
        strokeColor: '#AD5100',
        text: '同班',
        align: 'center',
        x: 103,
        y: 12,
        width: 57,
      }),
    ]),
    label({
      var: 'lab_name',
      fontSize: 20,
      bold: true,
      color: '#73F4FF',
      // long names run on to both sides
      anchorX: 0.5,
      x: 134,
      y: 386,
    }),
  ]),
) {}
