/*
 * Lays out the page shown when a book is finished: a title, animations, a radar chart of eight
 * abilities and a button that leads on to play. The chart is generated: the abilities table gives
 * order, ids and names, and the helper below it turns a position in the table into a point on a
 * ring. Several parts start hidden, so the page code decides in which order they appear.
 * VxSkeleton is imported without a name because the layout refers to it only by string.
 */
import { ABILITY_ID } from '../book'
import '../../../../components/VxSkeleton'
import { box, button, type Element, image, label, pageLayout, view } from '../../../../engine'
import { backFace, backPlate } from '../../../common/layouts/backButton'
import { dim, ribbonWords } from '../../../common/layouts/look'

const pictures = 'pages/expand/pictureBook/pictureBookFinish/image'
const moves = 'pages/expand/pictureBook/pictureBookFinish/animation'
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const

/** Clockwise from the top. */
const abilities = [
  [ABILITY_ID.OBSERVE, '观察类比能力'],
  [ABILITY_ID.JUDGE, '判断分析能力'],
  [ABILITY_ID.HAND, '动手操作能力'],
  [ABILITY_ID.SPACE, '空间想象能力'],
  [ABILITY_ID.MEMORY, '专注记忆能力'],
  [ABILITY_ID.LANGUAGE, '语言表达能力'],
  [ABILITY_ID.CALCULATE, '综合运算能力'],
  [ABILITY_ID.LOGICAL_REASONING, '逻辑思维能力'],
] as const

/** Makes an element for each ability, in a ring round a middle. */
const around = <E extends Element>(
  [x, y]: readonly [number, number],
  [far, high]: readonly [number, number],
  make: (id: number, i: number, place: { x: number; y: number }, name: string) => E,
) =>
  abilities.map(([id, name], i) => {
    // Eight abilities make steps of 45 degrees. The sine goes to x and the negated cosine to y, as
    // y grows downwards, so index 0 is at the top and the ring runs clockwise. With middle 197,
    // 226 and radii 150, 168, index 2 lands at 347, 226 and index 4 at 197, 394.
    const angle = (Math.PI * i) / 4
    return make(id, i, { x: x + far * Math.sin(angle), y: y - high * Math.cos(angle) }, name)
  })

/**
 * The middle of the outer box of 394 by 453, with the half unit of the height dropped. Change it
 * along with that box.
 */
const RADAR = [197, 226] as const
/**
 * The middle of the inner box of 245 by 244. That box is centred in the outer one, so both middles
 * fall on the same spot.
 */
const INNER = [122.5, 122] as const

/**
 * The back button sits inside _box_back, so it can't be used until that box is shown. Boxes and
 * points in the radar are named after the ability's id, while their pictures are numbered by place
 * in the table: reordering the table changes which picture an ability gets, but not its name. A
 * point is anchored at its foot and turned by i * 45, the same angle as its place, so it always
 * points outwards. The picture img_0 comes after the inner box and covers the middle, and a name
 * is 100 wide and starts at x - 50 to stand centred below its icon.
 */
export class PictureBookFinishUI extends pageLayout(
  'expand.pictureBook.PictureBookFinish',
  view({}, [
    box({ var: '_box_container', ...whole }, [
      image({ ...dim, alpha: 0.5 }),
      box({ var: '_box_back', ...whole, visible: false }, [
        image({ var: '_bg', skin: `${pictures}/img_bg.jpg`, ...whole }),
        box({ var: '_box_title', width: 460, height: 110, centerX: 0, y: 14 }, [
          image({ skin: `${pictures}/img_title.png`, centerX: 0 }),
          label({ var: '_lab_title', ...ribbonWords, fontSize: 30, width: 314 }),
        ]),
        box({ var: '_box_top', ...whole }, [image({ var: '_bt_back', ...backPlate }, backFace)]),
      ]),
      box({
        var: '_ske',
        runtime: 'VxSkeleton',
        url: `${moves}/eff_heidong.sk`,
        scaleX: 0.5,
        scaleY: 0.5,
        centerX: 0,
        centerY: 0,
        visible: false,
      }),
      box({ var: '_ske_role', runtime: 'VxSkeleton', url: `${moves}/eff_book_complete1.sk`, scaleX: 0.6, scaleY: 0.6 }),
      box(
        {
          var: '_box_leida_out',
          width: 394,
          height: 453,
          anchorX: 0.5,
          anchorY: 0.5,
          scaleX: 1.3,
          scaleY: 1.3,
          centerX: 415,
          centerY: -45,
          visible: false,
        },
        [
          image({ skin: `${pictures}/img_leida.png`, anchorX: 0.5, anchorY: 0.5, x: RADAR[0], y: RADAR[1] }),
          box({ var: '_box_leida_in', width: 245, height: 244, centerX: 0, centerY: 0 }, [
            box(
              { var: '_box_ability', ...whole },
              around(INNER, [26, 26], (id, _, place) => box({ name: `_${id}`, ...place })),
            ),
            box(
              { var: '_box_point', ...whole },
              around(INNER, [26, 26], (id, i, place) =>
                image({
                  name: `_${id}`,
                  skin: `${pictures}/img_${i + 1}.png`,
                  height: 9,
                  anchorX: 0.5,
                  anchorY: 1,
                  rotation: i * 45,
                  ...place,
                }),
              ),
            ),
          ]),
          image({ skin: `${pictures}/img_0.png`, anchorX: 0.5, anchorY: 0.5, x: RADAR[0], y: RADAR[1] }),
          ...around(RADAR, [150, 168], (_, i, place) =>
            image({ skin: `${pictures}/img_icon_${i + 1}.png`, anchorX: 0.5, anchorY: 0.5, ...place }),
          ),
          ...around(RADAR, [150, 168], (_id, _i, { x, y }, name) =>
            label({
              text: name,
              fontSize: 14,
              bold: true,
              color: '#ffffff',
              stroke: 4,
              strokeColor: '#7659c2',
              align: 'center',
              x: x - 50,
              y: y + 20,
              width: 100,
            }),
          ),
        ],
      ),
      box({ var: '_box_bottom', width: 700, height: 225, centerX: -150, bottom: 0, visible: false }, [
        image({ var: '_img_play', skin: `${pictures}/img_word.png`, x: 0, y: 110 }, [
          label({
            var: '_lab_play',
            text: 'Zorbit送来了奖品，快来看一看吧',
            fontSize: 20,
            bold: true,
            color: '#8a5a1e',
            align: 'center',
            valign: 'middle',
            left: 10,
            right: 40,
            top: 0,
            height: 62,
          }),
        ]),
        button({ var: '_bt_play', width: 227, height: 225, right: 0 }, [
          box({
            runtime: 'VxSkeleton',
            url: `${moves}/eff_play_start.sk`,
            curAniName: 'stand',
            bLoop: true,
            scaleX: 0.5,
            scaleY: 0.5,
            centerX: 0,
            centerY: 0,
          }),
        ]),
      ]),
    ]),
  ]),
) {}
