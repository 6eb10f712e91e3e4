/*
 * Runs a figure in one of two ways, chosen by `setData`. A classmate lives by `cut`, which draws a
 * new status, announces it, shows a bubble and sets the timer for its next call. The child's
 * figure instead walks after a target frame by frame and shows the faces that arrive on the event
 * bus. Both share the body's animations, where `_walking` and the `moves` counter keep an older
 * move from taking over from a newer one.
 */
import { Brio } from '../../bridge'
import { played } from '../../components/played'
import { PAGE_CONFIG, switchPage, ViewUtil } from '../../core'
import { between, chance } from '../../core/random'
import { clock, ease, type Image, type Node, tween } from '../../engine'
import { mantle } from '../../framework'
import type { MeetingClassUser } from './ClassmateMeetingUserDataManager'
import { StudentItemUI } from './layouts/StudentItemUI'
import { figureOf, pictures, sounds } from './people'

export const EVENT_STUDENT_FLOW = 'event_student_flow'
export const CLASSMATE_FACE = 'classmate_face'

declare module '../../bridge/eventBus' {
  interface BusEvents {
    [EVENT_STUDENT_FLOW]: Student
    [CLASSMATE_FACE]: string
  }
}

/**
 * The order matters: the numbers index `AI_status_array`, and `cut` draws them at random.
 */
export enum Status {
  IDLE,
  STUDYING,
  PLAYING,
}

/** A member of the class, and what it is doing during this visit. */
export interface Student extends MeetingClassUser {
  status: Status
}

export const faces = [
  'EmojiCool',
  'EmojiCry',
  'EmojiDisappointed',
  'EmojiKiss',
  'EmojiLaughCry',
  'EmojiShocked',
  'EmojiSilly',
  'EmojiSmile',
] as const

const AI_status_array = ['status_daiji', 'status_xuexi', 'status_youxi']
/**
 * A resting classmate has no entry, and that is how `onClickSke` knows it can be asked.
 */
const busy: Partial<Record<Status, readonly [sound: string, words: string]>> = {
  [Status.STUDYING]: ['sound_ai_study', '这个小朋友正在学习中，请邀请其他在休息的小朋友吧！'],
  [Status.PLAYING]: ['sound_ai_game', '这个小朋友已经在游戏中了，请邀请其他在休息的小朋友吧！'],
}

const SIZE = 0.7
/** Points that a strolling classmate walks in a second. */
const SPEED = 100
/** Points that the child's figure walks in a frame. */
const STEP = 2
const STROLL_MS = 10_000
const FACE_MS = 5000

/** A figure in the class lobby: a classmate with a life of its own, or the child. */
export class StudentItem extends StudentItemUI {
  private data!: Student
  private _walking = false
  private _targetX = 0
  /** Counts the figure's moves, so that only the newest goes on. */
  private moves = 0

  setData(data: Student, isMyself = false): void {
    this.data = data
    this.body.url = figureOf(data)
    this.lab_name.text = data.userName
    this.lab_lv.text = `Lv ${data.gameLevel}`
    this.img_me.visible = isMyself
    if (isMyself) {
      this.img_lab.skin = `${pictures}/bg_8.png`
      this.lab_name.color = '#ffffff'
      this.lab_lv.color = '#ffffff'
      // a tap on the child's own figure doesn't reach a classmate behind it
      this.img_role.swallow = true
      clock.frameLoop(1, this, this.userWalk)
      Brio.eventBus.on(CLASSMATE_FACE, this, this.onFace)
      // Goes on until the child first walks; after a walk `rest` repeats a single idle move.
      this.AIPlay1To3()
    } else {
      this.img_role.on('click', this, this.onClickSke)
      // Draws a status at once, so the one that came with the data is soon replaced, in the same
      // object the caller holds.
      this.cut()
    }
    played(this.ske_born, 'stand').then(() => {
      this.ske_born.visible = false
    })
  }

  // ---- a classmate's moods

  private cut(): void {
    // A walk isn't interrupted: status and bubbles wait until a later try finds the figure
    // standing.
    if (this._walking) {
      clock.once(STROLL_MS, this, this.cut)
      return
    }
    if (chance(0.5)) this.changeAni()
    this.data.status = between(0, 2)
    Brio.eventBus.event(EVENT_STUDENT_FLOW, this.data)
    this.changeByStatus()
    const period = between(5000, 12_999)
    clock.once(period, this, this.cut)
    // The fade takes 800 ms and is over before the next mood. With a period of 5000 it runs from
    // 4000 to 4800, and `cut` follows at 5000.
    clock.once(period - 1000, this, this.fadeBubbles)
  }

  private changeAni(): void {
    if (chance(0.5)) this.play(`df_stand${between(1, 3)}`)
    else this.stroll()
  }

  private changeByStatus(): void {
    const { status } = this.data
    if (status === Status.IDLE) {
      this.AIPlay1To3()
      if (chance(0.5)) {
        // A face takes the place of the status bubble; the return keeps both from showing
        // together.
        this.pop(this.img_face, faces[between(1, faces.length - 1)]!)
        return
      }
    } else if (!this._walking) {
      this.gesture()
    }
    this.pop(this.img_status, AI_status_array[status]!)
  }

  private async gesture(): Promise<void> {
    const move = ++this.moves
    await played(this.body, 'df_stand4')
    // A newer move may have begun during the wait, and resting now would cut it off.
    if (move === this.moves) this.rest()
  }

  private play(move: string): void {
    this.moves++
    this.body.play(move, true)
  }

  private pop(bubble: Image, picture: string): void {
    bubble.skin = `${pictures}/${picture}.png`
    // A fade still running would go on to hide the bubble just shown.
    tween.clear(bubble)
    bubble.visible = true
    bubble.alpha = 1
    bubble.scale(0)
    tween.to(bubble, { scaleX: 1, scaleY: 1 }, 1000, ease.elasticOut)
  }

  private fadeBubbles(): void {
    for (const bubble of [this.img_face, this.img_status])
      tween.to(bubble, { alpha: 0 }, 800, undefined, () => {
        bubble.visible = false
      })
  }

  /** One idle move after the other. */
  private async AIPlay1To3(): Promise<void> {
    const move = ++this.moves
    // Looks again after each move. Without the counter, a second call would leave two loops
    // driving one body.
    while (move === this.moves && !this._walking && !this.destroyed) await played(this.body, `df_stand${between(1, 3)}`)
  }

  private rest(): void {
    if (!this._walking && !this.destroyed) this.play('df_stand1')
  }

  // ---- walking

  private stroll(): void {
    // Relative to the box around the figure, so strolls stay near its place. From 0, 0 to 40, -30
    // is 50 points, which takes 500 ms.
    const [x, y] = [between(-120, 119), between(-35, 34)]
    this.setOut(x)
    tween.to<Node>(this, { x, y }, (Math.hypot(x - this.x, y - this.y) / SPEED) * 1000, undefined, () => this.arrive())
  }

  /** The child follows the room as it scrolls. */
  walk(targetX: number): void {
    this._targetX = targetX
    this.setOut(targetX)
  }

  private setOut(x: number): void {
    this._box_ske.scaleX = x > this.x ? SIZE : -SIZE
    // Asked before the flag is set: a target that changes during a walk turns the figure but
    // doesn't restart the animation.
    if (!this._walking) this.play('walk')
    this._walking = true
  }

  private arrive(): void {
    this._walking = false
    this.rest()
  }

  private userWalk(): void {
    if (!this._walking) return
    const way = this._targetX - this.x
    // Within 2 points counts as there, or the figure would step to and fro across its target. From
    // 0 to 5 it goes to 2, then 4, and stops.
    if (Math.abs(way) < STEP) this.arrive()
    else this.x += STEP * Math.sign(way)
  }

  // ---- what the child does

  private onFace(face: string): void {
    this.pop(this.img_face, face)
    // The face stays for five seconds before `meLoop` shrinks it away; `pop` sets size and
    // visibility anew for the next one.
    clock.once(FACE_MS, this, this.meLoop)
  }

  private meLoop(): void {
    const { img_face } = this
    tween.to(img_face, { scaleX: 0, scaleY: 0 }, 1000, ease.expoInOut, () => {
      img_face.visible = false
    })
  }

  /** Only a resting classmate can be asked to a race. */
  private onClickSke(): void {
    const reason = busy[this.data.status]
    if (reason) {
      const [sound, content] = reason
      mantle.stopAllSound()
      mantle.playSound(`${sounds}/${sound}.mp3`, 1)
      ViewUtil.tips({ content })
      return
    }
    const { CLASSMATE_MEETING_HOME_PANEL: lobby, PARKOUR_GAME_MATCH_PANEL: match } = PAGE_CONFIG
    // The match page gets this classmate as the opponent.
    switchPage(lobby, match, { aiData: this.data })
  }
}
