/*
 * Fills the same slide game with another scene, pictures and answers, and adds no behaviour.
 */
import { pageLayout } from '../../../../engine'
import { files } from './layouts/parts'
import { SlideGame, type SlideTable, slideScene } from './SlideGame'

/** As game 12, with the row below. */
export class game_13 extends pageLayout(
  'spiritBaby.arena.watch_game.game_13',
  slideScene(13, [971, 661, 650, 594], [1864, 1235]),
  SlideGame,
) {
  /**
   * Rows and answers match by index, so moving a row means moving its answer too.
   */
  override readonly table: SlideTable = {
    answerImg: files(
      13,
      [
        ['16', '15', '13', '14'],
        ['9', '10', '11', '12'],
        ['4', '3', '2', '1'],
        ['8', '7', '6', '5'],
      ],
      'gc13_pic_',
    ),
    topicDropAnswerName: [3, 4, 2, 4],
  }
}
