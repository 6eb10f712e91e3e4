/*
 * Gives a choice among three cards its pictures, answers and two reactions, on the scene that game
 * 4 uses too.
 */
import { pageLayout } from '../../../../engine'
import { ChoiceGame, type ChoiceTable } from './ChoiceGame'
import { cardsScene, files, walkers } from './layouts/parts'

const cards = [
  ['hmd', 'zhdhmx', 'hddhm'],
  ['lyc', 'lyx', 'hyx'],
  ['zqd', 'zqx', 'lqx'],
  ['hxx', 'hxd', 'lxx'],
]

/** A figure thinks of one of the three cards. */
export class game_3 extends pageLayout('spiritBaby.arena.watch_game.game_3', cardsScene, ChoiceGame) {
  /**
   * A card's second picture is its name with _k added, so lyx, the right card of the second topic,
   * also needs lyx_k.
   */
  override readonly table: ChoiceTable = {
    answerImgBG: files(3, cards, 'gc3_pic_'),
    answerImg: files(
      3,
      cards.map((row) => row.map((name) => `${name}_k`)),
      'gc3_pic_',
    ),
    topicDropAnswerName: ['sel1', 'sel1', 'sel1', 'sel0'],
    topicAniUrl: walkers,
  }
  protected override reactions = ['zou_kaixin', 'zou_bukaixin'] as const
}
