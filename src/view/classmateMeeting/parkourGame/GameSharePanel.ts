/*
 * Sets the four figures by rank, picks the picture for the child's own rank and then opens the
 * card.
 */
import type { MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { figureOf, isMe } from '../people'
import { GameSharePanelUI } from './layouts/GameSharePanelUI'
import { share } from './layouts/shareCard'

/** A card with the podium, which the child can send to a friend. */
export class GameSharePanel extends GameSharePanelUI {
  init(users: readonly MeetingClassUser[]): void {
    const figures = [this.role1, this.role2, this.role3, this.role4]
    for (const user of users) {
      // The rank counts from 1: it picks the figure at one less, but names the picture as it is.
      const place = user.clientGameTempRank!
      const figure = figures[place - 1]!
      figure.url = figureOf(user)
      figure.play(user.isFinished ? 'huanhu' : 'kuqi', true)
      if (isMe(user)) this.imgRank.skin = `${share}/img_rank_${place}.png`
    }
    this.open()
  }
}
