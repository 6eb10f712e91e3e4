import { box, image, pageLayout, script, view } from '../../../../engine'
import { dim } from '../../layouts/popup'

const dir = 'spiritBaby/taskSystem/getItems/image'

export class SpirteGetItemsUI extends pageLayout(
  'spiritBaby.taskSystem.SpirteGetItems',
  view({}, [
    image({ var: '_bg', ...dim }),
    box({ var: '_box_container', width: 466, height: 330, centerX: 0, centerY: 22 }, [
      image({ skin: `${dir}/img_board.png`, width: 466, height: 330 }),
      image({ skin: `${dir}/img_header.png`, centerX: 0, y: -58 }),
      image({ skin: `${dir}/img_circle.png`, centerX: 0, y: 44 }, [
        image({ var: 'img_wupin', centerX: 0, centerY: 0, scaleX: 0.9, scaleY: 0.9 }),
      ]),
      image({ var: 'btn_ok', skin: `${dir}/btn_ok.png`, x: 30, y: 236 }, [script('components/Quibo_ScaleButton')]),
      image({ var: 'btn_use', skin: `${dir}/btn_use.png`, right: 30, y: 236 }, [
        script('components/Quibo_ScaleButton'),
        script('script/BreathingAui', { speed: 1500 }),
      ]),
    ]),
  ]),
) {}
