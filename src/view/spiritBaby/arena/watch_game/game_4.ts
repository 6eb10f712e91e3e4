/*
 * Supplies another set of cards for the choice among three, with the scene and reactions that game
 * 3 uses.
 */
import { pageLayout } from '../../../../engine'
import { ChoiceGame, type ChoiceTable } from './ChoiceGame'
import { cardsScene, files, walkers } from './layouts/parts'

/** As game 3, with other cards. */
export class game_4 extends pageLayout('spiritBaby.arena.watch_game.game_4', cardsScene, ChoiceGame) {
  /**
   * The two name lists follow no common pattern, so they are written out and must match by
   * position: LLTZ goes with lv, LLTZ2 with ll.
   */
  override readonly table: ChoiceTable = {
    answerImgBG: files(4, [
      ['LCTZ2', 'HLTZ', 'LLTZ'],
      ['LCTZ2', 'HCTZ', 'LLTZ2'],
      ['HCTZ', 'HLTZ', 'LLTZ2'],
      ['HLTZ', 'LFTZ', 'ZHTZ'],
    ]),
    answerImg: files(4, [
      ['lc', 'hl', 'lv'],
      ['lc', 'hc', 'll'],
      ['hc', 'hl', 'll'],
      ['hl', 'lf', 'zh'],
    ]),
    topicDropAnswerName: ['sel1', 'sel1', 'sel0', 'sel2'],
    topicAniUrl: walkers,
  }
  protected override reactions = ['zou_kaixin', 'zou_bukaixin'] as const
}
