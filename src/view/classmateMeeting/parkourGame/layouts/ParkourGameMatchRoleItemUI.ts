import '../../../../components/VxSkeleton'
import { box, image, label, pageLayout, script, view } from '../../../../engine'
import { pictures } from '../../people'

const words = { fontSize: 26, bold: true, color: '#ffffff' } as const
const press = [script('components/Quibo_ScaleButton')] as const

export class ParkourGameMatchRoleItemUI extends pageLayout(
  'classmateMeeting.parkourGame.ParkourGameMatchRoleItem',
  view({ width: 250, height: 440 }, [
    image({ skin: `${pictures}/img_dianzi.png`, centerX: 0, y: 330 }),
    box({ var: 'body', runtime: 'VxSkeleton', scaleX: 0.24, scaleY: 0.24, x: 125, y: 365, visible: false }),
    box({ var: 'boxReady', width: 164, height: 60, centerX: 0, visible: false }, [
      image({ var: 'imgReady', skin: `${pictures}/img_ready_bg_no.png` }),
      label({ ...words, var: 'txtReady', x: 28, y: 14 }),
      image({ var: 'btnKit', skin: `${pictures}/icon_x.png`, x: 113, y: 10 }, press),
    ]),
    image({ var: 'imgOwner', skin: `${pictures}/img_owner.png`, centerX: 0, visible: false }),
    image({ var: 'btnAdd', skin: `${pictures}/icon_add.png`, centerX: 0, y: 150 }, press),
    image({ var: 'imgRelation', skin: `${pictures}/match_member_bg_2.png`, x: 97, y: 305, visible: false }, [
      label({ ...words, fontSize: 20, text: '同班', align: 'center', x: 103, y: 12, width: 57 }),
    ]),
    label({
      var: 'lab_name',
      fontSize: 22,
      bold: true,
      color: '#ffffff',
      stroke: 4,
      strokeColor: '#2f86bd',
      centerX: 0,
      y: 390,
    }),
  ]),
) {}
