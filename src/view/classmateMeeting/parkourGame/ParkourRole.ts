/*
 * Moves one runner along the track, scores its answers and ranks a field of runners. gameStart
 * sends it to the block before the first sum; update then carries it frame by frame to targetX,
 * where arrive stops it and, for a classmate, think and decide choose the next answer by chance. A
 * right answer sets a target further on, and the last one leads to the glide and the cheer.
 * Nothing here calls update, so the owner of the runner has to do it for each frame, and the
 * child's answers come from outside through answerRight and answerError.
 */
import { played } from '../../../components/played'
import { chance } from '../../../core/random'
import { clock, ease, tween } from '../../../engine'
import { ClassmateMeetingUserDataManager, type MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { animations, figureOf, isBoy, isClassmate } from '../people'
import { ParkourRoleUI } from './layouts/ParkourRoleUI'
import { BLOCK, blockBefore, FINISH_X, footOn, GLIDE_BLOCK, heightAt, LAST_STOP, leap, SUMS } from './track'

const THINK_MS = 500
const praise = ['good', 'great', 'perfect', 'amazing', 'amazing']
/** Frames for a block: a runner gets faster with each right answer before it has to stop. */
const PACES = [10, 9, 8]

/** A runner's events. */
export const ARRIVED = 'arrived'
export const ANSWERED = 'answered'
export const FINISHED = 'finished'

declare module '../../../engine/display/node' {
  interface NodeEvents {
    [ARRIVED]: true
    [ANSWERED]: true
    [FINISHED]: true
  }
}

/** A runner: the child, or a classmate who answers by chance. */
export class ParkourRole extends ParkourRoleUI {
  /** Sums answered. */
  solved = 0
  rightCount = 0
  /** The clock's time at the finish line. */
  finishTime?: number
  private pace = 0
  private targetX = 0
  private running = false
  private leaping = false
  private racing = false

  /** `rival` is the child's runner, and missing for that runner itself. */
  constructor(
    readonly data: MeetingClassUser,
    private readonly rival?: ParkourRole,
  ) {
    super()
    // The data object is changed in place: an isFinished left true would keep update from noting a
    // finish time.
    data.clientGameTempRank = -1
    data.isFinished = false
    this.body.url = `${animations}/${isBoy(data) ? 'pk_boy' : 'pk_girl'}.sk`
    this.bodyEnd.url = figureOf(data)
    this.iconClass.visible = isClassmate(data)
    // the class mark lies over the end of the plate
    if (this.iconClass.visible) this.txtRankAndName.width = this.iconClass.x - this.txtRankAndName.x
    this.put(footOn(1))
  }

  set isFirst(first: boolean) {
    this.crown.visible = first
  }

  updateRank(rank: number): void {
    this.txtRankAndName.text = `${rank}-${this.data.userName}`
  }

  // ---- running

  runTo(block: number): void {
    // A runner already under way only gets a new target, so an answer given in time carries it
    // past its stop without standing.
    this.targetX = footOn(block)
    if (this.running) return
    this.running = true
    this.body.play('run', true)
  }

  /** One frame. */
  update(): void {
    if (!this.running) return
    // The cap makes x land exactly on targetX, which the equality test below relies on.
    this.put(Math.min(this.x + BLOCK.x / PACES[this.pace]!, this.targetX))
    this.showLeap()
    if (!this.data.isFinished && this.x >= FINISH_X) {
      this.data.isFinished = true
      this.finishTime = clock.now
      this.event(FINISHED)
    }
    if (this.x === this.targetX) this.arrive()
  }

  private put(x: number): void {
    this.pos(x, heightAt(x))
  }

  private showLeap(): void {
    const leaping = leap(this.x) > 0
    if (leaping === this.leaping) return
    this.leaping = leaping
    if (leaping) {
      this.body.play('jump1', true)
      return
    }
    // The landing takes time: by its end the runner may stand or be in the next leap, and then run
    // must not replace that animation.
    played(this.body, 'jump2').then(() => {
      if (this.running && !this.leaping) this.body.play('run', true)
    })
  }

  private arrive(): void {
    // Here running stays true, so update goes on to the last stop.
    if (this.targetX === footOn(GLIDE_BLOCK)) {
      this.body.play('stop', false)
      this.targetX = footOn(LAST_STOP)
      return
    }
    // Cleared before ARRIVED goes out, so that a listener's runTo starts the run animation again.
    this.running = false
    if (this.targetX === footOn(LAST_STOP)) {
      this.cheer()
      return
    }
    this.pace = 0
    this.body.play('stand', true)
    if (this.rival) this.think()
    else this.rightCount = 0
    this.event(ARRIVED)
  }

  private async cheer(): Promise<void> {
    for (let i = 0; i < 3; i++) await played(this.body, 'finish')
    this.body.visible = false
    this.bodyEnd.visible = true
    this.bodyEnd.play('huanhu', true)
  }

  // ---- answering

  gameStart(): void {
    this.racing = true
    this.runTo(blockBefore(0))
  }

  gameEnd(): void {
    this.racing = false
    this.running = false
    clock.clearAll(this)
  }

  answerRight(): void {
    this.solved++
    this.rightCount = Math.min(this.rightCount + 1, praise.length)
    // After one right answer the pace is 1, or 9 frames a block; from the second on it stays at 2,
    // or 8 frames.
    this.pace = Math.min(this.rightCount, PACES.length - 1)
    tween.clear(this.tanHao)
    this.tanHao.visible = false
    this.event(ANSWERED)
    this.runTo(this.solved === SUMS ? GLIDE_BLOCK : blockBefore(this.solved))
  }

  answerError(): void {
    const { tanHao } = this
    this.rightCount = 0
    this.pace = 0
    // Without this, the hiding step of an earlier mistake could still run and take the new mark
    // away.
    tween.clear(tanHao)
    tanHao.visible = true
    tanHao.scale(0)
    tween.to(tanHao, { scaleX: 2, scaleY: 2 }, 200, ease.backOut)
    tween.to(tanHao, { scaleX: 0, scaleY: 0 }, 100, undefined, () => (tanHao.visible = false), 1200)
  }

  /**
   * Needs a right answer in the current streak: with rightCount 0 the index would be -1.
   */
  playRightEffect(): void {
    this.skRight.play(praise[this.rightCount - 1]!, false)
  }

  private think(): void {
    // The lead is taken now and not when decide runs, so a sum that the child solves in that half
    // second does not count.
    if (this.racing && this.solved < SUMS) clock.once(THINK_MS, this, this.decide, [this.solved - this.rival!.solved])
  }

  private decide(lead: number): void {
    const { gameConfig } = ClassmateMeetingUserDataManager
    if (chance(rateFor(lead) / 100)) {
      this.answerRight()
      return
    }
    this.answerError()
    clock.once(gameConfig.aiAnswerErrorStayTime * 1000, this, this.think)
  }
}

/** The runners who are home by their time, then the others by how far they have come. */
export function inOrder(roles: readonly ParkourRole[]): ParkourRole[] {
  const home = roles.filter(({ finishTime }) => finishTime !== undefined)
  const underway = roles.filter(({ finishTime }) => finishTime === undefined)
  return [...home.sort((a, b) => a.finishTime! - b.finishTime!), ...underway.sort((a, b) => b.x - a.x)]
}

/** How often a classmate is right, in percent, when it is so many sums ahead of the child. */
export function rateFor(lead: number): number {
  const config = ClassmateMeetingUserDataManager.gameConfig
  const rates = [
    config.aiAnswerRateBehind3MoreNum,
    config.aiAnswerRateBehind2Num,
    config.aiAnswerRateBehind1Num,
    config.aiAnswerRateLeads0Num,
    config.aiAnswerRateLeads1Num,
    config.aiAnswerRateLeads2Num,
    config.aiAnswerRateLeads3MoreNum,
  ]
  // A lead of -5 is held at -3 and gives index 0, a lead of 0 gives 3, and 5 gives 6.
  return rates[Math.max(-3, Math.min(lead, 3)) + 3]!
}
