/*
 * Shows the verdict on an answer, and on going on sends it back over the event bus, where the game
 * page counts it and asks the next question.
 */
import { Brio } from '../../../../bridge'
import { pageLayout } from '../../../../engine'
import { EVENT_RESUME_TIMER } from '../../constants'
import { FeedbackWin, feedbackScreen } from '../FeedbackWin'
import { pictures } from './GameMode'

export class calculate_feedback_win extends pageLayout(
  'spiritBaby.arena.calculate_game.calculate_feedback_win',
  feedbackScreen(pictures),
  FeedbackWin,
) {
  protected override readonly dir = pictures

  protected override goOn(right: boolean): void {
    Brio.eventBus.event(EVENT_RESUME_TIMER, right)
  }
}
