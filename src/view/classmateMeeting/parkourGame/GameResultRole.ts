import type { MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { figureOf, isMe, showHead } from '../people'
import { GameResultRoleUI } from './layouts/GameResultRoleUI'

const LONGEST_NAME = 4

const short = (name: string) => (name.length > LONGEST_NAME ? `${name.slice(0, 3)}...` : name)

export class GameResultRole extends GameResultRoleUI {
  init(user: MeetingClassUser): void {
    const mine = isMe(user)
    const plate = mine ? this.nameBgFirst : this.nameBgOthers
    const [head, name, level] = mine
      ? [this.headFirst, this.txtNameFirst, this.txtLevelFirst]
      : [this.headOthers, this.txtNameOther, this.txtLevelOther]
    plate.visible = true
    showHead(head, user)
    name.text = mine ? user.userName : short(user.userName)
    level.text = `Lv.${user.gameLevel}`
    plate.width += Math.max(0, name.width - (mine ? 125 : 80))
    this.body.url = figureOf(user)
    this.body.play(user.isFinished ? 'huanhu' : 'kuqi', true)
  }
}
