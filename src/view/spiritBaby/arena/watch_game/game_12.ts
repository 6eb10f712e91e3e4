/*
 * Supplies the scene, pictures and answers of one slide game, whose whole run is in `SlideGame`.
 */
import { pageLayout } from '../../../../engine'
import { files } from './layouts/parts'
import { SlideGame, type SlideTable, slideScene } from './SlideGame'

export class game_12 extends pageLayout(
  'spiritBaby.arena.watch_game.game_12',
  slideScene(12, [659, 973, 958, 908], [1854, 1225]),
  SlideGame,
) {
  /**
   * Each row of four pictures has its answer at the same index below.
   */
  override readonly table: SlideTable = {
    answerImg: files(
      12,
      [
        ['hz1', 'hz4', 'hz6', 'hz8'],
        ['hz2', 'hz3', 'hz5', 'hz7'],
        ['lwh1', 'lwh2', 'lwh3', 'lwh5'],
        ['lwh8', 'lwh4', 'lwh7', 'lwh6'],
      ],
      'gc12_',
    ),
    topicDropAnswerName: [2, 3, 3, 4],
  }
}
