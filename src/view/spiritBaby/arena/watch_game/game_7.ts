/*
 * Sets up a picking game with four choices and a single right one, played before a background that
 * changes with the topic. The scene supplies the named boxes and the table the pictures, answers
 * and backgrounds of four topics; ChoiceGame does the rest.
 */
import { box, type Element, image, pageLayout } from '../../../../engine'
import { ChoiceGame, type ChoiceTable } from './ChoiceGame'
import { centred, choice, files, folder, judgeButton, jumpers, player, scene, tappingHand } from './layouts/parts'

const dir = folder(7)

/**
 * The const type parameter keeps the exact types of the children passed in, which a plain array
 * parameter would widen.
 */
const ball = <const C extends readonly Element[] = readonly []>(x: number, more?: C) =>
  choice(x, 144, 0.8, more, `${dir}/select.png`)

const find = scene(`${dir}/gc7_pic_bj2.jpg`, [
  player(jumpers.topicAniUrl[0]!, 1545, 1106),
  image({ skin: `${dir}/gc2_pic_board_yun03.png`, x: 996, y: 510, scaleX: 1.2, scaleY: 1.2 }, [
    image({ skin: `${dir}/gc2_pic_board_yun033.png`, x: 199, y: 215, scaleX: 0.8, scaleY: 0.8 }),
    image({ var: 'item', ...centred, x: 163, y: 108, scaleX: 0.65, scaleY: 0.6 }),
  ]),
  box({ var: 'selectBox', runtime: 'SelectBox', x: 235, y: 921, width: 1368, height: 242, upperLimit: 1 }, [
    ball(156, [tappingHand(136, 109)]),
    ball(440),
    ball(723),
    ball(1007),
  ]),
  judgeButton('middle', 1928, 1253),
])

/** Which of the four is the one in the cloud? */
export class game_7 extends pageLayout('spiritBaby.arena.watch_game.game_7', find, ChoiceGame) {
  /**
   * Entry n of each list belongs to topic n. The numbers 2, 3, 1, 1 become bj2, bj3, bj1 and bj1,
   * so the first topic keeps the background that the scene starts with and the last two share one.
   */
  override readonly table: ChoiceTable = {
    answerImgBG: files(
      7,
      [
        ['lzzq', 'zszq', 'zzzq', 'szq'],
        ['lzzqzlq', 'slq', 'zzlq', 'sllq'],
        ['lzpq', 'spq', 'zzpq', 'slpq'],
        ['lzzqzlpq', 'szpq', 'lzzqzpq', 'lxpw'],
      ],
      'gc7_pic_',
    ),
    topicDropAnswerName: ['sel1', 'sel2', 'sel0', 'sel3'],
    topicBG: [2, 3, 1, 1].map((number) => `${dir}/gc7_pic_bj${number}.jpg`),
    ...jumpers,
  }
}
