import { box, image, pageLayout } from '../../../../engine'
import { ChoiceGame, type ChoiceTable } from './ChoiceGame'
import { sizes } from './game_6'
import { centred, choice, figure, figures, files, folder, judgeButton, scene, tappingHand } from './layouts/parts'

const dir = folder(7)
const jumpers = figures('gux_f', 'wibf', 'jovf', 'tobtob')

const find = scene(`${dir}/gc7_pic_bj2.jpg`, [
  box({ var: 'topicAniBox', left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true }, [
    figure(jumpers[0]!, 1545, 1106, 1.6),
  ]),
  image({ skin: `${dir}/gc2_pic_board_yun03.png`, x: 996, y: 510, scaleX: 1.2, scaleY: 1.2 }, [
    image({ skin: `${dir}/gc2_pic_board_yun033.png`, x: 199, y: 215, scaleX: 0.8, scaleY: 0.8 }),
    image({ var: 'item', ...centred, x: 163, y: 108, scaleX: 0.65, scaleY: 0.65 }),
  ]),
  box({ var: 'selectBox', runtime: 'SelectBox', x: 235, y: 921, width: 1368, height: 242, upperLimit: 1 }, [
    choice(156, 144, 0.8, [tappingHand(136, 109)]),
    choice(440, 144),
    choice(723, 144),
    choice(1007, 144),
  ]),
  judgeButton(),
])

const answerImgBG = files(
  7,
  [
    ['lzzq', 'zszq', 'zzzq', 'szq'],
    ['lzzqzlq', 'slq', 'zzlq', 'sllq'],
    ['lzpq', 'spq', 'zzpq', 'slpq'],
    ['lzzqzlpq', 'szpq', 'lzzqzpq', 'lxpw'],
  ],
  'gc7_pic_',
)
const frame = [0, 1, 2, 3].map(() => `${dir}/select.png`)

/** Which of the four is the one in the cloud? */
export class game_7 extends pageLayout('spiritBaby.arena.watch_game.game_7', find, ChoiceGame) {
  override readonly table: ChoiceTable = {
    answerImgBG,
    answerImg: answerImgBG.map(() => frame),
    topicDropAnswerName: ['sel1', 'sel2', 'sel0', 'sel3'],
    topicImg: [answerImgBG[0]![1]!, answerImgBG[1]![2]!, answerImgBG[2]![0]!, answerImgBG[3]![3]!],
    topicBG: [2, 3, 1, 1].map((number) => `${dir}/gc7_pic_bj${number}.jpg`),
    topicAniUrl: jumpers,
  }

  protected override showTopic(topic: number): void {
    super.showTopic(topic)
    for (const figure of this.figures) figure.scale(sizes[topic]!)
  }
}
