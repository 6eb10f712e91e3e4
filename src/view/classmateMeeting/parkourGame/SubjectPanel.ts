import { clock, Drawing, type Label, type Node, pointer, type Touch } from '../../../engine'
import { SubjectPanelUI } from './layouts/SubjectPanelUI'
import { type SubjectLevel, type Sum, sumOf } from './topics'
import { SUMS } from './track'

/** The event of an answer, with its number and whether it is right. */
export const ANSWER = 'answer'

declare module '../../../engine/display/node' {
  interface NodeEvents {
    [ANSWER]: true
  }
}

const MAX_POWER = 100
const PER_ANSWER = 10
const RADIUS = 67

/** Numbers to answer with, and a button that answers by itself once its ring is full. */
export class SubjectPanel extends SubjectPanelUI {
  /** The sum can be read. */
  canAnswer = false
  private sumsLeft = SUMS
  private answer = -1
  /** The button that answered the last sum, and when. */
  private answeredBy: Node | null = null
  private answeredAt = 0
  private _power = 0
  private started = false
  private readonly ring = new Drawing()

  constructor() {
    super()
    this.progress.mask = this.ring
    this.power = 0
    this.boxNum.on('click', this, this.clickNumBox)
    this.btnAutoAnswer.on('click', this, this.clickAutoAnswer)
  }

  start(): void {
    this.started = true
    clock.loop(1000, this, () => this.power++)
  }

  /** Makes up the next sum. The numbers reach from the tens below its answer to those above it. */
  generateSubject(subjectIndex: number, level: SubjectLevel): Sum['symbols'] {
    const { symbols, answer } = sumOf(subjectIndex, level)
    this.answer = answer
    const first = Math.floor(answer / 10) * 10
    for (const [i, button] of this.boxNum.children.entries()) {
      button.name = String(first + i)
      button.getChildAt<Label>(0).text = first + i
    }
    return symbols
  }

  private get power(): number {
    return this._power
  }
  private set power(value: number) {
    this._power = Math.min(value, MAX_POWER)
    const full = this._power === MAX_POWER
    this.ring.clear().pie(RADIUS, RADIUS, RADIUS, -90, (this._power / MAX_POWER) * 360 - 90)
    this.autoNormal.visible = !full
    this.autoActive.visible = full
  }

  private clickNumBox({ target }: Touch): void {
    const number = Number(target?.name || Number.NaN)
    if (!this.started || !this.canAnswer || this.sumsLeft <= 0 || Number.isNaN(number)) return
    const right = number === this.answer
    // a long phone shows the next sum at once, to a finger that may still tap on
    if (!right && target === this.answeredBy && !pointer.hasSeen(this.answeredAt)) return
    if (right) {
      this.sumsLeft--
      this.power += PER_ANSWER
      this.answer = -1
      this.canAnswer = false
      this.answeredBy = target
      this.answeredAt = clock.local
    }
    this.event(ANSWER, [number, right])
  }

  private clickAutoAnswer(): void {
    if (this.sumsLeft <= 0 || this.power < MAX_POWER) return
    this.sumsLeft--
    this.power = 0
    this.event(ANSWER, [this.answer, true])
  }
}
