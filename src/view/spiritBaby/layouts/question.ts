import { box, image, label, script, view } from '../../../engine'
import { dim } from './popup'

const dir = 'spiritBaby/taskSystem/pkGameClose/image'

const answer = <const V extends string>(name: V, skin: string, centerX: number) =>
  image({ var: name, skin: `${dir}/${skin}.png`, centerX, y: 218, scaleX: 0.5, scaleY: 0.5 }, [
    script('components/Quibo_ScaleButton'),
  ])

/** A dialog of one question, with a button that cancels and one that agrees. */
export const question = <const N extends string, const Y extends string>(text: string, no: N, yes: Y) =>
  view({}, [
    image({ var: '_bg', ...dim }),
    box({ var: '_box_container', width: 466, height: 330, centerX: 0, centerY: 19 }, [
      image({ skin: `${dir}/img_board.png`, width: 466, height: 330 }),
      image({ skin: `${dir}/img_role.png`, centerX: 0, y: -112 }),
      label({ text, centerX: 0, y: 112, fontSize: 38, color: '#8a4a24' }),
      answer(no, 'btn_cancel', -104),
      answer(yes, 'btn_ok', 104),
    ]),
  ])
