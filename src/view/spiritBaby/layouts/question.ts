import { box, type Element, image, label, script, view } from '../../../engine'
import { dim } from './popup'

const dir = 'spiritBaby/taskSystem/pictureBook/image'

/** Keeps its size without its picture: so the child can always leave the dialog. */
export const answer = <const V extends string>(name: V, plate: string, word: Element, x: number) =>
  image(
    {
      ...{ var: name, skin: `${dir}/${plate}.png`, width: 300, height: 120 },
      ...{ anchorX: 0.5, anchorY: 0.5, x, y: 273, scaleX: 0.5, scaleY: 0.5 },
    },
    [word, script('components/Quibo_ScaleButton')],
  )

/** A board of few words, and what answers it. */
export const notice = <const C extends readonly Element[]>(lines: readonly string[], answers: C) =>
  view({}, [
    image({ var: '_bg', ...dim }),
    box({ var: '_box_container', width: 466, height: 330, centerX: 0, centerY: 19, swallow: true }, [
      image({ skin: `${dir}/img_d.png`, sizeGrid: '90,60,60,60', width: 466, height: 330 }),
      image({ skin: `${dir}/img_d1.png`, x: 44, y: 97, width: 382, height: 124 }),
      ...lines.map((text, i) =>
        label({ text, centerX: 0, y: 148 + 38 * (i - (lines.length - 1) / 2), fontSize: 22, color: '#C58642' }),
      ),
      image({ skin: `${dir}/img_1.png`, centerX: 79, centerY: -114 }),
      image({ skin: `${dir}/img_2.png`, centerX: -78, centerY: -112 }),
      image({ skin: `${dir}/img_tongzhi.png`, centerX: 0, centerY: -113, scaleX: 0.5, scaleY: 0.5 }),
      ...answers,
    ] as const),
  ])

const word = (name: string) => image({ skin: `${dir}/${name}.png`, centerX: 0, centerY: -4 })

/** A dialog of one question, with a button that cancels and one that agrees. */
export const question = <const N extends string, const Y extends string>(text: string, no: N, yes: Y) =>
  notice([text], [answer(no, 'img_btn_l', word('img_canle'), 148), answer(yes, 'img_btn', word('img_sure'), 335)])
