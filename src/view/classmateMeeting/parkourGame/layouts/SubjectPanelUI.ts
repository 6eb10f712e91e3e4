/*
 * Lays out the strip on which a child answers: a row of number buttons and, to their right, a help
 * button with a progress picture and an animation for when it is active.
 */
import '../../../../components/VxSkeleton'
import { box, image, label, pageLayout, script, shape, view } from '../../../../engine'
import { animations, pictures } from '../../people'

/**
 * Makes the button for i. The middles are about 105 apart: 0 lies at x 48, 1 at 153 and 10 at
 * 1099, within the row's 1150. The name stays the plain number, by which a button can be found,
 * and the label has to remain the first child, because the tests read the number from there.
 */
const number = (i: number) =>
  image(
    {
      name: String(i),
      skin: `${pictures}/btn_number.png`,
      anchorX: 0.5,
      anchorY: 0.5,
      x: 48 + Math.round(i * 105.1),
      y: 50,
    },
    [
      label({
        text: String(i),
        fontSize: 58,
        bold: true,
        color: '#9A4A07',
        centerX: 0,
        y: 21,
        height: 58,
        valign: 'middle',
        mouseEnabled: false,
      }),
      // reaches far above and below its middle, but not its edges: beside them the neighbour may be meant
      shape({ renderType: 'hit', points: '0,15,49,-80,98,15,98,85,49,180,0,85' }),
      script('components/Quibo_ScaleButton'),
    ],
  )

export class SubjectPanelUI extends pageLayout(
  'classmateMeeting.parkourGame.SubjectPanel',
  view({ width: 1328, height: 133 }, [
    image({ skin: `${pictures}/number_bg.png`, sizeGrid: '50,50,50,50', y: 3, width: 1182, height: 121 }),
    box(
      { var: 'boxNum', x: 22, y: 16, width: 1150, height: 100 },
      Array.from({ length: 11 }, (_, i) => number(i)),
    ),
    box({ var: 'btnAutoAnswer', anchorX: 0.5, anchorY: 0.5, x: 1261, y: 66, width: 121, height: 121 }, [
      box({ var: 'autoNormal', width: 121, height: 121 }, [
        image({ skin: `${pictures}/btn_answer.png`, y: 4 }),
        image({ skin: `${pictures}/img_answer_progress_bg.png`, x: -3, y: -3 }),
        image({ var: 'progress', skin: `${pictures}/img_answer_progress.png`, x: -6, y: -1 }),
      ]),
      box({
        var: 'autoActive',
        runtime: 'VxSkeleton',
        url: `${animations}/eff_getbook.sk`,
        curAniName: 'loop',
        bLoop: true,
        x: 60,
        y: 54,
      }),
      script('components/Quibo_ScaleButton'),
    ]),
  ]),
) {}
