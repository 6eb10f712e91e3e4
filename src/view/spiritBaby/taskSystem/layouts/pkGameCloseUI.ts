import { box, image, label, pageLayout, script, view } from '../../../../engine'

const dir = 'spiritBaby/taskSystem/pkGameClose/image'
const half = <const V extends string>(name: V, skin: string, centerX: number) =>
  image({ var: name, skin: `${dir}/${skin}.png`, centerX, y: 218, scaleX: 0.5, scaleY: 0.5 }, [
    script('components/Quibo_ScaleButton'),
  ])

export class pkGameCloseUI extends pageLayout(
  'spiritBaby.taskSystem.pkGameClose',
  view({}, [
    image({ var: '_bg', skin: 'common/image/img_bg_black.png', left: 0, right: 0, top: 0, bottom: 0, alpha: 0.7 }),
    box({ var: '_box_container', width: 466, height: 330, centerX: 0, centerY: 19 }, [
      image({ skin: `${dir}/img_board.png`, width: 466, height: 330 }),
      image({ skin: `${dir}/img_role.png`, centerX: 0, y: -112 }),
      label({ text: '确定退出挑战吗？', centerX: 0, y: 112, fontSize: 38, color: '#8a4a24' }),
      half('btn_canle', 'btn_cancel', -104),
      half('btn_ok', 'btn_ok', 104),
    ]),
  ]),
) {}
