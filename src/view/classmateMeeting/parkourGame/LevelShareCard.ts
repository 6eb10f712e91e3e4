import type { MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { LevelShareCardUI } from './layouts/LevelShareCardUI'

/** A card with the new level, which the child can send to a friend. */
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
