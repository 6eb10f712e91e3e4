import { played } from '../../../components/played'
import { inTime, load } from '../../../core'
import { clock } from '../../../engine'
import type { MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { figureOf, pictures } from '../people'
import { ParkourGameMatchRoleItemUI } from './layouts/ParkourGameMatchRoleItemUI'
import { MatchAIDataManager } from './MatchAIDataManager'

export enum Relation {
  OWNER = 1,
  CLASS,
  UNKNOW,
}

/** How long a place waits for an answer before it can be asked for again. */
const PATIENCE = 5000

/** A slot's player is ready, or has left. */
export const READY = 'ready'

declare module '../../../engine/display/node' {
  interface NodeEvents {
    [READY]: true
  }
}

/** A place for a player before the race. */
export class ParkourGameMatchRoleItem extends ParkourGameMatchRoleItemUI {
  data?: MeetingClassUser
  isEmpty = true
  isReady = false

  constructor() {
    super()
    this.btnKit.on('click', this, this.onKit)
    this.btnAdd.on('click', this, this.startMatch)
  }

  /** Until the answer comes the place only looks empty. */
  async startMatch(): Promise<void> {
    this.isEmpty = false
    this.btnAdd.mouseEnabled = false
    const drawn = load(this, MatchAIDataManager.getRandomData(this.others))
    inTime(PATIENCE, drawn).then(() => {
      this.btnAdd.mouseEnabled = true
    })
    const user = await drawn
    // a player who has come meanwhile stays
    if (!user || this.data) return
    // two places that draw at once may get the same player: then the page draws again
    if (this.others.includes(user.userName)) this.isEmpty = true
    else this.updateRole(user, Relation.UNKNOW)
  }

  /** Names in the other places. */
  private get others(): string[] {
    const slots = this.parent!.children as ParkourGameMatchRoleItem[]
    return slots.flatMap((slot) => (slot !== this && slot.data?.userName) || [])
  }

  updateRole(data: MeetingClassUser, relation: Relation): void {
    this.data = data
    this.isEmpty = false
    this.isReady = false
    this.body.url = figureOf(data)
    played(this.body, 'PK_stand1').then(() => {
      if (this.data === data && !this.destroyed) this.body.play('df_stand1', true)
    })
    this.show(true)
    this.boxReady.visible = relation !== Relation.OWNER
    // a finger that taps on at the cross means the player before
    this.boxReady.ignoreOldTaps()
    this.imgOwner.visible = relation === Relation.OWNER
    this.imgRelation.visible = relation === Relation.CLASS
    this.lab_name.text = `${data.userName} Lv.${data.gameLevel}`
    this.showReady(false)
    clock.once(500 + Math.random() * 500, this, this.ready)
  }

  private show(player: boolean): void {
    this.body.visible = player
    this.lab_name.visible = player
    this.btnAdd.visible = !player
  }

  private showReady(ready: boolean): void {
    this.imgReady.skin = `${pictures}/img_ready_bg_${ready ? 'yes' : 'no'}.png`
    this.txtReady.text = ready ? '已准备' : '未准备'
  }

  private ready(): void {
    this.isReady = true
    this.showReady(true)
    this.event(READY)
  }

  private onKit(): void {
    clock.clearAll(this)
    this.data = undefined
    this.isEmpty = true
    this.isReady = false
    this.show(false)
    this.boxReady.visible = false
    this.imgRelation.visible = false
    this.event(READY)
  }
}
