import '../../../../components/VxSkeleton'
import { box, image, label, pageLayout, script, view } from '../../../../engine'
import { animations, pictures } from '../../people'

const number = (i: number) =>
  image({ name: String(i), skin: `${pictures}/btn_number.png`, anchorX: 0.5, anchorY: 0.5, x: 48 + i * 105, y: 50 }, [
    label({
      text: String(i),
      fontSize: 58,
      bold: true,
      color: '#9A4A07',
      centerX: 0,
      centerY: -4,
      mouseEnabled: false,
    }),
    script('components/Quibo_ScaleButton'),
  ])

export class SubjectPanelUI extends pageLayout(
  'classmateMeeting.parkourGame.SubjectPanel',
  view({ width: 1328, height: 133 }, [
    image({ skin: `${pictures}/number_bg.png`, sizeGrid: '50,50,50,50', y: 3, width: 1182, height: 121 }),
    box(
      { var: 'boxNum', x: 18, y: 10, width: 1150, height: 100 },
      Array.from({ length: 11 }, (_, i) => number(i)),
    ),
    box({ var: 'btnAutoAnswer', anchorX: 0.5, anchorY: 0.5, x: 1261, y: 66, width: 134, height: 134 }, [
      box({ var: 'autoNormal', width: 134, height: 134 }, [
        image({ skin: `${pictures}/img_answer_progress_bg.png` }),
        image({ var: 'progress', skin: `${pictures}/img_answer_progress.png` }),
        image({ skin: `${pictures}/btn_answer.png`, centerX: 0, centerY: 0 }),
      ]),
      box({
        var: 'autoActive',
        runtime: 'VxSkeleton',
        url: `${animations}/eff_getbook.sk`,
        curAniName: 'loop',
        bLoop: true,
        x: 67,
        y: 67,
      }),
      script('components/Quibo_ScaleButton'),
    ]),
  ]),
) {}
