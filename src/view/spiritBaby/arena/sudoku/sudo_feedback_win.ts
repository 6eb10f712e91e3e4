/*
 * Shows the verdict on a board and, through EVENT_SUDO_CROSS, has soduku_control open the next
 * board or settle the level.
 */
import { Brio } from '../../../../bridge'
import { pageLayout } from '../../../../engine'
import { FeedbackWin, feedbackScreen } from '../FeedbackWin'
import { art, EVENT_SUDO_CROSS } from './constants'

const dir = `${art}/config_share`

export class sudo_feedback_win extends pageLayout(
  'spiritBaby.arena.sudoku_game.sudo_feedback_win',
  feedbackScreen(dir),
  FeedbackWin,
) {
  protected override readonly dir = dir

  protected override goOn(): void {
    Brio.eventBus.event(EVENT_SUDO_CROSS)
  }

  /**
   * The inherited leave runs as the callback of closeSelf, not at once.
   */
  protected override leave(): void {
    this.board.closeSelf(() => super.leave())
  }
}
