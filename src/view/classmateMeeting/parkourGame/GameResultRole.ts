/*
 * Fills one runner's place on the podium, with one set of nameplate, head and texts for the child
 * itself and another for the others.
 */
import { shorten } from '../../../core'
import type { MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { figureOf, isMe, showHead } from '../people'
import { GameResultRoleUI } from './layouts/GameResultRoleUI'

export class GameResultRole extends GameResultRoleUI {
  init(user: MeetingClassUser): void {
    const mine = isMe(user)
    const plate = mine ? this.nameBgFirst : this.nameBgOthers
    const [head, name, level] = mine
      ? [this.headFirst, this.txtNameFirst, this.txtLevelFirst]
      : [this.headOthers, this.txtNameOther, this.txtLevelOther]
    plate.visible = true
    showHead(head, user)
    name.text = mine ? user.userName : shorten(user.userName, 4, 3)
    level.text = `Lv.${user.gameLevel}`
    // a longer name shrinks: neighbours stand close
    const [least, most] = mine ? [125, 132] : [80, 80]
    // The child's own name is held between 125 and 132, so a width of 140 becomes 132 and one of
    // 100 becomes 125. For the others both limits are 80.
    const width = Math.min(most, Math.max(least, name.width))
    name.width = width
    level.width = width
    // The plate grows only by what exceeds the least width: 132 - 125 = 7.
    plate.width += width - least
    this.body.url = figureOf(user)
    this.body.play(user.isFinished ? 'huanhu' : 'kuqi', true)
  }
}
