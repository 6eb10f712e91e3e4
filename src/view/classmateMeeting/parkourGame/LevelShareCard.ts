import type { MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { LevelShareCardUI } from './layouts/LevelShareCardUI'

/** The new level, to show off with. */
export class LevelShareCard extends LevelShareCardUI {
  show(user: MeetingClassUser): void {
    const { gameLevel, gameExperience, needExperience } = user
    this.emblem.showUser(user)
    this.emblem.showExperience(gameExperience, needExperience)
    this.emblem.txtLv.text = `Lv${gameLevel}`
    this.txtShareTitleLv.text = `Lv${gameLevel}`
    this.open()
  }
}
