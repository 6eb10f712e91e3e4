import { pointer, type Touch } from '../../engine'
import type { Unit } from './catalogue'
import type { CourseListUI } from './layouts/CourseListUI'

const NUMBER = 67
/** What the bar's background adds to its numbers. */
const ENDS = 61
/** The bar ends before the buttons at the right. */
const ROOM = 500

/** The units of a level as numbers. A tap chooses one, or a finger that slides there from the chosen one. */
export class SubjectBar {
  private units: readonly Unit[] = []
  /** The chosen unit, and the one under the sliding finger. */
  private chosen = -1
  private marked = -1
  private sliding = false

  constructor(
    private readonly page: CourseListUI,
    private readonly choose: (unit: Unit) => void,
  ) {
    const { _box_subject: bar } = page
    for (const number of bar.children) {
      number.on('press', this, this.onSubjectMouseDown)
      number.on('click', this, ({ currentTarget }: Touch) => this.onSubjectNumClick(bar.getChildIndex(currentTarget)))
    }
    bar.on('move', this, this.onBoxSubjectMousemove)
    bar.on('release', this, this.onSubjectMouseUp)
    bar.on('leave', this, this.onSubjectMouseUp)
  }

  /** Begins with the unit that was left, or with the first one where that has no number. */
  show(units: readonly Unit[], left?: Unit): void {
    const { _box_subject_all: all, _box_subject: bar, _img_subject_bg: back } = this.page
    all.visible = units.length > 0
    if (!units.length) return
    this.units = units.slice(0, bar.numChildren)
    bar.children.forEach((number, i) => {
      number.visible = i < this.units.length
    })
    bar.width = Math.max(2, this.units.length) * NUMBER
    back.width = bar.width + ENDS
    all.scale(Math.min(1, ROOM / back.width))
    this.chosen = -1
    this.onSubjectNumClick(Math.max(0, this.units.indexOf(left!)))
  }

  /** To the unit whose lessons are on show; one of another level has no number here. */
  goBack(unit: Unit): void {
    this.sliding = false
    this.chosen = this.units.indexOf(unit)
    this.mark(this.chosen)
  }

  private onSubjectNumClick(index: number): void {
    this.sliding = false
    this.mark(index)
    if (index === this.chosen) return
    this.chosen = index
    this.choose(this.units[index]!)
  }

  private mark(index: number): void {
    const { _box_subject_up: bright, _img_subject_select: marker } = this.page
    this.marked = index
    bright.children.forEach((number, i) => {
      number.visible = i === index
    })
    marker.visible = index >= 0
    marker.x = (index + 0.5) * NUMBER
  }

  private onSubjectMouseDown({ currentTarget }: Touch): void {
    this.sliding = this.page._box_subject.getChildIndex(currentTarget) === this.chosen
  }

  private onBoxSubjectMousemove(): void {
    if (!this.sliding) return
    const under = this.page._box_subject.children.findIndex((it) => it.visible && it.contains(pointer.x, pointer.y))
    if (under >= 0 && under !== this.marked) this.mark(under)
  }

  /** Lifted, or out of the bar: the number marked last counts. */
  private onSubjectMouseUp(): void {
    if (this.sliding) this.onSubjectNumClick(this.marked)
  }
}
