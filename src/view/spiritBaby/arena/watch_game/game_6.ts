/*
 * Lays out and sets up a picking game with five cards in a row, two of which belong together. The
 * scene places the figure, the board, the select box and the confirm button, and the table holds
 * the cards and the right names for four topics. Both are handed to ChoiceGame, which runs the
 * play, so a change to the questions needs only new data here.
 */
import { box, pageLayout } from '../../../../engine'
import { ChoiceGame, type ChoiceTable } from './ChoiceGame'
import { cardBoard, choice, files, folder, judgeButton, jumpers, player, scene, tappingHand } from './layouts/parts'

const twins = scene(`${folder(6)}/gc2_pic_bj.png`, [
  player(jumpers.topicAniUrl[0]!, 926, 1110),
  cardBoard(6, 1.8),
  box({ var: 'selectBox', runtime: 'SelectBox', x: 346, y: 977, width: 1368, height: 242, upperLimit: 2 }, [
    choice(156, 144, 0.8, [tappingHand(133, 102)]),
    choice(412, 144),
    choice(669, 144),
    choice(925, 144),
    choice(1181, 144),
  ]),
  judgeButton('small', 1820, 1199),
])

/** Two of the five cards are alike. */
export class game_6 extends pageLayout('spiritBaby.arena.watch_game.game_6', twins, ChoiceGame) {
  /**
   * One row is a topic and one column a card, so the rows of the three lists must stay in step. In
   * the first row nbhb stands at 0 and 3, hence 'sel0,sel3'; in the third hthb stands at 0 and 4,
   * hence 'sel0,sel4'.
   */
  override readonly table: ChoiceTable = {
    answerImgBG: files(
      6,
      [
        ['qphb', 'jphb', 'gshb', 'qphb', 'hthb'],
        ['jphb', 'gshb', 'qphb', 'jphb', 'hthb'],
        ['hthb', 'qphb', 'jphb', 'gshb', 'hthb'],
        ['gshb', 'hthb', 'gshb', 'qphb', 'jphb'],
      ],
      'gc6_pic_',
    ),
    answerImg: files(6, [
      ['nbhb', 'jphb', 'guhb', 'nbhb', 'hthb'],
      ['jphb', 'guhb', 'nbhb', 'jphb', 'hthb'],
      ['hthb', 'nbhb', 'jphb', 'guhb', 'hthb'],
      ['guhb', 'hthb', 'guhb', 'nbhb', 'jphb'],
    ]),
    topicDropAnswerName: ['sel0,sel3', 'sel0,sel3', 'sel0,sel4', 'sel0,sel2'],
    ...jumpers,
  }
}
