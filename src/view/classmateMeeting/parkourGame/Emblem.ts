import { Drawing } from '../../../engine'
import type { MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { showHead } from '../people'
import { EmblemUI } from './layouts/EmblemUI'

/** The ring is open at its foot, where the level stands. */
const EMPTY_ROTATION = 124
const ALL_ROTATION = 292

/** A head in a ring of experience. */
export class Emblem extends EmblemUI {
  private readonly ring = new Drawing()

  constructor() {
    super()
    this.progress.mask = this.ring
    this.sk.play('stand', true)
  }

  showUser(user: MeetingClassUser): void {
    showHead(this.head, user)
  }

  showExperience(experience: number, needed: number): void {
    const radius = this.progress.width / 2
    const end = EMPTY_ROTATION + Math.floor((experience / needed) * ALL_ROTATION)
    this.ring.clear().pie(radius, radius, radius, EMPTY_ROTATION, end)
  }
}
