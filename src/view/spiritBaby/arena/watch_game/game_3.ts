import { box, image, pageLayout } from '../../../../engine'
import { ChoiceGame, type ChoiceTable } from './ChoiceGame'
import { centred, choice, figure, figures, files, folder, judgeButton, scene, tappingHand } from './layouts/parts'

const dir = folder(3)
const walkers = figures('guxs_ce_03', 'wib_ce_03', 'jovs_ce', 'tob_ce_03')

/** A figure behind the board thinks of one of three cards; game 4 has the same screen. */
export const cardsScene = scene(`${dir}/gc2_pic_bj.png`, [
  box({ var: 'topicAniBox', left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true }, [
    figure(walkers[0]!, 1062, 1289, 1.6, true),
  ]),
  image({ var: 'cloud', skin: `${dir}/gc2_pic_board_yun03.png`, x: 423, y: 361, scaleX: 1.4, scaleY: 1.4 }, [
    image({ skin: `${dir}/gc2_pic_board_yun033.png`, x: 179, y: 219, scaleX: 0.8, scaleY: 0.8 }),
    image({ var: 'item', ...centred, x: 163, y: 108, scaleX: 0.65, scaleY: 0.65 }),
  ]),
  image({
    skin: `${dir}/gc3_pic_borad_zz.png`,
    anchorX: 0.5,
    anchorY: 1,
    centerX: 0,
    bottom: 0,
    scaleX: 1.7,
    scaleY: 1.7,
  }),
  box({ var: 'selectBox', runtime: 'SelectBox', x: 599, y: 1005, width: 906, height: 242, upperLimit: 1 }, [
    choice(131, 144, 0.8, [tappingHand(133, 105)]),
    choice(440, 144),
    choice(769, 144),
  ]),
  judgeButton(1739, 1170),
])

const cards = [
  ['hmd', 'zhdhmx', 'hddhm'],
  ['lyc', 'lyx', 'hyx'],
  ['zqd', 'zqx', 'lqx'],
  ['hxx', 'hxd', 'lxx'],
]
const answerImgBG = files(3, cards, 'gc3_pic_')

export class game_3 extends pageLayout('spiritBaby.arena.watch_game.game_3', cardsScene, ChoiceGame) {
  override readonly table: ChoiceTable = {
    answerImgBG,
    answerImg: files(
      3,
      cards.map((row) => row.map((name) => `${name}_k`)),
      'gc3_pic_',
    ),
    topicDropAnswerName: ['sel1', 'sel1', 'sel1', 'sel0'],
    topicImg: [answerImgBG[0]![1]!, answerImgBG[1]![1]!, answerImgBG[2]![1]!, answerImgBG[3]![0]!],
    topicAniUrl: walkers,
  }
  protected override reactions = ['zou_kaixin', 'zou_bukaixin'] as const
}
