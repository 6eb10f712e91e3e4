/*
 * Describes the greeting: a dimmed screen with a framed card that holds the term, the class name,
 * a looping animation and the button. The page class fills lab_qi and lab_class and listens to
 * btn_ok. VxSkeleton is imported without a binding, as the layout names it only by a string.
 */
import '../../../../components/VxSkeleton'
import { box, button, image, label, pageLayout, script, view } from '../../../../engine'
import { dim, yellowButton } from '../../../common/layouts/look'
import { animations, pictures } from '../../people'

const words = { bold: true, align: 'center', overflow: 'hidden', centerX: 0 } as const

/**
 * The animation sits at the middle of the card (527 / 2 and 346 / 2) and is drawn over the labels.
 * With mouseEnabled off it leaves touches alone. The button comes after it, so it is drawn on top,
 * and juts out 22 below the card.
 */
export class ClassmateMeetingWelcomePageUI extends pageLayout(
  'classmateMeeting.ClassmateMeetingWelcomePage',
  view({}, [
    image({ ...dim, alpha: 0.7 }),
    image(
      { skin: `${pictures}/welcome_bg.png`, sizeGrid: '60,60,60,60', width: 527, height: 346, centerX: 0, centerY: 0 },
      [
        image({ skin: `${pictures}/welcome_title.png`, width: 426, height: 126, centerX: 0, y: -51 }),
        label({ var: 'lab_qi', ...words, fontSize: 36, color: '#FA9F1D', y: 75, width: 180 }),
        image({ skin: `${pictures}/welcome_classname_bg.png`, width: 500, height: 173, centerX: 0, y: 116 }, [
          label({ var: 'lab_class', ...words, fontSize: 70, color: '#ffffff', y: 37, width: 285 }),
        ]),
        box({
          runtime: 'VxSkeleton',
          url: `${animations}/eff_class_welcome.sk`,
          curAniName: 'stand',
          bLoop: true,
          x: 264,
          y: 173,
          mouseEnabled: false,
        }),
        button(
          {
            var: 'btn_ok',
            ...yellowButton,
            skin: `${pictures}/btn_0.png`,
            width: 212,
            height: 79,
            label: '确定',
            labelSize: 36,
            labelStroke: 5,
            labelStrokeColor: '#FCAE51',
            centerX: 0,
            bottom: -22,
          },
          [script('components/Ani_breath')],
        ),
      ],
    ),
  ]),
) {}
