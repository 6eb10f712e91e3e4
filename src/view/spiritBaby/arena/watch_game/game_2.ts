/*
 * Sets a round in which three dishes are dragged to three friends, each of whom thinks of one. The
 * pictures of thoughts and dishes come from the table, which also says which dish belongs at each
 * place. showTopic brings the clouds and thoughts into view and starts the figures' looping
 * animation, and nextLevel hides clouds and thoughts again before the base class moves on.
 */
import type { VxSkeleton } from '../../../../components/VxSkeleton'
import { box, image, pageLayout } from '../../../../engine'
import { DragGame, type DragTable } from './DragGame'
import {
  boxOf,
  centred,
  draggingHand,
  figure,
  figures,
  files,
  folder,
  judgeButton,
  place,
  scene,
  whole,
} from './layouts/parts'

const dir = folder(2)
const [left, middle, right] = figures('gux_f', 'wibf', 'jovf')
const cloud = (number: number, x: number, y: number) => image({ skin: `${dir}/gc2_pic_board_yun0${number}.png`, x, y })
const puff = (x: number, y: number, scale: number) =>
  image({ skin: `${dir}/gc2_pic_board_yun033.png`, x, y, scaleX: scale, scaleY: scale })
/** The table is cut into four. */
const quarter = (number: number, x: number, y: number) =>
  image({ skin: `${dir}/img_desk0${number}.png`, x, y, scaleX: 2, scaleY: 2 })
const plate = (x: number, y: number, scale = 0.6) =>
  image({ skin: `${dir}/gc2_pic_p.png`, x, y, scaleX: scale, scaleY: scale })
const thought = (x: number, y: number) => image({ ...centred, x, y })
/**
 * The picture is anchored at its bottom edge and set at y 106, the height of the box, so dishes of
 * different heights stand on the same line.
 */
const dish = (x: number, y: number) =>
  box({ runtime: 'DragObj', ...centred, x, y, width: 140, height: 106, scaleX: 0.7, scaleY: 0.7, group: -1 }, [
    image({ anchorX: 0.5, anchorY: 1, x: 67, y: 106 }),
  ])

/**
 * Children are drawn in order, so the table quarters cover the figures where they overlap, while
 * thoughts lie above the clouds and dragged dishes above both.
 */
const table = scene(`${dir}/gc2_pic_bj.png`, [
  box({ var: 'topicAniBox', ...whole, mouseEnabled: false }, [
    figure(left!, 656, 1042, 1),
    figure(middle!, 975, 1041, 1),
    figure(right!, 1297, 1115, 1),
  ]),
  quarter(3, 1026, 1224),
  quarter(4, 577, 1224),
  quarter(2, 1025, 973),
  quarter(1, 505, 966),
  image({ skin: `${dir}/gc2_pic_p.png`, ...centred, x: 785, y: 1062, scaleX: 0.6, scaleY: 0.6 }),
  plate(865, 1055, 1.2),
  plate(1216, 1022),
  plate(952, 979),
  box({ var: 'cloud', ...whole, mouseEnabled: false }, [
    cloud(3, 491, 557),
    cloud(2, 951, 555),
    cloud(1, 1380, 547),
    puff(578, 770, 0.6),
    puff(606, 812, 0.4),
    puff(630, 842, 0.2),
    puff(1128, 774, 0.5),
    puff(1112, 812, 0.3),
    puff(1470, 768, 0.5),
    puff(1450, 806, 0.3),
    image({
      var: 'fingeTip',
      skin: `${dir}/gc2_pic_p.png`,
      ...centred,
      x: 785,
      y: 1060,
      scaleX: 1.2,
      scaleY: 1.3,
      visible: false,
    }),
  ]),
  boxOf('answerBox', [thought(650, 663), thought(1089, 650), thought(1511, 647)]),
  box({ var: 'dv', runtime: 'DragViewBox', ...whole }, [
    box({ name: 'dropbox', ...whole, mouseThrough: true }, [
      place(785, 1058, 173, 84, [-14, -32, 204, 112]),
      place(1036, 1011, 173, 84, [-16, -24, 223, 105]),
      place(1305, 1059, 173, 84, [-16, -26, 203, 107]),
    ]),
    box({ name: 'dragbox', ...whole, mouseThrough: true }, [dish(942, 1131), dish(1041, 1099), dish(1141, 1124)]),
  ]),
  judgeButton('small', 1739, 1170),
  draggingHand(1017, 1154),
])

/** Each friend gets the dish that it thinks of. */
export class game_2 extends pageLayout('spiritBaby.arena.watch_game.game_2', table, DragGame) {
  /**
   * In the first topic the left friend thinks of ljbgx, which is the third dish, so the entry for
   * the first place is 2; the right one thinks of sjbdx, dish 0. Both picture lists and these
   * numbers have to be changed together.
   */
  override readonly table: DragTable = {
    answerImg: files(
      2,
      [
        ['sjbdx', 'wxbgx', 'ljbgx'],
        ['ybgx', 'tybgx', 'yhbgx'],
        ['ttqx', 'qttqx', 'httqx'],
        ['ydgx', 'fdgx', 'sdgx'],
      ],
      'gc2_pic_',
    ),
    topicImg: files(
      2,
      [
        ['ljbgx', 'wxbgx', 'sjbdx'],
        ['ybgx', 'yhbgx', 'tybgx'],
        ['ttqx', 'httqx', 'qttqx'],
        ['fdgx', 'ydgx', 'sdgx'],
      ],
      'gc2_pic_',
    ),
    topicDropAnswerName: [
      [2, 1, 0],
      [0, 2, 1],
      [0, 2, 1],
      [1, 0, 2],
    ],
  }
  protected override guideMs = 4000

  protected override showTopic(topic: number): void {
    super.showTopic(topic)
    // Needed for each topic, since nextLevel hid them.
    this.showHideAnswerPic(true)
    for (const figure of this.figures) figure.play('daiji', true)
  }

  showHideAnswerPic(shown: boolean): void {
    // Clouds and thoughts are separate boxes of the scene, so they have to be switched together,
    // or thoughts would hang there without their clouds.
    this.cloud.visible = shown
    this.answerBox.visible = shown
  }

  protected override get figures(): VxSkeleton[] {
    return this.topicAniBox.children as VxSkeleton[]
  }

  override nextLevel(right: boolean): void {
    this.showHideAnswerPic(false)
    super.nextLevel(right)
  }
}
